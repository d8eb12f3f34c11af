using System.Numerics;
using Client.UI;
using Engine.UI;
using static Client.UI.RecyclingList;

namespace Tests;

/// <summary>Lists of cells of 100 in a view of 300, built by hand.</summary>
public sealed class RecyclingListTests : IDisposable
{
    private readonly TestClient _client = new();

    public void Dispose() => _client.Dispose();

    [Theory]
    [InlineData(Arrangement.Vertical, 650)]
    [InlineData(Arrangement.Horizontal, -650)]
    public void A_reported_position_leads_back_to_the_same_place(Arrangement arrangement, float position)
    {
        var list = NewList<UIWarpContent>(arrangement);
        list.Init(50, keepPos: false);
        list.MoveTo(7, immediately: true);
        Assert.Equal(position, list.GetCurMovePos());
        list.MoveToStart(immediately: true);
        list.MoveToPos(position, immediately: false);
        Frames.RunSeconds(3);
        Assert.Equal(position, list.GetCurMovePos());
        Assert.Equal([6, 7, 8, 9], Shown(list));
    }

    [Theory]
    [InlineData(3)]
    [InlineData(50)]
    public void The_frame_stays_on_its_entry_in_a_list_that_was_filled_while_hidden(int count)
    {
        var list = NewList<UIWarpContent>(Arrangement.Vertical, isHidden: true);
        list.selFrame = RectTransform.New("frame", list.Transform).Owner;
        list.createImmediately = true;
        list.Init(count, keepPos: false);
        list.SetSelectByIndex(1);
        list.InsertItem(0);
        Assert.Equal("02", list.selFrame.Transform.Parent!.Name);

        list.DelItem(2);
        list.Owner.SetActive(true);
        Frames.RunSeconds(0.1);
        Assert.Equal(("02", true), (list.selFrame.Transform.Parent!.Name, list.selFrame.IsActive));
    }

    [Fact]
    public void Items_that_wait_for_their_frame_are_never_made_for_deleted_entries()
    {
        var list = NewList<UIWarpContent>(Arrangement.Vertical);
        List<int> filled = [];
        list.onInitializeItem = (_, index) => filled.Add(index);
        list.Init(3, keepPos: false);
        list.DelItem(0);
        Frames.RunSeconds(0.2);
        Assert.Equal([0, 1], filled);
    }

    [Fact]
    public void An_entry_that_joins_others_without_items_gets_one_with_them()
    {
        var list = NewList<UIWarpContent>(Arrangement.Vertical);
        list.Init(2, keepPos: false);
        list.InsertItem(2);
        Frames.RunSeconds(0.2);
        Assert.Equal([0, 1, 2], Shown(list));
    }

    [Fact]
    public void Lines_below_a_header_show_while_the_view_is_in_it()
    {
        var list = NewList<UIWarpContent>(Arrangement.Vertical);
        list.m_SpecialShowNode = RectTransform.New("slot", list.content);
        var header = RectTransform.New("header").Owner.AddComponent<UIWarpContentSpecialItem>();
        header.m_ShowObj = RectTransform.New("shown", header.Transform);
        list.Init(50, keepPos: false);
        list.SetSpecialShow("header", header.Owner);
        list.MoveToEx(30, immediately: true);
        list.content!.AnchoredPosition = new Vector2(0, 20);
        Frames.RunSeconds(0.2);
        Assert.Equal([0, 1, 2, 3], Shown(list));
        Assert.Equal(-100, list.GetLocalPositionByIndex(0).Y);

        list.RemoveSpecialShow();
        Assert.Equal((false, 0), (header.Owner.IsActive, list.GetLocalPositionByIndex(0).Y));
        list.SetSpecialShow("header", header.Owner);
        Assert.Equal((true, -100), (header.Owner.IsActive, list.GetLocalPositionByIndex(0).Y));
    }

    [Fact]
    public void A_wide_grid_keeps_only_the_columns_near_the_view()
    {
        var list = NewList<UIWarpContent>(Arrangement.Vertical);
        (list.maxPerLine, list.viewCount, list.anotherViewCount, list.anotherDirViweLimit) = (10, 3, 4, true);
        list.Init(100, keepPos: false);
        list.content!.AnchoredPosition = new Vector2(-300, 0);
        list.MoveToPos(200, immediately: true);
        list.scrollRect!.Enabled = false;
        Frames.RunSeconds(3);
        Assert.Equal(Enumerable.Range(10, 30).Where(index => index % 10 is >= 2 and <= 8), Shown(list));
    }

    [Fact]
    public void Entries_of_mixed_heights_follow_each_other_and_a_view_at_the_end_stays_there()
    {
        var list = NewList<UIDynamicWarpContent>(Arrangement.Vertical);
        float[] sizes = [50, 80, 30];
        list.cellHeightSpace = 10;
        list.onGetItemSize = index => sizes[index % 3];
        list.Init(3);
        Assert.Equal((180, -150), (list.content!.SizeDelta.Y, list.GetLocalPositionByIndex(2).Y));

        list.ChangeAllItem(9);
        Assert.Equal(560 - 300, list.content.AnchoredPosition.Y, 0.01);
        Assert.Equal(4, list.GetCurScrollPerLineIndex());
    }

    private static int[] Shown(RecyclingList list) => [.. list.ShownItems.Select(item => item.Index).Order()];

    private static T NewList<T>(Arrangement arrangement, bool isHidden = false) where T : RecyclingList, new()
    {
        var view = RectTransform.New("list");
        view.Owner.SetActive(!isHidden);
        view.SizeDelta = new Vector2(300);
        var list = view.Owner.AddComponent<T>();
        (list.arrangement, list.cellWidth, list.cellHeight, list.viewCount) = (arrangement, 100, 100, 4);
        list.content = RectTransform.New("content", view);
        list.content.Place(Vector2.UnitY, Vector2.Zero, new Vector2(300));
        list.goItemTemplate = RectTransform.New("item", view).Owner;
        list.scrollRect = view.Owner.AddComponent<ScrollView>();
        list.scrollRect.Content = list.content;
        return list;
    }
}
