/*
 * Checks how a ScrollView turns the place of its content into a position from 0 to 1 and back, and
 * how it treats overshoot, hidden content and drags. The constructor builds a view of 200 by 100
 * with content of 600 by 500, so there are 400 units to scroll along both axes. Places written by
 * a test can be read at once, while listeners, springing back and delayed scrolling need
 * FrameLoop.RunFrame.
 */
using System.Numerics;
using Engine;
using Engine.UI;

namespace Tests;

public class ScrollViewTests
{
    private readonly ScrollView _view;
    private readonly RectTransform _content;
    private readonly List<Vector2> _told = [];

    public ScrollViewTests()
    {
        FrameLoop.Reset();
        var rect = RectTransform.New("view");
        rect.SizeDelta = new Vector2(200, 100);
        _content = RectTransform.New("content", rect);
        _content.Place(new Vector2(0, 1), new Vector2(0, 1), Vector2.Zero, new Vector2(600, 500));
        _view = rect.Owner.AddComponent<ScrollView>();
        _view.Content = _content;
        // The view settles before anyone listens, so _told holds only what a test causes.
        FrameLoop.RunFrame(0.02);
        _view.ValueChanged.Add(_told.Add);
    }

    [Fact]
    public void ScrollingDownRaisesTheContentAndScrollingRightMovesItLeft()
    {
        // The start is at the left and at the top: 0 is the left end, but 1 is the upper one.
        Assert.Equal(new Vector2(0, 1), _view.NormalizedPosition);
        _view.VerticalNormalizedPosition = 0;
        _view.HorizontalNormalizedPosition = 1;
        Assert.Equal(new Vector2(-400, 400), _content.AnchoredPosition);

        Assert.Empty(_told);
        FrameLoop.RunFrame(0.02);
        FrameLoop.RunFrame(0.02);
        // Listeners are told in the frame, not at the write. Both writes come as one message, and
        // the second frame adds none.
        Assert.Equal([new Vector2(1, 0)], _told);
    }

    [Fact]
    public void PulledPastAnEndItReadsBeyondAndSpringsBack()
    {
        _content.AnchoredPosition = new Vector2(0, -40);
        // 40 units past the upper end, of 400: 1 + 0.1.
        Assert.Equal(1.1f, _view.VerticalNormalizedPosition, 0.001f);
        for (int i = 0; i < 100; i++)
            FrameLoop.RunFrame(0.02);
        Assert.Equal(1, _view.VerticalNormalizedPosition, 0.001f);
    }

    [Fact]
    public void ContentThatFitsCountsAsAtTheEndAndStaysWhereItIs()
    {
        _content.SizeDelta = new Vector2(100, 60);
        FrameLoop.RunFrame(0.02);
        // With nothing to scroll the position reads 0 on both axes, although the content is at the
        // top. Writing another one moves nothing.
        Assert.Equal(Vector2.Zero, _view.NormalizedPosition);
        _view.NormalizedPosition = new Vector2(1, 0);
        Assert.Equal(Vector2.Zero, _content.AnchoredPosition);
    }

    [Fact]
    public void WhatIsScrolledWhileHiddenIsThereWhenItHasBeenLaidOut()
    {
        _view.Owner.SetActive(false);
        _content.SizeDelta = Vector2.Zero;
        // The content has no size yet, so the wish is kept until there is a length to apply it to:
        // half of 400 to the left, and all 400 up.
        _view.ScrollTo(0.5f, axis: 0);
        _view.ScrollTo(0, axis: 1);
        _view.Owner.SetActive(true);
        _content.SizeDelta = new Vector2(600, 500);
        FrameLoop.RunFrame(0.02);
        Assert.Equal(new Vector2(-200, 400), _content.AnchoredPosition);

        // The last word counts.
        _view.Owner.SetActive(false);
        _content.SizeDelta = Vector2.Zero;
        _view.ScrollTo(0.5f, axis: 0);
        // The later write replaces the waiting wish for one half.
        _view.HorizontalNormalizedPosition = 0;
        _view.Owner.SetActive(true);
        _content.SizeDelta = new Vector2(600, 500);
        FrameLoop.RunFrame(0.02);
        Assert.Equal(0, _content.AnchoredPosition.X);
    }

    [Fact]
    public void ADragGoesOnFromWhereTheContentWasPutMeanwhile()
    {
        var finger = new PointerEvent();
        _view.OnBeginDrag(finger);
        finger.Position += new Vector2(0, 150);
        _view.OnDrag(finger);
        Assert.Equal(150, _content.AnchoredPosition.Y, 0.01f);
        _content.AnchoredPosition -= new Vector2(0, 60);
        // The finger has not moved, so the content must stay at 90 and not jump back to 150. A
        // drag adds the finger's latest movement to where the content is now.
        _view.OnDrag(finger);
        Assert.Equal(90, _content.AnchoredPosition.Y, 0.01f);
        finger.Position += new Vector2(0, 10);
        _view.OnDrag(finger);
        Assert.Equal(100, _content.AnchoredPosition.Y, 0.01f);
    }

    // Controls that forward their drags tell the view this when they are switched off.
    [Fact]
    public void EndsADragWithoutAnEvent()
    {
        _view.OnBeginDrag(new PointerEvent());
        Assert.True(_view.IsDragging);
        _view.OnEndDrag(null);
        Assert.False(_view.IsDragging);
    }
}
