/*
 * Builds a vertical list by hand, without a game around it, and times its set-up and its
 * scrolling. ScrollThrough works on the state that the last Init left.
 */
using System.Numerics;
using Client.UI;
using Engine.UI;

namespace Bench;

/// <summary>A recycling list with a dozen bare items: what the list itself costs, without a script that fills them.</summary>
public sealed class ListsBenchmark : IBenchmark
{
    private const int Rows = 10_000;

    public void Run(Figures figures)
    {
        var view = RectTransform.New("list");
        var list = view.Owner.AddComponent<UIWarpContent>();
        (list.arrangement, list.cellHeight, list.viewCount, list.createImmediately) = (RecyclingList.Arrangement.Vertical, 10, 12, true);
        list.content = RectTransform.New("content", view);
        list.content.Place(Vector2.UnitY, Vector2.Zero, new Vector2(100));
        list.goItemTemplate = RectTransform.New("item", view).Owner;
        list.scrollRect = view.Owner.AddComponent<ScrollView>();
        list.scrollRect.Content = list.content;

        // Equal times for 100 and 10,000 rows show that the cost of Init does not grow with the
        // rows. The larger count comes last because ScrollThrough moves through all 10,000.
        foreach (int rows in new[] { 100, Rows })
            figures.Add($"list: Init of {rows} rows", Figures.Milliseconds(() => list.Init(rows, keepPos: false), rounds: 2000) * 1000, "µs", "the same");

        void ScrollThrough()
        {
            for (int row = 0; row < Rows; row += 3)
                list.MoveTo(row, immediately: true);
        }

        figures.Add("list: scrolling by three rows", Figures.Nanoseconds(Rows / 3, ScrollThrough), "ns");
        // The timing above has already visited the same rows, so the cost of a first visit is not
        // in this figure.
        figures.Add("list: bytes allocated by scrolling over known rows", Figures.BytesAllocated(ScrollThrough), "bytes", "0");
        figures.Add("list: items made", list.GetChildInstanceCount(), "", "12");
        view.Owner.DestroyNow();
    }
}
