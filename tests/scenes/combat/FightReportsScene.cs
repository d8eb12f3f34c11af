/*
 * Feeds hand-written fight reports to the client and checks what it makes of them: missiles,
 * damage, marks, buffs and casts. Steps runs the stages in a fixed order on one bandit, held as
 * the server's _body and the client's _foe, and later stages count on the health that earlier ones
 * leave. Most reports go through Report, which sends them over the connection and waits for their
 * arrival; where the exact frame matters they are handed straight to ZhanbaoManager. The
 * demonstration at the end runs from the skill's own config and script calls, after the bandit has
 * been removed.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Config;
using Client.Entity;
using Engine;
using PBProto;
using Sample.Server;
using Solen.Common.Config;
using static PBProto.EFightActionType;
using static PBProto.FIGHT_MOD_MSGID;
using static Watched.FightReports;

namespace Watched;

/// <summary>The server reports a staged fight with a bandit, and then a skill is demonstrated without it.</summary>
public sealed class FightReportsScene : ClientScene
{
    private const int Training = 1003, Bandit = 2003, Orb = 111, Fan = 117, Sung = 113, Sunfall = 190, Stun = 1, KnockUp = 3, Giant = 11;
    private const int Circle = 3901, Rectangle = 3902;

    private WorldEntity _body = null!;
    private CharacterEntity _foe = null!;
    /// <summary>
    /// Rises by one with each report. A number used twice would let the wait in Report pass before
    /// its report had come.
    /// </summary>
    private int _marks;

    public override double FrameTime => 1 / 30.0;

    private int Foe => _foe.entityID;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        _body = Server.World.Spawn(Me.Scene!, Bandit, new Vector3(53, 10, 25));
        _body.Habit = null;
        yield return Watch.Require(() => EntityManager.GetInstance().GetEntity(_body.Id) is { mInited: true }, "the bandit should come");
        // The client has this body only after the wait above, which is what the null-forgiving
        // mark relies on.
        _foe = EntityManager.GetInstance().GetEntity<CharacterEntity>(_body.Id)!;
        yield return Settle();

        yield return Missiles();
        yield return MarksAndLines();
        yield return Buffs();
        yield return Casts();
        yield return Cast(speed: 1);
        yield return Cast(speed: 2);
        Server.World.Remove(_body);
        yield return Demonstration();
    }

    private IEnumerator Missiles()
    {
        // Positions are in hundredths: 5200, 1000, 2300 is the point (52, 10, 23) checked below.
        // The first missile is the single orb; the second names Fan and adds three, which makes
        // the four flights.
        yield return Report(Act(Me.Id, EFightAction_ApplySkill, Orb), Act(Me.Id, EFightAction_CastSkillBegin, Orb, Foe, 700),
            Act(Me.Id, EFightAction_Missile, Foe, 800), Act(Me.Id, EFightAction_Missile, Foe, 800, 0, 0, 0, Fan),
            Act(Me.Id, EFightAction_ChangePosition, Foe, 5200, 1000, 2300, 600, 1));
        var flights = SkillFlyMgr.GetInstance().flights;
        Watch.Check(flights.Count == 4, "one orb and a fan of three should fly");
        yield return Watch.Seconds(0.4);
        yield return Watch.Picture("missiles");
        // Taken out of the list now, because finished flights leave it; the reference can still be
        // asked for end and GetPos afterwards.
        var orb = flights[0];
        yield return Within(1, () => orb.end, "the orb should arrive");
        // The bandit was spawned at (53, 25) on the ground and pushed to (52, 23), about 2.2 away,
        // so an orb that flew to the old place fails the limit of 0.5. Setting the height to 10
        // leaves only the distance on the ground.
        Watch.Check(Vector3.Distance(orb.GetPos(1).WithY(10), new Vector3(52, 10, 23)) < 0.5f, "it should meet the bandit where that was pushed");

        // The last value of a damage action is the health that remains: 500 less 70 is 430, and
        // the later 30 leaves the 400 checked at the end.
        yield return Report(Act(Foe, EFightAction_HpChange, 500, 500), Act(Me.Id, EFightAction_Damage, Foe, 1, 70, 430), Act(Me.Id,
            EFightAction_ShowHead, Foe, 2, 0));
        yield return Watch.Seconds(0.5);
        yield return Report(Act(Me.Id, EFightAction_Damage, Foe, 8, 30, 400));
        yield return Watch.Frames(2);
        yield return Watch.Picture("hit");
        Watch.Check(_foe.propertyModule.currentHp == 400 && flights.Count == 0, "the bandit should be hurt, and the orbs gone");
    }

    private IEnumerator MarksAndLines()
    {
        Me.Send(MSGID_FIGHT_ADD_SKILL_LINE_NOTIFY,
            new PBMsgFightAddSkillLineNotify { line = new PBSkillLine { line_id = 5, sheet_id = 2, begin_entity_id = Foe, end_entity_id = Me.Id } });
        yield return Report(Act(Foe, EFightAction_EarlyWarning, Circle, Me.Id, 0, 0, 0, 1200, 3, 1500, 0, 0, 0, 0, 0),
            Act(Foe, EFightAction_EarlyWarning, Rectangle, 0, 0, 0, 0, 1200, 8, 4000, 1500, 0, 0, 500, 0));
        // Measured once the report has arrived, so the pull has to gain its half unit during the
        // wait that follows.
        float before = Vector3.Distance(User.position, _foe.position);
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("marks");
        // The list keeps the order of the report: the circle comes first, the lane second.
        var warnings = EarlyWarningManager.GetInstance().warnings;
        Watch.Check(Vector3.Distance(User.position, _foe.position) < before - 0.5f, "the line should pull the player");
        Watch.Check(Vector3.Distance(warnings[0].m_Fx!.rootTrans.Position, User.position) < 0.2f, "the circle should follow the player");
        var lane = warnings[1].m_Fx!.rootTrans;
        // A lane turned about its centre would pass the test of position, so its direction is
        // tested too; a dot product of 0.99 allows about 8 degrees.
        Watch.Check(Vector3.Distance(lane.Position, _foe.position + _foe.forward * 2.5f) < 0.1f && Vector3.Dot(lane.Forward, _foe.forward) > 0.99f,
            "the lane should lie ahead, along the blow");
        Me.Send(MSGID_FIGHT_REMOVE_SKILL_LINE_NOTIFY, new PBMsgFightRemoveSkillLineNotify { line_id = 5 });
        // Only the line is ended by a message. The marks have to run out by themselves.
        yield return Watch.Require(() => warnings.Count == 0 && SkillLineMgr.GetInstance().GetLine(5) == null, "marks and line should end");
    }

    private IEnumerator Buffs()
    {
        // The value after the target is the number of this one buff, and the next is its row.
        // BuffChange and BuffRemove find the buff by that number: Giant is number 2 and goes from
        // one stack to two.
        yield return Report(Act(Me.Id, EFightAction_BuffAdd, Foe, 1, Stun, 2000, 2000, 1, 1), Act(Me.Id, EFightAction_BuffAdd, Me.Id, 2, Giant, -1, 0, 1, 1),
            Act(Me.Id, EFightAction_BuffChange, Me.Id, 2, Giant, -1, 0, 2, 1));
        yield return Watch.Seconds(0.6);
        yield return Watch.Picture("buffs");
        Watch.Check(!_foe.buffModule.IsCanMove() && _foe.stateManager.curState == EAniStateType.XuanYun, "the bandit should be stunned");
        Watch.Check(User.buffModule.FindBuffShowAfxInfo(4003) is { m_FxList.Count: 2 }, "the second stack should show aura and orb");

        yield return Report(Act(Foe, EFightAction_BuffRemove, 1), Act(Me.Id, EFightAction_BuffRemove, 2));
        yield return Within(1, () => _foe.buffModule.IsCanMove() && _foe.stateManager.curState != EAniStateType.XuanYun, "the stun should end");
        yield return Report(Act(Me.Id, EFightAction_BuffAdd, Foe, 3, KnockUp, 1500, 1500, 1, 1, 0, 400, 400, 150, 150));
        yield return Within(1, () => _foe.moveModule.m_JifeiHeight > 0.5f, "the bandit should be knocked up");
        yield return Report(Act(Foe, EFightAction_BuffRemove, 3));
    }

    private IEnumerator Casts()
    {
        yield return Report(Act(Me.Id, EFightAction_SingSkill, Sung, 600), Act(Me.Id, EFightAction_CanMove, 1), Act(Me.Id, EFightAction_Show, Foe, 1));
        Watch.Check(User.skillModule is { isCastingSkill: true, m_SkillCanMove: true }, "the player should sing, free to move");
        // Each ending gets a fresh cast, begun in the same report. With a length of 60000 the cast
        // cannot run out meanwhile, so a skill id of 0 has to come from the ending itself.
        foreach (var ending in (EFightActionType[])[EFightAction_AbortSkill, EFightAction_StopSkill, EFightAction_CastSkillEnd])
        {
            yield return Report(Act(Me.Id, EFightAction_CastSkillBegin, Sung, Foe, 60000), Act(Me.Id, ending, Sung));
            Watch.Check(User.skillModule.m_SkillLogicID == 0, $"{ending} should end the cast");
        }

        yield return Report(Act(Foe, EFightAction_TakeMedicine, 0, 20, 420), Act(Foe, EFightAction_HpRestore, 0, 450), Act(Foe, EFightAction_PlayAFX,
            Foe, 4004),
            Act(Me.Id, EFightAction_DestroyBlock, 0, 0, 0, 1, 0), Act(Me.Id, EFightAction_LockTargetMove, Foe, 800, 0, 150, 2000));
        // The bandit had 400 left; the medicine's 20 makes 420, and the restore after it reports
        // 450. Actions of one report apply in order, so the last value stands.
        Watch.Check(_foe.propertyModule.currentHp == 450, "the bandit should recover");
        yield return Within(2, () => !User.moveModule.IsLockTargetMove() && Vector3.Distance(User.position, _foe.position) < 2.2f, "the charge should arrive");

        // It has no speed where there is no way to go, and the target walks off.
        User.ForceResetPostion(_foe.position);
        // Played directly, without the frames that Report waits, so the charge begins while both
        // stand on one point. The next line then opens a gap of 2 in the same frame.
        ZhanbaoManager.GetInstance().ZhanbaoReceive(ReportOf(Act(Me.Id, EFightAction_LockTargetMove, Foe, 0, 50, 0, 2000)));
        User.SetPosition(User.position - Vector3.UnitX * 2);
        yield return Watch.Seconds(0.5);
        Watch.Check(!User.moveModule.IsLockTargetMove(), "a charge on the spot should not hold the player");
    }

    private IEnumerator Cast(int speed)
    {
        // Speed is given in ten-thousandths, so 10000 is the usual speed and 20000 twice that.
        // Playing it directly lets the time be read in the very frame in which the clip starts.
        ZhanbaoManager.GetInstance().ZhanbaoReceive(ReportOf(Act(Me.Id, EFightAction_CastSkillBegin, Sunfall, Foe, 1400, speed * 10000)));
        double start = Time.Now;
        Watch.Check(User.stateManager.curState == EAniStateType.Attack03, "the clip should start at once");
        yield return Within(1, () => TimeScale.Current < 1, "the slow motion should come");
        // The slow motion is expected 0.4 s after the start at either speed; only the length of
        // the clip is divided by the speed below.
        Watch.Check(Math.Abs(Time.Now - start - 0.4) < 0.08, "it should come as the blow lands");
        Watch.Check(User.entityDisplay.ActorInstance!.add_color_val.R > 0.3f, "the caster should glow");
        yield return Watch.Frames(8);
        yield return Watch.Picture($"speed{speed}");
        yield return Within(1, () => User.stateManager.curState != EAniStateType.Attack03, "the clip should end");
        // 0.95 s is expected at speed 1 and 0.475 s at speed 2, each give or take 0.15 s.
        Watch.Check(Math.Abs(Time.Now - start - 0.95 / speed) < 0.15, $"at speed {speed} the clip should not take {Time.Now - start:F2} s");
        // The next cast needs both back to normal: a time scale still below 1 would satisfy its
        // wait for slow motion at once.
        yield return Within(2, () => User.skillModule.m_SkillLogicID == 0 && TimeScale.Current == 1, "skill and slow motion should end");
    }

    private IEnumerator Demonstration()
    {
        const int Stun = 1, Instance = 5;
        var stage = ClientZhanbaoManager.GetInstance();
        var reports = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgClientSkillActionSheet>(Sunfall)!.reports;
        // Added to the loaded sheet itself, so that playing the skill stuns its caster at 1.5 s
        // and frees it at 5 s.
        reports.Add(new() { time = 1.5f, fightReport = OnCaster(EFightAction_BuffAdd, 0, Instance, Stun, -1, 0, 1) });
        reports.Add(new() { time = 5, fightReport = OnCaster(EFightAction_BuffRemove, Instance) });
        User.ForceResetPostion(new Vector3(50, 10, 20));
        Script($"CallHostFromLua.CreateDeadMan({Sunfall})");
        var dummy = EntityManager.GetInstance().allEntity.OfType<CharacterEntity>().First(entity => stage.CheckSkillReportNpc(entity.entityID));
        yield return Settle();
        // The first round ends about a second in at the latest, before the caster's stun at 1.5 s,
        // so the second has to start over a demonstration that is still running.
        for (int play = 0; play < 2; play++)
        {
            Script($"CallHostFromLua.CreateDeadMan({Sunfall}) CallHostFromLua.FakePlayClientSkill({Me.Id}, {Sunfall})");
            yield return Within(1, () => dummy.buffModule.HasBuff(1), "the dummy should be struck and stunned");
            yield return Watch.Frames(4);
        }

        yield return Watch.Picture("demonstration");
        yield return Within(2, () => !User.buffModule.IsCanMove(), "the caster should be stunned by its own skill for a while");
        // Little more than 3 s of the second play can have passed, so the buff's removal at 5 s is
        // still to come and only the stop can free the caster.
        Script("CallHostFromLua.ClientSkillStopAction()");
        Watch.Check(SkillLineMgr.GetInstance().GetLine(-1) == null && !stage.CheckSkillReportNpc(dummy.entityID), "stopping should take line and dummy away");
        yield return Within(0.2, User.buffModule.IsCanMove, "and free the caster");
    }

    /// <summary>
    /// Names no actor, unlike Act; the demonstration applies such an action to whoever casts.
    /// </summary>
    private static CfgFightReport OnCaster(EFightActionType type, params long[] values)
    {
        var action = new CfgFightAction { action_type = type };
        action.action_param.AddRange(values);
        return new CfgFightReport { fight_action = { action } };
    }

    /// <summary>Sends a report, and a notice after it by which its arrival is known.</summary>
    private IEnumerator Report(params PBFightAction[] actions)
    {
        // The order matters: the notice is sent last, so once its number shows in the player's
        // data the report before it has been received.
        Me.Send(MSGID_FIGHT_REPORT_NOTIFY, ReportOf(actions));
        Me.Send(SCENE_MOD_MSGID.MSGID_SCENE_GROWTH_TIME_NOTIFY, new PBMsgSceneGrowthTimeNotify { entity_id = Me.Id, growth_time = ++_marks });

        // Both in one frame: on a busy machine a missile could have landed before the notice is here.
        LetServerAnswer();
        yield return Watch.Require(() => User.pbEntityData!.growth_time == _marks, "the report should arrive");
        // One more frame lets the client update what the report has started before the caller
        // looks at it.
        yield return null;
    }
}
