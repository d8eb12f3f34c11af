using System.Collections;
using System.Diagnostics;
using System.Numerics;
using Client.Core;
using Engine;
using Engine.Window;
using Sample.Server;
using Watched;
using static PBProto.EFightActionType;
using static Watched.FightReports;

namespace Bench;

/// <summary>
/// The whole client as it is played, drawn at 1280 × 720 with its interface: in town among 30 players and in a fight of 20. The sample's
/// servers run in the same process, and the start includes making a character.
/// </summary>
public sealed class WholeBenchmark : IBenchmark
{
    public void Run(Figures figures)
    {
        GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });
        GameHost.Prepare();
        var visit = new Visit(figures);
        visit.Build();
        var played = Routines.Start(visit.Play(new Watch("Whole", Path.Combine("artifacts", "pictures"), inWindow: true)));
        GameHost.Run(() => !played.IsDone);
        visit.TidyUp();
    }

    private sealed class Visit(Figures figures) : ClientScene
    {
        private const int Town = 1001, Training = 1003, Bandit = 2003, Blow = 101;
        private const int Players = 30, Fighters = 20, Frames = 200, FastestRate = 1000;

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
            for (int i = 0; i < Players; i++)
                Server.World.SpawnBot(Me.Scene!, $"Guest {i}", middle).Habit = Habit.Wander(middle, radius: 10, speed: 4);
            yield return Measure($"town with {Players} players");
            yield return Watch.Picture("town");

            Server.World.SwitchScene(Me, Training);
            yield return StandIn(Training);
            var brawl = Routines.Start(Brawl());
            yield return Measure($"fight of {Fighters}");
            yield return Watch.Picture("fight");
            brawl.Stop();
            figures.Add("memory of the process", Environment.WorkingSet >> 20, "MB", "< 700");
        }

        /// <summary>Each fighter strikes its neighbour once a second.</summary>
        private IEnumerator Brawl()
        {
            var fighters = Enumerable.Range(0, Fighters).Select(i => Server.World.Spawn(Me.Scene!, Bandit, Me.Position + new Vector3(i % 5 * 2 - 4, 0, i / 5 * 2 + 3))).ToArray();
            for (int i = 0; ; i = (i + 1) % Fighters)
            {
                var (actor, target) = (fighters[i].Id, fighters[(i + 1) % Fighters].Id);
                Server.Module<FightMessages>().Report(fighters[i], Act(actor, EFightAction_ApplySkill, Blow),
                    Act(actor, EFightAction_CastSkillBegin, Blow, target, 700), Act(actor, EFightAction_Damage, target, 1, 10, 90));
                yield return Watch.Seconds(1.0 / Fighters);
            }
        }

        private IEnumerator Measure(string what, string bytesGoal = "", double warmUp = 5)
        {
            GameHost.TargetFrameRate = FastestRate;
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
