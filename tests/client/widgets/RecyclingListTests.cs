/*
 * Checks lists that keep items only for the entries near the view and reuse them while scrolling:
 * UIWarpContent with equal cells and UIDynamicWarpContent with sizes that differ. NewList builds
 * the view, content, template and scroll view by hand, and Shown reads back which entries have
 * items. Items may be made or moved in later frames, so most checks come after some frames have
 * run, unless createImmediately is set. The tests with a seed apply random changes and then check
 * rules that must hold in any state: entries in view have items, no entry has two, and each item
 * stands at the place of its index.
 */
using System.Numerics;
using Client.UI;
using Engine;
using Engine.UI;
using static Client.UI.RecyclingList;

namespace Tests;

/// <summary>Lists of cells of 100 in a view of 300, built by hand.</summary>
public sealed class RecyclingListTests : IDisposable
{
    private readonly TestClient _client = new();

    public void Dispose() => _client.Dispose();

    /// <summary>
    /// The reported position is negative in a horizontal list, and MoveToPos must take it back with
    /// the same sign. At 650 the view covers 650 to 950, which cuts entries 6 and 9 and so needs
    /// four items.
    /// </summary>
    [Theory]
    [InlineData(Arrangement.Vertical, 650)]
    [InlineData(Arrangement.Horizontal, -650)]
    public void AReportedPositionLeadsBackToTheSamePlace(Arrangement arrangement, float position)
    {
        var list = NewList<UIWarpContent>(arrangement);
        list.Init(50, keepPos: false);
        list.MoveTo(7, immediately: true);
        Assert.Equal(position, list.GetCurMovePos());
        // Goes back to the start so that the second move has the whole way to travel and cannot
        // pass by standing still.
        list.MoveToStart(immediately: true);
        list.MoveToPos(position, immediately: false);
        Frames.RunSeconds(3);
        Assert.Equal(position, list.GetCurMovePos());
        Assert.Equal([6, 7, 8, 9], Shown(list));
    }

    /// <summary>
    /// Inserting at 0 moves the selected entry from 1 to 2, and the frame must go with it to the
    /// item named "02", although the list is hidden.
    /// </summary>
    [Theory]
    [InlineData(3)]
    [InlineData(50)]
    public void TheFrameStaysOnItsEntryInAListThatWasFilledWhileHidden(int count)
    {
        var list = NewList<UIWarpContent>(Arrangement.Vertical, isHidden: true);
        list.selFrame = RectTransform.New("frame", list.Transform).Owner;
        list.createImmediately = true;
        list.Init(count, keepPos: false);
        list.SetSelectByIndex(1);
        list.InsertItem(0);
        Assert.Equal("02", list.selFrame.Transform.Parent!.Name);

        // Deletes the selected entry itself. The selection stays at index 2, which now belongs to
        // the entry that followed, and the frame must be on that item and visible once the list is
        // shown.
        list.DelItem(2);
        list.Owner.SetActive(true);
        Frames.RunSeconds(0.1);
        Assert.Equal(("02", true), (list.selFrame.Transform.Parent!.Name, list.selFrame.IsActive));
    }

    [Fact]
    public void TheCopyOfAFilledListShowsItsOwnEntriesAlone()
    {
        var list = NewList<UIWarpContent>(Arrangement.Vertical);
        list.selFrame = RectTransform.New("frame", list.Transform).Owner;
        list.createImmediately = true;
        list.Init(3, keepPos: false);
        list.SetSelectByIndex(1);

        // The copy is taken with three items and a frame inside it. Filling it with two entries
        // must leave none of the copied items under its content, and selecting in it must move its
        // own frame and not that of the first list.
        var copy = list.Owner.Copy().GetComponent<UIWarpContent>()!;
        copy.Init(2, keepPos: false);
        copy.SetSelectByIndex(0);
        Assert.Equal(["00", "01"], copy.content!.Owner.GetComponentsInChildren<RecyclingListItem>().Select(item => item.Name).Order());
        Assert.Equal(("00", "01"), (copy.selFrame!.Transform.Parent!.Name, list.selFrame.Transform.Parent!.Name));
    }

