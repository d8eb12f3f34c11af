using System.Numerics;

namespace Client.Movement;

// When the camera swings in behind a player who follows a path. Times are seconds.
public sealed partial class NavMeshController
{
    private bool m_IsCameraFollow;

    /// <summary>The player has turned the camera by hand, and it is left alone for a while.</summary>
    private bool m_CameraFollowBreakFlag;
    private float m_CameraFollowDelayTimer;
    private float m_CameraFollowRecoverTimer;

    public bool IsCameraFollow { get => m_IsCameraFollow; set => m_IsCameraFollow = value; }

    public bool CheckCanCameraFollow(Vector3 targetPos)
        => mEntity != null && Zk_Utils.GetDistanceEx(mEntity.m_Pos, targetPos) >= Settings.camera_follow_min_dis;

    /// <summary>The next update asks the camera at once.</summary>
    public void ResetCameraFollow() => m_CameraFollowDelayTimer = Settings.camera_follow_delay;

    public void CameraFollowBreak()
    {
        if (m_IsCameraFollow && IsUnderWay)
            (m_CameraFollowBreakFlag, m_CameraFollowRecoverTimer) = (true, 0);
    }

    public void UpdateCameraFollow(float deltaTime)
    {
        if (!m_IsCameraFollow || mEntity?.IsUser() != true)
            return;
        if (m_CameraFollowBreakFlag)
        {
            m_CameraFollowRecoverTimer += deltaTime;
            if (m_CameraFollowRecoverTimer <= Settings.camera_follow_recover_time)
                return;
            m_CameraFollowBreakFlag = false;
        }
        m_CameraFollowDelayTimer += deltaTime;
        if (m_CameraFollowDelayTimer < Settings.camera_follow_delay)
            return;
        m_CameraFollowDelayTimer = 0;
        CameraControl.instance?.StartCameraFollow();
    }

    private void EndCameraFollow()
    {
        if (m_IsCameraFollow)
            CameraControl.instance?.StopCameraFollow();
        m_IsCameraFollow = m_CameraFollowBreakFlag = false;
        m_CameraFollowDelayTimer = m_CameraFollowRecoverTimer = 0;
    }
}
