/*
 * Checks models that are described by a prefab, an animator's clips and a controller, such as
 * those of creatures, mounts, pets and wings. Each model check goes through
 * CheckActorElementDataRes, which adds what is missing to the caller's list. If the caller asked
 * for a replacement and a usable default exists, Describe then rewrites the caller's description
 * in place, and ref parameters hand back the matching row and scale. IsThere is the common end of
 * all lookups, also of those for player meshes, and turns a name and a bundle kind into a path.
 */
using PBProto;

namespace Client.Entity;

/// <summary>
/// Tells a micro client whether the parts of a model are on the device, lists all that are not, and on request puts a default look in
/// their place. A check that replaced something still answers false. On a full client every check answers true and changes nothing.
/// </summary>
public static partial class EntityResCheckManager
{
    private static bool isMiniClient => MiniClientManager.GetInstance().m_IsMiniClient;

    private static MiniClientResManager Defaults => MiniClientResManager.GetInstance();

    /// <summary>
    /// A null description counts as whole. The callers rely on this: once they have got false from
    /// here, they use resInfo without a null check.
    /// </summary>
    public static bool CheckActorElementDataRes(SimpleCharacterResInfo? resInfo, ref List<string>? miniResList)
    {
        if (!isMiniClient || resInfo == null)
            return true;

        bool isWhole = IsThere(resInfo.actorPrefab, EBundleType.EBundle_CharacterPrefab, ref miniResList);
        foreach (string clip in resInfo.actorAnimationList ?? [])
            isWhole &= IsClipThere(resInfo.actorAnimator, clip, ref miniResList);
        // The call stands left of && so that the controller is looked up, and listed if missing,
        // even when the prefab or a clip has already failed.
        return IsThere(resInfo.actorController, EBundleType.EBundle_ActorController, ref miniResList) && isWhole;
    }

    /// <summary>A clip that is missing is fetched sooner.</summary>
    public static bool CheckActorAnimRes(string? modelName, string? aniName)
    {
        List<string>? missing = null;
        // The list stays local, so the caller learns only the answer. An empty model or clip name
        // counts as there and raises no priority.
        if (!isMiniClient || string.IsNullOrEmpty(modelName) || IsClipThere(modelName, aniName, ref missing))
            return true;

        MiniClientManager.GetInstance().RaiseResPriority(missing ?? []);
        return false;
    }

    public static bool CheckNpcRes(bool isReplace, ref CfgCreatureSheet? cfgCreature, ref List<string>? miniResList, string? initialAnim)
    {
        if (!isMiniClient || cfgCreature == null || CharacterEntity.ArtRowOf(cfgCreature) is not { } art)
            return true;

        // A throwaway description, built only to be checked. This overload hands its replacement
        // back through cfgCreature alone.
        var resInfo = new SimpleCharacterResInfo("");
        Describe(resInfo, art.prefab_name, art.animator_name, art.animation_info, art.controller_name);
        // The first clip to be played may not be among the preloaded ones, so it is added to be
        // checked as well. Describe has just built this list anew, so adding to it leaves the
        // creature's sheet row unchanged.
        if (!string.IsNullOrEmpty(initialAnim) && !resInfo.actorAnimationList!.Contains(initialAnim))
            resInfo.actorAnimationList.Add(initialAnim);
        if (CheckActorElementDataRes(resInfo, ref miniResList))
            return true;

        // A default without an art row is refused, as there would be no model to describe for it;
        // the creature then keeps its own row.
        if (isReplace && Defaults.GetDefNPCRes(cfgCreature.creature_type, (int)cfgCreature.monster_type) is { } other
            && CharacterEntity.ArtRowOf(other) != null)
            cfgCreature = other;
        return false;
    }

    /// <summary>
    /// Unlike the overload with a row, this one changes the caller's description itself. The check
    /// comes first, so the list names the real parts and not those of the default.
    /// </summary>
    public static bool CheckNpcRes(bool isReplace, SimpleCharacterResInfo? resInfo, ECreatureType creatureType, int monsterType, ref List<string>? miniResList)
    {
        if (CheckActorElementDataRes(resInfo, ref miniResList))
            return true;

        if (isReplace && CharacterEntity.ArtRowOf(Defaults.GetDefNPCRes(creatureType, monsterType)) is { } art)
            Describe(resInfo!, art.prefab_name, art.animator_name, art.animation_info, art.controller_name);
        return false;
    }

    public static bool CheckMountRes(bool isReplace, ref CfgMountClientInfo? clientInfo, SimpleCharacterResInfo? resInfo, ref List<string>? miniResList)
    {
        if (CheckActorElementDataRes(resInfo, ref miniResList))
            return true;

        if (isReplace && Defaults.GetDefMountRes() is { } other)
        {
            // The row changes together with the description, so that both speak of the same mount.
            // Without a default neither is touched.
            clientInfo = other;
            Describe(resInfo!, other.prefab_name, other.animator_name, other.animation_info);
        }

        return false;
    }

