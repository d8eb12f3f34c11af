using static Client.Combat.EAniStateType;

namespace Client.Combat;

/// <summary>
/// Decides which animation state a character is in. Callers ask for a state by its id; one that the running state refuses waits as
/// the single pending request. Owned by the character's <see cref="StateManager"/>.
/// </summary>
public sealed partial class AnimatorStateManager(CharacterEntity entity, StateCommand stateCommand)
{
    /// <summary>Seconds after which a dying character lies on the ground. The clip of a hidden one stands still and never gets there.</summary>
    private const float LongestFall = 2;

    private static readonly (int, EAllowMoveType, float) s_Nothing = ((int)None, EAllowMoveType.None, 0);

    private readonly CharacterEntity _entity = entity;
    private readonly Dictionary<int, ConfFSMStateInfo> _stateInfoMap = [];

    /// <summary>One object of each <see cref="AnimatorStateType"/>, made on first use.</summary>
    private readonly AnimatorStateBase?[] mCacheStates = new AnimatorStateBase?[(int)AnimatorStateType.Dead + 1];
    private AnimatorStateBase? mCurState;

    /// <summary>The state that was running when the character got another set of states (<see cref="InitStateInfo"/>), until the next one begins.</summary>
    private (int StateID, EAllowMoveType MoveType, float Duration) m_CutOff = s_Nothing;
    private int mStandLevel = -1;

    private EAllowMoveType mTargetMoveType;
    private float mTargetDuration;
    private float mTargetSpeed = 1;
    private float mTargetBeginTime;

    /// <summary>The state that was asked for and waits for the present one to end.</summary>
    public EAniStateType mTargetStateID { get; private set; } = None;
    public StateCommand command { get; } = stateCommand;
    public EAnimatorStateLayer curStateLayer { get; private set; }
    public int curStateID => mCurState?.mStateInfo?.stateType ?? (int)None;

    /// <summary>Game time of the last change of state.</summary>
    public double lastActionTime { get; private set; }

    /// <summary>Whether the legs can play the fighting run while the body strikes.</summary>
    public bool run_layer_mask { get; private set; }
    public bool last_apply_motion { get; set; }

    /// <summary>The clip that plays is one for the saddle.</summary>
    public bool IsSeated { get; set; }

    public bool canBeBreakByStand => mCurState == null || curStateLayer is EAnimatorStateLayer.None or EAnimatorStateLayer.Stand or EAnimatorStateLayer.Move
        || (mCurState.mNextStateLevelType == EEntityStateLevelType.HighLevelBreak && mStandLevel > mCurState.mNextStateLevel)
        || (mCurState.mNextStateLevelType == EEntityStateLevelType.SameAndHighBreak && mStandLevel >= mCurState.mNextStateLevel);

    /// <summary>
    /// Takes over another set of states. The present one is left, and <see cref="ReplayAni"/> can take it up again; the dead stay dead.
    /// With null the old set stays.
    /// </summary>
    public void InitStateInfo(ConfFSMInfo? confStatesInfo)
    {
        var cutOff = PresentState;
        bool falls = IsFalling;
        Clear();
        m_CutOff = cutOff;
        if (confStatesInfo != null)
            TakeRows(confStatesInfo);
        if (_entity.IsShownDead)
            PlayDead(falls);
    }

    public ConfFSMStateInfo? GetStateInfoByID(int stateId) => _stateInfoMap.TryGetValue(stateId, out var row) ? row : null;

    public bool IfHasState(int stateId) => _stateInfoMap.ContainsKey(stateId);

    /// <param name="targetDuration">Seconds; 0 lets the clip decide.</param>
    /// <param name="needRePlay">The state starts again if it is the present one.</param>
    public void SetState(int stateId, bool force = false, EAllowMoveType targetAllowMoveType = EAllowMoveType.None, float targetDuration = 0,
        bool needRePlay = false, float speed = 1, float beginTime = 0, List<ConfAnimationSpeedSet>? cfgAnimSpeedSetList = null)
    {
        if (RowFor(stateId) is not { } row)
            return;

        int id = row.stateType;
        var moveType = MoveTypeOf(row, targetAllowMoveType);
        if (id == curStateID)
        {
            if (!needRePlay)
            {
                // ResetCurStateLayer has cleared the layer so that the move logic asks again. It has asked for the present state, whose layer is set again.
                curStateLayer = (EAnimatorStateLayer)row.state_layer;
                return;
            }
            StopLayer2();
        }
        else if (mCurState != null && !(force && mCurState.TryForceBreak(id)) && !mCurState.TryBreak(id))
        {
            if (mCurState.GetStateType() != AnimatorStateType.Dead)
                (mTargetStateID, mTargetMoveType, mTargetDuration, mTargetSpeed, mTargetBeginTime)
                    = ((EAniStateType)id, moveType, targetDuration, speed, beginTime);
            return;
        }
        SetActionState(row, moveType, targetDuration, speed, beginTime, cfgAnimSpeedSetList);
    }

    /// <summary>Enters a state without asking the running one.</summary>
    public void ForceSetState(int stateId, EAllowMoveType targetAllowMoveType = EAllowMoveType.None, float targetDuration = 0, bool needRePlay = false,
        float speed = 1, float beginTime = 0, List<ConfAnimationSpeedSet>? cfgAnimSpeedSetList = null)
    {
        if (RowFor(stateId) is { } row && (needRePlay || row.stateType != curStateID))
            SetActionState(row, MoveTypeOf(row, targetAllowMoveType), targetDuration, speed, beginTime, cfgAnimSpeedSetList);
    }

