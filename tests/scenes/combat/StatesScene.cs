/*
 * Drives the player's state machine through a fixed series of steps and checks where it ends up.
 * Each step asks for standing or waits for it before it ends, so the next one starts from there.
 * Most steps request a state through States and then let Reach wait for the machine to move on by
 * itself, so a wait that runs out points to a missing transition. The flight and the death share
 * KnockUp, which sets the flight's times before it asks for the state.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Config;
using Client.Movement;
using Client.Presentation;
using Engine;
using Engine.Window;
using Sample.Server;
using static Client.Combat.EAniStateType;

namespace Watched;

/// <summary>The player goes through every state of its machine, runs and jumps, is knocked up, lands, lies, gets up, dies and is revived.</summary>
public sealed class StatesScene : ClientScene
{
    private const int Training = 1003;
    private const int People = 503010001;
    private const float Floor = 10;

    public override double FrameTime => 1 / 30.0;

    private static StateManager States => User.stateManager;

    protected override IEnumerator Steps()
    {
        Server.Switches.StopsClock = true;
        yield return EnterWorld(Training);
        yield return Watch.Require(() => User.m_EntityDisplay.ActorInstance?.IsLoadActorResComplete() == true, "the player should have its model");
        CameraControl.instance!.currentAngleY = 100;
        yield return PlayEveryRow();
        yield return RunAndJump();
        yield return WaitBehindBlow();
        yield return FlyAndGetUp();
        yield return DieInTheAir();
    }

    private IEnumerator Reach(EAniStateType state) => Watch.Require(() => States.curState == state, $"the player should reach {state}");

    private IEnumerator PlayEveryRow()
    {
        foreach (var row in ConfFSMUtils.GetConFsmInfo(People)!.stateList)
        {
            // Three of the states are entered with fight mode 1, the others with 0. The mode is
            // set before the state is forced and goes back to 0 after the loop, so that later
            // steps don't inherit it.
            User.m_PropertyModule.fightMode = (EAniStateType)row.stateType is PaoEx or ZouEx or BeiZhan ? 1 : 0;
            States.ForceSetState(row.stateType, needRePlay: true);
            // A row that has an enter animation is expected to show that one; only when it is
            // empty does the plain animation count.
            string clip = row.enter_animation.Length > 0 ? row.enter_animation : row.animation;
            Watch.Check((int)States.curState == row.stateType, $"state {row.stateType} should be entered");
            yield return Watch.Until(() => HasPlayed(row.stateType, clip), $"state {row.stateType} should play {clip}");
        }
        User.m_PropertyModule.fightMode = 0;
        States.ForceSetState((int)ZhanLi);
    }

    /// <summary>A clip may have to be loaded first, and the move logic ends most states at once, so the state is entered until it shows.</summary>
    private static bool HasPlayed(int state, string clip)
    {
        // The condition has a side effect: each poll restarts the state and then reads the clip's
        // name. Only the end of that name is compared, so a prefix does no harm.
        States.ForceSetState(state, needRePlay: true);
        return User.m_EntityDisplay.characterInstance!.GetCurPlayAnimationName().EndsWith(clip, StringComparison.Ordinal);
    }

    private IEnumerator RunAndJump()
    {
        var seen = new HashSet<EAniStateType>();
        // The hold is stepped by hand so that the state can be noted after each of its steps.
        // Yielding it whole would leave no moment to see Pao while the key is down.
        for (var hold = Watch.Hold(Key.W, 0.5); hold.MoveNext(); seen.Add(States.curState))
            yield return hold.Current;
        Watch.Check(seen.Contains(Pao), "it should run while the key is down");
        yield return Reach(ZhanLi);

        yield return Watch.Tap(Key.Space);
        yield return Watch.Require(() => User.position.Y > Floor + 0.5f, "the space bar should make it jump");
        yield return Watch.Require(() => !User.m_MoveModule.isJumping, "it should land");
        yield return Reach(ZhanLi);
    }

    private IEnumerator WaitBehindBlow()
    {
        States.SetState(Attack03);
        States.SetState(GetHit);
        States.SetState(DaZuo);
        // Attack03 gives way to neither request. DaZuo takes the place of GetHit as the one that
        // waits, and is entered when the blow is over.
        Watch.Check(States is { curState: Attack03, PendingState: DaZuo }, "only the last refused request should wait");
        yield return Reach(DaZuo);
        States.SetState(ZhanLi);
    }

    private static void KnockUp()
    {
        States.stateCommand.SetJiFeiParam(allTime: 3500, buffRemainTime: 3500, jifei_time: 800, jifei_up_time: 700);
        States.SetState(GetHit_Fly, force: true);
    }

    private IEnumerator FlyAndGetUp()
    {
        KnockUp();
        foreach (var intruder in (EAniStateType[])[GetHit, Attack01, ZhanLi, XuanYun])
            States.SetState(intruder, force: true);
        Watch.Check(States.curState == GetHit_Fly && !States.CanMove(EMoveStateType.Normal, only_user: true), "nothing should break the rise");
        yield return Watch.Require(() => User.position.Y > Floor + 1, "it should be thrown into the air");
        yield return Watch.Picture("knocked up");

        yield return Reach(GetHit_Lay);
        yield return Watch.Seconds(0.5);
        Watch.Check(MathF.Abs(User.trans!.Position.Y - Floor) < 0.05f, "it should lie on the ground");
        yield return Watch.Picture("lying");
        yield return Reach(GetHit_Up);
        yield return Reach(ZhanLi);
    }

    private IEnumerator DieInTheAir()
    {
        // The server's notice takes real time, so the flight lasts until it has come.
        States.stateCommand.SetJiFeiParam(allTime: 600_000, buffRemainTime: 600_000, jifei_time: 500_000, jifei_up_time: 700);
        States.SetState(GetHit_Fly, force: true);
        Server.Module<FightMessages>().Hurt(Me, damage: 1000);
        yield return Watch.Require(() => User.m_IsShowDeath, "the player should die");
        Watch.Check(States.curState == GetHit_Fly, "death should not break the flight");
        // Setting the short times again replaces the long flight, so the body can come down and
        // end in JifeiDeath.
        KnockUp();
        yield return Reach(JifeiDeath);
        yield return Watch.Seconds(1);
        yield return Watch.Picture("dead");

        // The server's clock was stopped at the start, so the time until revival is stepped over
        // by hand.
        Server.World.Advance(FightMessages.ReviveSeconds);
        yield return Reach(Born);
        yield return Reach(ZhanLi);
        // Both points share X and Z, so the distance is only the height off the floor: 10.03
        // passes, 10.1 fails.
        Watch.Check(Vector3.Distance(User.position, User.position.WithY(Floor)) < 0.05f && User.CanManualMove(), "it should stand and be free again");
    }
}
