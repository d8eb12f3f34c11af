using System.Reflection;
using Engine;
using Engine.Audio;
using Engine.Rendering;
using Engine.Window;

namespace Watched;

/// <summary>Finds watched scenes by name and runs them.</summary>
public static class WatchedScenes
{
    private const double FrameTime = 1 / 60.0;
    private const int MostFrames = 60 * 120;

    private const int FramesForAPicture = 8;

    public static IReadOnlyList<string> Names { get; } = Assembly.GetExecutingAssembly().GetTypes()
        .Where(t => t.IsSubclassOf(typeof(WatchedScene)) && !t.IsAbstract)
        .Select(t => t.Name[..^"Scene".Length])
        .Order()
        .ToArray();

    /// <summary>Runs a scene off screen with a fixed frame time and answers what was wrong.</summary>
    public static Watch RunOffScreen(string name, string pictureFolder)
    {
        if (GameWindow.Current == null)
            GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });
        GameRandom.Seed(1);
        AudioOutput.FollowFrames();

        var watch = new Watch(name, pictureFolder, inWindow: false);
        var played = Begin(name, watch);
        for (int frame = 0; !played.IsDone && frame < MostFrames; frame++)
        {
            Drawing.IsOn = !watch.NeedsFewPictures || watch.WaitsForPicture || frame % FramesForAPicture == 0;
            FrameLoop.RunFrame(FrameTime);
        }
        Drawing.IsOn = true;
        watch.Check(played.IsDone, "the scene should come to its end");
        End(watch);
        return watch;
    }

    /// <summary>Runs a scene off screen as all that this process does, and prints what was wrong.</summary>
    public static int CheckAlone(string name, string pictureFolder)
    {
        var failures = RunOffScreen(name, pictureFolder).Failures;
        foreach (var failure in failures)
            Console.WriteLine(failure);
        return failures.Count == 0 ? 0 : 1;
    }

    public static bool StartsClient(string name) => TypeOf(name).IsDefined(typeof(StartsClientAttribute), inherit: false);

    /// <summary>Runs a scene in a window until it is closed.</summary>
    public static int RunInWindow(string name)
    {
        if (!Names.Contains(name, StringComparer.OrdinalIgnoreCase))
        {
            Console.Error.WriteLine($"There is no scene \"{name}\". There are: {string.Join(", ", Names)}");
            return 1;
        }

        using var window = GameWindow.Open(new WindowOptions { Title = name });
        var watch = new Watch(name, Path.Combine("artifacts", "pictures"), inWindow: true);
        Begin(name, watch);
        GameHost.Run(() => !window.CloseRequested);
        Log.Line -= watch.Judge;
        foreach (var failure in watch.Failures)
            Console.Error.WriteLine(failure);
        return 0;
    }

    private static Routine Begin(string name, Watch watch)
    {
        GameHost.Prepare();
        Log.Line += watch.Judge;
        var scene = (WatchedScene)Activator.CreateInstance(TypeOf(name))!;
        watch.NeedsFewPictures = scene.NeedsFewPictures;
        scene.Build();
        return Routines.Start(scene.Play(watch));
    }

    private static Type TypeOf(string name) => Assembly.GetExecutingAssembly().GetTypes()
        .First(t => t.IsSubclassOf(typeof(WatchedScene)) && t.Name.Equals(name + "Scene", StringComparison.OrdinalIgnoreCase));

    private static void End(Watch watch)
    {
        FrameLoop.RunFrame(FrameTime);
        Log.Line -= watch.Judge;
        FrameLoop.Quit();
    }
}
