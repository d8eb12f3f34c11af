namespace Client.Core;

/// <summary>Switches between the states of the client.</summary>
public sealed class ClientStateMgr : BaseSingle<ClientStateMgr>
{
    private readonly Dictionary<EGameStateType, GameState> mStates = [];
    private GameState? mCurState;
    private GameState? mPreState;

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

    /// <summary>Whether the client is in that state afterwards. Both the old and the new state may refuse.</summary>
    public bool EnterState(EGameStateType stateType)
    {
        if (mCurState?.gameStateType == stateType)
            return true;
        if (!mStates.TryGetValue(stateType, out var next))
            return false;

        var left = mCurState;
        bool mayLeave = left?.TryLeaveGameState(next) ?? true;
        bool mayEnter = next.TryEnterGameState(left);
        if (!mayLeave || !mayEnter)
            return false;

        left?.Leave(next);
        mCurState = next;
        mPreState = left;
        next.Enter(left);
        return true;
    }
}
