using System.Numerics;

namespace Engine.Physics;

/// <summary>
/// The grip of a tyre, depending on its slip in metres per second. The grip has its maximum at BestSlip. From SlidingSlip on, the tyre slides and the
/// grip stays at SlidingValue.
/// </summary>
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

/// <summary>The suspension spring of a wheel.</summary>
/// <param name="Target">The rest position of the wheel without load, from 0 for completely compressed to 1 for completely extended.</param>
public record struct WheelSpring(float Spring, float Damper, float Target)
{
    public static readonly WheelSpring Default = new(35000, 4500, 0.5f);
}

/// <summary>
/// A wheel of a vehicle. It finds the ground with a ray, carries the body above it on a spring, and prevents it from sliding sideways.
/// </summary>
public sealed class WheelRay : Component
{
    /// <summary>The smallest vertical component of the ground's normal. On steeper ground, a wheel would climb up walls.</summary>
    private const float SteepestGround = 0.3f;

    [Authored] private float _mass = 20;
    [Authored] private float _radius = 0.5f;
    [Authored] private float _dampingRate = 0.25f;
    [Authored] private float _suspensionDistance = 0.3f;
    [Authored] private float _forcePointDistance;
    [Authored] private Vector3 _centre;

    public float Mass { get => _mass; set => _mass = value; }
    public float Radius { get => _radius; set => _radius = value; }

    /// <summary>How much the rolling wheel slows the vehicle down, in newtons per metre per second.</summary>
    public float DampingRate { get => _dampingRate; set => _dampingRate = value; }

    /// <summary>How far the wheel can move down from its position on the vehicle.</summary>
    public float SuspensionDistance { get => _suspensionDistance; set => _suspensionDistance = value; }

    /// <summary>The height above the ground at which the wheel's forces act on the body. A higher value makes the body lean less.</summary>
    public float ForcePointDistance { get => _forcePointDistance; set => _forcePointDistance = value; }
    public Vector3 Centre { get => _centre; set => _centre = value; }
    public WheelSpring Suspension { get; set; } = WheelSpring.Default;
    public WheelFriction ForwardFriction { get; set; } = WheelFriction.Default;
    public WheelFriction SidewaysFriction { get; set; } = WheelFriction.Default;

    public bool IsGrounded { get; private set; }

    /// <summary>The ground under the wheel. Only valid while the wheel is on the ground.</summary>
    public CastHit Ground { get; private set; }

    protected internal override void OnEnabled() => Bodies.Add(this);

    protected internal override void OnDisabled()
    {
        Bodies.Remove(this);
        IsGrounded = false;
    }

    /// <summary>Finds the ground and applies the forces for one step.</summary>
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

        // The force is limited so that it can stop the body within a step, but not push it back.
        float stopping = body.Mass / seconds / 4;
        float side = MathF.Min(load * SidewaysFriction.At(sideSpeed), MathF.Abs(sideSpeed) * stopping);
        float rolling = MathF.Min(_dampingRate * MathF.Abs(forwardSpeed), load * ForwardFriction.At(forwardSpeed));
        Vector3 force = up * load - right * MathF.CopySign(side, sideSpeed) - forward * MathF.CopySign(rolling, forwardSpeed);
        body.Push(force, hit.Point + up * _forcePointDistance);
    }
}
