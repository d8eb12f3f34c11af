/*
 * Gives the appearance modules fixed answers, 0 for rideFxId and null for GetMarryPlayer, and
 * methods with empty bodies; the two fields stay null until something assigns them.
 */
namespace Client.Entity;

// What the appearance modules need of it.
public partial class PlayerEntity
{
    [Pending("entity/kinds")] public CharacterInstance? mPlayerInstance;
    [Pending("entity/kinds")] public int rideFxId => 0;
    [Pending("entity/kinds")] public PlayerEntity? GetMarryPlayer() => null;
    [Pending("entity/kinds")] public void EnableCloth(bool enable) { }
    [Pending("entity/kinds")] public void OnAnimationEvent() { }
}

public sealed partial class PlayerWeaponData
{
    [Pending("entity/kinds")] public List<int>? m_DynamicAttachEffectRuntimeId;
    [Pending("entity/kinds")] public void RefreshWeaponActive(CharacterInstance instance) { }
}
