using PBProto;

namespace Client.Entity;

/// <summary>A pet that goes with a player.</summary>
[Pending("entity/kinds")]
public partial class PetEntity : CharacterEntity
{
    public EPetEntityType m_EPetEntityType;

    public override EEntityType entityType => EEntityType.Pet;

    public override int layerMask => LayerUtils.PlayerLayer;

    public CharacterEntity? m_PetOwner => IsUserPet() ? EntityManager.GetInstance().userEntity : EntityManager.GetInstance().GetEntity<CharacterEntity>(ownerID);
}
