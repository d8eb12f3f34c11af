/*
 * Takes the sample's camera rig through fixed situations and checks distance, angles and position
 * in each. Build lays out wall, NPC, stairs and kart side by side along x. Play visits them in
 * that order, and the order counts: a part starts from the place and camera state that the last
 * one left, and Restart expects the zoom that ZoomLockAndShake set. WalkTo moves the figure and
 * watches for camera jumps on the way. Preferences go to a temporary folder that TidyUp removes.
 */
using System.Collections;
using System.Numerics;
using Client.Actor;
using Client.Core;
using Client.Presentation;
using Engine;
using Engine.Animation;
using Engine.Assets;
using Engine.Device;
using Engine.Physics;
using Engine.Rendering;
using Sample.Characters;

namespace Watched;

/// <summary>
/// The sample's camera rig follows a figure past a wall, past an NPC and over stairs. Then zoom, lock, shake and the kart view,
/// and a new rig that remembers the zoom.
/// </summary>
public sealed class MainCameraScene : WatchedScene
{
    private const string RigBundle = "prefab/normal/camera_rig.bundle";
    private const float WalkSpeed = 4;
    private const int Steps = 10;
    private const float StepHeight = 0.3f, StepDepth = 0.4f, StairsX = 20;

    /// <summary>
    /// Read when the scene is created, before Build redirects the folder, so TidyUp can put it
    /// back.
    /// </summary>
    private readonly string _homeBefore = Folders.Persistent;
    private readonly string _home = Directory.CreateTempSubdirectory("camera").FullName;
    private CameraControl _camera = null!;
    private Transform _hero = null!, _pivot = null!;
    private CharacterInstance _npc = null!;
    private SkinnedRenderer[] _npcParts = [];
    private Watch _watch = null!;

    public override bool NeedsFewPictures => true;

    public override void Build()
    {
        // Must come before MakeRig, so that the rig finds no zoom stored by an earlier run and
        // PassWall can count on a distance of 7.
        Folders.Persistent = _home;
        LayerNames.Define();
        DelegateUtils.InitAllDevelopDelegates();

        // No scripts run here.
        CameraControl.OnTweenCompleteAction = null;
        CameraControl.OnAngleChangeAction = null;

        Playground.Light(default, Vector3.UnitZ).Owner.DestroyNow();
        Playground.Block("ground", new(-30, -1, -30), new(60, 0, 120), Playground.Grass);
        Playground.Block("wall", new(2, 0, -3.4f), new(6, 5, -3), Playground.Stone);
        for (int z = 6; z < 110; z += 8)
            foreach (int x in (ReadOnlySpan<int>)[-4, 6, 14, 27, 36, 44])
                Playground.Block("post", new(x, 0, z), new(x + 0.4f, 2.5f, z + 0.4f), Playground.Wood);
        for (int i = 0; i < Steps; i++)
        {
            // The blocks are nested and shrink toward z 0. The first is 0.3 high and reaches from
            // -4 to 4, the last is 3 high and reaches from -0.4 to 0.4, so the steps go up and
            // down again.
            float reach = (Steps - i) * StepDepth;
            Playground.Block("step", new(StairsX - 2, 0, -reach), new(StairsX + 2, (i + 1) * StepHeight, reach), Playground.Stone).Owner.Tag = "stairway";
        }

        _hero = Figure.Make("hero", new FigureLook()).Transform;
        _pivot = new SceneObject("pivot", _hero).Transform;
        _pivot.LocalPosition = new Vector3(0, 1.5f, 0);
        MakeNpc(new Vector3(12, 0, -4));
        MakeRig();
    }

    public override IEnumerator Play(Watch watch)
    {
        _watch = watch;
        yield return PassWall();
        yield return PassNpc();
        yield return CrossStairs();
        yield return ZoomLockAndShake();
        yield return Drive();
        yield return Restart();
    }

    public override void TidyUp()
    {
        Folders.Persistent = _homeBefore;
        // The folder that Restart creates lies inside _home and goes with it.
        Directory.Delete(_home, recursive: true);
    }

