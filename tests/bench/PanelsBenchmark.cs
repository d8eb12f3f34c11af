/*
 * Measures how long the client is busy when it opens a panel for the first time and when it opens
 * it again. Run starts the sample game off screen, runs frames until the login state, and then
 * repeats 40 rounds of opening, closing, reopening and clearing. The first opening is spread over
 * frames, so it is timed by two callbacks in the frame loop; the second is timed as a single call.
 */
using System.Diagnostics;
using Client.Core;
using Client.UI;
using Engine;
using Engine.Window;

namespace Bench;

/// <summary>What opening a panel costs the running game, on the largest panel of the sample.</summary>
public sealed class PanelsBenchmark : IBenchmark
{
    private const string Panel = "AlbumPanel";
    private const int Rounds = 40;

    private static PanelCoreManager Panels => PanelCoreManager.GetInstance();

    public void Run(Figures figures)
    {
        using var game = new Watched.SampleGame();
        using var window = GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });
        GameHost.Prepare();
        game.StartClient();
        while (ClientStateMgr.GetInstance().cur_stateType != EGameStateType.Login)
            FrameLoop.RunFrame(1 / 60.0);

        double work = 0;
        long began = 0;
        // These two callbacks bracket the part of a frame from input to the canvas rebuild; work
        // then holds its milliseconds until the next frame overwrites it.
        FrameLoop.Register(FramePhase.Input, -1000, "work begins", () => began = Stopwatch.GetTimestamp());
        FrameLoop.Register(FramePhase.CanvasRebuild, -1000, "work ends", () => work = Stopwatch.GetElapsedTime(began).TotalMilliseconds);
        var first = new List<double>();
        var again = new List<double>();
        for (int round = 0; round < Rounds; round++)
        {
            // Loading reads the file elsewhere; the frame that makes the panel is the longest one.
            double longest = 0;
            Panels.ShowUIPanel(Panel, true);
            while (!Panels.IsActiveAndEnabled(Panel))
            {
                FrameLoop.RunFrame(1 / 60.0);
                longest = Math.Max(longest, work);
            }
            first.Add(longest);
            Panels.ShowUIPanel(Panel, false);
            FrameLoop.RunFrame(1 / 60.0);

            again.Add(Time(() => Panels.ShowUIPanel(Panel, true)));
            Panels.ShowUIPanel(Panel, false);
            // Clears the closed panel's resources and lets ten frames pass, so that the next
            // round's first opening has to load again.
            Panels.ClearAllUselessRes(returnLogin: true);
            for (int frame = 0; frame < 10; frame++)
                FrameLoop.RunFrame(1 / 60.0);
        }
        figures.Add("panel of 300 elements made, its script started", Median(first), "ms", "< 5");
        figures.Add("the same panel opened again", Median(again), "ms", "< 5");
        FrameLoop.Quit();
    }

    private static double Time(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>
    /// Drops the first 20 of the 40 rounds as warm-up, sorts the other 20 and takes index 10, the
    /// upper of the two middle values.
    /// </summary>
    private static double Median(List<double> times) => times.Skip(Rounds / 2).Order().ElementAt(Rounds / 4);
}
