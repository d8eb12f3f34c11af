using System.Diagnostics;
using System.Text.Json;
using Client.Core;
using Client.Scene;
using Engine;
using Engine.Window;
using Sample;

namespace Bench;

/// <summary>
/// Starts the game as a player does, each time in a process of its own: once on an empty machine, then again and again.
/// Frames count whole and by the clock, drawing included, from the window's first picture until the loading screen has gone.
/// </summary>
public sealed class StartupBenchmark : IBenchmark
{
    /// <summary>With this argument the program is one of the starts.</summary>
    public const string OneStartArgument = "--one-start";

    private const int LaterStarts = 7;

    /// <summary>The first picture starts the graphics driver, and is shown in the frame after.</summary>
    private const int FramesToFirstPicture = 2;
    private const int FramesOfUncovering = 3;
    private const int FramesToSettle = 60;
    private const int IdleFrames = 30;

    private sealed record Start(double FirstPicture, double Seconds, double LongestFrame, string LongestStep, long IdleBytes);

    public void Run(Figures figures)
    {
        SampleContent.Prepare();
        var machine = Directory.CreateTempSubdirectory("start");
        var first = StartOn(machine.FullName);
        var later = Enumerable.Range(0, LaterStarts).Select(_ => StartOn(machine.FullName)).OrderBy(start => start.LongestFrame).ToList();
        machine.Delete(recursive: true);

        figures.Add("first start: process start to login state", first.Seconds, "s");
        figures.Add($"first start: longest frame ({first.LongestStep})", first.LongestFrame, "ms");
        figures.Add("later starts: process start to first picture", later.Select(start => start.FirstPicture).Order().ElementAt(LaterStarts / 2), "s");
        figures.Add("later starts: process start to login state", later.Select(start => start.Seconds).Order().ElementAt(LaterStarts / 2), "s", "< 4");
        figures.Add($"later starts: longest frame ({later[LaterStarts / 2].LongestStep})", later[LaterStarts / 2].LongestFrame, "ms", "< 100");
        figures.Add($"the worst of them ({later[^1].LongestStep})", later[^1].LongestFrame, "ms", "< 100");
        figures.Add("bytes allocated by a frame of the login state", later.Max(start => start.IdleBytes), "bytes", "0");
    }

    private static double SinceProcessStart => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;

    private static Start StartOn(string machine)
    {
        var how = new ProcessStartInfo("dotnet", [typeof(StartupBenchmark).Assembly.Location, OneStartArgument]) { RedirectStandardOutput = true };
        how.Environment["XDG_DATA_HOME"] = Path.Combine(machine, "data");
        how.Environment["XDG_CACHE_HOME"] = Path.Combine(machine, "cache");
        using var process = Process.Start(how)!;
        string said = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return JsonSerializer.Deserialize<Start>(said.TrimEnd().Split('\n')[^1])!;
    }

    /// <summary>Plays until the login screen stands, and prints how it went.</summary>
    public static void OneStart()
    {
        var start = new Start(0, 0, 0, "", 0);
        int frames = 0;
        string step = "the start scene";
        var idleBytes = new List<long>(FramesToSettle + IdleFrames);
        Log.ConsoleLevel = LogLevel.Error;
        Log.Line += line => step = line.Text.Split(" --- ")[0];

        // The meter tells of the frame before, and that frame's log has just been delivered.
        FrameLoop.Register(FramePhase.MainThreadQueue, 1, "watching the start", () =>
        {
            if (frames++ <= FramesToFirstPicture)
            {
                start = start with { FirstPicture = SinceProcessStart };
                return;
            }
            if (start.Seconds == 0 && ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Login)
                start = start with { Seconds = SinceProcessStart };
            if (idleBytes.Count < FramesOfUncovering && FrameMeter.Milliseconds > start.LongestFrame)
                start = start with { LongestFrame = FrameMeter.Milliseconds, LongestStep = step };
            if (start.Seconds > 0 && !UILoadingPanel.s_IsLoading)
                idleBytes.Add(FrameMeter.BytesAllocated);
            if (idleBytes.Count == FramesToSettle + IdleFrames)
                GameHost.Quit();
        });
        Game.Run();
        Console.WriteLine(JsonSerializer.Serialize(start with { IdleBytes = idleBytes.Skip(FramesToSettle).Order().ElementAt(IdleFrames / 2) }));
    }
}