    private void MakeRig()
    {
        _camera = SampleContent.Open(RigBundle).Load<SceneObject>()!.Copy().GetComponent<CameraControl>()!;
        _camera.targetTrans = _pivot;
        (_camera.mainCamera!.Clear, _camera.mainCamera.Background) = (CameraClear.Color, new Color(0.76f, 0.84f, 0.9f));
    }

    private void MakeNpc(Vector3 place)
    {
        var npc = Figure.Make("npc", FigureLook.Of(3));
        npc.Transform.Position = place;
        npc.Layer = LayerUtils.NpcLayer;
        var body = npc.AddComponent<BoxCollider>();
        (body.Centre, body.Size) = (Vector3.UnitY, new Vector3(1, 2, 1));
        _npc = npc.AddComponent<CharacterInstance>();
        _npcParts = [.. npc.GetComponentsInChildren<SkinnedRenderer>()];
    }

    private IEnumerator PassWall()
    {
        yield return _watch.Frames(2);
        _watch.Check(_camera.GetCurCameraViewDistance() == 7 && _camera.current_distance == 7, "the rig should begin in the state Normal");
        yield return _watch.Picture("open");
        yield return WalkTo(new Vector3(4, 0, 0));
        // The wall's near face is at z -3, so the camera must stop 0.15 to 0.3 before it.
        _watch.Check(_camera.Transform.Position.Z is > -2.85f and < -2.7f, "the camera should stand just in front of the wall");
        yield return _watch.Picture("wall");
        yield return WalkTo(new Vector3(7.5f, 0, 0));
        // The wall ends at x 6. At a speed of 4 the figure left it about 0.4 seconds ago, too
        // short a time to be back at 7.
        _watch.Check(_camera.current_distance is > 3.5f and < 6, "past the wall the distance should grow back gradually");
    }

    private IEnumerator PassNpc()
    {
        // A level view from 5.5 behind puts the camera past the NPC, whose box spans z -4.5 to
        // -3.5 and is 2 high, so it blocks the line to the pivot at 1.5.
        _camera.Lerp2Target(rot_y: 0, rot_x: 0, distance: 5.5f, lerp_time: 0.5f, Ease.InOutQuad, default);
        yield return WalkTo(new Vector3(12, 0, 0));
        yield return _watch.Seconds(0.4);
        _watch.Check(_npc.alpha_val < 0.3f, $"the NPC before the camera should fade, not be at {_npc.alpha_val}");

        // The figure is no assembled actor, so the scene passes the alpha on to its materials.
        Array.ForEach(_npcParts, part => part.Material!.SetFloat("_Alpha", _npc.alpha_val));
        yield return _watch.Picture("npc");
        yield return WalkTo(new Vector3(14, 0, 0));
        _watch.Check(_npc.alpha_val == 1, "the NPC should be whole again");
        Array.ForEach(_npcParts, part => part.Material!.SetFloat("_Alpha", _npc.alpha_val));
    }

    private IEnumerator CrossStairs()
    {
        _hero.Position = new Vector3(StairsX, 0, -6);
        // Takes back the level pitch of PassNpc. The figure and the view jump here, so a frame
        // passes before WalkTo begins to measure.
        _camera.ChangeCameraState("Normal", isSmooth: false);
        yield return null;
        yield return WalkTo(new Vector3(StairsX, 0, -1));
        _watch.Check(_camera.currentAngleX == 16, "on the way up the feet are in sight, so the pitch should stay");
        yield return WalkTo(new Vector3(StairsX, 0, 3));
        // Now the top of the stairs, 3 high at z 0, lies between the camera and the figure, which
        // stands on a step of 0.9.
        _watch.Check(_camera.currentAngleX is > 22 and <= 80, $"on the way down the view should rise over the steps, not be at {_camera.currentAngleX}");
        yield return _watch.Picture("stairs");
    }

