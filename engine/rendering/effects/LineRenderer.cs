/*
 * Keeps a list of points and, for each draw list, passes them as world places to the base class,
 * which builds the band. The bounds are found separately from the same points, with a version
 * number that tells when they are out of date.
 */
using System.Numerics;

namespace Engine.Rendering;

/// <summary>Draws a band along points that code or content sets.</summary>
public sealed class LineRenderer : BandRenderer
{
    [Authored] private List<Vector3> _points = [];
    [Authored] private bool _closed;
    [Authored] private bool _inWorld = true;
    private int _version;

    public LineRenderer() : base(startWidth: 0.1f, endWidth: 0.1f, endColor: Color.White) { }

    public bool Closed { get => _closed; set => _closed = value; }

    /// <summary>True when the points are places in the world; false when they are relative to the object and move with it.</summary>
    public bool InWorld { get => _inWorld; set => _inWorld = value; }

    public void SetPoints(ReadOnlySpan<Vector3> points)
    {
        _points.Clear();
        _points.AddRange(points);
        _version++;
    }

    /// <summary>
    /// Points in the world don't depend on the object, so its movement then leaves the version
    /// alone.
    /// </summary>
    private protected override int BoundsVersion => HashCode.Combine(_version, _inWorld ? 0 : Transform.Version);

    private protected override Bounds FindWorldBounds()
    {
        // Without points there is no first one to start the box from.
        if (_points.Count == 0)
            return new Bounds(Transform.Position, Vector3.Zero);
        var box = new Bounds(_points[0], Vector3.Zero);
        foreach (var point in _points)
            box = box.With(point);
        // Makes room for the band's width, which reaches half of it to each side of the line.
        box.Extents += new Vector3(MathF.Max(StartWidth, EndWidth));
        return _inWorld ? box : box.Transformed(Transform.LocalToWorld);
    }

    internal override void Collect(DrawList list)
    {
        // Leaves before any point is added, so that none remain in the base class.
        if (DrawnMaterial(0) is not { } material)
            return;

        var place = _inWorld ? Matrix4x4.Identity : Transform.LocalToWorld;
        // Width and colour follow the point's number, not the distance: the third of five points
        // gets 2 / 4 = 0.5. A single point gets 0 to avoid dividing by zero.
        for (int i = 0; i < _points.Count; i++)
            AddPoint(Vector3.Transform(_points[i], place), _points.Count > 1 ? i / (_points.Count - 1f) : 0);
        DrawPoints(list, material, _closed);
    }
}
