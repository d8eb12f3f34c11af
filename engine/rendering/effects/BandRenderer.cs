/*
 * Turns a line of points into a strip of quads in the frame mesh that a draw list shares between
 * its items. A subclass calls AddPoint for each point in order and then DrawPoints, which writes
 * the vertices, adds one draw item and empties the list. The strip depends on the position of the
 * eye, so it is written anew for each draw list.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>Base of the renderers that draw a flat band along a line of points. The band always turns its flat side to the camera.</summary>
public abstract class BandRenderer : Renderer
{
    [Authored] private float _startWidth;
    [Authored] private float _endWidth;
    [Authored] private Color _startColor = Color.White;
    [Authored] private Color _endColor;
    private readonly List<Point> _points = [];

    private protected BandRenderer(float startWidth, float endWidth, Color endColor)
    {
        _startWidth = startWidth;
        _endWidth = endWidth;
        _endColor = endColor;
        Shadows = ShadowCasting.Off;
    }

    private struct Point
    {
        public Vector3 Place;
        public float Width;
        public Color32 Color;
    }

    public float StartWidth { get => _startWidth; set => _startWidth = value; }
    public float EndWidth { get => _endWidth; set => _endWidth = value; }
    public Color StartColor { get => _startColor; set => _startColor = value; }
    public Color EndColor { get => _endColor; set => _endColor = value; }

    /// <param name="along">Where the point lies on the band, from 0 (start) to 1 (end). This determines its width and colour.</param>
    private protected void AddPoint(Vector3 place, float along) => _points.Add(new Point
    {
        Place = place,
        Width = _startWidth + (_endWidth - _startWidth) * along,
        Color = (Color32)Color.Lerp(_startColor, _endColor, along),
    });

    /// <summary>Draws the band along the points added since the last call, then clears them.</summary>
    private protected void DrawPoints(DrawList list, Material material, bool closed)
    {
        // One point has no direction, and an open band of one would divide by zero parts.
        if (_points.Count > 1)
        {
            // The mesh may already hold other indices, so the item covers only those added from
            // here on.
            int first = list.FrameMesh.IndexCount;
            WriteBand(list, closed);
            ref DrawItem item = ref list.Add(list.FrameMesh, material);
            item.FirstIndex = first;
            item.IndexCount = list.FrameMesh.IndexCount - first;
            item.Distance = Vector3.Distance(list.Eye, WorldBounds.Center);
            Describe(ref item, 0);
        }
        // Also needed when nothing was drawn, or a single leftover point would join the next band.
        _points.Clear();
    }

    private void WriteBand(DrawList list, bool closed)
    {
        var line = CollectionsMarshal.AsSpan(_points);
        // A closed band has one more part, from the last point to the first. Four points give 4
        // parts and 10 vertices when closed, but 3 parts and 8 vertices when open.
        int parts = closed ? line.Length : line.Length - 1;
        var vertices = list.FrameMesh.AddVertices((parts + 1) * 2, out int first);
        float length = 0;
        for (int i = 0; i <= parts; i++)
        {
            // In a closed band the last round returns to point 0. It gets vertices of its own,
            // because there the texture position must be 1 and not 0.
            var point = line[i % line.Length];
            // At the ends of an open band the point stands in for its missing neighbour.
            var before = line[i > 0 ? i - 1 : closed ? line.Length - 1 : 0].Place;
            var after = line[i < line.Length - 1 ? i + 1 : closed ? (i + 1) % line.Length : i].Place;
            // At right angles to both the line and the view, which turns the flat side to the
            // camera.
            var side = Vector3.Cross(after - before, point.Place - list.Eye).Normalized() * (point.Width * 0.5f);
            // In a closed band, the point before the first is the last one, whose distance doesn't
            // count yet.
            if (i > 0)
                length += Vector3.Distance(before, point.Place);
            float along = i / (float)parts;
            vertices[i * 2] = new DrawVertex(point.Place - side, point.Color, new Vector4(along, 0, length, 0), default);
            vertices[i * 2 + 1] = new DrawVertex(point.Place + side, point.Color, new Vector4(along, 1, length, 0), default);
        }
        // Neighbouring parts share two vertices. The corners go around the quad, so +3 comes
        // before +2.
        for (int corner = first; corner < first + parts * 2; corner += 2)
            list.FrameMesh.AddQuad(corner, corner + 1, corner + 3, corner + 2);
    }
}
