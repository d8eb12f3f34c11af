/*
 * Numbers the kinds of entity, with 9 to 64 left free; Count is one past the last kind, 73, so a
 * new last kind must move it.
 */
namespace Client.Entity;

/// <summary>The kinds of what stands in a scene.</summary>
public enum EEntityType
{
    Invalid = -1,
    User = 0,
    Player = 1,
    NPC = 2,
    Pet = 3,
    Robot = 4,
    RobotPet = 5,
    Bullet = 6,
    DropItem = 7,
    PlayerNPC = 8,
    UserPet = 65,
    Teleport_Npc = 66,
    Operation_Npc = 67,
    Dialog_Player = 68,
    Wardrobe_Player = 69,
    ForceField = 70,
    ClientNPC = 71,
    BaitanNPC = 72,
    BuildingNPC = 73,
    Count = 74,
}
