/*
 * Answers the local player's queries as for a world without blocks: no chunk, no aiming point and
 * no path, while GetHeight hands back the y it was given.
 */
using System.Numerics;

namespace Client.Homeland;

// What the local player needs of it.
public partial class ChunkManager
{
    [Pending("homeland")] public bool has_chunk => false;
    [Pending("homeland")] public float GetHeight(int x, int z, float y) => y;
    [Pending("homeland")] public bool IsLookAimingPoint() => false;
    [Pending("homeland")] public bool FindPath(Vector3 beginPos, Vector3 endPos, List<Vector3> path) => false;
}
