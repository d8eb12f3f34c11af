using System.Numerics;

namespace Client.Presentation;

// Turns the camera behind a player who walks along a path, and makes the turns that scripts request.
public sealed partial class CameraControl
{
    public bool findingPathCameraFollow = true;

    /// <summary>True while the player is walking along a path.</summary>
    public bool m_FindingPath;

    private bool m_IsStartCameraFollow;
    private float m_CurChangeAngleX, m_CurChangeAngleY;
    private float m_CurCameraFollowAngleSpeedX, m_CurCameraFollowAngleSpeedY;
    private EFollowSide m_CurCameraFollowTargetDirY;

    private bool m_IsFlying;
    private Vector3 m_GroundNormal = Vector3.UnitY;
    private Vector3 m_CameraFollowForward;
    private Vector3 m_CurClientMoveDir;

    /// <summary>On which side of the player's direction the camera's yaw should be: added to the player's yaw or subtracted from it.</summary>
    private enum EFollowSide { None, Added, Taken }

    public void SetCameraFollowInfo(bool isFlying, Vector3 groundNormal, Vector3 forward, Vector3 clientMoveDir)
        => (m_IsFlying, m_GroundNormal, m_CameraFollowForward, m_CurClientMoveDir) = (isFlying, groundNormal, forward, clientMoveDir);

    /// <summary>If pitch or yaw is outside the range that is allowed behind the player, starts to turn the camera to the nearest end of the range.</summary>
    public void StartCameraFollow()
    {
        if (!MayTurn || !findingPathCameraFollow || IsTweening || !targetTrans.IsAlive() || !tran.IsAlive())
            return;

        // In the building mode the camera stays over the land, even when the player's character walks a path.
        if (HomelandBuildModeManager.GetInstance().m_IsCameraMode)
            return;
        if (curCameraStateInfo is not { } state || camera_parameters is not { } tuning)
            return;

        float middle = state.angle_x + PitchShift(tuning);
        float pitch = CameraStateExtensions.Hold(m_CurrentAngleX,
            middle + tuning.camera_follow_angle_x_min_offset, middle + tuning.camera_follow_angle_x_max_offset);
        float? yaw = YawIntoBand(tran, targetTrans, tuning);
        if (pitch == m_CurrentAngleX && yaw == null)
        {
            if (m_IsStartCameraFollow)
                ArriveFromFollow();
            return;
        }

        if (!m_IsStartCameraFollow)
            m_CurCameraFollowAngleSpeedX = m_CurCameraFollowAngleSpeedY = 0;
        m_IsStartCameraFollow = m_IsChanging = true;
        m_CurChangeAngleX = m_CurrentAngleX + Angles.Delta(m_CurrentAngleX, pitch);
        m_CurChangeAngleY = m_CurrentAngleY + Angles.Delta(m_CurrentAngleY, yaw ?? m_CurrentAngleY);
        SetModifyCameraPriority(EModifyCameraPriorityType.EModifyCameraPriority_None);
        UpdateCameraFollow(Time.Delta);
    }

    public void UpdateCameraFollow(float time)
    {
        if (!m_IsStartCameraFollow || camera_parameters is not { } tuning)
            return;
        bool pitches = !Angles.AreClose(m_CurrentAngleX, m_CurChangeAngleX);
        bool yaws = !Angles.AreClose(m_CurrentAngleY, m_CurChangeAngleY);
        if (pitches)
            currentAngleX = Approach(m_CurrentAngleX, m_CurChangeAngleX, ref m_CurCameraFollowAngleSpeedX,
                tuning.ease_curve_x_angle_ratio, tuning.ease_curve_x_speed_ratio);
        if (yaws)
            currentAngleY = Approach(m_CurrentAngleY, m_CurChangeAngleY, ref m_CurCameraFollowAngleSpeedY,
                tuning.ease_curve_y_angle_ratio, tuning.ease_curve_y_speed_ratio);
        if (!pitches && !yaws)
            ArriveFromFollow();

        float Approach(float angle, float target, ref float speed, float angleRatio, float speedRatio)
        {
            float left = MathF.Abs(target - angle);
            float wanted = tuning.ease_curve.Evaluate(Share(left, angleRatio)) * speedRatio;
            speed = speed == 0 ? wanted : float.Lerp(speed, wanted, Share(time, tuning.camera_follow_speed_trans_time));
            return Angles.Lerp(angle, target, Share(speed * time, left));
        }
    }

