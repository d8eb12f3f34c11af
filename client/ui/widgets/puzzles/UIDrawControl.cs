using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// A board on which the player traces a given shape. Invisible strips along the shape receive the touches, and each check point near a touch is
/// marked as done. Touching the error area makes the attempt fail.
/// </summary>
public sealed partial class UIDrawControl : Component
{
    /// <summary>The check points, in the local space of the board's picture.</summary>
    [Authored] private List<Vector2> m_Points = [];

    /// <summary>How near a touch must be to a check point, in x and in y.</summary>
    [Authored] public float m_CheckPointOffset = 10;

    /// <summary>The width of the strips. It takes effect when the points are set.</summary>
    [Authored] public float m_CheckSize = 10;

    /// <summary>How many check points may remain untouched.</summary>
    [Authored] public int m_CheckSuccessNumOffset;
    [Authored] public RectTransform? m_CorrectArea;
    [Authored] public RectTransform? m_ErrorArea;
    [Authored] private List<UIPolygon?> m_UIPolygonList = [];

    private readonly HashSet<int> m_SuccessPointIndexList = [];
    private bool m_IsTouchError;

    public bool CheckComplete() => !m_IsTouchError && m_SuccessPointIndexList.Count >= m_Points.Count - m_CheckSuccessNumOffset;

    public void SetPoints(IEnumerable<Vector2>? points)
    {
        m_Points = [.. points ?? []];
        m_SuccessPointIndexList.Clear();
        ResetPoints();
    }

    /// <summary>Creates a strip from each point to the next. Three or more points form a closed shape.</summary>
    public void ResetPoints()
    {
        foreach (var strip in m_UIPolygonList)
            strip.OrNull()?.Owner.SetActive(false);
        if (!m_CorrectArea.IsAlive())
            return;
        int strips = m_Points.Count > 2 ? m_Points.Count : m_Points.Count - 1;
        for (int i = 0; i < strips; i++)
        {
            var (from, to) = (m_Points[i], m_Points[(i + 1) % m_Points.Count]);
            var aside = new Vector2(from.Y - to.Y, to.X - from.X).Normalized() * (m_CheckSize / 2);
            TakeStrip(m_CorrectArea).SetPoints([from - aside, from + aside, to + aside, to - aside]);
        }
    }

    public void OnClickCorrectArea(PointerEvent? e) => Check(e?.PressPosition);

    public void OnDragCorrectArea(PointerEvent? e)
    {
        // Drag events go to the object on which the drag began. So the error area doesn't notice a drag that moves onto it, and it is checked here.
        if (m_ErrorArea.IsAlive() && e?.Entered.OrNull()?.GetComponentInParent<EventTriggerListener>()?.Owner == m_ErrorArea.Owner)
            m_IsTouchError = true;
        Check(e?.Position);
    }

    public void OnDragErrorArea(PointerEvent? e) => m_IsTouchError = true;

    public void OnDownErrorArea() => m_IsTouchError = true;

    protected override void OnStarted()
    {
        if (m_CorrectArea.IsAlive())
        {
            var correct = EventTriggerListener.Get(m_CorrectArea.Owner);
            correct.onPointerClick.Add(OnClickCorrectArea);
            correct.onDrag.Add(OnDragCorrectArea);
        }
        if (m_ErrorArea.IsAlive())
        {
            var error = EventTriggerListener.Get(m_ErrorArea.Owner);
            error.onDown.Add(OnDownErrorArea);
            error.onDrag.Add(OnDragErrorArea);
        }
    }

    private void ForgetAttempt()
    {
        m_IsTouchError = false;
        m_SuccessPointIndexList.Clear();
    }

    private UIPolygon TakeStrip(RectTransform area)
    {
        if (m_UIPolygonList.Find(static strip => strip.IsAlive() && !strip.Owner.ActiveSelf) is { } idle)
        {
            idle.Owner.SetActive(true);
            return idle;
        }
        var made = YuloTools.AddChild<UIPolygon>(area.Owner, "polygon");
        made.RectTransform.Stretch();
        m_UIPolygonList.Add(made);
        return made;
    }

    private void Check(Vector2? touch)
    {
        if (touch == null || m_IsTouchError || !m_RawImage.IsAlive() || !UIPointer.TryGetLocalPoint(touch.Value, m_RawImage.Transform, out var place))
            return;
        for (int i = 0; i < m_Points.Count; i++)
        {
            var away = Vector2.Abs(place - m_Points[i]);
            if (away.X >= m_CheckPointOffset || away.Y >= m_CheckPointOffset)
                continue;
            m_SuccessPointIndexList.Add(i);
            Log.Info("CheckDrawBrush Touch Point----" + i);
            return;
        }
    }
}
