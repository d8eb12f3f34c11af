using System.Numerics;

namespace Engine.Rendering;

/// <summary>A band along points that code or content sets.</summary>
public sealed class LineRenderer : Renderer
{
    [Authored] private List<Vector3> _points = [];
    [Authored] private float _startWidth = 0.1f;
    [Authored] private float _endWidth = 0.1f;
    [Authored] private Color _startColor = Color.White;
    [Authored] private Color _endColor = Color.White;
    [Authored] private bool _closed;
    [Authored] private bool _inWorld = true;
    private readonly List<Ribbon.Point> _drawn = [];
    private int _version;

    public LineRenderer() => Shadows = ShadowCasting.Off;

    public float StartWidth { get => _startWidth; set => _startWidth = value; }
    public float EndWidth { get => _endWidth; set => _endWidth = value; }
    public Color StartColor { get => _startColor; set => _startColor = value; }
    public Color EndColor { get => _endColor; set => _endColor = value; }
    public bool Closed { get => _closed; set => _closed = value; }

    /// <summary>The points are places in the world; otherwise they move with the object.</summary>
    public bool InWorld { get => _inWorld; set => _inWorld = value; }

    /// <summary>How many points there are; new ones start at the origin.</summary>
    public int PointCount
    {
        get => _points.Count;
        set
        {
            while (_points.Count > value)
                _points.RemoveAt(_points.Count - 1);
            while (_points.Count < value)
                _points.Add(default);
            _version++;
        }
    }

    public Vector3 GetPoint(int index) => _points[index];

    public void SetPoint(int index, Vector3 point)
    {
        _points[index] = point;
        _version++;
    }

    public void SetPoints(ReadOnlySpan<Vector3> points)
    {
        _points.Clear();
        _points.AddRange(points);
        _version++;
    }

    private protected override int BoundsVersion => HashCode.Combine(_version, _inWorld ? 0 : Transform.Version);

    private protected override Bounds FindWorldBounds()
    {
        if (_points.Count == 0)
            return new Bounds(Transform.Position, Vector3.Zero);
        var box = new Bounds(_points[0], Vector3.Zero);
        foreach (var point in _points)
            box = box.With(point);
        box.Extents += new Vector3(MathF.Max(_startWidth, _endWidth));
        return _inWorld ? box : box.Transformed(Transform.LocalToWorld);
    }

    internal override void Collect(DrawList list)
    {
        if (DrawnMaterial(0) is not { } material)
            return;

        _drawn.Clear();
        var place = _inWorld ? Matrix4x4.Identity : Transform.LocalToWorld;
        for (int i = 0; i < _points.Count; i++)
        {
            float along = _points.Count > 1 ? i / (_points.Count - 1f) : 0;
            _drawn.Add(new Ribbon.Point
            {
                Place = Vector3.Transform(_points[i], place),
                Width = _startWidth + (_endWidth - _startWidth) * along,
                Color = (Color32)Color.Lerp(_startColor, _endColor, along)
            });
        }

        if (!Ribbon.Write(_drawn, _closed, list, out int first, out int count))
            return;
        ref DrawItem item = ref list.Add(list.FrameMesh, material);
        item.FirstIndex = first;
        item.IndexCount = count;
        item.Distance = Vector3.Distance(list.Eye, WorldBounds.Center);
        Describe(ref item, 0);
    }
}
