using System.Collections;
using System.Diagnostics;
using System.Numerics;
using Client.Core;
using Engine;
using Engine.Device;
using Engine.Window;
using Sample.Server;
using Watched;
using static PBProto.EFightActionType;
using static Watched.FightReports;

namespace Bench;

/// <summary>
/// How even the frames of the whole client are, drawn at 1280 × 720 as fast as they come: in a crowd, when many arrive at once, when a
/// fight begins, and on the way between places. Each of these comes for the first time in this run.
/// </summary>
public sealed class FramesBenchmark : IBenchmark
{
    public void Run(Figures figures)
    {
        GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });
        GameHost.Prepare();
        var visit = new Visit(figures);
        visit.Build();
        var played = Routines.Start(visit.Play(new Watch("Frames", Path.Combine("artifacts", "pictures"), inWindow: true)));
        GameHost.Run(() => !played.IsDone);
        visit.TidyUp();
    }

    private sealed class Visit(Figures figures) : ClientScene
    {
        private const int Town = 1001, Meadow = 1002, Training = 1003, Bandit = 2003, Blow = 101;
        private const int Townspeople = 100, Newcomers = 30, Fighters = 20, FastestRate = 1000;

        private readonly List<double> _frames = [];
        private long _frameBegan;

        // As the program does it: this is its first start on a machine.
        protected override void BeforeStart() => CodeWarmUp.Start();

        protected override IEnumerator Steps()
        {
            PowerSaving.check = false;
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

            yield return Travel("town to meadow", Meadow);
            yield return Travel("meadow to training ground", Training);
            Server.World.After(0, GatherFighters);
            yield return Watch.Seconds(4);
            Server.World.After(0, () => Strike(0));
            yield return Measure($"fight of {Fighters} from its first blow", seconds: 8);
            yield return Watch.Picture("fight");
            yield return Travel("training ground to town", Town);
        }

        // What the server does comes from its own thread, so that it takes no time of the client's frames.
        private void Invite(int count) => Server.World.After(0, () =>
        {
            for (int i = 0; i < count; i++)
                Server.World.SpawnBot(Me.Scene!, $"Guest {i}", Me.Position).Habit = Habit.Wander(Me.Position, radius: 10, speed: 4);
        });

        private readonly WorldEntity[] _fighters = new WorldEntity[Fighters];

        private void GatherFighters()
        {
            for (int i = 0; i < Fighters; i++)
                _fighters[i] = Server.World.Spawn(Me.Scene!, Bandit, Me.Position + new Vector3(i % 5 * 2 - 4, 0, i / 5 * 2 + 3));
        }

        /// <summary>Each fighter strikes its neighbour once a second.</summary>
        private void Strike(int fighter)
        {
            if (_fighters[fighter].Scene != Me.Scene)
                return;
            int next = (fighter + 1) % Fighters;
            var (actor, target) = (_fighters[fighter].Id, _fighters[next].Id);
            Server.Module<FightMessages>().Report(_fighters[fighter], Act(actor, EFightAction_ApplySkill, Blow),
                Act(actor, EFightAction_CastSkillBegin, Blow, target, 700), Act(actor, EFightAction_Damage, target, 1, 10, 90));
            Server.World.After(1f / Fighters, () => Strike(next));
        }

        private IEnumerator Measure(string what, double seconds)
        {
            Begin();
            yield return Watch.Seconds(seconds);
            double[] frames = [.. _frames.Order()];
            figures.Add($"{what}: slowest hundredth", frames[frames.Length * 99 / 100], "ms", "< 33");
            figures.Add($"{what}: slowest frame", frames[^1], "ms", "< 50");
        }

        private IEnumerator Travel(string way, int scene)
        {
            Begin();
            Server.World.After(0, () => Server.World.SwitchScene(Me, scene));
            yield return StandIn(scene);
            yield return Watch.Seconds(2);
            AddSlowest(way);
        }

        private void AddSlowest(string way) => figures.Add($"{way}: slowest frame", _frames.Max(), "ms", "< 100");

        private void Begin()
        {
            GameHost.TargetFrameRate = FastestRate;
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
}
