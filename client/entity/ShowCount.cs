namespace Client.Entity;

/// <summary>
/// The place of another player or a pet in the registry's counts, by which the registry works out how many more can be shown. An entity that was
/// never entered, as after a build that failed, lowers no count when it goes.
/// </summary>
public sealed class ShowCount(BaseEntity entity)
{
    private readonly BaseEntity m_Entity = entity;
    private EShowCount m_CountedAs;

    private enum EShowCount
    {
        None,
        Player,
        Pet,
        MountPet,
    }

    public bool IsEntered => m_CountedAs != EShowCount.None;

    /// <summary>The entity's build calls this once it has chosen between fake and real.</summary>
    public void Enter()
    {
        if (IsEntered || !(m_Entity.IsPlayer() || m_Entity.IsPet()))
            return;

        m_CountedAs = m_Entity.IsPlayer() ? EShowCount.Player : m_Entity.IsMountPetEntity() ? EShowCount.MountPet : EShowCount.Pet;
        CountPresent(add: true);
    }

    /// <summary>The entity has become a fake, or is none any more.</summary>
    public void CountReal(bool add)
    {
        if (m_CountedAs == EShowCount.Player)
            EntityManager.GetInstance().ChangeRealPlayerCount(add);
        else
            EntityManager.GetInstance().ChangeRealPetCount(add, m_CountedAs == EShowCount.MountPet);
    }

    /// <summary>Must come first when an entity is cleared: which counts it leaves depends on whether it is a fake, and that is forgotten next.</summary>
    public void Clear()
    {
        if (IsEntered)
            CountPresent(add: false);
        m_CountedAs = EShowCount.None;
    }

    private void CountPresent(bool add)
    {
        if (m_CountedAs == EShowCount.Player)
            EntityManager.GetInstance().ChangeTotalPlayerCount(add);
        else
            EntityManager.GetInstance().ChangeTotalPetCount(add, m_CountedAs == EShowCount.MountPet);

        if (!m_Entity.m_IsUseFake)
            CountReal(add);
    }
}
