using System.Numerics;
using System.Runtime.InteropServices;

namespace Client.UI;

/// <summary>A recycling list whose entries differ in size, such as a chat. The script is asked for the size of each entry once.</summary>
public sealed partial class UIDynamicWarpContent : RecyclingList
{
    public delegate void OnClearItem(int dataIndex);

    public delegate float OnGetItemSize(int dataIndex);

    public OnClearItem? onClearItem;
    public OnGetItemSize? onGetItemSize;

    /// <summary>The size of each entry; 0 until the script has been asked for it.</summary>
    private readonly List<float> m_ItemSizeList = [];
    private bool m_NeedUpdateContentSize;

    /// <summary>When true, a list that already has <see cref="maxCell"/> entries loses its first entry for each new one.</summary>
    public bool maxRemoveFirstCell { get; set; }

    public int maxCell { get; set; } = 20;

    /// <summary>True when entries can differ in size. With several entries per line all are as large as a cell.</summary>
    private bool HasSizes => PerLine == 1;

    private bool AreSizesNew => m_NeedUpdateContentSize || IsLayoutOld;

    public void Init(int count)
    {
        if (!Connect())
            return;
        Empty();
        AddItemSizeData(count);
        SetDataCount(count);
        m_MoveTargetPos = StartPosition;
        JumpToStart();
        ShowView();
    }

    /// <summary>
    /// Changes the number of entries. If the list was scrolled to its end, it stays at the end; otherwise the visible entries stay visible.
    /// </summary>
    public void ChangeAllItem(int count)
    {
        if (!Connect())
            return;
        bool dropsFirst = maxRemoveFirstCell && count > 0 && count == maxCell && m_ItemSizeList.Count == count;
        bool wasAtEnd = IsMoveEnd();
        var steady = FindSteadyEntry();
        if (dropsFirst)
            steady = steady.Entry > 0 ? (steady.Entry - 1, steady.Place) : (0, 0);

        // If a script has started to scroll the list, that movement continues to its own target.
        if (wasAtEnd && !m_IsMove)
            m_MoveTargetPos = EndPosition;

        RecycleAll();
        dataCount = Math.Max(0, count);
        SetWarpDataCount();
        LayOutAround(wasAtEnd, steady);
        ShowView();

        // Filling the items may have changed the sizes.
        if (m_NeedUpdateContentSize)
        {
            LayOutAround(wasAtEnd, steady);
            ShowView();
        }
    }

    /// <summary>Asks for the sizes of all entries again and has the script fill all items again.</summary>
    public override void ChangeAllItem()
    {
        SetWarpDataCount();
        m_NeedUpdateContentSize = true;
        ApplySizes();
        base.ChangeAllItem();
    }

    protected override void Empty()
    {
        base.Empty();
        m_ItemSizeList.Clear();
    }

    public override void AddItem(int count, bool moveEnd)
    {
        if (count > 0)
            AddItemSizeData(dataCount + count);
        base.AddItem(count, moveEnd);
    }

    public void SetWarpGetItemSize(OnGetItemSize? sizeFunc) => onGetItemSize = sizeFunc;

    public void SetWarpClearItemEvent(OnClearItem? clearFunc) => onClearItem = clearFunc;

    /// <summary>Forgets the sizes of all entries, so that the script is asked again.</summary>
    public void SetWarpDataCount()
    {
        m_ItemSizeList.Clear();
        AddItemSizeData(dataCount);
    }

    /// <summary>Sets the size of an entry. The list is updated in the next frame.</summary>
    public void SetItemSizeData(int index, int size)
    {
        if (!HasSlot(index) || m_ItemSizeList[index] == size)
            return;
        m_ItemSizeList[index] = size;
        m_NeedUpdateContentSize = true;
    }

    public float GetItemSizeData(int index)
    {
        if (!HasSlot(index))
            return 0;
        if (m_ItemSizeList[index] != 0 || onGetItemSize == null)
            return m_ItemSizeList[index];

        // The script may empty the list during this call.
        float size = onGetItemSize(index);
        if (HasSlot(index))
            m_ItemSizeList[index] = size;
        return size;
    }

    /// <summary>Sets the length of the list of sizes. New entries have no size yet.</summary>
    public void AddItemSizeData(int count)
    {
        int known = m_ItemSizeList.Count;
        CollectionsMarshal.SetCount(m_ItemSizeList, Math.Max(0, count));
        if (count > known)
            CollectionsMarshal.AsSpan(m_ItemSizeList)[known..].Clear();
    }

