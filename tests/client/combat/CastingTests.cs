/*
 * Checks the player's casts from the request to the server's report, and the choice of targets
 * that goes with them. The fixture loads the small tables below, and the constructor unlocks a
 * part of one combo. Most casting tests ask with UseSkillByID, let time pass, and feed reports to
 * ZhanbaoManager; a cast may be shown before its report, or wait in the skill cache until the one
 * before is over. The targeting tests place entities around the player and read the ids that
 * Targets chooses. Timing matters throughout, as the waits are set just before or after a limit in
 * the rows.
 */
using System.Numerics;
using Client.Actor;
using Client.Combat;
using Client.Entity;
using Engine;
using Engine.Navigation;
using PBProto;
using Solen.Common.Config;
using static PBProto.EAttackKeyType;
using static Tests.FightFixture;
using static Watched.FightReports;

namespace Tests;

public sealed class CastingTests : IDisposable
{
    /// <summary>
    /// The rows differ in what the tests compare. Skills 6, 7 and 13 are shown before the server
    /// answers, the others wait for it. 11 and 12 share a break level and differ in the cooldown,
    /// 13 has a higher level, and 9 differs from 10 by its die_status_mask alone.
    /// </summary>
    private const string Rows = """
        CfgSkillSheet 1 { cd_info { need_cdinfo { } trigger_cdinfo { common_cd_ms: 900 } } }
        CfgSkillSheet 2 { }
        CfgSkillSheet 3 { }
        CfgSkillSheet 4 { cast_min_ep: 10 }
        CfgSkillSheet 5 { is_need_target: true max_range: 2 }
        CfgSkillSheet 6 { immediate_show: true sing_ms: 500 skill_show_id: 6 }
        CfgSkillExpressSheet 6 { sing_animationFx { } }
        CfgSkillSheet 7 { immediate_show: true skill_show_id: 7 }
        CfgSkillSheet 8 { break_level: 1 skill_show_id: 7 }
        CfgSkillSheet 9 { is_need_target: true relation_mask: 1 die_status_mask: 1 }
        CfgSkillSheet 10 { is_need_target: true relation_mask: 1 }
        CfgSkillExpressSheet 7 { cast_animationFx { } }
        CfgSkillSheet 11 { skill_show_id: 7 cast_time: 500 break_level: 1 cd_info { need_cdinfo { common_cd_id: 0 } trigger_cdinfo { self_cd_ms: 6000 } } }
        CfgSkillSheet 12 { skill_show_id: 7 cast_time: 500 break_level: 1 }
        CfgSkillSheet 13 { skill_show_id: 7 cast_time: 500 break_level: 2 immediate_show: true }
        CfgBuffSheet 1 { buff_type: 47 }
        CfgBuffSheet 2 { buff_type: 4 buff_param { buff_param1: 1 } }
        CfgOccuSkillList 1 {
          combo_group { id: 7
            combo { attack_key: [EAttackKey_0] skill_id: 1 }
            combo { attack_key: [EAttackKey_0, EAttackKey_0] skill_id: 2 valid_time: 1 }
            combo { attack_key: [EAttackKey_0, EAttackKey_1] skill_id: 3 }
          }
        }
        """;

    /// <summary>Without a scene the number of the present one is 0.</summary>
    private const string Settings = "CfgFightSetting { player_target_selection_rule { scene_id: 0 target_me_player_count: 1 not_target_me_player_count: 1 } }";

    private readonly FightFixture _fixture = new(Rows, ("fight_setting_config", Settings));

    public CastingTests()
    {
        // Chooses CfgOccuSkillList 1. Of its group 7 the skills 1 and 2 are unlocked and 3 is not.
        User.m_PBEntityData!.role_main_data!.occup_type = (EOccupationType)1;
        SkillSlotMgr.GetInstance().InitCombo(new PBMsgFightComboListNotify { group_id = 7, skill_id = { 1, 2 } });
    }

    private static UseSkillModule Skills => User.useSkillModule!;

    public void Dispose() => _fixture.Dispose();

