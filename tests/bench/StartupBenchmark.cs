using System.Diagnostics;
using System.Text.Json;
using Client.Core;
using Client.Scene;
using Engine;
using Engine.Window;
using Sample;

namespace Bench;

/// <summary>
/// Starts the game as a player does, each time in a process of its own: on an empty machine, a second time, and then again and again.
/// Frames are timed by the clock from the window's first picture until the loading screen has gone. A step is a frame's work before its
/// drawing; the whole frame also holds what the graphics driver takes, which fills its own store of shaders in the first two starts.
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

    private sealed class Start
    {
        public double SecondsToPicture { get; set; }
        public double SecondsToLogin { get; set; }
        public double LongestStep { get; set; }
        public double LongestFrame { get; set; }
        public double IdleBytes { get; set; }
    }

    private static double SinceProcessStart => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;

    public void Run(Figures figures)
    {
        SampleContent.Prepare();
        var machine = Directory.CreateTempSubdirectory("start");
        Tell(figures, "first start", [StartOn(machine)], hasGoals: false);
        Tell(figures, "second start", [StartOn(machine)], hasGoals: true);
        Start[] later = [.. Enumerable.Range(0, LaterStarts).Select(_ => StartOn(machine))];
        Tell(figures, "later starts", later, hasGoals: true);
        figures.Add("later starts: longest whole frame of all", later.Max(start => start.LongestFrame), "ms");
        figures.Add("bytes allocated by a frame of the login state", later.Max(start => start.IdleBytes), "bytes", "0");
        machine.Delete(recursive: true);
    }

    private static void Tell(Figures figures, string name, Start[] starts, bool hasGoals)
    {
        double Median(Func<Start, double> figure) => starts.Select(figure).Order().ElementAt(starts.Length / 2);
        figures.Add($"{name}: process start to first picture", Median(start => start.SecondsToPicture), "s");
        figures.Add($"{name}: process start to login state", Median(start => start.SecondsToLogin), "s", hasGoals ? "< 4" : "");
        figures.Add($"{name}: longest step", Median(start => start.LongestStep), "ms", hasGoals ? "< 100" : "");
        figures.Add($"{name}: longest whole frame", Median(start => start.LongestFrame), "ms");
    }

    private static Start StartOn(DirectoryInfo machine)
    {
        var how = new ProcessStartInfo("dotnet", [typeof(StartupBenchmark).Assembly.Location, OneStartArgument]) { RedirectStandardOutput = true };
        how.Environment["XDG_DATA_HOME"] = Path.Combine(machine.FullName, "data");
        how.Environment["XDG_CACHE_HOME"] = Path.Combine(machine.FullName, "cache");
        using var process = Process.Start(how)!;
        string said = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        if (process.ExitCode != 0)
        {
            // The game has said why, for example that there is no display.
            machine.Delete(recursive: true);
            Environment.Exit(process.ExitCode);
        }
        return JsonSerializer.Deserialize<Start>(said.TrimEnd().Split('\n')[^1])!;
    }

    /// <summary>Plays until the login screen stands, and prints how it went. Returns the exit code of the program.</summary>
    public static int OneStart()
    {
        var start = new Start();
        var idleBytes = new List<long>(FramesToSettle + IdleFrames);
        var step = new Stopwatch();
        int frames = 0;
        Log.ConsoleLevel = LogLevel.Error;
        FrameLoop.Register(FramePhase.Input, int.MinValue, "the step begins", () =>
        {
            LookAtLastFrame();
            step.Restart();
        });
        FrameLoop.Register(FramePhase.Draw, int.MinValue, "the step ends", step.Stop);
        int result = Game.Run();
        if (result != 0)
            return result;
        start.IdleBytes = idleBytes.Skip(FramesToSettle).Order().ElementAt(IdleFrames / 2);
        Console.WriteLine(JsonSerializer.Serialize(start));
        return 0;

        void LookAtLastFrame()
        {
            if (frames++ <= FramesToFirstPicture)
                start.SecondsToPicture = SinceProcessStart;
            else if (idleBytes.Count < FramesOfUncovering)
            {
                start.LongestStep = Math.Max(start.LongestStep, step.Elapsed.TotalMilliseconds);
                start.LongestFrame = Math.Max(start.LongestFrame, FrameMeter.Milliseconds);
            }
            if (start.SecondsToLogin == 0 && ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Login)
                start.SecondsToLogin = SinceProcessStart;
            if (start.SecondsToLogin > 0 && !UILoadingPanel.s_IsLoading)
                idleBytes.Add(FrameMeter.BytesAllocated);
            if (idleBytes.Count == FramesToSettle + IdleFrames)
                GameHost.Quit();
        }
    }
}
