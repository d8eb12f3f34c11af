using System.Numerics;

namespace Client.Entity;

/// <summary>
/// Switches the local player's automatic fight on and off, pauses it while the player acts by hand, and knows the place to which it returns.
/// The auto-fight state chooses targets and skills. Here is also when the scripts may lead the player on to its task.
/// </summary>
public sealed partial class AutoFightModule(UserEntity owner)
{
    private const float GatherWindowSeconds = 0.5f;
    private const float DefaultPauseSeconds = 2;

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

    private readonly UserEntity m_User = owner;
    private UserEntity.AutoState m_AutoState;

    /// <summary>Gathering has just begun, and the scripts have yet to say so.</summary>
    private bool m_IsStartGatherAction;
    private float m_GatherTimer;

    public bool IsAutoFight => mIsAutoFight && m_AutoState != UserEntity.AutoState.ManualFromFight;
    public bool isGathering => m_IsStartGatherAction || m_IsGathering;

    public UserEntity.AutoState autoState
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

    private static ClientEventManager Events => ClientEventManager.GetInstance();

    /// <param name="fromManual">A pause has ended; a path that the player chose meanwhile goes on.</param>
    public void StartAutoFight(bool fromManual)
    {
        if (GameSceneManager.s_close_auto)
        {
            // Scripts and the return after a lost connection set the state before they call this. As no fight begins, it is taken back.
            if (!mIsAutoFight)
                autoState = UserEntity.AutoState.None;
            Events.PushEventToLua(ClientEventID.CE_AuotFight_Is_Close);
            return;
        }

        mIsAutoAttack = false;
        if (IsAutoFight)
        {
            ResetHangupToTarget(m_User.m_EntityID, isforce: true);
            return;
        }

        mManualFightEndTime = m_GatherTimer = 0;
        m_IsStartGatherAction = false;
        mIsAutoFight = true;
        autoState = UserEntity.AutoState.AutoFight;
        HangUpAt(m_User.m_Pos);
        m_User.m_UseSkillModule?.StopSkill();
        if (!fromManual)
            m_User.m_AIController?.Stop(EPathStopType.EPathStop_StartAutoFight);
        CallLuaMethodManager.StopUserFollow();
        Announce(ClientEventID.CE_AuotBattle_Start);
    }

    /// <summary>Ends the automatic fight for good, also one that is paused.</summary>
    public void StopAutoFight()
    {
        UserTargetMgr.GetInstance().mTaskNPCUnion.Clear();
        mIsAutoAttack = false;
        autoState = UserEntity.AutoState.None;
        if (!mIsAutoFight)
            return;

        mIsAutoFight = false;
        m_User.m_UseSkillModule?.StopSkill();
        m_User.m_UseSkillModule?.ClearSkillCache();
        m_User.m_AIController?.Stop(EPathStopType.EPathStop_StopAutoFight);
        Announce(ClientEventID.CE_AuotBattle_End);
    }

    /// <summary>The player acts by hand: the automatic fight pauses, or begins its pause anew.</summary>
    public void SetManualFight()
    {
        if (!mIsAutoFight)
            return;
        autoState = UserEntity.AutoState.ManualFromFight;
        mManualFightEndTime = SettingMgr.GetInstance().cfg_setting is { } settings ? settings.common?.recover_autofight_time ?? DefaultPauseSeconds : 0;
    }

    public void Update(float deltaTime)
    {
        UpdateAutoState(deltaTime);
        if (m_IsStartGatherAction && (m_GatherTimer += deltaTime) > GatherWindowSeconds)
            m_IsStartGatherAction = false;
    }

    public void OnStopToGather(ClientEvent clientEvent)
    {
        (m_IsStartGatherAction, m_GatherTimer) = (true, 0);
        SetManualFight();
    }

    public void OnExecuteTask(ClientEvent clientEvent)
    {
        if (mIsAutoFight)
            StopAutoFight();
        m_User.m_UseSkillModule?.StopSkill();
    }

    public void Clear()
    {
        StopAutoFight();
        m_EnableAutoTaskTrack = true;
        m_IsGathering = m_IsStartGatherAction = false;
        mManualFightEndTime = m_GatherTimer = 0;
        (mHangupScene, mHangupPos) = (0, default);
    }

    private void UpdateAutoState(float deltaTime)
    {
        if (m_AutoState == UserEntity.AutoState.ManualFromFight)
        {
            // The pause doesn't run out where the automatic fight is forbidden. The fight could not go on there, and would stay paused in
            // the scenes that follow.
            if (!GameSceneManager.s_close_auto && RunsOut(ref mManualFightEndTime, deltaTime))
                StartAutoFight(fromManual: true);
        }
        else if (m_AutoState == UserEntity.AutoState.None && m_EnableAutoTaskTrack && !m_User.IsMoving() && RunsOut(ref m_CheckAutoTaskTrackTime, deltaTime))
        {
            CallLuaMethodManager.RecoverTaskAutoTrack(force: false);
        }

        static bool RunsOut(ref float seconds, float passed) => seconds > 0 && (seconds -= passed) <= 0;
    }

    private static void Announce(int eventID)
    {
        Events.PushEvent(eventID);
        Events.PushEventToLua(eventID);
    }
}
