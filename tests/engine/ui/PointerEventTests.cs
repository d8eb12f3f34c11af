/*
 * Plays mouse, finger and key input against small trees of UI elements and checks which objects
 * get which events, and in what order. Witness components write "name.event" into one shared
 * static log, which the constructor clears and the tests compare as a single string. Play and
 * Touch feed a step and run a frame for it, while tests about slow frames or timing feed Input
 * themselves. Frame times are passed in by hand, so pauses between clicks are exact and nothing
 * waits for a real clock.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Engine.Window;

namespace Tests;

public sealed class PointerEventTests : IDisposable
{
    /// <summary>
    /// Static, so that the witnesses can reach it without knowing the test.
    /// </summary>
    private static readonly List<string> s_log = [];

    private readonly RectTransform _root;

    public PointerEventTests()
    {
        FrameLoop.Reset();
        // A fixed size makes the coordinates in the tests independent of the real window. Dispose
        // lets the canvases follow the screen again, since this setting is static too.
        Canvases.ScreenSize = new Vector2(1000, 500);
        _root = RectTransform.New("root");
        _root.Owner.AddComponent<Canvas>();
        _root.Owner.AddComponent<GraphicRaycaster>();
        s_log.Clear();
    }

    public void Dispose()
    {
        Canvases.FollowScreen();
        FrameLoop.Reset();
    }

    private static void Frame()
    {
        Input.NextFrame();
        FrameLoop.RunFrame(0.02);
    }

    /// <summary>
    /// Anchor and pivot are both the lower left corner, so x and y are where the square begins
    /// inside its parent. The image gives the pointer something to hit.
    /// </summary>
    private RectTransform Element(string name, float x, float y, RectTransform? parent = null, float size = 100)
    {
        var rect = RectTransform.New(name, parent ?? _root);
        rect.Place(Vector2.Zero, Vector2.Zero, new Vector2(x, y), new Vector2(size));
        rect.Owner.AddComponent<Image>();
        return rect;
    }

    private void AddTakerOfAll()
    {
        var thing = Element("a", 0, 0).Owner;
        thing.AddComponent<Presses>();
        thing.AddComponent<Drags>();
        thing.AddComponent<Drops>();
    }

    /// <summary>
    /// Each step has a frame of its own: a change of the button is fed as a press or release,
    /// anything else as a move. A call takes the button to be up at its start, so the steps should
    /// end with a release if another call follows. The result is the whole log since the
    /// constructor, not just what this call added.
    /// </summary>
    private static string Play(params (float X, float Y, bool Down)[] steps)
    {
        // The elements just made go through a frame before the pointer comes.
        Frame();
        bool wasDown = false;
        foreach (var (x, y, down) in steps)
        {
            if (down != wasDown)
                Input.FeedMouseButton(0, down, new Vector2(x, y));
            else
                Input.FeedMouseMove(new Vector2(x, y));
            wasDown = down;
            Frame();
        }
        return string.Join(" ", s_log);
    }

    private abstract class Witness : Component
    {
        protected void Say(string what) => s_log.Add($"{Name}.{what}");
    }

    private sealed class Presses : Witness, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
    {
        public void OnPointerDown(PointerEvent? e) => Say("down");
        public void OnPointerUp(PointerEvent? e) => Say("up");
        public void OnPointerClick(PointerEvent? e) => Say("click");
    }

    private sealed class Drags : Witness, IBeginDragHandler, IDragHandler, IEndDragHandler
    {
        public void OnBeginDrag(PointerEvent? e) => Say("begin");
        public void OnDrag(PointerEvent? e) => Say("drag");
        public void OnEndDrag(PointerEvent? e) => Say("end");
    }

    private sealed class Drops : Witness, IDropHandler
    {
        public void OnDrop(PointerEvent? e) => Say("drop");
    }

    private sealed class Hovers : Witness, IPointerEnterHandler, IPointerExitHandler
    {
        public void OnPointerEnter(PointerEvent? e) => Say("enter");
        public void OnPointerExit(PointerEvent? e) => Say("exit");
    }

    [Fact]
    public void AReleaseIsUpThenClickThenDropThenEndOfTheDrag()
    {
        AddTakerOfAll();
        // The move of 30 starts the drag. The release is still above the same object, so it clicks
        // in spite of the drag, and the object may even be dropped on itself.
        Assert.Equal("a.down a.begin a.drag a.up a.click a.drop a.end", Play((50, 50, false), (50, 50, true), (80, 50, true), (80, 50, false)));
    }

    [Fact]
    public void AFingerHoldsWhatItWentDownOnAlsoWhenTheFrameWasSlow()
    {
        foreach (string name in (string[])["a", "b"])
        {
            var thing = Element(name, name == "a" ? 0 : 200, 0).Owner;
            thing.AddComponent<Presses>();
            thing.AddComponent<Drags>();
        }
        Frame();
        Input.FeedMouseButton(0, true, new Vector2(50, 50));
        // Press and move arrive in the same frame, at the end of which the pointer is already
        // above "b". The press must still go to "a", and the release above "b" is no click.
        Input.FeedMouseMove(new Vector2(250, 50));
        Frame();
        Input.FeedMouseButton(0, false, new Vector2(250, 50));
        Frame();
        Assert.Equal("a.down a.begin a.drag a.up a.end", string.Join(' ', s_log));
    }

    private static void Touch(int finger, TouchPhase phase, float x)
    {
        Input.FeedTouch(finger, phase, new Vector2(x, 50));
        Frame();
    }

    [Fact]
    public void AControlBelongsToTheFingerThatHoldsItAndTheRestIsFree()
    {
        // At a size of 200 it has room for a second finger at 150, while "free" begins at 300.
        var held = Element("held", 0, 0, size: 200).Owner;
        held.AddComponent<Presses>();
        held.AddComponent<Drags>();
        Element("free", 300, 0).Owner.AddComponent<Presses>();
        Frame();
        Touch(1, TouchPhase.Began, 50);
        Touch(1, TouchPhase.Moved, 80);
        // The second finger touches the held control, and nothing of it is logged from beginning
        // to end.
        Touch(2, TouchPhase.Began, 150);
        Touch(2, TouchPhase.Moved, 120);
        Touch(2, TouchPhase.Ended, 120);
        // Another control can be pressed while the first is held.
        Touch(3, TouchPhase.Began, 350);
        Touch(3, TouchPhase.Ended, 350);
        Touch(1, TouchPhase.Moved, 90);
        Touch(1, TouchPhase.Ended, 90);
        // Once the first finger has lifted, the same control takes a press from another one.
        Touch(2, TouchPhase.Began, 150);
        Touch(2, TouchPhase.Ended, 150);
        Assert.Equal("held.down held.begin held.drag free.down free.up free.click held.drag held.up held.click held.end held.down held.up held.click", string.Join(' ', s_log));
    }

    [Fact]
    public void APressThatIsTakenAwayNeitherClicksNorDrops()
    {
        AddTakerOfAll();
        Frame();
        Touch(1, TouchPhase.Began, 50);
        Touch(1, TouchPhase.Moved, 80);
        Touch(1, TouchPhase.Cancelled, 80);
        // The drag and the press are both closed, so that no control stays pressed, but there is
        // neither click nor drop.
        Assert.Equal("a.down a.begin a.drag a.up a.end", string.Join(' ', s_log));
    }

    [Fact]
    public void AFingerPointsAtAThingOnceAndNoMoreWhenItHasLifted()
    {
        Element("thing", 0, 0).Owner.AddComponent<Hovers>();
        Frame();
        Touch(1, TouchPhase.Began, 50);
        Touch(1, TouchPhase.Ended, 50);
        // One more frame, to show that the lifted finger does not enter again.
        Frame();
        Assert.Equal("thing.enter thing.exit", string.Join(' ', s_log));
        Assert.False(EventSystem.IsPointerOverUI());
    }

    [Fact]
    public void WhenAnObjectAboveTakesTheDragThePressEndsWithoutAClick()
    {
        var list = Element("list", 0, 0, size: 400);
        list.Owner.AddComponent<Drags>();
        Element("row", 0, 0, list).Owner.AddComponent<Presses>();
        // The row has no drag handlers, so the drag goes to the list around it. The row gets its
        // "up" when the drag begins, not at the release, and no click follows.
        Assert.Equal("row.down list.begin row.up list.drag list.end", Play((50, 50, false), (50, 50, true), (80, 50, true), (80, 50, false)));
    }

    [Fact]
    public void AnObjectThatTakesEverythingKeepsTheDragFromTheListBelow()
    {
        var list = Element("list", 0, 0, size: 400);
        list.Owner.AddComponent<Drags>();
        Element("row", 0, 0, list).Owner.AddComponent<EventTrigger>();
        // The EventTrigger also takes drags, so the search for a taker ends at the row and the
        // list hears nothing.
        Assert.Equal("", Play((50, 50, false), (50, 50, true), (80, 50, true), (80, 50, false)));
    }

    [Fact]
    public void EnterAndExitReachWhatIsUnderAFingerThatDragsSomethingElse()
    {
        Element("thing", 0, 0).Owner.AddComponent<Drags>();
        var goal = Element("goal", 300, 0).Owner;
        goal.AddComponent<Hovers>();
        goal.AddComponent<Drops>();
        // At 200 the pointer is between the two, at 350 above the goal. Within a frame, enter and
        // exit come before the drag. The drop goes to the goal, the end to the thing that was
        // dragged.
        Assert.Equal("thing.begin thing.drag goal.enter thing.drag goal.exit thing.drag goal.enter thing.drag goal.drop thing.end",
            Play((50, 50, false), (50, 50, true), (200, 50, true), (350, 50, true), (200, 50, true), (350, 50, true), (350, 50, false)));
    }

    [Fact]
    public void TheHigherCanvasThenTheLaterSiblingTakesThePointerAlsoWhenItIsFadedOut()
    {
        // The first frame applies what the test has just changed, the second the pointer's place.
        string? Under()
        {
            Frame();
            Input.FeedMouseMove(new Vector2(50, 50));
            Frame();
            return EventSystem.ObjectUnder()?.Name;
        }

        var first = Element("first", 0, 0);
        var second = Element("second", 0, 0);
        Assert.Equal("second", Under());

        // A canvas of its own with order 5 lifts the earlier sibling above the later one.
        var canvas = first.Owner.AddComponent<Canvas>();
        first.Owner.AddComponent<GraphicRaycaster>();
        canvas.OverrideSorting = true;
        canvas.SortingOrder = 5;
        Assert.Equal("first", Under());

        var group = first.Owner.AddComponent<CanvasGroup>();
        // Being invisible is not enough to let the pointer through; only BlocksRaycasts decides
        // that.
        group.Alpha = 0;
        Assert.Equal("first", Under());
        group.BlocksRaycasts = false;
        Assert.Equal("second", Under());
        group.BlocksRaycasts = true;
        // The group on the root covers both elements, so nothing is hit until "first" stops
        // listening to its parents.
        _root.Owner.AddComponent<CanvasGroup>().BlocksRaycasts = false;
        Assert.Null(Under());
        group.IgnoreParentGroups = true;
        Assert.Equal("first", Under());
        group.BlocksRaycasts = false;
        _root.Owner.GetComponent<CanvasGroup>()!.BlocksRaycasts = true;

        // "first" now lets the pointer through and "second" is far away, so nothing is left under
        // it.
        second.LocalPosition += new Vector3(100000, 0, 0);
        Assert.Null(Under());
        Assert.False(EventSystem.IsPointerOverUI());
    }

    private sealed class Keeper : Witness, IPointerClickHandler
    {
        public PointerEvent? Kept;

        public void OnPointerClick(PointerEvent? e) => Kept = e;
    }

    [Fact]
    public void AKeptEventStaysAsItWasWhenThePressEnded()
    {
        var keeper = Element("a", 0, 0).Owner.AddComponent<Keeper>();
        // The click comes at 51, and the mouse then moves on to 400. The kept event must not
        // follow it there.
        Play((50, 50, false), (50, 50, true), (51, 50, false), (400, 300, false));
        Assert.Equal((new Vector2(51, 50), new Vector2(50, 50)), (keeper.Kept!.Position, keeper.Kept.PressPosition));
    }

    [Fact]
    public void MasksKeepThePointerFromWhatTheyHide()
    {
        var window = Element("window", 0, 0);
        window.Owner.AddComponent<RectMask>();
        Element("long", 0, 0, window, size: 400);
        Frame();
        Input.FeedMouseMove(new Vector2(50, 50));
        Frame();
        Assert.Equal("long", EventSystem.ObjectUnder()?.Name);
        // The long element reaches to 400, but its masked window ends at 100.
        Input.FeedMouseMove(new Vector2(250, 50));
        Frame();
        Assert.Null(EventSystem.ObjectUnder());
    }

    [Theory]
    [InlineData(50, 0, 0.2, 0)]
    [InlineData(50, 0, 2, 0)] // the page's opening held up the frame
    [InlineData(50, 0.6, 0.02, 1)]
    [InlineData(80, 0, 0.2, 1)]
    [InlineData(80, 0, 0.2, 0, true)] // a finger comes down beside its last place
    public void APageDoesNotTakeTheSecondHalfOfTheDoubleClickThatOpenedIt(float x, double pause, double frame, int presses, bool isFinger = false)
    {
        // The opener is clicked at 50 and the page appears above it. A second press there soon
        // after belongs to the old double click and must not count. A pause of 0.6 seconds or a
        // mouse that has moved to 80 makes it a new click, but a finger at 80 does not, because
        // fingers land less exactly.
        int pressed = 0;
        var page = Element("page", 0, 0).Owner;
        page.AddComponent<PagePart>();
        page.AddComponent<Button>().Clicked.Add(() => pressed++);
        page.SetActive(false);
        Element("opener", 0, 0).Owner.AddComponent<Button>().Clicked.Add(() => page.SetActive(true));
        // The page was made before the opener and has to be moved above it.
        page.Transform.SetAsLastSibling();
        void Feed(bool down, float at)
        {
            if (isFinger)
                Input.FeedTouch(7, down ? TouchPhase.Began : TouchPhase.Ended, new Vector2(at, 50));
            else
                Input.FeedMouseButton(0, down, new Vector2(at, 50));
        }

        Frame();
        Feed(down: true, 50);
        Frame();
        Feed(down: false, 50);
        Frame();
        Assert.True(page.IsActive);
        Frame();
        // Lets time pass without new input.
        FrameLoop.RunFrame(pause);
        Feed(down: true, x);
        Input.NextFrame();
        // The press is fed before this frame, so even a frame of 2 seconds must not make it look
        // late.
        FrameLoop.RunFrame(frame);
        Feed(down: false, x);
        Frame();
        Assert.Equal(presses, pressed);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // a loading screen, or a film over the whole window
    public void TheWorldTakesClicksThatGoOnHalfASecondAfterAPageHasClosedThere(bool isMarked)
    {
        var page = Element("page", 0, 0).Owner;
        if (isMarked)
            page.AddComponent<PagePart>();
        page.AddComponent<Button>().Clicked.Add(() => page.SetActive(false));
        bool IsStrayAfter(double pause)
        {
            // A round takes 0.15 seconds and three frames of 0.02, so the checks come about 0.23,
            // 0.44 and 0.65 seconds after the page closed. The third is beyond half a second: the
            // clicks in between do not extend the time.
            FrameLoop.RunFrame(pause);
            Play((50, 50, true), (50, 50, false));
            return EventSystem.IsStray(new Vector2(50, 50));
        }

        Play((50, 50, true), (50, 50, false));
        Assert.False(page.IsActive);
        Frame();
        // Calling IsStrayAfter moves time on, so the sequence must be walked once and in order.
        Assert.Equal([true, true, false], new[] { 0.15, 0.15, 0.15 }.Select(IsStrayAfter));
    }

    [Fact]
    public void AClickIsTakenAtOnceByAPageThatOnlyComesBackOrAfterTheMouseWasElsewhere()
    {
        int presses = 0;
        SceneObject Open(string name)
        {
            var page = Element(name, 0, 0).Owner;
            page.AddComponent<PagePart>();
            page.AddComponent<Button>().Clicked.Add(() => presses++);
            return page;
        }

        var first = Open("page");
        Play((50, 50, true), (50, 50, false));
        first.DestroyNow();
        Frame();
        // A page of the same name counts as the old one come back, so the click at the same place
        // is taken at once.
        Open("page");
        Play((50, 50, true), (50, 50, false));
        Assert.Equal(2, presses);

        // A page of another name is new here, and the click that follows at the same place is not
        // taken.
        Open("another page");
        Play((50, 50, true), (50, 50, false));
        Assert.Equal(2, presses);
        // The mouse went away to 300 and came back, so this click is meant for the page.
        Play((300, 50, false), (50, 50, true), (50, 50, false));
        Assert.Equal(3, presses);
    }

    [Fact]
    public void EnterPressesAButtonThatCodeSelectedButNotOneThatWasClicked()
    {
        var button = Element("button", 0, 0).Owner.AddComponent<Button>();
        int presses = 0;
        button.Clicked.Add(() => presses++);
        void Enter()
        {
            Input.FeedKey(Key.Enter, down: true);
            Input.FeedKey(Key.Enter, down: false);
            Frame();
            Frame();
        }

        // The first Enter makes one press and the click a second. The click also ends the
        // selection by code, so the last Enter adds nothing.
        EventSystem.Selected = button.Owner;
        Enter();
        Play((50, 50, true), (50, 50, false));
        Enter();
        Assert.Equal(2, presses);
    }

    [Fact]
    public void AJoystickSteersWhileItIsHeld()
    {
        var stick = Element("stick", 100, 100).Owner.AddComponent<Joystick>();
        stick.MoveStarted += () => s_log.Add("start");
        stick.Moved += axis => s_log.Add($"{axis.X},{axis.Y}");
        stick.MoveEnded += () => s_log.Add("end");
        // The middle is at (150, 150) and the radius is 50. A press 25 to the right gives 0.5; a
        // pull of 250 upwards is cut to length 1.
        Assert.Equal("start 0.5,0 0,1 end", Play((175, 150, true), (150, 400, true), (150, 400, false)));
        Assert.Equal(new Rect(100, 100, 100, 100), stick.Area);
    }
}
