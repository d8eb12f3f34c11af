using Client.Program;
using Client.Resource;
using Engine;
using Engine.Device;
using Sample.Server;

namespace Watched;

/// <summary>The sample game on a machine of its own: its own copy of the package, empty folders, and servers on free ports.</summary>
public sealed class SampleGame : IDisposable
{
    public SampleGame()
    {
        SampleContent.PrepareCopy(Path.Combine(Work, "package"));
        Folders.Persistent = Path.Combine(Work, "home");
        Folders.Temporary = Path.Combine(Work, "cache");
        Folders.Pictures = Path.Combine(Work, "pictures");

        SampleContent.Settings.Apply();
        Server = GameServer.Start(ServerSettings.Read() with { LoginPort = 0, ScenePort = 0 });
        Publishing = PublishServer.Start(0, SampleContent.Release);
        Publisher.Announce(Publishing.RootUrl);
        Zk_WebRequest.s_Patience = WatchedScene.WebPatience;
    }

    /// <summary>A folder that goes with the game.</summary>
    public string Work { get; } = Directory.CreateTempSubdirectory("game").FullName;

    public GameServer Server { get; }

    public PublishServer Publishing { get; }

    /// <summary>Starts the client as its program does. A process can do that once.</summary>
    public void StartClient()
    {
        if (ClientProgram.Open(Folders.Package) is { } mistake)
            throw new InvalidOperationException(mistake);
        ClientProgram.Begin(Log.Error);
    }

    public void Dispose()
    {
        Server.Dispose();
        Publishing.Dispose();
        try
        {
            Directory.Delete(Work, recursive: true);
        }
        catch (IOException exception)
        {
            // A download that was cut off may still be closing its file.
            Log.Warning($"{Work} stays: {exception.Message}");
        }
    }
}
