/*
 * Puts the loading progress back to 0 on entry and needs no work on leaving.
 */
namespace Client.Core;

/// <summary>The client is starting anew.</summary>
public sealed class LaunchState() : GameState(EGameStateType.Launch)
{
    public override void Enter(GameState? preState) => UILoadingPanel.SetProgress(0);

    public override void Leave(GameState nextState) { }
}
