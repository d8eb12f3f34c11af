namespace Client.Core;

/// <summary>Nothing enters it: the update runs before there are states.</summary>
public sealed class UpdateState() : GameState(EGameStateType.Update)
{
    public override void Enter(GameState? preState) { }

    public override void Leave(GameState nextState) { }
}
