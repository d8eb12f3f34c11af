using System.Numerics;
using PBProto;
using static PBProto.EQingGongStateType;

namespace Client.Movement;

/// <summary>
/// The light-body leap of one character: each press starts the next stage's rise, between the stages it falls, and after the last it glides.
/// The local player's changes go to the server; other players follow its notifies. Owned by the move module.
/// </summary>
public sealed partial class QingGongModule(CharacterEntity owner)
{
    /// <summary>The stage in a request that tells only of a new state.</summary>
    public const int NoStage = -1;

    private readonly CharacterEntity mOwnerEntity = owner;
    private readonly Dictionary<int, AnimationFxSetData> m_AttachAfxMap = [];
    private CfgQingGongStage? m_QingGongStageCfg;
    private double m_StageTriggerTimer;
    private double m_QingGongStartTime;
    private Vector3 m_BeginPos;

    /// <summary>A press came too early; the next stage starts as soon as it may.</summary>
    private bool m_AutoNext;

    /// <summary>The view distance from before the leap; 0 when the camera was left alone.</summary>
    private float m_RecoverCameraDis;

    public bool qinggong { get; private set; }

    /// <summary>0 before the first.</summary>
    public int m_Stage { get; private set; }

    public EQingGongStateType m_StateType { get; private set; }

    public int occ => (int?)mOwnerEntity.m_PBEntityData?.role_main_data?.occup_type ?? 0;

    public int gender => (int?)mOwnerEntity.m_PBEntityData?.role_main_data?.gender_type ?? 0;

    private CfgQingGongFall? Fall => SettingMgr.GetInstance().GetQingGongFallSetting(occ, gender);

    private CfgQingGongGliding? Gliding => SettingMgr.GetInstance().GeQingGongGlidingSetting(occ, gender);

    private UserController? Controller => (mOwnerEntity as UserEntity)?.m_UserController;

    private float TimeInState => (float)(Time.Now - m_StageTriggerTimer);

    /// <summary>The share of its speed at which the stick moves a leaping character.</summary>
    public float GetQingGongSpeedRate() => m_StateType switch
    {
        EQingGongState_Gilding => Gliding?.handle_horizontal_speed_rate,
        EQingGongState_Fall => m_QingGongStageCfg?.handle_fall_horizontal_speed_rate,
        EQingGongState_Up when m_QingGongStageCfg is { lock_dir: false } stage => stage.horizontal_speed_rate,
        _ => null,
    } ?? 1;

    /// <summary>The stick does not count now.</summary>
    public bool GetLockDir() => m_StateType == EQingGongState_ForceFall || (m_StateType == EQingGongState_Up && m_QingGongStageCfg is { lock_dir: true });

    public float GetQinggGongRatateTime() => m_QingGongStageCfg?.rotate_time ?? BaseEntity.C_ROTATION_TIME;

    /// <summary>Called when the local player presses the button for a leap.</summary>
    public bool UseQingGong()
    {
        if (!mOwnerEntity.IsUser() || !OnQingGong(m_Stage + 1))
            return false;

        EntityMsgHandler.SendQingGongRequest(m_Stage, EQingGongState_Up);
        return true;
    }

    /// <summary>Starts a stage, if it may.</summary>
    public bool OnQingGong(int stage)
    {
        // Another player's leap may begin here before the last one has ended: on its own screen that player has landed already.
        if (stage == 1 && !mOwnerEntity.IsUser())
            EndLeap();

        if (m_StateType is EQingGongState_ForceFall or EQingGongState_Gilding || mOwnerEntity.m_EnableRigidbody)
            return false;

        if (mOwnerEntity.IsUser() && m_StateType == EQingGongState_Up && TimeInState < m_QingGongStageCfg?.lock_stage_time)
        {
            m_AutoNext = true;
            return false;
        }

        // Only the local player is asked for what it has learnt. The others' own clients have checked that.
        if (StageRecord(stage) is not { } record
            || (mOwnerEntity.IsUser() && !string.IsNullOrEmpty(record.trigger) && !CallLuaMethodManager.IsTriggered(record.trigger)))
            return false;

        BeginStage(stage, record);
        return true;
    }