    /// <summary>The server reports that the player casts a skill for half a second.</summary>
    private static void Report(int skill)
    {
        // The 0 is the time of singing, the 500 that of the cast. The frame that follows counts
        // towards the times in the tests.
        ZhanbaoManager.GetInstance().ZhanbaoReceive(ReportOf(Act(User.entityID, EFightActionType.EFightAction_CastSkillBegin, skill, 0, 500)));
        Pass(Frame);
    }

    /// <summary>
    /// The second step is valid for 1 second: after 0.5 the same key leads on to 2, after 1.2 the
    /// combo starts over with 1. The other key would lead to 3, which is locked, so the answer is
    /// 0.
    /// </summary>
    [Theory]
    [InlineData(0.5f, EAttackKey_0, 2)]
    [InlineData(1.2f, EAttackKey_0, 1)]
    [InlineData(0.5f, EAttackKey_1, 0)]
    public void AComboGoesOnOnlyInTimeAndToWhatIsUnlocked(float wait, EAttackKeyType key, int next)
    {
        Skills.OnAttackKeyInput(EAttackKey_0, autoFight: false);
        Pass(wait);
        Assert.Equal(next, Skills.GetComboNextSkillId(key));
    }

    /// <summary>
    /// Both casters know their taunter, but the target belongs to the player. A taunt on someone
    /// else must leave the chosen enemy in place.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyTheOwnTauntersBecomeTheTarget(bool isOwn)
    {
        CharacterEntity caster = isOwn ? User : EntityFixture.Add(5, EEntityType.Player);
        var (chosen, taunter) = (AddEnemy(1, Vector3.UnitX), AddEnemy(2, Vector3.UnitZ));
        Pass(0.1f);
        caster.buffModule.AddBuff(new BuffNotice(BuffID: 1, SheetID: 1, RemainTime: -1, AllTime: 0, ActorID: taunter.entityID));
        Assert.Equal(taunter.entityID, caster.buffModule.GetTauntTargetId());
        Targets.SetTargetForUserEntity(chosen.entityID);
        Targets.GetTargetBySkill(caster.entityID, SkillRows.Of(5), autoFight: false);
        Assert.Equal(isOwn ? taunter.entityID : chosen.entityID, Targets.mTargetId);
    }

    [Fact]
    public void TheCommonCooldownHoldsACastBackUntilTheServerRefusesTheOneBefore()
    {
        Skills.UseSkillByID(1, autoFight: false);
        Pass(0.3f);
        Skills.UseSkillByID(1, autoFight: false);
        // IsInCommonCDStaus serves as the sign that a cast has just gone out. That of the first is
        // over after 0.3 seconds while its 900 ms still run, so false means that the second was
        // held back.
        Assert.False(Skills.IsInCommonCDStaus());
        Skills.ClearCommonCD(1);
        Skills.UseSkillByID(1, autoFight: false);
        Assert.True(Skills.IsInCommonCDStaus());
    }

    /// <summary>
    /// The song lasts 500 ms and is looked at after 0.3 seconds, so it can be over only because the
    /// refusal or the report ended it. EFightAction_None stands for the refusal, which comes by a
    /// call of its own.
    /// </summary>
    [Theory]
    [InlineData(EFightActionType.EFightAction_None)]
    [InlineData(EFightActionType.EFightAction_AbortSkill)]
    [InlineData(EFightActionType.EFightAction_StopSkill)]
    [InlineData(EFightActionType.EFightAction_CastSkillEnd)]
    public void ASongBegunAheadOfTheServersAnswerEndsWhenThatIsNoOrItIsBrokenOff(EFightActionType end)
    {
        User.m_EntityDisplay.BindInstance(new SceneObject("model").AddComponent<CharacterInstance>());
        Skills.UseSkillByID(6, autoFight: false);
        Assert.True(User.m_SkillModule.isCastingSkill);
        if (end == EFightActionType.EFightAction_None)
            Skills.OnRefused(6);
        else
            ZhanbaoManager.GetInstance().ZhanbaoReceive(ReportOf(Act(User.entityID, end, 6)));
        Pass(0.3f);
        Assert.Equal((false, true), (User.m_SkillModule.isCastingSkill, Skills.IsCanCastSkillNow(SkillRows.Of(6))));
    }

