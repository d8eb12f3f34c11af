/*
 * Holds the local place of one object as clips calculate it, so that poses can be copied and
 * blended without touching the transform. Of reads the starting values, Take copies chosen
 * channels and MoveTo blends all three.
 */
using System.Numerics;

namespace Engine.Animation;

[Flags]
internal enum PoseChannels : byte
{
    None = 0,
    Position = 1,
    Rotation = 2,
    Scale = 4,
}

/// <summary>Position, rotation and scale of one object relative to its parent, calculated from clips.</summary>
internal struct BonePose
{
    public Vector4 Position;
    public Quaternion Rotation;
    public Vector4 Scale;

    public static BonePose Of(Transform transform) => new()
    {
        Position = new Vector4(transform.LocalPosition, 0),
        Rotation = transform.LocalRotation,
        Scale = new Vector4(transform.LocalScale, 0),
    };

    public void Take(in BonePose other, PoseChannels channels)
    {
        if ((channels & PoseChannels.Position) != 0)
            Position = other.Position;
        if ((channels & PoseChannels.Rotation) != 0)
            Rotation = other.Rotation;
        if ((channels & PoseChannels.Scale) != 0)
            Scale = other.Scale;
    }

    /// <summary>Interpolates towards another pose. The rotation takes the shorter way.</summary>
    public void MoveTo(in BonePose other, float part)
    {
        Position += (other.Position - Position) * part;
        Scale += (other.Scale - Scale) * part;
        var (from, to) = (Rotation.AsVector4(), other.Rotation.AsVector4());
        // A quaternion and its negative are the same rotation. A negative dot product means the
        // long way round, so the target is flipped: halfway from (0, 0, 0, 1) to (0, 0, 0, -1)
        // stays (0, 0, 0, 1) instead of becoming zero, which can't be normalized.
        float sign = Vector4.Dot(from, to) < 0 ? -part : part;
        Rotation = Vector4.Normalize(from * (1 - part) + to * sign).AsQuaternion();
    }
}
