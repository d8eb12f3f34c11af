/*
 * Answers false on every call, so callers never wait here.
 */
namespace Client.Homeland;

public static partial class ChunkManager
{
    public static bool IsLoading() => false;
}
