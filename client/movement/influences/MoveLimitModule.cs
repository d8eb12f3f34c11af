using System.Numerics;

namespace Client.Movement;

/// <summary>A line along which the server makes the local player go, and the cone about it within which the stick may steer.</summary>
public sealed class MoveLimitModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    private const float RightAngle = 90;

    public bool IsLimit { get; private set; }

    /// <summary>Along the line, on the ground plane.</summary>
    public Vector3 forwardDir { get; private set; }

    /// <summary>Across the line, to its right.</summary>
    public Vector3 MoveNormal { get; private set; }

    // The facings along the line and at the two edges of the cone.
    public Quaternion ForwardQuaternion { get; private set; } = Quaternion.Identity;
    public Quaternion LeftQuaternion { get; private set; } = Quaternion.Identity;
    public Quaternion RightQuaternion { get; private set; } = Quaternion.Identity;

    /// <summary>Degrees from the line to the edge of the cone.</summary>
    public float MaxAngle { get; private set; }

    /// <summary>The player only steps aside, and does not advance.</summary>
    public bool Stay { get; private set; }

    /// <summary>A line without length or an angle outside 0 to 90 changes nothing.</summary>
    public void SetLineLimit(Vector3 pointStart, Vector3 pointEnd, float angle, bool stay)
    {
        Vector3 forward = (pointEnd - pointStart).WithY(0).Normalized();
        if (angle is not (>= 0 and <= RightAngle) || forward == Vector3.Zero)
            return;

        (IsLimit, MaxAngle, Stay, forwardDir) = (true, angle, stay, forward);
        MoveNormal = new Vector3(forward.Z, 0, -forward.X);
        ForwardQuaternion = Rotations.Look(forward);
        RightQuaternion = Rotations.Lerp(ForwardQuaternion, Rotations.Look(MoveNormal), angle / RightAngle);
        LeftQuaternion = Rotations.Lerp(ForwardQuaternion, Rotations.Look(-MoveNormal), angle / RightAngle);
    }

    public void UnLimit() => IsLimit = false;
}
