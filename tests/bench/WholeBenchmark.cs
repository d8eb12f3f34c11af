/*
 * Plays through the game as one visit and measures it in town alone, while walking, among other
 * players and in a fight. Steps is a coroutine that brings about each situation and then yields to
 * Measure, which gathers one sample a frame. Two frame handlers share _step and _lastStep with it:
 * the first starts the clock as input begins, the second stores the time as drawing begins, so
 * drawing is not in it.
 */
using System.Collections;
using System.Diagnostics;
using Engine;
using Engine.Window;

namespace Bench;

/// <summary>
/// What the whole client takes: in town alone and among 30 players, and in a fight of 20. The start includes making a character.
/// </summary>
public sealed class WholeBenchmark : GameVisit
{
    private const int Players = 30, Frames = 200;

    private readonly Stopwatch _step = new();
    private double _lastStep;

    protected override IEnumerator Steps()
    {
        FrameLoop.Register(FramePhase.Input, int.MinValue, "the step begins", _step.Restart);
        FrameLoop.Register(FramePhase.Draw, int.MinValue, "the step ends", () => _lastStep = _step.Elapsed.TotalMilliseconds);
        yield return EnterWorld(Town, isEmpty: false);
        Figures.Add("process start to standing in town", (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds, "s", "< 6");
        // Walking leads away from here; the crowd is measured from this place again.
        var middle = Me.Position;
        yield return Measure("standing in town", "0");

        // The key stays down through the whole measurement, until it is released below.
        Input.FeedKey(Key.S, true);
        yield return Measure("walking in town", "0", warmUp: 1);
        Input.FeedKey(Key.S, false);

        yield return TeleportTo(middle);
        Invite(Players);
        yield return Measure($"town with {Players} players");
        yield return Watch.Picture("town");

        yield return Travel(Training);
        yield return BeginFight();
        yield return Measure($"fight of {Fighters}");
        yield return Watch.Picture("fight");
        Figures.Add("memory of the process", Environment.WorkingSet >> 20, "MB", "< 700");
    }

    private IEnumerator Measure(string what, string bytesGoal = "", double warmUp = 5)
    {
        TakeOffTheLimit();
        yield return Watch.Seconds(warmUp);
        // Room for all samples in advance, so that growing lists do not add to the bytes counted.
        var (steps, bytes) = (new List<double>(Frames), new List<long>(Frames));
        long began = Stopwatch.GetTimestamp();
        for (int frame = 0; frame < Frames; frame++)
        {
            // Lets one frame pass; the values read next are the latest that the handler and the
            // meter hold.
            yield return null;
            steps.Add(_lastStep);
            bytes.Add(FrameMeter.BytesAllocated);
        }
        Figures.Add($"{what}: frames a second", Frames / Stopwatch.GetElapsedTime(began).TotalSeconds, "", "> 30");
        // The median, so single slow frames do not count; the frame rate above is an average and
        // does include them.
        Figures.Add($"{what}: the game's own work", steps.Order().ElementAt(Frames / 2), "ms", "< 5");
        Figures.Add($"{what}: allocated by a frame", bytes.Order().ElementAt(Frames / 2), "bytes", bytesGoal);
    }
}
