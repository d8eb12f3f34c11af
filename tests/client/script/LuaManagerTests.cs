/*
 * Calls Lua from C# and C# from Lua, and checks what crosses over in each direction. A test first
 * creates a LuaManagerFixture, then usually loads a chunk that defines global functions, and
 * reaches those by dotted name through Util or through the wrappers of CallLuaMethodManager.
 * Chunks often keep what they were given in a variable that a second function returns, so that
 * arguments can be checked as well as results. State that outlives a fixture, such as the array of
 * registered calls, has to be put back by the test that changes it.
 */
using Client.Core;
using Client.Script;
using Engine;
using Engine.Scripting;

namespace Tests;

public sealed class LuaManagerTests
{
    [Fact]
    public void ScriptsComeFromTheirBundles()
    {
        using var fixture = new LuaManagerFixture(
            ("Logic/Game.lua", "Game = {} require 'UI/Bag/Item' require 'Main' function Game.Sum(a, b) return a + b end"),
            ("UI/Bag/Item.lua", "Item = { Price = function() return 12 end }"),
            ("Main.lua", "Started = { Count = function() return #package.loaders end }"));

        fixture.Manager.RequireFile("Logic/Game");

        Assert.Equal(5, Util.Invoke<int, float, double>("Game.Sum", 2, 3f));
        Assert.Equal(12, Util.Invoke<int>("Item.Price"));
        // Stock Lua 5.1 starts with four package loaders. The 2 shows that the list has been cut
        // down, so require has fewer places to look.
        Assert.Equal(2, Util.Invoke<int>("Started.Count"));
        Assert.Contains("module 'Nowhere/File' not found", Assert.Throws<ScriptException>(() => fixture.Manager.RequireFile("Nowhere/File")).Message);
    }

    /// <summary>Otherwise one broken rule would keep the player out of the next scene.</summary>
    [Fact]
    public void ARuleThatFailsCountsAsMissingButOneThatCallsItselfWithoutEndIsEnded()
    {
        // One text for each kind of failure below: error('on purpose'), a string where
        // GetCanGatherList has to answer a table, and recursion without end.
        ExpectError("on purpose", "table expected", "stack overflow");
        using var fixture = new LuaManagerFixture();
        // Cause goes out to the host, which asks IsAutoFightTriggerOpen, which calls Cause again,
        // so the nesting crosses between both languages. Each level calls twice on purpose: if an
        // overflow were swallowed where it occurs, every level would go on with its second call
        // and the work would double with each level. Only an error that travels all the way out
        // ends this. Replay does the same through a callback.
        fixture.Manager.LoadLuaContent("""
            CallMethodFromCS = { GetTeamID = function() error('on purpose') end, GetCanGatherList = function() return 'no list' end }
            function Cause() CallHostFromLua.RefreshUserAutoFight() end
            function CallMethodFromCS.IsAutoFightTriggerOpen() Cause() Cause() end
            function CauseFailure()
              CallMethodFromCS.IsAutoFightTriggerOpen = function() error('on purpose') end
              Cause()
            end
            function Replay() for _ = 1, 2 do CallHostFromLua.PlayVideoCallBack('', false, Replay) end end
            """, "rules");
        Assert.Equal(0, CallLuaMethodManager.GetTeamID());
        Assert.Empty(CallLuaMethodManager.GetCanGatherList(1));
        // The wrapper turns even the overflow into its default answer, while the direct calls
        // below let it out as an exception.
        Assert.False(CallLuaMethodManager.IsAutoFightTriggerOpen());
        Assert.Throws<ScriptException>(() => Util.Call("Cause"));
        Assert.Throws<ScriptException>(() => Util.Call("Replay"));
        // The rule now merely fails, two levels down. That counts as a missing rule, so the outer
        // call returns normally, which also shows that scripts still run after the overflows.
        Util.Call("CauseFailure");
    }

    [Fact]
    public void NativeModulesAreThereForScripts()
    {
        using var fixture = new LuaManagerFixture();
        fixture.Manager.LoadLuaContent("""
            local lpeg, json, safe, socket = require 'lpeg', require 'cjson', require 'cjson.safe', require 'socket.core'
            function Check()
              local word = lpeg.C(lpeg.R('az') ^ 1)
              return word:match('ab1') .. json.encode({ 1, 2 }) .. tostring(safe.decode('{')) .. type(socket.tcp) .. bit.band(7, 5)
            end

            -- Such a socket could read and write whatever the process has open.
            function TakesOverOthers()
              local again = package.preload['socket.core']('socket.core')
              for _, made in ipairs { socket.tcp(), socket.udp(), again.tcp(), again.udp() } do
                if made.setfd then return true end
                made:close()
              end
              return false
            end
            """, "check");
        // Pieces in order: the letters that lpeg captures from 'ab1', the encoded list, nil
        // because cjson.safe returns it instead of raising an error, the type of socket.tcp, and 7
        // and 5 combined bitwise to 5.
        Assert.Equal("ab[1,2]nilfunction5", Util.Invoke<string>("Check"));
        // Comes after the chunk has required socket.core, so the check covers both the table it
        // already holds and a new one from the preload loader.
        fixture.Manager.OpenLuaSocket();
        Assert.False(Util.Invoke<bool>("TakesOverOthers"));
    }

