using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// A recycling list with cells of equal size. It can create its items over several frames and shows a frame around the selected one.
/// </summary>
public sealed partial class UIWarpContent : RecyclingList
{
    public delegate void OnClearItem(SceneObject item, int dataIndex);

    /// <summary>How many items each list may create per frame. Below 1, all are created at once.</summary>
    public static float s_create_count_frame = 1;

    public OnClearItem? onClearItem;

    /// <summary>How many lines before the first visible one keep their items.</summary>
    [Authored] public int viewStartCount;
    [Authored] public bool createImmediately;
    [Authored] public SceneObject? selFrame;
    [Authored] public bool selFirstSibling;

    /// <summary>A background that is as long as the entries, but at most as long as the list.</summary>
    [Authored] public SceneObject? bg;

    /// <summary>
    /// Centres the entries when they don't fill the list. This one is for the scrolling direction, the next for the other direction.
    /// </summary>
    [Authored] public bool m_Center;
    [Authored] public bool m_CenterLinePer;

    /// <summary>Switches scrolling off while all entries fit.</summary>
    [Authored] public bool m_VacantNoSlide;

    private readonly List<int> waitCreateList = [];
    private int curAnotherScrollPerLineIndex = -1;

    /// <summary>The column after the last one that got items in the last update.</summary>
    private int m_EndColumn;

    /// <summary>
    /// For grids that are wider than the visible area: only columns near it have items. <see cref="anotherViewCount"/> is their minimum number.
    /// </summary>
    public bool anotherDirViweLimit { get; set; }

    public int anotherViewCount { get; set; }

    protected override bool HasViewMoved => base.HasViewMoved || anotherDirViweLimit && GetAntherScrollPerLineIndex() != curAnotherScrollPerLineIndex;

    protected override bool HasViewGrown => base.HasViewGrown
        || anotherDirViweLimit && Math.Min(Math.Max(0, GetAntherScrollPerLineIndex()) + CellsInView(Across), PerLine) > m_EndColumn;

    /// <summary>When false, the player can't scroll the list.</summary>
    public bool IsDragAllowed
    {
        get;
        set
        {
            field = value;
            SwitchScrolling();
        }
    } = true;

    /// <summary>The size that all entries take together, used to centre them.</summary>
    private Vector2 Total => With(new Vector2(SpanOf(Math.Min(PerLine, dataCount), Across)), Along, lineCount * Pitch[Along] + Header[Along]);

    public void Init(int count, bool keepPos)
    {
        if (!Connect())
            return;
        var scrolled = Scrolled;
        Empty();
        SetDataCount(count);
        UpdateContentSize();
        JumpToStart();
        if (keepPos)
            Scrolled = With(scrolled, Along, Math.Clamp(scrolled[Along], 0, Math.Max(0, content!.Rect.Size[Along] - scrollRect!.Viewport.Rect.Size[Along])));
        ShowView();
    }

    protected override void Empty()
    {
        waitCreateList.Clear();
        base.Empty();
    }

    public void ResetElementPerLine(int count)
    {
        if (count <= 0 || count == maxPerLine)
            return;
        maxPerLine = count;
        Init(dataCount, keepPos: false);
    }

    public void SetWarpClearItemEvent(OnClearItem? clearFunc) => onClearItem = clearFunc;

    public override void SetSelectByIndex(int index)
    {
        Prepare();
        base.SetSelectByIndex(index);
        if (FindItem(index) is { } item)
            PutFrameOn(item);
        else
            selFrame.OrNull()?.SetActive(false);
    }

    public override Vector3 GetLocalPositionByIndex(int index)
    {
        var centred = With(new Vector2(m_CenterLinePer ? 0.5f : 0), Along, m_Center ? 0.5f : 0);
        var place = CellOf(index) * Pitch + Vector2.Max(rectTran.Rect.Size - Total, Vector2.Zero) * centred + With(Header, Across, 0);
        return new Vector3(place.X, -place.Y, 0);
    }

    /// <summary>The first visible line; negative while the header is visible.</summary>
    public override int GetCurScrollPerLineIndex() => FirstInView(Along);

    /// <summary>The first visible column.</summary>
    public int GetAntherScrollPerLineIndex() => FirstInView(Across);

    internal override void TellCleared(SceneObject item, int dataIndex) => onClearItem?.Invoke(item, dataIndex);

    protected override RecyclingListItem ItemOf(SceneObject copy) => copy.GetOrAddComponent<UIWarpContentItem>();

