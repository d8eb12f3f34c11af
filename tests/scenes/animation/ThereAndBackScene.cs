/*
 * Checks that a clip and a tween can both be run to their end and back again. Build makes a door
 * that hangs from a hinge object and a bolt that lies across its edge. Play draws the bolt, opens
 * the door, shuts it and puts the bolt back, each step waiting for the one before.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Watched;

/// <summary>A door is opened by a clip and a bolt is drawn by a tween; both are then played backwards.</summary>
public sealed class ThereAndBackScene : WatchedScene
{
    private ClipPlayer _door = null!;
    private TweenAnimation _bolt = null!;

    public override void Build()
    {
        Studio.Make(new Vector3(1.4f, 1.9f, 5.2f), new Vector3(0.3f, 1, 0));
        var hinge = new SceneObject("door");
        hinge.Transform.Position = new Vector3(-0.5f, 0, 0);
        // The leaf is 1 wide and its centre lies 0.5 from the hinge, so its edge is on the hinge
        // and turning the hinge swings it like a door.
        AddBox("leaf", hinge.Transform, new Vector3(0.5f, 1, 0), new Vector3(1, 2, 0.08f), new Color(0.55f, 0.34f, 0.2f));
        AddBox("handle", hinge.Transform, new Vector3(0.88f, 1, 0.09f), new Vector3(0.14f, 0.05f, 0.08f), new Color(0.95f, 0.8f, 0.4f));
        AddBox("left post", null, new Vector3(-0.6f, 1.05f, 0), new Vector3(0.2f, 2.1f, 0.2f), new Color(0.75f, 0.74f, 0.7f));
        AddBox("right post", null, new Vector3(0.62f, 1.05f, 0), new Vector3(0.2f, 2.1f, 0.2f), new Color(0.75f, 0.74f, 0.7f));

        var swing = new AnimationClip("swing");
        swing.SetCurve("", "localEulerAngles.y", Curve.EaseInOut(0, 0, 1, -105));
        _door = hinge.AddComponent<ClipPlayer>();
        _door.DefaultClip = swing;

        var bolt = AddBox("bolt", null, new Vector3(0.62f, 1.3f, 0.14f), new Vector3(0.5f, 0.09f, 0.07f), new Color(0.4f, 0.44f, 0.5f));
        _bolt = bolt.AddComponent<TweenAnimation>();
        (_bolt.Id, _bolt.Duration, _bolt.Ease, _bolt.EndValue) = ("open", 0.6f, Ease.OutBounce, new Vector3(1.02f, 1.3f, 0.14f));
    }

    /// <summary>
    /// The place counts from the parent, or from the world when there is none. The size goes into
    /// the mesh, so the object's scale stays untouched.
    /// </summary>
    private static SceneObject AddBox(string name, Transform? parent, Vector3 place, Vector3 size, Color color)
    {
        var box = new SceneObject(name, parent);
        box.Transform.LocalPosition = place;
        var shown = box.AddComponent<MeshRenderer>();
        shown.Mesh = MeshShapes.Box(size);
        shown.SharedMaterial = new Material("World/Lit") { Color = color };
        return box;
    }

    public override IEnumerator Play(Watch watch)
    {
        int drawn = 0;
        // Added before the restart, so that the completion awaited below is counted.
        _bolt.WhenCompleted.Add(() => drawn++);
        TweenComponent.RestartAll("open");
        yield return new WaitUntil(() => drawn == 1);
        _door.Play();
        yield return new WaitUntil(() => !_door.IsPlaying);
        yield return watch.Picture("open");
        // The clip ends at -105 degrees, which reads back as 360 - 105 = 255.
        watch.Check(MathF.Abs(_door.Transform.LocalEulerAngles.Y - 255) < 0.1f, "the clip ends at its end");

        // At twice the speed backwards, the clip of one second takes half a second.
        _door["swing"]!.Speed = -2;
        _door.Play();
        yield return new WaitUntil(() => !_door.IsPlaying);
        _bolt.PlayBackwards();
        // A little longer than the tween's 0.6 seconds, as no callback tells of its end when it
        // runs backwards.
        yield return watch.Seconds(0.7);
        yield return watch.Picture("shut");
        watch.Check(_door.Transform.LocalRotation.IsCloseTo(Quaternion.Identity), "the clip ends at its start when it runs backwards");
        watch.Check(_bolt.Transform.Position.IsCloseTo(new Vector3(0.62f, 1.3f, 0.14f)) && drawn == 1, "the tween is back and tells of completion only forwards");
    }
}
