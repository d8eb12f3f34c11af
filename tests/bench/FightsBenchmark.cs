/*
 * Feeds prepared fight reports to ZhanbaoManager and times the frames that play them. Run waits
 * until the fighters have their models, prepares one blow for each, and lets the fight go on for
 * two seconds before it measures. Brawl serves both the warm-up and the measurement, and its
 * running frame number picks whose blow comes next.
 */
using System.Numerics;
using Client.Combat;
using Client.Entity;
using Engine;
using PBProto;
using static Bench.SceneGame;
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
        using var game = new SceneGame(Training, s_start);
        var fighters = Enumerable.Range(0, Fighters).Select(i => Add(FirstId + i, EEntityType.NPC, s_start + new Vector3(i % 8 - 4, 0, i / 8 + 2), Bandit)).ToList();
        fighters.ForEach(fighter => fighter.isAlwaysVisibility = true);
        RunUntil(() => fighters.TrueForAll(fighter => fighter.m_CurAlpha == 1 && fighter.entityDisplay.ActorInstance?.actorObj != null));

        var blows = Enumerable.Range(0, Fighters).Select(BlowOf).ToList();
        int frame = 0;
        double warm = Time.RealSinceStart + 2;
        while (Time.RealSinceStart < warm)
            Brawl();
        figures.Add($"frame with {Fighters} fighters", Figures.Milliseconds(Brawl, rounds: 120), "ms", "< 6");

        figures.Add("of them in the middle of a blow", fighters.Count(fighter => fighter.stateManager.curState == EAniStateType.Attack01), "");

        // At three actions a blow, 50 actions are 16 whole blows and two actions of the
        // seventeenth.
        var large = ReportOf(blows.SelectMany(blow => blow.fight_action).Take(50));
        figures.Add("report of 50 actions", Figures.Milliseconds(() => ZhanbaoManager.GetInstance().ZhanbaoReceive(large), rounds: 40), "ms", "< 1");

        void Brawl()
        {
            // One report a frame, at 40 frames to a second of game time, brings each of the 40
            // fighters round once a second.
            ZhanbaoManager.GetInstance().ZhanbaoReceive(blows[frame++ % Fighters]);
            FrameLoop.RunFrame(1.0 / FramesPerSecond);
        }
    }

    private static PBFightReport BlowOf(int index)
    {
        // Each strikes the next by id, and the last strikes the first: index 39 is actor 139, and
        // as 40 % 40 = 0 its target is 100.
        int actor = FirstId + index, target = FirstId + (index + 1) % Fighters;
        return ReportOf(Act(actor, EFightAction_ApplySkill, Blow), Act(actor, EFightAction_CastSkillBegin, Blow, target, 700),
            Act(actor, EFightAction_Damage, target, 1, 10, 90));
    }
}
