namespace Client.Presentation;

/// <summary>To whom or what an effect belongs. The limits and the player's settings depend on it.</summary>
public enum EFxType
{
    EFx_Unknown = 0,
    EFx_User = 1,
    EFx_Player = 2,
    EFx_UserPet = 3,
    EFx_PlayerPet = 4,
    EFx_Monster = 5,
    EFx_UI = 6,
    EFx_Static = 7,
    EFx_Scene = 8,
    EFx_UserSkill = 9,
    EFx_FriendPlayerSkill = 10,
    EFx_EnemyPlayerSkill = 11,
    EFx_UserPetSkill = 12,
    EFx_FriendPlayerPetSkill = 13,
    EFx_EnemyPlayerPetSkill = 14,
    EFx_MonsterSkill = 15,
    EFx_TeleportFx = 16,
    EFx_UserHit = 17,
    EFx_UserMount = 18,
    EFx_PlayerMount = 19,
    EFx_UserChibang = 20,
    EFx_PlayerChibang = 21,
    EFx_UserFacade = 22,
    EFx_PlayerFacade = 23,
    EFx_Cinema = 24,
    EFx_FriendPlayerHit = 25,
    EFx_EnemyPlayerHit = 26,

    /// <summary>The number of normal kinds. As an argument it means that the kind depends on the entity.</summary>
    EFx_Count = 27,
    EFx_Preload = 28,
}
