using System.Numerics;

namespace Engine.Physics;

/// <summary>A ball; of a stretched object it takes the largest scale.</summary>
public sealed class SphereCollider : Collider
{
    [Authored] private Vector3 _centre;
    [Authored] private float _radius = 0.5f;

    public Vector3 Centre
    {
        get => _centre;
        set
        {
            _centre = value;
            MarkChanged();
        }
    }

    public float Radius
    {
        get => _radius;
        set
        {
            _radius = value;
            MarkChanged();
        }
    }

    internal override PlacedShape Place() =>
        PlacedShape.Ball(Transform.TransformPoint(_centre), MathF.Abs(_radius) * Largest(Transform.LossyScale));
}
