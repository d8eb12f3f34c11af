using PBProto;

namespace Client.Entity;

// The show budget: only so many other players and pets are real models at a time. Players come first, then mount pets, then other pets.
public sealed partial class EntityManager
{
    private int m_MaxPlayerEntityCount = 30;
    private int m_RealPlayerCount;
    private int m_RealPetCount;
    private int m_RealMountPetCount;
    private int m_TotalPlayerCount;
    private int m_TotalPetCount;
    private int m_TotalMountPetCount;

    public int maxPlayerEntityCount
    {
        get => m_MaxPlayerEntityCount;
        set
        {
            if (Change(ref m_MaxPlayerEntityCount, value))
                ChangePlayerEntityShowState();
        }
    }

    public int totalPlayerEntityCount => m_TotalPlayerCount + m_TotalPetCount + m_TotalMountPetCount;

    public int realPlayerEntityCount => m_RealPlayerCount + m_RealPetCount + m_RealMountPetCount;

    public int totalPlayerCount => m_TotalPlayerCount;

    public int realPlayerCount => m_RealPlayerCount;

    public int totalPlayerPetCount => m_TotalPetCount;

    public int totalPlayerMountPetCount => m_TotalMountPetCount;

    public int realPetCount => m_RealPetCount;

    public int realPlayerMountPetCount => m_RealMountPetCount;

    public bool isOutMaxShowPlayerEntity => m_MaxPlayerEntityCount < realPlayerEntityCount;

    public bool canShowPlayer => m_RealPlayerCount < m_MaxPlayerEntityCount;

    public void ChangeRealPlayerCount(bool add) => m_RealPlayerCount += add ? 1 : -1;

    public void ChangeTotalPlayerCount(bool add) => m_TotalPlayerCount += add ? 1 : -1;

    public void ChangeRealPetCount(bool add, bool isMountPetEntity) => (isMountPetEntity ? ref m_RealMountPetCount : ref m_RealPetCount) += add ? 1 : -1;

    public void ChangeTotalPetCount(bool add, bool isMountPetEntity) => (isMountPetEntity ? ref m_TotalMountPetCount : ref m_TotalPetCount) += add ? 1 : -1;

    public void ClearCount() => m_RealPlayerCount = m_RealPetCount = m_RealMountPetCount = m_TotalPlayerCount = m_TotalPetCount = m_TotalMountPetCount = 0;

    public bool IsCanShowPetEntity(bool isUserPet, bool isMountPet)
    {
        if (isUserPet)
            return m_ShowUserPet;
        if (!m_ShowPet)
            return false;
        if (realPlayerEntityCount < m_MaxPlayerEntityCount)
            return true;

        // The budget is used up: a mount pet may still take the place of a plain pet, unless a player waits for it.
        return canShowPlayer && m_RealPlayerCount >= m_TotalPlayerCount && isMountPet && m_RealPetCount > 0;
    }

    /// <summary>Whether the player's settings and the budget leave room for this pet. A swimmer's only follows it if it is the local player's.</summary>
    public bool MayPetBeSeen(CharacterEntity pet) => (pet.IsUserPet() || !pet.m_IsSwim) && IsCanShowPetEntity(pet.IsUserPet(), pet.IsMountPetEntity());

    /// <summary>Hides or shows entities until the budget is just used.</summary>
    public void ChangePlayerEntityShowState()
    {
        int room = m_MaxPlayerEntityCount - realPlayerEntityCount;
        if (room < 0)
        {
            int surplus = ChangeShowState(disable: true, -room, EEntityType.Pet, EPetEntityType.EPetEntity_Null);
            surplus = ChangeShowState(disable: true, surplus, EEntityType.Pet, EPetEntityType.EPetEntity_Mount);
            ChangeShowState(disable: true, surplus, EEntityType.Player, EPetEntityType.EPetEntity_Null);
            return;
        }

        room = ChangeShowState(disable: false, room, EEntityType.Player, EPetEntityType.EPetEntity_Null);
        room = ChangeShowState(disable: false, room, EEntityType.Pet, EPetEntityType.EPetEntity_Mount);
        ChangeShowState(disable: false, room, EEntityType.Pet, EPetEntityType.EPetEntity_Null);
    }

    /// <summary>Switches up to so many entities of a kind, in their order, and answers how many of the count are left.</summary>
    public int ChangeShowState(bool disable, int count, EEntityType entityType, EPetEntityType petEntityType)
    {
        for (int i = 0; i < allEntity.Count && count > 0; i++)
        {
            if (allEntity[i] is not { } entity || entity.entityType != entityType || entity.m_IsUseFake == disable)
                continue;
            if (entityType == EEntityType.Pet && ((entity as PetEntity)?.m_EPetEntityType != petEntityType || !(disable || m_ShowPet)))
                continue;
            if (disable ? entity.m_IsAlwaysVisibility : !entity.MayBeShown)
                continue;

            entity.OnChangeShowState(disable);
            count--;
        }

        return count;
    }

    /// <summary>Applies the pet switches to the local player's pets, or to those of the others.</summary>
    public void ChangePetShow(bool owner_user)
    {
        for (int i = 0; i < allEntity.Count; i++)
        {
            if (allEntity[i] is PetEntity pet && (owner_user ? pet.IsUserPet() : pet.IsPet()))
                pet.OnChangeShowState(disable: !MayPetBeSeen(pet));
        }
    }

    /// <summary>A player's pets follow it into hiding and out of it.</summary>
    public void ShowPlayerPet(bool state, BaseEntity? player)
    {
        if (player == null)
            return;

        for (int i = 0; i < allEntity.Count; i++)
        {
            if (allEntity[i] is PetEntity pet && pet.ownerID == player.m_EntityID && (!state || MayPetBeSeen(pet)))
                pet.OnChangeShowState(disable: !state);
        }
    }
}
