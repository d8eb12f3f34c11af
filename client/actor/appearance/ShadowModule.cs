/*
 * Accepts the calls that set up, update and show a character's shadow, with empty bodies that draw
 * nothing.
 */
namespace Client.Actor;

/// <summary>The blob shadow below a character.</summary>
[Pending("actor/appearance")]
public partial class ShadowModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public static void Show(bool show) { }

    public void Init(float shadowFactor, bool checkGroundHeight) { }

    public void OnUpdate() { }
}
