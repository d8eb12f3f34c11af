using System.Numerics;

namespace Engine;

/// <summary>A half line from a place along a unit direction.</summary>
public record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public readonly Vector3 At(float distance) => Origin + Direction * distance;
}
