using System.Numerics;

namespace Client.Homeland;

/// <summary>A cell that the path search has reached.</summary>
public sealed class ChunkPathNode(Vector3 position)
{
    public readonly Vector3 position = position;
    public readonly Zk_Voxel_Int3 cell = Zk_Voxel_Int3.Of(position);
    public ChunkPathNode? parent;

    /// <summary>The cost so far, and the estimate of the rest.</summary>
    public int g, h;

    /// <summary>The direction of the step that led here, from 1 to 8; 0 at the start.</summary>
    public int dir;
}