    /// <summary>For a character that comes into sight in the middle of its leap.</summary>
    public void Resume(int stage, EQingGongStateType state)
    {
        stage = Math.Max(stage, 1);
        if (qinggong || state == EQingGongState_None || StageRecord(stage) is not { } record)
            return;

        if (state == EQingGongState_Up)
        {
            BeginStage(stage, record);
            return;
        }

        (m_Stage, m_QingGongStageCfg) = (stage, record);
        BeginLeap();
        if (state == EQingGongState_ForceFall)
            ForceStopQingGong();
        else
            EnterNewStageType(state);
    }

    /// <summary>Enters the next state of a running leap. Does nothing without a leap, since nobody would ever end the state.</summary>
    public void EnterNewStageType(EQingGongStateType nextType)
    {
        if (!qinggong || nextType == m_StateType)
            return;

        EnterState(nextType);
        if (nextType == EQingGongState_Fall && Fall != null && m_QingGongStageCfg is { } stage)
            PlayAfx(stage.fall_start_afx);
        else if (nextType == EQingGongState_Gilding && Gliding is { } gliding)
            PlayAfx(gliding.afx, gliding.remove_afx);
    }

    /// <summary>Breaks the leap off: the character falls straight down.</summary>
    public void ForceStopQingGong()
    {
        if (!qinggong)
            return;

        m_AutoQG = false;
        EnterState(EQingGongState_ForceFall);
        if (Fall is { } fall)
            PlayAfx(fall.break_start_afx, fall.remove_afx);
    }

    /// <summary>Breaks the leap off for a reason of this client's own, and tells the server that the local player falls.</summary>
    public void BreakOff()
    {
        if (!qinggong || m_StateType == EQingGongState_ForceFall)
            return;

        ForceStopQingGong();
        if (mOwnerEntity.IsUser())
            EntityMsgHandler.SendQingGongRequest(NoStage, EQingGongState_ForceFall);
    }

    /// <summary>Ends the leap without a landing, as for a teleport or a flight. The goal of an automatic leap belongs to the old place and goes too.</summary>
    public void ClearQingGong()
    {
        ClearAutoQingGong();
        EndLeap();
    }

    /// <summary>For the end of the entity's life: nobody is shown again and nobody told. The camera may go on with the player's next entity.</summary>
    public void Forget()
    {
        ClearAutoQingGong();
        ResetLeap();
        RestoreCamera();
    }

    private void BeginStage(int stage, CfgQingGongStage record)
    {
        if (record.lock_dir && Controller?.inputDir.WithY(0) is { } steered && !steered.IsCloseTo(Vector3.Zero))
            mOwnerEntity.forward = steered;

        m_QingGongStageCfg = record;
        if (!qinggong)
            BeginLeap();
        mOwnerEntity.m_MoveModule.ClearJump();
        if (mOwnerEntity.IsUser())
            ShowStageToUser(record);

        m_Stage = stage;
        m_AutoNext = false;
        EnterState(EQingGongState_Up);
        PlayAfx(record.start_afx, record.remove_afx);
        m_BeginPos = mOwnerEntity.m_Pos;
        mOwnerEntity.SetPosChanged();
        mOwnerEntity.EnableRigidbody(enable: false);
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_QingGong_Start);
    }

    private void BeginLeap()
    {
        qinggong = true;
        m_QingGongStartTime = Time.Now;
        mOwnerEntity.OnRestMount();
        ResetFollowers();
    }

    /// <summary>However a leap ends, the server, the camera and the skill bar with its button that breaks it off hear of it here.</summary>
    private void EndLeap()
    {
        if (!qinggong)
            return;

        ResetLeap();
        ResetFollowers();
        if (!mOwnerEntity.IsUser())
            return;

        EntityMsgHandler.SendQingGongEndReport();
        RestoreCamera();
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_QingGong_End);
    }

    private void ResetLeap()
    {
        m_StateType = EQingGongState_None;
        qinggong = m_AutoNext = false;
        m_Stage = 0;
        m_QingGongStageCfg = null;
        m_StageTriggerTimer = m_QingGongStartTime = 0;
        foreach (var set in m_AttachAfxMap.Values)
            Release(set);
        m_AttachAfxMap.Clear();
    }

    private void EnterState(EQingGongStateType state) => (m_StateType, m_StageTriggerTimer) = (state, Time.Now);

    private CfgQingGongStage? StageRecord(int stage) => SettingMgr.GetInstance().GetQingGongStageSetting(occ, gender, stage);
}
