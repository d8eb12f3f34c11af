using Engine.Rendering;

namespace Client.UI;

/// <summary>The width over which a mask fades out at each edge, in interface units. A width of 1 is a hard edge.</summary>
public readonly record struct SoftEdges(float Left, float Right, float Top, float Bottom)
{
    public const float Hard = 1;
    public const float Tolerance = 0.01f;

    public bool IsCloseTo(SoftEdges other) =>
        MathF.Abs(Left - other.Left) <= Tolerance && MathF.Abs(Right - other.Right) <= Tolerance
        && MathF.Abs(Top - other.Top) <= Tolerance && MathF.Abs(Bottom - other.Bottom) <= Tolerance;

    public void ApplyTo(Material material)
    {
        material.SetFloat("_SoftClipL", Left);
        material.SetFloat("_SoftClipR", Right);
        material.SetFloat("_SoftClipT", Top);
        material.SetFloat("_SoftClipB", Bottom);
    }
}
