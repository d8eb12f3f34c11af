using System.Collections;
using System.Diagnostics;
using Engine;
using Engine.Device;

namespace Bench;

/// <summary>
/// How even the frames of the whole client are: in a crowd, when many arrive at once, when a fight begins, and on the way between places.
/// Each of these comes for the first time in this run.
/// </summary>
public sealed class FramesBenchmark : GameVisit
{
    private const int Townspeople = 100, Newcomers = 30;

    private readonly List<double> _frames = [];
    private long _frameBegan;

    // As the program does it: this is its first start on a machine.
    protected override void BeforeStart() => CodeWarmUp.Start();

    protected override IEnumerator Steps()
    {
        yield return ReachLogin();

        // A player types a name and makes a character before.
        yield return Watch.Seconds(10);
        FrameLoop.Register(FramePhase.Input, int.MinValue, "a frame begins", NoteFrame);
        Begin();
        yield return EnterWorld(Town, isEmpty: false);
        AddSlowest("login to town");
        Invite(Townspeople);
        yield return Watch.Seconds(8);
        yield return Measure($"town among {Townspeople} people", seconds: 15);
        Invite(Newcomers);
        yield return Measure($"{Newcomers} people arrive at once", seconds: 5);
        yield return Watch.Picture("town");

        yield return MeasureWay("town to meadow", Meadow);
        yield return MeasureWay("meadow to training ground", Training);
        yield return BeginFight();
        yield return Measure($"fight of {Fighters} from its first blow", seconds: 8);
        yield return Watch.Picture("fight");
        yield return MeasureWay("training ground to town", Town);
    }

    private IEnumerator Measure(string what, double seconds)
    {
        Begin();
        yield return Watch.Seconds(seconds);
        double[] frames = [.. _frames.Order()];
        Figures.Add($"{what}: slowest hundredth", frames[frames.Length * 99 / 100], "ms", "< 33");
        Figures.Add($"{what}: slowest frame", frames[^1], "ms", "< 50");
    }

    private IEnumerator MeasureWay(string way, int scene)
    {
        Begin();
        yield return Travel(scene);
        yield return Watch.Seconds(2);
        AddSlowest(way);
    }

    private void AddSlowest(string way) => Figures.Add($"{way}: slowest frame", _frames.Max(), "ms", "< 100");

    private void Begin()
    {
        TakeOffTheLimit();
        _frameBegan = 0;
        _frames.Clear();
    }

    private void NoteFrame()
    {
        long now = Stopwatch.GetTimestamp();
        if (_frameBegan != 0)
            _frames.Add(Stopwatch.GetElapsedTime(_frameBegan, now).TotalMilliseconds);
        _frameBegan = now;
    }
}
