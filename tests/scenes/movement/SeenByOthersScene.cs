/*
 * Breaks off the player's movement by stun, dismount, death and change of shape, and checks what
 * becomes of it on the client, at the server and in a second entity, the ghost. Steps is a
 * coroutine that runs its parts in a fixed order, once the ghost made at its start has come into
 * sight. A part moves the player by key input or direct calls, waits for a condition, and then
 * compares positions, states or counts of messages received. The later parts drive the ghost
 * itself or bots spawned by the server. All of this shares one player and one ghost, so a part
 * that adds a buff, holds a key or starts a flight undoes it for the next.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Core;
using Client.Entity;
using Engine;
using Engine.Window;
using PBProto;
using Sample.Server;
using static PBProto.SCENE_MOD_MSGID;

namespace Watched;

/// <summary>The player loses control in the middle of its moves. A ghost that knows only what the server passes on ends beside it each time.</summary>
public sealed class SeenByOthersScene : TrainingGroundScene
{
    /// <summary>
    /// DashPose and GlidePose have the same value, so a check for one cannot tell it from the
    /// other. SeeADashEndEarly has to see the pose left before it asks for the glide, or the last
    /// wait would be met by the dash.
    /// </summary>
    private const int Stun = 2, BoarsShape = 7, KartBuff = 1010, Kart = 110001251, Ferry = 1, DashPose = 25, GlidePose = 25;

    private int _ghostId;

    private static EntityManager Entities => EntityManager.GetInstance();

    /// <summary>
    /// Looked up by id on each use. The exclamation mark only quiets the compiler: until the ghost
    /// has come the result can be null, which is what the first wait in Steps tests.
    /// </summary>
    private CharacterEntity Ghost => Entities.GetEntity<CharacterEntity>(_ghostId)!;

    /// <summary>
    /// A running total, so a caller reads it before the leap and waits for that number plus one.
    /// </summary>
    private int LeapEnds => Server.Received.Count(MSGID_SCENE_QINGGONG_END_REPORT);

    private int FlightsAsked => Server.Received.Count(FLY_MOD_MSGID.MSGID_FLY_CHANGE_STATE_REQUEST);

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return GoTo(66, 10);
        // The server gives the id at once, but the client has no such entity until the news of it
        // arrives, hence the wait that follows.
        _ghostId = Server.Module<MoveMessages>().AddGhost(Me).Id;
        yield return Watch.Require(() => Ghost != null, "the ghost should come");
        yield return Settle();
        yield return BeStunnedInARun();
        yield return DismountWhileTakingOff();
        yield return DieInAGlide();
        yield return ChangeShapeInALeap(BoarsShape, x: 60);
        yield return ChangeShapeInALeap(KartBuff, x: 66);
        yield return BePushedInAKart();
        yield return MeetAGlider();
        yield return MeetOneWhoStops();
        yield return SeeADashEndEarly();
        yield return SeeAPassenger();
    }

    private IEnumerator BeStunnedInARun()
    {
        yield return GoTo(66, 10);
        // W stays down right through the stun, so that the buff alone can be what stops the
        // player.
        Input.FeedKey(Key.W, down: true);
        yield return Watch.Seconds(1);
        User.buffModule.AddBuff(new BuffNotice(BuffID: 1, Stun, RemainTime: 5000, AllTime: 5000));
        yield return Watch.Seconds(1);
        Watch.Check(!User.CanManualMove(), "the stun should hold the player");
        yield return GhostStandsBesideThePlayer("a stun");
        // The key goes up before the buff is removed. The other way round, the freed player would
        // run on.
        Input.FeedKey(Key.W, down: false);
        BuffModule.RemoveBuff(User.entityID, buffID: 1);
    }

    /// <summary>The deer is gone before the server's word on the flight comes.</summary>
    private IEnumerator DismountWhileTakingOff()
    {
        yield return Watch.Tap(Key.R);
        yield return Watch.Require(() => User.isRealRiding, "the player should ride");
        int asked = FlightsAsked;
        // Both calls stand in one script, so no answer from the server can be handled between the
        // request to fly and the dismount.
        Script("require('Logic/Messages').Send(0xf0001, 'PBMsgFlyChangeStateRequest', { fly_state = 1 }) require('Logic/Riding').Dismount()");
        // The script accounts for one of the two requests. The other must come from the client's
        // own code once the player is without its mount.
        yield return Watch.Until(() => FlightsAsked == asked + 2, "the server should hear that nobody flies on foot");
        LetServerAnswer();
        // The flag and the height are both asked for, since a ghost could stop flying and still
        // hang in the air.
        yield return Within(4, () => !Ghost.isFlying && MathF.Abs(Ghost.position.Y - User.position.Y) < 0.3f, "the ghost should be on the ground again");
    }

    private IEnumerator DieInAGlide()
    {
        yield return GoTo(66, 10);
        yield return Leap(stages: 3);
        // Leap returns as soon as stage 3 has begun, which need not yet be the glide, so this
        // state is awaited by itself.
        yield return Within(2, () => User.m_MoveModule.mQingGongModule.m_StateType == EQingGongStateType.EQingGongState_Gilding, "the glide should begin");
        // Taken before the death, because the drift is measured from the place where control was
        // lost.
        Vector3 here = User.position;
        User.SetEntityState(EEntityStateType.EEntityState_Death);
        User.SetDeathState(showDeadImmediately: false, killEntityID: 0);
        yield return Within(3, () => !Moves.isQingGong, "the dead body should land");
        Watch.Check(Zk_Utils.GetDistance(here, User.position) < 1, $"it should fall straight down from {here}, not come to {User.position}");
        yield return GhostStandsBesideThePlayer("a death in a leap");
        // The state and the death are both taken back, as the next part needs a living player that
        // can leap.
        User.SetReviveState();
        User.SetEntityState(EEntityStateType.EEntityState_Normal);
    }

    private IEnumerator ChangeShapeInALeap(int buff, float x)
    {
        yield return GoTo(x, 10);
        int ends = LeapEnds;
        yield return Leap(stages: 2);
        // The same number serves as the buff's id and as its kind, which lets RemoveBuff below
        // find it by that number.
        User.buffModule.AddBuff(new BuffNotice(BuffID: buff, buff, RemainTime: 50000, AllTime: 50000));
        yield return Watch.Require(User.IsTransformNpc, "the shape should come");
        yield return Within(4, () => !Moves.isQingGong, "a leap should end in another shape too");
        // With 3 ends counted before the leap, this waits for exactly 4, so the change of shape
        // must still lead to a report.
        yield return Watch.Until(() => LeapEnds == ends + 1, "the server should hear of its end");
        yield return Watch.Seconds(2);
        CheckNear(User.position.Y, Floor, 0.5f, "the height after it");
        BuffModule.RemoveBuff(User.entityID, buff);
        // The part runs twice in a row, and the second leap must not begin in the first one's
        // shape.
        yield return Watch.Require(() => !User.IsTransformNpc(), "the player should be itself again");
    }

    /// <summary>Only its driver's screen knows where a kart is.</summary>
    private IEnumerator BePushedInAKart()
    {
        yield return GhostStandsBesideThePlayer("a drive");
        var driver = (PlayerEntity)Ghost;
        driver.Transform2Npc(Kart, effect_id: 0, show_jump: false);
        Vector3 before = driver.position;
        // A push that took effect would shift the kart by 3 along x, thirty times what the check
        // below allows.
        var push = new ChangePosAction { target = _ghostId, targetPos = before + Vector3.UnitX * 3, needTime = 200 };
        push.Action();
        yield return Watch.Seconds(0.5);
        Watch.Check(Vector3.Distance(before, driver.position) < 0.1f, "a push should not move somebody's kart");
        driver.RevertTransform();
    }

    /// <summary>Its leap began before it came into sight, and goes on. After the landing it can leap again.</summary>
    private IEnumerator MeetAGlider()
    {
        // Type and stage are written into the bot's own data, so no notify has to start this leap
        // on the client.
        var glider = Server.World.SpawnBot(Me.Scene!, "Wren", new Vector3(62, Floor, 14),
            data => (data.qinggong_type, data.qinggong_stage) = (EQingGongStateType.EQingGongState_Gilding, 3));
        CharacterEntity? Seen() => Entities.GetEntity<CharacterEntity>(glider.Id);
        yield return Watch.Require(() => Seen()?.m_MoveModule.isQingGong == true, "the glider should come, leaping");
        // The pattern does not match null, so a glider that vanished would not pass for one that
        // landed.
        yield return Within(10, () => Seen() is { m_MoveModule.isQingGong: false }, "and land");
        // Starting again at stage 1 shows that the landing left nothing behind that blocks a new
        // leap.
        Server.World.Tell(glider, MSGID_SCENE_QINGGONG_NOTIFY,
            new PBMsgSceneQingGongNotify { entity_id = glider.Id, stage = 1, qinggong_type = EQingGongStateType.EQingGongState_Up });
        yield return Watch.Until(() => Seen()!.m_MoveModule.mQingGongModule.m_Stage == 1, "and leap again");
    }

    /// <summary>Its arrival and its stop are handled in the same frame.</summary>
    private IEnumerator MeetOneWhoStops()
    {
        var place = new Vector3(58, Floor, 14);
        WorldEntity runner;
        // Both messages are given to the server inside this block and held until it is left. Sent
        // apart, the runner might already be on its way when the stop arrives.
        using (Server.Hold())
        {
            runner = Server.World.SpawnBot(Me.Scene!, "Finch", place, data => data.speed = 5);
            Server.World.Tell(runner, MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY,
                new PBMsgSceneEntityPosUpdateNotify { entity_id = runner.Id, pos = WorldEntity.ToMessage(place) });
        }

        yield return Watch.Require(() => Entities.GetEntity<CharacterEntity>(runner.Id)?.curInstance != null, "the runner should come");
        // At speed 5, a runner whose stop was lost would be far more than 0.1 away after this
        // second.
        yield return Watch.Seconds(1);
        Vector3 seen = Entities.GetEntity<CharacterEntity>(runner.Id)!.position;
        Watch.Check(Zk_Utils.GetDistance(seen, place) < 0.1f, $"one who has stopped at {place} should not run on to {seen}");
    }

    /// <summary>The word of its end comes before this client's own time for it is over.</summary>
    private IEnumerator SeeADashEndEarly()
    {
        Ghost.SetFlyStatus(EFlyStateType.EFlyState_Fly, markServer: false);
        // The dash is asked for only when the climb is over, so that the climb cannot be what sets
        // the pose.
        yield return Within(4, () => !Ghost.m_MoveModule.m_FlyingUp, "the ghost should climb");
        Ghost.SetFlyStatus(EFlyStateType.EFlyState_Skill, markServer: false);
        yield return Within(1, () => (int)Ghost.mStateManager.curState == DashPose, "the ghost should dash");
        Ghost.SetFlyStatus(EFlyStateType.EFlyState_Fly, markServer: false);
        yield return Within(1, () => (int)Ghost.mStateManager.curState != DashPose, "the pose of the dash should end with it");
        Ghost.SetFlyStatus(EFlyStateType.EFlyState_Gliding, markServer: false);
        yield return Within(1, () => (int)Ghost.mStateManager.curState == GlidePose, "one who is said to glide should be seen gliding");
        // Leads the ghost out of the glide and then out of flight, since SeeAPassenger starts from
        // a ghost that does not fly.
        Ghost.SetFlyStatus(EFlyStateType.EFlyState_Fly, markServer: false);
        Ghost.SetFlyStatus(EFlyStateType.EFlyState_Normal, markServer: false);
    }

    /// <summary>The passenger's own client reports a speed in every frame.</summary>
    private IEnumerator SeeAPassenger()
    {
        Ghost.StartTrafficMove(Ferry, backward: false, staTime: 0);
        yield return Within(3, () => Ghost.m_InTrafficPath, "the ferry should leave");
        // Reports speed 5 at the ghost's present place. Taken at its word, this would make the
        // passenger run on deck.
        Ghost.SetMoveState(Ghost.position, 0, speed: 5, Vector3.Zero, 0);
        yield return Watch.Seconds(0.5);
        Watch.Check(Ghost.mStateManager.curStateLayer == EAnimatorStateLayer.Stand, $"a passenger should stand, not be in {Ghost.mStateManager.curState}");
        Ghost.StopTrafficMove(Ferry, setPos: true);
    }

    /// <summary>
    /// Taps once per stage and waits for that stage before the next tap. With stages 2 it returns
    /// while the second stage is still running, so callers can break off the leap in the air.
    /// </summary>
    private IEnumerator Leap(int stages)
    {
        for (int stage = 1; stage <= stages; stage++)
        {
            yield return Watch.Tap(Key.Space);
            yield return Within(1, () => Moves.mQingGongModule.m_Stage == stage, $"stage {stage} should begin");
        }
    }

    /// <summary>
    /// Goes in the order in which the news travels: the server must first have the player's stop
    /// and place, then its messages are let through, then the ghost gets half a second to arrive.
    /// Checked sooner, a ghost that is merely late would look like one gone astray.
    /// </summary>
    private IEnumerator GhostStandsBesideThePlayer(string when)
    {
        yield return Watch.Until(() => Me.Data.speed == 0 && Zk_Utils.GetDistance(Me.Position, User.position) < 0.1f, $"the server should know where the player is after {when}");
        LetServerAnswer();
        yield return Watch.Seconds(0.5);
        // The ghost belongs 1.5 to the side along x. With the player at x 66 and z 10 it should be
        // near x 67.5 and z 10, at the same height, within 0.3.
        Watch.Check(!Ghost.IsMoving() && Vector3.Distance(Ghost.position - User.position, new Vector3(1.5f, 0, 0)) < 0.3f,
            $"after {when} the ghost should stand beside the player at {User.position}, not at {Ghost.position}");
    }
}
