/*
 * Checks which animation state a character is in after requests, time, death, knock-ups and
 * changes of fight mode. Each test starts with one enemy whose StateManager runs machine 1 from
 * the rows below; requests go in through SetState or the entity's own state, and Pass runs the
 * frames in which states end and waiting requests follow. Knock-ups are set on the manager's
 * StateCommand, which SetState consults before it lets a flight be broken.
 */
using System.Numerics;
using Client.Actor;
using Client.Combat;
using Client.Config;
using Client.Entity;
using Client.Presentation;
using Engine;
using PBProto;
using static Client.Combat.EAniStateType;

namespace Tests;

public sealed class StateTests : IDisposable
{
    /// <summary>
    /// Machine 1 serves most tests, and its levels, next states and force_next decide their
    /// expected results. Machine 2 has just two states, for a character that lacks the one for
    /// leaving a fight.
    /// </summary>
    internal const string Machine = """
        ConfFSMInfo 1 {
          stateList { stateType: 5 nextStateType: 5 state_layer: 1 allowMoveType: 3 }
          stateList { stateType: 6 nextStateType: 6 state_layer: 1 allowMoveType: 3 }
          stateList { stateType: 15 nextStateType: 5 }
          stateList { stateType: 17 nextStateType: 17 levelType: 1 level: 100 }
          stateList { stateType: 31 nextStateType: 5 levelType: 2 level: 20 }
          stateList { stateType: 32 nextStateType: 5 levelType: 1 level: 20 force_next: true }
          stateList { stateType: 33 nextStateType: 5 state_layer: 4 layer_mask: true }
          stateList { stateType: 61 nextStateType: 5 levelType: 2 level: 10 }
          stateList { stateType: 10 nextStateType: 10 levelType: 1 level: 100 }
          stateList { stateType: 62 nextStateType: 66 levelType: 2 level: 60 }
          stateList { stateType: 63 nextStateType: 5 levelType: 2 level: 60 }
          stateList { stateType: 64 nextStateType: 63 levelType: 2 level: 60 }
          stateList { stateType: 65 nextStateType: 65 effext_list: 1 }
          stateList { stateType: 66 nextStateType: 63 levelType: 2 level: 60 }
        }
        ConfFSMInfo 2 {
          stateList { stateType: 5 nextStateType: 5 state_layer: 1 }
          stateList { stateType: 6 nextStateType: 6 state_layer: 1 }
        }
        ConfEffect 1 { fx_Name: "stars" fx_RepeatMode: 1 }
        """;

    /// <summary>
    /// The fixture has to stay above the entity: field initializers run in the order of the text,
    /// and AddEnemy needs the managers that the fixture sets up.
    /// </summary>
    private readonly FightFixture _fixture = new(Machine);
    private readonly EntityFixture.Puppet _entity = FightFixture.AddEnemy(0, Vector3.UnitX);

    public StateTests()
    {
        // These static factors scale the knock-up's height and time. With minimum and maximum both
        // 1, the heights and times come out exactly as a test passes them.
        StateCommand.s_jifei_height_r_min = StateCommand.s_jifei_height_r_max = StateCommand.s_jifei_time_r = 1;
        States.InitStateInfo(ConfFSMUtils.GetConFsmInfo(1));
    }

    private StateManager States => _entity.stateManager;

    private StateCommand Command => States.stateCommand;

    public void Dispose() => _fixture.Dispose();

    /// <summary>
    /// A refused request is not lost but becomes PendingState, even if it was forced. Force lets a
    /// hit break Attack01, but it does not help against flying, being down or getting up; lying
    /// gives way to Dead without it.
    /// </summary>
    [Theory]
    [InlineData(Attack01, Attack02, false, true)]
    [InlineData(Attack02, Attack01, false, false)]
    [InlineData(Attack01, GetHit, false, false)]
    [InlineData(Attack01, GetHit, true, true)]
    [InlineData(GetHit_Fly, Dead, true, false)]
    [InlineData(GetHit_Fly, GetHit_Down, false, true)]
    [InlineData(GetHit_Down, Dead, true, false)]
    [InlineData(GetHit_Lay, Dead, false, true)]
    [InlineData(GetHit_Up, Attack01, true, false)]
    public void AStateGivesWayOnlyToWhatMayBreakIt(EAniStateType running, EAniStateType asked, bool force, bool breaks)
    {
        States.SetState(running);
        States.SetState(asked, force);
        Assert.Equal(breaks ? (asked, None) : (running, asked), (States.curState, States.PendingState));
    }

