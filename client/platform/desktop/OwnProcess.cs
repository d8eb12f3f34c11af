using System.Diagnostics;
using Engine.Device;
using Engine.Window;

namespace Client.Platform.Desktop;

/// <summary>The game's own process. Killing it ends the game in good order, and starts it again when that was asked for.</summary>
public static class OwnProcess
{
    internal static bool StartsAgain { get; set; }

    /// <summary>Replaces the new start in tests.</summary>
    public static Action StartAgain { get; set; } = static () => Process.Start(Environment.ProcessPath!, Environment.GetCommandLineArgs().Skip(1))?.Dispose();

    public static int myPid() => Environment.ProcessId;

    public static void killProcess(int pid)
    {
        if (pid != Environment.ProcessId)
        {
            Log.Warning($"Not ended, another program's process: {pid}");
            return;
        }
        Preferences.Save();
        if (StartsAgain)
            StartAgain();
        StartsAgain = false;
        GameHost.Quit();
    }
}
