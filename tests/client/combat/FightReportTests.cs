/*
 * Plays fight reports against a small set of config rows and checks what they leave on entities,
 * buffs, skills, lines, missiles and the camera. Most tests add an entity, hand over actions
 * through Play, let frames pass with Run and then read the modules' state. Several tests call a
 * module or manager directly instead, where no report is needed to reach the rule. The managers
 * are singletons, so the fixture is built for each test and disposed after it.
 */
using System.Numerics;
using Client.Combat;
using Client.Core;
using Client.Entity;
using Engine;
using PBProto;
using Solen.Common.ClientEvent;
using Solen.Common.Config;
using static PBProto.EFightActionType;
using static Watched.FightReports;

namespace Tests;

/// <summary>Reports, and the buffs, casts, missiles and special effects that they start.</summary>
public sealed class FightReportTests : IDisposable
{
    /// <summary>
    /// Foe is an entity id; the others are ids of CfgBuffSheet rows. The digit in Reach3 and Reach5
    /// is the row's buff_param1, not its id: Reach5 is row 4.
    /// </summary>
    private const int Foe = 5, Stun = 1, NoLeaping = 2, Reach3 = 3, Reach5 = 4, Growth = 5;

    /// <summary>
    /// The tests lean on these numbers, so a changed row can break a test far below. Skills 10 and
    /// 11 share show id 10, but 11 has a sing_ms. Id 404 is deliberately absent from the tables and
    /// serves as the unknown row.
    /// </summary>
    private const string Rows = """
        CfgBuffSheet 1 { buff_type: 4 buff_param { buff_param1: 1 } }
        CfgBuffSheet 2 { not_allow_qinggong: true hide_pet: true buff_type: 59 }
        CfgBuffSheet 3 { buff_type: 17 buff_param { buff_param1: 3 buff_param2: 10 } }
        CfgBuffSheet 4 { buff_type: 17 buff_param { buff_param1: 5 buff_param2: 10 } }
        CfgBuffSheet 5 { change_scale: 0.5 }
        CfgSkillSheet 10 { skill_show_id: 10 }
        CfgSkillSheet 11 { skill_show_id: 10 sing_ms: 500 }
        CfgSkillExpressSheet 10 { sing_animationFx { } hide { hide: true duration: 1 } }
        CfgSkillLineSheet 1 { end_speed: 5 }
        CfgClientSkillActionSheet 10 { reports { time: 5 fightReport { fight_action { action_type: 7 action_param: 1 } } } }
        CfgClientSkillActionSheet 11 {
          entity { entity_id: 1 entity_type: 2 is_create: true } entity { entity_id: 2 entity_type: 2 is_create: true }
          position { entity_id: 2 x: 5 }
        }
        """;

    private readonly EntityFixture _fixture = new(Rows);

    public void Dispose() => _fixture.Dispose();

    /// <summary>
    /// Puts all the given actions into one report, so a test can check how they affect each other;
    /// separate calls make separate reports.
    /// </summary>
    private static void Play(params PBFightAction[] actions) => ZhanbaoManager.GetInstance().ZhanbaoReceive(ReportOf(actions));

    private static void Run(double seconds)
    {
        // Frames last 0.02 s, so 0.1 s makes 5 of them, and a fraction of a frame counts as a
        // whole one.
        for (int i = 0; i < seconds * 50; i++)
            FrameLoop.RunFrame(0.02);
    }

