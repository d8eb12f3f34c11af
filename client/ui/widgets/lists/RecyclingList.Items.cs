namespace Client.UI;

/// <summary>
/// Which entries have an item, the pool, and entries that come and go. Scripts hear of items only when all stand in their places,
/// because they may change the list again.
/// </summary>
public partial class RecyclingList
{
    protected readonly List<RecyclingListItem> listItem = [];

    private readonly Stack<RecyclingListItem> unUseItem = [];

    /// <summary>Have left their entries, of which the script has not heard yet.</summary>
    private readonly List<RecyclingListItem> m_Leaving = [];

    /// <summary>Have come to their entries, with which the script has not filled them yet.</summary>
    private readonly List<RecyclingListItem> m_Unfilled = [];
    private bool m_IsFilling;
    private int m_Passes;

    /// <summary>The first line in view at the last pass.</summary>
    private int curScrollPerLineIndex = -1;

    /// <summary>The line after the last that got items in that pass.</summary>
    private int m_EndLine;

    public IReadOnlyList<RecyclingListItem> ShownItems => listItem;

    protected bool HasPooledItem => unUseItem.Count > 0;

    protected virtual bool HasViewMoved => Math.Max(0, GetCurScrollPerLineIndex()) != curScrollPerLineIndex || HasViewGrown;

    /// <summary>The window has become larger, and shows lines that have no items.</summary>
    protected virtual bool HasViewGrown => Math.Max(0, GetCurScrollPerLineIndex()) is var line && Math.Min(line + LinesInView(line), lineCount) > m_EndLine;

    /// <summary>The entries that have items: a range of indices, ends excluded, and of those a range of columns.</summary>
    protected readonly record struct Window(int Start, int End, int FirstColumn = 0, int EndColumn = int.MaxValue);

    public int GetChildInstanceCount() => listItem.Count + unUseItem.Count;

    /// <summary>Fills the items that show again.</summary>
    public virtual void ChangeAllItem()
    {
        foreach (var item in listItem)
            FillSoon(item);
        FillItems();
    }

    /// <summary>The new entries get their items when the list next moves by a line.</summary>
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

        // Whatever the last entry shows: it may itself still be waiting for its item.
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

        // With an entry less, a list that stood at its end slides back by a line.
        int line = GetCurScrollPerLineIndex();
        SetUpdateRectItem(line > 0 && line + viewCount > lineCount ? line - 1 : line);
    }

    internal void FillSoon(RecyclingListItem item)
    {
        if (!m_Unfilled.Contains(item))
            m_Unfilled.Add(item);
    }

    /// <summary>An item is about to leave its entry.</summary>
    internal abstract void TellCleared(SceneObject item, int dataIndex);

    protected abstract RecyclingListItem ItemOf(SceneObject copy);

    protected virtual void OnEntryInserted(int dataIndex) { }

    protected virtual void OnEntryRemoved(int dataIndex) { }

    protected virtual void OnItemFilled(RecyclingListItem item) { }

    protected virtual void OnItemLeaving(RecyclingListItem item) { }

    /// <summary>An entry in view has no item.</summary>
    protected virtual void Request(int index) => CreateItem(index);

    /// <summary>Begins a pass: which entries keep their items, and which get one.</summary>
    protected virtual (Window Kept, Window Made) BeginPass(int line) => BeginPass(line, line);

    protected (Window Kept, Window Made) BeginPass(int first, int line)
    {
        m_EndLine = Math.Max(first + viewCount, line + LinesInView(line));
        var window = new Window(first * PerLine, m_EndLine * PerLine);
        return (window, window);
    }

    protected void ShowView() => SetUpdateRectItem(GetCurScrollPerLineIndex());

    /// <summary>The pass: items that are out of the window go to the pool, then the entries in it get theirs.</summary>
    protected void SetUpdateRectItem(int line)
    {
        if (IsLayoutOld)
            LayOut();
        curScrollPerLineIndex = Math.Max(0, line);
        var (kept, made) = BeginPass(curScrollPerLineIndex);

        for (int i = listItem.Count - 1; i >= 0; i--)
            if (!Holds(kept, listItem[i].Index))
                Release(listItem[i], isKept: true);

        // A script that changes the list on hearing of it has begun a later pass, which has done all the rest.
        int pass = ++m_Passes;
        PoolLeaving();
        if (pass != m_Passes)
            return;
        for (int index = Math.Max(0, made.Start); index < Math.Min(made.End, dataCount); index++)
            if (Holds(made, index) && Holds(kept, index) && FindItem(index) == null)
                Request(index);
        FillItems();
    }

    /// <summary>Has the script fill the items that have come to an entry, also those that come while it does.</summary>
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

    /// <summary>Tells the script of the items that have left their entries, and makes them ready for others.</summary>
    protected void PoolLeaving()
    {
        while (m_Leaving.Count > 0)
        {
            var item = m_Leaving[0];
            m_Leaving.RemoveAt(0);

            // A script that fails on hearing of it must not leave the item standing in the list.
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

    /// <summary>Gives all items to the pool, the last entry's first. So a list that is filled again gives each entry its old item, and a press on it goes on.</summary>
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

    /// <summary>Moves the items from an entry on by a step, and fills them again.</summary>
    private void Shift(int from, int step)
    {
        foreach (var item in listItem)
            if (item.Index >= from)
                item.Index += step;
    }
}
