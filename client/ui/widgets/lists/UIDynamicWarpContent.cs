using System.Numerics;
using System.Runtime.InteropServices;

namespace Client.UI;

/// <summary>A recycling list of entries that differ in size, such as chat lines. The script is asked for each size once.</summary>
public sealed partial class UIDynamicWarpContent : RecyclingList
{
    public delegate void OnClearItem(int dataIndex);

    public delegate float OnGetItemSize(int dataIndex);

    public OnClearItem? onClearItem;
    public OnGetItemSize? onGetItemSize;

    /// <summary>One for each entry; 0 until it has been asked for.</summary>
    private readonly List<float> m_ItemSizeList = [];
    private bool m_NeedUpdateContentSize;

    /// <summary>A list that holds <see cref="maxCell"/> entries drops its first for each new one.</summary>
    public bool maxRemoveFirstCell { get; set; }

    public int maxCell { get; set; } = 20;

    /// <summary>In a grid all entries are as large as a cell.</summary>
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

    /// <summary>Takes a new number of entries. A view at the end stays at the end, any other on its entries.</summary>
    public void ChangeAllItem(int count)
    {
        if (!Connect())
            return;
        bool dropsFirst = maxRemoveFirstCell && count > 0 && count == maxCell && m_ItemSizeList.Count == count;
        bool wasAtEnd = IsMoveEnd();
        var steady = FindSteadyEntry();
        if (dropsFirst)
            steady = steady.Entry > 0 ? (steady.Entry - 1, steady.Place) : (0, 0);

        // A move that a script has begun goes on to where it was sent.
        if (wasAtEnd && !m_IsMove)
            m_MoveTargetPos = EndPosition;

        RecycleAll();
        dataCount = Math.Max(0, count);
        SetWarpDataCount();
        LayOutAround(wasAtEnd, steady);
        ShowView();

        // Now the script has told the sizes of what it has filled.
        if (m_NeedUpdateContentSize)
        {
            LayOutAround(wasAtEnd, steady);
            ShowView();
        }
    }

    /// <summary>Asks for all sizes again, and fills the items that show.</summary>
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

    /// <summary>Forgets the sizes of all entries.</summary>
    public void SetWarpDataCount()
    {
        m_ItemSizeList.Clear();
        AddItemSizeData(dataCount);
    }

    /// <summary>Shows from the next frame on.</summary>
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

        // The script may clear the list while it answers.
        float size = onGetItemSize(index);
        if (HasSlot(index))
            m_ItemSizeList[index] = size;
        return size;
    }

    /// <summary>Makes the list of sizes so long.</summary>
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

        // Of the first one only the last bit may still be in view.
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
            // A scroll view that is switched off would not tell that more fits in it.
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

    /// <summary>Scripts tell sizes only when they fill what has come into view, which must not move what the player looks at.</summary>
    private void ApplySizes()
    {
        // What fits is at both ends, so that counts which of them was asked for.
        if (AreSizesNew)
            LayOutAround(Range > 0 ? IsMoveEnd() : m_MoveTargetPos == EndPosition, FindSteadyEntry());
    }

    /// <summary>Keeps a view at the end there, and any other on its entries.</summary>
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

    /// <summary>The first entry that begins in the view, or else the one that fills it, and how far from the view's start it begins.</summary>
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