    /// <summary>
    /// Only one request waits, so XuanYun replaces GetHit. It follows when the 0.5 s are over,
    /// between the checks at 0.4 s and 0.6 s, unless the running state's row has force_next: then
    /// its own next state wins.
    /// </summary>
    [Theory]
    [InlineData(Attack01, XuanYun)]
    [InlineData(Attack02, ZhanLi)]
    public void TheLastRefusedRequestFollowsUnlessTheNextStateIsForced(EAniStateType running, EAniStateType follows)
    {
        States.SetState((int)running, targetDuration: 0.5f);
        States.SetState(GetHit);
        States.SetState((int)XuanYun, targetDuration: 5);
        FightFixture.Pass(0.4f);
        Assert.Equal(running, States.curState);
        FightFixture.Pass(0.2f);
        Assert.Equal(follows, States.curState);
    }

    /// <summary>
    /// Unlike a living character, a dead one does not keep the refused request as pending;
    /// otherwise it would attack on coming back to life.
    /// </summary>
    [Fact]
    public void TheDeadDropRequestsAndStandUpWhenTheyLiveAgain()
    {
        _entity.SetEntityState(EEntityStateType.EEntityState_Death);
        FightFixture.Pass(0.1f);
        States.SetState(Attack01, force: true);
        Assert.Equal((Dead, None), (States.curState, States.PendingState));
        _entity.SetEntityState(EEntityStateType.EEntityState_Normal);
        FightFixture.Pass(0.1f);
        Assert.Equal(ZhanLi, States.curState);
    }

    /// <summary>
    /// A new machine resets a living character's state to None, and ReplayAni then restores the
    /// earlier one. A dead character never passes through None.
    /// </summary>
    [Theory]
    [InlineData(false, XuanYun)]
    [InlineData(true, Dead)]
    public void WithAnotherMachineACharacterGoesOnWithItsStateAndTheDeadStayDead(bool dies, EAniStateType state)
    {
        States.SetState(XuanYun);
        if (dies)
            _entity.SetEntityState(EEntityStateType.EEntityState_Death);
        FightFixture.Pass(0.1f);
        States.InitStateInfo(ConfFSMUtils.GetConFsmInfo(1));
        Assert.Equal(dies ? Dead : None, States.curState);
        States.ReplayAni();
        Assert.Equal(state, States.curState);
    }

    /// <summary>
    /// The rise lasts 500 ms, so the stun is refused at once and accepted after 0.6 s, although the
    /// flight itself is not over.
    /// </summary>
    [Fact]
    public void AStunTakesOverAFlightOnlyAfterTheRise()
    {
        Command.SetJiFeiParam(3000, 3000, jifei_time: 500, jifei_up_time: 500);
        States.SetState(GetHit_Fly);
        States.SetState(XuanYun);
        Assert.Equal(GetHit_Fly, States.curState);
        FightFixture.Pass(0.6f);
        States.SetState(XuanYun);
        Assert.Equal(XuanYun, States.curState);
    }

    /// <summary>
    /// The second knock-up starts at the present height of 2 and reaches newTop after 0.5 s, even
    /// when that is lower.
    /// </summary>
    [Theory]
    [InlineData(4)]
    [InlineData(0.5f)]
    public void ASecondKnockUpGoesOnFromThePresentHeightWithoutAJump(float newTop)
    {
        Command.SetJiFeiParam(3000, 3000, jifei_time: 500, jifei_up_time: 0, jifei_height: 2);
        FightFixture.Pass(0.5f);
        Command.SetJiFeiParam(3000, 3000, jifei_time: 500, jifei_up_time: 0, jifei_height: 2, jifei_height2: newTop);
        double now = Time.Now;
        Assert.Equal(2, Command.GetJiFeiHeight(now), tolerance: 0.01f);
        Assert.Equal(newTop, Command.GetJiFeiHeight(now + 0.499f), tolerance: 0.02f);
        // The end is the rise plus a free fall from newTop at 5.8: for 4 that is 0.5 + 1.17 s, for
        // 0.5 it is 0.5 + 0.42 s.
        Assert.Equal(now + 0.5 + Math.Sqrt(2 * newTop / 5.8), Command.jifei_up_time, tolerance: 0.01);
    }

