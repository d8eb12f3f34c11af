namespace Client.Core;

[Pending("core")]
public sealed class CreateRoleState() : GameState(EGameStateType.CreateRole)
{
    public override void Enter(GameState? preState) { }

    public override void Leave(GameState nextState) { }
}
