/*
 * Builds small scene trees and reads back the sorting orders and clip rectangles that the order
 * components and the rect mask give to canvases and renderers. The constructor resets the static
 * frame loop and makes a root canvas of order 100; Dispose resets the loop again, so one test's
 * scene does not run on in the next. The tests hang their parts below a canvas, run a frame where
 * the loop has to work out a change, and then compare.
 */
using System.Numerics;
using Client.UI;
using Engine;
using Engine.Rendering;
using Engine.UI;

namespace Tests;

/// <summary>Canvases and renderers that take their order and their cut from what they stand in.</summary>
public sealed class RenderOrderTests : IDisposable
{
    private readonly RectTransform _root;

    public RenderOrderTests()
    {
        FrameLoop.Reset();
        _root = RectTransform.New("root");
        _root.Owner.AddComponent<Canvas>().SortingOrder = 100;
    }

    public void Dispose() => FrameLoop.Reset();

    /// <summary>
    /// Orders are added to that of the canvas above: 100 + 5 = 105 for the nested one and 100 - 1 =
    /// 99 for the awake mesh. The sleeping mesh is inactive when the frame runs and keeps 0.
    /// </summary>
    [Fact]
    public void WhatStandsInACanvasIsSortedByIt()
    {
        var nested = Nested(_root, maskable: false);
        var sleeping = new SceneObject("sleeping", _root).AddComponent<MeshRenderer>();
        sleeping.Owner.SetActive(false);
        var awake = new SceneObject("awake", _root).AddComponent<MeshRenderer>();
        _root.Owner.AddComponent<UIRenderOrder>().m_OrderInLayer = -1;
        Frame();
        Assert.Equal((105, 99, 0), (nested.GetComponent<Canvas>()!.SortingOrder, awake.SortingOrder, sleeping.SortingOrder));
    }

    [Fact]
    public void WhatMovesToAnotherCanvasIsSortedByThatOne()
    {
        var part = RectTransform.New("part", _root);
        var nested = Nested(part, maskable: false);
        var mesh = new SceneObject("mesh", part).AddComponent<MeshRenderer>();
        mesh.Owner.AddComponent<UIRenderOrder>().m_OrderInLayer = -1;
        Frame();
        var other = RectTransform.New("other");
        other.Owner.AddComponent<Canvas>().SortingOrder = 500;
        // No frame runs between this move and the check, so 500 + 5 and 500 - 1 must already stand
        // when SetParent returns.
        part.SetParent(other, keepWorldPlace: false);
        Assert.Equal((505, 499), (nested.GetComponent<Canvas>()!.SortingOrder, mesh.SortingOrder));
    }

    [Fact]
    public void ANestedCanvasIsCutByTheMasksAboveAndFollowsThem()
    {
        var mask = RectTransform.New("mask", _root);
        mask.Place(Vector2.Zero, Vector2.Zero, Vector2.Zero, new Vector2(100));
        mask.Owner.AddComponent<RectMask>();
        var renderer = Nested(mask, maskable: true).GetComponent<CanvasRenderer>()!;
        Frame();
        float cut = renderer.ClipRect.X;
        Assert.True(renderer.HasRectClipping);

        // An image added below the nested canvas after the first cut must take over the same
        // rectangle.
        var late = RectTransform.New("late", renderer.Transform).Owner.AddComponent<Image>();
        Frame();
        Assert.Equal(renderer.ClipRect, late.GetComponent<CanvasRenderer>()!.ClipRect);

        // A shift of 0.05 leaves the cut untouched, while 0.2 moves it by the full 0.2, because
        // the place is set anew and not added to.
        mask.AnchoredPosition = new Vector2(0.05f, 0);
        Frame();
        Assert.Equal(cut, renderer.ClipRect.X);
        mask.AnchoredPosition = new Vector2(0.2f, 0);
        Frame();
        Assert.Equal(cut + 0.2f, renderer.ClipRect.X, 0.001);
    }

    [Fact]
    public void ANestedCanvasThatLeavesItsMaskIsNoLongerCut()
    {
        var mask = RectTransform.New("mask", _root);
        mask.Place(Vector2.Zero, Vector2.Zero, Vector2.Zero, new Vector2(100));
        mask.Owner.AddComponent<RectMask>();
        var renderer = Nested(mask, maskable: true).GetComponent<CanvasRenderer>()!;
        // The first round sets the parent it already has; the next two leave the mask and come
        // back, so both losing and regaining the cut are checked.
        foreach (var (parent, isCut) in new[] { (mask, true), (_root, false), (mask, true) })
        {
            renderer.Transform.SetParent(parent, keepWorldPlace: true);
            Frame();
            Frame();
            Assert.Equal(isCut, renderer.HasRectClipping);
        }
    }

    private static SceneObject Nested(RectTransform parent, bool maskable)
    {
        var nested = RectTransform.New("nested", parent).Owner;
        nested.AddComponent<Canvas>().OverrideSorting = true;
        nested.AddComponent<Image>();
        var order = nested.AddComponent<UICanvasAddOrder>();
        (order.m_OrderInLayer, order.m_Maskable) = (5, maskable);
        return nested;
    }

    private static void Frame() => FrameLoop.RunFrame(0.02);
}