    [Fact]
    public void ValuesTravelAsTheirKinds()
    {
        using var fixture = new LuaManagerFixture();
        // In Kinds, select('#', ...) counts nil arguments too, and the extra parentheses cut
        // select(i, ...) down to one value.
        fixture.Manager.LoadLuaContent("""
            function Kinds(...)
              local kinds = {}
              for i = 1, select('#', ...) do kinds[i] = type((select(i, ...))) end
              return table.concat(kinds, ' ')
            end
            function Wide(a, b) return a - b end
            function Written() return '9007199254740993' end
            function List(list) return { list[2], #list, tostring(list[3]) } end
            function Clock(...) return Util.StringFormat('{0:D2}:{1:D2} {2:0.0} {3}', { ... }) end
            """, "kinds");

        // The last type argument is the result. A long arrives as cdata, a byte array as a string,
        // an enum as a number, and an object without a Lua counterpart as userdata.
        Assert.Equal("number boolean string cdata table string userdata nil number", Util.Invoke<int, bool, string, long, int[], byte[], object, object?, ECallLuaMethodType, string>(
            "Kinds", 1, true, "a", 1L, [1], [0], fixture.Manager, null, ECallLuaMethodType.ECLM_Count));
        // A double has 53 bits of precision and would round this value, so it passes only if both
        // operands and the result stay 64-bit integers.
        Assert.Equal(long.MaxValue - 1, Util.Invoke<long, long, long>("Wide", long.MaxValue, 1));
        // This is 2^53 + 1, the first whole number a double can't hold. The text has to be parsed
        // as a long directly.
        Assert.Equal(9007199254740993, Util.Invoke<long>("Written"));
        Assert.Equal(["b", 3.0, "true"], Util.Invoke<object[], object[]>("List", ["a", "b", true]));
        // Lua hands over 7 and 5 as doubles, but D2 formats integers only. Whole numbers therefore
        // have to become integers before formatting, while 2.5 keeps its fraction.
        Assert.Equal("07:05 2.5 h", Util.Invoke<int, int, float, string, string>("Clock", 7, 5, 2.5f, "h"));
    }

    [Fact]
    public void AmountsKeepTheirLow32BitsAndSwitchesAreNumbers()
    {
        using var fixture = new LuaManagerFixture();
        fixture.Manager.LoadLuaContent("""
            CallMethodFromCS = {
              OnUserDoDamage = function(amount, target) Seen = amount .. ' ' .. target end,
              SetHudFightState = function(show) Seen = tostring(show) end,
              CameraAngleChange = function(values) Seen = table.concat(values, ' ') end,
              IsSkillSlotOpen = function(trigger) return trigger end,
              GetLoadingBgTexPath = function(scene, before) return { before .. scene, '0' } end,
              GetCinemraReplaceInfo = function(key) return { 1, 5, 77, 2, 1, 2, 31, 32, 1, 900, 1, 0.5, 0.25, 1 } end,
            }
            function Last() return Seen end
            """, "calls");

        // 2^31 doesn't fit a signed 32-bit integer, so its low 32 bits read as -2147483648. It
        // also has to be a plain number, because Lua can't join cdata to a string.
        CallLuaMethodManager.OnUserDoDamage(1L << 31, 4);
        Assert.Equal("-2147483648 4", Util.Invoke<string>("Last"));
        CallLuaMethodManager.SetHudFightState(true);
        Assert.Equal("1", Util.Invoke<string>("Last"));

        // Nothing is registered for this call yet, so it never reaches the script and Seen keeps
        // the "1" from before.
        CallLuaMethodManager.OnCallLuaMethod(ECallLuaMethodType.ECLM_CameraAngleChange, 1, 2.5f, 3f);
        Assert.Equal("1", Util.Invoke<string>("Last"));
        CallLuaMethodManager.m_CurRegisterCallLuaMethod[7] = true;
        CallLuaMethodManager.OnCallLuaMethod(ECallLuaMethodType.ECLM_CameraAngleChange, 1, 2.5f, 3f);
        // The array is static and would otherwise leave the call open for later tests.
        CallLuaMethodManager.m_CurRegisterCallLuaMethod[7] = false;
        Assert.Equal("1 2.5 3", Util.Invoke<string>("Last"));

        Assert.True(CallLuaMethodManager.IsSkillSlotOpen(1));
        // An answer of 2 isn't true, so a switch is not simply tested for being nonzero.
        Assert.False(CallLuaMethodManager.IsSkillSlotOpen(2));
        // Starts as true so that the '0' in the answer has to overwrite it.
        bool tips = true;
        Assert.Equal("old7", CallLuaMethodManager.GetLoadingBgTexPath(7, ref tips, "old"));
        Assert.False(tips);
        // The flat list is read in order: one record, its four fields 5, 77, 2 and 1, a count of 2
        // followed by the parts 31 and 32, then a fashion whose colour 0.5, 0.25, 1 puts 0.25 into
        // g.
        var look = Assert.Single(CallLuaMethodManager.GetCinemraReplaceInfo("x"));
        Assert.Equal((5, 77, 2, 1), (look.m_Occu, look.m_ShenbingID, look.m_Gender, look.m_Camp));
        Assert.Equal([31, 32], look.m_PartDressList);
        Assert.Equal(0.25f, look.m_Fashions[0].color[0].g);
        Assert.Empty(CallLuaMethodManager.GetCanGatherList(3));
    }

