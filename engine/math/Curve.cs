namespace Engine;

/// <summary>A point of a curve, with the slopes before and after it. With an infinite slope, the value doesn't change until the next key.</summary>
public record struct CurveKey(float Time, float Value, float InSlope = 0, float OutSlope = 0);

public enum CurveWrap
{
    /// <summary>Before the first and after the last key, the curve has their values.</summary>
    Clamp,
    Loop,
    PingPong,
}

/// <summary>A smooth curve through keys (a cubic Hermite spline). It never changes after it is created, so it can be shared.</summary>
public sealed class Curve
{
    private readonly CurveKey[] _keys;

    public Curve(params ReadOnlySpan<CurveKey> keys)
    {
        _keys = keys.ToArray();
        Array.Sort(_keys, static (a, b) => a.Time.CompareTo(b.Time));
    }

    public CurveWrap Wrap { get; init; }

    public ReadOnlySpan<CurveKey> Keys => _keys;

    public float Duration => _keys.Length == 0 ? 0 : _keys[^1].Time;

    public static Curve Constant(float value) => new(new CurveKey(0, value));

    /// <summary>A straight line between two points.</summary>
    public static Curve Linear(float fromTime, float from, float toTime, float to)
    {
        float slope = toTime == fromTime ? 0 : (to - from) / (toTime - fromTime);
        return new Curve(new CurveKey(fromTime, from, slope, slope), new CurveKey(toTime, to, slope, slope));
    }

    /// <summary>A curve that starts and ends horizontally.</summary>
    public static Curve EaseInOut(float fromTime = 0, float from = 0, float toTime = 1, float to = 1)
        => new(new CurveKey(fromTime, from), new CurveKey(toTime, to));

    /// <summary>
    /// A smooth curve through points, which must be sorted by time. At the highest and lowest points it is horizontal, so it never goes beyond them.
    /// </summary>
    public static Curve Through(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        for (int i = 0; i < points.Length; i++)
        {
            var before = points[Math.Max(i - 1, 0)];
            var after = points[Math.Min(i + 1, points.Length - 1)];
            float rise = (points[i].Value - before.Value) * (after.Value - points[i].Value);
            bool turns = i > 0 && i < points.Length - 1 && rise <= 0;
            float slope = turns || after.Time <= before.Time ? 0 : (after.Value - before.Value) / (after.Time - before.Time);
            keys[i] = new CurveKey(points[i].Time, points[i].Value, slope, slope);
        }
        return new Curve(keys);
    }

    public float Evaluate(float time)
    {
        if (_keys.Length == 0)
            return 0;
        time = Wrapped(time);
        if (time <= _keys[0].Time)
            return _keys[0].Value;
        if (time >= _keys[^1].Time)
            return _keys[^1].Value;

        int low = KeyBefore(time);
        return Between(_keys[low], _keys[low + 1], time);
    }

    private int KeyBefore(float time)
    {
        int low = 0, high = _keys.Length - 1;
        while (high - low > 1)
        {
            int middle = (low + high) / 2;
            if (_keys[middle].Time <= time)
                low = middle;
            else
                high = middle;
        }
        return low;
    }

    /// <summary>
    /// Returns a key that could be inserted at this time without changing the curve. Before the first and after the last key, the value is constant.
    /// </summary>
    public CurveKey KeyAt(float time)
    {
        if (_keys.Length == 0)
            return new CurveKey(time, 0);
        if (time < _keys[0].Time || _keys.Length == 1)
            return new CurveKey(time, _keys[0].Value);
        if (time > _keys[^1].Time)
            return new CurveKey(time, _keys[^1].Value);

        int at = KeyBefore(time);
        var (a, b) = (_keys[at], _keys[at + 1]);
        if (time == a.Time)
            return at == 0 ? a with { InSlope = 0 } : a;
        if (time == b.Time)
            return at + 1 == _keys.Length - 1 ? b with { OutSlope = 0 } : b;
        float slope = SlopeBetween(a, b, time);
        return new CurveKey(time, Between(a, b, time), slope, slope);
    }

    private static float SlopeBetween(in CurveKey a, in CurveKey b, float time)
    {
        if (float.IsInfinity(a.OutSlope) || float.IsInfinity(b.InSlope))
            return float.PositiveInfinity;
        float width = b.Time - a.Time, t = (time - a.Time) / width;
        return 6 * (t * t - t) * (a.Value - b.Value) / width
            + (3 * t * t - 4 * t + 1) * a.OutSlope
            + (3 * t * t - 2 * t) * b.InSlope;
    }

    private float Wrapped(float time)
    {
        float start = _keys[0].Time, length = _keys[^1].Time - start;
        if (Wrap == CurveWrap.Clamp || length <= 0)
            return time;
        float at = (time - start) / length;
        float whole = MathF.Floor(at);
        float part = at - whole;
        bool backwards = Wrap == CurveWrap.PingPong && ((long)whole & 1) != 0;
        return start + (backwards ? 1 - part : part) * length;
    }

    private static float Between(in CurveKey a, in CurveKey b, float time)
    {
        float width = b.Time - a.Time;
        if (width <= 0)
            return b.Value;
        if (float.IsInfinity(a.OutSlope) || float.IsInfinity(b.InSlope))
            return a.Value;

        float t = (time - a.Time) / width, t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.Value
            + (t3 - 2 * t2 + t) * width * a.OutSlope
            + (-2 * t3 + 3 * t2) * b.Value
            + (t3 - t2) * width * b.InSlope;
    }
}
