/*
 * Sends the player to goals on foot, by elevator and in flight, and checks both the path chosen
 * and the arrival. WalkTo starts a move whose callback writes _hasArrived, and Arrive waits for
 * that result. Drop puts an item into the world and remembers it in _drop. The stages build on
 * each other: PressKey starts where Click ended, the drop settings made in PassDrops stay in force
 * for the elevator ride, and LeaveTwoFloors needs the player still flying.
 */
using System.Collections;
using System.Numerics;
using Client.Combat;
using Client.Core;
using Client.Entity;
using Client.Movement;
using Engine;
using Engine.Physics;
using Engine.Rendering;
using Engine.Window;
using PBProto;
using Sample.Server;

namespace Watched;

/// <summary>The player finds its own way on the training ground: round the wall, past drops, up the elevator and through the air.</summary>
public sealed class WaysScene : TrainingGroundScene
{
    private const int Deer = 1, FlyingStage = 2, Pouch = 1;

    /// <summary>
    /// Null while a walk is under way, then true or false as its callback reports.
    /// </summary>
    private bool? _hasArrived;
    /// <summary>
    /// The drop spawned last, which RideElevator removes by this reference; each call of Drop
    /// replaces it.
    /// </summary>
    private WorldEntity? _drop;

    private static AIController Actions => User.AIController!;

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        yield return Click();
        yield return PressKey();
        yield return PassDrops();
        yield return RideElevator();
        yield return Fly();
    }

    private IEnumerator Click()
    {
        yield return GoTo(54, 46);
        var goal = new Vector3(55, Floor, 53);
        Vector2 onScreen = Camera.Main!.WorldToScreen(goal).XY();
        Input.FeedMouseButton(0, down: true, onScreen);
        Input.FeedMouseButton(0, down: false, onScreen);
        yield return Watch.Frames(2);
        // A straight walk has two points, start and goal, so a third one shows that the path
        // bends.
        Watch.Check(Actions.GetAllPaths() is { Length: > 2 }, $"a click behind the wall should start a walk round it: {Actions.DebugStopStr()}");
        yield return Within(3, () => User.position.X > 56 && User.position.Z > 50, "the player should pass the end of the wall");
        yield return Watch.Picture("1-round-the-wall");
        yield return Within(3, () => !User.IsFindingPath(), "the walk should end");
        CheckNear(Zk_Utils.GetDistance(User.position, goal), 0, 0.5f, "the distance to the clicked place");
    }

    private IEnumerator PressKey()
    {
        WalkTo(new Vector3(50, Floor, 30));
        yield return Watch.Seconds(0.3);
        yield return Watch.Hold(Key.W, 0.2);
        // The broken-off walk has to report false through its callback; a result still null would
        // fail here too.
        Watch.Check(_hasArrived == false && !User.IsFindingPath(), "a key should end the walk");
    }

    private IEnumerator PassDrops()
    {
        // Left alone, a drop asks to be picked up after a second, however long its model takes to load.
        Script("function CallMethodFromCS.IsAutoPickValid() return false end");
        PropsManager.GetInstance().itemEntityConfig!.pick_distance_client = 0;
        yield return GoTo(50, 48);
        var onWall = new Vector3(50, Floor + 4.3f, 50);
        var beside = new Vector3(52, Floor, 44);
        yield return Drop(onWall);
        WalkTo(new Vector3(50, Floor, 44));
        // This is read right after WalkTo with no frame between, so it sees the action picked
        // inside that call, before the walk can change it.
        Watch.Check(Actions.curExecuteActionType == (int)EAIActionType.EAIAction_SimpleMove, "a drop on top of the wall should be skipped");
        yield return Arrive(2, "the walk past the drop");

        // Nobody could stand up there, so that the mesh only knows the ground below.
        yield return Drop(new Vector3(48, Floor + 4.3f, 43));
        WalkTo(new Vector3(50, Floor, 46));
        Watch.Check(Actions.curExecuteActionType == (int)EAIActionType.EAIAction_SimpleMove, "a drop high above the ground should be skipped");
        yield return Arrive(2, "the walk below the drop");

        yield return Drop(beside);
        WalkTo(new Vector3(50, Floor, 42));
        // The drop lies 2 m beside the straight line from z 46 to z 42, so fetching it is a real
        // detour. Arrive then allows four seconds instead of two.
        Watch.Check(Actions.curExecuteActionType == (int)EAIActionType.EAIAction_PickDrop, "a drop on the ground should be fetched first");
        yield return Arrive(4, "the walk behind the pick-up");
    }

    private IEnumerator Drop(Vector3 place)
    {
        // The local variable is what Seen captures. It stays tied to this drop even when a later
        // call has put another one into _drop.
        var drop = _drop = Server.World.Spawn(Me.Scene!, new PBEntityData
        {
            entity_type = (uint)EEntityType.DropItem, pos = WorldEntity.ToMessage(place),
            item_entity = new PBItemEntity { item_info = new PBItemInfo { tpl_id = Pouch } },
        });
        DropItemEntity? Seen() => EntityManager.GetInstance().GetEntity<DropItemEntity>(drop.Id);
        yield return Watch.Require(() => Seen() != null, "the drop should come");
        Seen()!.CreateDrop(place, npcEntity: null, index: 0, isPlayDrop: false);
        // Returning only now means that a walk started by the caller is planned with the drop
        // already on offer.
        yield return Watch.Require(() => User.GetValidPickItemEntity() == Seen(), "the drop should be free to take");
    }

    private IEnumerator RideElevator()
    {
        yield return GoTo(40, 80, yaw: 270);
        // A drop beside the way, that is free to take only when the ride is planned already.
        UserTargetMgr.GetInstance().SetPausePick(true);
        // The drop lies about 4.5 m from the player's start (2 m along x, 4 m along z), well
        // within this distance of 12.
        PropsManager.GetInstance().itemEntityConfig!.pick_distance = 12;
        yield return Drop(new Vector3(42, Floor, 76));
        WalkTo(new Vector3(26, Floor + 6, 80));
        yield return Within(3, User.elevatorModule.IsElevator, "the path should wait for the elevator");
        // Picking is allowed again only once the player waits for the elevator, so the open drop
        // tempts it in the middle of a planned ride. The checks that follow hold only if it rides
        // on regardless.
        UserTargetMgr.GetInstance().SetPausePick(false);
        yield return Within(20, () => User.position.Y > Floor + 3, "the elevator should lift the player");
        yield return Watch.Picture("2-elevator");
        yield return Within(8, () => Vector3.Distance(User.position, new Vector3(26, Floor + 6, 80)) < 0.3f, "the walk should go on upstairs");
        // The drop has to be gone before the way back is planned, or the player might fetch it
        // instead of riding down.
        Server.World.Remove(_drop!);
        yield return Watch.Require(() => User.GetValidPickItemEntity() == null, "the drop should go");

        WalkTo(new Vector3(40, Floor, 80));
        yield return Within(28, () => Vector3.Distance(User.position, new Vector3(40, Floor, 80)) < 0.3f, "the elevator should take the player down again");
    }

    private IEnumerator Fly()
    {
        yield return GoTo(50, 42);
        User.SetRiding(Deer, FlyingStage, silence: true, seatId: 0, rideRoleCount: 0);
        yield return Watch.Require(() => User.isRealRiding, "the player should mount");
        Moves.rideSpeed = 8;
        User.SetFlyStatus(EFlyStateType.EFlyState_Fly, markServer: true);
        yield return Within(3, () => !Moves.m_FlyingUp, "the climb should end");
        WalkTo(new Vector3(50, Floor + 6, 44));
        yield return Arrive(6, "the flight to the height of the wall");
        WalkTo(new Vector3(50, Floor + 6, 56));
        // Two points are just the start and the goal, with no corner between them.
        Watch.Check(Actions.GetAllPaths() is { Length: 2 }, "a goal in sight should be flown at straight");
        yield return Within(3, () => User.position.Z > 45, "the flyer should reach the wall");
        yield return Watch.Picture("3-over-the-wall");
        yield return Arrive(3, "the flight over the wall");

        // Deep in the earth, where no way leads. The server names a place above it.
        WalkTo(new Vector3(50, Floor - 8, 58));
        // No frame has passed since WalkTo, so the failure must have been reported inside the
        // call. The path that the server's answer starts comes later and is waited for below.
        Watch.Check(_hasArrived == false, "a goal under the ground should fail");
        yield return Watch.Require(User.IsFindingPath, "the server's answer should start another path");
        // The second goal replaces the first before an answer to the first can be handled. Were
        // that answer still obeyed, the player would head for z 58, which the check of z 47 below
        // would show.
        WalkTo(new Vector3(50, Floor - 8, 58));
        WalkTo(new Vector3(50, Floor, 47));
        Watch.Check(Actions.IsFlyUp(), "the way to a hidden goal should begin on the ground below");
        yield return Arrive(10, "the way back round the wall");
        CheckNear(User.position.Z, 47, 0.5f, "where a late answer to the goal before should not have changed the way");
        yield return LeaveTwoFloors();
    }

    /// <summary>Neither the flight plane above nor the ground below can be seen from there, only from beside it.</summary>
    private IEnumerator LeaveTwoFloors()
    {
        WalkTo(new Vector3(50, Floor + 4, 42));
        yield return Arrive(6, "the climb");
        var floors = new SceneObject("floors") { Layer = LayerUtils.BuildingLayer };
        floors.Transform.Position = User.position;
        // The heights are relative to the player. At about Floor + 4 it gets one slab 1 m below
        // and one 4 m above, each 4 m square, so the nearest edge is about 2 m away to the side.
        foreach (int height in (int[])[-1, 4])
        {
            var floor = floors.AddComponent<BoxCollider>();
            (floor.Centre, floor.Size) = (new Vector3(0, height, 0), new Vector3(4, 0.2f, 4));
        }
        yield return Watch.Frames(2);
        WalkTo(new Vector3(50, Floor, 56));
        // More than three points leave room for a first stretch out from between the slabs as well
        // as the bend round the wall.
        Watch.Check(!Actions.IsFlyUp() && Actions.GetAllPaths() is { Length: > 3 }, "the way should begin beside the floors");
        yield return Watch.Picture("4-between-two-floors");
        yield return Arrive(10, "the way out and round the wall");
        floors.Destroy();
    }

    private void WalkTo(Vector3 goal)
    {
        // The reset has to come before the call, because the callback can run inside it, as it
        // does for a goal under the ground. Done afterwards, it would wipe out the result and
        // Arrive would wait in vain.
        _hasArrived = null;
        Actions.DoSimpleMoveAction(Training, goal, success => _hasArrived = success);
    }

    private IEnumerator Arrive(double seconds, string what)
    {
        // Either outcome ends the wait, so a failed walk is reported at once with the controller's
        // own state instead of running into the time limit.
        yield return Within(seconds, () => _hasArrived != null, $"{what} should end");
        Watch.Check(_hasArrived == true, $"{what} should arrive: {Actions.DebugStr()} {Actions.DebugStopStr()}");
    }
}