    [Fact]
    public void WhoHasDiedInASongCanSingItAgain()
    {
        User.m_EntityDisplay.BindInstance(new SceneObject("model").AddComponent<CharacterInstance>());
        Skills.UseSkillByID(6, autoFight: false);
        User.SetDeathState(showDeadImmediately: false, killEntityID: 0);
        User.SetReviveState();
        User.SetEntityState(EEntityStateType.EEntityState_Normal);
        // Still within the 500 ms of the song. Dying has to clear it, or the skill would remain
        // blocked here after the revival.
        Pass(0.3f);
        Assert.True(Skills.IsCanCastSkillNow(SkillRows.Of(6)));
    }

    [Fact]
    public void ACastWithoutAnAnswerCoolsDownAndHoldsBackWhatCannotBreakIt()
    {
        Skills.UseSkillByID(11, autoFight: false);
        Pass(0.3f);
        // The 6 seconds of cooldown run from the request, though no report has come.
        Assert.False(Skills.IsCanCastSkill(SkillRows.Of(11), buff_reminder: false, ep_reminder: false));
        Skills.UseSkillByID(12, autoFight: false);
        // Skill 12 has the same break level as 11 and cannot break it, so it waits in the cache.
        Assert.Equal(12, Skills.GetCacheSkillId());
        Report(11);
        // The cast's half second counts from its report, as skill 11 is not shown ahead. By now
        // more than 0.7 seconds have passed since the request but less than 0.5 since the report,
        // so 12 still waits; another 0.2 lets it go out.
        Pass(0.4f);
        Assert.Equal((12, 11), (Skills.GetCacheSkillId(), User.m_SkillModule.m_SkillLogicID));
        Pass(0.2f);
        Assert.Equal((0, 12), (Skills.GetCacheSkillId(), Skills.Asked.Running?.id));
    }

    /// <summary>
    /// A refusal must lift two things at once: the cooldown of skill 11 itself, and the hold that
    /// its unanswered cast has on skill 12.
    /// </summary>
    [Fact]
    public void ARefusedSkillCanBeAskedForAgain()
    {
        Skills.UseSkillByID(11, autoFight: false);
        Skills.OnRefused(11);
        Assert.True(Skills.IsCanCastSkill(SkillRows.Of(11), buff_reminder: false, ep_reminder: false) && Skills.IsCanCastSkillNow(SkillRows.Of(12)));
    }

    /// <summary>Otherwise a refusal that arrives together with the stun would be told like a mistake.</summary>
    [Fact]
    public void AStunForbidsSkillsFromTheFrameOnInWhichItComes()
    {
        Pass(Frame);
        User.buffModule.AddBuff(new BuffNotice(BuffID: 1, SheetID: 2, RemainTime: 1000, AllTime: 1000));
        // No frame runs after the buff is added, so the answer may not depend on an update.
        Assert.True(User.buffModule.Forbids(SkillRows.Of(2)));
    }

    [Fact]
    public void ACastThatIsShownAheadEndsNoLaterForASlowAnswer()
    {
        Skills.UseSkillByID(13, autoFight: false);
        Pass(0.4f);
        Report(13);
        Assert.True(User.m_SkillModule.isCastingSkill);
        // Together with the 0.4 before the report this exceeds the 500 ms counted from the
        // request. Had the report started the cast anew, it would still be running.
        Pass(0.14f);
        Assert.False(User.m_SkillModule.isCastingSkill);
    }

    [Theory]
    [InlineData(EFightActionType.EFightAction_AbortSkill)]
    [InlineData(EFightActionType.EFightAction_StopSkill)]
    [InlineData(EFightActionType.EFightAction_CastSkillEnd)]
    public void TheSameSkillGoesOnWhenTheEndOfTheCastBeforeIsReportedLate(EFightActionType end)
    {
        Skills.UseSkillByID(13, autoFight: false);
        Pass(0.4f);
        Report(13);
        Pass(0.2f);
        // The first cast is over by its own time, after 0.6 of 0.5 seconds. The end that arrives
        // next bears the same skill number, so the number alone cannot tell that it belongs to the
        // earlier cast.
        Skills.UseSkillByID(13, autoFight: false);
        ZhanbaoManager.GetInstance().ZhanbaoReceive(ReportOf(Act(User.entityID, end, 13)));
        Pass(Frame);
        Assert.Equal((true, 13), (User.m_SkillModule.isCastingSkill, Skills.Asked.Running?.id));
    }

