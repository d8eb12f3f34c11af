namespace Client.Entity;

// The ways to hide an entity. Each has its own flag, and showing by one never undoes another.
public abstract partial class BaseEntity
{
    public EEntityShowState m_EntityShowState = EEntityShowState.ShowFull;

    /// <summary>Shown as a fake: the model and its attachments are hidden and only the logic runs.</summary>
    public bool m_IsUseFake;

    /// <summary>False while the game's rules hide it, as an invisibility buff does.</summary>
    public bool m_IsLogicShow = true;

    /// <summary>Never hidden for its distance or for the budget.</summary>
    public bool m_IsAlwaysVisibility;

    /// <summary>False while it is switched off, as a pet is while its owner swims.</summary>
    public bool m_EnableVisible = true;

    private ShowCount m_CountedAs;

    private enum ShowCount
    {
        None,
        Player,
        Pet,
        MountPet,
    }

    public EEntityShowState entityShowState { get => m_EntityShowState; set => m_EntityShowState = value; }

    public bool isUseFake => m_IsUseFake;

    public bool isLogicShow { get => m_IsLogicShow; set => m_IsLogicShow = value; }

    /// <summary>Nothing holds it in the fake display against the visibility rules.</summary>
    public bool mayBeShown => m_IsLogicShow && m_EnableVisible;

    /// <summary>The show state lets the model's object be active.</summary>
    public bool showsModel => m_EntityShowState is EEntityShowState.ShowMode or EEntityShowState.ShowFull;

    public bool isAlwaysVisibility
    {
        get => m_IsAlwaysVisibility;
        set
        {
            if (m_IsAlwaysVisibility == value)
                return;

            m_IsAlwaysVisibility = value;
            if (value)
                OnChangeShowState(disable: false);
        }
    }

    public bool enableVisible
    {
        get => m_EnableVisible;
        set
        {
            m_EnableVisible = value;
            OnRefreshEntityVisible();
        }
    }

    /// <summary>The one switch between fake and real. An entity that is logically hidden or switched off stays a fake.</summary>
    public void OnChangeShowState(bool disable)
    {
        if (disable == m_IsUseFake || (!disable && !mayBeShown))
            return;

        m_IsUseFake = disable;
        if (m_CountedAs != ShowCount.None)
            CountReal(add: !disable);
        else if (IsBaitan())
            BaitanEntityManager.GetInstance().ChangeReallyEntityCount(!disable);
        else if (hasClientNpcLogic)
            CallLuaMethodManager.OnChangeClientShowState(m_EntityID, real: !disable);

        if (disable)
            OnHideEntityObj();
        else
            OnShowEntityObj();
    }

    /// <summary>It has left the fake display.</summary>
    public virtual void OnShowEntityObj() { }

    /// <summary>It has become a fake.</summary>
    public virtual void OnHideEntityObj() { }

    public virtual void OnRefreshEntityVisible() => OnChangeShowState(disable: !m_EnableVisible);

    public virtual void SetObjShowState(bool usefake) => m_EntityDisplay.ActorInstance?.ChangeShowState(usefake);

    public virtual void Show(EEntityShowState state) => m_EntityShowState = state;

    public void SetEntityLayer(int layer) => ObjectCommonUtils.SetObjLayer(m_EntityDisplay.ActorInstance?.trans, layer, recursively: true);

    public void RecoverEntityLayer() => SetEntityLayer(layerMask);

    /// <summary>
    /// Enters another player or a pet into the registry's show counts; its build calls this once it has chosen <see cref="m_IsUseFake"/>.
    /// <see cref="Clear"/> takes it out again, so a build that failed earlier lowers no count.
    /// </summary>
    protected void CountAsPresent()
    {
        if (m_CountedAs != ShowCount.None || !(IsPlayer() || IsPet()))
            return;

        m_CountedAs = IsPlayer() ? ShowCount.Player : IsMountPetEntity() ? ShowCount.MountPet : ShowCount.Pet;
        CountPresent(add: true);
    }

    private void CountPresent(bool add)
    {
        if (m_CountedAs == ShowCount.Player)
            EntityManager.GetInstance().ChangeTotalPlayerCount(add);
        else
            EntityManager.GetInstance().ChangeTotalPetCount(add, m_CountedAs == ShowCount.MountPet);

        if (!m_IsUseFake)
            CountReal(add);
    }

    private void CountReal(bool add)
    {
        if (m_CountedAs == ShowCount.Player)
            EntityManager.GetInstance().ChangeRealPlayerCount(add);
        else
            EntityManager.GetInstance().ChangeRealPetCount(add, m_CountedAs == ShowCount.MountPet);
    }

    private void ClearShowState()
    {
        if (m_CountedAs != ShowCount.None)
            CountPresent(add: false);

        m_CountedAs = ShowCount.None;
        m_IsUseFake = m_IsAlwaysVisibility = false;
        m_EnableVisible = m_IsLogicShow = true;
        m_EntityShowState = EEntityShowState.ShowFull;
    }
}
