using System.Collections;
using System.Net;
using Client.Core;
using Client.Platform.Desktop;
using Engine;
using Engine.Assets;
using Engine.Device;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;
using Tools.Builder;
using Sample.Server;

namespace Sample;

/// <summary>Runs the client on the sample content.</summary>
public static class Game
{
    private const string StartScene = "scenes/start.bundle";

    /// <summary>The publisher's web server of this run; null while another program on this machine runs it.</summary>
    public static PublishServer? Publisher { get; private set; }

    /// <summary>Plays in a window until the player closes it.</summary>
    public static int Run()
    {
        Product.Name = "Mountains and Seas";
        Product.Identifier = "sample.game";
        CodeWarmUp.Start();
        SampleContent.Prepare();
        Product.Version = SampleContent.Version;
        var settings = ServerSettings.Read();
        settings.ApplyToClient();
        using var server = GameServer.StartUnlessRunning(settings);
        using var window = GameWindow.Open(new WindowOptions { Title = Product.Name });
        GameHost.Prepare();
        Publish(settings.PublishPort);
        Begin();
        GameHost.Run(() => !window.CloseRequested);
        Publisher?.Dispose();
        return 0;
    }

    private static bool s_isPublished;

    /// <summary>Starts the publisher's web server with the package as the newest release. Where the port is taken, the server that has it is used.</summary>
    /// <param name="port">0 takes a free one.</param>
    public static void Publish(int port = 0)
    {
        Publisher?.Dispose();
        Publisher = null;
        string root = $"http://127.0.0.1:{port}/root";
        try
        {
            Publisher = PublishServer.Start(port, SampleContent.Release);
            root = Publisher.RootUrl;
        }
        catch (HttpListenerException)
        {
            Log.Info($"Port {port} is taken; another program publishes there");
        }
        Server.Publisher.Announce(root);
        s_isPublished = true;
    }

    /// <summary>Opens the start scene, whose entry component starts the client some frames later.</summary>
    public static void Begin()
    {
        DesktopPlatform.Install();
        if (!s_isPublished)
            Publish();
        LayerNames.Define();
        ContentClasses.Add(typeof(SolenGame).Assembly);
        ContentClasses.Add(typeof(Game).Assembly);
        Font.Default = BuiltIn.Load<Font>("Arial.ttf")!;

        // Until the client has graded the device, the world is hidden and should cost the least.
        QualitySettings.Level = 0;
        Routines.Start(OpenStartScene());
    }

    /// <summary>The start scene and all that it needs. They are read from the package before anything is installed.</summary>
    public static IEnumerable<string> StartBundles()
    {
        var manifest = Bundle.Open(SampleContent.PathOf(ContentBuilder.BundleFolder))!;
        var needed = manifest.Load<BundleManifest>()!.GetAllDependencies(StartScene);
        manifest.Close(withAssets: false);
        return needed.Prepend(StartScene).Where(bundle => bundle != BuiltIn.BundleName);
    }

    /// <summary>Other threads read and decode what the scene needs, so that the window answers meanwhile.</summary>
    private static IEnumerator OpenStartScene()
    {
        var openings = StartBundles().Select(bundle => Bundle.OpenAsync(SampleContent.PathOf(bundle))).ToList();

        // The first text that a program sets costs several frames' time, and this thread has nothing else to do yet.
        new TextGenerator().Populate("0%", new TextSettings { Font = Font.Default, FontSize = 16, Extents = new(100, 100), Scale = 1, LineSpacing = 1, RichText = true });
        foreach (var opening in openings)
            yield return opening;
        Scenes.LoadAsync("start");
    }
}
