namespace Client.UI;

/// <summary>A marker on the map that follows an entity.</summary>
[Pending("ui/framework/hud")]
public sealed partial class UIMapInfoUpdate : Component
{
    public void SetInfo(int entityId) { }

    public void SetClientInfo(int entity_id) { }
}
