using PBProto;

namespace Client.Entity;

/// <summary>
/// What a micro client shows in place of a model that has yet to be fetched. Builders of models take a list of what is missing from a caller that
/// exchanges the model when that has come, and only for such a one something else stands in. To all others the model comes late.
/// </summary>
public static partial class EntityResCheckManager
{
    private static bool isMiniClient => MiniClientManager.GetInstance().m_IsMiniClient;

    private static MiniClientResManager Defaults => MiniClientResManager.GetInstance();

    public static bool CheckActorElementDataRes(SimpleCharacterResInfo? resInfo, List<string> missing)
    {
        if (!isMiniClient || resInfo == null)
            return true;

        bool isWhole = IsThere(resInfo.actorPrefab, EBundleType.EBundle_CharacterPrefab, missing);
        foreach (string clip in resInfo.actorAnimationList ?? [])
            isWhole &= IsClipThere(resInfo.actorAnimator, clip, missing);
        return IsThere(resInfo.actorController, EBundleType.EBundle_ActorController, missing) && isWhole;
    }

    /// <summary>A clip that is missing is fetched sooner.</summary>
    public static bool CheckActorAnimRes(string? modelName, string? aniName)
    {
        List<string> missing = [];
        if (!isMiniClient || string.IsNullOrEmpty(modelName) || IsClipThere(modelName, aniName, missing))
            return true;

        MiniClientManager.GetInstance().RaiseResPriority(missing);
        return false;
    }

    public static bool CheckNpcRes(ref CfgCreatureSheet? cfgCreature, List<string> missing)
    {
        if (!isMiniClient || cfgCreature == null || CharacterEntity.ArtRowOf(cfgCreature) is not { } art)
            return true;

        var resInfo = new SimpleCharacterResInfo("");
        Describe(resInfo, art.prefab_name, art.animator_name, art.animation_info, art.controller_name);
        if (CheckActorElementDataRes(resInfo, missing))
            return true;

        if (Defaults.GetDefNPCRes(cfgCreature.creature_type, (int)cfgCreature.monster_type) is { } other
            && CharacterEntity.ArtRowOf(other) != null)
            cfgCreature = other;
        return false;
    }

    public static bool CheckNpcRes(SimpleCharacterResInfo? resInfo, List<string> missing, ECreatureType creatureType, int monsterType)
    {
        if (CheckActorElementDataRes(resInfo, missing))
            return true;

        if (CharacterEntity.ArtRowOf(Defaults.GetDefNPCRes(creatureType, monsterType)) is { } art)
            Describe(resInfo!, art.prefab_name, art.animator_name, art.animation_info, art.controller_name);
        return false;
    }

    public static bool CheckMountRes(ref CfgMountClientInfo? clientInfo, SimpleCharacterResInfo? resInfo, List<string> missing)
    {
        if (CheckActorElementDataRes(resInfo, missing))
            return true;

        if (Defaults.GetDefMountRes() is { } other)
        {
            clientInfo = other;
            Describe(resInfo!, other.prefab_name, other.animator_name, other.animation_info);
        }

        return false;
    }

    public static bool CheckFollowMountRes(ref CfgMountClientInfo? clientInfo, SimpleCharacterResInfo? resInfo, List<string> missing)
    {
        if (CheckActorElementDataRes(resInfo, missing))
            return true;

        if (Defaults.GetDefFollowMountRes() is { } other)
        {
            clientInfo = other;
            Describe(resInfo!, other.prefab_name, other.animator_name, other.animation_info);
        }

        return false;
    }

    public static bool CheckPetRes(SimpleCharacterResInfo? resInfo, List<string> missing)
    {
        if (CheckActorElementDataRes(resInfo, missing))
            return true;

        if (Defaults.GetDefPetArtRes() is { } art)
            Describe(resInfo!, art.prefab_name, art.animator_name, art.animation_info);
        return false;
    }

    /// <param name="prefabName">The template of a replaced description: only the caller knows which one fits the wearer.</param>
    public static bool CheckHeadDressRes(ref CfgHeaddressSheet? row, SimpleCharacterResInfo? resInfo, List<string> missing, string prefabName)
    {
        if (CheckActorElementDataRes(resInfo, missing))
            return true;

        if (Defaults.GetDefHeadDressRes() is { client_info: { } client } other)
        {
            row = other;
            Describe(resInfo!, prefabName, client.animator_name, client.animation_info);
        }

        return false;
    }

    /// <param name="scale">Changed only along with the row.</param>
    public static bool CheckWingRes(ref CfgWingSheet? row, SimpleCharacterResInfo? resInfo, List<string> missing, int gender, ref float scale)
    {
        if (CheckActorElementDataRes(resInfo, missing))
            return true;

        if (Defaults.GetDefWingRes() is { client_info: { } client } other)
        {
            (row, scale) = (other, client.scale);
            string prefabName = gender > 0 ? WingModule.GetWingPrefabNameByGender(client, gender, ref scale) : client.prefab_name;
            Describe(resInfo!, prefabName, client.animator_name, client.animation_info);
        }

        return false;
    }

    public static bool CheckFabaoRes(ref CfgQiBaoSkinSheet? row, SimpleCharacterResInfo? resInfo, List<string> missing)
    {
        if (CheckActorElementDataRes(resInfo, missing))
            return true;

        if (Defaults.GetDefQiBaoRes() is { } other)
        {
            row = other;
            Describe(resInfo!, other.prefab_name, other.animator_name, other.animation_info);
        }

        return false;
    }

    /// <param name="scale">Changed only along with the row.</param>
    public static bool CheckPartDressRes(ref CfgPartDressSheet? row, SimpleCharacterResInfo? resInfo, List<string> missing, int gender, ref float scale)
    {
        if (row == null || CheckActorElementDataRes(resInfo, missing))
            return true;

        if (Defaults.GetDefPartDressRes(row.part_type) is { client_info: { } client } other)
        {
            var prefab = PartDressModule.GetCfgPartDressGenderPrefabByGender(client, gender);
            (row, scale) = (other, prefab is { scale: > 0 } ? prefab.scale : client.scale);
            Describe(resInfo!, prefab?.prefab_name, client.animator_name, client.animation_info);
        }

        return false;
    }

    /// <summary>The names of the clips, each once and in order.</summary>
    public static List<string> ClipNames(IEnumerable<CfgPreloadAnimationInfo>? clips)
        => [.. (clips ?? []).Select(static clip => clip.name).Where(static name => name.Length > 0).Distinct()];

    private static void Describe(SimpleCharacterResInfo resInfo, string? prefab, string animator, List<CfgPreloadAnimationInfo> clips, string controller = "")
    {
        resInfo.ChangeSimpleCharacterResInfo(prefab, animator, controller);
        resInfo.actorAnimationList = ClipNames(clips);
    }

    private static bool IsClipThere(string animator, string? clip, List<string> missing)
        => string.IsNullOrEmpty(clip) || IsThere($"{animator}/{clip}", EBundleType.EBundle_CharacterAnim, missing, withDependencies: false);

    /// <summary>True also where nothing is named.</summary>
    private static bool IsThere(string? name, EBundleType kind, List<string>? missing, bool withDependencies = true)
        => MiniClientManager.GetInstance().CheckResExistByName(name, (int)kind, ref missing, withDependencies);
}
