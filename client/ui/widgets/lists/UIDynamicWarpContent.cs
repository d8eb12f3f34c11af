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

    private bool IsOneColumn => arrangement == Arrangement.Vertical && PerLine == 1;

    public void Init(int count)
    {
        if (!Connect())
            return;
        Empty();
        AddItemSizeData(count);
        SetDataCount(count);
        JumpToStart();
        ShowView();
    }

    /// <summary>Takes a new number of entries. A view at the end stays at the end, any other on its entries.</summary>
    public void ChangeAllItem(int count)
    {
        if (!Connect())
            return;
        bool dropsFirst = maxRemoveFirstCell && count > 0 && count == maxCell && m_ItemSizeList.Count == count;
        float dropped = dropsFirst && m_ItemSizeList[0] > 0 ? m_ItemSizeList[0] + cellHeightSpace : 0;
        bool wasAtEnd = IsMoveEnd();

        RecycleAll();
        dataCount = Math.Max(0, count);
        SetWarpDataCount();
        UpdateContentSize();
        if (wasAtEnd)
            Jump(EndPosition);
        else
            Scrolled = Scrolled with { Y = MathF.Max(0, Scrolled.Y - dropped) };
        ShowView();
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
        var place = PerLine == 1 ? With(Vector2.Zero, Along, StartOf(index)) : CellOf(index) * Pitch;
        return new Vector3(place.X, -place.Y, 0);
    }

    public override int GetCurScrollPerLineIndex()
    {
        float scrolled = MathF.Max(0, Scrolled[Along]);
        if (!IsOneColumn)
            return CellsIn(scrolled, Along);

        float end = 0;
        for (int i = 0; i < dataCount; i++)
            if ((end += SizeOf(i) + cellHeightSpace) > MathF.Floor(scrolled))
                return i;
        return dataCount - 1;
    }

    protected override int LinesInView(int line)
    {
        if (!IsOneColumn)
            return base.LinesInView(line);

        // Of the first one only the last bit may still be in view.
        int next = line + 1;
        for (float end = 0; next < dataCount && end < ViewSize[Along]; next++)
            end += SizeOf(next) + cellHeightSpace;
        return next - line;
    }

    internal override void TellCleared(SceneObject item, int dataIndex) => onClearItem?.Invoke(dataIndex);

    protected override RecyclingListItem ItemOf(SceneObject copy) => copy.GetOrAddComponent<UIDynamicWarpContentItem>();

    protected override void OnEntryInserted(int dataIndex) => m_ItemSizeList.Insert(Math.Min(dataIndex, m_ItemSizeList.Count), 0);

    protected override void OnEntryRemoved(int dataIndex) => DelItemSizeData(dataIndex);

    protected override void UpdateContentSize()
    {
        float length = IsOneColumn && dataCount > 0 ? StartOf(dataCount) - cellHeightSpace : SpanOf(lineCount, Along);
        content.OrNull()?.SizeDelta = With(content!.SizeDelta, Along, length);
    }

    protected override void OnUpdate()
    {
        ApplySizes();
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

    private void ApplySizes()
    {
        if (!m_NeedUpdateContentSize)
            return;
        m_NeedUpdateContentSize = false;
        UpdateContentSize();
        for (int i = 0; i < listItem.Count; i++)
            listItem[i].UpdatePosition();
    }
}
