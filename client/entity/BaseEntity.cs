using System.Numerics;

namespace Client.Entity;

/// <summary>Anything that the server places in the scene.</summary>
[Pending("entity")]
public partial class BaseEntity
{
    public int m_EntityID;
    public Vector3 m_Pos;
    public Quaternion rotation => Quaternion.Identity;
    public int GetSheetID() => 0;
}
