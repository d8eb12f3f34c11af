using Client.Core;

namespace Tests;

public sealed class ClientStateTests
{
    private readonly List<string> _said = [];
    private readonly ClientStateMgr _states = new();

    private sealed class TestState(EGameStateType type, List<string> said) : GameState(type)
    {
        public bool LetsIn = true, LetsGo = true;

        public override void Enter(GameState? preState) => said.Add($"{gameStateType} entered from {preState?.gameStateType}");
        public override void Leave(GameState nextState) => said.Add($"{gameStateType} left for {nextState.gameStateType}");
        public override bool TryEnterGameState(GameState? preState) => LetsIn;
        public override bool TryLeaveGameState(GameState nextState) => LetsGo;
    }

    [Fact]
    public void AChangeLeavesThenEntersUnlessEitherSideRefuses()
    {
        var login = new TestState(EGameStateType.Login, _said);
        var game = new TestState(EGameStateType.Game, _said);
        _states.AddState(login);
        _states.AddState(game);

        Assert.Equal(EGameStateType.None, _states.cur_stateType);
        Assert.True(_states.EnterState(EGameStateType.Login));
        Assert.True(_states.EnterState(EGameStateType.Login));
        Assert.False(_states.EnterState(EGameStateType.Update));
        game.LetsIn = false;
        Assert.False(_states.EnterState(EGameStateType.Game));
        (game.LetsIn, login.LetsGo) = (true, false);
        Assert.False(_states.EnterState(EGameStateType.Game));
        login.LetsGo = true;
        Assert.True(_states.EnterState(EGameStateType.Game));

        Assert.Equal(["Login entered from ", "Login left for Game", "Game entered from Login"], _said);
        Assert.Same(login, _states.preState);
    }
}
