using System.Numerics;

namespace Engine.Animation;

/// <summary>A ball or capsule on a body that hair and cloth stay out of.</summary>
public sealed class StrandCollider : Component
{
    [Authored] public Vector3 Center;
    [Authored] public float Radius = 0.1f;

    /// <summary>The whole length of a capsule along the object's y axis; a ball when it is not longer than it is wide.</summary>
    [Authored] public float Height;

    // The line in the middle of the capsule, in the world.
    private Vector3 _from, _along;
    private float _length, _radius;

    /// <summary>Takes over where the body has moved it. Once a frame, before <see cref="PushOut"/>.</summary>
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
