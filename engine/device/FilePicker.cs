using System.ComponentModel;
using System.Diagnostics;

namespace Engine.Device;

/// <summary>Lets the player choose a file in the desktop's own dialog, while the game goes on.</summary>
public static class FilePicker
{
    /// <summary>Replaces the dialog: takes its title and name patterns, answers a path or null.</summary>
    public static Func<string, string[], string?>? Chooser { get; set; }

    /// <summary>Answers on the main thread, with null when the player chose none or the desktop has no dialog.</summary>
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
