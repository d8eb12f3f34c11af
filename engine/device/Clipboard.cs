namespace Engine.Device;

/// <summary>
/// The text on the clipboard. While the game has a window, this is the clipboard of the desktop; otherwise the text is only known to this program.
/// </summary>
public static class Clipboard
{
    private static string s_own = "";

    /// <summary>The functions for the desktop's clipboard. They are set by the window, which is needed for access.</summary>
    public static (Func<string> Read, Action<string> Write)? Desktop { get; set; }

    public static string Text
    {
        get => Desktop is { } desktop ? desktop.Read() : s_own;
        set
        {
            s_own = value;
            Desktop?.Write(value);
        }
    }
}
