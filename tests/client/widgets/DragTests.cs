/*
 * Sends pointer events straight to the handlers of EventTriggerListener and checks where dragged
 * widgets come to rest and which callbacks they raise. No real pointer is involved, so each test
 * must keep the order begin, drag, end itself. Several tests hide the object in mid-drag and
 * deliver the end only after it is shown again, as happens when a finger lifts late. Screen size
 * and UI camera are shared state that the constructor sets for each test.
 */
using System.Numerics;
using Client.UI;
using Engine;
using Engine.Rendering;
using Engine.UI;

namespace Tests;

/// <summary>Widgets that are dragged, when the window changes or they go away under the finger.</summary>
public sealed class DragTests : IDisposable
{
    private static readonly Vector2 s_Wide = new(1680, 720), s_Usual = new(1280, 720);

    /// <summary>
    /// Field initialisers run before the constructor body, so the client exists before the screen
    /// size and the camera are set.
    /// </summary>
    private readonly TestClient _client = new();

    public DragTests()
    {
        Canvases.ScreenSize = s_Wide;
        YuloCamera.uiCamera = new SceneObject("camera").AddComponent<Camera>();
    }

    public void Dispose() => _client.Dispose();

    /// <summary>
    /// The button is 60 wide with its pivot in the middle, so its centre can go from 30 to the
    /// width less 30: 1650 in the wide window and 1250 in the usual one. With keepsSide it rests at
    /// the nearer side, so 100 goes to 30. Without it 700 stays where it was dropped, and 1500 is
    /// only pulled in to 1250.
    /// </summary>
    [Theory]
    [InlineData(1500, true, 1250)]
    [InlineData(100, true, 30)]
    [InlineData(1500, false, 1250)]
    [InlineData(700, false, 700)]
    public void AFloatingButtonStaysWithinReachWhenTheWindowShrinks(float dropped, bool keepsSide, float rest)
    {
        var button = RectTransform.New("button");
        button.Place(new Vector2(0, 0.5f), new Vector2(0.5f), Vector2.Zero, new Vector2(60));
        var floating = button.Owner.AddComponent<UIDragComponent>();
        (floating.mDragTarget, floating.mSelfTran, floating.mEnableKeepSide) = (button, button, keepsSide);
        var e = new PointerEvent { Delta = new Vector2(dropped, 0) };
        var listener = EventTriggerListener.Get(button.Owner);
        listener.OnBeginDrag(e);
        listener.OnDrag(e);
        listener.OnEndDrag(e);
        // Gives a button that keeps its side time to get there before the window changes.
        Frames.RunSeconds(0.5);
        Canvases.ScreenSize = s_Usual;
        Frames.RunSeconds(0.5);
        Assert.Equal(rest, button.AnchoredPosition.X);

        // Back on its side when there is room again.
        Canvases.ScreenSize = s_Wide * 2;
        Frames.RunSeconds(0.5);
        // 840 is half of the first window. A button dropped beyond it belongs to the right side
        // and follows that edge to 3360 - 30 = 3330; the others keep the place they had.
        Assert.Equal(keepsSide && dropped > 840 ? 3330 : rest, button.AnchoredPosition.X);
    }

    /// <summary>
    /// With the component disabled the button does not move, but the drag still counts: in both
    /// rows the click that arrives after hiding must be swallowed. A button that did move keeps its
    /// 100.
    /// </summary>
    [Theory]
    [InlineData(true, 100)]
    [InlineData(false, 0)]
    public void AFloatingButtonThatHidingCutsOffHearsNoClick(bool mayBeDragged, float place)
    {
        var button = RectTransform.New("button");
        var floating = button.Owner.AddComponent<UIDragComponent>();
        (floating.mDragTarget, floating.mEnableKeepSide, floating.Enabled) = (button, false, mayBeDragged);
        var listener = EventTriggerListener.Get(button.Owner);
        int clicks = 0;
        listener.onClick.Add(() => clicks++);
        var e = new PointerEvent { Pressed = button.Owner, Delta = new Vector2(100, 0) };
        listener.OnBeginDrag(e);
        e.IsDragging = true;
        listener.OnDrag(e);
        button.Owner.SetActive(false);
        button.Owner.SetActive(true);
        // The click comes before the end of the drag, so the listener cannot rely on OnEndDrag to
        // learn that this press was a drag.
        listener.OnPointerClick(e);
        listener.OnEndDrag(e);
        Assert.Equal((0, place), (clicks, button.AnchoredPosition.X));
    }