    /// <summary>
    /// The first report answers a cast that has since been replaced, by a mount or by skill 13 with
    /// its higher break level, and must not be shown. The second has no request left to answer, so
    /// it counts as a cast of its own and is shown.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatComesLaterIsNotUndoneByTheReportOfACastBefore(bool rides)
    {
        Skills.UseSkillByID(11, autoFight: false);
        Pass(0.1f);
        if (rides)
            User.SetRiding(1, 1, silence: true, seatId: 0, rideRoleCount: 0);
        else
            Skills.UseSkillByID(13, autoFight: false);
        Report(11);
        Assert.Equal(rides ? 0 : 13, User.m_SkillModule.m_SkillLogicID);
        Report(11);
        Assert.Equal(11, User.m_SkillModule.m_SkillLogicID);
    }

    /// <summary>
    /// The first report of 7 confirms what is on show, so the start time stays the same even though
    /// 8 was asked for in between. After the report of 8 another one of 7 is a new cast and takes
    /// over.
    /// </summary>
    [Fact]
    public void ACastThatIsShownAlreadyDoesNotBeginAgainWithItsReport()
    {
        Skills.UseSkillByID(7, autoFight: false);
        double shown = User.m_SkillModule.startTime;
        Pass(0.1f);
        Skills.UseSkillByID(8, autoFight: false);
        Pass(0.1f);
        Report(7);
        Assert.Equal((7, shown), (User.m_SkillModule.m_SkillLogicID, User.m_SkillModule.startTime));
        Report(8);
        Assert.Equal(8, User.m_SkillModule.m_SkillLogicID);
        Report(7);
        Assert.Equal(7, User.m_SkillModule.m_SkillLogicID);
    }

    [Fact]
    public void ASongThatIsShownAlreadyGoesOnWithItsReportAndCanBeSungAgainAfterItsCast()
    {
        User.m_EntityDisplay.BindInstance(new SceneObject("model").AddComponent<CharacterInstance>());
        Skills.UseSkillByID(6, autoFight: false);
        double shown = User.m_SkillModule.startTime;
        Pass(0.1f);
        ZhanbaoManager.GetInstance().ZhanbaoReceive(ReportOf(Act(User.entityID, EFightActionType.EFightAction_SingSkill, 6, 500)));
        // The report names the same 500 ms, but the song keeps the start it had when it was shown.
        // Until it ends the skill cannot be cast again.
        Assert.Equal((shown, false), (User.m_SkillModule.startTime, Skills.IsCanCastSkillNow(SkillRows.Of(6))));
        Pass(0.5f);
        // The report of the cast follows the song, and the report of its end comes a frame later.
        // The 0.3 seconds after that are less than the half second of the cast, so the end must
        // have freed the skill.
        Report(6);
        ZhanbaoManager.GetInstance().ZhanbaoReceive(ReportOf(Act(User.entityID, EFightActionType.EFightAction_CastSkillEnd, 6)));
        Pass(0.3f);
        Assert.True(Skills.IsCanCastSkillNow(SkillRows.Of(6)));
    }

    [Fact]
    public void TheSkillBarStaysThePlayersUnderWhateverNumberThePlayerComes()
    {
        // The bar arrives while the player still has the fixture's number. Once the player has
        // come as 9, slot 3 must be found under that number.
        SkillSlotMgr.GetInstance().InitConfig(new PBSkillInfoList { skillinfo_list = { new PBUserSkillInfo { skill_id = 2, skill_slot = 3 } } });
        EntityFixture.Entities.AddEntity(9, EEntityType.User, EntityFixture.Record(9, EEntityType.User));
        Assert.Equal((9, 2), (User.entityID, SkillSlotMgr.GetInstance().GetSkillDataBySlot(9, 3)?.mSkillId));
    }

    [Fact]
    public void ARefusalIsToldOnlyWhenAskedFor()
    {
        // Skill 4 lacks its 10 energy both times. The reminder for buffs says nothing about that,
        // so exactly one message is told, by the second call.
        Assert.False(Skills.IsCanCastSkill(SkillRows.Of(4), buff_reminder: true, ep_reminder: false));
        Assert.False(Skills.IsCanCastSkill(SkillRows.Of(4), buff_reminder: false, ep_reminder: true));
        Assert.Equal("code -11608", Told);
    }

