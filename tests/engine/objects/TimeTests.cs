/*
 * Drives routines, timers, tweens and the time scale by running frames of a chosen length, and
 * checks what was called and in which order. Callbacks append words to one list, which TakeCalls
 * joins and empties, so each check sees only what came since the last one. Frames last 0.1 seconds
 * unless a test says otherwise, and the expected words follow from counting them. The engine's
 * state is static, so it is reset before each test.
 */
using System.Collections;
using Engine;

namespace Tests;

public class TimeTests
{
    private readonly List<string> _calls = [];

    /// <summary>
    /// The test framework makes a new instance for each test, so this runs before every one and the
    /// list starts empty.
    /// </summary>
    public TimeTests() => FrameLoop.Reset();

    private string TakeCalls()
    {
        string calls = string.Join(" ", _calls);
        _calls.Clear();
        return calls;
    }

    private static void Run(int frames, double seconds = 0.1)
    {
        for (int i = 0; i < frames; i++)
            FrameLoop.RunFrame(seconds);
    }

    private sealed class Plain : Component;

    [Fact]
    public void RoutinesRunAtOnceAndWait()
    {
        IEnumerator Inner()
        {
            _calls.Add("inner");
            yield return null;
            _calls.Add("inner-end");
        }

        // Covers the three kinds of wait: a nested enumerator, a time, and a routine started on
        // its own.
        IEnumerator Outer()
        {
            _calls.Add("begin");
            yield return Inner();
            _calls.Add("after-inner");
            yield return new WaitForSeconds(0.25);
            _calls.Add("after-wait");
            yield return Routines.Start(Inner());
            _calls.Add("end");
        }

        var routine = Routines.Start(Outer());
        // Start runs up to the first real wait before it returns, going straight into the nested
        // enumerator.
        Assert.Equal("begin inner", TakeCalls());
        Run(1);
        Assert.Equal("inner-end after-inner", TakeCalls());
        // The wait of 0.25 begins at 0.1 and ends at 0.35, so the frames at 0.2 and 0.3 stay
        // silent and the one at 0.4 goes on.
        Run(2);
        Assert.Equal("", TakeCalls());
        Run(1);
        Assert.Equal("after-wait inner", TakeCalls());
        Run(1);
        Assert.Equal("inner-end end", TakeCalls());
        Assert.True(routine.IsDone);
    }

    [Fact]
    public void RoutinesEndWithTheirObjectAndClearUp()
    {
        IEnumerator Steps()
        {
            // The loop never ends by itself, so the finally block can run only when the engine
            // disposes the enumerator.
            try
            {
                while (true)
                    yield return null;
            }
            finally
            {
                _calls.Add("cleared");
            }
        }

        var owner = new SceneObject("owner");
        var component = owner.AddComponent<Plain>();
        var first = component.StartRoutine(Steps());
        // Switching off the component alone leaves its routine running; switching off the object
        // ends it.
        component.Enabled = false;
        Run(1);
        Assert.False(first.IsDone);
        owner.SetActive(false);
        Assert.True(first.IsDone);
        owner.SetActive(true);
        component.StartRoutine(Steps());
        owner.DestroyNow();
        // One word is from SetActive(false), the other from DestroyNow.
        Assert.Equal("cleared cleared", TakeCalls());
    }

    [Fact]
    public void TimersFollowGameTimeAndTheirOwner()
    {
        object scripts = new();
        Timers.After(0.25, () => _calls.Add("once"));
        Timers.After(0.25, () => _calls.Add("script"), scripts);
        Timers.Every(0.1, t => _calls.Add($"{t:0.0}"), delay: 0.1, life: 0.25, ended: () => _calls.Add("over"));
        Timers.CancelAll(scripts);

        // Ten frames at scale 0 must bring no timer nearer, although a whole second of frame time
        // goes by.
        using (TimeScale.Hold(0))
            Run(10);
        Assert.Equal("", TakeCalls());
        Run(5);
        // With frames of 0.1 the timer due at 0.25 fires in the third, between the ticks 0.2 and
        // 0.3. The cancelled one is missing, and the ended callback follows the last tick.
        Assert.Equal("0.1 0.2 once 0.3 over", TakeCalls());
    }

    [Fact]
    public void TweensTellTheirEndOnlyForwards()
    {
        float value = -1;
        var tween = Tweens.Float(0, 10, 1, v => value = v).Delay(0.5f).Ease(Ease.Linear).OnStart(() => _calls.Add("start"));
        Run(4);
        // After 0.4 of the 0.5 seconds of delay neither the value nor OnStart has been touched.
        Assert.Equal((-1f, ""), (value, TakeCalls()));
        tween.OnComplete(() => _calls.Add("complete"));
        Run(6);
        // One second in all, less the delay, is half of the tween.
        Assert.Equal(5, value, 0.01);
        Run(6);
        Assert.Equal((10f, "start complete"), (value, TakeCalls()));

        tween.PlayBackwards();
        Run(5);
        Assert.Equal(5, value, 0.01);
        Run(6);
        // Arriving at the start backwards sets the value but does not count as completing.
        Assert.Equal((0f, ""), (value, TakeCalls()));
        tween.PlayForwards();
        // These 1.2 seconds are enough for the tween but not for delay and tween together (1.5),
        // so the delay is not waited for again. OnStart is not told again either.
        Run(12);
        Assert.Equal((10f, "complete"), (value, TakeCalls()));
    }

    [Fact]
    public void ATweenThatIsKilledWhileItJumpsToItsEndTellsNothingMore()
    {
        var tween = Tweens.Float(0, 1, 1, _ => { }).OnComplete(() => _calls.Add("complete"));
        // Complete jumps to the end and calls the step callback on the way; the kill in there must
        // also hold back the OnComplete that would come next.
        tween.OnStep(tween.Kill).Complete();
        Assert.Equal("", TakeCalls());
    }