    /// <summary>
    /// The second report mixes actions with too few parameters, an absent target 77, an undefined
    /// type 99 and the unknown buff row 404. The good BuffAdd comes last, so it arrives only if
    /// none of those stops the report. Hit points stay at the 80 that the first report set.
    /// </summary>
    [Fact]
    public void ABadActionLosesOnlyItself()
    {
        var foe = EntityFixture.Add(Foe, EEntityType.NPC);
        Play(Act(Foe, EFightAction_HpChange, 80, 100));
        Play(Act(9, EFightAction_Damage, Foe, 1), Act(Foe, EFightAction_HpRestore, 0), Act(9, EFightAction_Damage, 77, 1, 5, 5), Act(9, (EFightActionType)99),
            Act(9, EFightAction_BuffAdd, Foe, 1, 404, -1, 0), Act(9, EFightAction_ChangePosition, Foe), Act(9, EFightAction_BuffAdd, Foe, 2, Stun, -1, 0));

        // The entity came in this very frame: its record keeps the buff until it is built.
        Run(0.1);
        Assert.Equal((80, false, true), (foe.propertyModule.currentHp, foe.buffModule.HasBuff(1), foe.buffModule.HasBuff(2)));
    }

    /// <summary>
    /// The last parameter is the hit points that remain, not a loss to subtract: after hits of 10
    /// and 20 the foe has 90 and then 80, where subtracting would give 70. The foe is hidden for
    /// the second hit, so only the 10 reaches the event.
    /// </summary>
    [Fact]
    public void AHitOnSomebodyOutOfSightCostsHitPointsAndShowsNoNumber()
    {
        List<long> numbers = [];
        ClientEventManager.GetInstance().RegisterEvent(ClientEventID.CE_AddHeadDynamicInfo, number => numbers.Add(number.GetParameter<long>(5)));
        var foe = EntityFixture.Add(Foe, EEntityType.NPC);
        foreach (int hurt in (int[])[10, 20])
        {
            foe.SetHidden(EHideReason.Talk, hurt == 20);
            Play(Act(EntityFixture.UserID, EFightAction_Damage, Foe, 1, hurt, 100 - hurt));
            Run(0.1);
            Assert.Equal(100 - hurt, foe.propertyModule.currentHp);
        }

        Assert.Equal([10], numbers);
    }

    /// <summary>
    /// Each effect is given by two buffs, and removing one must not lift what the other still
    /// causes. Ranges do not add up: with 3 and 5 both present the result is 5, and 3 once the
    /// larger is gone.
    /// </summary>
    [Fact]
    public void BansAndRangesFollowTheBuffsThatRemain()
    {
        var user = EntityFixture.Entities.userEntity!;
        var (buffs, skill) = (user.buffModule, new CfgSkillSheet { id = 10 });
        buffs.InitBuffByList(null);
        foreach (var (index, row) in ((int[])[NoLeaping, NoLeaping, Reach3, Reach5, Stun, Stun]).Index())
            buffs.AddBuff(new BuffNotice(index, row, RemainTime: -1, AllTime: 0));

        Assert.Equal((true, true, true, 5, false), After());
        Assert.Equal((true, true, true, 3, false), After(0, 3, 4));
        Assert.Equal((false, false, false, 0, true), After(1, 2, 5));

        (bool, bool, bool, float, bool) After(params int[] removed)
        {
            // Removals add up from call to call, so the third call leaves no buff at all. OnUpdate
            // has to run before the flags are read.
            Array.ForEach(removed, buffs.RemoveBuff);
            buffs.OnUpdate();
            return (user.notAllowQinggong, user.m_IsHidePet, user.m_IsChangeSkill, buffs.GetBuffModifyRange(skill), buffs.IsCanMove());
        }
    }

    /// <summary>
    /// A mask holds one bit for each effect number: effect 2 meets the needed mask 4, and effect 1
    /// hits the forbidden mask 2. A null list allows the skill, whereas an empty list counts as
    /// having no effects and fails the needed mask.
    /// </summary>
    [Theory]
    [InlineData(null, 4, 0, true)]
    [InlineData(new int[0], 4, 0, false)]
    [InlineData(new[] { 2 }, 4, 0, true)]
    [InlineData(new[] { 2, 1 }, 4, 2, false)]
    public void SkillMasksAreHeldAgainstTheServersEffects(int[]? effects, int needed, int forbidden, bool isAllowed)
    {
        BuffModule.s_CheckState = false;
        var buffs = EntityFixture.Add(Foe, EEntityType.NPC).buffModule;
        buffs.InitBuffEffects(effects?.ToList());
        Assert.Equal(isAllowed, buffs.IsCanUseSkill(needed, forbidden, reminder: false));
    }