    private IEnumerator ZoomLockAndShake()
    {
        _hero.Position = new Vector3(31, 0, 0);
        _camera.ChangeCameraState("Normal", isSmooth: false);
        _camera.PushViewDistance(60);
        yield return _watch.Picture("zoomed");

        _camera.system_lock = true;
        _camera.SetCameraDir(new Vector2(20, 0));
        _watch.Check(_camera is { currentAngleX: 45, currentAngleY: 45, viewDis: 13 }, "the locked view should be the variant's, and take no drag");
        yield return _watch.Picture("locked");
        _camera.system_lock = false;
        _camera.ChangeCameraState("Normal");
        yield return _watch.Seconds(1.1);

        var lens = _camera.mainCamera!.Transform;
        lens.GetComponent<CameraShake>()!.Play([null, new CameraShakeData { range = 0.2f, cycleTime = 0.2f, cycleCount = 2 }]);
        // Inside the first cycle of 0.2. The two cycles take 0.4, so the second look, at about
        // 0.56, comes after the end.
        yield return _watch.Seconds(0.06);
        _watch.Check(lens.LocalPosition.Y > 0.1f, "the camera should shake");
        yield return _watch.Seconds(0.5);
        _watch.Check(lens.LocalPosition == Vector3.Zero, "the camera should come to rest");
    }

    private IEnumerator Drive()
    {
        var kart = Playground.Block("kart", new(39.3f, 0.1f, -1), new(40.7f, 0.6f, 1), new Color(0.7f, 0.25f, 0.2f)).Owner;
        kart.Layer = LayerUtils.UserLayer;
        var body = kart.AddComponent<Body>();
        body.UseGravity = false;
        _hero.SetParent(kart.Transform, keepWorldPlace: false);
        _hero.LocalPosition = Vector3.Zero;
        _camera.StartKartCameraFollow(body);
        // Turned away on purpose, as the kart drives along z: the view has to swing back by itself
        // to pass.
        _camera.currentAngleY = 50;
        body.Velocity = new Vector3(0, 0, 25);
        yield return _watch.Seconds(2);
        _watch.Check(_camera is { fieldOfView: > 67, currentAngleY: < 3 }, "at full speed the view should be wide and behind the kart");
        yield return _watch.Picture("kart");
        body.Velocity = Vector3.Zero;
        _camera.StopKartCameraFollow();
    }

    private IEnumerator Restart()
    {
        var before = _camera.camera_parameters;
        _camera.Owner.DestroyNow();
        // Without this the new rig could get the same loaded assets, with the zoom still in
        // memory. The check on camera_parameters confirms that they are new.
        Bundle.CloseAll(withAssets: true);

        // In a new folder only what has reached the disk is remembered.
        const string Stored = "preferences.json";
        string nextHome = Directory.CreateDirectory(Path.Combine(_home, "restarted")).FullName;
        File.Copy(Path.Combine(_home, Stored), Path.Combine(nextHome, Stored));
        Folders.Persistent = nextHome;
        MakeRig();
        yield return null;
        _watch.Check(_camera.camera_parameters != before && _camera.viewDis == 4, "a new rig should begin at the distance that the player zoomed to");
    }

    /// <summary>Walks over whatever lies on the way. Apart from a wall's pull, the camera must move no faster than the figure and the recovery allow.</summary>
    private IEnumerator WalkTo(Vector3 goal)
    {
        var animator = _hero.GetComponent<Animator>()!;
        animator.CrossFadeSeconds("Run", 0.15f);
        _hero.Forward = (goal - _hero.Position).WithY(0);
        // Compared exactly, which relies on MoveTowards landing on the goal with its last step.
        // Goals have y 0, like the position passed in, so the whole step goes along the ground.
        while (_hero.Position.XZ() != goal.XZ())
        {
            var next = Vectors.MoveTowards(_hero.Position.WithY(0), goal, WalkSpeed * Time.Delta);
            // Cast down from 10, well above the stairs, and only onto the default layer, so NPC
            // and kart don't count as ground. With nothing hit the ground is 0.
            float ground = Cast.Ray(next.WithY(10), -Vector3.UnitY, out var hit, layers: 1 << LayerUtils.DefaultLayer) ? hit.Point.Y : 0;
            _hero.Position = next.WithY(ground);
            // Taken after the figure has moved and before the frame in which the rig follows, so
            // the check below compares one frame of camera movement.
            var (place, distance) = (_camera.Transform.Position, _camera.current_distance);
            yield return null;
            bool pulledIn = _camera.current_distance < distance;
            _watch.Check(pulledIn || Vector3.Distance(place, _camera.Transform.Position) < 1, "the camera should not jump");
        }
        animator.CrossFadeSeconds("Stand", 0.15f);
        yield return null;
    }
}