    protected override void OnPrepare()
    {
        base.OnPrepare();
        selFrame.OrNull()?.SetActive(false);
        bg.OrNull()?.SetActive(true);
        m_SpecialShowNode.OrNull()?.Owner.SetActive(true);
    }

    protected override void OnUpdate()
    {
        CreateWaitingItems();
        if (GoesOnMoving())
            StepMove();
        else if (HasViewGrown || IsLayoutOld)
            ShowView(); // A disabled scroll view doesn't report the change.
        WatchForRest();
    }

    protected override void UpdateContentSize()
    {
        float length = SpanOf(lineCount, Along) + Header[Along], room = rectTran.Rect.Size[Along];
        content.OrNull()?.SizeDelta = With(content!.SizeDelta, Along, length);
        if (bg.OrNull()?.Transform is RectTransform background)
            background.SizeDelta = With(background.SizeDelta, Along, MathF.Min(length, room));
        SwitchScrolling();
        for (int i = 0; i < listItem.Count && (m_Center || m_CenterLinePer); i++)
            listItem[i].UpdatePosition();
    }

    protected override void OnEnabled() => OnRectChanged();

    protected override void OnRectChanged()
    {
        if (dataCount > 0)
            UpdateContentSize();
    }

    protected override (Window Kept, Window Made) BeginPass(int line)
    {
        int first = Math.Max(0, line - viewStartCount);
        var (kept, made) = BeginPass(first, line);
        if (anotherDirViweLimit)
        {
            curAnotherScrollPerLineIndex = GetAntherScrollPerLineIndex();
            int column = Math.Max(0, curAnotherScrollPerLineIndex);
            m_EndColumn = column + Math.Max(anotherViewCount + 2, CellsInView(Across));
            kept = new Window((line - 1) * PerLine, Math.Max((line + viewCount + 1) * PerLine, made.End), column - 1, m_EndColumn);
            made = made with { Start = (first - 1) * PerLine };
        }

        for (int i = waitCreateList.Count - 1; i >= 0; i--)
            if (!Holds(kept, waitCreateList[i]))
                waitCreateList.RemoveAt(i);
        return (kept, made);
    }

    protected override void Request(int index)
    {
        if (waitCreateList.Contains(index))
            return;
        if (HasPooledItem || createImmediately || s_create_count_frame < 1)
            CreateItem(index);
        else
            waitCreateList.Add(index);
    }

    // The update that follows requests the items that are still missing.
    protected override void OnEntryRemoved(int dataIndex) => waitCreateList.Clear();

    protected override void OnItemFilled(RecyclingListItem item)
    {
        if (item.Index >= 0 && item.Index == m_CurSelIndex)
            PutFrameOn(item);
    }

    // The frame is a child of the item. It must not be shown on the item's next entry, nor be destroyed with the item.
    protected override void OnItemLeaving(RecyclingListItem item)
    {
        if (!selFrame.IsAlive() || selFrame.Transform.Parent != item.Transform)
            return;
        selFrame.SetActive(false);
        selFrame.Transform.SetParent(content, keepWorldPlace: false);
    }

    private void SwitchScrolling()
    {
        if (YuloTools.FindInParents<ScrollView>(Owner) is not { } view)
            return;
        bool rests = m_VacantNoSlide && SpanOf(lineCount, Along) + Header[Along] <= rectTran.Rect.Size[Along];

        // The player could not scroll back, so the list is moved to its start first.
        if (rests)
            Scrolled = With(Scrolled, Along, 0);
        view.Enabled = IsDragAllowed && !rests;
    }

    private int FirstInView(int axis) => CellsIn(MathF.Max(0, Scrolled[axis]) - Header[axis], axis);

    private void CreateWaitingItems()
    {
        for (int made = 0; waitCreateList.Count > 0 && (s_create_count_frame < 1 || made < s_create_count_frame); made++)
        {
            int index = waitCreateList[0];
            waitCreateList.RemoveAt(0);
            if (index < dataCount && FindItem(index) == null)
                CreateItem(index);
        }
        FillItems();
    }

    private void PutFrameOn(RecyclingListItem item)
    {
        if (!selFrame.IsAlive())
            return;
        selFrame.Transform.SetParent(item.Transform, keepWorldPlace: false);
        if (selFirstSibling)
            selFrame.Transform.SetAsFirstSibling();
        selFrame.Transform.LocalPosition = Vector3.Zero;
        selFrame.SetActive(true);
    }
}
