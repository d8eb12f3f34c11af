/*
 * Checks the changes of ClientStateMgr between game states with a TestState whose consent and side
 * effects each test controls. The states write every entry and departure into a shared list, so
 * the tests can compare the exact order. EnterState asks both sides for consent, then calls Leave
 * on the old state and Enter on the new one. A change requested during another change is put off
 * until the running one has finished.
 */
using Client.Core;

namespace Tests;

public sealed class ClientStateTests
{
    private readonly List<string> _said = [];
    private readonly ClientStateMgr _states = new();

    private sealed class TestState(EGameStateType type, List<string> said) : GameState(type)
    {
        /// <summary>
        /// The answers to TryEnterGameState and TryLeaveGameState; a test flips them to make one
        /// side refuse.
        /// </summary>
        public bool LetsIn = true, LetsGo = true;
        /// <summary>
        /// Run before the line is written, so a nested change carried out at once would show up in
        /// the wrong order in the list.
        /// </summary>
        public Action? Entering, Leaving;

        public override void Enter(GameState? preState)
        {
            Entering?.Invoke();
            said.Add($"{gameStateType} entered from {preState?.gameStateType}");
        }

        public override void Leave(GameState nextState)
        {
            Leaving?.Invoke();
            said.Add($"{gameStateType} left for {nextState.gameStateType}");
        }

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
        // Entering the current state again counts as success but calls neither Leave nor Enter, as
        // the list below shows with its single login entry.
        Assert.True(_states.EnterState(EGameStateType.Login));
        // Update was never added, so the change fails and login stays.
        Assert.False(_states.EnterState(EGameStateType.Update));
        game.LetsIn = false;
        // Consent is asked before anything is left: the refusals here and below add no line to the
        // list.
        Assert.False(_states.EnterState(EGameStateType.Game));
        (game.LetsIn, login.LetsGo) = (true, false);
        Assert.False(_states.EnterState(EGameStateType.Game));
        login.LetsGo = true;
        Assert.True(_states.EnterState(EGameStateType.Game));

        Assert.Equal(["Login entered from ", "Login left for Game", "Game entered from Login"], _said);
        Assert.Same(login, _states.preState);
    }

    /// <summary>As scripts do when a panel closes or opens with its state.</summary>
    [Fact]
    public void AChangeWithinAChangeWaitsForItsEnd()
    {
        var login = new TestState(EGameStateType.Login, _said);
        var select = new TestState(EGameStateType.SelectRole, _said);
        var create = new TestState(EGameStateType.CreateRole, _said);
        _states.AddState(login);
        _states.AddState(select);
        _states.AddState(create);
        _states.EnterState(EGameStateType.Login);
        _said.Clear();

        // The nested calls answer false because they only note the wish. Both ask for CreateRole,
        // and it is still entered only once.
        login.Leaving = () => Assert.False(_states.EnterState(EGameStateType.CreateRole));
        select.Entering = () => Assert.False(_states.EnterState(EGameStateType.CreateRole));
        // False although SelectRole was entered, because the waiting change has already moved on
        // to CreateRole by the time the call returns.
        Assert.False(_states.EnterState(EGameStateType.SelectRole));
        Assert.Equal(EGameStateType.CreateRole, _states.cur_stateType);
        Assert.Equal(["Login left for SelectRole", "SelectRole entered from Login", "SelectRole left for CreateRole", "CreateRole entered from SelectRole"], _said);
    }
}