    /// <summary>
    /// Death does not break the flight. Once the knock-up is gone, the character must go to
    /// JifeiDeath, the fall, and not stay in the air.
    /// </summary>
    [Fact]
    public void OneWhoDiedInTheAirFallsDownAlsoWhenTheKnockUpIsTakenAway()
    {
        Command.SetJiFeiParam(3000, 3000, jifei_time: 500, jifei_up_time: 500);
        States.SetState(GetHit_Fly);
        _entity.SetEntityState(EEntityStateType.EEntityState_Death);
        FightFixture.Pass(0.1f);
        Assert.Equal(GetHit_Fly, States.curState);
        Command.m_JifeiState = false;
        FightFixture.Pass(0.1f);
        Assert.Equal(JifeiDeath, States.curState);
    }

    /// <summary>
    /// The lock belongs to the blow, so leaving Attack03 must release it even while the fake is
    /// used; otherwise the legs would stay locked when the entity is shown again.
    /// </summary>
    [Fact]
    public void LegsThatABlowHasLockedAreFreeAfterItAlsoOutOfSight()
    {
        var model = _entity.m_EntityDisplay.characterInstance!;
        States.SetState(Attack03);
        Assert.True(model.lockLayer2);
        _entity.m_IsUseFake = true;
        States.SetState(ZhanLi);
        Assert.False(model.lockLayer2);
    }

    /// <summary>
    /// The effect is not made while the model is hidden, but the state is remembered, so showing
    /// the entity creates it once and leaving the state removes it.
    /// </summary>
    [Fact]
    public void WhoWasStunnedOutOfSightComesWithTheEffectOfThatAndLosesItAfterwards()
    {
        _entity.SetLogicShow(false);
        _entity.Model.ChangeShowState(true);
        States.SetState(XuanYun);
        Assert.Equal(0, EffectsOn(_entity.Model));
        _entity.Model.ChangeShowState(false);
        _entity.SetLogicShow(true);
        Assert.Equal(1, EffectsOn(_entity.Model));
        States.SetState(ZhanLi);
        Assert.Equal(0, EffectsOn(_entity.Model));

        static int EffectsOn(ActorInstance model)
            => Enumerable.Range(1, 20).Count(id => AttachedFxManager.GetInstance().GetAttachedFx(id)?.actorInstance == model);
    }

    /// <summary>
    /// Had the end time of 0.01 s survived Clear, the new Attack01 would be over already and GetHit
    /// would get through. Its refusal shows that the old time is gone.
    /// </summary>
    [Fact]
    public void AClearedEntityKeepsNeitherItsFlightNorAnEndTime()
    {
        Command.SetJiFeiParam(3000, 3000, 0, 0);
        States.SetState((int)Attack01, targetDuration: 0.01f);
        _entity.m_IsUseFake = true;
        States.Clear();
        FightFixture.Pass(0.1f);
        States.SetState(Attack01);
        States.SetState(GetHit);
        Assert.Equal((Attack01, false), (States.curState, Command.isJife));
    }

    [Fact]
    public void OneWhoHasToAskAgainWhileItStandsCountsAsStanding()
    {
        States.SetState(ZhanLi);
        States.ResetCurStateLayer();
        FightFixture.Pass(0.1f);
        Assert.Equal((ZhanLi, EAnimatorStateLayer.Stand), (States.curState, States.curStateLayer));
    }

    /// <summary>
    /// Fight mode turns standing into BeiZhan. Leaving it plays TuoZhan, seen after a single frame
    /// because it is short, and ZhanLi follows.
    /// </summary>
    [Fact]
    public void StandingTakesItsFightingFormAndLeavingAFightPlaysOnce()
    {
        _entity.UpdateFightMode(1);
        FightFixture.Pass(0.1f);
        Assert.Equal(BeiZhan, States.curState);
        _entity.UpdateFightMode(0);
        FightFixture.Pass(FightFixture.Frame);
        Assert.Equal(TuoZhan, States.curState);
        FightFixture.Pass(0.2f);
        Assert.Equal(ZhanLi, States.curState);
    }

    /// <summary>
    /// Machine 2 has no row for TuoZhan, so the character must go straight to ZhanLi instead of
    /// waiting in a state that cannot play.
    /// </summary>
    [Fact]
    public void OneWhoseMachineHasNoWayOutOfAFightStandsAtEaseAtOnce()
    {
        States.InitStateInfo(ConfFSMUtils.GetConFsmInfo(2));
        _entity.UpdateFightMode(1);
        FightFixture.Pass(0.1f);
        Assert.Equal(BeiZhan, States.curState);
        _entity.UpdateFightMode(0);
        FightFixture.Pass(0.1f);
        Assert.Equal(ZhanLi, States.curState);
    }
}
