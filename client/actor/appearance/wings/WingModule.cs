namespace Client.Actor;

/// <summary>The wings on a character's back. Unless their row or a mount forbids it, they come and go by a <see cref="WingCycle"/>.</summary>
public sealed partial class WingModule(CharacterEntity owner) : ModelModule(owner)
{
    private const int NoType = -1;

    public int m_WingId;
    public CfgWingSheet? m_CfgWingSheet;
    public CfgWingSheet? m_CfgSpeedWingSheet;

    private bool m_DisableAlpha;

    // The scripts keep the wings from coming and going.
    private bool m_StaysShown;

    public WingCycle cycle { get; } = new(static (wing, isShow) => wing.Owner.SetActive(isShow));

    public CharacterInstance? m_WingInstance => m_Instance;

    public CharacterInstance? wingInstance => m_Instance;

    public int WingId => m_WingId;

    public int ride_type => m_CfgWingSheet?.client_info?.ride_type ?? NoType;

    public int disable_type => m_CfgWingSheet?.client_info?.disable_type ?? NoType;

    public bool disable_alpha
        => m_DisableAlpha || (m_OwnerEntity.IsUser() ? SystemSettingManager.s_TmpDisableUserFacade : SystemSettingManager.s_TmpDisablePlayerFacade);

    private int gender => (int?)m_OwnerEntity.m_PBEntityData?.role_main_data?.gender_type ?? 0;

    public void ChangeWing(int wingId, bool force = false)
    {
        if (wingId == m_WingId && !force)
            return;
        (m_WingId, m_CfgWingSheet) = (wingId, Row<CfgWingSheet>(wingId));
        BuildWing();
    }

    public void ChangeSpeedWing(int wingId) => m_CfgSpeedWingSheet = Row<CfgWingSheet>(wingId);

    public bool BuildWing()
    {
        ReleaseWing();
        if (DressedActor == null)
            return false;

        List<string>? missing = null;
        var fxType = AppearanceModels.FxTypeOf(m_OwnerEntity, EFxType.EFx_UserChibang, EFxType.EFx_PlayerChibang);
        m_Instance = CreateInstance(ref m_CfgWingSheet, priority, EMiniCheckResType.EMiniCheckRes_Replace, ref missing, cycle.m_EffectList,
            DressLayer, fxType, initialAnim: "", autoAlphaEffect: false, gender);
        if (m_Instance is not { } wing || m_CfgWingSheet?.client_info is not { } info)
            return false;

        wing.changeDynamicBoneRoot = MotionBones.s_EnablePlayer || IsOwnLook ? 1 : 0;
        CheckNeedMiniResUpdate(missing);
        PresentDress(wing, $"wing_{m_WingId}");
        Attach();
        m_DisableAlpha = info.disable_apper;
        cycle.InitAnim(wing, m_CfgWingSheet, cycle.m_EffectList);
        wing.AddLoadedCallback(LoadedCallBack);
        m_OwnerEntity.RefreshWingShow();
        return true;
    }

    public void ReleaseWing()
    {
        cycle.Release();
        Release(0, mayPark: false);
    }

    public void LoadedCallBack(bool success)
    {
        if (!success)
            return;
        ResetAnim();
        if (m_OwnerEntity.IsWingHiddenByMount)
            ShowWing(isShow: false);
    }

    /// <summary>Puts the wings on the owner's present body.</summary>
    public void Attach()
    {
        if (m_Instance is not { } wing || m_CfgWingSheet?.client_info is not { } info)
            return;
        wing.Unattach();
        DressedActor?.AttachActorInstance(wing, info.wing_stickbone, GetWingOffsetByGender(info, gender), info.wing_anchors);
    }

    public void OnUpdate()
    {
        if (m_OwnerEntity.m_IsUseFake || m_Instance == null)
            return;
        if (!m_OwnerEntity.IsWingHiddenByMount)
            UpdateCycle();
        if (!m_OwnerEntity.isFlying)
            cycle.UpdateAnim();
    }

    /// <summary>Runs the fades. Where the wings may not fade, they are shown in full.</summary>
    private void UpdateCycle()
    {
        if (!disable_alpha && (cycle.m_CanPlayAlpha || GameSceneManager.GetInstance().is_swim))
            cycle.UpdateFades();
        else if (disable_alpha && !cycle.IsShownInFull)
            cycle.ResetAnim();
    }

    public void ShowWing(bool isShow) => cycle.ShowWing(isShow);

    public void TryShow(bool isShow)
    {
        if (m_Instance?.Owner.ActiveSelf == !isShow)
            ShowWing(isShow);
    }

    /// <summary>Whether the wings come and go at all, also those that are put on later.</summary>
    public void LetComeAndGo(bool allowed)
    {
        m_StaysShown = !allowed;
        m_OwnerEntity.RefreshWingShow();
    }

    /// <summary>Lets the wings come and go, or stops that.</summary>
    public void ChangeShowAlphaState(bool canPlay, bool force)
    {
        canPlay &= !m_StaysShown;
        if (m_Instance == null || canPlay == cycle.m_CanPlayAlpha && !force)
            return;
        cycle.m_CanPlayAlpha = canPlay;
        ResetAnim();
        if (disable_alpha)
            ShowWing(isShow: false);
    }

    /// <summary>Shows the wings in full. Their owner's clips depend on them, so it plays its state anew.</summary>
    public void ResetAnim()
    {
        cycle.ResetAnim();
        var states = m_OwnerEntity.mStateManager;
        states.SetState(EAniStateType.ZhanLi, force: false);
        states.ResetCurStateLayer();
        states.ReplayAni();
    }

    public void PlayAlphaEffect(float alpha) => cycle.PlayAlphaEffect(alpha);

    public void PlayAnim(string animName, float crossFadeTime = 0, float speed = 1, bool force = false) => cycle.PlayAnim(animName, crossFadeTime, speed, force);

    public void Clear()
    {
        ReleaseWing();
        cycle.Clear();
        (m_WingId, m_CfgWingSheet, m_CfgSpeedWingSheet, m_StaysShown) = (0, null, null, false);
    }

    // Forced, because the id stays the same: what changes is the stand-in's row for the real one.
    protected override void Rebuild() => ChangeWing(m_WingId, force: true);
}
