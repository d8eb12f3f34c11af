using System.Numerics;

namespace Client.Movement;

// What the local player needs of it.
public partial class NavMeshManager
{
    [Pending("movement")]
    public bool GetBlockNearbyPos(Vector3 sourcePosition, Vector3 targetPosition, int mask, out Vector3 nearbyPos)
    {
        nearbyPos = sourcePosition;
        return false;
    }
}
