namespace Client.Entity;

/// <summary>What an entity is to the local player. The scripts decide it, and may use further numbers.</summary>
public enum EEntityLogicType
{
    EEntityLogic_None = 0,
    EEntityLogic_Enemy = 3,
    EEntityLogic_Teammate = 4,
    EEntityLogic_ButcherPlayer = 5,
    EEntityLogic_Teleport = 10,
    EEntityLogic_Npc = 11,
    EEntityLogic_ClientNpc = 12,
    EEntityLogic_SelfNpc = 13,
    EEntityLogic_GatherNpc = 15,
    EEntityLogic_CFollowNpc = 17,
    EEntityLogic_Monster = 20,
    EEntityLogic_EliteMonster = 21,
    EEntityLogic_Boss = 22,
}
