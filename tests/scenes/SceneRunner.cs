/*
 * Runs the chosen scenes by starting this same assembly again with `--check` for each, so that one
 * scene's crash or hang can't take the others along. `Run` picks the names and limits how many go
 * at once; `Check` waits for one process and judges it by its exit code. The only state they share
 * is the count of failures.
 */
using System.Diagnostics;

namespace Watched;

/// <summary>Checks watched scenes off screen, each in a process of its own and several at a time.</summary>
public static class SceneRunner
{
    private const int ShownLogLines = 25;

    /// <summary>
    /// One minute more per round than the 1800 seconds a scene allows itself, so a slow scene can
    /// normally end and report before it is killed.
    /// </summary>
    private static readonly TimeSpan s_timeOut = TimeSpan.FromMinutes(31) * WatchedScene.Rounds;

    /// <summary>Runs the scenes whose name contains the text. The last line counts them as the test runner does.</summary>
    public static int Run(string namePart, string pictureFolder)
    {
        // "actors" and "ActorsScene" both find Actors; an empty text finds all scenes.
        string[] names = [.. WatchedScenes.Names.Where(name => $"{name}Scene".Contains(namePart, StringComparison.OrdinalIgnoreCase))];
        if (names.Length > 0)
            SampleContent.Prepare();

        // The software renderer has threads of its own.
        var sideBySide = new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) };
        int failed = 0;
        Parallel.ForEachAsync(names, sideBySide, async (name, _) =>
        {
            // Checks end on different threads, so the count must be raised atomically.
            if (!await Check(name, pictureFolder))
                Interlocked.Increment(ref failed);
        }).Wait();

        Console.WriteLine($"   Scenes  Total: {names.Length}, Failed: {failed}");
        return failed == 0 ? 0 : 1;
    }

    private static async Task<bool> Check(string name, string pictureFolder)
    {
        long began = Stopwatch.GetTimestamp();
        var start = new ProcessStartInfo("dotnet", [typeof(SceneRunner).Assembly.Location, "--check", name, pictureFolder])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        using var process = Process.Start(start)!;
        using var limit = new CancellationTokenSource(s_timeOut);
        // The whole tree has to go: a surviving child could hold the pipes open, and the reads
        // below would not end.
        await using var killing = limit.Token.Register(() => process.Kill(entireProcessTree: true));
        // Both pipes are read at once, because a process blocks when the one nobody reads is full.
        string[] said = await Task.WhenAll(process.StandardOutput.ReadToEndAsync(), process.StandardError.ReadToEndAsync());
        await process.WaitForExitAsync();

        Directory.CreateDirectory(pictureFolder);
        await File.WriteAllTextAsync(Path.Combine(pictureFolder, $"{name}.log"), said[1]);
        string took = $"{Stopwatch.GetElapsedTime(began).TotalSeconds:0} s";
        if (process.ExitCode == 0)
        {
            Console.WriteLine($"    {name} ({took})");
            return true;
        }

        string reason = limit.IsCancellationRequested ? "ran out of time" : $"ended with {process.ExitCode}";
        // A scene prints its failures to standard output. If it died before that, the end of its
        // error output has to explain it.
        string detail = said[0].Length > 0 ? said[0] : string.Join('\n', said[1].Split('\n').TakeLast(ShownLogLines));
        Console.WriteLine($"    {name} [FAIL] {reason} ({took})\n{detail}");
        return false;
    }
}
