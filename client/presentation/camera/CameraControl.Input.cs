using System.Numerics;
using Engine.Device;

namespace Client.Presentation;

// The player's control of the camera: turning, zooming and the joystick.
public sealed partial class CameraControl
{
    private const double ZoomRestSeconds = 0.5;

    public ELimitCameraDirType eLimitCameraDirType;

    private readonly RecentDrag m_RecentDrag = new();
    private bool m_UserHandleMoveCameraFit;
    private Vector3 m_UserHandleMoveDir;

    /// <summary>The game time at which the distance that the player has chosen is saved; null if it is saved already.</summary>
    private double? m_SavesZoomAt;

    /// <summary>True while the pitch differs from the one that belongs to the joystick's direction.</summary>
    public bool m_UserHandleMoveCameraChange { get; private set; }

    /// <summary>The last direction of the joystick.</summary>
    public Vector3 userHandleMoveDir
    {
        get => m_UserHandleMoveDir;
        set
        {
            m_UserHandleMoveDir = value;
            if (!m_UserHandleMoveCameraFit || curCameraStateInfo is not { } state || camera_parameters is not { } tuning)
                return;
            float pitch = state.angle_x + (value.Z > 0 ? tuning.camera_follow_angle_x_min_offset : tuning.camera_follow_angle_x_max_offset);
            m_UserHandleMoveCameraChange = !Angles.AreClose(pitch, m_CurrentAngleX);
            if (m_UserHandleMoveCameraChange)
                m_CurChangeAngleX = pitch;
            m_IsChanging = true;
        }
    }

    /// <summary>True while the player drags a joystick on the screen. A second finger doesn't zoom then.</summary>
    public static bool isJoystickDrag => s_JoystickDrags.Current;

    /// <summary>True when the player can't turn or zoom the camera.</summary>
    public bool operate_lock => m_OperateLocks.Current;

    private bool TakesInput => !operate_lock && mainCamera.OrNull() is { Enabled: true };

    /// <summary>Keeps <see cref="isJoystickDrag"/> true until the returned object is disposed.</summary>
    public static IDisposable HoldJoystickDrag() => s_JoystickDrags.Hold(true);

    public IDisposable LockOperation() => m_OperateLocks.Hold(true);

    /// <summary>Turns the camera when the player drags, in the main direction of the drag only. Dragging up lowers the camera.</summary>
    public void SetCameraDir(Vector2 dirVal)
    {
        if (!MayTurn || !TakesInput || camera_parameters is not { } tuning)
            return;
        TakeTurningOver();
        if (AllowedPartOf(dirVal) is not { } drag)
            return;

        BreakCameraFollow();
        m_RecoverStairwayTimer = Time.Now + tuning.collision_stairway_recover_time;
        Vector2 way = m_RecentDrag.Add(drag);
        if (MathF.Abs(way.X) > MathF.Abs(way.Y))
            currentAngleY += drag.X * tuning.sensitivity_angle_x;
        else
            currentAngleX -= drag.Y * tuning.sensitivity_angle_y;
        ClampAngle();
        OnAngleChangeAction?.Invoke(m_IsChanging ? 1 : 0, m_CurrentAngleX, m_CurrentAngleY);
    }

    /// <summary>
    /// Sets the distance within the limits of the state, without saving it. If the camera is moving, this becomes the distance at the end of the move.
    /// </summary>
    public void SetViewDistance(float value)
    {
        if (curCameraStateInfo is not { } state)
            return;
        float distance = CameraStateExtensions.Hold(value, state.m_MinDis, state.m_MaxDis);
        if (m_Goal is { } goal)
            m_Goal = goal with { Distance = distance };
        else
            viewDis = distance;
    }

    /// <summary>Zooms when the player pinches, and saves the distance for the state. A positive value brings the camera nearer.</summary>
    public void PushViewDistance(float value)
    {
        if (isJoystickDrag || !TakesInput || curCameraStateInfo is not { } state || camera_parameters is not { } tuning)
            return;
        SetViewDistance(ViewDisGoal - tuning.sensitivity_distance * value);
        state.viewDistance = ViewDisGoal;
        m_SavesZoomAt = Time.Now + ZoomRestSeconds;
    }

    public void StartUserMoveCamera() => m_UserHandleMoveCameraFit |= MayTurn && findingPathCameraFollow && !IsTweening;

    public void BreakUserMoveCamera()
    {
        if (m_UserHandleMoveCameraFit)
            m_IsChanging = m_UserHandleMoveCameraFit = false;
    }

    /// <summary>
    /// Saves the distance a moment after the last change. While the player zooms, it changes in each frame, and saving takes several milliseconds.
    /// </summary>
    private void SaveZoom()
    {
        if (m_SavesZoomAt is not { } due || Time.Now < due)
            return;
        m_SavesZoomAt = null;
        Preferences.Save();
    }

    private Vector2? AllowedPartOf(Vector2 drag) => eLimitCameraDirType switch
    {
        ELimitCameraDirType.ELimitCameraDir_Up => drag.Y > 0 ? drag with { X = 0 } : null,
        ELimitCameraDirType.ELimitCameraDir_Down => drag.Y < 0 ? drag with { X = 0 } : null,
        ELimitCameraDirType.ELimitCameraDir_Left => drag.X < 0 ? drag with { Y = 0 } : null,
        ELimitCameraDirType.ELimitCameraDir_Right => drag.X > 0 ? drag with { Y = 0 } : null,
        _ => drag,
    };
}
