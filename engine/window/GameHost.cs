using Engine.Rendering;

namespace Engine.Window;

/// <summary>Runs the frame loop in the open window, in real time.</summary>
public static class GameHost
{
    /// <summary>
    /// The frame rate while the player waits for something to load. Loading then spends the least time on waiting for the next frame.
    /// </summary>
    private const int HastyFrameRate = 120;

    private static readonly Action s_readEvents = () =>
    {
        if (GameWindow.IsOpenHere)
            GameWindow.Current!.ReadEvents();
    };
    private static readonly Action s_presentLast = () => Present(late: true);
    private static readonly Action s_present = () => Present(late: false);
    private static volatile bool s_quits;

    /// <summary>The desired frames per second. With 0 or less, frames follow each other without waiting.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>Ends the program properly after this frame.</summary>
    public static void Quit() => s_quits = true;

    /// <summary>Starts a new, empty world that gets its input from the window and is drawn there.</summary>
    public static void Prepare()
    {
        s_quits = false;
        FrameLoop.Reset();
        FrameLoop.Register(FramePhase.Input, -100, "window events", s_readEvents);

        FrameLoop.Register(FramePhase.Draw, -1000, "presenting the last picture", s_presentLast);

        // Runs last in a frame, because end-of-frame routines may still read or change the picture.
        FrameLoop.Register(FramePhase.EndOfFrame, 1000, "presenting", s_present);
        Drawing.Start();
        if (GameWindow.Current is not { } window)
            return;
        window.FocusChanged -= FrameLoop.NotifyFocus;
        window.FocusChanged += FrameLoop.NotifyFocus;
        window.PauseChanged -= FrameLoop.NotifyPause;
        window.PauseChanged += FrameLoop.NotifyPause;
    }

    /// <summary>Runs frames in real time while the condition is true, then closes the world.</summary>
    public static void Run(Func<bool> goOn)
    {
        double last = Time.RealSinceStart;
        while (!s_quits && goOn())
        {
            double now = Time.RealSinceStart;
            FrameLoop.RunFrame(now - last);
            last = now;
            WaitForNextFrame(now);
        }
        FrameLoop.Quit();
    }

    private static void Present(bool late)
    {
        if (GameWindow.IsOpenHere && GameWindow.Current!.PresentsLate == late)
            GameWindow.Current.Present();
    }

    private static void WaitForNextFrame(double frameBegan)
    {
        if (TargetFrameRate <= 0)
            return;
        int rate = Haste.IsOn ? Math.Max(TargetFrameRate, HastyFrameRate) : TargetFrameRate;
        double left = 1.0 / rate - (Time.RealSinceStart - frameBegan);
        if (left > 0.001)
            Thread.Sleep((int)(left * 1000));
    }
}
