using System.Numerics;

namespace Engine.Physics;

/// <summary>A capsule along one of the object's axes.</summary>
public sealed class CapsuleCollider : RoundCollider
{
    [Authored] private float _height = 2;
    [Authored] private int _direction = 1;

    /// <summary>The height including both round ends.</summary>
    public float Height
    {
        get => _height;
        set
        {
            _height = value;
            MarkChanged();
        }
    }

    /// <summary>The axis of the capsule: 0 for x, 1 for y, 2 for z.</summary>
    public int Direction
    {
        get => _direction;
        set
        {
            _direction = Math.Clamp(value, 0, 2);
            MarkChanged();
        }
    }

    internal override PlacedShape Place()
    {
        Vector3 scale = Vector3.Abs(Transform.LossyScale), axis = default, across = scale;
        axis[_direction] = 1;
        across[_direction] = 0;

        float radius = MathF.Abs(Radius) * Largest(across);
        float half = MathF.Max(MathF.Abs(_height) * scale[_direction] * 0.5f - radius, 0);
        Vector3 centre = Transform.TransformPoint(Centre), reach = Transform.TransformDirection(axis) * half;
        return PlacedShape.Capsule(centre - reach, centre + reach, radius);
    }
}
