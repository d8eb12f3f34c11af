namespace Client.Homeland;

/// <summary>The size of a chunk, and the two block values that are no block type.</summary>
public static class ChunkConst
{
    public const int ChunkWidth = 16;
    public const int ChunkHeight = 64;
    public const int ChunkBytes = ChunkWidth * ChunkHeight * ChunkWidth;
    public const byte VoxelInvalid = 0;

    /// <summary>A cell that a placed object takes: filled, but never drawn.</summary>
    public const byte VoxelObject = 255;

    public static bool IsDrawn(byte block) => block is not (VoxelInvalid or VoxelObject);

    /// <summary>Where a block stands in the payload of its chunk.</summary>
    public static int ByteOf(int lx, int ly, int lz) => (lz * ChunkWidth + lx) * ChunkHeight + ly;

    /// <summary>How many chunks cover a length of blocks.</summary>
    public static int ChunksFor(int blocks) => (blocks + ChunkWidth - 1) / ChunkWidth;
}