    [Fact]
    public void EveryEaseRunsFromZeroToOneWithoutJumps()
    {
        // Eases are consecutive integers, so the loop covers those from Unset to InOutBounce; one
        // numbered above that would go untested.
        for (int ease = Ease.Unset; ease <= Ease.InOutBounce; ease++)
        {
            Assert.Equal(0, Ease.Evaluate(ease, 0), 1e-3);
            Assert.Equal(1, Ease.Evaluate(ease, 1), 1e-3);
            // A thousandth of the time may change the value by less than 0.09, which leaves room
            // for steep curves but not for a break between two pieces.
            for (float t = 0; t < 1; t += 0.001f)
                Assert.True(MathF.Abs(Ease.Evaluate(ease, t + 0.001f) - Ease.Evaluate(ease, t)) < 0.09f, $"ease {ease} jumps at {t}");
        }
        // 2 * 0.25² is 0.125, and below 1 - (1 - 0.5)² is 0.75.
        Assert.Equal(0.125f, Ease.Evaluate(Ease.InOutQuad, 0.25f), 1e-5);
        Assert.Equal(0.75f, Ease.Evaluate(Ease.OutQuad, 0.5f), 1e-5);
    }

    [Fact]
    public void TheLatestHolderOfTheTimeScaleCounts()
    {
        var slow = TimeScale.Hold(0.2f);
        var still = TimeScale.Hold(0);
        // Released out of order on purpose: the older hold must neither restore its own scale nor
        // lift the newer one.
        slow.Dispose();
        Assert.Equal(0, TimeScale.Current);
        still.Dispose();
        Assert.Equal(1, TimeScale.Current);
    }

    private sealed class Starter : Component
    {
        /// <summary>
        /// Lets a test run code inside the update of a frame.
        /// </summary>
        public Action<Component>? Update;
        protected override void OnUpdate() => Update?.Invoke(this);
    }

    [Fact]
    public void AWaitFromWithinAFrameLastsIntoTheNextOne()
    {
        IEnumerator Steps(object? wait)
        {
            _calls.Add("a");
            yield return wait;
            _calls.Add("b");
            yield return wait;
            _calls.Add("c");
        }

        // All three waits are already over when they are yielded, so only the rule that a wait
        // lasts at least into the next frame keeps "a" and "b" apart.
        foreach (var wait in new object?[] { null, new WaitForSeconds(0), new WaitUntil(() => true) })
        {
            bool begun = false;
            var starter = new SceneObject("starter").AddComponent<Starter>();
            starter.Update = c =>
            {
                // The update comes every frame, but the routine may start only once.
                if (!begun)
                    c.StartRoutine(Steps(wait));
                begun = true;
            };
            Run(1);
            Assert.Equal("a", TakeCalls());
            Run(1);
            Assert.Equal("b", TakeCalls());
            // The routine still has "c" to say, which would land among the words of the next wait.
            starter.Owner.DestroyNow();
        }
    }

    [Fact]
    public void ARoutineEndsWhenItsFirstStepSwitchesItsObjectOff()
    {
        var owner = new SceneObject("owner").AddComponent<Plain>();
        IEnumerator Steps()
        {
            owner.Owner.SetActive(false);
            yield return null;
            _calls.Add("went on");
        }

        // The first step runs inside StartRoutine, before the caller holds the routine, so the end
        // must already show on what is returned.
        Assert.True(owner.StartRoutine(Steps()).IsDone);
        Run(2);
        Assert.Equal("", TakeCalls());
    }

    [Fact]
    public void OneFailingWaitOrOddTimerLeavesTheOthersRunning()
    {
        ExpectError("on purpose");
        IEnumerator Wait(Func<bool> condition)
        {
            yield return new WaitUntil(condition);
            _calls.Add("waited");
        }

        // The throwing condition comes first, so an exception that got out of the loop would keep
        // the second routine from its turn.
        Routines.Start(Wait(() => throw new InvalidOperationException("on purpose")));
        Routines.Start(Wait(() => true));
        Timers.After(double.NaN, () => _calls.Add("odd"));
        Timers.After(0.05, () => _calls.Add("even"));
        // A scale that is not a number must not get into the game time: any later comparison with
        // it would be false, and the timer of 0.05 would never come due.
        using (TimeScale.Hold(float.NaN))
            Run(1);
        Run(1);
        // A delay that is not a number fires instead of waiting for ever.
        Assert.Equal("odd waited even", TakeCalls());
    }

    [Fact]
    public void ARepeatingTimerCanCancelItselfByItsCallAndDelaysNoOther()
    {
        void Step(float t)
        {
            _calls.Add("step");
            // The first step finds one word in the list and goes on; the second, after "other",
            // finds three and cancels. Naming Step again makes a new delegate, so the timer has to
            // be found by equality, not by reference.
            if (_calls.Count > 1)
                Timers.Cancel(Step);
        }

        Timers.Every(0.01, Step);
        Timers.After(0.05, () => _calls.Add("other"));
        Run(4);
        // An interval of 0.01 in frames of 0.1 gives one step per frame, not ten to catch up, so
        // "other" gets its turn in between.
        Assert.Equal("step other step", TakeCalls());
    }

    [Fact]
    public void ATimerEndsWithTheObjectThatOwnsIt()
    {
        var owner = new SceneObject("owner");
        int calls = 0;
        Timers.Every(0.1, _ => calls++, owner: owner);
        FrameLoop.RunFrame(0.1);
        owner.DestroyNow();
        FrameLoop.RunFrame(0.1);
        Assert.Equal(1, calls);
    }
}
