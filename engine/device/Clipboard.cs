namespace Engine.Device;

/// <summary>
/// The text last copied. Shared with other programs while a window is open; without one it holds for this program only.
/// </summary>
public static class Clipboard
{
    private static string s_own = "";

    /// <summary>Set by the window, which alone can reach the desktop's clipboard.</summary>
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
