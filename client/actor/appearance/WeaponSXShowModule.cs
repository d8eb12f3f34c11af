namespace Client.Actor;

/// <summary>The effects of a weapon's gems.</summary>
[Pending("actor/appearance")]
public partial class WeaponSXShowModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public void UpdateAttachEffectRuntimeID() { }

    public void Clear() { }
}
