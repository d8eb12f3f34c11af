namespace Client.Entity;

// Whether an entity is shown. The reasons to hide it come first: only one that has none can leave the fake display.
public abstract partial class BaseEntity
{
    public readonly ShowCount m_ShowCount;
    public EEntityShowState m_EntityShowState = EEntityShowState.ShowFull;

    /// <summary>Shown as a fake: the model and its attachments are hidden and only the logic runs.</summary>
    public bool m_IsUseFake;

    /// <summary>Never hidden for its distance or for the budget.</summary>
    public bool m_IsAlwaysVisibility;

    private EHideReason m_HideReasons;
    private bool m_HasArrived;

    public EEntityShowState entityShowState { get => m_EntityShowState; set => m_EntityShowState = value; }

    public bool isUseFake => m_IsUseFake;

    /// <summary>The game's rules let it be seen.</summary>
    public bool isLogicShow => !IsHiddenFor(EHideReason.Invisible | EHideReason.Rules);

    /// <summary>There is no reason to hide it. Distance and budget may still keep it a fake.</summary>
    public virtual bool MayBeShown => m_HideReasons == EHideReason.None;

    /// <summary>The show state lets the model's object be active.</summary>
    public bool ShowsModel => m_EntityShowState is EEntityShowState.ShowMode or EEntityShowState.ShowFull;

    public bool isAlwaysVisibility
    {
        get => m_IsAlwaysVisibility;
        set
        {
            if (m_IsAlwaysVisibility == value)
                return;

            m_IsAlwaysVisibility = value;
            if (!value)
                return;
            OnChangeShowState(disable: false);
            StayInSight();
        }
    }

    public bool enableVisible
    {
        get => !IsHiddenFor(EHideReason.Switch);
        set
        {
            NoteHidden(EHideReason.Switch, !value);
            OnRefreshEntityVisible();
        }
    }

    /// <summary>
    /// It is coming into the scene before the player's eyes, and its model may have yet to load. Whoever comes as a fake has arrived unseen: when it
    /// is shown later, perhaps after minutes, nothing that belongs to the arrival is played.
    /// </summary>
    protected bool IsArriving { get => !m_HasArrived && !m_IsUseFake; set => m_HasArrived = !value; }

    /// <summary>Any of these reasons hides it.</summary>
    public bool IsHiddenFor(EHideReason reasons) => (m_HideReasons & reasons) != EHideReason.None;

    /// <summary>The one switch between fake and real. An entity that there is a reason to hide stays a fake.</summary>
    public void OnChangeShowState(bool disable)
    {
        if (disable == m_IsUseFake || (!disable && !MayBeShown))
            return;

        m_IsUseFake = disable;
        m_HasArrived = true;
        if (m_ShowCount.IsEntered)
            m_ShowCount.CountReal(add: !disable);
        else if (IsBaitan())
            BaitanEntityManager.GetInstance().ChangeReallyEntityCount(!disable);
        else if (HasClientNpcLogic)
            CallLuaMethodManager.OnChangeClientShowState(m_EntityID, real: !disable);

        if (disable)
            OnHideEntityObj();
        else
            OnShowEntityObj();
    }

    /// <summary>Calls off a running fade-out, at whose end the entity would become a fake.</summary>
    protected virtual void StayInSight() { }

    /// <summary>It has left the fake display.</summary>
    public virtual void OnShowEntityObj() { }

    /// <summary>It has become a fake.</summary>
    public virtual void OnHideEntityObj() { }

    public virtual void OnRefreshEntityVisible() => OnChangeShowState(disable: !MayBeShown);

    public virtual void SetObjShowState(bool usefake) => m_EntityDisplay.ActorInstance?.ChangeShowState(usefake);

    public virtual void Show(EEntityShowState state) => m_EntityShowState = state;

    public void SetEntityLayer(int layer) => ObjectCommonUtils.SetObjLayer(m_EntityDisplay.ActorInstance?.trans, layer, recursively: true);

    public void RecoverEntityLayer() => SetEntityLayer(layerMask);

    /// <summary>Notes a reason or takes it back, and changes nothing that is seen. For builds, which choose between fake and real later.</summary>
    protected void NoteHidden(EHideReason reason, bool hidden) => m_HideReasons = hidden ? m_HideReasons | reason : m_HideReasons & ~reason;

    private void ClearShowState()
    {
        m_ShowCount.Clear();
        m_IsUseFake = m_IsAlwaysVisibility = false;
        m_HideReasons = EHideReason.None;
        m_HasArrived = false;
        m_EntityShowState = EEntityShowState.ShowFull;
    }
}