    public static bool CheckFollowMountRes(bool isReplace, ref CfgMountClientInfo? clientInfo, SimpleCharacterResInfo? resInfo, ref List<string>? miniResList)
    {
        if (CheckActorElementDataRes(resInfo, ref miniResList))
            return true;

        if (isReplace && Defaults.GetDefFollowMountRes() is { } other)
        {
            clientInfo = other;
            Describe(resInfo!, other.prefab_name, other.animator_name, other.animation_info);
        }

        return false;
    }

    public static bool CheckPetRes(bool isReplace, SimpleCharacterResInfo? resInfo, ref List<string>? miniResList)
    {
        if (CheckActorElementDataRes(resInfo, ref miniResList))
            return true;

        // There is no row to hand back for a pet: only the description tells the caller that a
        // default has come in.
        if (isReplace && Defaults.GetDefPetArtRes() is { } art)
            Describe(resInfo!, art.prefab_name, art.animator_name, art.animation_info);
        return false;
    }

    /// <param name="occ">The wearer's occupation, by which a headdress has its template.</param>
    public static bool CheckHeadDressRes(bool isReplace, ref CfgHeaddressSheet? row, SimpleCharacterResInfo? resInfo, ref List<string>? miniResList, int occ)
    {
        if (CheckActorElementDataRes(resInfo, ref miniResList))
            return true;

        // A default row without client_info does not match, and then both the row and the
        // description stay as they were.
        if (isReplace && Defaults.GetDefHeadDressRes() is { client_info: { } client } other)
        {
            row = other;
            Describe(resInfo!, HeadDressModule.PrefabNameOf(client, occ), client.animator_name, client.animation_info);
        }

        return false;
    }

    /// <param name="scale">Changed only along with the row.</param>
    public static bool CheckWingRes(bool isReplace, ref CfgWingSheet? row, SimpleCharacterResInfo? resInfo, ref List<string>? miniResList,
        int gender, ref float scale)
    {
        if (CheckActorElementDataRes(resInfo, ref miniResList))
            return true;

        if (isReplace && Defaults.GetDefWingRes() is { client_info: { } client } other)
        {
            (row, scale) = (other, client.scale);
            // The scale already holds the default's own value when it goes in by ref, so the
            // lookup by gender can adjust it. With gender 0 the common prefab is used and that
            // value stands.
            string prefabName = gender > 0 ? WingModule.GetWingPrefabNameByGender(client, gender, ref scale) : client.prefab_name;
            Describe(resInfo!, prefabName, client.animator_name, client.animation_info);
        }

        return false;
    }

    public static bool CheckFabaoRes(bool isReplace, ref CfgQiBaoSkinSheet? row, SimpleCharacterResInfo? resInfo, ref List<string>? miniResList)
    {
        if (CheckActorElementDataRes(resInfo, ref miniResList))
            return true;

        if (isReplace && Defaults.GetDefQiBaoRes() is { } other)
        {
            row = other;
            Describe(resInfo!, other.prefab_name, other.animator_name, other.animation_info);
        }

        return false;
    }

    /// <param name="scale">Changed only along with the row.</param>
    public static bool CheckPartDressRes(bool isReplace, ref CfgPartDressSheet? row, SimpleCharacterResInfo? resInfo, ref List<string>? miniResList,
        int gender, ref float scale)
    {
        // Without a row there is no part type by which to find a default, so the answer is true
        // before anything is looked up or listed.
        if (row == null || CheckActorElementDataRes(resInfo, ref miniResList))
            return true;

        if (isReplace && Defaults.GetDefPartDressRes(row.part_type) is { client_info: { } client } other)
        {
            // A prefab's own scale wins only if it is above zero: 1.2 beside a client scale of 1
            // gives 1.2, while 0, or no prefab at all, gives 1.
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
        // The list is replaced and not added to, so no clip of the former model remains. Clips
        // named idle, run and idle again become idle, run.
        resInfo.actorAnimationList = ClipNames(clips);
    }

    /// <summary>
    /// A clip is looked up below its animator, so run of the animator wolf becomes wolf/run. No
    /// clip name means nothing to fetch.
    /// </summary>
    private static bool IsClipThere(string animator, string? clip, ref List<string>? miniResList)
        => string.IsNullOrEmpty(clip) || IsThere($"{animator}/{clip}", EBundleType.EBundle_CharacterAnim, ref miniResList, withDependencies: false);

    /// <summary>True also where nothing is named.</summary>
    private static bool IsThere(string? name, EBundleType kind, ref List<string>? miniResList, bool withDependencies = true)
        => string.IsNullOrEmpty(name)
            || MiniClientManager.GetInstance().CheckResExistByPath(ResourceProcessor.GetInstance().GetResPath(name, kind), ref miniResList, withDependencies);
}
