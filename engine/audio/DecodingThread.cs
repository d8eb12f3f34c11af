/*
 * Add registers a source and starts the thread on first use; each wake-up then lets Run call Fill
 * once on the listed sources and drop those that report they are closed.
 */
namespace Engine.Audio;

/// <summary>A single thread that decodes all compressed sounds that are playing. It sleeps when there are none.</summary>
internal static class DecodingThread
{
    private static readonly Lock s_gate = new();
    /// <summary>
    /// A signal set while the thread is busy is kept, so the next WaitOne returns at once. Several
    /// such signals merge into one pass.
    /// </summary>
    private static readonly AutoResetEvent s_wake = new(false);
    private static readonly List<DecodingSource> s_sources = [];
    private static Thread? s_thread;

    public static void Add(DecodingSource source)
    {
        lock (s_gate)
        {
            s_sources.Add(source);
            if (s_thread is null)
            {
                s_thread = new Thread(Run) { IsBackground = true, Name = "Sound decoding", Priority = ThreadPriority.AboveNormal };
                s_thread.Start();
            }
        }
        s_wake.Set();
    }

    public static void Wake() => s_wake.Set();

    private static void Run()
    {
        while (true)
        {
            s_wake.WaitOne();
            // Backwards, so that a removal doesn't shift the sources still to be visited. Only
            // this thread removes, and Add appends, so the index stays valid between the locks.
            for (int i = Count() - 1; i >= 0; i--)
            {
                DecodingSource source;
                lock (s_gate)
                    source = s_sources[i];
                // Fill runs outside the lock, so Add doesn't wait for decoding.
                if (!source.Fill())
                    lock (s_gate)
                        s_sources.Remove(source);
            }
        }
    }

    private static int Count()
    {
        lock (s_gate)
            return s_sources.Count;
    }
}
