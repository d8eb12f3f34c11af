using System.Numerics;

namespace Engine.Animation;

/// <summary>A ball or capsule on a body that hair and cloth stay out of.</summary>
public sealed class StrandCollider : Component
{
    [Authored] public Vector3 Center;
    [Authored] public float Radius = 0.1f;

    /// <summary>The whole length of a capsule along the object's y axis; a ball when it is not longer than it is wide.</summary>
    [Authored] public float Height;

    internal Vector3 PushOut(Vector3 place, float distance)
    {
        var up = Vector3.UnitY * Math.Max(Height / 2 - Radius, 0);
        Vector3 a = Transform.TransformPoint(Center - up), b = Transform.TransformPoint(Center + up);
        var along = b - a;
        float length = along.LengthSquared();
        float part = length < 1e-10f ? 0 : Math.Clamp(Vector3.Dot(place - a, along) / length, 0, 1);

        var nearest = a + along * part;
        var away = place - nearest;
        float wanted = Radius * Transform.LossyScale.X + distance, now = away.Length();
        return now >= wanted || now < 1e-6f ? place : nearest + away * (wanted / now);
    }
}
