/*
 * Measures what 100 playing effects add to a frame of the running sample, and how long it takes to
 * get one effect from the manager and give it back. Run starts the client, waits for the login
 * state and measures an empty baseline, which it subtracts from the figures with effects. The
 * effects then go to the manager's cache, and TakeAndReturn takes and returns them one at a time.
 * Start is used for both parts.
 */
using System.Diagnostics;
using System.Numerics;
using Client.Core;
using Client.Presentation;
using Engine;
using Engine.Rendering;
using Engine.Window;
using Solen.Common;

namespace Bench;

/// <summary>What a hundred of the sample's effects add to a frame, and what it costs to take and return one.</summary>
public sealed class EffectsBenchmark : IBenchmark
{
    private const int Count = 100;

    private static readonly string[] s_names = ["fx_aura", "fx_orb", "fx_teleport", "fx_drop", "fx_slash", "fx_circle", "fountain"];

    private static FxManager Effects => FxManager.GetInstance();

    public void Run(Figures figures)
    {
        using var game = new Watched.SampleGame();
        using var window = GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });
        GameHost.Prepare();
        game.StartClient();
        while (ClientStateMgr.GetInstance().cur_stateType != EGameStateType.Login)
            Frame();

        // Here drawing is done by the processor, and would hide all else.
        Drawing.IsOn = false;
        // 600 frames are ten seconds of game time, enough for what the start has set off to calm
        // down before the baseline is taken.
        Rest();
        double before = Figures.Milliseconds(Frame, 300);
        long bytesBefore = Figures.BytesAllocated(Frame);

        // ToList starts the effects once, here. Without it, each later pass over the sequence
        // would start another hundred.
        var playing = Enumerable.Range(0, Count).Select(Start).ToList();
        while (!playing.TrueForAll(static fx => fx.isLoaded))
            Frame();
        Rest();
        figures.Add("100 effects in a frame, without drawing", Figures.Milliseconds(Frame, 300) - before, "ms", "< 2");
        figures.Add("bytes that they allocate in a frame", Figures.BytesAllocated(Frame) - bytesBefore, "bytes", "0");
        playing.ForEach(static fx => Effects.AddCache(fx));

        // The times are sorted, and the middle one of 3,000 isn't moved by a few slow calls.
        double[] times = [.. Enumerable.Range(0, 3000).Select(TakeAndReturn).Order()];
        figures.Add("taking, playing and returning one", times[times.Length / 2], "µs", "< 20");
        Drawing.IsOn = true;
    }

    /// <summary>
    /// Names repeat after seven, so number 8 plays fx_orb. Places repeat after a hundred: number
    /// 123 stands at x = 3, z = 2.
    /// </summary>
    private static FxInstance Start(int number)
    {
        var fx = Effects.GetFxInstance(s_names[number % s_names.Length], EFxType.EFx_User)!;
        fx.SetPostion(new Vector3(number % 10, 0, number / 10 % 10));
        fx.Play();
        return fx;
    }

    private static double TakeAndReturn(int number)
    {
        // Runs before the clock starts, so each effect is taken in a frame of its own and that
        // frame isn't timed.
        Frame();
        long start = Stopwatch.GetTimestamp();
        Effects.AddCache(Start(number));
        return Stopwatch.GetElapsedTime(start).TotalMicroseconds;
    }

    private static void Rest()
    {
        for (int frame = 0; frame < 600; frame++)
            Frame();
    }

    private static void Frame() => FrameLoop.RunFrame(1 / 60.0);
}
