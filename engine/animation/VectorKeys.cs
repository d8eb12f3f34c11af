using System.Numerics;

namespace Engine.Animation;

/// <summary>The keys of up to four numbers that belong together, such as the components of a rotation.</summary>
internal sealed class VectorKeys
{
    // Three entries for each key: its value, the slope before it and the slope after it.
    private readonly Vector4[] _keys;
    private readonly bool _holds;

    private VectorKeys(int grid, Vector4[] keys)
    {
        Grid = grid;
        _keys = keys;
        foreach (var key in keys)
            _holds |= !float.IsFinite(key.X + key.Y + key.Z + key.W);
    }

    /// <summary>The index of the clip's list of key times that these keys use.</summary>
    public int Grid { get; }

    public Vector4 At(in KeyPlace place)
    {
        var keys = _keys.AsSpan(place.Key * 3);
        if (keys.Length < 6)
            return keys[0];
        if (_holds)
            return WithHolds(keys, place.Weights);
        var w = place.Weights;
        return keys[0] * w.X + keys[2] * w.Y + keys[3] * w.Z + keys[4] * w.W;
    }

    // With an infinite slope, the value doesn't change until the next key is reached.
    private static Vector4 WithHolds(ReadOnlySpan<Vector4> keys, Vector4 w)
    {
        var result = Vector4.Zero;
        for (int i = 0; i < 4; i++)
        {
            bool holds = !float.IsFinite(keys[2][i]) || !float.IsFinite(keys[4][i]);
            result[i] = holds
                ? w.Z == 1 ? keys[3][i] : keys[0][i]
                : keys[0][i] * w.X + keys[2][i] * w.Y + keys[3][i] * w.Z + keys[4][i] * w.W;
        }
        return result;
    }

    /// <summary>
    /// Combines several curves. Where only some of them have a key, the others get an additional key that doesn't change their shape.
    /// </summary>
    /// <param name="parts">Four curves. For a missing one, the value in <paramref name="missing"/> is used.</param>
    public static VectorKeys Join(ReadOnlySpan<Curve?> parts, Vector4 missing, bool isRotation, KeyGrids grids)
    {
        float[] times = TimesOf(parts);
        var keys = new Vector4[times.Length * 3];
        for (int part = 0; part < 4; part++)
        {
            var curve = parts[part] ?? Curve.Constant(missing[part]);
            for (int i = 0; i < times.Length; i++)
            {
                var key = curve.KeyAt(times[i]);
                keys[i * 3][part] = key.Value;
                keys[i * 3 + 1][part] = key.InSlope;
                keys[i * 3 + 2][part] = key.OutSlope;
            }
        }
        if (isRotation)
            TakeShortWays(times, keys);
        return new VectorKeys(grids.IndexOf(times), keys);
    }

    private static float[] TimesOf(ReadOnlySpan<Curve?> parts)
    {
        var times = new SortedSet<float>();
        foreach (var curve in parts)
            if (curve != null)
                foreach (var key in curve.Keys)
                    times.Add(key.Time);
        return times.Count == 0 ? [0] : [.. times];
    }

    // A quaternion and its negative are the same rotation. Neighbouring keys get the same sign, and where the sign was changed, the slope between the
    // two keys becomes a straight line.
    private static void TakeShortWays(float[] times, Vector4[] keys)
    {
        bool wasTurned = false;
        for (int i = 1; i < times.Length; i++)
        {
            var before = keys[i * 3 - 3];
            bool turn = Vector4.Dot(before, keys[i * 3]) < 0;
            if (turn)
                for (int part = 0; part < 3; part++)
                    keys[i * 3 + part] = -keys[i * 3 + part];
            if (turn != wasTurned)
                keys[i * 3 - 1] = keys[i * 3 + 1] = (keys[i * 3] - before) / (times[i] - times[i - 1]);
            wasTurned = turn;
        }
    }
}
