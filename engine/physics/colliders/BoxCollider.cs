using System.Numerics;

namespace Engine.Physics;

/// <summary>A box that rotates and scales with its object.</summary>
public sealed class BoxCollider : Collider
{
    [Authored] private Vector3 _centre;
    [Authored] private Vector3 _size = Vector3.One;

    public Vector3 Centre
    {
        get => _centre;
        set
        {
            _centre = value;
            MarkChanged();
        }
    }

    public Vector3 Size
    {
        get => _size;
        set
        {
            _size = value;
            MarkChanged();
        }
    }

    internal override PlacedShape Place() => PlacedShape.TurnedBox(
        Transform.TransformPoint(_centre), Vector3.Abs(_size * Transform.LossyScale) * 0.5f, Transform.Rotation);
}
