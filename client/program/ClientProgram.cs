using System.Collections;
using System.Runtime.InteropServices;
using Client.Platform.Desktop;
using Engine.Assets;
using Engine.Device;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;

namespace Client.Program;

/// <summary>The client as a program: runs any content package in a window.</summary>
public static class ClientProgram
{
    private const string StartScene = "start";
    private const string StartBundle = $"scenes/{StartScene}.bundle";
    private const string LogName = "client.log";

    /// <summary>The built-in font of all texts that name no other.</summary>
    public const string FontName = "Arial.ttf";

    private static int Main(string[] args) => args is [var package, ..] ? Run(package) : Refuse("Usage: Client PACKAGE_FOLDER [LAUNCHER_ARGUMENTS]");

    /// <summary>Plays until the player closes the window. Answers the exit code.</summary>
    public static int Run(string package)
    {
        if (Open(package) is { } mistake)
            return Refuse($"The package {package} can't be run: {mistake}.");
        if (FindObstacle() is { } obstacle)
            return Refuse($"The game can't keep its data. {obstacle}");

        ClientVersion.NotePackage();
        CodeWarmUp.Start();
        using var log = new LogFile(Path.Combine(Folders.Temporary, LogName));
        Log.ConsoleLevel = LogLevel.Warning;
        Console.WriteLine($"{Product.Name} {Product.Version}. The whole log is kept in {log.FilePath}");

        using var window = GameWindow.Open(new WindowOptions { Title = Product.Name });
        GameHost.Prepare();
        using var breakOff = QuitOn(PosixSignal.SIGINT);
        using var termination = QuitOn(PosixSignal.SIGTERM);
        using var hangUp = QuitOn(PosixSignal.SIGHUP);
        string? failure = null;
        Begin(reason => failure = reason);
        GameHost.Run(() => !window.CloseRequested && failure == null);
        return failure == null ? 0 : Refuse($"The package {package} can't be run: {failure}.");
    }

    /// <summary>Why one of the client's own folders can't be written, or null.</summary>
    public static string? FindObstacle()
    {
        string name = $".{Guid.NewGuid():N}";
        try
        {
            foreach (string folder in new[] { Folders.Persistent, Folders.Temporary })
            {
                string probe = Path.Combine(folder, name);
                File.WriteAllText(probe, "");
                File.Delete(probe);
            }
            return null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return exception.Message.Replace(Path.DirectorySeparatorChar + name, "");
        }
    }

    /// <summary>Makes the folder the package of this run and takes over its settings. Answers what is wrong with it, or null.</summary>
    public static string? Open(string package)
    {
        if (!Directory.Exists(package))
            return "there is no such folder";
        if (!File.Exists(Path.Combine(package, PackageSettings.FileName)))
            return $"it has no {PackageSettings.FileName}";

        var settings = PackageSettings.Read(package);
        if (settings.Mistake is { } mistake)
            return mistake;

        Folders.Package = package;
        if (Array.Find([ResourceConst.PkgBundleFolder, StartBundle], bundle => !File.Exists(PathOf(bundle))) is { } missing)
            return $"it has no {ResourceConst.PkgBundleFolder}/{missing}";

        settings.Apply();
        return null;
    }

    /// <summary>Opens the start scene, whose entry component starts the client some frames later.</summary>
    /// <param name="failed">Told why, when the package lacks what every start needs.</param>
    public static void Begin(Action<string> failed)
    {
        DesktopPlatform.Install();
        LayerNames.Define();
        ContentClasses.Add(typeof(ClientProgram).Assembly);
        if (BuiltIn.Load<Font>(FontName) is not { } font)
        {
            failed($"its {BuiltIn.BundleName} has no font {FontName}");
            return;
        }
        Font.Default = font;

        // Until the client has rated the device, the world is hidden and is drawn at the lowest quality.
        QualitySettings.Level = 0;
        Routines.Start(OpenStartScene(failed));
    }

    /// <summary>The start scene and all that it needs; none without a manifest. They are read from the package before anything is installed.</summary>
    public static List<string> StartBundles()
    {
        var bundle = Bundle.Open(PathOf(ResourceConst.PkgBundleFolder));
        var needed = bundle?.Load<BundleManifest>()?.GetAllDependencies(StartBundle);
        bundle?.Close(withAssets: false);
        return needed == null ? [] : [.. needed.Prepend(StartBundle).Where(name => name != BuiltIn.BundleName)];
    }

    /// <summary>Other threads read and decode what the scene needs, so that the window answers meanwhile.</summary>
    private static IEnumerator OpenStartScene(Action<string> failed)
    {
        using var haste = Haste.Hold();
        var bundles = StartBundles();
        if (bundles.Count == 0)
        {
            failed("its manifest is damaged");
            yield break;
        }

        var openings = bundles.ConvertAll(bundle => Bundle.OpenAsync(PathOf(bundle)));
        WarmUpText();
        foreach (var opening in openings)
            yield return opening;

        yield return Scenes.LoadAsync(StartScene);
        if (SceneObject.FindComponent<Core.Main>() == null)
            failed("its start scene is damaged");
    }

    // Setting the first text of a run takes as long as several frames. It is done here, while this thread only waits.
    private static void WarmUpText()
        => new TextGenerator().Populate("0%", new TextSettings { Font = Font.Default, FontSize = 16, Extents = new(100, 100), Scale = 1, LineSpacing = 1, RichText = true });

    /// <summary>The game ends as by its window's button, so that nothing is lost. A second signal ends it at once.</summary>
    private static PosixSignalRegistration QuitOn(PosixSignal signal)
    {
        bool isFirst = true;
        return PosixSignalRegistration.Create(signal, context =>
        {
            context.Cancel = isFirst;
            isFirst = false;
            MainThread.Post(GameHost.Quit);
        });
    }

    private static string PathOf(string bundle) => Path.Combine(Folders.Package, ResourceConst.PkgBundleFolder, bundle);

    private static int Refuse(string line)
    {
        Console.Error.WriteLine(line);
        return 1;
    }
}
