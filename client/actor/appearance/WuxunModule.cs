namespace Client.Actor;

/// <summary>The aura of a character's martial rank.</summary>
[Pending("actor/appearance")]
public partial class WuxunModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public void Clear() { }
}
