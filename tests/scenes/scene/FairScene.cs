using System.Collections;
using System.Numerics;
using Client.Core;
using Client.Presentation;
using Client.Scene;
using Engine;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;
using PBProto;
using Sample.Characters;
using Solen.Common;

namespace Watched;

/// <summary>A visitor tries everything on the fairground: each kind of trigger, door, doves, gallery, watch post, wall, raft, barrels and elevator.</summary>
public sealed class FairScene : ClientScene
{
    private const int Fairground = 1010;

    private Transform _visitor = null!;

    public override double FrameTime => 1 / 30.0;

    protected override IEnumerator Steps()
    {
        yield return Arrive();
        yield return StepOnPads();
        yield return OpenDoorAndStartleDoves();
        yield return Shoot();
        yield return PassWatchPostAndWall();
        yield return RideRaft();
        yield return KnockBarrelsOver();
    }

    private IEnumerator Arrive()
    {
        yield return EnterWorld(Fairground);

        // A figure on the player's layer, which can be put anywhere at once.
        var visitor = Figure.Make("Visitor", FigureLook.Of(1));
        visitor.Layer = LayerUtils.UserLayer;
        visitor.AddComponent<SphereCollider>().Centre = new Vector3(0, 0.5f, 0);
        _visitor = visitor.Transform;
        var pivot = new SceneObject("Pivot", _visitor).Transform;
        pivot.LocalPosition = new Vector3(0, 1.7f, 0);
        CameraControl.instance!.targetTrans = pivot;
    }

    private static SceneObject Placed(string path) => SceneObject.Find("NodeLevelInfo")!.Transform.Find("Low/" + path)!.Owner;

    private IEnumerator GoTo(string path, float before = 0, double stay = 0.3)
    {
        _visitor.Position = Placed(path).Transform.Position - new Vector3(0, 0, before);
        yield return Watch.Seconds(stay);
    }

    private IEnumerator StepOnPads()
    {
        yield return GoTo("Triggers/Show");
        Watch.Check(Placed("Triggers/Show/Stand").IsActive, "the first pad should show its stand");
        yield return GoTo("Triggers/Hide");
        Watch.Check(!Placed("Triggers/Show/Stand").IsActive && !Placed("Triggers/Hide/Stand").IsActive, "both stands should be hidden");
        yield return GoTo("Triggers/Spin");
        Watch.Check(Placed("Triggers/Spin/Stand/Top").Transform.LocalEulerAngles.Y > 10, "the vane should spin");

        var dancer = Placed("Triggers/Dance/Stand").GetComponent<Animator>()!;
        yield return GoTo("Triggers/Dance");
        Watch.Check(dancer.GetState(0).IsName("hop"), "the dance should begin with a hop");
        yield return Watch.Seconds(0.8);
        Watch.Check(dancer.GetState(0).IsName("spin"), "the dance should go on with a spin");
        yield return Watch.Picture("pads");

        var camera = CameraControl.instance!;
        string before = camera.GetCurCameraStateName();
        yield return GoTo("Triggers/Look");
        Watch.Check(camera.GetCurCameraStateName() == "Fly" && dancer.GetState(0).IsName("rest"), "the camera should change and the dance end");
        yield return GoTo("Triggers/Sparkle");
        Watch.Check(camera.GetCurCameraStateName() == before, "the camera should come back");
        yield return Settle();
        yield return Watch.Seconds(0.4);
        Vector3 pad = Placed("Triggers/Sparkle").Transform.Position;
        Watch.Check(SceneObject.FindComponents<FxInstance>().Exists(fx => fx.rootTrans.Position == pad), "an effect should play on the pad");
        yield return Watch.Picture("sparkle");
        yield return GoTo("Triggers/Report");
        yield return GoTo("Triggers/Report", before: 3);
        yield return Watch.Until(() => Reports() is ["scenetrigger_in fair_pad", "scenetrigger_out fair_pad"], "the server should hear of the last pad");
    }

    private List<string> Reports()
        => Server.Received.Of<PBMsgSceneSetVarRequest>(SCENE_MOD_MSGID.MSGID_SCENE_SET_VAR_REQUEST).ConvertAll(report => $"{report.key} {report.value}");

