using System.Numerics;

namespace Engine.Animation;

/// <summary>
/// The curves of a clip, arranged for fast playing: the components of a vector are stored together, and curves with keys at the same times share one
/// search. It never changes after it is built, so it can be read on any thread.
/// </summary>
internal sealed class ClipTracks
{
    /// <summary>The lists of key times. Each can be shared by several curves.</summary>
    public required float[][] Grids { get; init; }

    public required TransformTrack[] Transforms { get; init; }

    public required ClipCurve[] Values { get; init; }

    public required float Length { get; init; }

    public static ClipTracks Build(List<ClipCurve> curves)
    {
        var grids = new KeyGrids();
        var ofTransforms = curves.Where(c => c.Component == ClipCurve.Transform).GroupBy(c => c.Path);
        return new ClipTracks
        {
            Transforms = [.. ofTransforms.Select(group => TransformTrack.Build(group.Key, [.. group], grids))],
            Values = [.. curves.Where(c => c.Component != ClipCurve.Transform)],
            Length = curves.Count == 0 ? 0 : curves.Max(c => c.Curve.Duration),
            Grids = grids.ToArray(),
        };
    }

    /// <summary>Finds the position of a time in each list of key times, for use with <see cref="VectorKeys.At"/>.</summary>
    public void Locate(float time, Span<KeyPlace> places)
    {
        for (int i = 0; i < Grids.Length; i++)
            places[i] = KeyPlace.Find(Grids[i], time);
    }
}

/// <summary>Collects the different lists of key times in a clip.</summary>
internal sealed class KeyGrids
{
    private readonly List<float[]> _grids = [];

    public int IndexOf(float[] times)
    {
        int found = _grids.FindIndex(g => g.AsSpan().SequenceEqual(times));
        if (found >= 0)
            return found;
        _grids.Add(times);
        return _grids.Count - 1;
    }

    public float[][] ToArray() => [.. _grids];
}

/// <summary>A point in time between two keys, with the weights for interpolating their values and slopes.</summary>
internal readonly struct KeyPlace(int key, Vector4 weights)
{
    public readonly int Key = key;

    /// <summary>The weights of the first value, the first slope, the second value and the second slope.</summary>
    public readonly Vector4 Weights = weights;

    public static KeyPlace Find(float[] times, float time)
    {
        if (times.Length == 1 || time <= times[0])
            return new KeyPlace(0, Vector4.UnitX);
        if (time >= times[^1])
            return new KeyPlace(times.Length - 2, Vector4.UnitZ);

        int low = 0, high = times.Length - 1;
        while (high - low > 1)
        {
            int middle = (low + high) >>> 1;
            if (times[middle] <= time)
                low = middle;
            else
                high = middle;
        }
        float width = times[high] - times[low];
        float t = (time - times[low]) / width, t2 = t * t, t3 = t2 * t;
        return new KeyPlace(low, new Vector4(2 * t3 - 3 * t2 + 1, (t3 - 2 * t2 + t) * width, -2 * t3 + 3 * t2, (t3 - t2) * width));
    }
}
