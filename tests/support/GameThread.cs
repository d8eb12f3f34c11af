/*
 * Queues work from any thread for a single background thread, which starts when the class is first
 * used, and blocks the caller until that work is done.
 */
using System.Collections.Concurrent;

namespace Tests;

/// <summary>One thread for all that draws: the drawing context belongs to the thread that opened the window.</summary>
public static class GameThread
{
    private static readonly BlockingCollection<Action> s_work = Start();

    /// <summary>
    /// Work that is already on the game thread must not call this, as it would wait for itself
    /// forever.
    /// </summary>
    public static T Run<T>(Func<T> work)
    {
        var result = new TaskCompletionSource<T>();
        s_work.Add(() =>
        {
            try
            {
                result.SetResult(work());
            }
            catch (Exception exception)
            {
                // Caught here, a failure reaches the caller, where GetResult rethrows it
                // unwrapped, and the game thread goes on with the next work.
                result.SetException(exception);
            }
        });
        return result.Task.GetAwaiter().GetResult();
    }

    public static void Run(Action work) => Run(() =>
    {
        work();
        return true;
    });

    private static BlockingCollection<Action> Start()
    {
        var work = new BlockingCollection<Action>();
        new Thread(() =>
        {
            foreach (var action in work.GetConsumingEnumerable())
                action();
        })
        { IsBackground = true, Name = "game" }.Start();
        return work;
    }
}
