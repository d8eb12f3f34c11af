using System.Numerics;

namespace Client.Entity;

/// <summary>Anything in the scene that lives.</summary>
[Pending("entity")]
public partial class CharacterEntity
{
    public Vector3 m_Pos;
}