    /// <summary>
    /// Sets 1 to 4 fill the slots. Set 5 has the same weight and finds no room, while set 6 is
    /// heavier and takes the place of set 1. Set 2 was added twice, so one removal leaves it, but
    /// set 3 goes after one.
    /// </summary>
    [Fact]
    public void OnlyAHeavierEffectTakesAFullSlot()
    {
        var buffs = EntityFixture.Add(Foe, EEntityType.NPC).buffModule;
        foreach (var (set, weight) in ((int, int)[])[(1, 5), (2, 5), (2, 5), (3, 5), (4, 5), (5, 5), (6, 6)])
            buffs.AddBuffAfxID(set, weight, campId: 0);
        buffs.RemoveBuffAfxID(2);
        buffs.RemoveBuffAfxID(3);
        Assert.Equal([2, 4, 6], Enumerable.Range(1, 6).Where(set => buffs.FindBuffShowAfxInfo(set) != null));
    }

    /// <summary>
    /// At x = 100 the foe is not shown, yet the cast begins. It must still end, or the entity would
    /// count as casting for good. OnUpdate is called by hand so that the result does not depend on
    /// the frame loop updating an unseen entity.
    /// </summary>
    [Fact]
    public void TheCastOfOneWhoIsNotShownEnds()
    {
        var foe = EntityFixture.Add(Foe, EEntityType.NPC, new Vector3(100, 0, 0));
        Play(Act(Foe, EFightAction_CastSkillBegin, 10, 0, 100));
        Assert.True(foe.skillModule.isCastingSkill && !foe.IsShow());
        Run(0.2);
        foe.skillModule.OnUpdate();
        Assert.Equal((0, false), (foe.skillModule.m_SkillLogicID, foe.skillModule.isCastingSkill));
    }

    /// <summary>
    /// No frame passes between the start and the end, so the 500 ms song cannot have run out by
    /// itself; the end action must have stopped it although the entity is switched to its fake.
    /// </summary>
    [Theory]
    [InlineData(EFightAction_AbortSkill)]
    [InlineData(EFightAction_StopSkill)]
    [InlineData(EFightAction_CastSkillEnd)]
    public void ASongEndsAlsoOutOfSight(EFightActionType end)
    {
        var foe = EntityFixture.Add(Foe, EEntityType.NPC);
        Play(Act(Foe, EFightAction_SingSkill, 10, 500));
        Assert.True(foe.skillModule.isCastingSkill);
        foe.m_IsUseFake = true;
        Play(Act(Foe, end, 10));
        Assert.False(foe.skillModule.isCastingSkill);
    }

    /// <summary>
    /// Leaving has to clear three things together: the song that blocks movement, the requests
    /// still awaiting an answer and the cached skill. One left behind would hold the user still or
    /// cast in the next place.
    /// </summary>
    [Fact]
    public void WhoIsSentAwayWhileItSingsCanMoveAndTakesNoCastAlong()
    {
        const int Cast = 10, Song = 11;
        var user = EntityFixture.Entities.userEntity!;
        foreach (int skill in (ReadOnlySpan<int>)[Cast, Song])
        {
            user.useSkillModule!.Asked.Add(SkillRows.Of(skill)!);
            user.useSkillModule.Asked.ShowLast();
        }
        user.skillModule.PlaySingSkillExpress(Song, skillExpressId: 10);
        user.useSkillModule!.AddToSkillCache(EAttackKeyType.EAttackKey_Null, Song, angle: 0, default, normalCast: false, showUI: false);
        Assert.Equal((false, true, true), (user.skillModule.IsCanMove(), user.NeedPreLoadSing(Song), user.NeedPreLoad(Cast)));
        StepOrder.Run(EMoment.Leave);
        Assert.True(user.skillModule.IsCanMove());
        Assert.Equal((false, false, 0), (user.NeedPreLoadSing(Song), user.NeedPreLoad(Cast), user.useSkillModule.GetCacheSkillId()));
    }

