using System.Numerics;

namespace Client.Entity;

/// <summary>A creature that only this client knows.</summary>
[Pending("entity/kinds")]
public partial class ClientEntity
{
    public Vector3 m_Position;
}
