namespace Client.Core;

[Pending("core")]
public sealed class MainGameState() : GameState(EGameStateType.Game)
{
    public override void Enter(GameState? preState) { }

    public override void Leave(GameState nextState) { }
}
