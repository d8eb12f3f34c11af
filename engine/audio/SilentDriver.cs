/*
 * Runs the mixer on a background thread at the pace of the clock and discards the result, so that
 * voices advance and end as usual. The thread starts in the constructor and runs until Dispose.
 */
using System.Diagnostics;

namespace Engine.Audio;

/// <summary>Plays all sounds at the right speed without output, for computers without a sound device.</summary>
internal sealed class SilentDriver : IDisposable
{
    private readonly float[] _unheard = new float[VoiceMix.BlockFrames * 2];
    private readonly Thread _thread;
    private volatile bool _ends;

    public SilentDriver()
    {
        _thread = new Thread(Run) { IsBackground = true, Name = "Sound without a device" };
        _thread.Start();
    }

    public void Dispose()
    {
        _ends = true;
        // After this, the thread makes no more calls to the mixer.
        _thread.Join();
    }

    private void Run()
    {
        long start = Stopwatch.GetTimestamp(), mixed = 0;
        while (!_ends)
        {
            double due = Stopwatch.GetElapsedTime(start).TotalSeconds * VoiceMix.Frequency;
            // Counting from the start keeps late wake-ups from adding up: after 25 ms, 1200 frames
            // are due, so two blocks of 480 are mixed and 240 wait.
            while (mixed + VoiceMix.BlockFrames <= due && !_ends)
            {
                VoiceMix.Render(_unheard);
                mixed += VoiceMix.BlockFrames;
            }
            Thread.Sleep(5);
        }
    }
}