    public void DelItemSizeData(int index)
    {
        if (HasSlot(index))
            m_ItemSizeList.RemoveAt(index);
    }

    public override Vector3 GetLocalPositionByIndex(int index)
    {
        var place = HasSizes ? With(Vector2.Zero, Along, StartOf(index)) : CellOf(index) * Pitch;
        return new Vector3(place.X, -place.Y, 0);
    }

    public override int GetCurScrollPerLineIndex()
    {
        float scrolled = MathF.Max(0, Scrolled[Along]);
        if (!HasSizes)
            return CellsIn(scrolled, Along);

        float end = 0;
        for (int i = 0; i < dataCount; i++)
            if ((end += SizeOf(i) + Gap[Along]) > MathF.Floor(scrolled))
                return i;
        return dataCount - 1;
    }

    protected override int LinesInView(int line)
    {
        if (!HasSizes)
            return base.LinesInView(line);

        // The first line may be almost completely scrolled out, so it isn't counted as filling any of the visible area.
        int next = line + 1;
        for (float end = 0; next < dataCount && end < ViewSize[Along]; next++)
            end += SizeOf(next) + Gap[Along];
        return next - line;
    }

    internal override void TellCleared(SceneObject item, int dataIndex) => onClearItem?.Invoke(dataIndex);

    protected override RecyclingListItem ItemOf(SceneObject copy) => copy.GetOrAddComponent<UIDynamicWarpContentItem>();

    protected override void OnEntryInserted(int dataIndex) => m_ItemSizeList.Insert(Math.Min(dataIndex, m_ItemSizeList.Count), 0);

    protected override void OnEntryRemoved(int dataIndex) => DelItemSizeData(dataIndex);

    protected override void UpdateContentSize()
    {
        float length = HasSizes && dataCount > 0 ? StartOf(dataCount) - Gap[Along] : SpanOf(lineCount, Along);
        content.OrNull()?.SizeDelta = With(content!.SizeDelta, Along, length);
    }

    protected override void OnUpdate()
    {
        if (AreSizesNew)
        {
            // A disabled scroll view would not report that more entries are visible now.
            ApplySizes();
            ShowView();
        }
        if (GoesOnMoving() && scrollRect.IsAlive())
            StepMove();
    }

    private bool HasSlot(int index) => (uint)index < (uint)m_ItemSizeList.Count;

    private float SizeOf(int index) => GetItemSizeData(index) is not 0 and var size ? size : Cell[Along];

    private float StartOf(int index)
    {
        float start = 0;
        for (int i = 0; i < index; i++)
            start += SizeOf(i) + Gap[Along];
        return start;
    }

    /// <summary>
    /// Applies changed sizes. The script reports sizes while it fills new items, and the entries that the player is looking at must not move then.
    /// </summary>
    private void ApplySizes()
    {
        // When all entries fit, the list is both at its start and at its end. Then the last scrolling target decides.
        if (AreSizesNew)
            LayOutAround(Range > 0 ? IsMoveEnd() : m_MoveTargetPos == EndPosition, FindSteadyEntry());
    }

    /// <summary>
    /// Updates the positions. If the list was at its end it stays there; otherwise the given entry stays where it is on the screen.
    /// </summary>
    private void LayOutAround(bool isAtEnd, (int Entry, float Place) steady)
    {
        m_NeedUpdateContentSize = false;
        LayOut();
        if (isAtEnd)
        {
            Jump(EndPosition);
        }
        else if (steady.Entry >= 0 && steady.Entry < dataCount)
        {
            float moved = MathF.Abs(GetLocalPositionByIndex(steady.Entry)[Along]) - Scrolled[Along] - steady.Place;
            scrollRect.OrNull()?.ShiftContent(With(Vector2.Zero, Along, moved) * new Vector2(-1, 1));
        }
    }

    /// <summary>
    /// Finds the entry that must not move: the first one that begins in the visible area, or the one that fills it. Also returns how far from the
    /// area's start it begins.
    /// </summary>
    private (int Entry, float Place) FindSteadyEntry()
    {
        (int Entry, float Place) first = (int.MaxValue, 0), before = (-1, 0);
        foreach (var item in listItem)
        {
            float place = MathF.Abs(item.Transform.LocalPosition[Along]) - Scrolled[Along];
            if (place >= 0 && place < ViewSize[Along] && item.Index < first.Entry)
                first = (item.Index, place);
            else if (place < 0 && item.Index > before.Entry)
                before = (item.Index, place);
        }
        return first.Entry < int.MaxValue ? first : before;
    }
}
