using System.Numerics;
using Engine.Physics;

namespace Client.Movement;

/// <summary>The tuning of a kart, and what its body touches. Sits on the kart's model.</summary>
public sealed class KartInfo : Component
{
    public Stats baseStats = new(
        TopSpeed: 10, Acceleration: 5, ReverseSpeed: 5, ReverseAcceleration: 5, AccelerationCurve: 4, Braking: 10,
        CoastingDrag: 4, Grip: 0.95f, Steer: 5, AddedGravity: 1, TopSpeedSteering: 0.8f);

    /// <summary>How quickly it rights itself in the air.</summary>
    public float AirborneReorientationCoefficient = 3;

    public float DriftGrip = 0.4f;
    public float DriftAdditionalSteer = 5;
    public float MinAngleToFinishDrift = 10;
    public float MinSpeedPercentToFinishDrift = 0.5f;
    public float DriftControl = 10;
    public float DriftDampening = 10;
    public float SuspensionHeight = 0.2f;
    public float SuspensionSpring = 20000;
    public float SuspensionDamp = 500;
    public float WheelsPositionVerticalOffset;

    public bool HasCollision;
    public Vector3 LastCollisionNormal;

    /// <param name="AccelerationCurve">From a standstill it accelerates five times this much harder than at its top speed.</param>
    /// <param name="CoastingDrag">The speed lost in a second without throttle.</param>
    /// <param name="AddedGravity">How many times gravity is added in the air.</param>
    /// <param name="TopSpeedSteering">How much turning lowers the top speed.</param>
    public record struct Stats(
        float TopSpeed, float Acceleration, float ReverseSpeed, float ReverseAcceleration, float AccelerationCurve, float Braking,
        float CoastingDrag, float Grip, float Steer, float AddedGravity, float TopSpeedSteering)
    {
        public static Stats operator +(Stats a, Stats b) => new(
            a.TopSpeed + b.TopSpeed, a.Acceleration + b.Acceleration, a.ReverseSpeed + b.ReverseSpeed, a.ReverseAcceleration + b.ReverseAcceleration,
            a.AccelerationCurve + b.AccelerationCurve, a.Braking + b.Braking, a.CoastingDrag + b.CoastingDrag, a.Grip + b.Grip, a.Steer + b.Steer,
            a.AddedGravity + b.AddedGravity, a.TopSpeedSteering + b.TopSpeedSteering);
    }

    /// <summary>Added to the stats for a time.</summary>
    public sealed class StatPowerup
    {
        public Stats modifiers;
        public string PowerUpID = "";
        public float ElapsedTime;
        public float MaxTime;
    }

    protected override void OnCollisionEnter(Collision collision) => HasCollision = true;

    protected override void OnCollisionExit(Collision collision) => HasCollision = false;

    protected override void OnCollisionStay(Collision collision)
    {
        HasCollision = true;
        LastCollisionNormal = Vector3.Zero;
        for (int i = 0; i < collision.Normals.Count; i++)
        {
            if (collision.Normals[i].Y > -1)
                LastCollisionNormal = collision.Normals[i];
        }
    }
}
