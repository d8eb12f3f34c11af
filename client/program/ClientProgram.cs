using System.Collections;
using System.Runtime.InteropServices;
using Client.Platform.Desktop;
using Engine.Assets;
using Engine.Device;
using Engine.Pictures;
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
    private const string IconName = "icon.png";
    private const int LargestIcon = 256;

    /// <summary>The built-in font. It is used for texts that have no font of their own.</summary>
    public const string FontName = "Arial.ttf";

    private static int Main(string[] args)
    {
        FaultyOutput.Tolerate();
        return args is [var package, ..] ? Run(package) : Refuse("Usage: Client PACKAGE_FOLDER [LAUNCHER_ARGUMENTS]");
    }

    /// <summary>Runs the game until the player closes the window, and returns the exit code.</summary>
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

        using var window = OpenWindow(new WindowOptions { Title = Product.Name, Icon = ReadIcon(package) });
        if (window == null)
            return 1;
        GameHost.Prepare();
        using var breakOff = QuitOn(PosixSignal.SIGINT);
        using var termination = QuitOn(PosixSignal.SIGTERM);
        using var hangUp = QuitOn(PosixSignal.SIGHUP);
        string? failure = null;
        Begin(reason => failure = reason);
        GameHost.Run(() => !window.CloseRequested && failure == null);
        return failure == null ? 0 : Refuse($"The package {package} can't be run: {failure}.");
    }

    /// <summary>Returns null if there can be no window. The player has been told why then.</summary>
    public static GameWindow? OpenWindow(WindowOptions options)
    {
        try
        {
            return GameWindow.Open(options);
        }
        catch (WindowException exception)
        {
            Log.Info(exception.Message);
            Refuse($"The game can't open its window. {exception.Message}");

            // Whoever started the game with an icon doesn't see the console.
            GameWindow.ShowError(options.Title, exception.Message);
            return null;
        }
    }

    private static Picture? ReadIcon(string package)
    {
        string path = Path.Combine(package, IconName);
        return File.Exists(path) ? Picture.Decode(File.ReadAllBytes(path), LargestIcon) : null;
    }

    /// <summary>Returns why one of the client's own folders isn't writable, or null if all are.</summary>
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

    /// <summary>Uses the folder as the content package of this run and reads its settings. Returns what is wrong with it, or null.</summary>
    public static string? Open(string package)
    {
        if (!Directory.Exists(package))
            return "there is no such folder";
        if (!File.Exists(Path.Combine(package, PackageSettings.FileName)))
            return $"it has no {PackageSettings.FileName}";

        PackageSettings settings;
        try
        {
            settings = PackageSettings.Read(package);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return $"its {PackageSettings.FileName} can't be read";
        }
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

    /// <summary>
    /// Returns the bundles of the start scene and of everything that it needs; none if there is no manifest. They are read directly from the package.
    /// </summary>
    public static List<string> StartBundles()
    {
        var bundle = Bundle.Open(PathOf(ResourceConst.PkgBundleFolder));
        var needed = bundle?.Load<BundleManifest>()?.GetAllDependencies(StartBundle);
        bundle?.Close(withAssets: false);
        return needed == null ? [] : [.. needed.Prepend(StartBundle).Where(name => name != BuiltIn.BundleName)];
    }

    /// <summary>Opens the start scene. Other threads read and decode its files, so that the window still responds.</summary>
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

    // The layout of the first text takes as long as several frames. It is done here, because this thread only waits for the files now.
    private static void WarmUpText()
        => new TextGenerator().Populate("0%", new TextSettings { Font = Font.Default, FontSize = 16, Extents = new(100, 100), Scale = 1, LineSpacing = 1, RichText = true });

    /// <summary>Ends the game in the same way as when the player closes the window, so that everything is saved. A second signal ends it at once.</summary>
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
