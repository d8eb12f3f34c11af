using System.Diagnostics;
using Engine;
using Engine.Rendering;
using Engine.Video;
using Engine.Window;
using Watched;

namespace Bench;

/// <summary>A film beside the game: what its pictures cost the main thread, and whether it keeps its own pace.</summary>
public sealed class VideoBenchmark : IBenchmark
{
    public void Run(Figures figures)
    {
        using var film = TestFilm.Of(1280, 720, 3);
        using GameWindow window = GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });
        GameHost.Prepare();
        var player = new SceneObject("player").AddComponent<VideoPlayer>();
        player.Target = new RenderTexture(1280, 720);
        player.Address = film.File;
        player.Play();

        long opened = Stopwatch.GetTimestamp();
        while (!player.IsPrepared && Stopwatch.GetElapsedTime(opened).TotalSeconds < 10)
            Frame();
        figures.Add("opening a film until its first picture", Stopwatch.GetElapsedTime(opened).TotalMilliseconds, "ms");

        // With nothing else in the world, a frame is the film's own cost.
        var withPicture = new List<double>();
        long start = Stopwatch.GetTimestamp();
        double first = player.PlayTime, shown = first;
        while (Stopwatch.GetElapsedTime(start).TotalSeconds < 5)
        {
            double cost = Frame();
            if ((int)(player.PlayTime * 25) != (int)(shown * 25))
                withPicture.Add(cost);
            shown = player.PlayTime;
        }
        double pace = (player.PlayTime - first) / Stopwatch.GetElapsedTime(start).TotalSeconds;
        withPicture.Sort();
        figures.Add("frame that brings a new 1280 x 720 picture", withPicture[withPicture.Count / 2], "ms", "< 3");
        figures.Add("film seconds in a second", pace, "", "1");
        FrameLoop.Quit();
    }

    private static long s_last = Stopwatch.GetTimestamp();

    private static double Frame()
    {
        Thread.Sleep(14);
        long now = Stopwatch.GetTimestamp();
        double before = Worked();
        FrameLoop.RunFrame(Stopwatch.GetElapsedTime(s_last, now).TotalSeconds);
        s_last = now;
        return Worked() - before;
    }

    /// <summary>Milliseconds that this thread has worked, without those in which other programs had the processor.</summary>
    private static double Worked() => long.Parse(File.ReadAllText("/proc/thread-self/schedstat").Split(' ')[0]) / 1e6;
}
