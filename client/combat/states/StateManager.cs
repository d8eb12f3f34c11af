namespace Client.Combat;

/// <summary>The front of a character's states: its knock-ups, its animation states, and the logic that asks for them each frame.</summary>
public class StateManager
{
    protected readonly CharacterEntity _entity;
    protected readonly AnimatorStateManager mAnimatorManager;

    private readonly StateCommand mStateCommand = new();
    private readonly List<LogicStateBase> mLogicStates = [];

    /// <summary>Whether it was in the air in the last frame: the removal of a buff can end a knock-up between two frames.</summary>
    private bool m_WasKnockedUp;

    public StateManager(CharacterEntity entity)
    {
        _entity = entity;
        mAnimatorManager = new AnimatorStateManager(entity, mStateCommand);
        RegisterLogicState(new LogicMoveState(entity, this, mAnimatorManager));
    }

    public StateCommand stateCommand => mStateCommand;
    public EAniStateType curState => (EAniStateType)mAnimatorManager.curStateID;
    public EAnimatorStateLayer curStateLayer => mAnimatorManager.curStateLayer;

    /// <summary>The request that waits for the present state to end.</summary>
    public EAniStateType PendingState => mAnimatorManager.mTargetStateID;

    public void RegisterLogicState(LogicStateBase logicState)
    {
        if (!mLogicStates.Contains(logicState))
            mLogicStates.Add(logicState);
    }

    public void InitStateInfo(ConfFSMInfo? confStatesInfo) => mAnimatorManager.InitStateInfo(confStatesInfo);

    public ConfFSMStateInfo? GetStateInfoByID(int stateId) => mAnimatorManager.GetStateInfoByID(stateId);

    /// <inheritdoc cref="AnimatorStateManager.SetState"/>
    public void SetState(int stateId, bool force = false, EAllowMoveType targetAllowMoveType = EAllowMoveType.None, float targetDuration = 0,
        bool needRePlay = false, float speed = 1, float beginTime = 0, List<ConfAnimationSpeedSet>? cfgAnimSpeedSetList = null)
        => mAnimatorManager.SetState(stateId, force, targetAllowMoveType, targetDuration, needRePlay, speed, beginTime, cfgAnimSpeedSetList);

    public void SetState(EAniStateType state, bool force = false, EAllowMoveType targetAllowMoveType = EAllowMoveType.None)
        => SetState((int)state, force, targetAllowMoveType);

    /// <inheritdoc cref="AnimatorStateManager.ForceSetState"/>
    public void ForceSetState(int stateId, EAllowMoveType targetAllowMoveType = EAllowMoveType.None, float targetDuration = 0, bool needRePlay = false,
        float speed = 1, float beginTime = 0, List<ConfAnimationSpeedSet>? cfgAnimSpeedSetList = null)
        => mAnimatorManager.ForceSetState(stateId, targetAllowMoveType, targetDuration, needRePlay, speed, beginTime, cfgAnimSpeedSetList);

    /// <inheritdoc cref="AnimatorStateManager.PlayDead"/>
    public void PlayDead(bool falls) => mAnimatorManager.PlayDead(falls);

    public void ReplayAni() => mAnimatorManager.ReplayAni();

    public void ResumeEffects() => mAnimatorManager.ResumeEffects();

    public void ResetCurStateLayer() => mAnimatorManager.ResetCurStateLayer();

    public bool CanMove(EMoveStateType moveType, bool only_user) => mAnimatorManager.CanMove(moveType, only_user);

    public void SetCurStateAnimationSpeed(ConfAnimationSpeedSet? speedSet) => mAnimatorManager.SetCurStateAnimationSpeed(speedSet);

    public void UpdateUpperLowerBodySpeed() => mAnimatorManager.UpdateUpperLowerBodySpeed();

    public void OnUpdate()
    {
        m_WasKnockedUp |= mStateCommand.isJife;
        mStateCommand.OnUpdate();
        if (m_WasKnockedUp && !mStateCommand.isJife)
            Land();

        for (int i = 0; i < mLogicStates.Count; i++)
            mLogicStates[i].OnUpdate();
        mAnimatorManager.OnUpdate();
    }

    public void Clear()
    {
        foreach (var logicState in mLogicStates)
            logicState.Clear();
        mStateCommand.Clear();
        mAnimatorManager.Clear();
        m_WasKnockedUp = false;
    }

    private void Land()
    {
        m_WasKnockedUp = false;

        // The height step runs only after a move, and has to bring the body down to the ground once more.
        _entity.SetPosChanged();
        if (_entity.IsDead())
            SetState(EAniStateType.JifeiDeath);
    }
}
