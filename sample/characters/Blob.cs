using System.Numerics;

namespace Sample.Characters;

/// <summary>A rounded cone between two points, the clay that figures are made of. Neighbours melt into each other.</summary>
/// <param name="Bone">The bone that it hangs on.</param>
/// <param name="Flatness">How wide it is along each axis, 1 for round.</param>
public readonly record struct Blob(string Bone, Vector3 A, Vector3 B, float RadiusA, float RadiusB, Vector3 Flatness)
{
    public Blob(string bone, Vector3 a, Vector3 b, float radiusA, float radiusB) : this(bone, a, b, radiusA, radiusB, Vector3.One)
    {
    }

    /// <summary>Below 0 inside.</summary>
    public float Distance(Vector3 place)
    {
        var along = B - A;
        float length = along.LengthSquared();
        float part = length < 1e-8f ? 0 : Math.Clamp(Vector3.Dot(place - A, along) / length, 0, 1);
        var away = (place - A - along * part) / Flatness;
        return away.Length() - (RadiusA + (RadiusB - RadiusA) * part);
    }

    public float Reach => MathF.Max(RadiusA, RadiusB) * MathF.Max(Flatness.X, MathF.Max(Flatness.Y, Flatness.Z));
}
