/*
 * Has an empty body, so calling it repeatedly changes nothing.
 */
namespace Client.Homeland;

public static partial class Chunk_VoxelRes
{
    public static void Clear() { }
}
