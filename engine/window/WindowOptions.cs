using Engine.Pictures;

namespace Engine.Window;

/// <summary>Settings for opening the game's window.</summary>
public sealed record WindowOptions
{
    public string Title { get; init; } = "";

    /// <summary>What desktops show for the window. Without it, they show something of their own.</summary>
    public Picture? Icon { get; init; }

    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;
    public bool FullScreen { get; init; }

    /// <summary>Whether to wait for the display's next refresh before a picture is shown.</summary>
    public bool WaitForScreen { get; init; } = true;

    /// <summary>Draws without a display.</summary>
    public bool OffScreen { get; init; }
}
