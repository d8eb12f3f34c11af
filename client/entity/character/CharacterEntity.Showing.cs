using PBProto;

namespace Client.Entity;

// Hiding and showing the model, and keeping the blob shadow and the attached effects in step with it.
public abstract partial class CharacterEntity
{
    private const float DefaultShadowFactor = 0.8f;

    public bool m_ShowShadow = true;
    public float m_ShadowFactor = DefaultShadowFactor;

    public float shadowFactor { get => m_ShadowFactor; set => m_ShadowFactor = value; }

    /// <summary>The show state allows the model, and it does not sit inside a tank.</summary>
    public bool ShowsOwnModel => ShowsModel && m_MountModule is not { m_IsRide: true, m_MountSheet.is_tank: true };

    /// <summary>Whether there is a model to be seen. A totem counts also as a fake.</summary>
    public bool IsShow() => m_EntityDisplay.isReady && (!m_IsUseFake || cfgCreatureSheet?.creature_type == ECreatureType.ECreature_Totem);

    public override bool IsVisible => base.IsVisible && CanBeSeen();

    internal override bool WearsEffects => base.WearsEffects && !m_PropertyModule.IsBodyReplaced;

    protected override void OnShowStateChanged()
    {
        ApplyShowState();
        if (!ShowsModel)
            DisposeShadowModule();
        else if (MayBeShown)
            RecoverShadowModule();
        FollowVisibility();
    }

    /// <summary>
    /// Switches the models of the rider, the mount and what floats beside them, each by itself: any of them may stand alone by the time the
    /// state changes again.
    /// </summary>
    public void ApplyShowState()
    {
        m_EntityDisplay.ActorInstance?.Owner.SetActive(ShowsOwnModel);
        if (m_MountModule is { m_IsRide: true })
            m_MountModule.m_MountInstance?.Owner.SetActive(ShowsModel);
        m_FollowMountModule?.OnShowStateChange(!ShowsModel);
        m_QiBaoModule?.OnShowStateChange(!ShowsModel);
    }

    /// <summary>
    /// Whether becoming a fake simply hides the model with its effects, and the way back shows both. Players and pets do it in an order of
    /// their own, and missiles stay in sight.
    /// </summary>
    protected virtual bool HidesModelWithEffects => false;

    /// <summary>It goes with somebody whom it can't follow now, such as a pet whose owner swims.</summary>
    protected virtual bool IsLeftBehind => false;

    /// <summary>Whether those who walk after it can't follow it now, into deep water or in a leap.</summary>
    public bool IsBeyondWalkers => m_MoveModule.isQingGong || (IsUser() && m_IsSwim);

    protected override void StayInSight()
    {
        if (MayBeShown && m_FadeModule.IsFadingOut && !m_AlphaEndDestory)
            PlayAppearAlpha(forcePlay: false);
    }

    public override void OnShowEntityObj()
    {
        if (HidesModelWithEffects)
            SetObjShowState(m_IsUseFake);
        if (m_IsUseFake)
            return;

        // While it was a fake it may have moved and turned. This frame is drawn before its next update, so the model is put there now.
        if (mPosChanged)
            UpdatePosChanged(deltaTime: 0);
        m_HasInitAngle |= m_RotationModify;
        if (!IsKartControlActive)
            UpdateAngle(deltaTime: 0);
        RevertAllAttachFx();
        if (m_FadeModule.HasFadedAway)
            PlayAppearAlpha(forcePlay: false);
    }

    public override void OnHideEntityObj()
    {
        HideAllAttachFx();
        if (HidesModelWithEffects)
            SetObjShowState(m_IsUseFake);
    }

    public override void SetObjShowState(bool usefake)
    {
        base.SetObjShowState(usefake || m_PropertyModule.IsBodyReplaced);
        if (m_FigurePlace.IsAlive())
            m_KeptModel.OrNull()?.ChangeShowState(usefake);
    }

    public override void OnRefreshEntityVisible() => ApplyHideReasons(fades: false);

    /// <summary>Hides the character for a reason, or takes the reason away. With the last one it comes back.</summary>
    /// <param name="fades">It fades out first. What has faded out always fades in again. The stage is left at once.</param>
    public void SetHidden(EHideReason reason, bool hidden, bool fades = false)
    {
        NoteHidden(reason, hidden);
        if ((reason & EHideReason.OffStage) == EHideReason.None)
            ApplyHideReasons(fades);
        else
            RefreshShowState();
    }

    /// <summary>For invisibility buffs.</summary>
    public void SetInvisible(bool invisible)
    {
        if (invisible != IsHiddenFor(EHideReason.Invisible))
            SetHidden(EHideReason.Invisible, invisible);
    }

    public void SetInvisibleIncludeHolds(bool invisible) => IncludingHolds(invisible, static (character, value) => character.SetInvisible(value));

    /// <summary>For the scripts' rules.</summary>
    public void SetLogicShow(bool show)
    {
        if (show == IsHiddenFor(EHideReason.Rules))
            SetHidden(EHideReason.Rules, !show);
    }

