namespace Client.Actor;

/// <summary>The aura of a character's activity level.</summary>
[Pending("actor/appearance")]
public partial class HuoyueduModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public void Clear() { }
}
