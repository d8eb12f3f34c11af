/*
 * Changes the visible outfit and effects of an entity, from fashion and head dress to wings and
 * weapon souls. Each call finds the entity by id and hands the new value to the module in charge.
 * If the entity or its module is missing, the call does nothing. OnWuxunChange and
 * OnOccuStageChange also need the role data of the entity.
 */
using static Client.Script.GameApi;

namespace Client.Script;

// Changes what a character wears.
public sealed partial class CallHostFromLua
{
    public static void OnEntityFashionChange(int entity_id, int fashionWeaponId, int[]? fashionIDs)
        => PlayerOf(entity_id)?.ChangeFashion(fashionWeaponId, fashionIDs);

    public static void OnHeadDressChange(int entity_id, int id) => CharacterOf(entity_id)?.m_HeadDressModule?.ChangeHeadDress(id);

    public static void OnPartDressChange(int entity_id, int partTypeIndex, int id)
        => CharacterOf(entity_id)?.GetPartDressModule(partTypeIndex)?.ChangePartDress(id);

    public static void OnWeaponSoulChange(int entity_id, int id) => CharacterOf(entity_id)?.m_WeaponSoulModule?.ChangeWeaponSoul(id);

    public static void OnWeaponShuXingShowChange(int entity_id, int shuxing_show_id, bool isCampChange)
        => CharacterOf(entity_id)?.weaponSxShowModule?.ChangeWeaponSXShow(shuxing_show_id, isCampChange);

    public static void OnWingChange(int entity_id, int wing_id) => CharacterOf(entity_id)?.wingModule?.ChangeWing(wing_id);

    public static void OnHuoyueduChange(int entity_id, int huoyuedu_id) => CharacterOf(entity_id)?.huoyueduModule?.ChangeHuoyueduFxID(huoyuedu_id);

    public static void OnJianpoChange(int entity_id, int jianpo_id) => CharacterOf(entity_id)?.jianpoModule?.ChangeJianpoFxID(jianpo_id);

    public static void OnWuxunChange(int entity_id, int lv)
    {
        // The role data is required as well as the module, because the camp is passed along with
        // the level.
        if (CharacterOf(entity_id) is { wuxunModule: { } module, pbEntityData.role_main_data: { } role })
            module.ChangeWuxunID(lv, role.role_camp);
    }

    public static void OnOccuStageChange(int entity_id, int stageLevel)
    {
        // Both parts must exist before anything is written, so that the stored stage and the shown
        // effect change together or not at all.
        if (CharacterOf(entity_id) is not { occuAdvanceModule: { } module, pbEntityData.role_main_data: { } role })
            return;
        role.occu_stage = stageLevel;
        module.ChangeOccuAfxId(stageLevel);
    }
}
