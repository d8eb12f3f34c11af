namespace Engine;

/// <summary>
/// Threads that help the main thread with work that can be split into independent parts. They sleep in between. Using them allocates no memory.
/// </summary>
public static class Workers
{
    private static readonly SemaphoreSlim s_wake = new(0);
    private static readonly int s_helpers = StartHelpers();
    private static Action<int>? s_part;
    private static int s_count, s_next, s_inside, s_isOpen;

    /// <summary>The greatest number of threads that help. With 0 everything runs on the calling thread.</summary>
    public static int Limit { get; set; } = int.MaxValue;

    /// <summary>
    /// Calls the action for each number from 0 to count - 1, on several threads and in any order, and waits for all calls. Only for the main thread.
    /// </summary>
    /// <param name="worthWaking">The number of calls for which it is worth waking one more thread.</param>
    public static void Run(int count, Action<int> part, int worthWaking = 1)
    {
        int helpers = Math.Min(Math.Min(s_helpers, Limit), (count - 1) / worthWaking);
        if (helpers <= 0 || s_part != null)
        {
            for (int i = 0; i < count; i++)
                Call(part, i);
            return;
        }

        s_part = part;
        s_count = count;
        s_next = 0;
        Interlocked.Exchange(ref s_isOpen, 1);
        s_wake.Release(helpers);
        TakeParts();

        // From here on no further thread can join. Only those that have joined must be waited for.
        Interlocked.Exchange(ref s_isOpen, 0);
        var spin = new SpinWait();
        while (Volatile.Read(ref s_inside) > 0)
            spin.SpinOnce(sleep1Threshold: -1);
        s_part = null;
    }

    private static void TakeParts()
    {
        var part = s_part!;
        for (int i = Interlocked.Increment(ref s_next) - 1; i < s_count; i = Interlocked.Increment(ref s_next) - 1)
            Call(part, i);
    }

    private static void Call(Action<int> part, int index)
    {
        try
        {
            part(index);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "a part of a frame's work failed");
        }
    }

    private static int StartHelpers()
    {
        int count = Math.Clamp(Environment.ProcessorCount - 1, 0, 7);
        for (int i = 0; i < count; i++)
            new Thread(Help) { IsBackground = true, Name = "worker " + i }.Start();
        return count;
    }

    private static void Help()
    {
        while (true)
        {
            s_wake.Wait();
            Interlocked.Increment(ref s_inside);
            if (Volatile.Read(ref s_isOpen) == 1)
                TakeParts();
            Interlocked.Decrement(ref s_inside);
        }
    }
}
