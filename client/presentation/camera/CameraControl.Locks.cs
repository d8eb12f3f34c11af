namespace Client.Presentation;

// The locks and priorities that decide what can move the camera.
public sealed partial class CameraControl
{
    /// <summary>While this is true, the camera's state can't be changed, no tween can start, and the player can't turn the camera.</summary>
    public bool lockByScript;

    /// <summary>True in a scene with a fixed view. Has the same effect as <see cref="system_lock"/>.</summary>
    public bool scene_lock;

    /// <summary>True when <see cref="lockByScript"/> is removed at the end of the running tween, even if it is stopped early.</summary>
    private bool m_UnlocksAfterTween;

    private readonly HeldValue<bool> m_OperateLocks = new(neutral: false);
    private bool m_SystemLock;
    private bool m_SystemHalfLock;
    private EModifyCameraPriorityType m_CurModifyCameraPriorityType;
    private int m_CurModifyCameraPriority;

    /// <summary>True when the player has chosen a fixed view in the settings. States then use their locked variant, and the camera doesn't turn.</summary>
    public bool system_lock
    {
        get => m_SystemLock;
        set
        {
            if (value == m_SystemLock)
                return;
            m_SystemLock = value;
            ChangeCameraState(PlainStateName, isSmooth: false);
        }
    }

    /// <summary>
    /// True when the player has chosen a calm view in the settings. The camera then changes at once instead of gliding, and isn't raised at stairs.
    /// </summary>
    public bool system_half_lock
    {
        get => m_SystemHalfLock;
        set
        {
            if (value == m_SystemHalfLock)
                return;
            m_SystemHalfLock = value;
            ChangeCameraState(curCameraStateInfo?.m_Name, isSmooth: false, isReset: true);
        }
    }

    public bool isLockCamera => m_SystemLock || scene_lock;

    private bool MayTurn => !lockByScript && !isLockCamera;

    private bool MayMoveSmoothly => !isLockCamera && !m_SystemHalfLock;

    public bool CheckCanModifyCamera(EModifyCameraPriorityType priorityType)
    {
        if (m_CurModifyCameraPriorityType == EModifyCameraPriorityType.EModifyCameraPriority_None || priorityType == m_CurModifyCameraPriorityType)
            return true;
        return priorityType != EModifyCameraPriorityType.EModifyCameraPriority_None && NumberOf(priorityType) > m_CurModifyCameraPriority;
    }

    public void SetModifyCameraPriority(EModifyCameraPriorityType priorityType)
    {
        if (priorityType != m_CurModifyCameraPriorityType)
            (m_CurModifyCameraPriorityType, m_CurModifyCameraPriority) = (priorityType, NumberOf(priorityType));
    }

    public void ClearModifyCameraPriority()
    {
        m_CurModifyCameraPriorityType = EModifyCameraPriorityType.EModifyCameraPriority_None;
        m_CurModifyCameraPriority = 0;
    }

    /// <summary>Sets <see cref="lockByScript"/> until the running tween has ended.</summary>
    public void DelayUnlock()
    {
        lockByScript = true;
        CheckUnlock();
    }

    public void CheckUnlock()
    {
        m_UnlocksAfterTween = IsTweening;
        if (m_UnlocksAfterTween)
            m_Tweener?.OnComplete(CheckUnlock);
        else
            lockByScript = false;
    }

    private bool MayChange(EModifyCameraPriorityType priorityType) => !lockByScript && CheckCanModifyCamera(priorityType);

    private static int NumberOf(EModifyCameraPriorityType priorityType) => GetModifyCameraPriorityAction?.Invoke(priorityType) ?? 0;
}
