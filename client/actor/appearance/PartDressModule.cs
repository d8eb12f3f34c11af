namespace Client.Actor;

/// <summary>What a character wears in one slot, such as its face or tail.</summary>
[Pending("actor/appearance")]
public partial class PartDressModule(CharacterEntity owner, int partTypeIndex) : BaseEntityModule(owner)
{
    public readonly int m_PartTypeIndex = partTypeIndex;

    public void Attach() { }

    public void UnAttach() { }

    public void OnDeath() { }

    public void OnRevive() { }

    public void Clear() { }
}
