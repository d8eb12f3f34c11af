namespace Client.Combat;

/// <summary>
/// The running animation state of a character: it plays its row, says who may cut in, and asks for the next state when it is over.
/// Owned and reused by an <see cref="AnimatorStateManager"/>.
/// </summary>
public abstract partial class AnimatorStateBase(AnimatorStateManager manager, CharacterEntity entity)
{
    private const int NoState = (int)EAniStateType.None;
    private const int Percent = 100;

    /// <summary>Set by the registry on the frames in which looping stands look for a random variant.</summary>
    public static bool s_ForceCheckOver;

    protected readonly CharacterEntity m_Entity = entity;
    protected readonly AnimatorStateManager mStateMgr = manager;

    /// <summary>Game time; 0 when the state ends with its clip.</summary>
    private double mEndTime;
    private int loopTimes;

    /// <summary>The clip has just been asked for, so the model does not play it yet.</summary>
    private bool mFistFrame;

    /// <summary>Null while the object lies in the pool.</summary>
    public ConfFSMStateInfo? mStateInfo { get; private set; }
    public EAllowMoveType mAllowMoveType { get; private set; } = EAllowMoveType.Allow_All;
    public float duration { get; private set; }
    public int mNextStateLevel { get; private set; } = -1;
    public EEntityStateLevelType mNextStateLevelType { get; private set; }

    public abstract AnimatorStateType GetStateType();

    public virtual void EnterState(int stateId, EAllowMoveType moveType, float targetDuration, float speed, float beginTime,
        List<ConfAnimationSpeedSet>? speedSets)
    {
        if (mStateMgr.GetStateInfoByID(stateId) is not { } row)
            return;

        var next = mStateMgr.GetStateInfoByID(row.nextStateType);
        (mNextStateLevel, mNextStateLevelType) = (next?.level ?? -1, (EEntityStateLevelType)(next?.levelType ?? 0));
        (mStateInfo, mAllowMoveType, loopTimes, duration) = (row, moveType, row.loopTimes, targetDuration);
        mEndTime = targetDuration > 0 ? Time.Now + targetDuration : 0;
        mFistFrame = true;

        StartClips(row, speed == 1 ? row.ani_speed : speed, beginTime);
        AttachEffects(row);
        AddSpeedSets(speedSets);
        PlayEntrySound(row);
    }

    public virtual void LeaveState()
    {
        ReleaseLayer2();
        RemoveEffects();
        ClearSpeedSets();
        (mStateInfo, mAllowMoveType) = (null, EAllowMoveType.Allow_All);
        mEndTime = duration = 0;
    }

    public virtual bool TryBreak(int nextState)
    {
        if (mStateInfo is not { } row)
            return true;
        if (mStateMgr.GetStateInfoByID(nextState) is not { } next || (next.limit_enter == 1 && m_Entity.m_MoveModule.IsClientMoving()))
            return false;

        bool givesWay = (EEntityStateLevelType)row.levelType switch
        {
            EEntityStateLevelType.NotUseLevel => true,
            EEntityStateLevelType.HighLevelBreak => next.level > row.level,
            EEntityStateLevelType.SameAndHighBreak => next.level >= row.level,
            _ => false,
        };
        if (givesWay || IsOver())
            return true;

        // The legs may jump while the body finishes its blow.
        if (next.state_layer == (int)EAnimatorStateLayer.Jump)
            mStateMgr.SetLayer2(nextState);
        return false;
    }

    public virtual bool TryForceBreak(int nextState) => true;

    public virtual void Update()
    {
        UpdateSpeedSets();
        if (WaitsForEnterClip())
            return;

        bool isOver = IsOver();
        mFistFrame = false;
        if (!isOver || m_Entity.IsDead())
            return;

        int next = ChooseNextState();
        if (next == mStateInfo?.stateType)
            loopTimes += mStateInfo.loopTimes;
        SetNextState(next);
    }

    public virtual bool IsOver()
    {
        if (mStateInfo is not { } row)
            return true;

        bool loopsForGood = row.nextStateType == row.stateType && mStateMgr.curStateLayer is EAnimatorStateLayer.Stand or EAnimatorStateLayer.Move;
        if (loopsForGood && !(row.randomWeight > 0 && s_ForceCheckOver))
            return false;
        if (mEndTime > 0)
            return Time.Now > mEndTime;
        return !mFistFrame && m_Entity.m_EntityDisplay.ActorInstance is { IsBeingBuilt: false } && !m_Entity.IsAnimationPlaying(mCurAni, loopTimes);
    }

    public virtual void SetNextState(int nextState) => mStateMgr.SetNextState(nextState, mStateInfo?.force_next == true);

    private int ChooseNextState()
    {
        if (mStateInfo is not { } row || GetStateType() == AnimatorStateType.Dead)
            return (int)EAniStateType.ZhanLi;

        var variants = row.optionalStateType;
        if (row.randomWeight != 0 && variants.Count > 0 && row.randomWeight >= GameRandom.Range(0, Percent))
            return FsmIdleMecha() ? row.stateType : variants[GameRandom.Range(0, variants.Count)];
        return row.nextStateType == NoState ? row.stateType : row.nextStateType;
    }

    /// <summary>A player who owns a mecha shows it off in place of an idle pose.</summary>
    private bool FsmIdleMecha()
    {
        if (!SettingMgr.GetInstance().IsFsmIdleMecha()
            || m_Entity is not PlayerEntity { m_PBEntityData: { mecha: not null, mecha_bianshen_unlock: true } } player)
            return false;
        if (player.isRiding || player.isControlled || player.IsTransformNpc() || player.IsTransformMecha() || player.enterMechaByFsm)
            return false;

        player.EnterFsmMecha();
        return true;
    }

    private void PlayEntrySound(ConfFSMStateInfo row)
    {
        if (row.audio > 0 && m_Entity.IsMyEntity() && (row.audio_weight >= Percent || GameRandom.Range(0, Percent) <= row.audio_weight))
            SoundManager.GetInstance().PlaySound(row.audio);
    }
}
