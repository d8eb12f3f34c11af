using System.Collections;
using System.Diagnostics;
using Client.Core;
using Engine;
using Engine.Window;

namespace Bench;

/// <summary>
/// The whole client as it is played, drawn at 1280 × 720 with its interface: in town among 30 players and in a fight of 20. The sample's
/// servers run in the same process, and the start includes making a character.
/// </summary>
public sealed class WholeBenchmark : IBenchmark
{
    public void Run(Figures figures) => new Visit(figures).Run("Whole");

    private sealed class Visit(Figures figures) : GameVisit
    {
        private const int Players = 30, Fighters = 20, Frames = 200;

        private readonly Stopwatch _step = new();
        private double _lastStep;

        protected override IEnumerator Steps()
        {
            FrameLoop.Register(FramePhase.Input, int.MinValue, "the step begins", _step.Restart);
            FrameLoop.Register(FramePhase.Draw, int.MinValue, "the step ends", () => _lastStep = _step.Elapsed.TotalMilliseconds);
            PowerSaving.check = false;
            yield return EnterWorld(Town, isEmpty: false);
            figures.Add("process start to standing in town", (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds, "s", "< 6");
            var middle = Me.Position;
            yield return Measure("standing in town", "0");

            Input.FeedKey(Key.S, true);
            yield return Measure("walking in town", "0", warmUp: 1);
            Input.FeedKey(Key.S, false);

            Server.World.Teleport(Me, middle);
            Invite(Players);
            yield return Measure($"town with {Players} players");
            yield return Watch.Picture("town");

            Server.World.SwitchScene(Me, Training);
            yield return StandIn(Training);
            GatherFighters(Fighters);
            yield return Watch.Seconds(1);
            BeginFight();
            yield return Measure($"fight of {Fighters}");
            yield return Watch.Picture("fight");
            figures.Add("memory of the process", Environment.WorkingSet >> 20, "MB", "< 700");
        }

        private IEnumerator Measure(string what, string bytesGoal = "", double warmUp = 5)
        {
            TakeOffTheLimit();
            yield return Watch.Seconds(warmUp);
            var (steps, bytes) = (new List<double>(Frames), new List<long>(Frames));
            long began = Stopwatch.GetTimestamp();
            for (int frame = 0; frame < Frames; frame++)
            {
                yield return null;
                steps.Add(_lastStep);
                bytes.Add(FrameMeter.BytesAllocated);
            }
            figures.Add($"{what}: frames a second", Frames / Stopwatch.GetElapsedTime(began).TotalSeconds, "", "> 30");
            figures.Add($"{what}: the game's own work", steps.Order().ElementAt(Frames / 2), "ms", "< 5");
            figures.Add($"{what}: allocated by a frame", bytes.Order().ElementAt(Frames / 2), "bytes", bytesGoal);
        }
    }
}
