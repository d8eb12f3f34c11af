/*
 * Represents a player through the role part of the server's record and keeps the player's pet in
 * step with its visibility. BuildEntity settles m_IsUseFake and then counts the player as present;
 * OnShowEntityObj and OnHideEntityObj reuse that flag, so they rely on a finished build.
 */
using PBProto;

namespace Client.Entity;

/// <summary>A player in the scene.</summary>
[Pending("entity/kinds")]
public partial class PlayerEntity : CharacterEntity
{
    public static bool enableUpdateFashionCoupleAfx;
    public int m_QingGongFxId;

    public override EEntityType entityType => EEntityType.Player;

    public override int layerMask => LayerUtils.PlayerLayer;

    /// <summary>
    /// Null until the entity has a record with role data; the properties that read it turn that
    /// null into 0.
    /// </summary>
    public PBRoleMainData? pbRoleMainData => m_PBEntityData?.role_main_data;

    public int roleID => pbRoleMainData?.role_id ?? 0;

    /// <summary>0 while the server's record is missing.</summary>
    public int Occupation => (int?)pbRoleMainData?.occup_type ?? 0;

    public int weapon_occu => 1;

    public int roleLevel => 0;

    public void SetAttachEntityId(int entityId) { }

    public void SetAttachEntityBoneName(string boneName) { }

    public void SetControllerBound(bool init, float centerOffsetY, List<CfgPartFigureInfo>? partFigureInfoList) { }

    public void ChangeFashionDisable() { }

    public void ChangeHeadDressState(bool show) { }

    public void ChangeQiBaoShowState(bool show) { }

    public void ChangeEffectByLogicType(ESpecialEffectLogicType type, bool show) { }

    /// <summary>So far only what the registry's rules need; it has no model.</summary>
    public override bool BuildEntity()
    {
        // A failed base build stops here, so such a player is not counted as present.
        if (!base.BuildEntity())
            return false;

        m_IsUseFake = EntityVisibilityManager.IsUseFake(this);
        CountAsPresent();
        return true;
    }

    public override void OnShowEntityObj()
    {
        SetObjShowState(m_IsUseFake);
        base.OnShowEntityObj();
        // Comes last, so the pet is shown only after its owner.
        EntityManager.GetInstance().ShowPlayerPet(state: true, this);
    }

    public override void OnHideEntityObj()
    {
        base.OnHideEntityObj();
        // Set after the base has hidden the player, the reverse of the order when showing.
        SetObjShowState(m_IsUseFake);
        EntityManager.GetInstance().ShowPlayerPet(state: false, this);
    }
    public bool mIsTransformShowJump;

    public bool m_EnterMechaByFsm;

    public void EnterFsmMecha() { }

    public void CheckLeaveFsmMecha(int stateId) { }
}
