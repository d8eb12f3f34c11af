using System.Collections;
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
/// A benchmark of the whole client as it is played, drawn at 1280 × 720 with its interface as fast as it can. The sample's servers run in the
/// same process; what they do comes from their own threads, so that it takes no time of the client's frames.
/// </summary>
public abstract class GameVisit : ClientScene, IBenchmark
{
    protected const int Town = 1001, Meadow = 1002, Training = 1003, Fighters = 20;

    private const int Bandit = 2003, Blow = 101, FastestRate = 1000;

    private WorldEntity[] _fighters = [];

    protected Figures Figures { get; private set; } = null!;

    public void Run(Figures figures)
    {
        Figures = figures;
        GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });
        GameHost.Prepare();
        Build();
        PowerSaving.check = false;
        var watch = new Watch(GetType().Name, Path.Combine("artifacts", "pictures"), inWindow: true);
        var played = Routines.Start(Play(watch));
        GameHost.Run(() => !played.IsDone && !watch.HasGivenUp);
        TidyUp();
        if (watch.Failures.Count > 0)
            throw new InvalidOperationException(string.Join('\n', watch.Failures));
    }

    protected static void TakeOffTheLimit() => GameHost.TargetFrameRate = FastestRate;

    /// <summary>Has the server send the player to a scene, and waits until it stands there.</summary>
    protected IEnumerator Travel(int scene)
    {
        Server.World.After(0, () => Server.World.SwitchScene(Me, scene));
        yield return StandIn(scene);
    }

    /// <summary>People arrive at once where the player stands, and walk about there.</summary>
    protected void Invite(int people) => Server.World.After(0, () =>
    {
        Vector3 middle = Me.Position;
        for (int i = 0; i < people; i++)
            Server.World.SpawnBot(Me.Scene!, $"Guest {i}", middle).Habit = Habit.Wander(middle, radius: 10, speed: 4);
    });

    /// <summary>Gathers fighters around the player, and lets them fight until it leaves.</summary>
    protected IEnumerator BeginFight()
    {
        Server.World.After(0, () => _fighters = [.. Enumerable.Range(0, Fighters)
            .Select(i => Server.World.Spawn(Me.Scene!, Bandit, Me.Position + new Vector3(i % 5 * 2 - 4, 0, i / 5 * 2 + 3)))]);
        yield return Watch.Seconds(4);
        Server.World.After(0, () => Strike(0));
    }

    /// <summary>Each fighter strikes its neighbour once a second.</summary>
    private void Strike(int fighter)
    {
        if (_fighters[fighter].Scene != Me.Scene)
            return;
        int next = (fighter + 1) % _fighters.Length;
        var (actor, target) = (_fighters[fighter].Id, _fighters[next].Id);
        Server.Module<FightMessages>().Report(_fighters[fighter], Act(actor, EFightAction_ApplySkill, Blow),
            Act(actor, EFightAction_CastSkillBegin, Blow, target, 700), Act(actor, EFightAction_Damage, target, 1, 10, 90));
        Server.World.After(1f / _fighters.Length, () => Strike(next));
    }
}
