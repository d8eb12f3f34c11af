namespace Client.UI;

/// <summary>
/// Creates, reuses and removes the items of the list, and handles inserted and deleted entries. The scripts are called only when all items are in
/// place, because they may change the list again.
/// </summary>
public partial class RecyclingList
{
    protected readonly List<RecyclingListItem> listItem = [];

    private readonly Stack<RecyclingListItem> unUseItem = [];

    /// <summary>Items that have left their entries, but the script has not been told yet.</summary>
    private readonly List<RecyclingListItem> m_Leaving = [];

    /// <summary>Items that have a new entry, but the script has not filled them yet.</summary>
    private readonly List<RecyclingListItem> m_Unfilled = [];
    private bool m_IsFilling;
    private int m_Passes;

    /// <summary>The first visible line at the time of the last update.</summary>
    private int curScrollPerLineIndex = -1;

    /// <summary>The line after the last one that got items in the last update.</summary>
    private int m_EndLine;

    public IReadOnlyList<RecyclingListItem> ShownItems => listItem;

    protected bool HasPooledItem => unUseItem.Count > 0;

    protected virtual bool HasViewMoved => Math.Max(0, GetCurScrollPerLineIndex()) != curScrollPerLineIndex || HasViewGrown;

    /// <summary>True when the visible area has become larger and now shows lines without items.</summary>
    protected virtual bool HasViewGrown => Math.Max(0, GetCurScrollPerLineIndex()) is var line && Math.Min(line + LinesInView(line), lineCount) > m_EndLine;

    /// <summary>The entries that have items: those from Start up to but without End, and of these only the given columns.</summary>
    protected readonly record struct Window(int Start, int End, int FirstColumn = 0, int EndColumn = int.MaxValue);

    public int GetChildInstanceCount() => listItem.Count + unUseItem.Count;

    /// <summary>Has the script fill all existing items again.</summary>
    public virtual void ChangeAllItem()
    {
        foreach (var item in listItem)
            FillSoon(item);
        FillItems();
    }

    /// <summary>Adds entries at the end. They get their items when the list is next scrolled by a line.</summary>
    /// <param name="moveEnd">Has no effect.</param>
    public virtual void AddItem(int count, bool moveEnd)
    {
        if (count > 0)
            SetDataCount(dataCount + count);
    }

    public void InsertItem(int dataIndex)
    {
        if (dataIndex < 0 || dataIndex > dataCount)
            return;

        bool showsLast = dataCount == 0 || FindItem(dataCount - 1) != null;
        OnEntryInserted(dataIndex);
        SetDataCount(dataCount + 1);
        Shift(dataIndex, showsLast ? 1 : 0);
        SetSelectByIndex(m_CurSelIndex >= dataIndex ? m_CurSelIndex + 1 : m_CurSelIndex);

        // Updates the visible items, even when the last entry is not among them: that entry may itself still be waiting for its item.
        ShowView();
    }

    public void DelItem(int dataIndex)
    {
        if (dataIndex < 0 || dataIndex >= dataCount)
            return;

        bool showsAll = listItem.Count >= dataCount;
        OnEntryRemoved(dataIndex);
        SetDataCount(dataCount - 1);
        if (FindItem(dataIndex) is { } item)
            Release(item, isKept: !showsAll);
        Shift(dataIndex, -1);
        SetSelectByIndex(m_CurSelIndex > dataIndex ? m_CurSelIndex - 1 : m_CurSelIndex);

        // When the list was scrolled to its end, it moves back by one line, because there is one entry less.
        int line = GetCurScrollPerLineIndex();
        SetUpdateRectItem(line > 0 && line + viewCount > lineCount ? line - 1 : line);
    }

    internal void FillSoon(RecyclingListItem item)
    {
        if (!m_Unfilled.Contains(item))
            m_Unfilled.Add(item);
    }

    /// <summary>Called when an item is about to be removed from its entry.</summary>
    internal abstract void TellCleared(SceneObject item, int dataIndex);

    protected abstract RecyclingListItem ItemOf(SceneObject copy);

    protected virtual void OnEntryInserted(int dataIndex) { }

    protected virtual void OnEntryRemoved(int dataIndex) { }

    protected virtual void OnItemFilled(RecyclingListItem item) { }

    protected virtual void OnItemLeaving(RecyclingListItem item) { }

    /// <summary>Called for each visible entry that has no item.</summary>
    protected virtual void Request(int index) => CreateItem(index);

