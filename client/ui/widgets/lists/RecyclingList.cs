using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// The base of the scrolling lists. A list may have any number of entries, but only those near the visible area have an item (a copy of the
/// template). An item that leaves the visible area is reused for another entry.
/// </summary>
[NeedsTransform(typeof(RectTransform))]
public abstract partial class RecyclingList : Component
{
    /// <summary>The scrolling direction. The numbers match the axes: 0 is x and 1 is y.</summary>
    public enum Arrangement { Horizontal, Vertical }

    public delegate void OnInitializeItem(SceneObject item, int dataIndex);

    public delegate void OnDragNotification();

    private const float m_MoveSpeed = 8;
    private const float SnapDistance = 0.01f;

    /// <summary>
    /// Called to fill an item with an entry. It must set everything that the item shows, because the item has shown other entries before.
    /// </summary>
    public OnInitializeItem? onInitializeItem;
    public OnDragNotification? onDragToScrollViewTop;
    public OnDragNotification? onDragToScrollViewEnd;

    [Authored] public Arrangement arrangement;
    [Authored] public int maxPerLine = 1;
    [Authored] public float cellWidth = 200;
    [Authored] public float cellHeight = 200;
    [Authored] public float cellWidthSpace;
    [Authored] public float cellHeightSpace;

    /// <summary>The minimum number of lines that have items. There are more when the visible area is larger than designed.</summary>
    [Authored] public int viewCount = 5;
    [Authored] public ScrollView? scrollRect;
    [Authored] public RectTransform? content;
    [Authored] public SceneObject? goItemTemplate;

    protected int m_CurSelIndex = -1;
    protected bool m_IsMove;
    protected float m_MoveTargetPos;

    private bool m_MoveTopOrEnd;
    private bool m_IsPrepared;
    private (Vector2 Cell, Vector2 Gap, int PerLine) m_Layout;

    public int dataCount { get; protected set; }

    public int lineCount => (dataCount + PerLine - 1) / PerLine;

    public RectTransform rectTran => (RectTransform)Transform;

    public Vector2 Cell => new(cellWidth, cellHeight);

    public Vector2 Gap => new(cellWidthSpace, cellHeightSpace);

    /// <summary>The scrolling axis: 0 for x, 1 for y.</summary>
    public int Along => arrangement == Arrangement.Vertical ? 1 : 0;

    public int Across => 1 - Along;

    protected int PerLine => Math.Max(1, maxPerLine);

    protected Vector2 Pitch => Cell + Gap;

    /// <summary>How far the list is scrolled to the right and down; negative while the content is pulled beyond its start.</summary>
    protected Vector2 Scrolled
    {
        get => content.IsAlive() ? content.AnchoredPosition * new Vector2(-1, 1) : default;
        set => content.OrNull()?.AnchoredPosition = value * new Vector2(-1, 1);
    }

    public abstract Vector3 GetLocalPositionByIndex(int index);

    /// <summary>The first visible line.</summary>
    public abstract int GetCurScrollPerLineIndex();

    /// <summary>
    /// True when a script has changed the cell size, gap or number of cells per line after the list was filled. The
    /// items are then still at their old positions.
    /// </summary>
    protected bool IsLayoutOld => dataCount > 0 && m_Layout != (Cell, Gap, PerLine);

    /// <summary>How many lines can be visible from this one on, even when this line is partly scrolled out.</summary>
    protected virtual int LinesInView(int line) => CellsInView(Along);

    protected Vector2 ViewSize => scrollRect.OrNull()?.Viewport.Rect.Size ?? default;

    public void SetCellSpaceWidth(float width) => cellWidthSpace = width;

    public void SetCellSpaceHeight(float height) => cellHeightSpace = height;

    public void SetWarpDragToEndEvent(OnDragNotification? topFunc, OnDragNotification? endFunc) =>
        (onDragToScrollViewTop, onDragToScrollViewEnd) = (topFunc, endFunc);

    public void SetDataCount(int count)
    {
        if (count == dataCount)
            return;
        dataCount = Math.Max(0, count);
        UpdateContentSize();
    }

    public virtual void SetSelectByIndex(int index)
    {
        m_CurSelIndex = index;
        foreach (var item in listItem)
            item.SetSelect(item.Index == index);
    }

    public void Clear()
    {
        Empty();
        PoolLeaving();
    }

    /// <summary>Empties the list. The script is told about the removed items at the next update.</summary>
    protected virtual void Empty()
    {
        Prepare();
        SetDataCount(0);
        RecycleAll();
        m_CurSelIndex = -1;
        m_IsMove = false;
    }