    /// <summary>
    /// The energy comes after 0.5 or 1.1 seconds, on either side of the one second for which a cast
    /// is kept. The cache is empty in both cases: once because the skill was cast, once because it
    /// was dropped.
    /// </summary>
    [Theory]
    [InlineData(0.5f, true)]
    [InlineData(1.1f, false)]
    public void AQueuedCastWaitsASecondForWhatItLacks(float wait, bool isCast)
    {
        Skills.AddToSkillCache(EAttackKey_Null, 4, 0, Vector3.Zero, normalCast: true, showUI: true);
        Pass(wait);
        User.m_Energy = 10;
        Pass(0.1f);
        Assert.Equal((isCast, 0), (Skills.IsInCommonCDStaus(), Skills.GetCacheSkillId()));
    }

    /// <summary>
    /// The lower weight is preferred. Both enemies are 10 away, yet the one ahead has 5010 and the
    /// one behind 5020. As an attacker the latter drops to 5000 and so passes the one ahead.
    /// </summary>
    [Fact]
    public void WeightsPreferTheNearTheAheadAndThoseWhoAttack()
    {
        User.forward = Vector3.UnitZ;
        var ahead = AddEnemy(0, new Vector3(0, 0, 10));
        var behind = AddEnemy(1, new Vector3(0, 0, -10));
        Assert.Equal((5010, 5020), (WeightOf(ahead), WeightOf(behind)));
        Targets.AddAttackMeMonster(behind);
        Assert.Equal(5000, WeightOf(behind));

        static float WeightOf(BaseEntity entity)
            => MathF.Round(UserTargetMgr.CalculateEntitySortWeight(entity.entityID, ESelectTargetModeType.ESelectMode_MonsterFirst));
    }

    /// <summary>
    /// The range is 2, so 2.4 is reached only thanks to the target's radius, and 2.5 is too far. In
    /// the last row the flat distance of 1 would do, so the height has to count too.
    /// </summary>
    [Theory]
    [InlineData(2.4f, 0, true)]
    [InlineData(2.5f, 0, false)]
    [InlineData(1, 2.5f, false)]
    public void ASkillReachesItsRangePlusTheRadiusOfTheTarget(float distance, float height, bool reaches)
    {
        var enemy = AddEnemy(0, new Vector3(distance, height, 0));
        Assert.Equal(reaches, Targets.IsValidRange(User.entityID, SkillRows.Of(5), enemy.entityID));
    }

    [Fact]
    public void TheButtonGoesRoundAllPlayersThoughOneOfThemAimsAtUs()
    {
        var ground = new NavMeshBuilder(new NavBuildSettings());
        // Two triangles form a square from -5 to 5 on the ground, on which the player and the
        // three others at x = 1, 2 and 3 stand.
        ground.AddTriangles([new(-5, 0, -5), new(-5, 0, 5), new(5, 0, 5), new(5, 0, -5)], [0, 1, 2, 0, 2, 3]);
        Navigation.Use(ground.Build());
        var players = Enumerable.Range(FirstEnemy, 3).Select(AddPlayer).ToArray();
        players[1].playerTargetId = User.entityID;

        // The tables name no number here, which would be read on first use.
        Targets.Clear();
        UserTargetMgr.s_max_old = players.Length;

        List<int> chosen = [];
        foreach (var _ in players)
        {
            Targets.ChangeTarget(notify: false, mustPlayer: true);
            chosen.Add(Targets.mTargetId);
        }
        // The one who aims at the player comes first. The sorted comparison then demands that
        // three presses reach three different players, and leaves the order of the other two open.
        Assert.Equal(players[1].entityID, chosen[0]);
        Assert.Equal(players.Select(player => player.entityID), chosen.Order());

        static PlayerEntity AddPlayer(int id)
        {
            var record = EntityFixture.Record(id, EEntityType.Player, new Vector3(id - FirstEnemy + 1, 0, 0));
            (record.can_select, record.role_main_data) = (true, new PBRoleMainData { role_id = id });
            return (PlayerEntity)EntityFixture.Entities.AddEntity(id, EEntityType.Player, record)!;
        }
    }

