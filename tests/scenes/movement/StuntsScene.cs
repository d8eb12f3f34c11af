/*
 * Puts the player through a high leap, flight in fear, a trampling run and dashes in the air, and
 * checks its way, the effects on the screen and what the server hears. Steps is a coroutine whose
 * last three parts hang together. Dash mounts the deer and leaves the player in flight,
 * LandByItself brings it down from there, and LeaveInADash takes off once more and returns to the
 * login screen. The count of effects is kept by handlers that Dash registers and is read again in
 * the last part.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Core;
using Engine;
using Engine.Window;
using PBProto;
using Sample.Server;
using Solen.Common.ClientEvent;
using static PBProto.EFlyStateType;

namespace Watched;

/// <summary>The rarer moves: a tank's leap, running in fear, trampling, the dash in flight and landing by itself. A click on a button is none.</summary>
public sealed class StuntsScene : KindsScene
{
    private const int Trample = 10, Afraid = 12;

    /// <summary>
    /// Goes up with each permanent screen effect that is added and down with each one removed, so 0
    /// means that none is left over.
    /// </summary>
    private int _dashEffects;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return ClickAButton();
        yield return LeapLikeATank();
        yield return RunInFear();
        yield return TrampleAGuard();
        yield return Dash();
        yield return LandByItself();
        yield return LeaveInADash();
    }

    private IEnumerator ClickAButton()
    {
        yield return GoTo(50, 22);
        yield return Press("MainWindowPanel/root/PRo_Rocker/left_bottom/move");
        yield return Watch.Seconds(0.3);
        // A click that fell through the button to the ground would show as a path being followed,
        // or as a player who has already moved.
        Watch.Check(!User.IsFindingPath() && Zk_Utils.GetDistance(User.position, At(50, 22)) < 0.5f, "a click on the interface should move nobody");
    }

    private IEnumerator LeapLikeATank()
    {
        Moves.TankJumpUp(leapHeight: 8, acclerateUp: 40, acclerateDown: 40);
        // Asks for 7.8 of the 8 units, because the very top can fall between two frames.
        yield return Within(1, () => User.position.Y > Floor + 7.8f, "a tank's leap should reach its height");
        yield return Within(1, () => !Moves.isJumping, "it should end");
        // That the client has landed is not enough; the server needs a report of its own.
        yield return Watch.Until(() => Server.Received.Count(SCENE_MOD_MSGID.MSGID_SCENE_JUMP_END_REPORT) > 0, "the server should hear of the landing");
    }

    private IEnumerator RunInFear()
    {
        Vector3 start = User.position;
        // No key is fed in this part, so only the buff can move the player.
        User.buffModule.AddBuff(new BuffNotice(BuffID: 1, Afraid, RemainTime: 5000, AllTime: 5000));
        yield return Within(1, () => Vector3.Distance(start, User.position) > 2, "fear should drive the player off");
        BuffModule.RemoveBuff(User.entityID, buffID: 1);
        yield return Watch.Until(() => Me.Data.speed == 0 && Zk_Utils.GetDistance(Me.Position, User.position) < 0.01f, "the server should hear of the stop");
    }

    private IEnumerator TrampleAGuard()
    {
        yield return GoTo(50, 22);
        var guard = Spawn(Guard, 51, 27);
        guard.Habit = null;
        yield return Appear(guard.Id);

        // One that is renewed at once reports each contact once, too.
        var trample = new BuffNotice(BuffID: 2, Trample, RemainTime: 5000, AllTime: 5000);
        // Nothing is yielded between these three calls, so the buff goes and comes back within a
        // single frame.
        User.buffModule.AddBuff(trample);
        BuffModule.RemoveBuff(User.entityID, buffID: 2);
        User.buffModule.AddBuff(trample);
        // The guard stands 5 units ahead along z, so this run leads into it with the buff on. The
        // way back with S touches it without the buff and must add no report.
        yield return Watch.Hold(Key.W, 1.8);
        BuffModule.RemoveBuff(User.entityID, buffID: 2);
        yield return Watch.Hold(Key.S, 1.8);
        yield return GoTo(66, 10);
        var contacts = Server.Received.Of<PBMsgFightCollisionByBuffReport>(FIGHT_MOD_MSGID.MSGID_FIGHT_COLLISION_BYBUFF_REPORT);
        // The pattern matches a list of exactly one report that names exactly one entity, so a
        // doubled contact fails here as well as a missing one.
        Watch.Check(contacts is [{ buff_id: 2, entity_id: [var touched] }] && touched == guard.Id, "only the contact under the buff should be reported");
    }

    private IEnumerator Dash()
    {
        var events = ClientEventManager.GetInstance();
        // Registered before the first dash, so that the count starts from 0 with no effect missed.
        events.RegisterEvent(ClientEventID.CE_ScreenAddPermanent, _ => _dashEffects++);
        events.RegisterEvent(ClientEventID.CE_ScreenRemovePermanent, _ => _dashEffects--);
        yield return Watch.Tap(Key.R);
        yield return Watch.Require(() => User.isRealRiding, "the ride key should call the deer");
        User.SetFlyStatus(EFlyState_Fly, markServer: true);
        yield return Within(2.5, () => !Moves.m_FlyingUp, "the climb should end");

        float from = User.position.Z;
        Moves.UseSkillFly(isMsg: true, isForce: false);
        yield return Watch.Seconds(1);
        yield return Watch.Picture("1-dash");
        yield return Within(1.5, () => User.flyStatus == EFlyState_Fly, "the dash should end");
        // The way expected is two seconds at the dash's speed: at a speed of 15 it would be 30,
        // give or take 2.
        CheckNear(User.position.Z - from, Moves.m_FlySkillSpeed * 2, 2, "the way of a dash");
        // Asked for again at once and without force, so the cooldown has to turn it down on the
        // spot.
        Moves.UseSkillFly(isMsg: true, isForce: false);
        Watch.Check(!User.isFlyingSkill && _dashEffects == 0, "the dash should cool down, and its effect be gone");

        // The server must have the end of the first dash before its answers are changed, or the
        // refusal could meet that message instead.
        yield return Watch.Until(() => Me.Data.fly_state == EFlyState_Fly && Vector3.Distance(Me.Position, User.position) < 0.01f,
            "the server should hear of the dash's end");
        Server.Module<MoveMessages>().ReturnCode = Client.Net.MsgCodeDefine.Fly_Skill_Fobid;
        User.rotation = Rotations.FromEuler(0, 180, 0);
        // Forced, so that the cooldown does not stop it here and the refusal comes from the
        // server.
        Moves.UseSkillFly(isMsg: true, isForce: true);
        yield return Watch.Until(() => !User.isFlyingSkill, "a refused dash should be taken back");
        Watch.Check(_dashEffects == 0, "a refused dash should take its effect off the screen");
        // Put back to 0 so that the flying in the parts below is not refused too.
        Server.Module<MoveMessages>().ReturnCode = 0;
    }

    private IEnumerator LandByItself()
    {
        User.userController!.OnFlyingMoveStart(-Vector3.UnitY);
        yield return Within(8, () => User.position.Y < Floor + 2.1f, "the fly stick should bring the player down");
        // With the stick let go there is no more input, so the landing has to come from hovering
        // low.
        User.userController.OnFlyingMoveEnd();
        yield return Within(2, () => !User.isFlying, "one who hovers low should land");
        // The flight can end a little above the ground, so the last of the way down is awaited
        // separately.
        yield return Within(1, () => User.position.Y < Floor + 0.2f, "and stand on the ground");
        yield return Watch.Picture("2-landed");
    }

    private IEnumerator LeaveInADash()
    {
        User.SetFlyStatus(EFlyState_Fly, markServer: true);
        yield return Within(2.5, () => !Moves.m_FlyingUp, "the climb should end");
        Moves.UseSkillFly(isMsg: true, isForce: true);
        // Checked without a frame in between: the effect has to be there as soon as the dash is
        // asked for.
        Watch.Check(_dashEffects == 1, "another dash should have its effect");
        // Leaves while the dash is still running, so its effect must be removed by the return to
        // the login and not by the dash's normal end.
        LoginManager.GetInstance().Return2Login();
        yield return ReachLogin();
        Watch.Check(_dashEffects == 0, "it should not stay before the login screen");
    }
}
