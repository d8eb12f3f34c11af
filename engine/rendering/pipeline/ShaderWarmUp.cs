using System.Diagnostics;

namespace Engine.Rendering;

/// <summary>
/// The first draw of a material compiles its shader and sends its pictures to the device; for a whole scene that takes the time of
/// many frames. While something covers the screen, the cameras behind it leave out what is new once the frame has done its share.
/// </summary>
public static class ShaderWarmUp
{
    private const double LeastMilliseconds = 12, MostMilliseconds = 100;

    private static readonly HeldValue<int> s_coverLayer = new(0);
    private static readonly HashSet<(Material Material, ShaderUse Use, string Pass)> s_seen = [];
    private static bool s_wasCovered;
    private static long s_frameBegan;
    private static double s_allowed, s_spent;

    static ShaderWarmUp() => FrameLoop.WorldEmptied += s_coverLayer.ReleaseAll;

    /// <summary>The last frame had to leave something out behind the cover.</summary>
    public static bool IsBehind { get; private set; }

    /// <summary>Spreads first draws over frames until the hold is disposed. Cameras that draw into textures leave nothing out.</summary>
    /// <param name="coverLayer">The layer of the cover itself, which is always drawn whole.</param>
    public static IDisposable Spread(int coverLayer) => s_coverLayer.Hold(coverLayer);

    internal static void BeginFrame()
    {
        s_allowed = Allowance();
        s_frameBegan = Stopwatch.GetTimestamp();
        (s_spent, IsBehind, s_wasCovered) = (0, false, s_coverLayer.IsHeld);
        if (!s_wasCovered)
            s_seen.Clear();
    }

    private static double Allowance()
    {
        // The frame in which a cover comes up is busy with what needed one, and says nothing about how long others take.
        if (!s_wasCovered)
            return 0;
        if (!IsBehind || s_spent == 0)
            return LeastMilliseconds;

        // Where a frame takes long anyway, small shares would only mean more such frames: what is new may take as long as all the rest.
        double rest = Stopwatch.GetElapsedTime(s_frameBegan).TotalMilliseconds - s_spent;
        return Math.Clamp(rest, LeastMilliseconds, MostMilliseconds);
    }

    internal static bool IsNewBehindCover(in DrawBatch batch, string pass)
        => s_coverLayer.IsHeld && batch.Layer != s_coverLayer.Current && !s_seen.Contains((batch.Material, batch.Use, pass));

    internal static void DrawIfTimeIsLeft(in DrawBatch batch, string pass)
    {
        if (s_spent >= s_allowed)
        {
            IsBehind = true;
            return;
        }

        long began = Stopwatch.GetTimestamp();
        BatchDrawer.Draw(batch, pass, null, rebindInstances: true);

        // A driver may work on a thread of its own; it answers a question only when it has caught up.
        GraphicsDevice.Gl.GetError();
        s_spent += Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        s_seen.Add((batch.Material, batch.Use, pass));
    }
}
