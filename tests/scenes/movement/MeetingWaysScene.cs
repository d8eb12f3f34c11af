/*
 * Takes one player through a chain of short scenarios in which a second movement starts while a
 * first is under way, or the player is suddenly put somewhere else. Steps runs them in a fixed
 * order in one session, so whatever a scenario leaves behind, such as a held key, a mount or a
 * changed rule, meets the next one. Each scenario begins with GoTo at a known spot. Walks start
 * through WalkTo, and their outcome is read from the shared _hasArrived. The last scenario leaves
 * for another scene, so what needs the training ground has to come before it.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Config;
using Client.Core;
using Client.Entity;
using Client.Scene;
using Client.Script;
using Engine;
using Engine.Physics;
using Engine.Window;
using PBProto;
using Sample.Server;
using Solen.Common.Config;
using Solen.Common.Resource;
using static PBProto.SCENE_MOD_MSGID;

namespace Watched;

/// <summary>Two ways of moving meet in one player: the newer one ends the older one, and what carries it along only bends its way.</summary>
public sealed class MeetingWaysScene : TrainingGroundScene
{
    private const int Town = 1001, Whirlwind = 3004, Deer = 1, FlyingStage = 2, Ferry = 1;
    /// <summary>
    /// The wall lies across the walks along Z, and its far end is at x 56. BePushedOnAWalk takes it
    /// to be 12 m long, so it reaches from x 44 to 56.
    /// </summary>
    private const float WallZ = 50, WallEnd = 56;

    /// <summary>
    /// Null while a walk is under way, true when it has arrived, false when it ended without
    /// arriving. Waiting for "not null" therefore accepts either end, and waiting for "true" only
    /// the good one.
    /// </summary>
    private bool? _hasArrived;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return Settle();
        yield return MountInAJump();
        yield return TakeOffInALeap();
        yield return BePushedOnAWalk();
        yield return WalkThroughAWhirlwind();
        yield return BeLedWithAHeldKey();
        yield return MountOnALeapingWalk();
        yield return RideALineWithAMount();
        yield return RideThroughAReload();
        yield return BePlacedWhilePushed();
        yield return BePlacedBehindAWall();
        yield return BePlacedInDeepWater();
        yield return BePlacedUnderTheLand();
        yield return HoldAKeyThroughAPortal();
    }

    private IEnumerator MountInAJump()
    {
        yield return GoTo(42, 20);
        // Replaces the scripts' answer for the length of this scenario, so that space gives a
        // plain jump. The last line has to let the leap be used again, since the next scenario
        // needs it.
        Script("function CallMethodFromCS.CanUseQingGong() return false end");
        yield return Watch.Tap(Key.Space);
        yield return Watch.Seconds(0.2);
        User.SetRiding(Deer, FlyingStage, silence: true, seatId: 0, rideRoleCount: 0);
        yield return Watch.Hold(Key.W, 0.4);
        yield return Within(2, () => !Moves.isJumping, "a rider who mounted in a jump should land");
        yield return Watch.Seconds(0.2);
        // Taken only after the landing and a short rest, so that the half second that follows
        // measures whether the mount drifts on without a key.
        Vector3 stopped = User.position;
        yield return Watch.Seconds(0.5);
        Watch.Check(User.isRealRiding && Vector3.Distance(stopped, User.position) < 0.1f, "the mount should stop when the key is let go");
        User.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0);
        Script("function CallMethodFromCS.CanUseQingGong() return true end");
    }

    private IEnumerator TakeOffInALeap()
    {
        yield return GoTo(42, 20);
        // The server's log runs on from earlier scenarios, so the reports are counted from here.
        // With 3 before, the wait below is for exactly 4, and a leap that was reported twice by
        // then would not pass.
        int ends = Server.Received.Count(MSGID_SCENE_QINGGONG_END_REPORT);
        for (int stage = 1; stage <= 3; stage++)
        {
            yield return Watch.Tap(Key.Space);
            // Each stage has to begin before space is tapped again, so that every tap starts from
            // the stage before it and the leap really reaches the third.
            yield return Within(1, () => Moves.mQingGongModule.m_Stage == stage, $"stage {stage} should begin");
        }

        User.SetRiding(Deer, FlyingStage, silence: true, seatId: 0, rideRoleCount: 0);
        yield return Watch.Require(() => User.isRealRiding, "the deer should come");
        User.SetFlyStatus(EFlyStateType.EFlyState_Fly, markServer: true);
        // The climb has to be over before the way is measured, or the second with W held would not
        // be one of level flight at m_FlySpeed.
        yield return Within(3, () => !Moves.m_FlyingUp, "the climb should end");
        Watch.Check(!Moves.isQingGong, "the flight should end the leap");
        Vector3 from = User.position;
        yield return Watch.Hold(Key.W, 1);
        CheckNear(Zk_Utils.GetDistance(from, User.position), Moves.m_FlySpeed, 1, "the way of a second's flight");
        yield return Watch.Until(() => Server.Received.Count(MSGID_SCENE_QINGGONG_END_REPORT) == ends + 1, "the server should hear once of the leap's end");
        Moves.OnFlyingDrop(isMsg: false);
        yield return Within(6, () => !User.isFlying, "the drop should end");
        User.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0);
    }

    private IEnumerator BePushedOnAWalk()
    {
        // The walk leads from z 44 to 54 and the wall at z 50 stands between. From x 54, pushes of
        // 3 and 8 m lead to about x 51 and 46, both still in front of the wall, so the old path
        // would now go through it.
        foreach (float push in (float[])[3, 8])
        {
            yield return GoTo(54, 44);
            WalkTo(new Vector3(54, Floor, 54));
            yield return Watch.Seconds(0.4);
            Moves.PassiveMove(User.position - Vector3.UnitX * push, forceTime: 0.3f, moveType: 0, easeType: 0);
            float crossedAt = 0;
            // Watches frame by frame until the walk ends or 12 seconds are over, and keeps the
            // last x at which the player was within 0.3 m of the wall's line. An x from 44 to 56
            // means a way through the wall.
            for (double end = Time.Now + 12; _hasArrived == null && Time.Now < end;)
            {
                if (MathF.Abs(User.position.Z - WallZ) < 0.3f)
                    crossedAt = User.position.X;
                yield return null;
            }

            Watch.Check(_hasArrived == true, $"the walk should arrive after a push of {push} m: {User.AIController!.DebugStr()}");
            Watch.Check(crossedAt is > WallEnd or < WallEnd - 12, $"a player who was pushed {push} m should go round the wall, not through it at x {crossedAt}");
        }
    }

    private IEnumerator WalkThroughAWhirlwind()
    {
        yield return GoTo(42, 14);
        var whirlwind = Server.World.Spawn(Me.Scene!, Whirlwind, new Vector3(42, Floor, 22));
        yield return Watch.Require(() => EntityManager.GetInstance().GetEntity(whirlwind.Id) != null, "the whirlwind should come");
        yield return Settle();
        WalkTo(new Vector3(42, Floor, 32));
        yield return Within(10, () => _hasArrived == true, "the walk should lead through the whirlwind");
        // Later walks lead along the same x 42 past z 22, so the whirlwind has to be gone from the
        // client too before they start.
        Server.World.Remove(whirlwind);
        yield return Watch.Require(() => EntityManager.GetInstance().GetEntity(whirlwind.Id) == null, "the whirlwind should go");
    }

    /// <summary>Where the stick is forbidden, it must not hold up the walk either.</summary>
    private IEnumerator BeLedWithAHeldKey()
    {
        yield return GoTo(42, 14);
        var rules = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgSceneSheet>(Training)!.client!;
        // This changes the shared configuration row and not a copy for the test, so it has to be
        // set back below. The key is let go first and two frames pass, so that W is no longer down
        // when the stick counts again.
        rules.is_forbid_joystick_move = true;
        WalkTo(new Vector3(42, Floor, 26));
        Input.FeedKey(Key.W, down: true);
        yield return Within(6, () => _hasArrived != null, "the walk should end");
        Watch.Check(_hasArrived == true, "a held key should not stop a walk where it counts for nothing");
        Input.FeedKey(Key.W, down: false);
        yield return Watch.Frames(2);
        rules.is_forbid_joystick_move = false;

        // Both keys are down before the walk starts, this time with the stick allowed. Forward and
        // back add up to no direction, which must not be taken for a wish to stop.
        Input.FeedKey(Key.W, down: true);
        Input.FeedKey(Key.S, down: true);
        yield return Watch.Frames(2);
        WalkTo(new Vector3(42, Floor, 14));
        yield return Within(6, () => _hasArrived != null, "the way back should end");
        Watch.Check(_hasArrived == true, "nor should two keys that cancel each other");
        Input.FeedKey(Key.W, down: false);
        Input.FeedKey(Key.S, down: false);
        yield return Watch.Frames(2);
    }

    private IEnumerator MountOnALeapingWalk()
    {
        yield return GoTo(42, 14);
        WalkTo(new Vector3(42, Floor, 40));
        User.SetQingGongMoveTypeAndReport(EQingGongType.EQingGong_FindPath1);
        yield return Watch.Seconds(0.3);
        User.SetRiding(Deer, FlyingStage, silence: true, seatId: 0, rideRoleCount: 0);
        Moves.rideSpeed = 8;
        // Asks the server's data, not the client's, so it also shows that the end of the leap was
        // reported. The walk itself must outlive the mounting: _hasArrived is still set by the
        // callback that was given before it.
        yield return Watch.Until(() => Me.Data.qinggong_move_type == EQingGongType.EQingGong_None, "a rider should not leap along the path");
        yield return Within(8, () => _hasArrived == true, "the ride should arrive");
        User.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0);
    }

    /// <summary>The line brings the mount, so neither the scripts nor the server are asked for one. A wall before the end is no matter.</summary>
    private IEnumerator RideALineWithAMount()
    {
        yield return GoTo(78, 60);
        var vehicle = SceneObject.FindComponent<SceneTrafficInfo>()!.GetTrafficObjTemplate(Ferry)!;
        (vehicle.m_TrafficMountId, vehicle.m_TrafficMountStage) = (Deer, FlyingStage);
        var wall = new SceneObject("wall") { Layer = LayerUtils.BuildingLayer };
        // Stands at z 87, across the way to the line's end at z 90. A player who was moved there
        // with collisions would be held up about 3 m short.
        wall.Transform.Position = new Vector3(80, Floor, 87);
        wall.AddComponent<BoxCollider>().Size = new Vector3(20, 10, 0.5f);
        // Wraps the scripts' function in a counter and still calls the old one, so that asking
        // works as before. MountsAsked reads the same local variable from outside.
        Script("""
            local asked = 0
            local mount = CallMethodFromCS.OnUserRideMount
            function CallMethodFromCS.OnUserRideMount() asked = asked + 1; return mount() end
            function MountsAsked() return asked end
            """);
        int flights = Server.Received.Count(FLY_MOD_MSGID.MSGID_FLY_CHANGE_STATE_REQUEST);

        User.StartTrafficMove(Ferry, backward: false, staTime: 0);
        yield return Watch.Require(() => User is { m_InTrafficPath: true, isRealRiding: true }, "the line's mount should carry the player");
        yield return Watch.Seconds(1);
        User.StopTrafficMove(Ferry, setPos: true);
        yield return Watch.Seconds(0.5);
        Watch.Check(Vector3.Distance(User.position, new Vector3(80, Floor, 90)) < 0.3f, $"the player should stand at the line's end, not at {User.position}");
        yield return Watch.Until(() => Vector3.Distance(Me.Position, User.position) < 0.3f, "and the server should know");
        // Adds the calls to the scripts and the flight requests since the ride began. With 2
        // requests before, 2 after and no call, the sum is 0.
        int asked = Util.Invoke<int>("MountsAsked") + Server.Received.Count(FLY_MOD_MSGID.MSGID_FLY_CHANGE_STATE_REQUEST) - flights;
        Watch.Check(asked == 0, $"nobody should be asked for the line's own mount, not {asked} times");
        wall.Destroy();
    }

    /// <summary>The vehicle goes with the scene, and the player stays.</summary>
    private IEnumerator RideThroughAReload()
    {
        yield return GoTo(78, 60);
        User.StartTrafficMove(Ferry, backward: false, staTime: 0);
        yield return Watch.Require(() => User.m_InTrafficPath, "the ferry should take the player along");
        // Kept from before the reload, since the check is for this very model: a new one in its
        // place would not show that the old one survived.
        var model = User.OwnModel;
        SceneResManager.GetInstance().ReloadScene();

        // The old scene still stands for a moment, with a ferry that takes passengers.
        User.StartTrafficMove(Ferry, backward: false, staTime: 1);
        yield return Settle();
        Watch.Check(model.IsAlive() && !User.m_InTraffic, "the player should be left when the ferry goes");
    }

    private IEnumerator BePlacedWhilePushed()
    {
        yield return GoTo(42, 14);
        // With a force time of 20 the push is still running when the new place comes 0.2 seconds
        // later. The second look, a second after the arrival, finds out whether it goes on
        // pulling.
        Moves.PassiveMove(new Vector3(42, Floor, 40), forceTime: 20, moveType: 0, easeType: 0);
        yield return Watch.Seconds(0.2);
        var place = new Vector3(66, Floor, 10);
        Me.Send(MSGID_SCENE_RESET_POSITION_NOTIFY, new PBMsgSceneEntityPositionResetNotify { entity_id = Me.Id, position = WorldEntity.ToMessage(place) });
        yield return Watch.Until(() => Vector3.Distance(User.position, place) < 0.1f, "the player should be put elsewhere");
        yield return Watch.Seconds(1);
        Watch.Check(Vector3.Distance(User.position, place) < 0.1f, $"the push should not take the player back to {User.position}");
        yield return Watch.Until(() => Vector3.Distance(Me.Position, place) < 0.1f, "the server should hear of that place");
    }

    private IEnumerator BePlacedBehindAWall()
    {
        yield return GoTo(50, 20);
        var place = new Vector3(54, Floor, 78);
        Me.Send(MSGID_SCENE_SAME_SCENE_TELEPORT_NOTIFY,
            new PBMsgSceneEntitySameSceneTeleportNotify { entity_id = Me.Id, position = WorldEntity.ToMessage(place), check_jump = true });
        // Waits only for the player to leave z 20, not for the right place, so that one who
        // stopped at the wall fails the check below, which names where it stands. The straight way
        // would cross z 50 at about x 52, within the wall.
        yield return Watch.Until(() => User.position.Z > 21, "the teleport should come");
        yield return Watch.Seconds(0.5);
        Watch.Check(Vector3.Distance(User.position, place) < 0.1f && Vector3.Distance(User.trans!.Position, place) < 0.1f,
            $"one who may fall from there should be at {place} too, not at {User.position}");

        yield return BePlacedAt(new Vector3(50, Floor, 20), "a blow", there => new ChangePosAction { target = Me.Id, targetPos = there }.Action());
        yield return BePlacedAt(place, "a script", there => EntityManagerToLua.ForceSetEntityPosition(Me.Id, there.X, there.Y, there.Z));
    }

    /// <summary>
    /// Puts the player somewhere through the given action and looks half a second later. The two
    /// calls go back and forth between the same places, so both have the wall in between and
    /// neither starts at its goal.
    /// </summary>
    private IEnumerator BePlacedAt(Vector3 place, string by, Action<Vector3> put)
    {
        put(place);
        yield return Watch.Seconds(0.5);
        Watch.Check(Vector3.Distance(User.position, place) < 0.1f, $"{by} should put the player at {place}, not before a wall at {User.position}");
    }

    private IEnumerator BePlacedInDeepWater()
    {
        // The surface is at 9.6, so the player is put at y 8.8, 10.3 and 12.6: once below it, once
        // just above and once well above. GoTo comes first in each round, as the wait for x 79
        // would otherwise be met by the last teleport.
        foreach (float height in (float[])[-0.8f, 0.7f, 3])
        {
            yield return GoTo(66, 10);
            Server.World.Teleport(Me, new Vector3(80, 9.6f + height, 76));
            yield return Watch.Until(() => User.position.X > 79, "the teleport should come");
            yield return Watch.Seconds(1.5);
            Watch.Check(User.m_IsSwim, $"one who is put {height} m above the surface should swim, not stand at {User.position}");
        }

        yield return GoTo(66, 10);
        Server.World.SwitchScene(Me, Training, new Vector3(80, 0, 76));
        yield return Watch.Until(() => User.position.X > 79, "the change of scene should come");
        yield return Watch.Until(() => User.m_IsSwim, "one who arrives there without a known height should swim too");
    }

    private IEnumerator BePlacedUnderTheLand()
    {
        yield return GoTo(66, 10);
        Server.World.Teleport(Me, new Vector3(50, Floor - 6, 24));
        yield return Watch.Until(() => User.position.X < 51, "the teleport should come");
        // Looks at the height of the transform, which is what is drawn in the scene, and allows
        // one second for coming up the 6 m.
        yield return Within(1, () => MathF.Abs(User.trans!.Position.Y - Floor) < 0.1f, "one who is put under the land should stand on it");
    }

    private IEnumerator HoldAKeyThroughAPortal()
    {
        yield return GoTo(66, 10);
        // Pressed once and not fed again after the change of scene, so the walk there can only
        // come from the key's state being kept. The start is measured after a short pause in the
        // new scene.
        Input.FeedKey(Key.W, down: true);
        yield return Watch.Seconds(0.3);
        Server.World.SwitchScene(Me, Town, new Vector3(50, 0, 54));
        yield return StandIn(Town);
        yield return Watch.Seconds(0.3);
        Vector3 start = User.position;
        yield return Watch.Seconds(0.7);
        Watch.Check(Zk_Utils.GetDistance(start, User.position) > 2, "a key that is still held should lead on in the next scene");
        Input.FeedKey(Key.W, down: false);
        yield return Watch.Seconds(0.3);
        Watch.Check(!User.IsJoystaickInput(), "and end when it is let go");
    }

    /// <summary>
    /// Starts a walk whose end is told through _hasArrived. The field is cleared before the call,
    /// so that an answer given at once is not wiped out. An earlier walk should have ended by then,
    /// as its callback writes to the same field.
    /// </summary>
    private void WalkTo(Vector3 goal)
    {
        _hasArrived = null;
        User.AIController!.DoSimpleMoveAction(Training, goal, success => _hasArrived = success);
    }
}
