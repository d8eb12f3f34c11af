namespace Engine.Window;

/// <summary>How the game window opens.</summary>
public sealed record WindowOptions
{
    public string Title { get; init; } = "";
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;
    public bool FullScreen { get; init; }

    /// <summary>Wait for the screen before each picture is shown.</summary>
    public bool WaitForScreen { get; init; } = true;

    /// <summary>Draw without any display. Also chosen by itself when there is none.</summary>
    public bool OffScreen { get; init; }
}
