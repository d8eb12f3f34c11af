namespace Client.Entity;

// How the local player is built when it enters the world, and cleared for the pool.
public sealed partial class UserEntity
{
    public override bool BuildEntity()
    {
        bool isBuilt = base.BuildEntity();
        InitRigidbody();
        if (!isBuilt || !m_EntityDisplay.isReady)
            return false;

        InitShadowModule();
        RecoverEntityLayer();
        if (m_UserController == null)
        {
            m_UserController = new UserController(this);
            m_UserController.OnInit();
        }
        PutPivotOnModel();
        foreach (var (id, handler) in m_EventHandlers)
            Events.RegisterEvent(id, handler);
        if (IsDead())
            SetDeathState(showDeadImmediately: true, killEntityID: 0);

        foreach (int skillID in cfgPlayerInfo?.preload_skill ?? [])
            PreloadResManager.GetInstance().PreloadSkillLogicRes(skillID);
        UserWeaponChange();
        return true;
    }

    public override bool BuildEntityEnd()
    {
        base.BuildEntityEnd();
        Events.PushEvent(ClientEventID.CE_User_Build_End);
        Events.PushEvent(ClientEventID.CE_FlyStatus_Change);
        return true;
    }

    public override void LoadedCallback(bool success)
    {
        base.LoadedCallback(success);
        PutPivotOnModel();
    }

    /// <summary>Loads the clips that go with its weapon ahead of their first use.</summary>
    public void UserWeaponChange()
    {
        if (cfgPlayerGenderInfo is { } gender && SheetCfgManager.GetInstance().GetSheetConfigByID<CfgShenbing>(GodWeaponId)?.client != null)
            PreloadResManager.GetInstance().PreLoadAniByWeapon(Occupation, Occupation, gender.animator);
    }

    public override void Clear()
    {
        LeaveCentreOfScene();
        m_AutoFightModule.Clear();
        userGameState = UserGameState.Normal;

        m_UserController?.Dispose();
        m_UserController = null;
        foreach (var (id, handler) in m_EventHandlers)
            Events.UnRegisterEvent(id, handler);
        EntityHoldManager.GetInstance().Clear();
        m_PutPreviewModule.Clear();
        m_MoveLimitModule.UnLimit();
        LogicUserAutoFightState.s_Inst = null;

        m_ColliderModule.Dispose();
        _mKartMoveModule.Dispose();
        m_MoveLimitModule.Dispose();
        m_ElevatorModule.Dispose();

        // Nothing of a fast flight stays on the screen when the player leaves in the middle of it.
        if (isFlyingSkill)
            TakeDashOffScreen();
        GraphicToggleSetting.instance?.StopMotionBlur();
        base.Clear();

        // Last, for the modules' way out comes through the stand handler, which also sets this time.
        m_AutoFightModule.m_CheckAutoTaskTrackTime = 0;
        m_ReportModule.Clear();
        m_SteeringModule.Clear();
        ResetSteering();
        m_CameraFollowModule.Clear();
        ResetCamera();
        m_WhereaboutsModule.Clear();
        ResetFlags();
    }

    /// <summary>Grass bends around the model that is shown now, heads turn after it and the scene's triggers wait for it.</summary>
    protected override void OnModelShown(Transform model)
    {
        InteractionPosition.UnRegister(ActorLookAtUser.s_TargetTrans);
        InteractionPosition.Register(model, force_register: true);
        ActorLookAtUser.s_TargetTrans = DynamicTrigger.s_TargetTrans = model;
        if (SettingMgr.GetInstance().GetOccuInfo(Occupation) is { } occupation)
            ActorLookAtUser.s_TargetPosY = occupation.pivot_offset_min;
    }

    /// <summary>The model goes back to a pool, and its next owner must set off no trigger.</summary>
    private void LeaveCentreOfScene()
    {
        InteractionPosition.UnRegister(ActorLookAtUser.s_TargetTrans);
        ActorLookAtUser.s_TargetTrans = DynamicTrigger.s_TargetTrans = null;
    }

    private void ResetFlags()
    {
        if (m_UserInDialog)
            userInDialog = false;
        m_ShieldClickSelectTraget = m_PauseClientNpcFollow = m_ReadyMount = m_ReadyUnmount = m_DelayResetPos = m_TransformHideChangeTarget = false;
        (m_Energy, m_MaxEnergy) = (-1, 0);
        m_WaitFixTeleportHeight = 0;
    }
}
