using System.ComponentModel;
using System.Diagnostics;
using Engine.Web;

namespace Engine.Device;

/// <summary>Shows web pages in the player's own browser.</summary>
public static class Browser
{
    /// <summary>Replaces the opening itself, for tests and for players who start the game without a desktop.</summary>
    public static Action<string>? Opener { get; set; }

    /// <summary>Opens a web address. Anything but http and https is refused: addresses come from servers and scripts.</summary>
    public static bool Open(string address)
    {
        if (!WebAddress.IsOnTheWeb(address, out Uri? uri))
        {
            Log.Warning($"Not opened, no web address: {address}");
            return false;
        }
        try
        {
            (Opener ?? OpenOnDesktop)(uri.AbsoluteUri);
            return true;
        }
        catch (Exception e) when (e is Win32Exception or IOException or InvalidOperationException)
        {
            // The rest of the address may say who the player is.
            Log.Exception(e, $"opening a page of {uri.Host} in the browser");
            return false;
        }
    }

    private static void OpenOnDesktop(string address)
    {
        var start = new ProcessStartInfo("xdg-open") { UseShellExecute = false };
        start.ArgumentList.Add(address);
        using Process? process = Process.Start(start);
    }
}
