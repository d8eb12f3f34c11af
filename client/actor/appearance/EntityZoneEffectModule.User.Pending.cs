namespace Client.Actor;

// What the local player needs of it.
public partial class EntityZoneEffectModule
{
    [Pending("actor/appearance")] public void ResetZoneEffect() { }
}
