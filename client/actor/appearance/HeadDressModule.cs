/*
 * Ties a headdress module to its character through the base constructor; Clear changes no state.
 */
namespace Client.Actor;

/// <summary>A character's headdress.</summary>
[Pending("actor/appearance")]
public partial class HeadDressModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public void Clear() { }
}
