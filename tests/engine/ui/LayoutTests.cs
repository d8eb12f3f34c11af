/*
 * Checks the sizes and places that layout groups give to their children, and that layout comes to
 * rest. The group tests build a small tree, call LayoutRebuild.Now and read the rectangles at
 * once, without running a frame. The last test runs whole frames instead, with a graphic that
 * changes its own size while it is being built.
 */
using System.Numerics;
using Engine;
using Engine.UI;

namespace Tests;

public class LayoutTests
{
    public LayoutTests() => FrameLoop.Reset();

    /// <summary>
    /// The size is only a wish in a LayoutElement; the rectangle gets it when the parent's group is
    /// laid out.
    /// </summary>
    private static RectTransform Child(RectTransform parent, float width, float height)
    {
        var child = RectTransform.New("child", parent);
        child.Owner.AddComponent<LayoutElement>().Preferred = new Vector2(width, height);
        return child;
    }

    [Fact]
    public void AColumnGrowsWithItsChildrenAndLeavesOutTheSleeping()
    {
        var column = RectTransform.New("column");
        // With the pivot in the upper left corner, places inside the column count from there, and
        // downwards is negative.
        column.Pivot = new Vector2(0, 1);
        var group = column.Owner.AddComponent<VerticalLayoutGroup>();
        // The order is left, bottom, right, top, as the sums below show.
        group.Padding = new Vector4(5, 6, 7, 8);
        group.Spacing = 10;
        var fitter = column.Owner.AddComponent<ContentSizeFitter>();
        fitter.HorizontalFit = fitter.VerticalFit = FitMode.PreferredSize;
        RectTransform first = Child(column, 100, 20), second = Child(column, 80, 30), third = Child(column, 60, 40);

        LayoutRebuild.Now(column);
        // The widest child sets the width: 5 + 100 + 7. The last 20 of the height is two gaps of
        // 10.
        Assert.Equal(new Vector2(112, 6 + 8 + 20 + 30 + 40 + 20), column.Rect.Size);
        // The sum is the child's upper left corner in the column: below the padding of 8, the
        // first child and one gap.
        Assert.Equal(new Vector2(5, -8 - 20 - 10), second.LocalPosition.XY() + new Vector2(second.Rect.X, second.Rect.YMax));

        second.Owner.SetActive(false);
        LayoutRebuild.Now(column);
        // The sleeping child takes its gap with it, so one gap is left and the third child moves
        // up to where the second was.
        Assert.Equal(6 + 8 + 20 + 40 + 10, column.Rect.Height);
        Assert.Equal(-8 - 20 - 10, third.LocalPosition.Y + third.Rect.YMax);
        Assert.Equal(new Vector2(100, 20), first.Rect.Size);
    }

    [Fact]
    public void ARowSharesOutWhatIsLeftOver()
    {
        var row = RectTransform.New("row");
        row.SizeDelta = new Vector2(300, 50);
        var group = row.Owner.AddComponent<HorizontalLayoutGroup>();
        RectTransform fixedOne = Child(row, 100, 20), eager = Child(row, 50, 20);
        // The row has 300 - 100 - 50 = 150 to spare. Only this child is flexible, so it gets all
        // of it and becomes 200 wide.
        eager.Owner.GetComponent<LayoutElement>()!.Flexible = new Vector2(1, 0);
        LayoutRebuild.Now(row);
        Assert.Equal((100, 200), (fixedOne.Rect.Width, eager.Rect.Width));

        // From here the children keep the widths they have, and the group only places them.
        group.ControlWidth = false;
        group.ChildAlignment = TextAlignment.MiddleRight;
        fixedOne.SizeDelta = eager.SizeDelta = new Vector2(40, 20);
        LayoutRebuild.Now(row);
        // The last child ends at the right edge of the row.
        Assert.Equal(row.Rect.XMax, eager.LocalPosition.X + eager.Rect.XMax);
        Assert.Equal(0, eager.LocalPosition.Y + eager.Rect.Center.Y);
    }

    /// <summary>Sizes itself while its mesh is built, as labels do that follow their text.</summary>
    private sealed class Restless : Graphic
    {
        public int Builds;
        public bool Settles;

        protected override void OnPopulateMesh(VertexBuffer buffer)
        {
            Builds++;
            // Without settling, each build asks for another size and thereby for another build.
            RectTransform.SizeDelta = Settles ? new Vector2(70, 20) : RectTransform.SizeDelta + Vector2.One;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AChangeMadeWhileBuildingDoesNotLoop(bool settles)
    {
        var root = RectTransform.New("root");
        root.Owner.AddComponent<Canvas>();
        var graphic = RectTransform.New("graphic", root).Owner.AddComponent<Restless>();
        graphic.Settles = settles;
        FrameLoop.RunFrame(0.02);
        // Even a graphic that never settles must be given up on within the frame.
        Assert.InRange(graphic.Builds, 1, 4);
        int before = graphic.Builds;
        FrameLoop.RunFrame(0.02);
        // A settled graphic is not built again; a restless one goes on in the next frame.
        Assert.Equal(settles, graphic.Builds == before);
    }
}
