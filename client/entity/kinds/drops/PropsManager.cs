/*
 * Applies the server's notices about drops to the entities that PropsMsgHandler's messages name.
 * Entities are looked up by id at each call, so a pick or loot notice for a drop that is not found
 * does nothing. The only state kept is the item entity settings.
 */
using PBProto;

namespace Client.Entity;

/// <summary>Carries out what the server says about dropped items, and keeps their settings.</summary>
public sealed class PropsManager : Singleton<PropsManager>
{
    private CfgItemEntityConfig? m_ItemEntityConfig;

    /// <summary>
    /// Loaded on first use and kept until ClearConfig; a null result is not kept, so the next read
    /// asks again.
    /// </summary>
    public CfgItemEntityConfig? itemEntityConfig
        => m_ItemEntityConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgItemEntityConfig>("item_entity_config");

    private static EntityManager Entities => EntityManager.GetInstance();

    public override void ClearConfig() => m_ItemEntityConfig = null;

    public void OnSceneCreatureDropNotify(PBMsgSceneCreatureDropNotify data)
    {
        var dropper = Entities.GetEntity<CharacterEntity>(data.creature_id);
        for (int i = 0; i < data.item_list.Count; i++)
            Entities.CreateDropItemEntity(data.item_list[i], dropper, i);
    }

    public void OnPickDropItemNotify(int role_id, int entity_id)
        => Entities.GetEntity<DropItemEntity>(entity_id)?.StartPick(Entities.GetPlayerEntityByRoleID(role_id));

    public void OnLootRightChangeNofity(int loot_right, int entity_id)
    {
        if (Entities.GetEntity<DropItemEntity>(entity_id) is not { } drop)
            return;
        drop.ChangePicker(loot_right);
        drop.CheckUserPick();
    }
}
