using System.Numerics;
using Engine.Device;

namespace Client.Presentation;

// What the player's hands do to the camera: turning, zooming and the joystick.
public sealed partial class CameraControl
{
    private const double ZoomRestSeconds = 0.5;

    public ELimitCameraDirType eLimitCameraDirType;

    private bool m_UserHandleMoveCameraFit;
    private Vector3 m_UserHandleMoveDir;

    /// <summary>When the zoomed distance goes to the disk; null when it is there.</summary>
    private double? m_SavesZoomAt;

    /// <summary>The pitch is not yet the one that suits the joystick's direction.</summary>
    public bool m_UserHandleMoveCameraChange { get; private set; }

    /// <summary>The joystick's last direction.</summary>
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

    /// <summary>True while a stick of the interface is dragged. A second finger is then not taken for a pinch.</summary>
    public static bool isJoystickDrag => s_JoystickDrags.Current;

    /// <summary>Refuses turning and zooming by hand.</summary>
    public bool operate_lock => m_OperateLocks.Current;

    private bool TakesInput => !operate_lock && mainCamera.OrNull() is { Enabled: true };

    /// <summary>For as long as a stick is dragged.</summary>
    public static IDisposable HoldJoystickDrag() => s_JoystickDrags.Hold(true);

    public IDisposable LockOperation() => m_OperateLocks.Hold(true);

    /// <summary>Turns by a drag, along its larger axis only. Dragging up lowers the camera.</summary>
    public void SetCameraDir(Vector2 dirVal)
    {
        if (!MayTurn || !TakesInput || camera_parameters is not { } tuning)
            return;
        TakeTurningOver();
        if (AllowedPartOf(dirVal) is not { } drag)
            return;

        BreakCameraFollow();
        m_RecoverStairwayTimer = Time.Now + tuning.collision_stairway_recover_time;
        if (MathF.Abs(drag.X) > MathF.Abs(drag.Y))
            currentAngleY += drag.X * tuning.sensitivity_angle_x;
        else
            currentAngleX -= drag.Y * tuning.sensitivity_angle_y;
        ClampAngle();
        OnAngleChangeAction?.Invoke(m_IsChanging ? 1 : 0, m_CurrentAngleX, m_CurrentAngleY);
    }

    /// <summary>Sets the distance within the state's limits, without remembering it. A running move ends there.</summary>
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

    /// <summary>Zooms by a pinch (positive comes nearer) and remembers the distance for the state.</summary>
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

    /// <summary>Once for a whole zoom, for that changes the distance in each frame and a save takes milliseconds.</summary>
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