    /// <summary>
    /// Without createImmediately the items come in later frames. Entry 2 is gone before any of them
    /// has run, so its index must never reach the callback.
    /// </summary>
    [Fact]
    public void ItemsThatWaitForTheirFrameAreNeverMadeForDeletedEntries()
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
    public void AnEntryThatJoinsOthersWithoutItemsGetsOneWithThem()
    {
        var list = NewList<UIWarpContent>(Arrangement.Vertical);
        list.Init(2, keepPos: false);
        // Index 2 equals the count, so this appends. It comes before any frame has run, when the
        // first two entries have no items yet either.
        list.InsertItem(2);
        Frames.RunSeconds(0.2);
        Assert.Equal([0, 1, 2], Shown(list));
    }

    [Fact]
    public void LinesBelowAHeaderShowWhileTheViewIsInIt()
    {
        var list = NewList<UIWarpContent>(Arrangement.Vertical);
        list.m_SpecialShowNode = RectTransform.New("slot", list.content);
        var header = RectTransform.New("header").Owner.AddComponent<UIWarpContentSpecialItem>();
        header.m_ShowObj = RectTransform.New("shown", header.Transform);
        list.Init(50, keepPos: false);
        list.SetSpecialShow("header", header.Owner);
        // Jumps far away first, so that the items in use belong to other entries. The content is
        // then set by hand, without any of the list's own moves, and the list has to notice this
        // by itself.
        list.MoveToEx(30, immediately: true);
        list.content!.AnchoredPosition = new Vector2(0, 20);
        Frames.RunSeconds(0.2);
        Assert.Equal([0, 1, 2, 3], Shown(list));
        // The header takes up 100, so entry 0 begins at -100. With the view at 20 to 320 the
        // header is still partly visible, and the entries below it must have their items already.
        Assert.Equal(-100, list.GetLocalPositionByIndex(0).Y);

        // Removal hides the header and closes the gap without waiting for a frame. The object
        // itself is kept, so the same header can be set again.
        list.RemoveSpecialShow();
        Assert.Equal((false, 0), (header.Owner.IsActive, list.GetLocalPositionByIndex(0).Y));
        list.SetSpecialShow("header", header.Owner);
        Assert.Equal((true, -100), (header.Owner.IsActive, list.GetLocalPositionByIndex(0).Y));
    }

    /// <summary>
    /// viewCount is 4, but the view grows to 900. All eight entries of the grid then fit. Lines of
    /// 50 fill the view with 18, and one more is kept below them, which makes 19.
    /// </summary>
    [Fact]
    public void AWindowThatShowsMoreThanTheTemplateExpectsIsFilled()
    {
        var grid = NewList<UIWarpContent>(Arrangement.Vertical);
        grid.m_VacantNoSlide = true;
        grid.Init(8, keepPos: false);
        var lines = NewList<UIDynamicWarpContent>(Arrangement.Vertical);
        lines.onGetItemSize = static _ => 50;
        lines.Init(40);
        grid.rectTran.SizeDelta = lines.rectTran.SizeDelta = new Vector2(300, 900);
        Frames.RunSeconds(1);
        Assert.Equal(Enumerable.Range(0, 8), Shown(grid));
        Assert.Equal(Enumerable.Range(0, 19), Shown(lines));
    }

    [Fact]
    public void AWideGridKeepsOnlyTheColumnsNearTheView()
    {
        var list = NewList<UIWarpContent>(Arrangement.Vertical);
        (list.maxPerLine, list.viewCount, list.anotherViewCount, list.anotherDirViweLimit) = (10, 3, 4, true);
        list.Init(100, keepPos: false);
        list.content!.AnchoredPosition = new Vector2(-300, 0);
        list.MoveToPos(200, immediately: true);
        // Turned off so that the scroll view cannot move the content away from the place set by
        // hand while the frames run.
        list.scrollRect!.Enabled = false;
        Frames.RunSeconds(3);
        Assert.Equal(Enumerable.Range(10, 50).Where(index => index % 10 is >= 2 and <= 8), Shown(list));

        list.rectTran.SizeDelta = new Vector2(900, 300);
        Frames.RunSeconds(1);
        Assert.Equal(Enumerable.Range(10, 50), Shown(list));
    }

