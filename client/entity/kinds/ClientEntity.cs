using System.Numerics;

namespace Client.Entity;

/// <summary>A creature that only this client knows. It gets a body when the local player comes near.</summary>
[Pending("entity/kinds")]
public partial class ClientEntity
{
    public int m_EntityID;
    public int m_InitStateID;
    public bool m_IsTraffic;
    public Vector3 m_Position;
    public BaseEntity? m_ReallyEntity;
}
