namespace Client.Actor;

/// <summary>The effects of a weapon's soul.</summary>
[Pending("actor/appearance")]
public partial class WeaponSoulModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public void UpdateAttachEffectRuntimeID() { }

    public void Clear() { }
}
