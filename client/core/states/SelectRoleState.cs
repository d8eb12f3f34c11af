namespace Client.Core;

[Pending("core")]
public sealed class SelectRoleState() : GameState(EGameStateType.SelectRole)
{
    public override void Enter(GameState? preState) { }

    public override void Leave(GameState nextState) { }
}
