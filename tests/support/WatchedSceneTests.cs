/*
 * Turns each scene name into a test case that passes when the collected failure text is empty. A
 * scene that starts a client runs in a process of its own, so what the client leaves behind ends
 * with it; the others run in this process, on the game thread.
 */
using System.Diagnostics;
using Sample;
using Watched;

namespace Tests;

/// <summary>Runs every watched scene off screen. The pictures stay in artifacts/pictures.</summary>
[Collection(PlainTestsFirst.WholeClient)]
public class WatchedSceneTests
{
    private static readonly string s_pictures = Path.Combine(ProjectFolder.Root, "artifacts", "pictures");

    public static TheoryData<string> Scenes => [.. WatchedScenes.Names];

    [Theory]
    [MemberData(nameof(Scenes))]
    public void Plays(string scene)
    {
        string failures = WatchedScenes.StartsClient(scene) ? RunAlone(scene) : RunHere(scene);
        Assert.True(failures.Length == 0, failures);
    }

    private static string RunHere(string scene)
        => string.Join("\n", GameThread.Run(() => WatchedScenes.RunOffScreen(scene, s_pictures)).Failures);

    private static string RunAlone(string scene)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Scenes.dll");
        using var run = Process.Start(new ProcessStartInfo("dotnet", [program, "--check", scene, s_pictures]) { RedirectStandardOutput = true })!;
        // The output is read to its end before the wait, because a child that fills the pipe while
        // nobody reads it would never exit.
        string said = run.StandardOutput.ReadToEnd();
        run.WaitForExit();
        return run.ExitCode == 0 ? "" : $"ended with {run.ExitCode}\n{said}";
    }
}
