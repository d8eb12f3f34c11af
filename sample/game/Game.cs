using Client.Program;
using Engine.Device;
using Sample.Server;

namespace Sample;

/// <summary>Runs the client with the sample content, together with the sample's servers.</summary>
public static class Game
{
    private static readonly TimeSpan s_longestHandover = TimeSpan.FromSeconds(5);

    /// <summary>Runs the game in a window until the player closes it. Uses servers that this user already runs.</summary>
    public static int Run()
    {
        if (!SampleContent.TryPrepare())
            return 1;
        var settings = ServerSettings.ReadForPlay();
        SampleContent.Settings.Apply();
        using var servers = new SharedServers(settings);
        int[] ports = [settings.LoginPort, settings.ScenePort, settings.PublishPort];
        // Another game of this player may be about to start the servers, or to hand them over.
        SpinWait.SpinUntil(() => Array.TrueForAll(ports, port => PortOwner.IsTrusted(port) == true), s_longestHandover);
        if (Array.Exists(ports, port => PortOwner.IsTrusted(port) == false))
        {
            Console.Error.WriteLine($"Another program has taken one of the ports {string.Join(", ", ports)}, which the game's servers need.");
            return 1;
        }
        Publisher.Announce($"http://127.0.0.1:{settings.PublishPort}/root");
        return ClientProgram.Run(Folders.Package);
    }
}