    private IEnumerator OpenDoorAndStartleDoves()
    {
        yield return GoTo("Door", before: 3);
        var door = SceneInteractInfo.GetSceneInteractObj(SceneInteractInfo.GetInteractObjID(Placed("Door").Transform.Position))!;
        door.PlayStateAnim(1);
        Watch.Check(!door.m_Collider!.Enabled, "a swinging door should catch nobody");
        yield return Watch.Seconds(0.8);
        Watch.Check(door.m_Collider.Enabled && Placed("Door/Hinge").Transform.Right.Z > 0.9f, "the door should stand open");
        yield return Watch.Picture("door");

        yield return GoTo("Doves", before: 3.5f, stay: 2.5);
        var doves = Placed("Doves").GetComponentsInChildren<FlyAIObject>();
        Watch.Check(doves.Count == 6, "six doves should sit there");
        yield return GoTo("Doves", before: 2, stay: 0.6);
        Watch.Check(doves.TrueForAll(dove => dove.Transform.Position.Y > 0.4f), "the doves should take off");
        yield return Watch.Picture("doves");
    }

    private IEnumerator Shoot()
    {
        yield return GoTo("Gallery", before: 1);
        var gallery = SceneObjShoot.GetShootGameById(1)!;
        Vector3 target = Placed("Gallery/Target").Transform.Position;
        gallery.Shoot(target);
        var shot = gallery.Owner.GetComponentInChildren<SceneObjShootItem>()!;
        yield return Watch.Seconds(0.2);
        yield return Watch.Picture("gallery");
        yield return Watch.Until(() => shot.m_Die, "the shot should end");
        Watch.Check(Vector3.Distance(shot.m_CurPos, target) < 1, "the shot should end at the target");
    }

    private IEnumerator PassWatchPostAndWall()
    {
        yield return GoTo("WatchPost", before: 1, stay: 0.6);
        yield return Watch.Picture("view-cone");
        var cone = Placed("WatchPost/Sight").GetComponent<ViewCone>()!;
        foreach (var (x, z, isSeen) in ((float, float, bool)[])[(-1, 4, true), (1.5f, 5.2f, false), (-4, 1, false), (0, 8, false)])
        {
            User.ForceResetPostion(cone.Transform.Position + new Vector3(x, 0, z), 0, speed: 0, isInitAngle: false, checkJump: false);
            yield return Watch.Frames(2);
            Watch.Check(cone.m_InArea == isSeen, $"the watch post should {(isSeen ? "see" : "miss")} a player at {x}, {z}");
        }

        yield return GoTo("ScreenWall", before: -1.5f, stay: 0.6);
        Watch.Check(Placed("ScreenWall/Wall").GetComponent<MeshRenderer>()!.Material!.Color.A < 0.31f, "the wall before the visitor should fade");
        yield return Watch.Picture("wall");
    }

    private IEnumerator RideRaft()
    {
        List<(int Node, bool IsEnd)> passed = [];
        var raft = SceneTrafficInfo.GetSceneTrafficObj(1)!;
        _visitor.SetParent(raft.m_MoveParent, keepWorldPlace: false);
        _visitor.LocalPosition = Vector3.Zero;
        raft.StartTrafficMove(1, syncTime: 0, backward: false, moveSpeed: 2, (_, node, isEnd, _) => passed.Add((node, isEnd)), loop: false);
        yield return Watch.Seconds(0.8);
        yield return Watch.Picture("raft");
        yield return Watch.Seconds(1.5);
        Watch.Check(passed is [(0, false), (1, false), (2, true)], "the raft should call at each waypoint");
        Watch.Check(Vector3.Distance(_visitor.Position, raft.m_Link2!.Position) < 1, "the raft should carry the visitor to its end");
        _visitor.SetParent(null, keepWorldPlace: true);
    }

    private IEnumerator KnockBarrelsOver()
    {
        // The visitor counts as a kart at full speed.
        SceneObjCollision.isTrggerCollision += (out speed) => (speed = 11) > 0;
        yield return GoTo("Barrel1", before: 2);
        yield return GoTo("Barrel1", before: 0.6f, stay: 0.4);
        Watch.Check(Placed("Barrel1").Transform.Position is { Y: > 1, Z: > 40 }, "the barrel should fly");
        yield return Watch.Picture("barrels");

        yield return GoTo("Elevator", before: 2.5f);
        yield return Watch.Until(() => SceneElevator.GetElevatorState(1, up: true, out _) == 3, "the elevator should report the top");
        Watch.Check(Placed("Elevator/Platform").Transform.Position.Y > 5.9f, "the platform should be at the top");
        Watch.Check(!Placed("Barrel1").IsActive, "the barrel should be gone");
        yield return Watch.Picture("elevator");
    }
}
