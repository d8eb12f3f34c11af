using System.Collections;
using Client.Core;

namespace Watched.Whole;

/// <summary>A scene that wears the whole client. It is short unless ROUNDS names how many times longer; SEED gives it other dice.</summary>
public abstract class WholeScene : ClientScene
{
    protected const int Town = 1001, Field = 1002, Training = 1003;

    public override double FrameTime => 1 / 30.0;

    protected Random Dice { get; } = new(Setting("SEED"));

    protected static bool IsInGame => ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Game;

    protected T OneOf<T>(params ReadOnlySpan<T> choices) => choices[Dice.Next(choices.Length)];

    /// <summary>From the login screen back into the world, with the character that is there.</summary>
    protected IEnumerator EnterAgain()
    {
        yield return ReachLogin();
        Script("""
            local Account = require "Logic/Account"
            Account.Enter(require("Tables/Servers")[1], "watched", function() Account.Join(Account.roles[1], function() end) end)
            """);
        yield return Watch.Require(() => IsInGame && Server.World.Players is [{ IsReady: true }], "the player should enter again");
        yield return StandIn(Me.Scene!.Id);
    }
}