    [Fact]
    public void EntriesOfMixedHeightsFollowEachOtherAndAViewAtTheEndStaysThere()
    {
        var list = NewList<UIDynamicWarpContent>(Arrangement.Vertical);
        float[] sizes = [50, 80, 30];
        list.cellHeightSpace = 10;
        list.onGetItemSize = index => sizes[index % 3];
        list.Init(3);
        // 50 + 80 + 30 and two gaps of 10 make 180, and entry 2 begins after 50 + 10 + 80 + 10 =
        // 150.
        Assert.Equal((180, -150), (list.content!.SizeDelta.Y, list.GetLocalPositionByIndex(2).Y));

        // Three entries fit into the view, so it counts as being at the end and must follow it.
        // Nine entries are 3 * 160 + 8 * 10 = 560 long, which puts the view at 260, inside entry 4
        // that covers 240 to 320.
        list.ChangeAllItem(9);
        Assert.Equal(560 - 300, list.content.AnchoredPosition.Y, 0.01);
        Assert.Equal(4, list.GetCurScrollPerLineIndex());

        // Unless a script has just sent it elsewhere.
        list.MoveToStart(immediately: false);
        list.ChangeAllItem(12);
        Frames.RunSeconds(3);
        Assert.Equal(0, list.content.AnchoredPosition.Y, 0.1);

        // The first ten entries are much higher than the rest, so a place worked out from an
        // average size would miss. Entry 12 begins at 10 * 210 + 2 * 40 = 2180 and ends at the
        // lower edge of the view, which is then at 2180 + 30 - 300 = 1910.
        list.onGetItemSize = static index => index < 10 ? 200 : 30;
        list.Init(30);
        list.MoveTo(12, immediately: true);
        Assert.Contains(12, Shown(list));
        Assert.Equal(-list.GetLocalPositionByIndex(12).Y + 30 - 300, list.content.AnchoredPosition.Y, 0.1);
    }

    /// <summary>Chats often tell the size of a line only when they write it.</summary>
    [Theory]
    [InlineData(Arrangement.Vertical)]
    [InlineData(Arrangement.Horizontal)]
    public void EntriesWhoseSizesComeWhileTheyAreFilledStayWhereThePlayerSeesThem(Arrangement arrangement)
    {
        var list = NewList<UIDynamicWarpContent>(arrangement);
        list.onInitializeItem = (_, index) => list.SetItemSizeData(index, 30 + index % 4 * 60);
        // Distance from the front edge of the view to the start of an entry. Entries and content
        // move with opposite signs, and these differ between the two arrangements, so absolute
        // values along the scroll axis serve both.
        float PlaceOf(int index) => MathF.Abs(list.GetLocalPositionByIndex(index)[list.Along]) - MathF.Abs(list.content!.AnchoredPosition[list.Along]);

        list.Init(40);
        Frames.RunSeconds(0.2);
        Assert.Equal(0, PlaceOf(0), 0.1);

        list.MoveToEnd(immediately: true);
        Frames.RunSeconds(0.2);
        Assert.Equal(300, PlaceOf(39) + list.GetItemSizeData(39), 0.1);

        // Scrolls back through entries whose sizes are not known until they are filled. When one
        // of them turns out larger or smaller than assumed, the content has to be shifted by the
        // difference, or everything the player sees would jump.
        for (int step = 0; step < 60; step++)
        {
            // Takes the last entry that begins inside the view, because the entries before it are
            // the ones whose sizes arrive late.
            int last = Shown(list).Last(index => PlaceOf(index) is > 0 and < 300);
            float place = PlaceOf(last);
            list.content!.AnchoredPosition += arrangement == Arrangement.Vertical ? new Vector2(0, -20) : new Vector2(20, 0);
            Frames.RunSeconds(0.1);
            Assert.Equal(place + 20, PlaceOf(last), 0.1);
        }

        // New lines come while the player reads old ones, and then one for which the first has to go.
        (list.maxRemoveFirstCell, list.maxCell) = (true, 43);
        // The first entry that begins inside the view stands for the one being read. Lines added
        // at the far end, up to the maximum of 43, must not move it.
        int read = Shown(list).First(index => PlaceOf(index) >= 0);
        float before = PlaceOf(read);
        for (int count = 41; count <= 43; count++)
            list.ChangeAllItem(count);
        Frames.RunSeconds(0.2);
        Assert.Equal(before, PlaceOf(read), 0.1);
        // The list is already at its maximum, so the same count again means one new line and the
        // loss of the first. All indices go down by one: the line that was at read is now at read
        // - 1 and must be in the same place.
        list.ChangeAllItem(43);
        Frames.RunSeconds(0.2);
        Assert.Equal(before, PlaceOf(read - 1), 0.1);
    }

