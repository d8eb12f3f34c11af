/*
 * Exercises the border between host code and scripts in both directions: argument conversion,
 * choice of overloads, errors, recursion, lifetimes and what scripts are kept from. Most tests
 * hand an expression to ScriptWorld.Value and compare the text it returns, while others run a
 * chunk and then call its functions by name through the state. After a provoked error, several
 * tests make an ordinary call again, since a failure must leave the state usable.
 */
using Engine.Scripting;

namespace Tests;

public sealed class ScriptStateTests : IDisposable
{
    /// <summary>
    /// xUnit creates the test class anew for every case, so each one gets a fresh state and no
    /// globals carry over.
    /// </summary>
    private readonly ScriptWorld _world = new();

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// Numbers are cut towards zero before they reach an int: 2.9 and -3.9 become 2 and -3, which
    /// gives -1. 4294967295 wraps to -1 as 32 bits. A long comes back as a 64-bit script integer,
    /// hence 43LL, so 2^60 doubled twice stays exact. Out parameters may be given placeholders or
    /// left out, with the same result.
    /// </summary>
    [Theory]
    [InlineData("host.Add(2, 3)", "5")]
    [InlineData("host.Add(2.9, -3.9)", "-1")]
    [InlineData("host.Add(4294967295, 0)", "-1")]
    [InlineData("host.Mean({1, 2, 6})", "3")]
    [InlineData("host.Kinds(1, 'a') .. host.Kinds(1, print) .. host.Kinds(1, 2) .. host.Kinds(1, nil)", "textfunctionnumbertext")]
    [InlineData("host.Counted(1)", "one")]
    [InlineData("host.Counted(1, 2)", "1 2 5")]
    [InlineData("host.Counted(1, 2, 3)", "1 2 3")]
    [InlineData("host.Split('abc', 0, 0)", "true a 3")]
    [InlineData("host.Split('abc')", "true a 3")]
    [InlineData("host.Size()", "1280 720")]
    [InlineData("host.Size(0, 0)", "1280 720")]
    [InlineData("host.Double(host.Double(2^60)) == 2^62 + 0LL", "true")]
    [InlineData("host.Double(21) + 1", "43LL")]
    [InlineData("host.Mirror({x = 1, y = 2, z = 3})", "(-1, -2, -3)")]
    [InlineData("host.Mirror(Vector3.New(1, 2, 3) * 2).z", "-6")]
    [InlineData("host.Reverse('a\\0\\255') == '\\255\\0a'", "true")]
    [InlineData("host.Echo({1, 'b', {true}})[3][1]", "true")]
    [InlineData("host.Title", "first")]
    [InlineData("host.Limit", "7")]
    [InlineData("host.New():Grow(4)", "7")]
    [InlineData("host.New().Big - 2LL^60", "0LL")]
    [InlineData("host.Secret", "")]
    [InlineData("(function() local o = host.New() return host.Same(o) == o end)()", "true")]
    [InlineData("(function() local o = host.New() o.Name = 'x' o.Number = 5 return o.Name .. o.Number end)()", "x5")]
    [InlineData("host.Pass('math.max', 3, 9, 4)", "9")]
    [InlineData("coroutine.wrap(function() return host.Pass('math.max', 3, 9, 4) end)()", "9")]
    public void HostOperationsAnswerScripts(string expression, string expected) =>
        Assert.Equal(expected, _world.Value(expression.Replace("host.", "Fixture.Host.")));

    /// <summary>
    /// Covers wrong counts, wrong kinds, a bad item inside an array, an exception from the host,
    /// the class passed in place of an object, and a table that contains itself, which would
    /// otherwise be converted without end.
    /// </summary>
    [Theory]
    [InlineData("Fixture.Host.Add(1)", "no overload for method takes '1' arguments")]
    [InlineData("Fixture.Host.Add(1, '2')", "bad argument #2 to 'Fixture.Host.Add' (number expected, got string)")]
    [InlineData("Fixture.Host.Mean({ 1, 'x' })", "bad argument #1 to 'Fixture.Host.Mean' (item 2: number expected, got string)")]
    [InlineData("Fixture.Host.Counted()", "invalid arguments to method: Fixture.Host.Counted")]
    [InlineData("Fixture.Host.Kinds(1, {})", "invalid arguments to method: Fixture.Host.Kinds")]
    [InlineData("Fixture.Host.New(1)", "invalid arguments to ctor method: Fixture.Host.New")]
    [InlineData("Fixture.Host.Break('out of oil')", "out of oil")]
    [InlineData("Fixture.Host.Same(io)", "")]
    [InlineData("Fixture.Host.Same(newproxy)", "")]
    [InlineData("Fixture.Host.Grow(Fixture.Host, 1)", "bad argument #1")]
    [InlineData("(function() local t = {} t[1] = t return Fixture.Host.Echo(t) end)()", "nested too deep")]
    [InlineData("require 'nowhere'", "module 'nowhere' not found")]
    public void AWrongCallIsAnErrorOfTheScript(string expression, string expected)
    {
        Assert.Contains(expected, _world.Value(expression));
        // A plain call must still work in the same state after the failed one.
        Assert.Equal("5", _world.Value("Fixture.Host.Add(2, 3)"));
    }