    [Fact]
    public void ADragThatHidingCutsOffHasAnEnd()
    {
        var handle = RectTransform.New("handle");
        // The object is inactive while the item is set up, so m_DragObj and the callbacks are in
        // place when it first becomes active.
        handle.Owner.SetActive(false);
        var item = handle.Owner.AddComponent<UIDragItem>();
        item.m_DragObj = handle.Owner;
        List<string> heard = [];
        item.Init(() => heard.Add("begin"), (x, _) => heard.Add($"at {x}"), (x, _) => heard.Add($"end {x}"));
        handle.Owner.SetActive(true);
        var listener = EventTriggerListener.Get(handle.Owner);
        var e = new PointerEvent { Position = new Vector2(10, 0) };
        listener.OnBeginDrag(e);
        e.Position = new Vector2(20, 0);
        listener.OnDrag(e);
        // Hiding has to raise the end itself, with the last position heard, 20, because no pointer
        // event will do it in time.
        handle.Owner.SetActive(false);
        Assert.Equal("begin, at 20, end 20", string.Join(", ", heard));

        // The finger lifts only now.
        handle.Owner.SetActive(true);
        // The drag was already ended by hiding, so this late event must not raise a second end;
        // the count stays at begin, at and end.
        listener.OnEndDrag(e);
        Assert.Equal(3, heard.Count);
    }

    /// <summary>
    /// The corner is an offset from the lower left anchor, so it means the same place in a window
    /// of any width. LetGo must return to it even though the window changed after the stick was
    /// made.
    /// </summary>
    [Fact]
    public void AStickGoesBackToItsCornerInAWindowOfAnotherShape()
    {
        var (corner, screen) = (new Vector2(140, 136), RectTransform.New("screen"));
        screen.SizeDelta = s_Wide;
        var moved = RectTransform.New("stick", screen);
        (moved.AnchorMin, moved.AnchorMax, moved.AnchoredPosition) = (Vector2.Zero, Vector2.Zero, corner);
        var stick = new ThumbStick(moved.Owner, RectTransform.New("knob", moved).Owner, reach: 50);
        stick.ListenTo(moved.Owner);

        screen.SizeDelta = s_Usual;
        EventTriggerListener.Get(moved.Owner).OnBeginDrag(new PointerEvent());
        // Shows that the drag really moved the stick; otherwise the last check would hold without
        // LetGo doing anything.
        Assert.NotEqual(corner, moved.AnchoredPosition);
        stick.LetGo();
        Assert.Equal(corner, moved.AnchoredPosition);
    }

    /// <summary>
    /// A stroke that is cut off counts as failed and is reported when the group is hidden. The end
    /// that comes later must neither report again nor leave an order behind.
    /// </summary>
    [Fact]
    public void AStrokeThatHidingCutsOffHasFailed()
    {
        var group = RectTransform.New("puzzle").Owner.AddComponent<UIDragLineGroup>();
        group.m_LineTemplate = RectTransform.New("line").Owner;
        var point = RectTransform.New("point", group.Transform).Owner.AddComponent<UIDragLinePoint>();
        Frames.RunSeconds(0.1);
        List<bool> results = [];
        group.SetDragLineEndEvent(results.Add);
        var listener = EventTriggerListener.Get(point.Owner);
        var e = new PointerEvent();
        listener.OnBeginDrag(e);
        listener.OnDrag(e);
        group.Owner.SetActive(false);
        Assert.Equal([false], results);
        group.Owner.SetActive(true);
        listener.OnEndDrag(e);
        Assert.Single(results);
        Assert.Null(group.GetDragLineOrder());
    }
}
