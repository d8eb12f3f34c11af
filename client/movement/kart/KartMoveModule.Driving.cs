/*
 * Turns the driver's input into velocity, spin and rotation of the kart's body, one step at a
 * time. MoveVehicle leads: Push works out the acceleration and the speed limit, Accelerate applies
 * both, Steer yaws the body and bends its velocity, and ProbeGround and TurnUpright keep it level.
 * The order matters, because Accelerate reads the CurrentMaxSpeed that Push sets, and TurnUpright
 * the reference that ProbeGround smooths. Update must refresh GroundPercent and m_FinalStats
 * first.
 */
using System.Numerics;
using Engine.Physics;

namespace Client.Movement;

// One step of the vehicle: throttle, steering, and staying upright.
public sealed partial class KartMoveModule
{
    private const float k_NullInput = 0.01f;

    /// <summary>Slower than this it stands: physics never leaves a body quite at rest.</summary>
    private const float k_NullSpeed = 0.01f;

    private const float RampPerCurve = 5;

    // For each unit of turning power: radians a second of yaw, and degrees a second by which the velocity turns.
    private const float YawPerTurn = 0.4f;
    private const float VelocityTurnPerTurn = 25;

    /// <summary>Radians a second squared.</summary>
    private const float YawAcceleration = 20;

    /// <summary>
    /// Applied once a step whatever its length, so about 34 steps halve the yaw.
    /// </summary>
    private const float AirYawDamping = 0.98f;

    /// <summary>If a smaller share of its wheels is on the ground, the kart rights itself as in the air.</summary>
    private const float FirmGroundShare = 0.7f;

    private const float UprightAbove = 0.9f;
    private const float GroundReorientationFactor = 10;
    private const float ProbeHeight = 0.1f;
    private const float ProbeLength = 3;

    /// <summary>
    /// Scales how fast the velocity follows the nose: at 0 the kart still yaws but slides on the
    /// way it was going.
    /// </summary>
    public float m_CurrentGrip = 1;
    public float m_DriftTurningPower;

    /// <summary>The slope below the kart as its upward direction, smoothed.</summary>
    private Vector3 m_VerticalReference = Vector3.UnitY;

    private void MoveVehicle(Body body, KartInfo info, KartInputData input, float deltaTime)
    {
        float throttle = (input.Accelerate ? 1 : 0) - (input.Brake ? 1 : 0);
        // A kart at rest counts as rolling forward; otherwise the jitter of physics could switch
        // it to the backward case, where the top speed is 0.
        bool rollsForward = Vector3.Dot(body.Velocity, ForwardOf(body)) > -k_NullSpeed;
        float turningPower = IsDrifting ? m_DriftTurningPower : m_FinalStats.Steer * input.Turn;

        Vector3 push = Push(body, input, throttle, turningPower, rollsForward);
        // With no wheel down and no collision there is nothing to push against. Push runs all the
        // same, because it sets CurrentMaxSpeed.
        Accelerate(body, info.HasCollision || GroundPercent > 0 ? push : Vector3.Zero, throttle, deltaTime);
        if (GroundPercent > 0)
            Steer(body, turningPower, rollsForward, throttle, deltaTime);

        ProbeGround(body, info, deltaTime);
        ValidPosition = !info.HasCollision && GroundPercent > FirmGroundShare && m_VerticalReference.Y > UprightAbove;
        if (GroundPercent < FirmGroundShare)
            TurnUpright(body, Clamp01(info.AirborneReorientationCoefficient * deltaTime));

        KartPosition = body.Position;
        KartRotation = Rotations.FromEuler(0, Rotations.ToEuler(body.Rotation).Y, 0);
        Velocity = body.Velocity;
        KartSpeed = Velocity.Length();
    }

