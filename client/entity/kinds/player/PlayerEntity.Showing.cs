namespace Client.Entity;

// Between real and fake, with all that belongs to the player; and the materials of a player that hides.
public partial class PlayerEntity
{
    public override void OnShowEntityObj()
    {
        SetObjShowState(m_IsUseFake);
        if (!IsSkillReportEntity())
            InitShadowModule();

        base.OnShowEntityObj();
        TellNamePlate();
        if (IsUser() ? EntityManager.GetInstance().showUserQiBao : EntityManager.GetInstance().showQiBao)
            ChangeQiBaoShowState(show: true);

        // What was put on a fake has no model yet.
        ChangeHeadDressState(!IsUser() || EntityManager.GetInstance().showUserHeadDress);
        ChangeAllPartDressState(show: true);
        EntityManager.GetInstance().ShowPlayerPet(state: true, this);
    }

    public override void OnHideEntityObj()
    {
        base.OnHideEntityObj();
        SetObjShowState(m_IsUseFake);
        DisposeShadowModule();
        TellNamePlate();
        ChangeQiBaoShowState(show: false);
        EntityManager.GetInstance().ShowPlayerPet(state: false, this);
        m_FollowMountModule?.SetMountActive(false);
    }

    public override void SetObjShowState(bool usefake)
    {
        base.SetObjShowState(usefake);
        m_MountModule?.OnShowStateChange(usefake);
        ChangeHoldEntityState(usefake);
        m_FollowMountModule?.SetMountActive(true);
    }

    /// <summary>
    /// Its pets, summons and companions follow it; but one that the game's rules hide does not come back, and of its pets only those that
    /// <see cref="EntityManager.ShowPlayerPet"/> finds room for.
    /// </summary>
    public void ChangeHoldEntityState(bool disable) => ForEachHeld<BaseEntity, bool>(disable, static (held, hides) =>
    {
        if (hides || held is not PetEntity)
            held.OnChangeShowState(hides);
    });

    public void ChangeHeadDressState(bool show) => m_HeadDressModule?.ChangeShowState(show);

    public void ChangeAllPartDressState(bool show) => ForEachPartDress(dress => dress.ChangeShowState(show));

    public void ChangeQiBaoShowState(bool show) => m_QiBaoModule?.ChangeShowState(show);

    public int GetGrassAreaId() => m_PBEntityData?.grass_area_id ?? 0;

    public void SetGrassAreaId(int id) => m_PBEntityData?.grass_area_id = id;

    /// <summary>Invisibility comes before hiding in grass.</summary>
    public void CheckChangeMaterial()
    {
        var settings = SettingMgr.GetInstance();
        string wanted = IsInvisible() ? settings.invision_material : GetGrassAreaId() != 0 ? settings.grass_material : "";
        if (wanted == cur_logic_mat_name)
            return;

        if (wanted.Length == 0)
            RecoverMaterialIncludeHolds();
        else
            SetMaterialIncludeHolds(wanted);
    }

    private void TellNamePlate()
    {
        if (!IsUser())
            ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_HEADINFO_BY_USE_FAKE, isImmediately: false, timeLock: 0, m_EntityID);
    }
}