    [Fact]
    public void AnErrorInAFrameEventDoesNotStopTheFrames()
    {
        ExpectError("on purpose");
        using var fixture = new LuaManagerFixture();
        fixture.Manager.LoadLuaContent("""
            local count = 0
            UpdateBeat:Add(function() count = count + 1 error 'on purpose' end)
            LateUpdateBeat:Add(function() count = count + 10 end)
            function Count() return count end
            """, "beat");
        FrameLoop.RunFrame(0.02);
        FrameLoop.RunFrame(0.02);
        // Two frames of 1 + 10. A result of 2 would mean that the error kept LateUpdateBeat from
        // running, and 21 that the failing handler was dropped after its first error.
        Assert.Equal(22, Util.Invoke<int>("Count"));
    }

    [Fact]
    public void AfterTheClosingCallsDoNothing()
    {
        using var fixture = new LuaManagerFixture();
        fixture.Manager.LoadLuaContent("function One() return 1 end function Quit(manager) manager:Close() end", "quit");
        Assert.Equal(1, Util.Invoke<int>("One"));

        // The manager is closed from inside a running Lua function, so the closing has to cope
        // with a call that hasn't returned yet.
        Util.Call("Quit", fixture.Manager);

        Assert.Equal(0, Util.Invoke<int>("One"));
        fixture.Manager.RequireFile("Logic/Game");
        fixture.Manager.LuaGC();
        FrameLoop.RunFrame(0.02);
        // Closing doesn't take the manager out of the facade.
        Assert.Same(fixture.Manager, AppFacade.Instance.LuaManager);
    }

    [Fact]
    public void ScriptsCallGlobalFunctionsByName()
    {
        using var fixture = new LuaManagerFixture();
        fixture.Manager.LoadLuaContent("""
            Box = { Put = function(t, k) t.k = k return t end }
            function Try(manager)
              local t = {}
              Util.Call('Box.Put', t, 4)
              return t.k + manager:Invoke('Box.Put', t, 5).k
            end
            """, "names");
        // Put has to receive the very table t and not a copy: the first call leaves 4 in t.k, the
        // second returns the same table with 5, and 4 + 5 gives 9.
        Assert.Equal(9, Util.Invoke<object, int>("Try", fixture.Manager));
    }

    [Fact]
    public void ACommandRunsOnceAndAManagerIsAddedOnce()
    {
        using var fixture = new LuaManagerFixture();
        var facade = AppFacade.Instance;
        Assert.Same(fixture.Manager, facade.AddManager<LuaManager>("LuaManager"));

        facade.RegisterCommand("Greet", typeof(Greeting));
        facade.SendMessageCommand("Greet", "hello");
        facade.RemoveMultiCommand("Greet");
        facade.SendMessageCommand("Greet", "again");
        // The second message was sent after the command had been removed, so the first text is
        // still there.
        Assert.Equal("hello", Greeting.Heard);
    }

    private sealed class Greeting : ControllerCommand
    {
        /// <summary>
        /// Static because the command is registered by its type, which leaves the test no instance
        /// to ask.
        /// </summary>
        public static object? Heard;

        public override void Execute(Message message) => Heard = message.Body;
    }
}
