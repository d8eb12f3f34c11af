namespace Client.Core;

[Pending("core")]
public sealed class LaunchState() : GameState(EGameStateType.Launch)
{
    public override void Enter(GameState? preState) { }

    public override void Leave(GameState nextState) { }
}
