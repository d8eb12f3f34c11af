namespace Client.Core;

/// <summary>One state of the client. <see cref="ClientStateMgr"/> makes each once and uses it for every visit.</summary>
public abstract class GameState(EGameStateType type)
{
    private readonly EGameStateType m_GameStateType = type;

    public EGameStateType gameStateType => m_GameStateType;

    public virtual void OnUpdate(float deltaTime) { }

    public abstract void Enter(GameState? preState);

    public abstract void Leave(GameState nextState);

    public virtual bool TryEnterGameState(GameState? preState) => true;

    public virtual bool TryLeaveGameState(GameState nextState) => true;
}
