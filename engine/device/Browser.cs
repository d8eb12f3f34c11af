using System.ComponentModel;
using System.Diagnostics;
using Engine.Web;

namespace Engine.Device;

/// <summary>Opens web pages in the player's browser.</summary>
public static class Browser
{
    /// <summary>Replaces the browser, for tests and for computers without a desktop.</summary>
    public static Action<string>? Opener { get; set; }

    /// <summary>Opens a web address. Only http and https are allowed, because addresses may come from servers and scripts.</summary>
    public static bool Open(string address)
    {
        if (!WebAddress.IsOnTheWeb(address, out Uri? uri))
        {
            Log.Warning($"Not opened, no web address: {WebAddress.WithoutQuery(address)}");
            return false;
        }
        try
        {
            (Opener ?? OpenOnDesktop)(uri.AbsoluteUri);
            return true;
        }
        catch (Exception e) when (e is Win32Exception or IOException or InvalidOperationException)
        {
            // Only the host is logged, because the rest of the address may identify the player.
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