    [Fact]
    public void ALineEndsAlsoBeforeItsCasterIsBuiltAndWhileItIsAway()
    {
        var lines = SkillLineMgr.GetInstance();
        var foe = EntityFixture.Add(Foe, EEntityType.NPC, change: record => record.skill_line.AddRange(LineOf(1), LineOf(2)));
        lines.RemoveLine(1);
        Run(0.1);
        Assert.Equal((true, false), (lines.GetLine(1) == null, lines.GetLine(2) == null));
        foe.ComeBack(EntityFixture.Record(Foe, EEntityType.NPC));
        Assert.Null(lines.GetLine(2));

        static PBSkillLine LineOf(int id) => new() { line_id = id, sheet_id = 1, begin_entity_id = Foe };
    }

    /// <summary>
    /// The second roll replaces the first. If the first still ran, it would hide the foe from 0.5 s
    /// to 1.5 s, and the check at 1.1 s would find scale 0.
    /// </summary>
    [Fact]
    public void WhoRollsAgainBeforeTheFirstRollHidesItComesBack()
    {
        var foe = EntityFixture.Add(Foe, EEntityType.NPC);
        foe.skillModule.RollHide(delay: 0.5f, during: 1);
        foe.skillModule.RollHide(delay: 0, during: 0.2f);
        Run(0.1);
        Assert.Equal(0, foe.skillModule.HideScale);
        Run(1);
        Assert.Equal(1, foe.skillModule.HideScale);
    }

    /// <summary>
    /// Each cast hides for 1 s by its CfgSkillExpressSheet row. The second starts at 0.6 s, so the
    /// end of the first at 1 s must not show the foe: it is hidden at 1.2 s and back at 1.8 s,
    /// after the end at 1.6 s.
    /// </summary>
    [Fact]
    public void TheEndOfOneHidingDoesNotCutTheNextOneShort()
    {
        var foe = EntityFixture.Add(Foe, EEntityType.NPC);
        List<float> sizes = [];
        for (int cast = 0; cast < 2; cast++)
        {
            foe.skillModule.PlaySkillExpress(10, 10, main_target_id: 0, attackSpeed: 1);
            Run(0.6);
            sizes.Add(foe.skillModule.HideScale);
        }
        Run(0.6);
        Assert.Equal([0, 0, 1], [.. sizes, foe.skillModule.HideScale]);
    }

    /// <summary>
    /// The double is added to the entity manager directly, with its own entity type, and its hiding
    /// must run out in the same way: gone at 0.1 s, back by 0.4 s.
    /// </summary>
    [Fact]
    public void TheDoubleInTheWardrobeComesBackFromARoll()
    {
        var twin = (CharacterEntity)EntityFixture.Entities.AddEntity(Foe, EEntityType.Wardrobe_Player, EntityFixture.Record(Foe, EEntityType.Wardrobe_Player))!;
        twin.skillModule.RollHide(delay: 0, during: 0.2f);
        Run(0.1);
        Assert.Equal(0, twin.skillModule.HideScale);
        Run(0.3);
        Assert.Equal(1, twin.skillModule.HideScale);
    }

    /// <summary>
    /// The break comes either before the hiding starts at 0.3 s or during it. The second check, at
    /// 0.6 s or 0.9 s, lies inside the planned hiding, so a start still waiting would be caught
    /// there.
    /// </summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.4)]
    public void ASkillThatIsBrokenOffHidesItsCasterNoLonger(double seconds)
    {
        var foe = EntityFixture.Add(Foe, EEntityType.NPC);
        foe.skillModule.RollHide(delay: 0.3f, during: 2);
        Run(seconds);
        foe.skillModule.PlayAbortSkillExpress(10);
        Assert.Equal(1, foe.skillModule.HideScale);
        Run(0.5);
        Assert.Equal(1, foe.skillModule.HideScale);
    }

