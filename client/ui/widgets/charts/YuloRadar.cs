/*
 * PositionOf turns an index into a corner, and the area, the outline and the separate marks
 * graphic all take their places from it. The setters store a changed value and mark the chart
 * dirty; SetAllDirty passes this on to the marks. OnPopulateMesh then writes the area first and
 * the outline edges after it. OnUpdate creates or removes the marks graphic as m_PointSprite comes
 * and goes.
 */
using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// A radar chart. Its points are arranged clockwise from the top; the ratio of each sets its distance from the middle. Area, outline and point marks
/// can be shown.
/// </summary>
public sealed class YuloRadar : MaskableGraphic
{
    [Authored] private int m_PointCount = 5;
    [Authored] private float m_Radius = 100;

    /// <summary>The distance of each point from the middle, from 0 to 1. Points without an entry are at 1.</summary>
    [Authored] private float[]? m_RatioArray = [1, 1, 1, 1, 1];
    [Authored] private bool m_ShowArea = true;
    [Authored] private bool m_ShowLine;
    [Authored] private Color m_LineColorInSide = Color.White;
    [Authored] private Color m_LineColorOutSide = Color.White;
    [Authored] private int m_LineWidth = 2;

    /// <summary>Adds a soft border of one unit to both sides of the outline.</summary>
    [Authored] private bool m_LineAnti = true;
    [Authored] public Sprite? m_PointSprite;
    [Authored] public Vector2 m_PointSize = new(20);

    /// <summary>Authored, so that a copied chart refers to its own copy of the marks.</summary>
    [Authored] private YuloRadar_Point? m_RadarPoint;

    public int PointCount => m_PointCount;

    public Vector2 PositionOf(int index)
    {
        // With 5 points the step is 72 degrees: index 0 gives (0, 1), straight up, and index 1
        // gives about (0.95, 0.31), to the right of it.
        var (sin, cos) = MathF.SinCos(MathF.Tau / m_PointCount * index);
        return new Vector2(sin, cos) * m_Radius * (index < m_RatioArray?.Length ? m_RatioArray[index] : 1);
    }

    public void SetRadius(float radius) => Change(ref m_Radius, MathF.Max(radius, 0));

    public void SetInsideLineColor(Color c) => Change(ref m_LineColorInSide, c);

    public void SetOutsideLineColor(Color c) => Change(ref m_LineColorOutSide, c);

    public void SetShowLine(bool show) => Change(ref m_ShowLine, show);

    public void SetShowArea(bool show) => Change(ref m_ShowArea, show);

    /// <summary>The array may be shorter than the number of points; it is extended first.</summary>
    public void SetRatio(int index, float ratio)
    {
        m_RatioArray ??= [];
        int known = m_RatioArray.Length;
        if (known < m_PointCount)
        {
            Array.Resize(ref m_RatioArray, m_PointCount);
            // Array.Resize leaves new entries at 0, which would pull those points to the middle,
            // so they get 1, the value that PositionOf assumes for a missing entry.
            m_RatioArray.AsSpan(known).Fill(1);
        }
        if (index >= 0 && index < m_RatioArray.Length)
            Change(ref m_RatioArray[index], Math.Clamp(ratio, 0, 1));
    }

    public void SetRatio(float[]? ratioArray)
    {
        // Keeps the caller's array itself, without clamping; a later SetRatio for one point writes
        // into that same array if it is long enough.
        m_RatioArray = ratioArray;
        SetAllDirty();
    }

    public override void SetAllDirty()
    {
        base.SetAllDirty();
        m_RadarPoint.OrNull()?.SetAllDirty();
    }

    protected override void OnUpdate()
    {
        if (!m_PointSprite.IsAlive())
        {
            m_RadarPoint.OrNull()?.Owner.Destroy();
            m_RadarPoint = null;
        }
        else if (!m_RadarPoint.IsAlive())
        {
            m_RadarPoint = YuloTools.AddChild<YuloRadar_Point>(Owner, "points");
            m_RadarPoint.RectTransform.SizeDelta = Vector2.Zero;
            m_RadarPoint.Transform.LocalPosition = Vector3.Zero;
            m_RadarPoint.InitRadar(this);
        }
    }

    protected override void OnPopulateMesh(VertexBuffer buffer)
    {
        if (m_ShowArea)
            AddArea(buffer);
        for (int i = 0; m_ShowLine && i < m_PointCount; i++)
            AddEdge(buffer, PositionOf(i), PositionOf((i + 1) % m_PointCount));
    }

    private static void AddVertex(VertexBuffer buffer, Vector2 place, Color color) => buffer.Add(new Vector3(place, 0), (Color32)color, Vector2.Zero);

    private void AddArea(VertexBuffer buffer)
    {
        for (int i = 0; i < m_PointCount; i++)
            AddVertex(buffer, PositionOf(i), Color);
        // The middle gets index m_PointCount, right after the corners. These indices count from 0,
        // so the area must come first in the buffer. With 5 points the fan runs from (0, 1, 5) to
        // (4, 0, 5).
        AddVertex(buffer, Vector2.Zero, Color);
        for (int i = 0; i < m_PointCount; i++)
            buffer.AddTriangle(i, (i + 1) % m_PointCount, m_PointCount);
    }

    private void AddEdge(VertexBuffer buffer, Vector2 start, Vector2 end)
    {
        // Clockwise order makes this normal point away from the middle: for an edge from (0, 1) to
        // (1, 0) it is (1, 1) before normalising.
        var outwards = new Vector2(start.Y - end.Y, end.X - start.X).Normalized();
        int k = buffer.Count;
        AddBand(m_LineWidth / 2f, m_LineColorInSide, m_LineColorOutSide);
        buffer.AddTriangle(k, k + 1, k + 2);
        buffer.AddTriangle(k + 1, k + 3, k + 2);
        if (!m_LineAnti)
            return;

        // The wider band adds vertices k + 4 to k + 7, joined to the line's own four. With a width
        // of 2 the line reaches 1 unit to each side and the border 2, blending into the chart's
        // colour inside and to transparent outside.
        AddBand(m_LineWidth / 2f + 1, Color, m_LineColorOutSide.WithAlpha(0));
        buffer.AddTriangle(k, k + 2, k + 6);
        buffer.AddTriangle(k, k + 6, k + 4);
        buffer.AddTriangle(k + 1, k + 7, k + 3);
        buffer.AddTriangle(k + 1, k + 5, k + 7);

        void AddBand(float reach, Color inside, Color outside)
        {
            AddVertex(buffer, start - outwards * reach, inside);
            AddVertex(buffer, start + outwards * reach, outside);
            AddVertex(buffer, end - outwards * reach, inside);
            AddVertex(buffer, end + outwards * reach, outside);
        }
    }

    private void Change<T>(ref T setting, T value) where T : IEquatable<T>
    {
        if (setting.Equals(value))
            return;
        setting = value;
        SetAllDirty();
    }
}
