using System.Numerics;

namespace Engine.Physics;

/// <summary>The sides on which a character was stopped during a movement.</summary>
[Flags]
public enum CollisionFlags
{
    None = 0,
    Sides = 1,
    Above = 2,
    Below = 4,
}

/// <summary>
/// A vertical capsule that walks. It slides along walls, climbs slopes and low steps, and stays on the ground. It only moves when <see cref="Move"/>
/// is called. Triggers notice it.
/// </summary>
public sealed class CharacterController : RoundCollider
{
    [Authored] private float _height = 2;
    [Authored] private float _skinWidth = 0.08f;
    [Authored] private float _slopeLimit = 45;
    [Authored] private float _stepHeight = 0.3f;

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

    /// <summary>The distance that is kept from solid objects.</summary>
    public float SkinWidth
    {
        get => _skinWidth;
        set => _skinWidth = MathF.Max(value, 0);
    }

    /// <summary>In degrees. Steeper ground counts as a wall.</summary>
    public float SlopeLimit
    {
        get => _slopeLimit;
        set => _slopeLimit = value;
    }

    /// <summary>The height of the highest step that the character can climb.</summary>
    public float StepHeight
    {
        get => _stepHeight;
        set => _stepHeight = MathF.Max(value, 0);
    }

    /// <summary>Moves as far as possible and returns the sides on which the character was stopped.</summary>
    public CollisionFlags Move(Vector3 motion)
    {
        if (!motion.IsFinite())
        {
            Log.Once(LogLevel.Error, $"{Owner.Path}: a character was moved by a number that is not finite; it stays");
            return CollisionFlags.None;
        }
        if (!IsActiveAndEnabled)
            return CollisionFlags.None;

        var (centre, half, radius) = Measure();
        var walk = new CharacterWalk(this, centre, half, radius + _skinWidth);
        CollisionFlags flags = walk.Go(motion);
        Transform.Position += walk.Centre - centre;
        return flags;
    }

    internal override PlacedShape Place()
    {
        var (centre, half, radius) = Measure();
        Vector3 axis = new(0, half, 0);
        return PlacedShape.Capsule(centre - axis, centre + axis, radius);
    }

    private (Vector3 Centre, float Half, float Radius) Measure()
    {
        Vector3 scale = Vector3.Abs(Transform.LossyScale);
        float radius = MathF.Abs(Radius) * MathF.Max(scale.X, scale.Z);
        return (Transform.TransformPoint(Centre), MathF.Max(MathF.Abs(_height) * scale.Y * 0.5f - radius, 0), radius);
    }
}
