namespace Client.Actor;

/// <summary>The treasure that follows a character.</summary>
[Pending("actor/appearance")]
public partial class QiBaoModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public void OnUpdate(float time, float deltaTime) { }

    public void Clear() { }
}
