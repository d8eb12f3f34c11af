/*
 * Checks how a RectTransform works out its rectangle from anchors, offsets, pivot and parent, and
 * what happens to it when the parent changes, when it is copied and when it replaces a plain
 * transform. Rectangles are read straight after a write, with no frame in between. Unless a test
 * sets a pivot, it is in the middle, so local positions count from the middle of the parent.
 */
using System.Numerics;
using Engine;
using Engine.UI;

namespace Tests;

public class RectTransformTests
{
    public RectTransformTests() => FrameLoop.Reset();

    private static RectTransform Parent(float width, float height)
    {
        var parent = RectTransform.New("parent");
        parent.SizeDelta = new Vector2(width, height);
        return parent;
    }

    [Fact]
    public void AStretchedChildFollowsItsParentAndTellsItsComponents()
    {
        var parent = Parent(400, 300);
        var child = RectTransform.New("child", parent);
        // The insets are left, bottom, right and top: 400 - 10 - 30 by 300 - 20 - 40.
        child.Stretch(10, 20, 30, 40);
        var inner = RectTransform.New("inner", child);
        inner.Place(Vector2.One, new Vector2(1, 1), new Vector2(-5, -5), new Vector2(50, 50));
        var witness = inner.Owner.AddComponent<Witness>();
        var childWitness = child.Owner.AddComponent<Witness>();

        Assert.Equal(new Vector2(360, 240), child.Rect.Size);
        parent.SizeDelta = new Vector2(500, 300);

        Assert.Equal(new Vector2(460, 240), child.Rect.Size);
        // The stretched child changes size and is told once. The inner one only moves along with a
        // corner, its rectangle stays the same, and it is told nothing.
        Assert.Equal((1, 0), (childWitness.Changes, witness.Changes));
        // The upper right corner of the parent, less the child's insets, less the inner one's own
        // distance of 5.
        Assert.Equal(new Vector2(250 - 30 - 5, 150 - 40 - 5), parent.InverseTransformPoint(inner.TransformPoint(Vector3.Zero)).XY());
    }

    [Fact]
    public void WritingOneFormOfThePlaceIsReadInTheOthers()
    {
        var parent = Parent(200, 100);
        var child = RectTransform.New("child", parent);
        // Stretched along the lower edge: the offsets give a width of 200 - 10 - 20 and a height
        // of 45 - 5.
        child.AnchorMin = new Vector2(0, 0);
        child.AnchorMax = new Vector2(1, 0);
        child.OffsetMin = new Vector2(10, 5);
        child.OffsetMax = new Vector2(-20, 45);
        Assert.Equal(new Vector2(170, 40), child.Rect.Size);

        child.LocalPosition = new Vector3(7, 8, 9);
        // The anchors' middle is at the lower edge, 50 below the parent's middle, so a height of 8
        // reads as 58.
        Assert.Equal(new Vector2(7, 58), child.AnchoredPosition);
        Assert.Equal(9, child.LocalPosition.Z);
        // Axis 0 is the width. It becomes 60 although the anchors are stretched, and the height
        // stays.
        child.SetSize(0, 60);
        Assert.Equal(new Vector2(60, 40), child.Rect.Size);
        child.SetInset(1, 10, 30, fromEnd: true);
        // The long sum is the child's upper edge measured from the parent's lower one: 10 below
        // the top of 100.
        Assert.Equal(new Vector2(100 - 10, 30), new Vector2(parent.Rect.YMax + 50 - (50 - child.LocalPosition.Y - child.Rect.YMax), child.Rect.Height));
    }

    [Fact]
    public void ACopyKeepsItsPlaceBelowTheNewParent()
    {
        var original = RectTransform.New("original", Parent(200, 100));
        original.Place(Vector2.Zero, Vector2.Zero, new Vector2(15, 25), new Vector2(40, 30));
        var elsewhere = Parent(600, 600);
        var copy = (RectTransform)original.Owner.Copy(elsewhere).Transform;
        Assert.Equal((new Vector2(15, 25), new Vector2(40, 30)), (copy.AnchoredPosition, copy.Rect.Size));
        // The distance from the lower left corner is kept, and that corner is now at (-300, -300).
        Assert.Equal(new Vector2(-285, -275), copy.LocalPosition.XY());
    }

    [Fact]
    public void APlainObjectGetsARectangleWithItsFirstGraphic()
    {
        var parent = new SceneObject("parent");
        var plain = new SceneObject("plain", parent.Transform);
        var child = new SceneObject("child", plain.Transform);
        var after = new SceneObject("after", parent.Transform);
        plain.Transform.LocalPosition = new Vector3(1, 2, 3);
        // Adding the image replaces the object's transform, so the old one is held here to see
        // that it dies.
        var old = plain.Transform;

        plain.AddComponent<Image>();
        Assert.IsType<RectTransform>(plain.Transform);
        // The child has moved to the new transform, which kept its position and its place among
        // its siblings.
        Assert.Equal((new Vector3(1, 2, 3), plain.Transform, 0), (child.Transform.Position, child.Transform.Parent, plain.Transform.SiblingIndex));
        Assert.Equal((parent.Transform, 1), (plain.Transform.Parent, after.Transform.SiblingIndex));
        Assert.False(old.IsAlive());
    }

    private sealed class Witness : Component
    {
        public int Changes;

        protected override void OnRectChanged() => Changes++;
    }
}