    [Fact]
    public void AFilledListTakesOtherCellsWithAllItsItems()
    {
        var grid = NewList<UIWarpContent>(Arrangement.Vertical);
        grid.createImmediately = true;
        grid.Init(60, keepPos: false);
        var lines = NewList<UIDynamicWarpContent>(Arrangement.Vertical);
        lines.Init(60);
        // The cells change after the lists are filled, without another Init. Sixty entries in
        // threes make 20 lines of 40 + 10, less the last gap, so 990. The view holds six such
        // lines and one more is kept, 21 items in all.
        foreach (RecyclingList list in (RecyclingList[])[grid, lines])
        {
            (list.maxPerLine, list.cellHeight, list.cellHeightSpace) = (3, 40, 10);
            Frames.RunSeconds(0.1);
            Assert.Equal(20 * 50 - 10, list.content!.SizeDelta.Y);
            Assert.Equal(Enumerable.Range(0, 21), Shown(list));
            Assert.All(list.ShownItems, item => Assert.Equal(list.GetLocalPositionByIndex(item.Index), item.Transform.LocalPosition));
        }
    }

    [Fact]
    public void AListThatIsFilledAgainKeepsEachEntryOnItsItem()
    {
        var list = NewList<UIWarpContent>(Arrangement.Vertical);
        list.createImmediately = true;
        list.Init(20, keepPos: false);
        // Scrolls down and a little back, so that items have been reused before the list is filled
        // again and their order need not match that of the entries.
        list.MoveToPos(600, immediately: true);
        list.MoveToPos(500, immediately: true);
        var items = list.ShownItems.ToDictionary(item => item.Index);
        // With keepPos each entry must keep the very object it had, not merely one that shows the
        // same index.
        list.Init(20, keepPos: true);
        Assert.All(list.ShownItems, item => Assert.Same(items[item.Index], item));
    }

    /// <summary>
    /// Six entries are 600 long and slide in a view of 300. Deleting three leaves 300, which fits
    /// exactly: sliding is turned off and the view goes back to 0 from the end. A view of 200 is
    /// too short again and turns it on.
    /// </summary>
    [Fact]
    public void OnlyAListThatDoesNotFitSlidesAndOnlyIfTheScriptLetsIt()
    {
        var list = NewList<UIWarpContent>(Arrangement.Vertical);
        list.m_VacantNoSlide = true;
        list.Init(6, keepPos: false);
        list.MoveToEnd(immediately: true);
        for (int i = 0; i < 3; i++)
            list.DelItem(0);
        Assert.Equal((false, 0), (list.scrollRect!.Enabled, list.GetCurMovePos()));
        list.rectTran.SizeDelta = new Vector2(200);
        Frames.RunSeconds(0.1);
        Assert.True(list.scrollRect.Enabled);
        // Once the script forbids dragging, a change of the entries may not turn the scroll view
        // on again, even though 400 does not fit into 200.
        list.IsDragAllowed = false;
        list.InsertItem(0);
        Assert.False(list.scrollRect.Enabled);
    }

