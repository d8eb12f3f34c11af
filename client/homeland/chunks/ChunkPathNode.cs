using System.Numerics;

namespace Client.Homeland;

/// <summary>A cell that the path search has reached.</summary>
public sealed class ChunkPathNode(Vector3 position)
{
    /// <summary>The top of a block is often measured a hair too low, which would be inside the block.</summary>
    private const float Hair = 0.01f;

    public readonly Vector3 position = position;
    public readonly Zk_Voxel_Int3 cell = Zk_Voxel_Int3.Of(position + Vector3.UnitY * Hair);
    public ChunkPathNode? parent;

    /// <summary>The cost so far, and the estimate of the rest.</summary>
    public int g, h;

    /// <summary>The direction of the step that led here, from 1 to 8; 0 at the start.</summary>
    public int dir;
}
