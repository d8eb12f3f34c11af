using SDL;
using static SDL.SDL3;

namespace Engine.Window;

/// <summary>The main display. Without a display, all values are those of the window.</summary>
public static unsafe class Display
{
    private const float DotsPerInchAtScaleOne = 96;
    private static bool s_staysAwake;

    public static int Width => Mode is { } mode ? (int)(mode.w * mode.pixel_density) : GameWindow.Current?.Width ?? 0;

    public static int Height => Mode is { } mode ? (int)(mode.h * mode.pixel_density) : GameWindow.Current?.Height ?? 0;

    public static float DotsPerInch
    {
        get
        {
            float scale = IsReal ? SDL_GetDisplayContentScale(SDL_GetPrimaryDisplay()) : 1;
            return DotsPerInchAtScaleOne * (scale > 0 ? scale : 1);
        }
    }

    /// <summary>Desktop windows aren't rotated, so this only compares the window's width and height.</summary>
    public static ScreenOrientation Orientation
        => GameWindow.Current is { } window && window.Height > window.Width ? ScreenOrientation.Portrait : ScreenOrientation.LandscapeLeft;

    /// <summary>While true, the display doesn't switch itself off.</summary>
    public static bool StaysAwake
    {
        get => s_staysAwake;
        set
        {
            s_staysAwake = value;
            if (!IsReal)
                return;
            if (value)
                SDL_DisableScreenSaver();
            else
                SDL_EnableScreenSaver();
        }
    }

    /// <summary>Returns all sizes that are possible in full-screen mode, from small to large.</summary>
    public static (int Width, int Height)[] Resolutions()
    {
        var sizes = new SortedSet<(int, int)> { (Width, Height) };
        if (!IsReal)
            return [.. sizes];
        using SDLPointerArray<SDL_DisplayMode>? modes = SDL_GetFullscreenDisplayModes(SDL_GetPrimaryDisplay());
        for (int i = 0; i < modes?.Count; i++)
            sizes.Add(((int)(modes[i].w * modes[i].pixel_density), (int)(modes[i].h * modes[i].pixel_density)));
        return [.. sizes];
    }

    private static bool IsReal => GameWindow.Current is { IsOffScreen: false };

    private static SDL_DisplayMode? Mode
    {
        get
        {
            if (!IsReal)
                return null;
            SDL_DisplayMode* mode = SDL_GetDesktopDisplayMode(SDL_GetPrimaryDisplay());
            return mode == null ? null : *mode;
        }
    }
}
