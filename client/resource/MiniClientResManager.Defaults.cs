/*
 * Reads the settings of the micro client and looks up its substitute models. Everything goes
 * through cfgMiniClientConfig, which is fetched on first use and kept until ClearConfig. The
 * getters for models take an id from it and resolve that id in the sheets, or through
 * MountConfigManager for mounts. Without a configuration, settings fall back to fixed values and
 * models to null or an empty list.
 */
using PBProto;

namespace Client.Resource;

// The configuration of the micro client: its settings, and the models that are shown in place of those that haven't been downloaded yet.
public sealed partial class MiniClientResManager
{
    private const string ConfigName = "mini_client_config";
    /// <summary>
    /// Being a long, it makes the product in needFreeSpaceSize 64 bits wide: 2048 megabytes give
    /// 2147483648, one more than an int can hold.
    /// </summary>
    private const long BytesPerMega = 1024 * 1024;

    private CfgMiniClientConfig? m_CfgMiniClientConfig;

    /// <summary>
    /// A null result isn't remembered, so each access asks again until the configuration is found.
    /// </summary>
    public CfgMiniClientConfig? cfgMiniClientConfig => m_CfgMiniClientConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgMiniClientConfig>(ConfigName);

    public override void ClearConfig() => m_CfgMiniClientConfig = null;

    public int defSceneID => cfgMiniClientConfig?.def_scene_id ?? 0;

    public bool isCheckLocalSpace => cfgMiniClientConfig?.check_local_space ?? false;

    /// <summary>In bytes.</summary>
    public long needFreeSpaceSize => (cfgMiniClientConfig?.free_space_size ?? 0) * BytesPerMega;

    /// <summary>From this level of the player on, all content is downloaded.</summary>
    public int download_all_lv => cfgMiniClientConfig?.download_all_lv ?? 999;

    public bool download_all_res_update => cfgMiniClientConfig?.download_all_res_update ?? false;

    public int reDownloadCnt => cfgMiniClientConfig?.re_download_cnt ?? 1;

    /// <summary>In seconds.</summary>
    public int loadSceneLimitTime => cfgMiniClientConfig?.load_scene_res_limit_time ?? 300;

    public bool forceAllResReload => cfgMiniClientConfig?.force_all_res_reload ?? false;

    public List<PBFashionShowData> GetDefaultFashions()
    {
        var fashions = new List<PBFashionShowData>();
        // Entries that give no view are left out, so the result can be shorter than the configured
        // list.
        foreach (var info in cfgMiniClientConfig?.def_fashions?.fashion ?? [])
            if (FashionShowExtend.GetPbFashionView(info) is { } fashion)
                fashions.Add(fashion);
        return fashions;
    }

    /// <summary>
    /// Converts the whole list on every call; if several fashions have the element, the first
    /// configured one wins.
    /// </summary>
    public PBFashionShowData? GetDefaultElementFashion(int elementType)
        => GetDefaultFashions().Find(fashion => (int)FashionShowExtend.GetActorElementType(fashion) == elementType);

    public CfgShenbing? GetDefaultWeapon(int occu) => Find<CfgShenbing>(cfgMiniClientConfig?.def_weapon.Find(info => info.occu == occu)?.id);

    public CfgCreatureSheet? GetDefNPCRes(ECreatureType creatureType, int monsterType)
    {
        var npcs = cfgMiniClientConfig?.def_npcs;
        var fitting = npcs?.npc.Find(info => info.creature_type == creatureType && info.monster_type == monsterType);
        // def_npc_id is used only if no entry fits. A fitting entry with id 0 gives null instead.
        return Find<CfgCreatureSheet>(fitting?.id ?? npcs?.def_npc_id);
    }

    /// <summary>
    /// Unlike the sheet lookups through Find, this passes id and stage on even when they are 0.
    /// </summary>
    public CfgMountClientInfo? GetDefMountRes()
        => cfgMiniClientConfig is { } config ? MountConfigManager.GetInstance().GetMountClientInfoByMountId(config.def_mount_id, config.def_mount_stage) : null;

    public CfgMountClientInfo? GetDefFollowMountRes() => cfgMiniClientConfig is { } config
        ? MountConfigManager.GetInstance().GetMountClientInfoByMountId(config.def_follow_mount_id, config.def_follow_mount_stage)
        : null;

    public CfgCreatureArtSheet? GetDefPetArtRes() => Find<CfgCreatureArtSheet>(cfgMiniClientConfig?.def_pet_art_id);

    public CfgHeaddressSheet? GetDefHeadDressRes() => Find<CfgHeaddressSheet>(cfgMiniClientConfig?.def_headdress_id);

    public CfgWingSheet? GetDefWingRes() => Find<CfgWingSheet>(cfgMiniClientConfig?.def_wing_id);

    public CfgQiBaoSkinSheet? GetDefQiBaoRes() => Find<CfgQiBaoSkinSheet>(cfgMiniClientConfig?.def_qibao_skin_id);

    public CfgPartDressSheet? GetDefPartDressRes(int partType)
        => Find<CfgPartDressSheet>(cfgMiniClientConfig?.def_part_dress.Find(info => info.part_type == partType)?.id);

    /// <summary>
    /// An id of 0 counts as not configured, just like null, and the sheets aren't asked.
    /// </summary>
    private static T? Find<T>(int? id) where T : WireRecord => id is null or 0 ? null : SheetCfgManager.GetInstance().GetSheetConfigByID<T>(id.Value);
}
