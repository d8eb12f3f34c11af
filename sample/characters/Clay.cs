using System.Numerics;

namespace Sample.Characters;

/// <summary>Blobs that make one piece: a head, a coat, a pair of boots.</summary>
public sealed class Clay(float softness)
{
    public List<Blob> Blobs { get; init; } = [];

    /// <summary>Metres by which the piece is thicker than its blobs.</summary>
    public float Swell { get; init; }

    /// <summary>Cuts the piece off where this is above 0.</summary>
    public Func<Vector3, float>? Cut { get; init; }

    /// <summary>Below 0 inside.</summary>
    public float Distance(Vector3 place)
    {
        float distance = float.MaxValue;
        foreach (var blob in Blobs)
            distance = Melt(distance, blob.Distance(place));
        distance -= Swell;
        return Cut == null ? distance : MathF.Max(distance, Cut(place));
    }

    private float Melt(float a, float b)
    {
        float near = MathF.Max(softness - MathF.Abs(a - b), 0) / softness;
        return MathF.Min(a, b) - near * near * softness / 4;
    }

    /// <summary>The direction in which the surface faces.</summary>
    public Vector3 NormalAt(Vector3 place)
    {
        const float Step = 0.004f;
        return Vector3.Normalize(new Vector3(
            Distance(place + Vector3.UnitX * Step) - Distance(place - Vector3.UnitX * Step),
            Distance(place + Vector3.UnitY * Step) - Distance(place - Vector3.UnitY * Step),
            Distance(place + Vector3.UnitZ * Step) - Distance(place - Vector3.UnitZ * Step)) + new Vector3(0, 1e-9f, 0));
    }
}
