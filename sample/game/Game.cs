using Client.Core;
using Client.Resource;
using Engine;
using Engine.Assets;
using Engine.Device;
using Engine.UI;
using Engine.Window;
using Sample.Builder;
using Sample.Server;

namespace Sample;

/// <summary>Runs the client on the sample content.</summary>
public static class Game
{
    private const string StartScene = "scenes/start.bundle";

    /// <summary>Plays in a window until the player closes it.</summary>
    public static int Run()
    {
        Describe();
        SampleContent.Prepare();
        var settings = ServerSettings.Read();
        settings.ApplyToClient();
        using var server = GameServer.StartUnlessRunning(settings);
        using var window = GameWindow.Open(new WindowOptions { Title = Product.Name });
        GameHost.Prepare();
        Begin();
        GameHost.Run(() => !window.CloseRequested);
        return 0;
    }

    /// <summary>Opens the start scene, whose entry component starts the client in the next frame.</summary>
    public static void Begin()
    {
        PlaceData();
        LayerNames.Define();
        ContentClasses.Add(typeof(SolenGame).Assembly);
        ContentClasses.Add(typeof(Game).Assembly);
        Font.Default = BuiltIn.Load<Font>("Arial.ttf")!;
        OpenWithNeeds(StartScene);
        Scenes.LoadAsync("start");
    }

    private static void Describe()
    {
        Product.Name = "Mountains and Seas";
        Product.Identifier = "sample.game";
        Product.Version = "1.0.0";
    }

    private static void OpenWithNeeds(string scene)
    {
        var list = Bundle.Open(PathOf(ContentBuilder.BundleFolder))!;
        foreach (string bundle in list.Load<BundleManifest>()!.GetAllDependencies(scene).Prepend(scene))
            if (bundle != BuiltIn.BundleName)
                Bundle.Open(PathOf(bundle));
    }

    private static string PathOf(string bundle) => Path.Combine(Folders.Package, ContentBuilder.BundleFolder, bundle);

    /// <summary>Puts scripts and tables where the client reads them.</summary>
    private static void PlaceData()
    {
        string from = $"{ResourcePath.streamingBundlePath}/{ResourceConst.ConfDataFolder}", to = ResourcePath.persistentConfDataBundlePath;
        foreach (string file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            string target = Path.Combine(to, Path.GetRelativePath(from, file));
            if (File.Exists(target) && File.GetLastWriteTimeUtc(target) == File.GetLastWriteTimeUtc(file))
                continue;
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target, overwrite: true);
        }
    }
}
