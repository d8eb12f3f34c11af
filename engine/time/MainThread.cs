using System.Collections.Concurrent;

namespace Engine;

/// <summary>The way from any thread to the thread of the game.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> s_actions = new();

    /// <summary>Runs the action at the start of the next frame, in the order of posting.</summary>
    public static void Post(Action action) => s_actions.Enqueue(action);

    internal static void RunPosted()
    {
        // What the actions post themselves waits for the next frame.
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
