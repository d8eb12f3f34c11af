/*
 * Plays presses on a single EventTriggerListener and compares the callbacks it raises, in their
 * order, with an expected string. The constructor wires click, double click and long press to one
 * shared list. Press plays a whole press and Pass advances the clock in frames of 0.05 seconds, so
 * the times in the rows only count in whole frames.
 */
using Client.UI;
using Engine;
using Engine.UI;

namespace Tests;

/// <summary>Presses of different lengths and distances on a listener, with the frames between them.</summary>
public sealed class EventTriggerListenerTests : IDisposable
{
    private const double FrameTime = 0.05;

    private readonly List<string> _heard = [];
    private readonly EventTriggerListener _listener;

    public EventTriggerListenerTests()
    {
        FrameLoop.Reset();
        _listener = EventTriggerListener.Get(new SceneObject("target"));
        _listener.onClick.Add(() => _heard.Add("click"));
        _listener.onDoubleClick.Add(() => _heard.Add("double"));
        _listener.onLongPress.Add(() => _heard.Add("long"));
        // Lets a second go by so that no press falls right at the reset of the clock.
        Pass(1);
    }

    public void Dispose() => FrameLoop.Reset();

    /// <summary>
    /// Without exclusion both clicks are told at once and the double click comes on top. With it
    /// the first click is held back and then replaced by the double click.
    /// </summary>
    [Theory]
    [InlineData(false, "click click double")]
    [InlineData(true, "double")]
    public void TwoQuickClicksAreADoubleClick(bool exclusion, string heard)
    {
        _listener.EnableClickExclusion(exclusion);
        Press(0);
        Pass(0.1);
        Press(0);
        Pass(1);
        Assert.Equal(heard, string.Join(' ', _heard));
    }

    /// <summary>
    /// The wait for a second click ends somewhere between 0.2 and 0.3 seconds after the first.
    /// </summary>
    [Fact]
    public void WithExclusionAClickWaitsForASecondOne()
    {
        _listener.EnableClickExclusion(true);
        Press(0);
        Pass(0.2);
        Assert.Empty(_heard);
        Pass(0.1);
        Assert.Equal(["click"], _heard);
    }

    // A list that is refilled hides its items and shows them again in the same frame.
    [Theory]
    [InlineData(0, "click")]
    [InlineData(0.1, "")]
    [InlineData(1, "")]
    public void AClickThatWaitsIsForgottenWhenItsObjectIsHidden(double hiddenFor, string heard)
    {
        _listener.EnableClickExclusion(true);
        Press(0);
        // With 0 no frame runs between hiding and showing, and the click survives. With 0.1 two
        // frames see the object hidden, which is enough to drop the click although its wait is not
        // over.
        _listener.Owner.SetActive(false);
        if (hiddenFor > 0)
            Pass(hiddenFor);
        _listener.Owner.SetActive(true);
        Pass(1);
        Assert.Equal(heard, string.Join(' ', _heard));
    }

    /// <summary>
    /// There are two limits. The long press is told somewhere between 0.9 and 1.2 seconds, and the
    /// click is lost only at a later one, between 1.2 and 1.5, so a press of 1.2 seconds gives
    /// both.
    /// </summary>
    [Theory]
    [InlineData(0.9, "click")]
    [InlineData(1.2, "long click")]
    [InlineData(1.5, "long")]
    public void ALongPressSwallowsItsClickInTheEnd(double seconds, string heard)
    {
        Press(seconds);
        Assert.Equal(heard, string.Join(' ', _heard));
    }

    /// <summary>
    /// Repeats start only after the long press, which leaves about two of the 3.05 seconds: at six
    /// a second that is 12 or 13. Frames of 1/8 second do not divide 1/6, so a timer that began
    /// anew at each repeat would fire at every second frame, only four times a second.
    /// </summary>
    [Theory]
    [InlineData(1 / 8.0)]
    [InlineData(1 / 30.0)]
    [InlineData(1 / 300.0)]
    public void ALongPressRepeatsSixTimesASecondAtAnyFrameRate(double frameTime)
    {
        int repeats = 0;
        _listener.onLongPressRepeated.Add(() => repeats++);
        _listener.OnPointerDown(new PointerEvent());
        for (double end = Time.UnscaledNow + 3.05; Time.UnscaledNow < end;)
            FrameLoop.RunFrame(frameTime);
        _listener.OnPointerUp(new PointerEvent());
        // The repeats must stop with the release, so any that came in this second would break the
        // upper limit.
        Pass(1);
        Assert.InRange(repeats, 12, 13);
    }

    /// <summary>
    /// The press lasts 1.5 seconds, long enough for a long press, yet "long" is expected in neither
    /// row because the drag calls it off. The lock decides only about the click.
    /// </summary>
    [Theory]
    [InlineData(false, "click")]
    [InlineData(true, "")]
    public void WithTheLockADragDoesNotEndInAClick(bool locked, string heard)
    {
        _listener.SetLockClick(locked);
        var e = new PointerEvent { ClickTime = Time.UnscaledNow };
        _listener.OnPointerDown(e);
        Pass(0.5);
        _listener.OnDrag(e);
        Pass(1);
        _listener.OnPointerUp(e);
        _listener.OnPointerClick(e);
        _listener.OnEndDrag(e);
        Assert.Equal(heard, string.Join(' ', _heard));
    }

    /// <summary>
    /// The release goes before the click, and ClickTime holds the moment of the press. With 0
    /// seconds all of it falls between two frames.
    /// </summary>
    private void Press(double seconds)
    {
        var e = new PointerEvent { ClickTime = Time.UnscaledNow };
        _listener.OnPointerDown(e);
        Pass(seconds);
        _listener.OnPointerUp(e);
        _listener.OnPointerClick(e);
    }

    private static void Pass(double seconds)
    {
        for (double passed = 0; passed < seconds - FrameTime / 2; passed += FrameTime)
            FrameLoop.RunFrame(FrameTime);
    }
}
