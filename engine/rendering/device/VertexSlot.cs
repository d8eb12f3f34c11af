namespace Engine.Rendering;

/// <summary>Where each part of a vertex arrives in every shader.</summary>
internal static class VertexSlot
{
    public const uint Position = 0;
    public const uint Normal = 1;
    public const uint Tangent = 2;
    public const uint Color = 3;
    public const uint Uv = 4;
    public const uint Uv2 = 5;
    public const uint BoneIndices = 6;
    public const uint BoneWeights = 7;

    /// <summary>Three rows of the place in the world, then numbers of the single object.</summary>
    public const uint Instance = 8;
}