    /// <summary>
    /// The seeds make each run repeatable, so a failing step can be reached again. Every tenth step
    /// the list is shown and given three seconds to settle before the rules are checked.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void WhateverHappensToAListItsEntriesStandInTheirPlaces(int seed)
    {
        var random = new Random(seed);
        var list = NewList<UIWarpContent>(Arrangement.Vertical);
        (list.m_Center, list.m_CenterLinePer, list.createImmediately, list.viewCount) = (true, true, random.Next(2) == 0, 6);
        list.Init(5, keepPos: false);
        for (int step = 0; step < 150; step++)
        {
            // Next leaves out its upper limit, so entry can be equal to dataCount. That is the
            // place to append for InsertItem and one past the end for the other calls, which have
            // to bear it.
            int entry = random.Next(list.dataCount + 1), what = random.Next(12);
            switch (what)
            {
                case 0: list.Init(random.Next(20), keepPos: random.Next(2) == 0); break;
                case 1 or 2: list.InsertItem(entry); break;
                case 3 or 4 or 5: list.DelItem(entry); break;
                case 6: list.MoveTo(entry, immediately: random.Next(2) == 0); break;
                case 7: list.MoveToEnd(immediately: random.Next(2) == 0); break;
                case 8: list.scrollRect!.Velocity = new Vector2(0, random.Next(-2000, 2000)); break;
                case 9: list.rectTran.SizeDelta = new Vector2(300, random.Next(2, 5) * 100); break;
                case 10: list.Owner.SetActive(!list.Owner.IsActive); break;
                default: list.SetSelectByIndex(entry); break;
            }
            Frames.RunSeconds(random.Next(3) * 0.05);
            if (step % 10 != 9)
                continue;

            list.Owner.SetActive(true);
            Frames.RunSeconds(3);
            string state = $"step {step}, {list.dataCount} entries in {list.rectTran.Rect.Height}, at {list.GetCurMovePos()}, shown {string.Join(' ', Shown(list))}";
            float range = Math.Max(0, list.dataCount * 100 - list.rectTran.Rect.Height);
            Assert.True(list.GetCurMovePos() >= -1 && list.GetCurMovePos() <= range + 1, state);
            int first = list.GetCurScrollPerLineIndex(), end = Math.Min(list.dataCount, first + (int)list.rectTran.Rect.Height / 100);
            // Every entry from the first visible one must have an item, as many as fit whole into
            // the view. Equal counts with and without Distinct prove that no entry has two items.
            Assert.True(Enumerable.Range(first, end - first).All(Shown(list).Contains) && Shown(list).Distinct().Count() == list.ShownItems.Count, state);
            Assert.All(list.ShownItems, item => Assert.Equal(list.GetLocalPositionByIndex(item.Index), item.Transform.LocalPosition));
        }
    }

    /// <summary>
    /// Sizes run from 20 to 220 and reach the list in two ways: told while an item is being filled,
    /// or asked for through onGetItemSize. Both must hold under the same changes and in both
    /// directions.
    /// </summary>
    [Theory]
    [InlineData(1, Arrangement.Vertical, true)]
    [InlineData(2, Arrangement.Horizontal, true)]
    [InlineData(3, Arrangement.Vertical, false)]
    [InlineData(4, Arrangement.Horizontal, false)]
    public void WhateverHappensToAListOfMixedSizesItsViewIsFilled(int seed, Arrangement arrangement, bool tellsSizes)
    {
        static int SizeOf(int index) => 20 + index % 5 * 50;

        var random = new Random(seed);
        var list = NewList<UIDynamicWarpContent>(arrangement);
        if (tellsSizes)
            list.onInitializeItem = (_, index) => list.SetItemSizeData(index, SizeOf(index));
        else
            list.onGetItemSize = static index => SizeOf(index);
        list.Init(5);
        for (int step = 0; step < 400; step++)
        {
            int entry = random.Next(list.dataCount + 1), what = random.Next(13);
            switch (what)
            {
                case 0: list.Init(random.Next(20)); break;
                case 1: list.InsertItem(entry); break;
                case 2: list.DelItem(entry); break;
                case 3: list.ChangeAllItem(random.Next(30)); break;
                case 4: list.ChangeAllItem(); break;
                case 5: list.MoveToEx(entry); break;
                case 6: list.MoveTo(entry, immediately: random.Next(2) == 0); break;
                case 7: list.MoveToEnd(immediately: random.Next(2) == 0); break;
                // Both axes get the same number here, and likewise for the size of the view, so
                // these cases work for either arrangement.
                case 8: list.scrollRect!.Velocity = new Vector2(random.Next(-2000, 2000)); break;
                case 9: list.rectTran.SizeDelta = new Vector2(random.Next(2, 5) * 100); break;
                case 10: list.Owner.SetActive(!list.Owner.IsActive); break;
                case 11: list.cellHeightSpace = list.cellWidthSpace = random.Next(20); break;
                default: list.maxPerLine = random.Next(4) == 0 ? 2 : 1; break;
            }
            Frames.RunSeconds(random.Next(3) * 0.05);
            if (step % 10 != 9)
                continue;

            list.Owner.SetActive(true);
            Frames.RunSeconds(3);
            float view = list.rectTran.Rect.Size[list.Along], length = list.content!.Rect.Size[list.Along], scrolled = MathF.Abs(list.content.AnchoredPosition[list.Along]);
            string state = $"step {step}, {list.dataCount} entries, {list.maxPerLine} in a line, {scrolled} of {length} in {view}, shown {string.Join(' ', Shown(list))}";
            Assert.True(scrolled <= Math.Max(0, length - view) + 1, state);
            // Counts an entry only if it begins inside the view. One that begins before the edge
            // is left out, and so is one that begins in the last unit, where rounding could
            // decide.
            bool IsInView(int index) => MathF.Abs(list.GetLocalPositionByIndex(index)[list.Along]) - scrolled is var place && place >= 0 && place < view - 1;
            Assert.True(Enumerable.Range(0, list.dataCount).Where(IsInView).All(Shown(list).Contains), state);
            Assert.All(list.ShownItems, item => Assert.Equal(list.GetLocalPositionByIndex(item.Index), item.Transform.LocalPosition));
        }
    }