    [Fact]
    public void OnlyASkillForTheFallenTakesAFriendWhoHasFallen()
    {
        const int Friend = 50;
        EntityFixture.Add(Friend, EEntityType.Player, Vector3.UnitX, record => record.state = (int)EEntityStateType.EEntityState_Death);
        Targets.SetFriendTarget(Friend);
        // The friend is dead, and the skills differ only in the mask for the dead: 9 takes the
        // friend, 10 finds no target and gives 0.
        Assert.Equal([Friend, 0], new[] { 9, 10 }.Select(skill => Targets.GetTargetBySkill(User.entityID, SkillRows.Of(skill), autoFight: false)));
    }

    [Fact]
    public void TheHeadTurnsAwayFromOneWhoHasLeft()
    {
        var enemy = AddEnemy(0, Vector3.UnitX);
        Targets.SetLookTargetId(enemy.entityID, validTime: 5);
        Targets.OnUpdate(0);
        Assert.Equal(FirstEnemy, Targets.GetLookTargetId());
        EntityFixture.Entities.ClearEntity(enemy.entityID);
        // The update has a step of 0, so the look cannot have run out of its 5 seconds; it ends
        // because the entity is gone.
        Targets.OnUpdate(0);
        Assert.Equal(0, Targets.GetLookTargetId());
    }

    [Fact]
    public void AFriendLeavesTheEnemyTargetAndADroppedAttackerIsReported()
    {
        var attacker = AddEnemy(0, Vector3.UnitX);
        EntityFixture.Add(50, EEntityType.NPC, Vector3.UnitZ, record => record.can_select = true);
        Targets.SetTargetForUserEntity(attacker.entityID);
        Targets.SetTargetForUserEntity(50);
        // Enemy and friend are held side by side: choosing the NPC fills mFriendTargetId and keeps
        // the enemy as target.
        Assert.Equal((FirstEnemy, 50), (Targets.mTargetId, Targets.mFriendTargetId));

        Targets.AddFightBackPlayer(attacker);
        // At 60 the attacker is too far away to fight back at, so the target is given up. Told
        // holds the first choice and this loss, but nothing about the friend.
        attacker.SetPosition(60, 0, 0);
        Assert.Equal(0, Targets.CheckSetFightBackAsTarget());
        Assert.Equal("target 100, target 0", Told);
    }

    /// <summary>
    /// Skill 4 in slot 5 needs 10 energy. With 0 there is no slot to offer, which must come back as
    /// null; useSkill is off, so the call is only a question.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(10, true)]
    public void TheAutomaticFightSwitchesTheSpecialisationOnlyWhenItCan(int energy, bool switches)
    {
        LogicUserAutoFightState.s_autoSwitch = true;
        SkillSlotMgr.GetInstance().InitConfig(new PBSkillInfoList { skillinfo_list = { new PBUserSkillInfo { skill_id = 4, skill_slot = 5, left_use_count = 1 } } });
        Targets.SetTargetForUserEntity(AddEnemy(0, Vector3.UnitX).entityID);
        User.UpdateFightMode(1);
        User.energy = energy;
        Assert.Equal(switches, Skills.GetAutoSkillSlot(useSkill: false, out _) != null);
    }

    /// <summary>
    /// The band lies 10 to 40 degrees to either side, and a target within it gives null. One at 5
    /// is too near the middle, so the camera takes a step of 7 away from it, to -7. One at 100 is
    /// too far out and is brought to the edge: 100 - 40 = 60, and likewise -100 + 40 = -60, which
    /// is 300. Between 358 and 2 lie 4 degrees across the zero, so the step gives 351.
    /// </summary>
    [Theory]
    [InlineData(0, 5, -7f)]
    [InlineData(0, 20, null)]
    [InlineData(0, 100, 60f)]
    [InlineData(0, -100, 300f)]
    [InlineData(0, -20, null)]
    [InlineData(358, 2, 351f)]
    public void TheCameraTurnsTheTargetIntoItsBand(float camera, float target, float? yaw)
        => Assert.Equal(yaw, FightCamera.YawFor(camera, target, new CfgFightCameraFixAngle { min_angle = 10, max_angle = 40 }, step: 7));
}
