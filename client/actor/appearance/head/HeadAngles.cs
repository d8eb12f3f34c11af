using System.Numerics;

namespace Client.Actor;

/// <summary>The angles, in degrees, by which a head turns to something. To the right and upwards is positive.</summary>
public static class HeadAngles
{
    /// <summary>In metres. A target that is nearer than this stands inside the one who looks, and is not looked at.</summary>
    public const float NearestDistance = 0.1f;

    public static float GroundDistance(Vector3 a, Vector3 b) => Zk_Utils.fastApproxDistance(a.X, a.Z, b.X, b.Z);

    public static float Yaw(Vector3 forward, Vector3 towards)
    {
        var flat = towards.WithY(0).Normalized();
        float angle = Vectors.Angle(forward, flat);
        return Vector3.Cross(forward, flat).Y < 0 ? -angle : angle;
    }

    public static float Pitch(Vector3 head, Vector3 target) => Angles.ToDegrees(MathF.Atan2(target.Y - head.Y, GroundDistance(head, target)));

    public static float Limit(float angle, float negativeLimit, float positiveLimit)
        => angle < 0 ? -Math.Min(-angle, negativeLimit) : Math.Min(angle, positiveLimit);

    /// <summary>One frame's step towards an angle, never past it.</summary>
    public static float Ease(float current, float aimed, float degreesPerSecond)
    {
        float step = degreesPerSecond * Time.Delta;
        return aimed > current ? Math.Min(current + step, aimed) : Math.Max(current - step, aimed);
    }
}
