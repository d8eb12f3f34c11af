namespace Client.Entity;

// Whether an entity is shown. The reasons to hide it come first: only one that has none can leave the fake display or come back to the stage.
public abstract partial class BaseEntity
{
    public readonly ShowCount m_ShowCount;
    public EEntityShowState m_EntityShowState = EEntityShowState.ShowFull;

    /// <summary>Shown as a fake: the model and its attachments are hidden and only the logic runs.</summary>
    public bool m_IsUseFake;

    /// <summary>Never hidden for its distance or for the budget.</summary>
    public bool m_IsAlwaysVisibility;

    /// <summary>What is shown of the entity while no reason hides it.</summary>
    private EEntityShowState m_OwnShowState = EEntityShowState.ShowFull;
    private EHideReason m_HideReasons;
    private bool m_HasArrived;

    public EEntityShowState entityShowState { get => m_EntityShowState; set => Show(value); }

    public bool isUseFake => m_IsUseFake;

    /// <summary>The game's rules let it be seen.</summary>
    public bool isLogicShow => !IsHiddenFor(EHideReason.Invisible | EHideReason.Rules);

    /// <summary>
    /// The one answer to whether the player can see it now: nothing hides it, and it is not transparent. Distance and budget do not count, for whoever
    /// is a fake only for them keeps its name plate, and is shown when it is chosen.
    /// </summary>
    public virtual bool IsVisible => MayBeShown && ShowsModel;

    /// <summary>Whether there is a body that effects can hang on. Effects that are attached without one wait for it.</summary>
    internal virtual bool WearsEffects => !m_IsUseFake;

    /// <summary>There is no reason for it to be a fake. Distance and budget may still keep it one.</summary>
    public virtual bool MayBeShown => !IsHiddenFor(~EHideReason.OffStage);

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
    /// The entity is coming into the scene in view of the player, and its model may have yet to load. An entity that comes as a fake has
    /// arrived unseen: when it is shown later, perhaps after minutes, nothing that belongs to the arrival is played.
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

    /// <summary>Called when the entity is no fake any more.</summary>
    public virtual void OnShowEntityObj() { }

    /// <summary>Called when the entity has become a fake.</summary>
    public virtual void OnHideEntityObj() { }

    public virtual void OnRefreshEntityVisible() => OnChangeShowState(disable: !MayBeShown);

    public virtual void SetObjShowState(bool usefake) => m_EntityDisplay.ActorInstance?.ChangeShowState(usefake);

    public void Show(EEntityShowState state)
    {
        m_OwnShowState = state;
        RefreshShowState();
    }

    public void SetEntityLayer(int layer) => ObjectCommonUtils.SetObjLayer(m_EntityDisplay.ActorInstance?.trans, layer, recursively: true);

    public virtual void RecoverEntityLayer() => SetEntityLayer(layerMask);

    /// <summary>Notes a reason or takes it back, and changes nothing that is seen. For builds, which choose between fake and real later.</summary>
    protected void NoteHidden(EHideReason reason, bool hidden) => m_HideReasons = hidden ? m_HideReasons | reason : m_HideReasons & ~reason;

    /// <summary>Works out the show state after a reason has come or gone.</summary>
    protected void RefreshShowState()
    {
        var state = IsHiddenFor(EHideReason.OffStage) ? EEntityShowState.None : m_OwnShowState;
        if (state == m_EntityShowState)
            return;

        m_EntityShowState = state;
        OnShowStateChanged();
    }

    protected virtual void OnShowStateChanged() { }

    private void ClearShowState()
    {
        m_ShowCount.Clear();
        m_IsUseFake = m_IsAlwaysVisibility = false;
        m_HideReasons = EHideReason.None;
        m_HasArrived = false;
        m_EntityShowState = m_OwnShowState = EEntityShowState.ShowFull;
    }
}
