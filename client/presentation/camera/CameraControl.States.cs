namespace Client.Presentation;

// Chooses one of the camera's named states and changes to it, at once or with a tween.
public sealed partial class CameraControl
{
    private const string LockedVariant = "_L";

    public CameraStateInfo? curCameraStateInfo;

    /// <summary>The pitch, yaw and distance to which the camera changes.</summary>
    private readonly record struct View(float Pitch, float Yaw, float Distance);

    public string GetCurCameraStateName() => curCameraStateInfo?.m_Name ?? NormalState;

    /// <summary>The name of the current state, without the suffix of its locked variant.</summary>
    public string PlainStateName
        => GetCurCameraStateName() is var name && name.EndsWith(LockedVariant, StringComparison.Ordinal) ? name[..^LockedVariant.Length] : name;

    public float GetCurCameraViewDistance() => curCameraStateInfo?.viewDistance ?? current_distance;

    /// <summary>Returns the state with this name. While the camera is locked, returns the state's locked variant if there is one.</summary>
    public CameraStateInfo? GetRealStateByName(string? name)
    {
        if (string.IsNullOrEmpty(name))
            return null;
        var variant = isLockCamera ? camera_parameters?.GetState(name + LockedVariant) : null;
        return variant ?? camera_parameters?.GetState(name);
    }

    /// <summary>Changes to a state. With a speed of 0, that of the camera's parameters is used.</summary>
    /// <param name="isReset">True when the state is applied again. Then <see cref="viewDisOffset"/> is still added to the distance.</param>
    public void ChangeCameraState(string? stateName, bool isSmooth = true, bool isReset = false, EIgnoreAngleType ignoreAngleType = default,
        float angle_speed = 0, float distanceSpeed = 0, EModifyCameraPriorityType priorityType = default)
    {
        if (!MayChange(priorityType) || GetRealStateByName(stateName) is not { } state)
            return;
        isSmooth &= MayMoveSmoothly;
        Enter(state, isSmooth);
        var view = Keeping(ignoreAngleType, new View(state.angle_x, state.angle_y, state.viewDistance + (isReset ? m_ViewDisOffset : 0)));
        if (isSmooth)
        {
            MoveTo(view, turns: ignoreAngleType != EIgnoreAngleType.EIgnoreAngle_All, state, angle_speed, distanceSpeed, priorityType);
            return;
        }
        ClearCameraTweener();
        SnapTo(view, state);
    }

    /// <summary>
    /// Changes to a state, or stays in the current one if there is no state with this name. For each of pitch (x), yaw (y) and distance, the caller
    /// chooses whether it is kept, given, or taken from the state.
    /// </summary>
    public void ChangeCameraStateByNameByParam(string? stateName, EModifyParamType modifyAngelXType, EModifyParamType modifyAngelYType,
        EModifyParamType modifyDisType, bool isSmooth, EModifyCameraPriorityType priorityType, int ease = Ease.Unset,
        float angle_x = 0, float angle_y = 0, float dis = 0, float angle_speed = 0, float distance_speed = 0, bool timeLimit = true)
    {
        if (!MayChange(priorityType) || (GetRealStateByName(stateName) ?? curCameraStateInfo) is not { } state)
            return;
        isSmooth &= MayMoveSmoothly;
        Enter(state, isSmooth);
        var view = new View(
            Choose(modifyAngelXType, m_CurrentAngleX, angle_x, state.angle_x),
            Choose(modifyAngelYType, m_CurrentAngleY, angle_y, state.angle_y),
            Choose(modifyDisType, ViewDisGoal, dis, state.viewDistance));
        if (isSmooth)
        {
            bool turns = view.Pitch != m_CurrentAngleX || view.Yaw != m_CurrentAngleY;
            MoveTo(view, turns, state, angle_speed, distance_speed, priorityType, ease, timeLimit);
            return;
        }
        ClearCameraTweener();
        SnapTo(view, state);
    }

    /// <summary>
    /// Turns the camera without changing its state. Only here, <paramref name="angle_x"/> is the yaw and <paramref name="angle_y"/> the pitch.
    /// </summary>
    public void ChangeCameraParam(bool isSmooth, float angle_x, float angle_y, EIgnoreAngleType ignoreAngleType = default,
        EModifyCameraPriorityType priorityType = default)
    {
        if (!MayChange(priorityType) || curCameraStateInfo is not { } state)
            return;
        targetPosOffset = state.targetPosOffset;
        var view = Keeping(ignoreAngleType, new View(Pitch: angle_y, Yaw: angle_x, state.viewDistance + m_ViewDisOffset));
        if (isSmooth && MayMoveSmoothly)
        {
            MoveTo(view, turns: ignoreAngleType != EIgnoreAngleType.EIgnoreAngle_All, state, angleSpeed: 0, distanceSpeed: 0, priorityType);
            return;
        }
        KillTween();
        SnapTo(view, state);
    }

    /// <summary>In a smooth change the camera keeps its lag behind a runner. Else it would hop forward by up to a metre.</summary>
    private void Enter(CameraStateInfo state, bool isSmooth)
    {
        curCameraStateInfo = state;
        targetPosOffset = state.targetPosOffset;
        if (!isSmooth && targetTrans.IsAlive())
            targetPosition = targetTrans.Position;
    }

    private View Keeping(EIgnoreAngleType ignored, View view) => ignored switch
    {
        EIgnoreAngleType.EIgnoreAngle_X => view with { Yaw = m_CurrentAngleY },
        EIgnoreAngleType.EIgnoreAngle_Y => view with { Pitch = m_CurrentAngleX },
        EIgnoreAngleType.EIgnoreAngle_All => view with { Pitch = m_CurrentAngleX, Yaw = m_CurrentAngleY },
        _ => view,
    };

    private static float Choose(EModifyParamType type, float current, float given, float ofState) => type switch
    {
        EModifyParamType.EModifyParam_Set => given,
        EModifyParamType.EModifyParam_Def => ofState,
        _ => current,
    };

    private void SnapTo(View view, CameraStateInfo state)
    {
        // If the state has no field of view, the current one is kept, as with a tween.
        if (state.m_FieldOfView > 0)
            SetFieldOfView(state.m_FieldOfView);
        (currentAngleX, currentAngleY, viewDis) = view;
    }

    private void MoveTo(View view, bool turns, CameraStateInfo state, float angleSpeed, float distanceSpeed, EModifyCameraPriorityType priorityType,
        int ease = Ease.Unset, bool timeLimit = true)
    {
        if (camera_parameters is not { } tuning)
            return;
        angleSpeed = angleSpeed == 0 ? tuning.angle_speed : angleSpeed;
        distanceSpeed = distanceSpeed == 0 ? tuning.distance_speed : distanceSpeed;
        if (turns)
            Lerp2Target(view.Yaw, view.Pitch, view.Distance, angleSpeed, distanceSpeed, priorityType, state.m_FieldOfView, tuning.field_speed, ease, timeLimit);
        else
            Lerp2TargetDistance(view.Distance, distanceSpeed, EaseOrDefault(ease), priorityType, state.m_FieldOfView, tuning.field_speed, timeLimit);
    }
}