    /// <summary>Switches the character off or on, at once or with a fade.</summary>
    /// <param name="hide_update_logic">Its states and moves go on while it is off.</param>
    public void SetEntityActive(bool active, bool isImmediately, bool hide_update_logic = false)
    {
        force_update_logic = !active && hide_update_logic;
        SetHidden(EHideReason.Switch, !active, fades: !isImmediately);
        if (!active || !MayBeShown || m_AlphaEndDestory)
            return;

        if (isImmediately)
            m_FadeModule.ShowOpaque();
        else
            PlayAppearAlpha(forcePlay: false);
    }

    /// <summary>Takes off the effects of buffs and the attached ones, as before the model is hidden or exchanged.</summary>
    public void HideAllAttachFx()
    {
        m_BuffModule.ClearAllBuffAfx();
        m_WornEffects.RecordAllAttachFx();
    }

    /// <summary>Undoes <see cref="HideAllAttachFx"/>. A fake gets its effects when it is shown, and a corpse that is gone when it is revived.</summary>
    public void RevertAllAttachFx()
    {
        if (!WearsEffects)
            return;

        m_BuffModule.InitAllBuffAfx();
        m_WornEffects.RevertAllAttachFxFromCache();
        mStateManager.ResumeEffects();
        UpdateWeaponAuras();
    }

    /// <summary>The effect that the creature always wears.</summary>
    public void PlayStaticFx(EFxType fxType) => AddAttachFx(StaticFxID, fxType);

    public void RemoveStaticFx() => RemoveAttachFxByID(StaticFxID);

    public virtual bool IsCanShowShadow() => true;

    /// <summary>Makes the module of the blob shadow. Only for characters that cast one: without the module nothing can bring a shadow back.</summary>
    public virtual void InitShadowModule()
    {
        m_ShadowModule ??= new ShadowModule(this);
        RealDisposeShadowModule();
        RecoverShadowModule();
    }

    /// <summary>
    /// Shows the blob shadow if the character may have one now: the dead have none, nor has anybody on a traffic line or during a cutscene. A cutscene
    /// hides the local player's shadow together with the model.
    /// </summary>
    public void RecoverShadowModule()
    {
        var entities = EntityManager.GetInstance();
        bool isTaken = entities.AreShadowsAway && !IsUser();
        m_ShowShadow = !isTaken && !IsShownDead && !inTraffic && entities.showRuntimeShadow <= EntityManager.EngineShadowLevel;
        if (m_ShowShadow && CanBeSeen())
            RealRecoverShadowModule();
    }

    public void DisposeShadowModule()
    {
        m_ShowShadow = false;
        RealDisposeShadowModule();
    }

    /// <summary>A character with a real shadow has no module, and the mount that follows it needs no blob shadow either.</summary>
    public void RealRecoverShadowModule()
    {
        if (m_ShadowModule == null)
            return;
        m_ShadowModule.Init(m_ShadowFactor);
        m_FollowMountModule?.InitShadowModule(m_ShadowFactor);
    }

    public void RealDisposeShadowModule()
    {
        m_ShadowModule?.Dispose();
        m_FollowMountModule?.DisposeShadowModule();
    }

    public void UpdateShadowModule()
    {
        m_ShadowModule?.OnUpdate();
        m_FollowMountModule?.UpdateShadowModule();
    }

    private void UpdateWeaponAuras()
    {
        m_WeaponSoulModule?.UpdateAttachEffectRuntimeID();
        m_WeaponSXShowModule?.UpdateAttachEffectRuntimeID();
    }

    /// <summary>Works out from the reasons to hide the character what is seen of it: the model with its effects, the shadow and the name plate.</summary>
    private void ApplyHideReasons(bool fades)
    {
        if (!MayBeShown)
        {
            FollowVisibility();
            if (fades && !m_IsUseFake)
                PlayDisappearAlpha(destory: false);

            // A model that is not there to be seen starts no fade.
            if (!fades || !m_FadeModule.IsFadingOut)
                OnChangeShowState(disable: true);

            DisposeShadowModule();
        }
        else if (!m_AlphaEndDestory)
        {
            OnChangeShowState(disable: false);
            StayInSight();
            RecoverShadowModule();
            FollowVisibility();
        }
    }

    /// <summary>
    /// Tells everything that does not hang on the body whether the player can see the character: the navigation mesh, the name plate, the
    /// player's targets, and the player itself if it sits behind it.
    /// </summary>
    internal void FollowVisibility()
    {
        NavMeshManager.GetInstance().SwitchDynamicBlock(this, IsVisible);
        if (IsVisible)
        {
            ShowHeadInfo();
            return;
        }

        HideHeadInfo();

        // If no reason hides it, only somebody's skill does for a moment. That skill may be meant for it, so it stays a target.
        if (!IsHiddenFor(~EHideReason.None) && CanBeSeen())
            return;

        UserTargetMgr.GetInstance().Forget(m_EntityID);

        // Behind it the local player would sit on nothing. It has to get off while the mount is still there.
        if (EntityManager.GetInstance().userEntity is { } user && user != this && user.m_DriverEntityID == m_EntityID)
            user.LeaveDriver();
    }

    private void CheckLeftBehind()
    {
        if (IsLeftBehind is var isLeft && isLeft != IsHiddenFor(EHideReason.LeftBehind))
            SetHidden(EHideReason.LeftBehind, isLeft, fades: !IsPetEntity());
    }

    private void IncludingHolds<T>(T argument, Action<CharacterEntity, T> action)
    {
        action(this, argument);
        ForEachHeld(argument, action);
    }
}
