using System.Numerics;

namespace Engine.Animation;

/// <summary>Turns a bone, usually the head, towards a target. The turn is added to the animated pose and limited in angle and speed.</summary>
[UpdateOrder(40)]
public sealed class LookAt : Component
{
    /// <summary>The bone that turns; null for the object itself.</summary>
    [Authored] public Transform? Bone;
    [Authored] public Transform? Target;

    /// <summary>The largest angles to the side and up or down, in degrees, relative to the object's direction.</summary>
    [Authored] public float LimitSide = 60;
    [Authored] public float LimitUp = 30;

    /// <summary>Degrees per second.</summary>
    [Authored] public float Speed = 200;

    private float _yaw, _pitch;

    // The bone's rotation before and after the turn was added.
    private Quaternion _posed, _turned;

    /// <summary>True when the target is beyond the limits.</summary>
    public bool IsAtLimit { get; private set; }

    private Transform Turning => Bone.IsAlive() ? Bone : Transform;

    protected internal override void OnDisabled()
    {
        TurnBack();
        (_yaw, _pitch, IsAtLimit) = (0, 0, false);
    }

    // If no animation has changed the bone since the last frame, the last turn is removed, so that turns don't add up.
    private void TurnBack()
    {
        if (Turning.LocalRotation == _turned)
            Turning.LocalRotation = _posed;
    }

    protected internal override void OnLateUpdate()
    {
        TurnBack();
        var bone = Turning;
        var (yaw, pitch) = Target.IsAlive() ? AnglesTo(Target.Position - bone.Position) : (0, 0);
        IsAtLimit = Math.Abs(yaw) > LimitSide || Math.Abs(pitch) > LimitUp;
        _yaw = Towards(_yaw, Math.Clamp(yaw, -LimitSide, LimitSide));
        _pitch = Towards(_pitch, Math.Clamp(pitch, -LimitUp, LimitUp));
        _posed = bone.LocalRotation;
        var body = Transform.Rotation;
        var turn = body * Rotations.FromEuler(_pitch, _yaw, 0) * Rotations.Inverse(body);
        bone.Rotation = Quaternion.Normalize(turn * bone.Rotation);
        _turned = bone.LocalRotation;
    }

    private (float Yaw, float Pitch) AnglesTo(Vector3 way)
    {
        var local = Transform.InverseTransformDirection(way);
        float flat = MathF.Sqrt(local.X * local.X + local.Z * local.Z);
        return (Angles.ToDegrees(MathF.Atan2(local.X, local.Z)), Angles.ToDegrees(MathF.Atan2(-local.Y, flat)));
    }

    private float Towards(float from, float to)
    {
        float step = Speed * Time.Delta;
        return Math.Abs(to - from) <= step ? to : from + MathF.Sign(to - from) * step;
    }
}
