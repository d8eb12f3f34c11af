using System.Numerics;

namespace Engine;

/// <summary>A half line from a place along a unit direction.</summary>
public record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public readonly Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Whether it meets the plane through a point, from either side. The distance is negative for a plane behind the origin.</summary>
    public readonly bool HitsPlane(Vector3 point, Vector3 normal, out float distance)
    {
        float towards = Vector3.Dot(Direction, normal);
        bool isParallel = MathF.Abs(towards) < 1e-6f;
        distance = isParallel ? 0 : Vector3.Dot(point - Origin, normal) / towards;
        return !isParallel && distance >= 0;
    }
}
