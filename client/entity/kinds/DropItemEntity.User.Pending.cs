using System.Numerics;

namespace Client.Entity;

// What the local player needs of it.
public partial class DropItemEntity
{
    [Pending("entity/kinds")] public Vector3 m_DropPos;
    [Pending("entity/kinds")] public bool ValidForUser(bool checkPrivilegeOnly) => false;
}
