using System.Numerics;

namespace Client.Movement;

/// <summary>The local player's slide on ice, which goes on after the stick is let go and dies away.</summary>
public sealed class InertiaMgr : Singleton<InertiaMgr>
{
    private const string IceTag = "ice";

    /// <summary>Units a second squared.</summary>
    private const float stopAcc = 2.5f;

    private float mSpeed;
    private Vector3 mAngle;

    public bool IsInInertialZone(UserEntity? user) => user?.GetZoneTag() == IceTag;

    public bool IsWorking(UserEntity? user) => mSpeed > 0 && IsInInertialZone(user);

    public void UpdateSpeed(Vector3 angle, float speed) => (mAngle, mSpeed) = (angle, speed);

    public float GetSpeed() => mSpeed;

    /// <summary>The direction of the slide.</summary>
    public Vector3 GetAngle() => mAngle;

    public override void OnUpdate(float deltaTime) => mSpeed = MathF.Max(mSpeed - stopAcc * deltaTime, 0);
}
