using System.Numerics;

namespace Engine.Physics;

/// <summary>What a step of a character ran into.</summary>
[Flags]
public enum CollisionFlags
{
    None = 0,
    Sides = 1,
    Above = 2,
    Below = 4,
}

/// <summary>
/// An upright capsule that walks: it slides along walls, climbs slopes and low steps and stays on the ground.
/// It moves only when told to, stops at what is solid and is noticed by triggers.
/// </summary>
public sealed class CharacterController : RoundCollider
{
    [Authored] private float _height = 2;
    [Authored] private float _skinWidth = 0.08f;
    [Authored] private float _slopeLimit = 45;
    [Authored] private float _stepHeight = 0.3f;

    /// <summary>With both round ends.</summary>
    public float Height
    {
        get => _height;
        set
        {
            _height = value;
            MarkChanged();
        }
    }

    /// <summary>The distance that is kept from everything solid.</summary>
    public float SkinWidth
    {
        get => _skinWidth;
        set => _skinWidth = MathF.Max(value, 0);
    }

    /// <summary>Steeper ground, in degrees, is a wall.</summary>
    public float SlopeLimit
    {
        get => _slopeLimit;
        set => _slopeLimit = value;
    }

    /// <summary>Up to this height a step does not stop the character.</summary>
    public float StepHeight
    {
        get => _stepHeight;
        set => _stepHeight = MathF.Max(value, 0);
    }

    /// <summary>Goes as far along the motion as the world lets it, and tells what was in the way.</summary>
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
