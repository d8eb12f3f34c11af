using System.Numerics;
using Engine;
using Engine.Window;
using Sample.Server;
using Watched;
using static PBProto.EFightActionType;
using static Watched.FightReports;

namespace Bench;

/// <summary>
/// The whole client as it is played, drawn at 1280 × 720 with its interface as fast as it can. The sample's servers run in the same process;
/// what they do comes from their own threads, so that it takes no time of the client's frames.
/// </summary>
internal abstract class GameVisit : ClientScene
{
    protected const int Town = 1001, Meadow = 1002, Training = 1003;

    private const int Bandit = 2003, Blow = 101, FastestRate = 1000;

    private WorldEntity[] _fighters = [];

    /// <summary>Plays the visit to its end.</summary>
    public void Run(string name)
    {
        GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });
        GameHost.Prepare();
        Build();
        var played = Routines.Start(Play(new Watch(name, Path.Combine("artifacts", "pictures"), inWindow: true)));
        GameHost.Run(() => !played.IsDone);
        TidyUp();
    }

    protected static void TakeOffTheLimit() => GameHost.TargetFrameRate = FastestRate;

    /// <summary>People arrive at once where the player stands, and walk about there.</summary>
    protected void Invite(int people) => Server.World.After(0, () =>
    {
        Vector3 middle = Me.Position;
        for (int i = 0; i < people; i++)
            Server.World.SpawnBot(Me.Scene!, $"Guest {i}", middle).Habit = Habit.Wander(middle, radius: 10, speed: 4);
    });

    protected void GatherFighters(int count) => Server.World.After(0, () => _fighters = [.. Enumerable.Range(0, count)
        .Select(i => Server.World.Spawn(Me.Scene!, Bandit, Me.Position + new Vector3(i % 5 * 2 - 4, 0, i / 5 * 2 + 3)))]);

    /// <summary>Those who were gathered some seconds ago fight until the player leaves.</summary>
    protected void BeginFight() => Server.World.After(0, () => Strike(0));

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
