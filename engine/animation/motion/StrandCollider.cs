using System.Numerics;

namespace Engine.Animation;

/// <summary>A sphere or capsule on a body that hair and cloth can't enter.</summary>
public sealed class StrandCollider : Component
{
    [Authored] public Vector3 Center;
    [Authored] public float Radius = 0.1f;

    /// <summary>
    /// The total length of the capsule along the object's y axis. When it is not greater than the diameter, the collider is a sphere.
    /// </summary>
    [Authored] public float Height;

    // The middle line of the capsule, in world coordinates.
    private Vector3 _from, _along;
    private float _length, _radius;

    /// <summary>Updates the collider's world position. Must be called once per frame, before <see cref="PushOut"/>.</summary>
    internal void Follow()
    {
        var up = Vector3.UnitY * Math.Max(Height / 2 - Radius, 0);
        _from = Transform.TransformPoint(Center - up);
        _along = Transform.TransformPoint(Center + up) - _from;
        _length = _along.LengthSquared();
        _radius = Radius * Transform.LossyScale.X;
    }

    internal Vector3 PushOut(Vector3 place, float distance)
    {
        float part = _length < 1e-10f ? 0 : Math.Clamp(Vector3.Dot(place - _from, _along) / _length, 0, 1);
        var nearest = _from + _along * part;
        var away = place - nearest;
        float wanted = _radius + distance, now = away.Length();
        return now >= wanted || now < 1e-6f ? place : nearest + away * (wanted / now);
    }
}
