/*
 * Checks how ClientEventManager delivers events, both at once and through the queue that
 * FrameLoop.RunFrame works off. Handlers append to _heard, so its content and order show who was
 * called and when. The constructor resets the frame loop before it fetches the shared bus, and
 * that order should stay.
 */
using Engine;
using Solen.Common.ClientEvent;

namespace Tests;

public class ClientEventManagerTests
{
    private readonly List<string> _heard = [];
    private readonly ClientEventManager _bus;

    public ClientEventManagerTests()
    {
        FrameLoop.Reset();
        _bus = ClientEventManager.GetInstance();
    }

    [Fact]
    public void AHandlerThatLeavesDoesNotMakeTheNextOneMissTheEvent()
    {
        ExpectError("on purpose");
        void First(ClientEvent e)
        {
            _heard.Add("first");
            _bus.UnRegisterEvent(7, First);
        }
        _bus.RegisterEvent(7, First);
        _bus.RegisterEvent(7, _ => throw new InvalidOperationException("on purpose"));
        // Missing parameters read as defaults: the second push has none, so the int gives 0 and
        // the string null, which makes "last0".
        _bus.RegisterEvent(7, e => _heard.Add("last" + e.GetParameter<int>(1) + e.GetParameter<string>(0)));

        // First drops out during this push and the second handler throws, yet the third still
        // hears both pushes.
        _bus.PushEvent(7, true, 0, "x", 5);
        _bus.PushEvent(7);
        Assert.Equal(["first", "last5x", "last0"], _heard);
    }

    [Fact]
    public void AHandlerThatLeavesAndComesBackHearsTheEventOnce()
    {
        void Again(ClientEvent e)
        {
            _heard.Add("again");
            _bus.UnRegisterEvent(7, Again);
            if (_heard.Count < 3)
                _bus.RegisterEvent(7, Again);
        }
        _bus.RegisterEvent(7, Again);

        // The handler registers again after calls one and two but not after the third, so the
        // fourth push leaves the count at 3. Hearing its own new registration within the same push
        // would count too fast.
        foreach (int heard in (int[])[1, 2, 3, 3])
        {
            _bus.PushEvent(7);
            Assert.Equal(heard, _heard.Count);
        }
    }

    [Fact]
    public void QueuedEventsWaitAndRepeatOnlyWithParameters()
    {
        _bus.RegisterEvent(1, _ => _bus.PushEvent(2, false, 0, "chained"));
        _bus.RegisterEvent(2, e => _heard.Add(e.GetParameter<string>(0) ?? "-"));
        // Two waiting events of the same number without parameters become one, so "chained" is
        // heard once. The two "late" events carry a parameter and both stay.
        _bus.PushEvent(1, false);
        _bus.PushEvent(1, false);
        _bus.PushEvent(2, false, 0.25f, "late");
        _bus.PushEvent(2, false, 0.25f, "late");
        Assert.Empty(_heard);

        // Event 1 queues event 2 while the queue is being worked off, and that one is still
        // delivered in the same frame. The late ones need 0.25 seconds, which three frames of 0.1
        // exceed.
        FrameLoop.RunFrame(0.1);
        Assert.Equal(["chained"], _heard);
        FrameLoop.RunFrame(0.1);
        FrameLoop.RunFrame(0.1);
        Assert.Equal(["chained", "late", "late"], _heard);
    }
}
