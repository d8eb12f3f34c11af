using System.Collections;
using System.Numerics;
using Engine;
using Engine.Physics;
using Engine.Rendering;

namespace Watched;

/// <summary>
/// A capsule that walks the way the game's own character does, with a fixed step down in each frame. Three lamps beside
/// it show what the last step ran into, and moving ground takes it along.
/// </summary>
public sealed class CourseWalker : Component
{
    public const string MovingGround = "MobileGround";

    private const float Down = -0.32f;

    private readonly (CollisionFlags Flag, Material Lamp, Color On)[] _lamps = new (CollisionFlags, Material, Color)[3];
    private CharacterController _controller = null!;

    public CollisionFlags Flags { get; private set; }

    /// <summary>Everything that was run into since this was cleared.</summary>
    public CollisionFlags Seen { get; set; }

    /// <summary>Metres a second along x.</summary>
    public float Speed { get; set; }

    /// <summary>Metres left to rise.</summary>
    public float Jump { get; set; }

    public static CourseWalker Make(Vector3 place)
    {
        var o = new SceneObject("walker");
        o.Transform.Position = place;
        var controller = o.AddComponent<CharacterController>();
        controller.Radius = 0.35f;
        controller.Height = 1.8f;
        controller.Centre = new Vector3(0, 0.9f, 0);
        controller.SkinWidth = 0.02f;
        controller.SlopeLimit = 60;
        controller.StepHeight = 0.95f;
        Playground.Shape("body", Playground.Capsule(0.35f, 1.8f), new Vector3(0, 0.9f, 0), new Color(0.85f, 0.82f, 0.74f), o.Transform);
        return o.AddComponent<CourseWalker>();
    }

    protected override void OnCreated()
    {
        _controller = GetComponent<CharacterController>()!;
        _lamps[0] = (CollisionFlags.Above, MakeLamp(2.6f), new Color(1, 0.75f, 0.1f));
        _lamps[1] = (CollisionFlags.Sides, MakeLamp(2.3f), new Color(0.95f, 0.2f, 0.15f));
        _lamps[2] = (CollisionFlags.Below, MakeLamp(2.0f), new Color(0.2f, 0.8f, 0.3f));
    }

    private Material MakeLamp(float height) =>
        Playground.Shape("lamp", MeshShapes.Box(new Vector3(0.5f, 0.22f, 0.1f)), new Vector3(0, height, -0.2f), Color.Black, Transform).Material!;

    protected override void OnUpdate()
    {
        float rise = MathF.Min(Jump, 6 * Time.Delta);
        Jump -= rise;
        Flags = _controller.Move(new Vector3(Speed * Time.Delta, rise > 0 ? rise : Down, 0));
        Seen |= Flags;
        if ((Flags & CollisionFlags.Above) != 0)
            Jump = 0;

        foreach (var (flag, lamp, on) in _lamps)
            lamp.Color = (Flags & flag) != 0 ? on : new Color(0.15f, 0.15f, 0.17f);
        RideAlong();
    }

    private void RideAlong()
    {
        bool onGround = Cast.Ray(Transform.Position + new Vector3(0, 0.5f, 0), -Vector3.UnitY, out CastHit hit, 0.8f, ~(1 << Owner.Layer), TriggerRule.Ignore);
        Transform.Parent = onGround && hit.Tag == MovingGround ? hit.Transform : null;
    }

    /// <summary>Walks to a place along x, or gives up when it can't get there.</summary>
    public IEnumerator WalkTo(float x, float speed = 3)
    {
        Seen = CollisionFlags.None;
        Speed = MathF.CopySign(speed, x - Transform.Position.X);
        for (int frame = 0; frame < 60 * 6 && (x - Transform.Position.X) * Speed > 0; frame++)
            yield return null;
        Speed = 0;
        yield return null;
    }
}
