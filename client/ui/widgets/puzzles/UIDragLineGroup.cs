using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// A puzzle in which the player connects points. One continuous drag must touch all visible points; if it fails, its lines are removed.
/// </summary>
public sealed class UIDragLineGroup : Component
{
    private const float LineThickness = 5;

    [Authored] public SceneObject? m_LineTemplate;
    [Authored] private List<UIDragLinePoint?> m_DragLinePoints = [];

    /// <summary>When true, the player may return to the first point after all points have been touched.</summary>
    [Authored] public bool CanLineFirst;

    public Action? m_BeginDragCallBack;
    public Action<float, float>? m_DragCallBack;

    private readonly List<UIDragLine> m_DragLines = [];
    private Action<bool>? m_EndDragCallBack;
    private Action<int>? m_StartPointCalBack;
    private UIDragLinePoint? m_CurStaDragLinePoint;
    private UIDragLine? m_CurDragLine;
    private DragHold m_Stroke;

    public RectTransform? rectTrans => Transform as RectTransform;

    public void SetDragLineStartPointEvent(Action<int>? pointCallBack) => m_StartPointCalBack = pointCallBack;

    public void SetDragLineEndEvent(Action<bool>? endCallBack) => m_EndDragCallBack = endCallBack;

    /// <summary>Adds a point, in place of a destroyed one if there is any.</summary>
    public void AddDragLinePoint(UIDragLinePoint? point)
    {
        if (!point.IsAlive())
            return;
        if (!m_DragLinePoints.Contains(point))
        {
            int free = m_DragLinePoints.FindIndex(static taken => !taken.IsAlive() || taken.Owner.IsLeaving);
            if (free < 0)
                m_DragLinePoints.Add(point);
            else
                m_DragLinePoints[free] = point;
        }
        point.index = m_DragLinePoints.IndexOf(point);
    }

    public void ClearDragLinePoints() => m_DragLinePoints.Clear();

    public void ClearDragLines()
    {
        foreach (var line in m_DragLines)
            line.OrNull()?.Owner.DestroyNow();
        m_DragLines.Clear();
    }

    /// <summary>
    /// The numbers of the points touched by the current drag, in order; when the drag has returned to the first point, that is included
    /// again. Null outside a drag and its end callback.
    /// </summary>
    public int[]? GetDragLineOrder()
    {
        if (m_CurStaDragLinePoint.OrNull() is not { } first)
            return null;
        List<int> order = [first.index];
        for (var point = first.dragLine?.endDragLinePoint; point != null; point = point == first ? null : point.dragLine?.endDragLinePoint)
            order.Add(point.index);
        return [.. order];
    }

    /// <summary>Creates a line between two world positions; null when there is no template.</summary>
    public UIDragLine? CreateLine(Vector3 start, Vector3 end)
    {
        if (!m_LineTemplate.IsAlive())
            return null;
        var line = m_LineTemplate.Copy(Transform).GetOrAddComponent<UIDragLine>();
        line.Owner.SetActive(true);
        line.Transform.LocalScale = Vector3.One;
        UpdateLine(line.rectTrans, start, end);
        return line;
    }

    public void UpdateLine(RectTransform line, Vector3 start, Vector3 end)
    {
        line.SetWorldPlace(((start + end) / 2).WithZ(Transform.Position.Z), Rotations.FromEuler(0, 0, 90 - GetAngle(start, end)));
        float length = Vector3.Distance(line.InverseTransformPoint(start), line.InverseTransformPoint(end));
        line.SizeDelta = new Vector2(MathF.Max(length, 1), LineThickness);
    }

    /// <summary>The angle of a line in degrees from straight down, positive to the left.</summary>
    public float GetAngle(Vector3 start, Vector3 end)
    {
        float angle = Vectors.Angle((end - start).WithZ(0), -Vector3.UnitY);
        return end.X <= start.X ? angle : -angle;
    }

    public void OnDragLineBegin(UIDragLinePoint? point, PointerEvent? e)
    {
        if (e == null || !point.IsAlive() || !UIPointer.TryGetWorldPoint(e.Position, Transform, out var pointer) || !m_Stroke.Begin(e))
            return;
        m_CurStaDragLinePoint = point;
        BeginLine(point, pointer);
        m_BeginDragCallBack?.Invoke();
    }

    public void OnDragLine(UIDragLinePoint? point, PointerEvent? e)
    {
        if (e == null || !point.IsAlive() || !m_Stroke.Has(e) || !UIPointer.TryGetWorldPoint(e.Position, Transform, out var pointer))
            return;
        if (m_CurDragLine.OrNull() is { } line)
        {
            UpdateLine(line.rectTrans, line.startPos, pointer);
            if (e.Entered.OrNull()?.GetComponent<UIDragLinePoint>() is { } under && under != line.staDragLinePoint && m_DragLinePoints.Contains(under))
                Enter(line, under, pointer);
        }
        m_DragCallBack?.Invoke(e.Position.X, e.Position.Y);
    }

    public void OnDragLineEnd(UIDragLinePoint? point, PointerEvent? e)
    {
        if (e == null && point != m_CurStaDragLinePoint || !m_Stroke.End(e))
            return;

        // If the drag was cut off because its first point was hidden, it has failed.
        bool isSolved = e != null && IsSolved();
        try
        {
            m_EndDragCallBack?.Invoke(isSolved);
        }
        finally
        {
            // The lines of a solved puzzle stay, and points with lines can't be connected again.
            if (!isSolved)
                ClearDragLines();
            (m_CurStaDragLinePoint, m_CurDragLine) = (null, null);
        }
    }

    private void Enter(UIDragLine line, UIDragLinePoint point, Vector3 pointer)
    {
        bool isNew = point.dragLine == null;
        if (!isNew && !(CanLineFirst && point == m_CurStaDragLinePoint && IsSolved()))
            return;
        UpdateLine(line.rectTrans, line.startPos, point.trans.Position);
        (line.endDragLinePoint, m_CurDragLine) = (point, null);
        if (isNew)
            BeginLine(point, pointer);
    }

    private void BeginLine(UIDragLinePoint point, Vector3 pointer)
    {
        m_CurDragLine = CreateLine(point.trans.Position, pointer);
        if (m_CurDragLine == null)
            return;
        (m_CurDragLine.staDragLinePoint, point.dragLine) = (point, m_CurDragLine);
        m_DragLines.Add(m_CurDragLine);
        m_StartPointCalBack?.Invoke(m_DragLinePoints.IndexOf(point));
    }

    private bool IsSolved() => m_DragLinePoints.TrueForAll(point => !point.IsAlive() || !point.Owner.ActiveSelf
        || m_DragLines.Exists(line => line.IsAlive() && (line.staDragLinePoint == point || line.endDragLinePoint == point)));
}
