/*
 * Finds out how a hit is to be shown and hands it on as an event; it draws no battle text itself.
 * ShowHeadInfo sorts source and target into kinds and calls ShowBattleTextInfo, which queues the
 * event, and GetHeadInfo turns the same properties into a display rule. Settings documents load on
 * first use, and rules are cached per request until ClearConfig drops both. Scene bubbles go
 * another way: they are copied from a panel template and belong to the caller.
 */
using Engine.Animation;
using Engine.Assets;

namespace Client.UI;

/// <summary>Has the settings of everything that is shown over heads, and passes the battle texts to their panel.</summary>
public sealed class HeadInfoManager : Singleton<HeadInfoManager>
{
    /// <summary>Who causes or takes a hit. The rows of battle texts use these numbers.</summary>
    public const int KindUser = 1, KindUserPet = 2, KindOther = 3, KindMountPet = 4, KindWingman = 7, KindOtherPet = 8;

    private const float DropItemHeight = 0.5f;
    private const float DefaultIconFactor = 30;

    /// <summary>The properties by which the rule for a battle text is found.</summary>
    private readonly record struct HeadBarMapInfo(
        int damageType, int srcType, int targetType, int elementCounterType, int buffEffect, int specialId, int headInfoType);

    /// <summary>
    /// Stands in only while the settings document can't be had. Its formats are empty strings.
    /// </summary>
    private readonly HeadBarInfo m_DefaultHeadBarInfo = new();
    private readonly Dictionary<HeadBarMapInfo, HeadBarInfo> mHeadBarMapInfos = [];
    /// <summary>
    /// Kept by clip name and not emptied by ClearConfig. GetFloatTextAnimClip replaces an entry
    /// whose clip has been destroyed.
    /// </summary>
    private readonly Dictionary<string, AnimationClip> m_FloatTextAnimations = [];
    private float m_DefHeadHeight = 2;
    private ConfHeadInfoConfig? m_CfgHeadInfoConfig;
    private ConfEntityHeadInfoList? m_CfgEntityHeadInfoList;

    /// <summary>
    /// A null result isn't kept, so the next read tries to load the document again.
    /// </summary>
    public ConfHeadInfoConfig? cfgHeadInfoConfig => m_CfgHeadInfoConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<ConfHeadInfoConfig>("head_info");

    public ConfEntityHeadInfoList? cfgEntityHeadInfoList
        => m_CfgEntityHeadInfoList ??= XmlCfgManager.GetInstance().GetXmlConfigByName<ConfEntityHeadInfoList>("entity_headinfo");

    /// <summary>The scale of a bubble for each metre from the camera.</summary>
    public float headIconFactor => cfgEntityHeadInfoList?.common_info?.head_icon_factor ?? DefaultIconFactor;

    public int curBossID { get; private set; }

    /// <summary>The height at which texts are shown over something without a head bone.</summary>
    public float GetDefaultHeight(EEntityType entityType) => entityType == EEntityType.DropItem ? DropItemHeight : m_DefHeadHeight;

    public string GetAbsorbName() => cfgHeadInfoConfig?.absorb_name ?? "";

    public void ShowHeadInfo(int srcID, int targetID, int fightDamageType, long hurt, int headInfoType, string? screen_effect, long absorb,
        int buffEffect, int specialId)
    {
        // Hits are dropped, not saved for later, while the game is in the background or the user
        // has no entity.
        if (ApplicationSetting.is_background || EntityManager.GetInstance().userEntity == null)
            return;
        ShowBattleTextInfo(srcID, targetID, fightDamageType, SourceKind(srcID), TargetKind(targetID), (int)EElementCounterType.None, hurt, delayTime: 0,
            screen_effect, absorb, buffEffect, specialId, headInfoType);
    }