    /// <summary>
    /// The buff's change_scale is a share of the owner's own scale: 2 * (1 + 0.5) = 3, not 2.5.
    /// Removal must give back 2 rather than 1.
    /// </summary>
    [Fact]
    public void ABuffChangesTheSizeThatItsOwnerHasByItself()
    {
        var giant = EntityFixture.Add(Foe, EEntityType.NPC);
        giant.mLogicScale = 2;
        Play(Act(9, EFightAction_BuffAdd, Foe, 1, Growth, -1, 0));
        Run(0.1);
        Assert.Equal(3, giant.Model.GetActorScale());
        Play(Act(Foe, EFightAction_BuffRemove, 1));
        Run(0.1);
        Assert.Equal(2, giant.Model.GetActorScale());
    }

    /// <summary>
    /// The straight path from (0, 4, 0) to (0, 0, 3) has its middle at (0, 2, 1.5). Curve 1 adds
    /// the full height of 3 there and gives y = 5; curve 4 gives y = 3. The sideways bow is a share
    /// of the path's length, 0.2 * 5 = 1, towards negative x.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 2)]
    [InlineData(1, 0, 0, 5)]
    [InlineData(4, 0, 0, 3)]
    [InlineData(0, 0.2f, -1, 2)]
    public void HalfwayAMissileIsOnItsCurve(int curve, float bow, float x, float y)
    {
        var flight = new SkillFly();
        var set = new ConfFlyAnimationFxSet { flyType = curve, horizontal_paroblola_rate = bow };
        flight.FlyDataInit(new SkillFly.Order(1, 0, new Vector3(0, 0, 3), set, FlyTime: 1, Height: 3));
        // Set after FlyDataInit, so that the start used is the test's own.
        flight.mFlyStartPos = new Vector3(0, 4, 0);
        Assert.True(Vector3.Distance(new Vector3(x, y, 1.5f), flight.GetPos(0.5f)) < 1e-4f);
    }

    /// <summary>
    /// The launch takes over the held missile, which is why a single flight remains. With a flight
    /// time of zero it must be at its goal and ended on the first refresh, without dividing by that
    /// time.
    /// </summary>
    [Fact]
    public void AMissileLaunchedWithoutFlightTimeHasArrived()
    {
        var (missiles, set, goal) = (SkillFlyMgr.GetInstance(), new ConfFlyAnimationFxSet(), new Vector3(1, 2, 3));
        missiles.Add(EntityFixture.UserID, 0, default, set, flyTime: 0, height: 0, missileType: EMissileType.Held);
        missiles.Add(EntityFixture.UserID, 0, goal, set, flyTime: 0, height: 0, missileType: EMissileType.Launched);
        Assert.Equal((goal, true), (Assert.Single(missiles.flights).PosRefresh(out bool isEnd, 0), isEnd));
    }

    /// <summary>
    /// The stun comes from an ordinary report, not from the demonstration, and still goes when
    /// another caster's demonstration cuts in. Starting skill 404, which has no rows, ends the
    /// running one and leaves play id 0.
    /// </summary>
    [Fact]
    public void ADemonstrationThatIsCutShortByAnothersFreesItsOwnCaster()
    {
        const int Next = 6;
        var buffs = EntityFixture.Add(Foe, EEntityType.NPC).buffModule;
        EntityFixture.Add(Next, EEntityType.NPC);
        Run(0.1);
        Play(Act(Foe, EFightAction_BuffAdd, Foe, 1, Stun, -1, 0));
        ClientZhanbaoManager.GetInstance().PlayAction(Foe, skillId: 10);
        Assert.True(buffs.HasBuff(1));
        ClientZhanbaoManager.GetInstance().PlayAction(Next, skillId: 10);
        Assert.False(buffs.HasBuff(1));

        // Nor does it go on beside a skill that has none.
        ClientZhanbaoManager.GetInstance().PlayAction(Next, skillId: 404);
        Assert.Equal(0, ClientZhanbaoManager.GetInstance().m_PlayID);
    }

