/*
 * Holds the instance of a character's wings in a public field; the show, update and clear methods
 * are empty and leave it untouched.
 */
namespace Client.Actor;

/// <summary>A character's wings.</summary>
[Pending("actor/appearance")]
public partial class WingModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public CharacterInstance? m_WingInstance;

    public void ShowWing(bool isShow) { }

    public void ChangeShowAlphaState(bool show, bool force) { }

    public void OnUpdate() { }

    public void Clear() { }
}
