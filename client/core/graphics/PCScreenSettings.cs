/*
 * Sets the mode and size of the desktop window. The public operations go through FillScreen, which
 * writes the two mode flags of the current window; the two windowed ones then resize it. Nothing
 * is stored, so a call made while there is no window has no lasting effect.
 */
using Engine.Window;

namespace Client.Core;

/// <summary>Switches how the desktop edition fills the screen.</summary>
public sealed class PCScreenSettings
{
    private const int Exclusive = 0, Windowed = 3;

    private static PCScreenSettings? s_Instance;

    public static PCScreenSettings Instance => s_Instance ??= new PCScreenSettings();

    /// <param name="mode_int">0 takes the display, 1 and 2 cover it with a window, 3 is a plain window.</param>
    public void SetResolution(int mode_int) => FillScreen(mode_int != Windowed, isExclusive: mode_int == Exclusive);

    public void SetFullscreen() => SetResolution(Exclusive);

    public void SetWindowed(int width, int height)
    {
        Log.Info("SetWindowed");
        FillScreen(false);
        GameWindow.Current?.Resize(width, height);
    }

    public void SetMaxWindowed()
    {
        Log.Info("SetMaxWindowed");
        FillScreen(false);
        GameWindow.Current?.Resize(Display.Width, Display.Height);
    }

    public void SetBorderless()
    {
        Log.Info("SetBorderless");
        FillScreen(true);
    }

    /// <summary>
    /// Leaving out isExclusive also ends exclusive mode. Mode 0 arrives here as true and true,
    /// modes 1 and 2 as true and false, mode 3 as false and false.
    /// </summary>
    private static void FillScreen(bool fills, bool isExclusive = false)
    {
        if (GameWindow.Current is not { } window)
            return;
        window.IsExclusive = isExclusive;
        window.IsFullScreen = fills;
    }
}
