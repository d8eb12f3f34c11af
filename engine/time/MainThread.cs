using System.Collections.Concurrent;

namespace Engine;

/// <summary>Lets other threads run code on the main thread.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> s_actions = new();

    /// <summary>Runs the action on the main thread at the start of the next frame. Actions run in the order in which they were posted.</summary>
    public static void Post(Action action) => s_actions.Enqueue(action);

    internal static void RunPosted()
    {
        // Actions that are posted while these run wait for the next frame.
        for (int left = s_actions.Count; left > 0 && s_actions.TryDequeue(out var action); left--)
        {
            try
            {
                action();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, "an action posted to the main thread failed");
            }
        }
    }
}
