using Engine.Rendering;

namespace Client.UI;

/// <summary>Over how many units a mask fades at each of its edges; 1 is a hard edge.</summary>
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