    public void StopCameraFollow()
    {
        m_FindingPath = false;
        EndFollow();
    }

    /// <summary>Called when the player turns the camera: it stops following.</summary>
    public void BreakCameraFollow()
    {
        StopCameraFollow();
        LerpBreakAction?.Invoke();
    }

    /// <summary>Turns the camera most of the way to the direction that an area sets, unless it already looks in roughly this direction.</summary>
    public void EnterAreaCameraFollow(float areaAngle, bool resetAngleX)
    {
        if (!tran.IsAlive() || camera_parameters is not { } tuning)
            return;
        float turn = YawBetween(tran.Forward, -CameraStateExtensions.Backward(0, areaAngle));
        if (MathF.Abs(turn) >= tuning.camera_follow_angle)
            LerpCameraAngle(areaAngle + (turn > 0 ? -tuning.camera_follow_stop_angel : tuning.camera_follow_stop_angel), resetAngleX);
    }

    public void LerpCameraAngle(float angleY, bool resetAngleX)
    {
        if (MayTurn && targetTrans.IsAlive() && tran.IsAlive() && curCameraStateInfo is { } state && camera_parameters is { } tuning)
            Lerp2Target(angleY, resetAngleX ? state.angle_x : m_CurrentAngleX, ViewDisGoal, tuning.camera_follow_speed, tuning.distance_speed,
                EModifyCameraPriorityType.EModifyCameraPriority_AI);
    }

    public void Reset2TargetBack()
    {
        if (!targetTrans.IsAlive())
            return;
        currentAngleY = targetTrans.EulerAngles.Y;
        ClampAngle();
    }

    private void EndFollow()
    {
        m_IsStartCameraFollow = false;
        m_CurCameraFollowAngleSpeedX = m_CurCameraFollowAngleSpeedY = 0;
        m_CurCameraFollowTargetDirY = EFollowSide.None;
    }

    private void ArriveFromFollow()
    {
        m_IsChanging = false;
        EndFollow();
    }

    /// <summary>How much the pitch changes on a slope. The camera is lower when the player goes up, and higher when the player goes down.</summary>
    private float PitchShift(CameraParameters tuning)
    {
        if (m_IsFlying)
            return m_CurClientMoveDir.Y > 0 ? -tuning.camera_follow_fly_angle_offset : tuning.camera_follow_fly_angle_offset;
        float downhill = 90 - Vectors.Angle(m_CameraFollowForward, m_GroundNormal);
        float steepness = tuning.slope_ease_curve.Evaluate(Share(MathF.Abs(downhill), tuning.slope_ease_curve_angle_ratio));
        return MathF.Sign(downhill) * steepness * tuning.slope_ease_curve_offset_ratio;
    }

    /// <summary>
    /// The yaw to which the camera should turn; null if its yaw is allowed. Straight behind the player, the camera stays on its side, so that it doesn't
    /// move to and fro.
    /// </summary>
    private float? YawIntoBand(Transform camera, Transform pivot, CameraParameters tuning)
    {
        float turn = YawBetween(camera.Forward, pivot.Forward);
        bool tooStraight = MathF.Abs(turn) < tuning.camera_follow_angle_y_min;
        if (!tooStraight && MathF.Abs(turn) <= tuning.camera_follow_angle_y_max)
            return null;
        if (!tooStraight || m_CurCameraFollowTargetDirY == EFollowSide.None)
            m_CurCameraFollowTargetDirY = turn > 0 ? EFollowSide.Taken : EFollowSide.Added;
        float band = tooStraight ? tuning.camera_follow_angle_y_min : tuning.camera_follow_angle_y_max;
        return pivot.EulerAngles.Y + (m_CurCameraFollowTargetDirY == EFollowSide.Added ? band : -band);
    }

    /// <summary>The turn from one direction to another as seen from above, positive clockwise.</summary>
    private static float YawBetween(Vector3 from, Vector3 to)
    {
        float angle = Vectors.Angle(from.WithY(0), to.WithY(0));
        return from.Z * to.X - from.X * to.Z < 0 ? -angle : angle;
    }

    /// <summary>How much of the whole the part is, from 0 to 1. If the whole is 0, the answer is 1.</summary>
    private static float Share(float part, float whole) => whole == 0 ? 1 : Math.Clamp(part / whole, 0, 1);
}