    public void OnValueChanged(Vector2 position)
    {
        if (dataCount == 0)
            return;

        bool isLow = position[Along] <= 0, isAtEdge = isLow || position[Along] >= 1;
        bool isAtStart = isAtEdge && isLow == (arrangement == Arrangement.Horizontal);
        bool hasArrived = isAtEdge && !m_MoveTopOrEnd;
        m_MoveTopOrEnd = isAtEdge;
        if (hasArrived)
            (isAtStart ? onDragToScrollViewTop : onDragToScrollViewEnd)?.Invoke();

        // Checked after calling the script, which may have added entries or scrolled the list.
        if (HasViewMoved)
            ShowView();
    }

    protected abstract void UpdateContentSize();

    /// <summary>Updates the content's size and the positions of all items.</summary>
    protected void LayOut()
    {
        m_Layout = (Cell, Gap, PerLine);
        UpdateContentSize();
        for (int i = 0; i < listItem.Count; i++)
            listItem[i].UpdatePosition();
    }

    protected override void OnCreated() => Prepare();

    protected override void OnDestroyed()
    {
        (onInitializeItem, onDragToScrollViewTop, onDragToScrollViewEnd) = (null, null, null);
        scrollRect.OrNull()?.ValueChanged.Remove(OnValueChanged);
        listItem.Clear();
        unUseItem.Clear();
        m_Leaving.Clear();
        m_Unfilled.Clear();
    }

    protected virtual void OnPrepare() => goItemTemplate.OrNull()?.SetActive(false);

    /// <summary>Runs once, on first use, because scripts also fill lists that have never been shown.</summary>
    protected void Prepare()
    {
        if (m_IsPrepared)
            return;
        m_IsPrepared = true;
        RemoveCopiedItems();
        OnPrepare();
    }

    /// <summary>
    /// If this list was copied from one in use, the copy contains that list's items, which this one doesn't know. They are removed.
    /// </summary>
    private void RemoveCopiedItems()
    {
        for (int i = (content.OrNull()?.ChildCount ?? 0) - 1; i >= 0; i--)
        {
            if (content!.GetChild(i).GetComponent<RecyclingListItem>() is not { } item || item.Owner == goItemTemplate)
                continue;
            OnItemLeaving(item);
            item.Owner.Destroy();
        }
    }

    /// <summary>Starts to listen to the scroll view. Returns false when the template lacks a part.</summary>
    protected bool Connect()
    {
        if (!scrollRect.IsAlive() || !content.IsAlive() || !goItemTemplate.IsAlive())
        {
            Log.Error($"异常:请检测<{Owner.Name}>对象上UIWarpContent对应ScrollRect、Content、GoItemPrefab 是否存在值....{scrollRect} _{content}_{goItemTemplate}");
            return false;
        }
        Prepare();
        scrollRect.ValueChanged.RemoveAll();
        scrollRect.ValueChanged.Add(OnValueChanged);
        return true;
    }

    protected void JumpToStart()
    {
        scrollRect!.StopMovement();
        SetNormalizedPosition(Along);
    }

    protected void SetNormalizedPosition(float position)
    {
        if (arrangement == Arrangement.Vertical)
            scrollRect.OrNull()?.VerticalNormalizedPosition = position;
        else
            scrollRect.OrNull()?.HorizontalNormalizedPosition = position;
    }

    protected static float Ease(float from, float to) => float.Lerp(from, to, Math.Clamp(Time.Delta * m_MoveSpeed, 0, 1));

    /// <summary>True while the list scrolls smoothly to a target. A drag by the player ends the movement.</summary>
    protected bool GoesOnMoving() => m_IsMove &= scrollRect.OrNull() is not { IsDragging: true };

    /// <summary>Advances the smooth scrolling by one frame. It ends when the target is close.</summary>
    protected float StepMove(float from)
    {
        float next = Ease(from, m_MoveTargetPos);

        // In a very long list the last steps are too small for a float, so the position stops changing before the target is reached.
        m_IsMove = MathF.Abs(next - m_MoveTargetPos) >= SnapDistance && (next != from || Time.Delta == 0);
        return m_IsMove ? next : m_MoveTargetPos;
    }

    /// <summary>The length of this many cells, including the gaps between them.</summary>
    protected float SpanOf(int cells, int axis) => cells < 1 ? 0 : cells * Pitch[axis] - Gap[axis];

    /// <summary>The column and row of an entry, counted from the upper left.</summary>
    protected Vector2 CellOf(int index) => With(new Vector2(index % PerLine), Along, index / PerLine);

    protected int CellsInView(int axis) => Pitch[axis] > 0 ? (int)MathF.Ceiling(ViewSize[axis] / Pitch[axis]) + 1 : 0;

    protected int CellsIn(float length, int axis) => Pitch[axis] > 0 ? (int)MathF.Floor(length / Pitch[axis]) : 0;

    protected static Vector2 With(Vector2 vector, int axis, float value) => vector.WithElement(axis, value);
}
