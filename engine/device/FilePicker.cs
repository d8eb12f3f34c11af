using System.ComponentModel;
using System.Diagnostics;

namespace Engine.Device;

/// <summary>Lets the player choose a file in a dialog of the desktop. The game continues meanwhile.</summary>
public static class FilePicker
{
    /// <summary>Replaces the dialog. The function gets the title and the file name patterns, and returns a path or null.</summary>
    public static Func<string, string[], string?>? Chooser { get; set; }

    /// <summary>Shows the dialog. The answer is called on the main thread, with null when no file was chosen or there is no dialog.</summary>
    public static void Choose(string title, string[] patterns, Action<string?> answer) => Task.Run(() =>
    {
        string? file = null;
        try
        {
            file = (Chooser ?? AskDesktop)(title, patterns);
        }
        catch (Exception e) when (e is Win32Exception or IOException or InvalidOperationException)
        {
            Log.Warning($"No dialog to choose a file with: {e.Message}");
        }
        MainThread.Post(() => answer(File.Exists(file) ? file : null));
    });

    private static string? AskDesktop(string title, string[] patterns)
    {
        var start = new ProcessStartInfo("zenity") { RedirectStandardOutput = true };
        start.ArgumentList.Add("--file-selection");
        start.ArgumentList.Add($"--title={title}");
        start.ArgumentList.Add($"--file-filter={string.Join(' ', patterns)}");
        using Process? dialog = Process.Start(start);
        return dialog?.StandardOutput.ReadToEnd().TrimEnd('\n');
    }
}