    /// <summary>The engine's acceleration, which fades towards the top speed. Also sets that speed: backwards it is 0, so the kart does not reverse.</summary>
    private Vector3 Push(Body body, KartInputData input, float throttle, float turningPower, bool rollsForward)
    {
        var stats = m_FinalStats;
        float halfTurns = body.AngularVelocity.Y / MathF.PI;
        // Turning costs top speed: at a yaw of half pi a second halfTurns is 0.5, and a
        // TopSpeedSteering of 0.4 leaves 1 - 0.4 * 0.25 = 0.9 of it.
        float steering = input.Turn != 0 && !IsDrifting ? Clamp01(1 - stats.TopSpeedSteering * halfTurns * halfTurns) : 1;
        CurrentMaxSpeed = rollsForward ? stats.TopSpeed * steering : 0;

        bool isBraking = rollsForward ? input.Brake : input.Accelerate;
        float power = isBraking ? stats.Braking : throttle >= 0 ? stats.Acceleration : stats.ReverseAcceleration;
        float speed = body.Velocity.Length();
        float share = CurrentMaxSpeed > 0 ? speed / CurrentMaxSpeed : 1;
        // With an AccelerationCurve of 1 the ramp falls from 5 at rest to 4 at half the top speed
        // and 1 at the top.
        float ramp = float.Lerp(RampPerCurve * stats.AccelerationCurve, 1, MathF.Min(share * share, 1));

        Vector3 direction = Vector3.Transform(ForwardOf(body), Rotations.About(UpOf(body), turningPower));
        Vector3 push = direction.WithY(0) * (throttle * ramp * power);
        // The factor is zero or negative: at the limit a straight course gets no push, and a turn
        // may reverse it. Braking is exempt and works at any speed.
        return speed >= CurrentMaxSpeed && !isBraking ? push * ((steering - 1) * stats.TopSpeedSteering) : push;
    }

    private void Accelerate(Body body, Vector3 push, float throttle, float deltaTime)
    {
        Vector3 before = body.Velocity;
        Vector3 velocity = before + push * deltaTime;
        // Only a kart that was below the limit is held to it. One that is already faster, say
        // after a powerup ran out, is not cut down at once.
        if (GroundPercent > 0 && before.Length() < CurrentMaxSpeed)
            velocity = velocity.ClampLength(CurrentMaxSpeed);
        // The goal keeps the vertical speed, so drag slows the roll and not the fall.
        if (GroundPercent > 0 && MathF.Abs(throttle) < k_NullInput)
            velocity = Vectors.MoveTowards(velocity, new Vector3(0, before.Y, 0), m_FinalStats.CoastingDrag * deltaTime);

        body.Velocity = velocity;
    }

    private void Steer(Body body, float turningPower, bool rollsForward, float throttle, float deltaTime)
    {
        Vector3 spin = body.AngularVelocity;
        float wanted = turningPower * (!rollsForward && throttle < 0 ? -YawPerTurn : YawPerTurn);
        // A step of 0.02 s allows a change of 0.4, so a wanted 2 radians a second takes five steps
        // from rest. A negative deltaTime would make Math.Clamp throw.
        float most = YawAcceleration * deltaTime;
        body.AngularVelocity = spin.WithY(spin.Y + Math.Clamp(wanted - spin.Y, -most, most));

        float degrees = (rollsForward ? 1 : -1) * turningPower * VelocityTurnPerTurn * m_CurrentGrip * deltaTime;
        body.Velocity = Vector3.Transform(body.Velocity, Rotations.About(UpOf(body), degrees));
    }

    private void ProbeGround(Body body, KartInfo info, float deltaTime)
    {
        Vector3 up = Vector3.UnitY;
        float rate = info.AirborneReorientationCoefficient * deltaTime;
        if (Cast.Ray(body.Position + Vector3.UnitY * ProbeHeight, -UpOf(body), out CastHit ground, ProbeLength, Zk_Utils.ComputePosHeightMaskContainWater))
        {
            // The flatter of the two surfaces wins, so bumping into a wall does not tip the
            // reference over.
            up = info.HasCollision && info.LastCollisionNormal.Y > ground.Normal.Y ? info.LastCollisionNormal : ground.Normal;
            rate *= GroundPercent > 0 ? GroundReorientationFactor : 1;
        }
        else if (info is { HasCollision: true, LastCollisionNormal.Y: > 0 })
        {
            up = info.LastCollisionNormal;
        }

        m_VerticalReference = Vectors.Slerp(m_VerticalReference, up, Clamp01(rate));
    }

    private void TurnUpright(Body body, float share)
    {
        body.AngularVelocity = new Vector3(0, body.AngularVelocity.Y * AirYawDamping, 0);
        Vector3 forward = Vectors.ProjectOnPlane(ForwardOf(body), m_VerticalReference).Normalized();
        // A nose that points straight along the reference has no heading to keep, so the rotation
        // is left alone.
        if (forward != Vector3.Zero)
            body.Rotation = Rotations.Slerp(body.Rotation, Rotations.Look(forward, m_VerticalReference), share);
    }

    private static Vector3 ForwardOf(Body body) => Vector3.Transform(Vector3.UnitZ, body.Rotation);

    private static Vector3 UpOf(Body body) => Vector3.Transform(Vector3.UnitY, body.Rotation);
}
