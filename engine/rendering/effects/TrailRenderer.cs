using System.Numerics;

namespace Engine.Rendering;

/// <summary>Draws a band along the way that a moving object took. The band fades with time.</summary>
public sealed class TrailRenderer : BandRenderer
{
    [Authored] private float _time = 0.5f;
    [Authored] private float _minDistance = 0.05f;
    private readonly List<(Vector3 Place, double Time)> _way = [];
    private Bounds _box;
    private int _boxVersion;

    public TrailRenderer() : base(startWidth: 0.3f, endWidth: 0, endColor: Color.White.WithAlpha(0)) { }

    /// <summary>After how many seconds a part of the trail disappears.</summary>
    public float Time { get => _time; set => _time = value; }

    /// <summary>How far the object must move, in metres, before the trail gets another point.</summary>
    public float MinDistance { get => _minDistance; set => _minDistance = value; }

    /// <summary>False stops the trail from growing; what was drawn still fades.</summary>
    public bool Emits { get; set; } = true;

    /// <summary>Removes the trail at once, for example when the object jumps to another place.</summary>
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
        _box = new Bounds(place, new Vector3(StartWidth));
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

        double now = Engine.Time.Now;
        if (Emits)
            AddPoint(Transform.Position, 0);
        for (int i = _way.Count - 1; i >= 0; i--)
            AddPoint(_way[i].Place, (float)((now - _way[i].Time) / _time));
        DrawPoints(list, material, closed: false);
    }
}
