using Engine;

namespace Tools.Builder.Text;

/// <summary>
/// Reads curves. A single number is a constant curve. Keys are written as time and value, such as `[[0, 0], [0.5, 1], [1, 0]]`, and are connected by
/// straight lines. A key with four numbers also contains the slopes before and after it. `{ keys: … smooth: true wrap: Loop }` makes the curve smooth
/// or repeats it.
/// </summary>
internal static class CurveText
{
    public static Curve Read(SourceValue value)
    {
        if (value.Text != null)
            return Curve.Constant((float)value.TakeNumber());
        if (value.List != null)
            return ReadKeys(value, smooth: false, CurveWrap.Clamp);

        SourceValue? keys = null;
        bool smooth = false;
        var wrap = CurveWrap.Clamp;
        foreach (var item in value.TakeBlock())
        {
            switch (item.Key)
            {
                case "keys": keys = item.Value; break;
                case "smooth": smooth = FieldText.ReadTruth(item.Value); break;
                case "wrap" when Enum.TryParse(item.Value.Text, ignoreCase: true, out wrap): break;
                default: throw item.Mistake($"a curve has no \"{item.Key}: {item.Value.Text}\"");
            }
        }
        return ReadKeys(keys ?? throw value.Mistake("a curve needs keys"), smooth, wrap);
    }

    private static Curve ReadKeys(SourceValue value, bool smooth, CurveWrap wrap)
    {
        var list = value.List ?? throw value.Mistake("a curve needs a list of keys");
        var keys = new CurveKey[list.Count];
        for (int i = 0; i < keys.Length; i++)
        {
            float[] n = FieldText.ReadNumbers(list[i], list[i].List?.Count == 4 ? 4 : 2);
            keys[i] = n.Length == 4 ? new CurveKey(n[0], n[1], n[2], n[3]) : new CurveKey(n[0], n[1], float.NaN, float.NaN);
            if (i > 0 && keys[i].Time <= keys[i - 1].Time)
                throw list[i].Mistake("the keys of a curve go forward in time");
        }
        return new Curve(WithSlopes(keys, smooth)) { Wrap = wrap };
    }

    private static CurveKey[] WithSlopes(CurveKey[] keys, bool smooth)
    {
        float Slope(int a, int b) => a < 0 || b >= keys.Length ? 0 : (keys[b].Value - keys[a].Value) / (keys[b].Time - keys[a].Time);
        var made = new CurveKey[keys.Length];
        for (int i = 0; i < keys.Length; i++)
        {
            float before = Slope(i - 1, i), after = Slope(i, i + 1);
            if (smooth)
                before = after = Slope(i - 1, i + 1);
            made[i] = float.IsNaN(keys[i].InSlope) ? keys[i] with { InSlope = before, OutSlope = after } : keys[i];
        }
        return made;
    }
}
