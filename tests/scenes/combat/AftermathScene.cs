/*
 * Puts control effects on characters, takes them off again and checks which animation or state
 * follows. The effects arrive in three ways: as buffs, as the server's list of effects, and as
 * states set directly on a boar. A key given to Input.FeedKey stays down until it is fed again, so
 * the held W stands for the wish to run, and each step that presses it releases it for the next.
 * LeaveTied comes last because it leaves the training scene the others play in.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Entity;
using Client.Presentation;
using Engine;
using Engine.Window;
using PBProto;
using static Client.Combat.EAniStateType;

namespace Watched;

/// <summary>Whoever has been frozen, stunned, thrown up or tied goes on as it wants to by then: it runs if it runs, and stands if it stands.</summary>
public sealed class AftermathScene : KindsScene
{
    private const int Boar = 2001, Deer = 1, FlyingStage = 2, Beam = 1;
    /// <summary>
    /// Stunned and Frozen are ids of buffs, for AddBuff and RemoveBuff. Stun and Ice below are
    /// types of effects, for InitBuffEffects. The two kinds cannot be exchanged.
    /// </summary>
    private const int Stunned = 1, Frozen = 5, TrainingByNight = 1004;
    private const int Stun = (int)EBuffEffectType.EBuffEffect_Xuanyun, Ice = (int)EBuffEffectType.EBuffEffect_Ice;

    private string _running = "";

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return Settle();
        yield return ThawInARun();
        yield return ThawOnADeer();
        yield return FollowTheServersList();
        yield return GetUpUnseen();
        yield return LeaveTied();
    }

    /// <summary>
    /// Gives "" when there is no model or it is no character, so a missing model counts as not
    /// standing.
    /// </summary>
    private static string ClipOf(Client.Actor.ActorInstance? model) => (model as Client.Actor.CharacterInstance)?.GetCurPlayAnimationName() ?? "";

    /// <summary>Who stands looks around now and then.</summary>
    private static bool IsStanding() => ClipOf(User.curInstance) is "stand" or "idle";

    /// <summary>
    /// The buff's own id is the same number as its sheet, so RemoveBuff can name it by Frozen. The
    /// thaw comes from that call, not from the time running out.
    /// </summary>
    private static void Freeze(bool isFrozen)
    {
        if (isFrozen)
            User.buffModule.AddBuff(new BuffNotice(BuffID: Frozen, Frozen, RemainTime: 5000, AllTime: 5000));
        else
            User.buffModule.RemoveBuff(Frozen);
    }

    private IEnumerator ThawInARun()
    {
        yield return GoTo(50, 20);
        Input.FeedKey(Key.W, down: true);
        yield return Watch.Seconds(0.5);
        // The clip is remembered so that the check after the thaw can demand this very one. Any
        // other clip that isn't standing would not do.
        _running = ClipOf(User.curInstance);
        Watch.Check(!IsStanding(), "the player should run");
        Freeze(true);
        yield return Watch.Seconds(0.5);
        Watch.Check(!IsAnimated(User), "the player should be frozen");
        Freeze(false);
        yield return Watch.Seconds(0.3);
        Watch.Check(IsAnimated(User) && ClipOf(User.curInstance) == _running, $"the player should run on, not play {ClipOf(User.curInstance)}");
        yield return Watch.Picture("thawed");
        Input.FeedKey(Key.W, down: false);
        yield return Watch.Seconds(0.3);
        Watch.Check(IsStanding(), "and then stand");
    }

    private IEnumerator ThawOnADeer()
    {
        yield return GoTo(50, 20);
        User.SetRiding(Deer, FlyingStage, silence: true, seatId: 0, rideRoleCount: 0);
        yield return Watch.Require(() => User.isRealRiding, "the player should ride");
        yield return Settle();
        yield return Watch.Seconds(1);
        // The mount's clips are read from the game and compared with each other, since the names
        // that IsStanding knows are those of a player on foot.
        string standing = ClipOf(User.curInstance);
        Input.FeedKey(Key.W, down: true);
        yield return Watch.Seconds(0.5);
        string running = ClipOf(User.curInstance);
        Watch.Check(running != standing, "the deer should run");
        Freeze(true);
        yield return Watch.Seconds(0.3);
        Watch.Check(!IsAnimated(User), "the deer should be frozen with its rider");
        // Unlike in the run before, the key is released during the frost. After the thaw the
        // present wish must count, not the movement that was interrupted.
        Input.FeedKey(Key.W, down: false);
        yield return Watch.Seconds(0.3);
        Freeze(false);
        yield return Watch.Seconds(0.3);
        Watch.Check(IsAnimated(User) && ClipOf(User.curInstance) != running, "the deer should stand once it has thawed");

        Input.FeedKey(Key.W, down: true);
        yield return Watch.Seconds(0.5);
        // The key is held again here, so the stun has to win over the wish to run.
        User.buffModule.AddBuff(new BuffNotice(BuffID: Stunned, Stunned, RemainTime: 5000, AllTime: 5000));
        yield return Watch.Seconds(0.5);
        Watch.Check(ClipOf(User.curInstance) == standing, $"a stunned rider's deer should stand, not play {ClipOf(User.curInstance)}");
        User.buffModule.RemoveBuff(Stunned);
        Input.FeedKey(Key.W, down: false);
        yield return Watch.Seconds(0.3);
        // Puts the player back on foot, as the next steps expect.
        User.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0);
        yield return Watch.Seconds(0.5);
    }

    /// <summary>The client can be set up to take the effects from the server instead of its buffs.</summary>
    private IEnumerator FollowTheServersList()
    {
        // A static switch that holds for all buff modules, so it is turned back on at the end of
        // this step.
        BuffModule.s_CheckState = false;
        yield return GoTo(50, 20);
        Input.FeedKey(Key.W, down: true);
        yield return Watch.Seconds(0.5);
        // The list replaces the effects as a whole: [Ice] freezes and [] lifts everything. The
        // check follows without a frame between, so it has to work at once.
        User.buffModule.InitBuffEffects([Ice]);
        Watch.Check(!IsAnimated(User), "the list should freeze the player");
        Input.FeedKey(Key.W, down: false);
        yield return Watch.Seconds(0.3);
        User.buffModule.InitBuffEffects([]);
        yield return Watch.Seconds(0.3);
        Watch.Check(IsAnimated(User) && IsStanding(), $"the player should stand, not play {ClipOf(User.curInstance)}");

        Input.FeedKey(Key.W, down: true);
        yield return Watch.Seconds(0.3);
        User.buffModule.InitBuffEffects([Stun]);
        yield return Watch.Seconds(0.3);
        // W is still down. The layer is checked rather than the clip, because it tells whether the
        // state machine itself has left its movement.
        Watch.Check(User.stateManager.curStateLayer == EAnimatorStateLayer.Stand, "who is stunned should not run on the spot");
        User.buffModule.InitBuffEffects([]);
        yield return Watch.Seconds(0.3);
        // The key was never released, so an empty list alone must bring the run back.
        Watch.Check(User.stateManager.curStateLayer == EAnimatorStateLayer.Move, "and run on afterwards");
        Input.FeedKey(Key.W, down: false);
        BuffModule.s_CheckState = true;
    }

    private IEnumerator GetUpUnseen()
    {
        yield return GoTo(50, 20);
        var boar = Spawn(Boar, 50, 24);
        yield return Appear(boar.Id);
        // Turns the view away from the boar, which stands ahead of the player. Its states must go
        // on even though nobody sees its animations.
        CameraControl.instance!.currentAngleY = 180;
        yield return Watch.Seconds(0.5);
        var states = Body(boar.Id)!.stateManager;
        // The timings have to be in place before the flight that uses them begins.
        states.stateCommand.SetJiFeiParam(allTime: 3500, buffRemainTime: 3500, jifei_time: 800, jifei_up_time: 700);
        states.SetState(GetHit_Fly, force: true);
        // Getting up is awaited on its own, so a boar that jumped straight from the flight to
        // standing would fail here.
        yield return Within(4, () => states.curState == GetHit_Up, $"the boar should get up, not be in {states.curState}");
        yield return Within(3, () => states.curState == ZhanLi, $"the boar should stand behind the player's back");
        states.SetState(Born);
        yield return Within(3, () => states.curState == ZhanLi, "also when it has come to life there");
    }

    private IEnumerator LeaveTied()
    {
        const int Line = 7;
        var lines = SkillLineMgr.GetInstance();
        // The line is added on the client alone, between the player and a new boar. Nothing ever
        // asks for its removal, so only the change of scene can end it.
        lines.AddLine(new PBSkillLine { line_id = Line, sheet_id = Beam, begin_entity_id = Me.Id, end_entity_id = Spawn(Boar, 50, 26).Id });
        Server.World.SwitchScene(Me, TrainingByNight, At(50, 20));
        yield return StandIn(TrainingByNight);
        Watch.Check(lines.GetLine(Line) == null, "the line should end with the scene");
    }
}