    /// <summary>
    /// Entities of a demonstration get the negative of their row id, so 1 and 2 become -1 and -2.
    /// The position row names only entity 2, which must exist by the time it is placed; the updates
    /// pass no time, only steps.
    /// </summary>
    [Fact]
    public void ADemonstrationPlacesWhoComesAtTheSameTime()
    {
        EntityFixture.Add(Foe, EEntityType.NPC);
        var stage = ClientZhanbaoManager.GetInstance();
        stage.PlayAction(Foe, skillId: 11);
        for (int frame = 0; frame < 3; frame++)
            stage.OnUpdate(0);
        Assert.Equal((0f, 5f), (EntityFixture.Entities.GetEntity(-1)!.position.X, EntityFixture.Entities.GetEntity(-2)!.position.X));
    }

    /// <summary>
    /// The 300 ms count in slowed time and so take 0.6 s of frames at half speed: still slow at 0.4
    /// s, normal at 0.8 s. The third text has no effect, or its 9000 ms would still be running.
    /// </summary>
    [Fact]
    public void OverlappingSlowMotionsEndWithTheLast()
    {
        foreach (string text in (string[])["TIME_SCALE#0:100:0.5", "5#0:300:0.5", "time_scale#0:9000:0.5#"])
            SpecialEffectManager.GetInstance().PlaySpecialEffect(0, text);
        Run(0.4);
        Assert.Equal(0.5f, TimeScale.Current);
        Run(0.4);
        Assert.Equal(1, TimeScale.Current);
    }

    /// <summary>
    /// The fifth field picks the axis and the sixth is a delay in milliseconds. Axis 0 keeps the
    /// later entry, 0.5 with 1 s; axis 1 has seven fields, so its delay stays 0. Axis 3 and the
    /// entry with three fields are dropped, which leaves the third axis null.
    /// </summary>
    [Fact]
    public void TheLastShakeOfAnAxisWinsAndOnlySixFieldsHaveADelay()
    {
        var shake = new SpecialShakeCamera();
        shake.ParseParam("1:100:2:0:0,0.5:100:2:0:0:1000,1:100:2:0:1:1000:7,1:100:2:0:3,1:100:2");
        Assert.Equal([(0.5f, 1f), (1f, 0f), (null, null)], shake.m_CameraShakeParams.Select(axis => (axis?.range, axis?.delayTime)));
    }

    /// <summary>
    /// Two probes go into the pool and two Blink actions draw them out again, so each must play
    /// once, whichever is drawn first. The expected error is announced before the report plays.
    /// </summary>
    [Fact]
    public void AnActionThatThrowsIsLoggedAndTheRestPlays()
    {
        ExpectError("play an action of a fight report");
        Probe[] probes = [new(throws: true), new(throws: false)];
        Array.ForEach(probes, ZhanbaoActionFactory.Cache);

        ZhanbaoManager.GetInstance().ZhanbaoReceive(ReportOf(Act(1, EFightAction_Blink), Act(1, EFightAction_Blink)));
        ZhanbaoManager.GetInstance().DoUpdate(0);

        Assert.All(probes, probe => Assert.Equal(1, probe.Plays));
    }

    /// <summary>Stands in the pool for a type that has no class of its own.</summary>
    private sealed class Probe(bool throws) : ZhanbaoAction
    {
        public int Plays { get; private set; }
        public override EFightActionType type => EFightAction_Blink;
        public override int LeastParameters => 0;

        public override void Action()
        {
            // Counted before the throw, so the broken probe also shows that it was played.
            Plays++;
            if (throws)
                throw new InvalidOperationException("broken");
        }

        protected override void Read(ActionParameters parameters) { }
    }
}