    /// <summary>
    /// The callbacks change the list while it is still calling them. After each step the items must
    /// agree with what the callbacks were told last, which shows whether an outer call went on with
    /// stale indices.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void FunctionsThatChangeTheListWhileItTellsThemLeaveEachEntryOneItem(int seed)
    {
        var random = new Random(seed);
        var list = NewList<UIWarpContent>(Arrangement.Vertical);
        list.createImmediately = true;
        Dictionary<SceneObject, int> filled = [];
        List<string> wrong = [];
        int changes = 0;
        list.onInitializeItem = (item, index) =>
        {
            // Noted before Meddle runs, because a change from inside may fill the same item again,
            // and that later index has to win.
            filled[item] = index;
            // Collected here and checked after the step, so that no exception is thrown through
            // the list in the middle of its work.
            if (index >= list.dataCount)
                wrong.Add($"asked for {index} of {list.dataCount}");
            Meddle();
        };
        list.onClearItem = (item, _) =>
        {
            filled.Remove(item);
            Meddle();
        };
        for (int step = 0; step < 100; step++)
        {
            changes = 0;
            Change();
            Frames.RunSeconds(0.05);
            Assert.Empty(wrong);
            Assert.Equal(Shown(list).Distinct(), Shown(list));
            Assert.All(list.ShownItems, item => Assert.Equal((item.Index, list.GetLocalPositionByIndex(item.Index)), (filled[item.Owner], item.Transform.LocalPosition)));
            // Items that were filled and still live must be just the ones shown; one more would be
            // an item that the list lost without clearing it. Destroyed items are left out of the
            // count.
            Assert.Equal(list.ShownItems.Count, filled.Keys.Count(static item => item.IsAlive()));
        }

        void Meddle()
        {
            // The limit ends the recursion: each change may call back into this function, and
            // without it they could nest without end. One step makes its own change and at most
            // four from inside.
            if (changes < 5 && random.Next(4) == 0)
                Change();
        }

        void Change()
        {
            changes++;
            int entry = random.Next(list.dataCount + 1);
            switch (random.Next(6))
            {
                case 0: list.Init(random.Next(12), keepPos: true); break;
                case 1 or 2: list.InsertItem(entry); break;
                case 3: list.DelItem(entry); break;
                case 4: list.MoveTo(entry, immediately: true); break;
                default: list.ChangeAllItem(); break;
            }
        }
    }

    /// <summary>
    /// Sorted because reuse mixes the order of the items. Duplicates are kept, so that the tests
    /// can find an entry with two items.
    /// </summary>
    private static int[] Shown(RecyclingList list) => [.. list.ShownItems.Select(item => item.Index).Order()];

    private static T NewList<T>(Arrangement arrangement, bool isHidden = false) where T : RecyclingList, new()
    {
        var view = RectTransform.New("list");
        // Set before the list is added, so that a hidden list has never been active when it is
        // filled.
        view.Owner.SetActive(!isHidden);
        view.SizeDelta = new Vector2(300);
        var list = view.Owner.AddComponent<T>();
        (list.arrangement, list.cellWidth, list.cellHeight, list.viewCount) = (arrangement, 100, 100, 4);
        // Content and template hang from the upper left corner, so entries lie at negative
        // heights. The template is a child of the view and not of the content, which keeps it out
        // of searches for items there.
        list.content = RectTransform.New("content", view);
        list.content.Place(Vector2.UnitY, Vector2.Zero, new Vector2(300));
        var item = RectTransform.New("item", view);
        item.Place(Vector2.UnitY, Vector2.Zero, new Vector2(100));
        list.goItemTemplate = item.Owner;
        list.scrollRect = view.Owner.AddComponent<ScrollView>();
        list.scrollRect.Content = list.content;
        return list;
    }
}
