/*
 * Ties a pet to its owner and takes its kind from the server's record. BuildEntity sets the kind
 * and m_IsUseFake before it counts the pet as present; showing and hiding reuse that flag.
 */
using PBProto;

namespace Client.Entity;

/// <summary>A pet that goes with a player.</summary>
[Pending("entity/kinds")]
public partial class PetEntity : CharacterEntity
{
    public EPetEntityType m_EPetEntityType;

    public override EEntityType entityType => EEntityType.Pet;

    public override int layerMask => LayerUtils.PlayerLayer;

    /// <summary>
    /// Looked up on every read, never stored, so it follows changes of ownerID and of the registry.
    /// </summary>
    public CharacterEntity? m_PetOwner => IsUserPet() ? EntityManager.GetInstance().userEntity : EntityManager.GetInstance().GetEntity<CharacterEntity>(ownerID);

    /// <summary>So far only what the registry's rules need; it has no model.</summary>
    public override bool BuildEntity()
    {
        if (!base.BuildEntity())
            return false;

        // A gap anywhere along the record gives EPetEntity_Null.
        m_EPetEntityType = m_PBEntityData?.pet_main_data?.pet_entity_type ?? EPetEntityType.EPetEntity_Null;
        m_IsUseFake = EntityVisibilityManager.IsUseFake(this);
        CountAsPresent();
        return true;
    }

    public override void OnShowEntityObj()
    {
        SetObjShowState(m_IsUseFake);
        base.OnShowEntityObj();
    }

    public override void OnHideEntityObj()
    {
        base.OnHideEntityObj();
        SetObjShowState(m_IsUseFake);
    }
    public bool m_AutoFollow;
}