    [Fact]
    public void AnErrorBelowTwoBordersComesBackWithBothTraces()
    {
        // Outer enters the host through CallBack, which enters the script again for Inner, which
        // enters the host for Break. The exception therefore crosses both script calls on its way
        // out.
        ScriptWorld.State.RunText("function Outer() Fixture.Host.CallBack('Inner') end function Inner() Fixture.Host.Break('no fuel') end", "story");

        var error = Assert.Throws<ScriptException>(() => ScriptWorld.State.Call("Outer").Run());

        Assert.Contains("no fuel", error.Message);
        // This comes from the host's stack trace, the next two from the script's.
        Assert.Contains("ScriptFixture.Break", error.Message);
        Assert.Contains("in function 'Break'", error.Message);
        Assert.Contains("in function 'CallBack'", error.Message);
        Assert.Equal("5", _world.Value("Fixture.Host.Add(2, 3)"));
    }

    /// <summary>
    /// Each script recurses by another road: plain calls, library callbacks, pattern captures, a
    /// metamethod, nested coroutines and the host itself. The last also converts a table nested 25
    /// deep at every level, so the stack may run out during conversion.
    /// </summary>
    [Theory]
    [InlineData("function Deep() return 1 + Deep() end")]
    [InlineData("function Deep() string.gsub('a', 'a', Deep) end")]
    [InlineData("function Deep() require 'lpeg'.P(Deep):match 'a' end")]
    [InlineData("function Deep() require 'lpeg'.match(require 'lpeg'.P 'a' / Deep, 'a') end")]
    [InlineData("function Deep() table.sort({ 1, 2 }, Deep) end")]
    [InlineData("function Deep() string.format('%s', setmetatable({}, { __tostring = Deep })) end")]
    [InlineData("function Deep() local _, reason = coroutine.resume(coroutine.create(Deep)) error(reason, 0) end")]
    [InlineData("function Deep() Fixture.Host.CallBack('Deep') end")]
    [InlineData("local t = 1 for i = 1, 25 do t = { t } end function Deep() Fixture.Host.Echo(t) return 1 + Deep() end")]
    public void EndlessRecursionIsAnError(string script)
    {
        ScriptWorld.State.OpenModule("lpeg");
        ScriptWorld.State.RunText(script, "deep");
        // Repeating it shows that the state recovers from an overflow and reports the next one
        // just the same.
        for (int i = 0; i < 3; i++)
            Assert.Contains("stack overflow", Assert.Throws<ScriptException>(() => ScriptWorld.State.Call("Deep").Run()).Message);
    }

    [Fact]
    public void TheClassOfANativeObjectCannotBeChanged()
    {
        ScriptWorld.State.OpenModule("lpeg");
        // Neither write may take effect. An __index that was replaced by an empty table would
        // leave Pattern without its match method.
        ScriptWorld.State.RunText("Pattern = require 'lpeg'.P 'a' getmetatable(Pattern).__gc = error getmetatable(Pattern).__index = {}", "classes");
        // The 2 is the position after the matched 'a', and the true shows that __gc still reads as
        // nil.
        Assert.Equal("2 true", _world.Value("Pattern:match 'a', getmetatable(Pattern).__gc == nil"));
    }

    [Fact]
    public void FunctionsAreFoundByNameAsTheyAreNow()
    {
        var state = ScriptWorld.State;
        state.RunText("A = { B = { F = function() return 1 end } } Lazy = setmetatable({}, { __index = { F = print } })", "names");
        Assert.Equal(1, state.Call("A.B.F").Run<int>());
        state.RunText("A = { B = { F = function() return 2, 3 end } }", "names");
        // The same name now leads to the new table, so a path must be looked up at each call. Of
        // the two results, Run<int> takes the first.
        Assert.Equal(2, state.Call("A.B.F").Run<int>());

        // F exists only through __index, which the lookup by name does not follow.
        Assert.True(state.Call("Lazy.F").IsEmpty);
        // A call to a missing function still accepts arguments and yields the default of the
        // wanted type, 0 here and null for a string.
        Assert.Equal(0, state.Call("A.B.C.D").With(1).With("x").Run<int>());
        Assert.Null(state.Call("Missing").Run<string>());
    }

