namespace Engine.Rendering;

/// <summary>The number of each vertex attribute, the same in every shader.</summary>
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

    /// <summary>The first of five attributes per drawn object: see <see cref="InstanceData"/>.</summary>
    public const uint Instance = 8;
}
