/*
 * Measures the cost of mixing 32 looping sounds and the delay between Play and the first sample
 * taken from a clip. MeasureMix lets the frames drive the output and times frames of 10 ms;
 * MeasureStart runs no frames and watches a source's position by the clock. Hence the output is
 * stopped between the two. Both play noise made here, so no sound files are needed.
 */
using System.Diagnostics;
using System.Numerics;
using Engine;
using Engine.Audio;

namespace Bench;

/// <summary>Many sounds at once, and how soon one starts.</summary>
public sealed class SoundBenchmark : IBenchmark
{
    public void Run(Figures figures)
    {
        MeasureMix(figures);
        MeasureStart(figures);
    }

    private static void MeasureMix(Figures figures)
    {
        FrameLoop.Reset();
        AudioOutput.FollowFrames();
        new SceneObject("ears").AddComponent<AudioListener>();
        // Mono and stereo at three rates. Even sources get a mono clip and blend 0, odd ones a
        // stereo clip and blend 1: source 5 plays the second clip with blend 1.
        AudioClip[] clips = [Noise(1, 44100), Noise(2, 44100), Noise(1, 22050), Noise(2, 48000)];
        for (int i = 0; i < 32; i++)
        {
            AudioSource source = Source(clips[i % clips.Length]);
            source.Loop = true;
            source.SpatialBlend = i % 2;
            source.Transform.Position = new Vector3(i, 0, 3);
            source.Play();
        }
        static void TenMilliseconds() => FrameLoop.RunFrame(0.01);
        figures.Add("10 ms of 32 sounds, with their frame", Figures.Milliseconds(TenMilliseconds, 300), "ms", "< 1");
        figures.Add("bytes allocated by that frame", Figures.BytesAllocated(TenMilliseconds), "bytes", "0");
        // Ends the output that follows frames; MeasureStart runs none and would wait forever for a
        // sample.
        AudioOutput.Stop();
    }

    private static void MeasureStart(Figures figures)
    {
        FrameLoop.Reset();
        AudioSource source = Source(Noise(1, 48000));
        source.Play();
        // The first Play may have to start the output, so it happens before the timed rounds.
        Thread.Sleep(100);
        double[] times = new double[31];
        for (int i = 0; i < times.Length; i++)
        {
            source.Stop();
            Thread.Sleep(13);
            long start = Stopwatch.GetTimestamp();
            source.Play();
            // Relies on Stop having put the position back to 0. Sleep(0) only offers the processor
            // to others, so the wait adds little to the time.
            while (source.SampleFrame == 0)
                Thread.Sleep(0);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        // Of 31 sorted times the one at index 15 is the median, which a few late starts do not
        // move.
        figures.Add($"from play to the {(AudioOutput.IsHeard ? "device" : "mix (no device)")}", times[times.Length / 2], "ms", "< 30");
        AudioOutput.Stop();
        FrameLoop.Reset();
    }

    private static AudioSource Source(AudioClip clip)
    {
        var source = new SceneObject("source").AddComponent<AudioSource>();
        source.Clip = clip;
        return source;
    }

    private static AudioClip Noise(int channels, int frequency)
    {
        // The fixed seed gives the same noise in each run. The samples fill one second: 44100 x 2
        // = 88200 values for stereo, each from 0 to below 0.1.
        var random = new Random(1);
        float[] samples = new float[frequency * channels];
        for (int i = 0; i < samples.Length; i++)
            samples[i] = random.NextSingle() * 0.1f;
        return new AudioClip("noise", samples, channels, frequency);
    }
}