    [Fact]
    public void AKeptFunctionLivesUntilItIsReleased()
    {
        _world.Value("Fixture.Host.Keep(function(a) Last = a return a * 2 end)");
        var kept = ScriptFixture.Kept!;
        // No script variable holds the function any more, so only the host's hold keeps it through
        // this collection.
        ScriptWorld.State.Collect();
        Assert.Equal(14, kept.Call().With(7).Run<int>());

        kept.Release();
        Assert.False(kept.IsValid);
        Assert.Equal(0, kept.Call().With(8).Run<int>());
        // Last would be 8 if the released function had still run.
        Assert.Equal("7", _world.Value("Last"));
    }

    [Fact]
    public void ScriptsReachOnlyWhatIsOffered()
    {
        // tostring is needed because a bare nil would end the list that Value joins.
        Assert.Equal("nil nil nil nil", _world.Value("tostring(io), tostring(os.execute), tostring(debug.getregistry), tostring(package.loadlib)"));
        foreach (string module in new[] { "ffi", "io", "jit.util", "string.buffer" })
            Assert.Contains("not found", _world.Value($"require '{module}'"));
        // string.dump yields bytecode, which loadstring must refuse; select picks the message that
        // follows its nil.
        Assert.Contains("wrong mode", _world.Value("select(2, loadstring(string.dump(function() end)))"), StringComparison.OrdinalIgnoreCase);
        // The function itself is withheld from debug.getinfo, while harmless facts such as its
        // kind stay readable.
        Assert.Equal("nil Lua", _world.Value("tostring(debug.getinfo(2, 'f').func), debug.getinfo(1).what"));
        Assert.Equal("false", _world.Value("getmetatable(Fixture.Host.New())"));
    }

    [Fact]
    public void FrameEventsAndRoutinesOutliveAnError()
    {
        // Both deliberate errors are announced before the script that raises them runs.
        ExpectError("in a routine", "on purpose");
        var state = ScriptWorld.State;
        state.RunText("""
            Seen = {}
            local function note(text) Seen[#Seen + 1] = text end
            local function once() note 'once' UpdateBeat:Remove(once) end
            UpdateBeat:Add(function() error 'on purpose' end)
            UpdateBeat:Add(once)
            UpdateBeat:Add(function(owner) note(owner.name) end, { name = 'owned' })
            StartRoutine(function(text) note(text) WaitForSeconds(1) note 'later' end, 'now')
            StartRoutine(function() error 'in a routine' end)
            StartRoutine(function() coroutine.yield(true) note 'next' end)
            """, "frames");
        // 'now' was noted as soon as its routine started. This update notes once, owned and next:
        // the failing listener does not stop those after it, and once removes itself without
        // making the list skip owned.
        state.Update(0.5);
        // Only owned is still listening, and the wait of one second, not yet over at 0.5, now ends
        // with later.
        state.Update(1.5);

        Assert.Equal("now once owned next owned later", _world.Value("table.concat(Seen, ' ')"));
    }

    [Fact]
    public void HostObjectsAreLetGoWhenNoScriptHoldsThem()
    {
        // The object is made in a function of its own so that no local variable of this test keeps
        // it alive.
        var weak = HandOver();
        ScriptWorld.State.RunText("Held = nil", "forget");
        // The script side has to drop its reference first; until then the host's collector would
        // find the object still in use.
        ScriptWorld.State.Collect();
        ScriptWorld.State.Collect();
        GC.Collect();
        Assert.False(weak.IsAlive);

        static WeakReference HandOver()
        {
            var value = new ScriptFixture();
            ScriptWorld.State.RunText("function Hold(o) Held = o end", "hold");
            ScriptWorld.State.Call("Hold").With(value).Run();
            return new WeakReference(value);
        }
    }

    [Fact]
    public void AScriptMayCloseTheStateAndLaterCallsAreRefused()
    {
        var state = ScriptWorld.State;
        _world.Value("Fixture.Host.Keep(print)");
        ScriptFixture.OnClose = state.Dispose;
        // The state is disposed while this very chunk runs, and the rest of the chunk must not
        // bring the host down. The fixture's own Dispose follows later, so disposing twice has to
        // be harmless.
        state.RunText("Fixture.Host.Close() Fixture.Host.Add(1, 2)", "close");

        Assert.Contains("closed", Assert.Throws<ScriptException>(() => state.Call("print").Run()).Message);
        Assert.False(ScriptFixture.Kept!.IsValid);
        // Unlike a call by name, a call through a function kept from the closed state does nothing
        // and does not throw.
        ScriptFixture.Kept.Call().Run();
    }
}
