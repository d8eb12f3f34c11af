using PBProto;

namespace Client.Entity;

// Switching the automatic fight on and off, and pausing it while the player acts by hand. The auto-fight state chooses targets and skills.
public sealed partial class UserEntity
{
    private const float GatherWindowSeconds = 0.5f;
    private const float DefaultPauseSeconds = 2;

    public AutoState m_AutoState;

    /// <summary>Stays true through a pause.</summary>
    public bool mIsAutoFight;

    /// <summary>A skill cast by hand goes on by itself, until the player steers.</summary>
    public bool mIsAutoAttack;

    /// <summary>Seconds left of the pause. One that begins at 0 never ends by itself.</summary>
    public float mManualFightEndTime;

    /// <summary>The scripts may lead it on to its task. Changes of scene and cutscenes switch this off for their time.</summary>
    public bool m_EnableAutoTaskTrack = true;

    /// <summary>Seconds of standing still until the scripts lead it to its task again.</summary>
    public float m_CheckAutoTaskTrackTime;

    /// <summary>The scripts say when it gathers.</summary>
    public bool m_IsGathering;

    /// <summary>Gathering has just begun, and the scripts have yet to say so.</summary>
    public bool m_IsStartGatherAction;
    private float m_GatherTimer;

    public enum AutoState
    {
        None = 0,
        AutoFight = 1,
        ManualFromFight = 2,
    }

    public bool IsAutoFight => mIsAutoFight && m_AutoState != AutoState.ManualFromFight;
    public bool IsAutoFightOrManual => mIsAutoFight;
    public bool IsAutoAttack { get => mIsAutoAttack; set => mIsAutoAttack = value; }
    public bool enableAutoTaskTrack { get => m_EnableAutoTaskTrack; set => m_EnableAutoTaskTrack = value; }
    public bool isGathering { get => m_IsStartGatherAction || m_IsGathering; set => m_IsGathering = value; }

    public AutoState autoState
    {
        get => m_AutoState;
        set
        {
            if (m_AutoState == value)
                return;
            m_AutoState = value;
            Events.PushEvent(ClientEventID.CE_AutoState_Change);
            Events.PushEventToLua(ClientEventID.CE_AutoState_Change, isImmediately: false, timeLock: 0, (int)value);
        }
    }

    public static void TargetChangedNotify()
    {
        var targets = UserTargetMgr.GetInstance();
        if (EntityManager.GetInstance().GetEntity<CharacterEntity>(targets.mTargetId) is { } target && targets.IsCanPickTarget)
            target.ShowHeadInfo();
    }

    public bool IsHealOccu() => false;

    public bool IsHealSpec() => false;

    public bool IsPVPOrPVE() => IsReallyFighting();

    /// <param name="fromManual">A pause has ended; a path that the player chose meanwhile goes on.</param>
    public void StartAutoFight(bool fromManual)
    {
        if (GameSceneManager.s_close_auto)
        {
            Events.PushEventToLua(ClientEventID.CE_AuotFight_Is_Close);
            return;
        }

        mIsAutoAttack = false;
        if (IsAutoFight)
        {
            ResetHangupPos(isforce: true);
            return;
        }

        mManualFightEndTime = m_GatherTimer = 0;
        m_IsStartGatherAction = false;
        mIsAutoFight = true;
        autoState = AutoState.AutoFight;
        HangUpAt(m_Pos);
        m_UseSkillModule?.StopSkill();
        if (!fromManual)
            m_AIController?.Stop(EPathStopType.EPathStop_StartAutoFight);
        CallLuaMethodManager.StopUserFollow();
        Announce(ClientEventID.CE_AuotBattle_Start);
    }

    /// <summary>Ends the automatic fight for good, also one that is paused.</summary>
    public void StopAutoFight()
    {
        UserTargetMgr.GetInstance().mTaskNPCUnion.Clear();
        mIsAutoAttack = false;
        autoState = AutoState.None;
        if (!mIsAutoFight)
            return;

        mIsAutoFight = false;
        m_UseSkillModule?.StopSkill();
        m_UseSkillModule?.ClearSkillCache();
        m_AIController?.Stop(EPathStopType.EPathStop_StopAutoFight);
        Announce(ClientEventID.CE_AuotBattle_End);
    }

    /// <summary>The player acts by hand: the automatic fight pauses, or begins its pause anew.</summary>
    public void SetManualFight()
    {
        if (!mIsAutoFight)
            return;
        autoState = AutoState.ManualFromFight;
        mManualFightEndTime = SettingMgr.GetInstance().cfg_setting is { } settings ? settings.common?.recover_autofight_time ?? DefaultPauseSeconds : 0;
    }

    public override void UpdateFightMode(int fightMode)
    {
        const int OnlyPve = 1 << (int)EEntityModeType.EEntityMode_Pve;
        int before = m_PropertyModule.fightMode;
        bool wasPreparing = m_PropertyModule.IsPreFightStatus;
        base.UpdateFightMode(fightMode);
        if (fightMode == 0 && before == OnlyPve)
            TargetChangedNotify();
        if (fightMode == 0 && before != 0)
            CheckReturnHangupPos();

        Events.PushEvent(ClientEventID.CE_User_FightMode_Change);
        if (m_PropertyModule.IsPreFightStatus && !wasPreparing)
            mStateManager.SetState(EAniStateType.PreFight);
    }

    public void UpdateAutoState(float deltaTime)
    {
        if (m_AutoState == AutoState.ManualFromFight)
        {
            if (RunsOut(ref mManualFightEndTime, deltaTime))
                StartAutoFight(fromManual: true);
        }
        else if (m_AutoState == AutoState.None && m_EnableAutoTaskTrack && !IsMoving() && RunsOut(ref m_CheckAutoTaskTrackTime, deltaTime))
        {
            CallLuaMethodManager.RecoverTaskAutoTrack(force: false);
        }

        static bool RunsOut(ref float seconds, float passed) => seconds > 0 && (seconds -= passed) <= 0;
    }

    private void UpdateGatherWindow(float deltaTime)
    {
        if (m_IsStartGatherAction && (m_GatherTimer += deltaTime) > GatherWindowSeconds)
            m_IsStartGatherAction = false;
    }

    private void OnStopToGather(ClientEvent clientEvent)
    {
        (m_IsStartGatherAction, m_GatherTimer) = (true, 0);
        SetManualFight();
    }

    private void OnExecuteTask(ClientEvent clientEvent)
    {
        if (IsAutoFightOrManual)
            StopAutoFight();
        m_UseSkillModule?.StopSkill();
    }

    private static void OnEntityRemoved(ClientEvent clientEvent)
    {
        int removedID = clientEvent.GetParameter<int>(0);
        var targets = UserTargetMgr.GetInstance();
        if (targets.mTargetId == removedID)
            targets.SetTargetForUserEntity(0);
        if (targets.mFriendTargetId == removedID)
            targets.SetFriendTarget(0);
    }

    private static void Announce(int eventID)
    {
        Events.PushEvent(eventID);
        Events.PushEventToLua(eventID);
    }

    private void ClearAutoFight()
    {
        StopAutoFight();
        m_EnableAutoTaskTrack = true;
        m_IsGathering = m_IsStartGatherAction = false;
        mManualFightEndTime = m_GatherTimer = 0;
        (mHangupScene, mHangupPos) = (0, default);
    }
}
