using System.Numerics;
using Client.Combat;
using Client.Core;
using Client.Entity;
using Client.Scene;
using Engine;
using Engine.Rendering;
using Engine.Window;
using PBProto;
using Watched;
using static PBProto.EFightActionType;
using static Watched.FightReports;

namespace Bench;

/// <summary>What a brawl of 40 bandits costs in the running client, without drawing. Each casts and hits once a second.</summary>
public sealed class FightsBenchmark : IBenchmark
{
    private const int Training = 1003, Bandit = 2003, Blow = 101, Fighters = 40, FirstId = 100, FramesPerSecond = 40;

    private static readonly Vector3 s_start = new(50, 10, 20);

    public void Run(Figures figures)
    {
        if (GameWindow.Current == null)
            GameWindow.Open(new WindowOptions { OffScreen = true, WaitForScreen = false });
        GameHost.Prepare();
        using var game = new SampleGame();
        game.StartClient();
        Drawing.IsOn = false;
        RunUntil(() => ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Login && !UILoadingPanel.s_IsLoading);
        ClientStateMgr.GetInstance().EnterState(EGameStateType.Game);
        Add(1, EEntityType.User, s_start);
        GameSceneManager.GetInstance().LoadScene(Training, s_start, s_start);
        RunUntil(() => !UILoadingPanel.s_IsLoading);
        EntityVisibilityManager.OnChangeSceneInit();
        var fighters = Enumerable.Range(0, Fighters).Select(i => Add(FirstId + i, EEntityType.NPC, s_start + new Vector3(i % 8 - 4, 0, i / 8 + 2))).ToList();
        RunUntil(() => fighters.TrueForAll(fighter => fighter.m_CurAlpha == 1 && fighter.entityDisplay.ActorInstance?.actorObj != null));

        var blows = Enumerable.Range(0, Fighters).Select(BlowOf).ToList();
        int frame = 0;
        double warm = Time.RealSinceStart + 2;
        while (Time.RealSinceStart < warm)
            Brawl();
        figures.Add($"frame with {Fighters} fighters", Figures.Milliseconds(Brawl, rounds: 120), "ms", "< 6");

        figures.Add("of them in the middle of a blow", fighters.Count(fighter => fighter.stateManager.curState == EAniStateType.Attack01), "");

        var large = ReportOf(blows.SelectMany(blow => blow.fight_action).Take(50));
        figures.Add("report of 50 actions", Figures.Milliseconds(() => ZhanbaoManager.GetInstance().ZhanbaoReceive(large), rounds: 40), "ms", "< 1");
        FrameLoop.Quit();

        void Brawl()
        {
            ZhanbaoManager.GetInstance().ZhanbaoReceive(blows[frame++ % Fighters]);
            FrameLoop.RunFrame(1.0 / FramesPerSecond);
        }
    }

    private static PBFightReport BlowOf(int index)
    {
        int actor = FirstId + index, target = FirstId + (index + 1) % Fighters;
        return ReportOf(Act(actor, EFightAction_ApplySkill, Blow), Act(actor, EFightAction_CastSkillBegin, Blow, target, 700),
            Act(actor, EFightAction_Damage, target, 1, 10, 90));
    }

    private static CharacterEntity Add(int id, EEntityType kind, Vector3 place)
    {
        var record = new PBEntityData { entity_id = id, entity_type = (uint)kind, pos = new PBPosition { x = place.X, y = place.Y, z = place.Z } };
        if (kind == EEntityType.User)
            record.role_main_data = new PBRoleMainData();
        else
            record.sheet_id = Bandit;
        var entity = (CharacterEntity)EntityManager.GetInstance().AddEntity(id, kind, record)!;
        entity.isAlwaysVisibility = true;
        return entity;
    }

    private static void RunUntil(Func<bool> reached)
    {
        for (double deadline = Time.RealSinceStart + 90; !reached(); Thread.Sleep(5))
        {
            if (Time.RealSinceStart > deadline)
                throw new TimeoutException("The client did not get there.");
            FrameLoop.RunFrame(1.0 / FramesPerSecond);
        }
    }
}
