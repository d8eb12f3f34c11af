namespace Client.Actor;

/// <summary>The aura of a character's sword spirit.</summary>
[Pending("actor/appearance")]
public partial class JianpoModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public void Update() { }

    public void Clear() { }
}