    /// <summary>
    /// The event's arguments are in another order than the parameters: the target comes first and
    /// srcID only after absorb. Handlers that read them by position depend on this order.
    /// </summary>
    public void ShowBattleTextInfo(int srcID, int entityID, int damage_type, int src_type, int target_type, int elementCounterType, long hurt,
        float delayTime, string? screen_effect, long absorb, int buffEffect, int specialId, int headInfoType)
        => ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_AddHeadDynamicInfo, isImmediately: false, delayTime,
            entityID, damage_type, src_type, target_type, elementCounterType, hurt, screen_effect, absorb, srcID, buffEffect, specialId, headInfoType);

    /// <summary>The rule of the first row that fits. Null if there is none, and then nothing is shown.</summary>
    public HeadBarInfo? GetHeadInfo(int damage_type, int src_type, int target_type, int elementCounterType, int buffEffect, int specialId, int headInfoType)
    {
        var request = new HeadBarMapInfo(damage_type, src_type, target_type, elementCounterType, buffEffect, specialId, headInfoType);
        if (mHeadBarMapInfos.TryGetValue(request, out var known))
            return known;
        // The default rule isn't cached, so the proper row is found as soon as the document is
        // there.
        if (cfgHeadInfoConfig is not { } document)
            return m_DefaultHeadBarInfo;
        // The order of rows matters: a row with src_type 0 hides a later one with src_type 2 if
        // the rest is equal. A request that fits no row isn't cached and walks the whole list each
        // time.
        foreach (var row in document.headInfo)
            if (Fits(row, request))
                return mHeadBarMapInfos[request] = HeadBarInfo.Of(row);
        return null;
    }

    public AnimationClip? GetFloatTextAnimClip(string? clipName)
    {
        if (string.IsNullOrEmpty(clipName))
            return null;
        if (m_FloatTextAnimations.TryGetValue(clipName, out var known) && known.IsAlive())
            return known;
        return BuiltIn.Load<AnimationClip>("Anim/" + clipName) is { } clip ? m_FloatTextAnimations[clipName] = clip : null;
    }

    /// <summary>
    /// Shows a text at a fixed place in the world. The caller has to destroy it. Null unless the panel with its template is open and loaded.
    /// </summary>
    public SceneObject? CreateSceneBubble(float pos_x, float pos_y, float pos_z, string? content)
    {
        if (PanelCoreManager.GetInstance().GetUIObjByPath($"{PanelConst.Panel_Head}/bar_bubble") is not { } template)
            return null;
        // The invariant format keeps the decimal point in the name the same in every system
        // language, as in (1.5,0,2).
        var bubble = HeadCanvas.AddCopy(PanelManager.HeadRoot, template, FormattableString.Invariant($"head_scene_({pos_x},{pos_y},{pos_z})"));
        bubble.GetOrAddComponent<HeadInfoUpdater>().InitSceneBubble(pos_x, pos_y, pos_z, content);
        return bubble;
    }

    /// <summary>
    /// Keeps settings, rules and clips, unlike ClearConfig.
    /// </summary>
    public override void Clear() => curBossID = 0;

    public override void ClearConfig()
    {
        m_CfgHeadInfoConfig = null;
        m_CfgEntityHeadInfoList = null;
        // The cached rules were built from rows of the old documents, so they have to go together
        // with them, or old values would outlive a reload.
        mHeadBarMapInfos.Clear();
    }

    protected override void OnInit()
    {
        // Both defaults are set together so that heights agree between this class and
        // CharacterBoneInfo. Without settings, the height here stays at 2.
        if (SettingMgr.GetInstance().headInfoSetting is { } setting)
            CharacterBoneInfo.s_DefaultHeight = m_DefHeadHeight = setting.default_height;
    }

    /// <summary>
    /// Zero in a row's src_type, target_type or buff_effect fits any value. The damage type,
    /// special_id and head_info_type have no such wildcard, so a zero there fits only a zero.
    /// </summary>
    private static bool Fits(ConfHeadInfo row, HeadBarMapInfo request)
        => row.damage_type == request.damageType
        && (row.src_type == 0 || row.src_type == request.srcType)
        && (row.target_type == 0 || row.target_type == request.targetType)
        && (row.buff_effect == 0 || row.buff_effect == request.buffEffect)
        && row.special_id == request.specialId
        && row.head_info_type == request.headInfoType;

    private static int SourceKind(int id)
    {
        var entities = EntityManager.GetInstance();
        // Totems and wardrobe entities are tested first because TargetKind has no case for them;
        // their hits count as those of the user or the user's pet.
        if (entities.IsUserTotem(id) || entities.IsWardrobeEntity(id))
            return KindUser;
        if (entities.IsUserPetTotem(id))
            return KindUserPet;
        int kind = TargetKind(id);
        // Only strangers and their pets can get another kind from the entity manager. What
        // TargetKind has recognised as the user's own keeps its kind.
        return kind is KindOther or KindOtherPet && entities.IsShowDamageText(id) ? entities.GetShowDamageTextType(id) : kind;
    }

    private static int TargetKind(int id)
    {
        var entities = EntityManager.GetInstance();
        if (id == entities.userEntityID)
            return KindUser;
        if (entities.IsUserPet(id))
            return KindUserPet;
        // Without the test for zero, id 0 would pass for the mount pet whenever the mount's ID is
        // 0 too.
        if (id != 0 && id == UserPetManager.GetInstance().m_UserMountPetEntityID)
            return KindMountPet;
        if (entities.IsUserWingman(id))
            return KindWingman;
        return entities.IsOtherPet(id) ? KindOtherPet : KindOther;
    }
}
