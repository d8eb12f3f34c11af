using System.Numerics;

namespace Engine.Rendering;

/// <summary>Leaves a band behind a moving object that fades with time.</summary>
public sealed class TrailRenderer : Renderer
{
    [Authored] private float _time = 0.5f;
    [Authored] private float _startWidth = 0.3f;
    [Authored] private float _endWidth;
    [Authored] private Color _startColor = Color.White;
    [Authored] private Color _endColor = new(1, 1, 1, 0);
    [Authored] private float _minDistance = 0.05f;
    private readonly List<(Vector3 Place, double Time)> _way = [];
    private readonly List<Ribbon.Point> _points = [];
    private Bounds _box;
    private int _boxVersion;

    public TrailRenderer() => Shadows = ShadowCasting.Off;

    /// <summary>Seconds until a place that was passed is forgotten.</summary>
    public float Time { get => _time; set => _time = value; }
    public float StartWidth { get => _startWidth; set => _startWidth = value; }
    public float EndWidth { get => _endWidth; set => _endWidth = value; }
    public Color StartColor { get => _startColor; set => _startColor = value; }
    public Color EndColor { get => _endColor; set => _endColor = value; }

    /// <summary>Metres between two remembered places.</summary>
    public float MinDistance { get => _minDistance; set => _minDistance = value; }

    /// <summary>Whether the object leaves new places behind.</summary>
    public bool Emits { get; set; } = true;

    /// <summary>Forgets the way, as after a jump to another place.</summary>
    public void Clear() => _way.Clear();

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        _way.Clear();
    }

    protected internal override void OnLateUpdate()
    {
        double now = Engine.Time.Now;
        int old = 0;
        while (old < _way.Count && now - _way[old].Time > _time)
            old++;
        _way.RemoveRange(0, old);

        var place = Transform.Position;
        if (Emits && (_way.Count == 0 || Vector3.Distance(_way[^1].Place, place) >= _minDistance))
            _way.Add((place, now));
        _box = new Bounds(place, new Vector3(_startWidth));
        foreach (var (passed, _) in _way)
            _box = _box.With(passed);
        _boxVersion++;
    }

    private protected override int BoundsVersion => _boxVersion;

    private protected override Bounds FindWorldBounds() => _box;

    internal override void Collect(DrawList list)
    {
        if (_way.Count == 0 || DrawnMaterial(0) is not { } material)
            return;

        _points.Clear();
        double now = Engine.Time.Now;
        if (Emits)
            _points.Add(PointAt(Transform.Position, 0));
        for (int i = _way.Count - 1; i >= 0; i--)
            _points.Add(PointAt(_way[i].Place, (float)((now - _way[i].Time) / _time)));
        if (!Ribbon.Write(_points, closed: false, list, out int first, out int count))
            return;

        ref DrawItem item = ref list.Add(list.FrameMesh, material);
        item.FirstIndex = first;
        item.IndexCount = count;
        item.Distance = Vector3.Distance(list.Eye, _box.Center);
        Describe(ref item, 0);
    }

    private Ribbon.Point PointAt(Vector3 place, float age) => new()
    {
        Place = place,
        Width = _startWidth + (_endWidth - _startWidth) * age,
        Color = (Color32)Color.Lerp(_startColor, _endColor, age)
    };
}
