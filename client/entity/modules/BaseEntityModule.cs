namespace Client.Entity;

/// <summary>One concern of a character, such as its moves, buffs or mount. It stays with the entity object through all its lives.</summary>
public abstract class BaseEntityModule(CharacterEntity owner)
{
    public readonly CharacterEntity m_OwnerEntity = owner;

    /// <summary>The download that the module waits for; -1 for none.</summary>
    public long m_uMiniResRegisterID = MiniResWait.None;

    public CharacterEntity OwnerEntity => m_OwnerEntity;

    public virtual void Dispose() { }

    /// <summary>True when these resources must be fetched first; <see cref="OnMiniResUpdateComplete"/> tells when they are there.</summary>
    public virtual bool CheckNeedMiniResUpdate(List<string>? miniResList)
        => MiniResWait.Begin(ref m_uMiniResRegisterID, m_OwnerEntity, miniResList, OnMiniResUpdateComplete);

    public virtual void OnMiniResUpdateComplete(bool isSuccess, object?[]? args) { }
}
