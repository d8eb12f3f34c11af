/*
 * Checks two parts of start-up: how the switches a Lua script returns reach static settings, and
 * how a failing message handler is reported. The first test loads a script, lets
 * GameInitController read it and compares three static fields. The second swaps the shared handler
 * array for broken makers, runs a frame and counts the log lines, then puts the array back.
 */
using Client.Actor;
using Client.Core;
using Client.Entity;
using Engine;
using Solen.MsgHandle;

namespace Tests;

public sealed class GameInitTests
{
    /// <summary>
    /// The second entry sets the pool, the third the shadows and the fifth the depth format. The
    /// text 'True' counts as true, 'abc' gives false or 0, and a list that ends early gives true
    /// and 90.
    /// </summary>
    [Theory]
    [InlineData("{ true, 'True', false, 24, 92, true }", true, false, 92)]
    [InlineData("{ true, 'abc', 'abc', 0, 'abc' }", false, false, 0)]
    [InlineData("{ true, true }", true, true, 90)]
    public void SwitchesThatTheScriptsLeaveOutHaveDefaultsAndUnreadableOnesAreOff(string list, bool pool, bool noShadows, int depthFormat)
    {
        using var fixture = new LuaManagerFixture();
        fixture.Manager.LoadLuaContent($"CallMethodFromCS = {{ GetGameModuleOptimize = function() return {list} end }}", "switches");
        GameInitController.SetGameModuleOptimize();

        // Scripts that answer nothing change nothing.
        fixture.Manager.LoadLuaContent("CallMethodFromCS.GetGameModuleOptimize = function() end", "no switches");
        GameInitController.SetGameModuleOptimize();

        Assert.Equal((pool, noShadows, depthFormat), (EntityPoolManager.s_UsePool, ActorAssemble.s_CloseCastShadows, Solen.Common.Avatar.s_RT_depthStencilFormat));
    }

    [Fact]
    public void AMessageHandlerThatFailsIsNamed()
    {
        ExpectError("on purpose");
        FrameLoop.Reset();
        // The copy has to be taken before Array.Fill overwrites the static array, or nothing would
        // be left to restore.
        var handlers = ManagerOrder.MessageHandlers.ToArray();
        List<string> said = [];
        void Listen(LogLine line) => said.Add(line.Text);
        Array.Fill(ManagerOrder.MessageHandlers, MakeBroken);
        Log.Line += Listen;
        ManagerOrder.RegisterMessageHandlers();
        FrameLoop.RunFrame(0.1);
        Log.Line -= Listen;
        handlers.CopyTo(ManagerOrder.MessageHandlers, 0);

        // One line per handler shows that a failure does not stop the handlers after it.
        Assert.Equal(handlers.Length, said.Count(line => line.StartsWith("starting up: Broken:", StringComparison.Ordinal)));
        Assert.Equal(nameof(LoginMsgHandler), handlers[0].Method.ReturnType.Name);
    }

    private static Broken MakeBroken() => new();

    private sealed class Broken : MsgHandlerBase
    {
        public override void RegisterMsgHandler() => throw new InvalidOperationException("on purpose");
    }
}
