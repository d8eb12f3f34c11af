namespace Client.Presentation;

// The tween that moves the camera. Only one runs at a time.
public sealed partial class CameraControl
{
    /// <summary>The time in seconds that is assumed for a part of the move if no speed is given or nothing changes.</summary>
    private const float UnknownSeconds = 1;

    /// <summary>True while a tween, the automatic follow or the joystick is changing the camera.</summary>
    public bool m_IsChanging;

    /// <summary>The last tween. It is kept after its end.</summary>
    private Tween? m_Tweener;

    /// <summary>Turns the camera for the running move. Null if the move doesn't turn it, or if the player has started to turn it.</summary>
    private Action<float>? m_Turn;

    /// <summary>The distance and the field of view at the end of the running move. If the field of view is 0, it isn't changed.</summary>
    private (float Distance, float FieldOfView)? m_Goal;

    /// <summary>The distance at the end of the running move, or the current one if there is no move.</summary>
    public float ViewDisGoal => m_Goal?.Distance ?? m_ViewDis;

    public float smooth_time_max => curCameraStateInfo is { smooth_time_max: > 0 } state ? state.smooth_time_max : camera_parameters?.smooth_time_max ?? 1;

    private bool IsTweening => m_Tweener is { IsPlaying: true };

    /// <summary>
    /// Moves to a yaw, pitch and distance. The time is that of the slowest of these changes. If the field of view is 0, the current one is kept.
    /// </summary>
    public void Lerp2Target(float rot_y, float rot_x, float distance, float angle_speed, float distanceSpeed, EModifyCameraPriorityType priorityType,
        float field_view = 0, float field_speed = 0, int ease = Ease.Unset, bool timeLimit = true)
    {
        float turning = MathF.Max(MathF.Abs(m_CurrentAngleX - rot_x), MathF.Abs(m_CurrentAngleY - rot_y));
        float seconds = angle_speed > 0 ? turning / angle_speed : UnknownSeconds;
        seconds = MathF.Max(seconds, distanceSpeed > 0 ? MathF.Abs(m_ViewDis - distance) / distanceSpeed : UnknownSeconds);
        seconds = MathF.Max(seconds, SecondsToFieldOfView(field_view, field_speed) ?? UnknownSeconds);
        Lerp2Target(rot_y, rot_x, distance, Limited(seconds, timeLimit), EaseOrDefault(ease), priorityType, field_view);
    }

    /// <summary>Moves to a yaw, pitch and distance in a given time. The camera turns in the shorter direction.</summary>
    public void Lerp2Target(float rot_y, float rot_x, float distance, float lerp_time, int ease, EModifyCameraPriorityType priorityType, float field_view = 0)
    {
        if (lerp_time <= 0 || lockByScript)
            return;
        var (pitch, yaw) = (m_CurrentAngleX, m_CurrentAngleY);
        StartStateTween(distance, field_view, lerp_time, ease, priorityType, turn: part =>
        {
            currentAngleX = Angles.Lerp(pitch, rot_x, part);
            currentAngleY = Angles.Lerp(yaw, rot_y, part);
        });
    }

    /// <summary>Changes only the distance and the field of view. The time is that of the faster of the two changes.</summary>
    public void Lerp2TargetDistance(float distance, float distanceSpeed, int ease, EModifyCameraPriorityType priorityType,
        float field_view = 0, float field_speed = 0, bool timeLimit = true)
    {
        float seconds = distanceSpeed > 0 ? MathF.Abs(m_ViewDis - distance) / distanceSpeed : 0;
        seconds = Limited(MathF.Min(seconds, SecondsToFieldOfView(field_view, field_speed) ?? seconds), timeLimit);
        if (lockByScript)
            return;
        if (seconds > 0)
        {
            StartStateTween(distance, field_view, seconds, ease, priorityType, turn: null);
            return;
        }

        // The camera already has these values. But if it is moving to others, the running move must end with these.
        if (m_Goal is { } goal)
            m_Goal = (distance, field_view > 0 ? field_view : goal.FieldOfView);
    }

    public void SkillLerp2Target(float rot_y, float rot_x, float distance, float lerp_time, int ease)
        => Lerp2Target(rot_y, rot_x, distance, lerp_time, ease, EModifyCameraPriorityType.EModifyCameraPriority_Skill);

    /// <summary>Stops every automatic movement of the camera and clears its priority.</summary>
    public void ClearCameraTweener()
    {
        KillTween();
        EndTurning();
    }

    /// <summary>
    /// Ends the running move at once, because another camera's view follows. Distance and field of view get the values that they would have had at its
    /// end.
    /// </summary>
    public void FinishMove()
    {
        if (m_Goal is var (distance, fieldView))
        {
            viewDis = distance;
            if (fieldView > 0)
                SetFieldOfView(fieldView);
        }
        KillTween();
    }

    /// <summary>Called when the player turns the camera. A running move then only changes the distance and the field of view.</summary>
    private void TakeTurningOver()
    {
        bool moves = m_Goal is var (distance, fieldView) && (distance != m_ViewDis || fieldView > 0 && fieldView != fieldOfView);
        if (!moves)
            KillTween();
        EndTurning();
    }

    private void EndTurning()
    {
        m_Turn = null;
        EndFollow();
        m_IsChanging = m_UserHandleMoveCameraFit = m_UserHandleMoveCameraChange = false;
    }

    private void KillTween()
    {
        m_Tweener?.Kill();
        EndMove();
        EndGlide();
        if (m_UnlocksAfterTween)
            CheckUnlock();
    }

    private void EndMove()
    {
        (m_Turn, m_Goal) = (null, null);
        ClearModifyCameraPriority();
    }

    private void StartStateTween(float distance, float fieldView, float seconds, int ease, EModifyCameraPriorityType priorityType, Action<float>? turn)
    {
        // If this move has no field of view, it ends with that of the move before.
        var goal = (distance, fieldView > 0 ? fieldView : m_Goal?.FieldOfView ?? 0);
        ClearCameraTweener();
        SetModifyCameraPriority(priorityType);
        (m_Turn, m_Goal) = (turn, goal);
        var (fromDistance, fromFieldView) = (m_ViewDis, fieldOfView);
        StartTween(seconds, ease, part =>
        {
            m_Turn?.Invoke(part);
            if (m_Goal is not var (toDistance, toFieldView))
                return;
            viewDis = float.Lerp(fromDistance, toDistance, part);
            if (toFieldView > 0)
                SetFieldOfView(float.Lerp(fromFieldView, toFieldView, part));
        }).OnComplete(() =>
        {
            EndMove();
            OnTweenCompleteAction?.Invoke();
        });
    }

    private Tween StartTween(float seconds, int ease, Action<float> step)
    {
        m_IsChanging = true;
        return m_Tweener = Tweens.Float(0, 1, seconds, part => step(Math.Clamp(part, 0, 1))).Ease(ease).OnComplete(() => m_IsChanging = false);
    }

    private float? SecondsToFieldOfView(float degrees, float speed)
        => degrees > 0 && speed > 0 && degrees != fieldOfView ? MathF.Abs(degrees - fieldOfView) / speed : null;

    private float Limited(float seconds, bool timeLimit) => timeLimit && smooth_time_max > 0 ? MathF.Min(seconds, smooth_time_max) : seconds;

    private int EaseOrDefault(int ease) => ease != Ease.Unset ? ease : camera_parameters?.ease_smooth ?? Ease.InOutQuad;
}