    /// <summary>Called at the start of an update. Returns which entries keep their items and which get new ones.</summary>
    protected virtual (Window Kept, Window Made) BeginPass(int line) => BeginPass(line, line);

    protected (Window Kept, Window Made) BeginPass(int first, int line)
    {
        m_EndLine = Math.Max(first + viewCount, line + LinesInView(line));
        var window = new Window(first * PerLine, m_EndLine * PerLine);
        return (window, window);
    }

    protected void ShowView() => SetUpdateRectItem(GetCurScrollPerLineIndex());

    /// <summary>Updates the items: those outside the window go to the pool, then the entries inside it get theirs.</summary>
    protected void SetUpdateRectItem(int line)
    {
        if (IsLayoutOld)
            LayOut();
        curScrollPerLineIndex = Math.Max(0, line);
        var (kept, made) = BeginPass(curScrollPerLineIndex);

        for (int i = listItem.Count - 1; i >= 0; i--)
            if (!Holds(kept, listItem[i].Index))
                Release(listItem[i], isKept: true);

        // The script may change the list when it is told about removed items. That starts another update, which has then already done the rest.
        int pass = ++m_Passes;
        PoolLeaving();
        if (pass != m_Passes)
            return;
        for (int index = Math.Max(0, made.Start); index < Math.Min(made.End, dataCount); index++)
            if (Holds(made, index) && Holds(kept, index) && FindItem(index) == null)
                Request(index);
        FillItems();
    }

    /// <summary>Has the script fill all items with new entries, including those that are added while it does so.</summary>
    protected void FillItems()
    {
        if (m_IsFilling)
            return;
        m_IsFilling = true;
        try
        {
            while (m_Unfilled.Count > 0)
            {
                var item = m_Unfilled[0];
                m_Unfilled.RemoveAt(0);
                if (!item.IsAlive() || item.Index < 0)
                    continue;
                onInitializeItem?.Invoke(item.Owner, item.Index);
                item.SetSelect(item.Index >= 0 && item.Index == m_CurSelIndex);
                OnItemFilled(item);
            }
        }
        finally
        {
            m_IsFilling = false;
        }
    }

    /// <summary>Tells the script about the items that have left their entries, and puts them into the pool.</summary>
    protected void PoolLeaving()
    {
        while (m_Leaving.Count > 0)
        {
            var item = m_Leaving[0];
            m_Leaving.RemoveAt(0);

            // Even if the script throws an exception, the item must not stay visible in the list.
            try
            {
                item.Clear();
            }
            finally
            {
                item.Owner.SetActive(false);
                unUseItem.Push(item);
            }
        }
    }

    protected bool Holds(Window window, int index) =>
        index >= window.Start && index < window.End && index % PerLine >= window.FirstColumn && index % PerLine < window.EndColumn;

    protected RecyclingListItem? FindItem(int index)
    {
        foreach (var item in listItem)
            if (item.Index == index)
                return item;
        return null;
    }

    protected void CreateItem(int index)
    {
        if (!unUseItem.TryPop(out var item) && (item = Clone()) == null)
            return;
        item.Owner.SetActive(true);
        listItem.Add(item);
        item.Index = index;
    }

    /// <summary>
    /// Puts all items into the pool, last entry first. When the list is filled again, each entry thus gets its old
    /// item back, so a press on it continues.
    /// </summary>
    protected void RecycleAll()
    {
        listItem.Sort(static (one, other) => one.Index.CompareTo(other.Index));
        while (listItem.Count > 0)
            Release(listItem[^1], isKept: true);
        curScrollPerLineIndex = -1;
    }

    private RecyclingListItem? Clone()
    {
        if (!goItemTemplate.IsAlive() || !content.IsAlive())
        {
            Log.Error("异常。UIWarpContent addChild(goPrefab = null  || parent = null)");
            return null;
        }
        var item = ItemOf(YuloTools.AddChild(content.Owner, goItemTemplate));
        item.WarpContent = this;
        return item;
    }

    private void Release(RecyclingListItem item, bool isKept)
    {
        listItem.Remove(item);
        m_Unfilled.Remove(item);
        OnItemLeaving(item);
        if (isKept)
            m_Leaving.Add(item);
        else
            item.Owner.Destroy();
    }

    /// <summary>Changes the entry numbers of all items from the given entry on, and has them filled again.</summary>
    private void Shift(int from, int step)
    {
        foreach (var item in listItem)
            if (item.Index >= from)
                item.Index += step;
    }
}
