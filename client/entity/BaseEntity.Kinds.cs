/*
 * Answers questions about the kind of an entity from its entityType, its logic type in
 * m_CurEntityLogicType and, for finer distinctions, the data in m_PBEntityData. Nothing is stored,
 * so the answers follow these fields when they change. They also overlap: a mount pet is a pet as
 * well, so the order of tests matters to a caller that branches on them.
 */
using PBProto;

namespace Client.Entity;

// What kind of thing an entity is.
public abstract partial class BaseEntity
{
    public bool IsUser() => entityType == EEntityType.User;

    /// <summary>Another player or a robot; never the local player.</summary>
    public bool IsPlayer() => entityType is EEntityType.Player or EEntityType.Robot;

    public bool IsPlayerOrUser() => IsPlayer() || IsUser();

    /// <summary>
    /// The entity's own type is not enough: its data must name the same type. Without data the
    /// comparison with null is false, so the entity does not count as real.
    /// </summary>
    public bool IsRealPlayer() => entityType == EEntityType.Player && m_PBEntityData?.entity_type == (uint)EEntityType.Player;

    public bool IsRealPlayerOrUser() => IsRealPlayer() || IsUser();

    /// <summary>
    /// Compares with one type only, so an entity of type BaitanNPC or Operation_Npc gives false
    /// here and has its own test.
    /// </summary>
    public bool IsNpc() => entityType == EEntityType.NPC;

    /// <summary>Somebody else's pet.</summary>
    public bool IsPet() => entityType is EEntityType.Pet or EEntityType.RobotPet;

    public bool IsUserPet() => entityType == EEntityType.UserPet;

    public bool IsPetEntity() => IsPet() || IsUserPet();

    /// <summary>
    /// Covers the player and its pet but not the double in a talk, which IsUserOrDouble includes.
    /// </summary>
    public bool IsMyEntity() => entityType is EEntityType.User or EEntityType.UserPet;

    /// <summary>
    /// False while there is no pet data, and false for the local player's own pet, whose type is
    /// UserPet.
    /// </summary>
    public bool IsMountPetEntity() => entityType == EEntityType.Pet && m_PBEntityData?.pet_main_data?.pet_entity_type == EPetEntityType.EPetEntity_Mount;

    public bool IsBaitan() => entityType == EEntityType.BaitanNPC;

    public bool IsDropItem() => entityType == EEntityType.DropItem;

    public bool IsOperationNpc() => entityType == EEntityType.Operation_Npc;

    public bool IsWardrobeEntity() => entityType == EEntityType.Wardrobe_Player;

    /// <summary>The local player, or its double in a talk: both go without what the player has switched off for itself.</summary>
    public bool IsUserOrDouble => entityType is EEntityType.User or EEntityType.Dialog_Player;

    /// <summary>
    /// The logic type alone would let a Baitan through, so it is taken out here; use
    /// HasClientNpcLogic where it should count.
    /// </summary>
    public bool IsClientNpc() => HasClientNpcLogic && !IsBaitan();

    public bool IsClientFollowNpc() => m_CurEntityLogicType == EEntityLogicType.EEntityLogic_CFollowNpc;

    /// <summary>
    /// Goes by the logic type, not by entityType; elite monsters and bosses count too.
    /// </summary>
    public bool IsMonster()
        => m_CurEntityLogicType is EEntityLogicType.EEntityLogic_Monster or EEntityLogicType.EEntityLogic_EliteMonster or EEntityLogicType.EEntityLogic_Boss;

    public bool IsDead() => m_StateType == EEntityStateType.EEntityState_Death;

    /// <summary>
    /// Asks the manager by entity ID, as nothing in the entity itself records this.
    /// </summary>
    public bool IsSkillReportEntity() => ClientZhanbaoManager.GetInstance().CheckSkillReportNpc(m_EntityID);

    /// <summary>
    /// This and the three below are false unless a subclass overrides them. IsPlayer and IsPet look
    /// at entityType instead, so an override does not change their answers.
    /// </summary>
    public virtual bool IsRobot() => false;

    public virtual bool IsRobotPet() => false;

    public virtual bool IsCompaion() => false;

    public virtual bool IsTotem() => false;

    internal bool HasClientNpcLogic => m_CurEntityLogicType is EEntityLogicType.EEntityLogic_ClientNpc or EEntityLogicType.EEntityLogic_CFollowNpc;
}
