namespace Client.Core;

/// <summary>Switches between the states of the client.</summary>
public sealed class ClientStateMgr : BaseSingle<ClientStateMgr>
{
    private readonly Dictionary<EGameStateType, GameState> mStates = [];
    private GameState? mCurState;
    private GameState? mPreState;
    private bool m_IsLeaving;
    private bool m_IsEntering;
    private EGameStateType? m_Awaited;

    public EGameStateType cur_stateType => mCurState?.gameStateType ?? EGameStateType.None;

    /// <summary>The state that was left last.</summary>
    public GameState? preState => mPreState;

    public override void OnInit()
    {
        AddState(new LaunchState());
        AddState(new LoginState());
        AddState(new CreateRoleState());
        AddState(new SelectRoleState());
        AddState(new MainGameState());
        isInited = true;
    }

    public override void DoUpdate(float deltaTime) => mCurState?.OnUpdate(deltaTime);

    public void AddState(GameState? state)
    {
        if (state != null)
            mStates[state.gameStateType] = state;
    }

    public void RemoveState(EGameStateType stateType) => mStates.Remove(stateType);

    /// <summary>
    /// Whether the client is in that state afterwards. Both the old and the new state may refuse. Panels close and open during a change,
    /// and their scripts may ask for yet another state: while the old state is being left such a request is refused, while the new one is
    /// being entered it waits until that is done.
    /// </summary>
    public bool EnterState(EGameStateType stateType)
    {
        if (m_IsLeaving)
            return false;
        if (m_IsEntering)
        {
            m_Awaited = stateType;
            return cur_stateType == stateType;
        }
        if (mCurState?.gameStateType == stateType)
            return true;
        if (!mStates.TryGetValue(stateType, out var next))
            return false;

        var left = mCurState;
        bool mayLeave = left?.TryLeaveGameState(next) ?? true;
        bool mayEnter = next.TryEnterGameState(left);
        if (!mayLeave || !mayEnter)
            return false;

        Change(left, next);
        if (m_Awaited is { } awaited)
        {
            m_Awaited = null;
            EnterState(awaited);
        }
        return mCurState == next;
    }

    private void Change(GameState? left, GameState next)
    {
        try
        {
            m_IsLeaving = true;
            left?.Leave(next);
            m_IsLeaving = false;

            mCurState = next;
            mPreState = left;
            m_Awaited = null;
            m_IsEntering = true;
            next.Enter(left);
        }
        finally
        {
            m_IsLeaving = m_IsEntering = false;
        }
    }
}
