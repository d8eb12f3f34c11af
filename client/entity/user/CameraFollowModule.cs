using System.Numerics;

namespace Client.Entity;

/// <summary>Turns the camera as the local player turns, at the angles that the scripts have asked for.</summary>
public sealed class CameraFollowModule(UserEntity owner)
{
    private const float FirstFollowSeconds = 0.2f;
    private const float ShortestFollowSeconds = 0.05f;

    private readonly UserEntity m_User = owner;
    private float m_CameraAngleFollowTime = FirstFollowSeconds;

    /// <summary>Seconds left of the camera's present turn.</summary>
    private float m_CameraAngleStaTime = FirstFollowSeconds;

    /// <summary>The pitch and yaw to which the camera turns, in degrees.</summary>
    private Vector2 m_CurCameraAngles;
    private float m_CameraAngleOffsetX;
    private float m_CameraAngleOffsetY;

    public bool m_CameraAngleFollowUser { get; private set; }

    /// <summary>On a ride, the player's swipe and the ride's own angles come first.</summary>
    private bool TurnsCamera
        => m_User.m_CameraFollowUser && m_CameraAngleFollowUser
            && !(m_User.m_TrafficModule is { m_InTrafficPath: true } ride
                && (ride.m_IsTrafficModifyCamera || CustomManager.GetInstance().IsCustomJoystickSwiping()));

    public void SetCameraAngleFollow(float offsetX, float offsetY, float turnTime)
    {
        m_CameraAngleFollowUser = true;
        m_CurCameraAngles = CameraControl.instance is { } camera ? AnglesOf(camera) : Vector2.Zero;
        (m_CameraAngleOffsetX, m_CameraAngleOffsetY) = (offsetX, offsetY);
        m_CameraAngleFollowTime = turnTime > 0 ? turnTime : ShortestFollowSeconds;
    }

    public void CloseCameraAngleFollow() => m_CameraAngleFollowUser = false;

    public void UpdateCameraAngleFollow()
    {
        if (!TurnsCamera || CameraControl.instance is not { } camera)
            return;
        Vector3 facing = Rotations.ToEuler(m_User.rotation);
        Vector2 target = new(Angles.Positive(facing.X) + m_CameraAngleOffsetX, Angles.Positive(facing.Y) + m_CameraAngleOffsetY);
        if (target != m_CurCameraAngles)
            (m_CurCameraAngles, m_CameraAngleStaTime) = (target, m_CameraAngleFollowTime);

        Vector2 present = AnglesOf(camera);
        if (present == target)
            return;
        float before = m_CameraAngleStaTime;
        m_CameraAngleStaTime = MathF.Max(before - Time.SmoothDelta, 0);
        float remaining = m_CameraAngleStaTime > 0 ? m_CameraAngleStaTime / before : 0;

        // The camera bounds its pitch about 0: a player who looks 10 degrees up must not give it 350.
        camera.currentAngleX = Angles.Delta(0, Angles.Lerp(target.X, present.X, remaining));
        camera.currentAngleY = Angles.Lerp(target.Y, present.Y, remaining);
    }

    public void Clear()
    {
        m_CameraAngleFollowUser = false;
        m_CameraAngleFollowTime = m_CameraAngleStaTime = FirstFollowSeconds;
        m_CameraAngleOffsetX = m_CameraAngleOffsetY = 0;
        m_CurCameraAngles = Vector2.Zero;
    }

    private static Vector2 AnglesOf(CameraControl camera) => new(camera.currentAngleX, camera.currentAngleY);
}
