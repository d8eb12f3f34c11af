using Engine.Window;

namespace Client.Core;

/// <summary>Switches how the desktop edition fills the screen.</summary>
public sealed class PCScreenSettings
{
    private const int Windowed = 3;

    private static PCScreenSettings? s_Instance;

    public static PCScreenSettings Instance => s_Instance ??= new PCScreenSettings();

    /// <param name="mode_int">3 is a window; 0 to 2 are the ways to fill the screen.</param>
    public void SetResolution(int mode_int) => FillScreen(mode_int != Windowed);

    public void SetFullscreen() => FillScreen(true);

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

    private static void FillScreen(bool fills)
    {
        if (GameWindow.Current is { } window)
            window.IsFullScreen = fills;
    }
}
