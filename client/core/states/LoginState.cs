namespace Client.Core;

[Pending("core")]
public sealed class LoginState() : GameState(EGameStateType.Login)
{
    public override void Enter(GameState? preState) { }

    public override void Leave(GameState nextState) { }
}
