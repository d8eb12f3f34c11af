using System.Net;
using Client.Program;
using Engine.Device;
using Sample.Server;

namespace Sample;

/// <summary>Runs the client on the sample content, beside the sample's servers.</summary>
public static class Game
{
    /// <summary>Plays in a window until the player closes it. Servers that already run on this machine are used.</summary>
    public static int Run()
    {
        if (!SampleContent.TryPrepare())
            return 1;
        var settings = ServerSettings.ReadForPlay();
        SampleContent.Settings.Apply();
        using var server = GameServer.StartUnlessRunning(settings);
        using var publisher = PublishUnlessRunning(settings.PublishPort);
        Publisher.Announce($"http://127.0.0.1:{settings.PublishPort}/root");
        return ClientProgram.Run(Folders.Package);
    }

    private static PublishServer? PublishUnlessRunning(int port)
    {
        try
        {
            return PublishServer.Start(port, SampleContent.Release);
        }
        catch (HttpListenerException)
        {
            return null;
        }
    }
}
