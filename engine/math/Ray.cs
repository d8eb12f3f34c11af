using System.Numerics;

namespace Engine;

/// <summary>A ray, given by its origin and a direction of length 1.</summary>
public record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public readonly Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>
    /// True when the ray hits the plane through a point, from either side. False, with a negative distance, for a plane behind the origin.
    /// </summary>
    public readonly bool HitsPlane(Vector3 point, Vector3 normal, out float distance)
    {
        float towards = Vector3.Dot(Direction, normal);
        bool isParallel = MathF.Abs(towards) < 1e-6f;
        distance = isParallel ? 0 : Vector3.Dot(point - Origin, normal) / towards;
        return !isParallel && distance >= 0;
    }
}
