namespace Client.Actor;

/// <summary>The aura of a character's class stage.</summary>
[Pending("actor/appearance")]
public partial class OccuAdvanceModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public void Clear() { }
}
