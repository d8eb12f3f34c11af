namespace Client.Presentation;

// Who may move the camera: the locks and the priorities.
public sealed partial class CameraControl
{
    /// <summary>Refuses every change of state, every tween and turning by hand.</summary>
    public bool lockByScript;

    /// <summary>The scene prescribes the view; works as <see cref="system_lock"/> does.</summary>
    public bool scene_lock;

    /// <summary>The script lock ends with the running tween, also when that is cut off.</summary>
    private bool m_UnlocksAfterTween;

    private readonly HeldValue<bool> m_OperateLocks = new(neutral: false);
    private bool m_SystemLock;
    private bool m_SystemHalfLock;
    private EModifyCameraPriorityType m_CurModifyCameraPriorityType;
    private int m_CurModifyCameraPriority;

    /// <summary>The player's choice of a fixed view: states take their locked variant, and nothing turns the camera.</summary>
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

    /// <summary>The player's choice of a calm view: changes snap, and stairs don't lift it.</summary>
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

    /// <summary>Holds the script lock until the running tween is complete.</summary>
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
