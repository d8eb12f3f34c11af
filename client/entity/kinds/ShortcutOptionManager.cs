namespace Client.Entity;

/// <summary>Decides what a tap on the scene selects.</summary>
[Pending("entity/kinds")]
public sealed partial class ShortcutOptionManager : Singleton<ShortcutOptionManager>
{
    public void ClearHitEntityList() { }
    public void AddHitEntity(CharacterEntity entity) { }
    public void Dispose() { }
}
