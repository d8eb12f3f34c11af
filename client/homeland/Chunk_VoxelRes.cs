namespace Client.Homeland;

/// <summary>The materials of the homeland's blocks.</summary>
[Pending("homeland")]
public static partial class Chunk_VoxelRes
{
    public static void Init() { }
}