    /// <summary>The running state is over. A pending request comes before the state that it names, unless that is forced.</summary>
    public void SetNextState(int nextStateId, bool forceEnterNext)
    {
        if (forceEnterNext || mTargetStateID == None)
            SetState(nextStateId);
        else
            SetState((int)mTargetStateID, force: false, mTargetMoveType, mTargetDuration, needRePlay: false, mTargetSpeed, mTargetBeginTime);
    }

    /// <summary>Starts the present state again, after the model, weapon, mount or wings have changed.</summary>
    public void ReplayAni()
    {
        if (_entity.IsShownDead)
        {
            PlayDead(IsFalling);
            return;
        }

        var (stateID, moveType, duration) = PresentState;
        int id = EntityStateUtils.ModifyEntityStateID(stateID, _entity.isFlying, isFighting: false, _entity.m_QingGongMoveType);
        SetState(id, force: true, moveType, duration, needRePlay: true);
    }

    /// <summary>The character has come into sight.</summary>
    public void ResumeEffects() => mCurState?.ResumeEffects();

    /// <param name="falls">It falls first; otherwise it lies there at once.</param>
    public void PlayDead(bool falls)
    {
        SetState((int)Dead, force: true, EAllowMoveType.NotAllow, needRePlay: true);
        if (!falls && mCurState is AnimatorDeadState dead)
            dead.SkipEnterClip();
    }

    /// <summary>Makes the move logic ask for standing or moving again.</summary>
    public void ResetCurStateLayer() => curStateLayer = EAnimatorStateLayer.None;

    public bool CanMove(EMoveStateType moveType, bool only_user)
    {
        if (only_user && !_entity.IsUser())
            return true;

        return !_entity.IsDead() && mCurState?.mAllowMoveType switch
        {
            EAllowMoveType.NotAllow or EAllowMoveType.Allow_ChangePosition => false,
            EAllowMoveType.Allow_Normal => moveType == EMoveStateType.Normal,
            _ => true,
        };
    }

    public void SetCurStateAnimationSpeed(ConfAnimationSpeedSet? speedSet)
    {
        if (speedSet != null)
            mCurState?.AddSpeedSet(speedSet);
    }

    public void OnUpdate() => mCurState?.Update();

    public void Clear()
    {
        LeaveCurrentState();
        m_CutOff = s_Nothing;
        curStateLayer = mLowerBodyStateLayer = EAnimatorStateLayer.None;
    }

    private bool IsFalling => mCurState is { IsEntering: true } && Time.Now - lastActionTime < LongestFall;

    private (int StateID, EAllowMoveType MoveType, float Duration) PresentState
        => mCurState is { } state ? (curStateID, state.mAllowMoveType, state.duration) : m_CutOff;

    private void TakeRows(ConfFSMInfo machine)
    {
        _stateInfoMap.Clear();
        foreach (var row in machine.stateList)
            _stateInfoMap[row.stateType] = row;
        mStandLevel = GetStateInfoByID((int)ZhanLi)?.level ?? -1;
        run_layer_mask = GetStateInfoByID((int)PaoEx)?.layer_mask == true;
    }

    /// <summary>The row of the form that a state takes now: in flight, in a leap, in a fight, or by the entity's own map.</summary>
    private ConfFSMStateInfo? RowFor(int stateId) => GetModifyState(stateId) is var id && id != (int)None ? GetStateInfoByID(id) : null;

    private int GetModifyState(int stateId)
    {
        int id = EntityStateUtils.ModifyEntityStateID(stateId, _entity.isFlying, _entity.IsFighting(), _entity.m_QingGongMoveType);
        return _entity.m_StateMapID > 0 ? ConfFSMUtils.GetModifyState(_entity.m_StateMapID, id) : id;
    }

    private static EAllowMoveType MoveTypeOf(ConfFSMStateInfo row, EAllowMoveType asked)
        => asked == EAllowMoveType.None ? (EAllowMoveType)row.allowMoveType : asked;

    private void SetActionState(ConfFSMStateInfo row, EAllowMoveType moveType, float duration, float speed, float beginTime,
        List<ConfAnimationSpeedSet>? speedSets)
    {
        // Leaving the mecha form brings another machine and enters a state of its own, so it comes before all else.
        (_entity as PlayerEntity)?.CheckLeaveFsmMecha(row.stateType);
        if (GetStateInfoByID(row.stateType) is not { } current)
            return;

        LeaveCurrentState();
        m_CutOff = s_Nothing;
        mCurState = StateObjectFor((EAniStateType)current.stateType);
        mCurState.EnterState(current.stateType, moveType, duration, speed, beginTime, speedSets);
        lastActionTime = Time.Now;
        curStateLayer = (EAnimatorStateLayer)current.state_layer;
        UpdateUpperLowerBodySpeed();
    }

    private void LeaveCurrentState()
    {
        mTargetStateID = None;
        mCurState?.LeaveState();
        mCurState = null;
    }

    private AnimatorStateBase StateObjectFor(EAniStateType state) => state switch
    {
        GetHit_Fly or GetHit_Up or GetHit_Down or GetHit_Lay => mCacheStates[(int)AnimatorStateType.Hit_Special] ??= new AnimatorHitSpecialState(this, _entity),
        Death or Dead => mCacheStates[(int)AnimatorStateType.Dead] ??= new AnimatorDeadState(this, _entity),
        _ => mCacheStates[(int)AnimatorStateType.Basic] ??= new AnimatorBasicState(this, _entity),
    };
}
