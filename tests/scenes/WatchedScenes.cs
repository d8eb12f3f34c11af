/*
 * Finds the scene classes of this assembly by reflection and plays one of them, either off screen
 * frame by frame or in a window. Both ways go through `IsKnown`, `Begin` and `End`, which return
 * or lead to the exit code; `Watch` gathers the failures between them. Off screen the loop here
 * sets each frame's length and decides whether it is drawn, while in a window `GameHost` runs the
 * frames.
 */
using System.Reflection;
using Client.Program;
using Engine;
using Engine.Audio;
using Engine.Rendering;
using Engine.Window;

namespace Watched;

/// <summary>Finds watched scenes by name and runs one as all that this process does.</summary>
public static class WatchedScenes
{
    private const int FramesForAPicture = 30;
    private const double TimeOutSeconds = 1800;

    /// <summary>
    /// ActorsScene gets the key "Actors". Two classes whose names differ only in case would make
    /// this throw.
    /// </summary>
    private static readonly Dictionary<string, Type> s_scenes = Assembly.GetExecutingAssembly().GetTypes()
        .Where(type => type.IsSubclassOf(typeof(WatchedScene)) && !type.IsAbstract)
        .ToDictionary(type => type.Name[..^"Scene".Length], StringComparer.OrdinalIgnoreCase);

    public static IEnumerable<string> Names => s_scenes.Keys.Order(StringComparer.Ordinal);

    /// <summary>Runs a scene off screen, and prints what was wrong.</summary>
    public static int CheckAlone(string name, string pictureFolder)
    {
        if (!IsKnown(name))
            return 1;

        // Closed at the end: the driver must have stopped drawing before the process ends.
        using var window = GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });
        // Seeded before the scene is built, so that its building draws from the same sequence in
        // each run.
        GameRandom.Seed(1);
        AudioOutput.FollowFrames();
        var watch = new Watch(name, pictureFolder, inWindow: false);
        var (scene, played) = Begin(name, watch);
        using var frameTimes = scene.FrameTimes.GetEnumerator();
        for (int frame = 0; !played.IsDone && !watch.HasGivenUp && Time.RealSinceStart < TimeOutSeconds * WatchedScene.Rounds; frame++)
        {
            // With few pictures needed, frames 0, 30, 60 and so on are drawn. A picture asked for
            // during a frame is too late for this line, so `Watch.Drawn` turns drawing on itself.
            Drawing.IsOn = !scene.NeedsFewPictures || watch.WaitsForPicture || frame % FramesForAPicture == 0;
            frameTimes.MoveNext();
            FrameLoop.RunFrame(frameTimes.Current);
        }

        // Fails when the loop ended because the scene gave up or ran out of time.
        watch.Check(played.IsDone, "the scene should come to its end");
        FrameLoop.RunFrame(scene.FrameTime);
        // Errors logged while quitting no longer count against the scene.
        Log.Line -= watch.Judge;
        FrameLoop.Quit();
        return End(scene, watch);
    }

    /// <summary>Runs a scene in a window until it is closed.</summary>
    public static int RunInWindow(string name)
    {
        if (!IsKnown(name))
            return 1;

        using var window = ClientProgram.OpenWindow(new WindowOptions { Title = name });
        if (window == null)
            return 1;
        var watch = new Watch(name, Path.Combine("artifacts", "pictures"), inWindow: true);
        var (scene, _) = Begin(name, watch);
        // The end of the routine doesn't end this; the person closes the window.
        GameHost.Run(() => !window.CloseRequested);
        return End(scene, watch);
    }

    private static bool IsKnown(string name)
    {
        if (s_scenes.ContainsKey(name))
            return true;
        Console.Error.WriteLine($"Name one of these scenes: {string.Join(", ", Names)}");
        return false;
    }

    private static (WatchedScene Scene, Routine Played) Begin(string name, Watch watch)
    {
        GameHost.Prepare();
        // Listens before the scene is made, so errors from its constructor and `Build` count too.
        Log.Line += watch.Judge;
        var scene = (WatchedScene)Activator.CreateInstance(s_scenes[name])!;
        scene.Build();
        return (scene, Routines.Start(scene.Play(watch)));
    }

    private static int End(WatchedScene scene, Watch watch)
    {
        scene.TidyUp();
        // Repeats are printed once and at most 30 lines appear, but the exit code depends on the
        // full list.
        foreach (string failure in watch.Failures.Distinct().Take(30))
            Console.WriteLine(failure);
        return watch.Failures.Count == 0 ? 0 : 1;
    }
}
