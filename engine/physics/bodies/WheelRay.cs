using System.Numerics;

namespace Engine.Physics;

/// <summary>The grip of a tyre: how hard it holds at a slip (metres a second), at its best and when it slides.</summary>
public record struct WheelFriction(float BestSlip, float BestValue, float SlidingSlip, float SlidingValue, float Stiffness)
{
    public static readonly WheelFriction Default = new(0.4f, 1, 0.8f, 0.5f, 1);

    public readonly float At(float slip)
    {
        slip = MathF.Abs(slip);
        if (slip <= BestSlip)
            return Stiffness * BestValue * (BestSlip > 0 ? slip / BestSlip : 1);
        float sliding = SlidingSlip > BestSlip ? Math.Clamp((slip - BestSlip) / (SlidingSlip - BestSlip), 0, 1) : 1;
        return Stiffness * (BestValue + (SlidingValue - BestValue) * sliding);
    }
}

/// <summary>The spring that carries a wheel.</summary>
/// <param name="Target">Where the wheel rests without load: 0 all the way in, 1 all the way out.</param>
public record struct WheelSpring(float Spring, float Damper, float Target)
{
    public static readonly WheelSpring Default = new(35000, 4500, 0.5f);
}

/// <summary>
/// A wheel as a ray: it looks for ground below, carries the body above it on a spring and holds it against sliding sideways.
/// </summary>
public sealed class WheelRay : Component
{
    /// <summary>How much the ground must face upwards. On anything steeper a wheel would climb.</summary>
    private const float SteepestGround = 0.3f;

    [Authored] private float _mass = 20;
    [Authored] private float _radius = 0.5f;
    [Authored] private float _dampingRate = 0.25f;
    [Authored] private float _suspensionDistance = 0.3f;
    [Authored] private float _forcePointDistance;
    [Authored] private Vector3 _centre;

    public float Mass { get => _mass; set => _mass = value; }
    public float Radius { get => _radius; set => _radius = value; }

    /// <summary>How much the turning wheel slows the vehicle, in newtons for each metre a second.</summary>
    public float DampingRate { get => _dampingRate; set => _dampingRate = value; }

    /// <summary>How far the wheel can sink from its place on the vehicle.</summary>
    public float SuspensionDistance { get => _suspensionDistance; set => _suspensionDistance = value; }

    /// <summary>How far above the ground its forces take hold of the body; higher keeps the body from leaning.</summary>
    public float ForcePointDistance { get => _forcePointDistance; set => _forcePointDistance = value; }
    public Vector3 Centre { get => _centre; set => _centre = value; }
    public WheelSpring Suspension { get; set; } = WheelSpring.Default;
    public WheelFriction ForwardFriction { get; set; } = WheelFriction.Default;
    public WheelFriction SidewaysFriction { get; set; } = WheelFriction.Default;

    public bool IsGrounded { get; private set; }

    /// <summary>What the wheel stands on; only good while it is grounded.</summary>
    public CastHit Ground { get; private set; }

    protected internal override void OnEnabled() => Bodies.Add(this);

    protected internal override void OnDisabled()
    {
        Bodies.Remove(this);
        IsGrounded = false;
    }

    /// <summary>Looks for the ground and pushes the body for one step.</summary>
    internal void BeforeStep(float seconds)
    {
        Body? body = Owner.GetComponentInParent<Body>();
        Vector3 top = Transform.TransformPoint(_centre), up = Transform.Up;
        float reach = _suspensionDistance + _radius;
        IsGrounded = Cast.RayPast(body, top, -up, reach, out CastHit hit) && hit.Normal.Y > SteepestGround;
        Ground = hit;
        if (!IsGrounded || !body.IsAlive() || body.IsKinematic || body.Simulated == null)
            return;

        Vector3 speed = body.VelocityAt(hit.Point);
        float sunk = reach - hit.Distance - (1 - Suspension.Target) * _suspensionDistance;
        float load = MathF.Max(Suspension.Spring * sunk - Suspension.Damper * Vector3.Dot(speed, up), 0);

        Vector3 forward = Vectors.ProjectOnPlane(Transform.Forward, hit.Normal).Normalized(), right = Vector3.Cross(hit.Normal, forward);
        float sideSpeed = Vector3.Dot(speed, right), forwardSpeed = Vector3.Dot(speed, forward);

        // Grip can stop the body within a step, but not throw it back.
        float stopping = body.Mass / seconds / 4;
        float side = MathF.Min(load * SidewaysFriction.At(sideSpeed), MathF.Abs(sideSpeed) * stopping);
        float rolling = MathF.Min(_dampingRate * MathF.Abs(forwardSpeed), load * ForwardFriction.At(forwardSpeed));
        Vector3 force = up * load - right * MathF.CopySign(side, sideSpeed) - forward * MathF.CopySign(rolling, forwardSpeed);
        body.Push(force, hit.Point + up * _forcePointDistance);
    }
}
