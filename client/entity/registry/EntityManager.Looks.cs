/*
 * Changes what a player wears or wields and loads replacement materials for characters. Weapon and
 * fashion changes look the player up by id and do nothing if it is not registered. The fashion is
 * kept in the player's own record, from which the two getters read the local player's.
 */
using PBProto;

namespace Client.Entity;

// Weapons, fashions, and the materials that take the place of a character's own.
public sealed partial class EntityManager
{
    public void GodWeaponSwitch(int entityID, int weaponID)
    {
        // Only the local player is spared a repeated weapon; for others the same id is applied
        // again.
        if (GetEntity<PlayerEntity>(entityID) is not { } player || (player.IsUser() && player.GodWeaponId == weaponID))
            return;
        player.ChangeWeapon(weaponID, replayAni: true);
        if (player is not UserEntity user)
            return;
        user.UserWeaponChange();
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_RefreshSkillPuGong);
    }

    public void OnSceneFashionDataChange(int entityID, PBRoleFashionShow? fashion_show)
    {
        if (GetEntity<PlayerEntity>(entityID) is not { m_PBEntityData: { } record } player)
            return;
        record.fashion_view = fashion_show;
        player.ChangeFashionDisable();
    }

    public PBRoleFashionShow? GetUserFashionData() => userEntity?.m_PBEntityData?.fashion_view;

    public List<PBFashionColor>? GetUserEntityFashionColors(int fashionId) => GetUserFashionData()?.show_data.Find(worn => worn.id == fashionId)?.color;

    /// <summary>Answers through <see cref="CharacterEntity.LoadMaterialResCompleted"/>, later if the material is still being fetched.</summary>
    public void LoadMaterialRes(CharacterEntity? entity, string? matName)
    {
        if (entity == null || string.IsNullOrEmpty(matName))
            return;
        // Remembered because the entity may be pooled before the material arrives; with another
        // life number the callback answers false and leaves it untouched.
        int life = entity.life;
        MatResManager.GetInstance().LoadRes("", matName, (name, material) => entity.life == life && entity.LoadMaterialResCompleted(name, material),
            EAssetType.EAsset_Mat);
    }
}
