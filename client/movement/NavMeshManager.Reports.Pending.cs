using System.Numerics;

namespace Client.Movement;

// What fight reports need of it.
public partial class NavMeshManager
{
    [Pending("movement")] public bool GetNearbyPassablePosition(out Vector3 newPosition, Vector3 curPosition, int mask)
    {
        newPosition = curPosition;
        return false;
    }
}
