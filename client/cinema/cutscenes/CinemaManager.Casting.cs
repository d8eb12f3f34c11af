/*
 * Puts characters into a cutscene's placeholders and translates general clip and voice names into
 * those of an occupation. CloneUserInstance builds the local player, OnCinemaStartCallback casts
 * other players, and OnBossShowCinemaStartCallback casts a creature. The last two hand their
 * models to the places, while the first returns its model to the caller. Both configuration tables
 * are read on first use and kept in fields. Building steps share a list of missing resources by
 * reference, which Adorn passes on at the end to raise their priority.
 */
using Engine.Audio;
using PBProto;

namespace Client.Cinema;

// Who stands in for a cutscene's placeholders, and the clips and voices of their occupation.
public sealed partial class CinemaManager
{
    private const string OwnDressPrefix = "partdress_", CinemaDressPrefix = "partdress_cinema_";

    private readonly List<CinemaVoiceInfo> m_CurPlayVoiceInfoList = [];
    private CfgRoleAnimConfig? m_CfgRoleAnimConfig;
    private CfgCinemaVoiceConfig? m_CfgCinemaVoiceConfig;

    public string GetPlayerRealAnimRes(int style, int weapon_occu, string animName) => GetRealAnimResName(AnimationsOf(style, weapon_occu), animName);

    /// <summary>
    /// With a table the result is a new list without the empty names. Without one the caller's own
    /// list comes back, empty names included, so changing the result may change the input.
    /// </summary>
    public List<string>? GetPlayerRealAnimResList(int style, int weapon_occu, List<string>? animNameList)
        => AnimationsOf(style, weapon_occu) is { } table
            ? animNameList?.FindAll(static name => name.Length > 0).ConvertAll(name => GetRealAnimResName(table, name))
            : animNameList;

    /// <summary>
    /// A name without a row stands for itself: "run" gives the res_name of the row named "run", or
    /// "run" if there is none.
    /// </summary>
    public static string GetRealAnimResName(List<CfgAnimInfo>? cfgAnimInfoList, string animName)
        => cfgAnimInfoList?.Find(info => info.name == animName)?.res_name ?? animName;

    private List<CfgAnimInfo>? AnimationsOf(int style, int weapon_occu)
    {
        // Occupations count from 1. CloneUserInstance reports 0 for an absent user, and the null
        // returned here makes callers keep the names they asked for.
        if (style < 1 || weapon_occu < 1)
            return null;
        // A lookup that gave null is not remembered, so the next call tries again.
        m_CfgRoleAnimConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgRoleAnimConfig>("role_anim_config");
        return m_CfgRoleAnimConfig?.role_info.Find(role => role.style == style)?.weapon_info.Find(weapon => weapon.occu == weapon_occu)?.animation;
    }

    public string GetPlayerRealVoiceRes(int style, string voiceName)
    {
        m_CfgCinemaVoiceConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<CfgCinemaVoiceConfig>("cinema_voice_config");
        return m_CfgCinemaVoiceConfig?.voice_info.Find(info => info.style == style)?.voice.Find(voice => voice.name == voiceName)?.res_name ?? voiceName;
    }

    /// <summary>Loads the voice onto the source; the caller plays it.</summary>
    public void PlayCinemaVoice(int style, string voiceName, AudioSource? audioSource)
    {
        if (!audioSource.IsAlive())
            return;
        var voice = new CinemaVoiceInfo();
        voice.Init(GetPlayerRealVoiceRes(style, voiceName), audioSource);
        // Kept so that ClearCutsceneRes can dispose of the voice when the cutscene is taken down.
        m_CurPlayVoiceInfoList.Add(voice);
    }

    /// <param name="dress_id">A body to wear in place of the player's own; 0 for none.</param>
    public CharacterInstance? CloneUserInstance(bool showWeapon, int dress_id, out int style, out int gender, out int occu, out float pivot_offset_min,
        List<string>? preAniList)
    {
        // The out values are filled before the check for a user, so a caller that gets null also
        // gets zeros.
        var user = User;
        (style, gender, occu) = (user?.Occupation ?? 0, user?.Gender ?? 0, user?.weapon_occu ?? 0);
        pivot_offset_min = user?.cfgOccuSetInfo?.pivot_offset_min ?? 0;
        if (user == null)
            return null;

        var clips = GetPlayerRealAnimResList(style, occu, preAniList);
        // Without another body the entity clones itself; with one, the figure is built anew from
        // the player's look, since the body piece has to be exchanged first.
        var model = dress_id < 1
            ? user.GetCloneEntityInstance(LayerUtils.UserLayer, showWeapon, in_ui: true, clips) as CharacterInstance
            : CreateDressedUser(user, dress_id, showWeapon, clips);
        model?.occ = style;
        return model;
    }

    private static CharacterInstance? CreateDressedUser(UserEntity user, int dress_id, bool showWeapon, List<string>? clips)
    {
        if (user.playerFashionShow is not { } look)
            return null;
        // The same wishes serve a later change of clothes; the clips and the layer matter when a
        // figure is created, so they are added here.
        var wishes = UserWishes(user, showWeapon);
        (wishes.pre_anis, wishes.layer) = (clips, LayerUtils.UserLayer);
        List<string>? missing = null;
        var model = PlayerInstanceUtils.CreateInstance(user.GodWeaponId, user.Occupation, user.Gender, user.Camp, WithBody(look, dress_id), wishes,
            ref missing);
        if (model == null)
            return null;
        model.SetFigureData(user.m_PBEntityData?.fashion_view?.figure_data);
        Adorn(model, user, OwnDressPrefix, missing);
        return model;
    }

    /// <summary>
    /// Changes the given instance in place, so whoever holds it keeps a valid reference. Dress 0
    /// means no change.
    /// </summary>
    public void ChangeUserInstanceFashion(CharacterInstance? instance, int dress_id, bool showWeapon)
    {
        if (dress_id == 0 || !instance.IsAlive() || User is not { playerFashionShow: { } look } user)
            return;
        List<string>? missing = null;
        PlayerInstanceUtils.InstanceChangeRes(instance, user.GodWeaponId, user.Occupation, user.Gender, user.Camp, WithBody(look, dress_id),
            UserWishes(user, showWeapon), ref missing);
        Adorn(instance, user, CinemaDressPrefix, missing);
    }

    private static PlayerInstanceOtherData UserWishes(UserEntity user, bool showWeapon)
        => new() { priorityType = EActorPriorityType.EActorPriority_User, is_show_weapon = showWeapon, specId = user.GetSpecId() };

    /// <summary>
    /// Builds a new list, leaving the player's own look untouched. A look of hair 10 and body 20
    /// with dress 77 becomes hair 10 and body 77, the new body coming last.
    /// </summary>
    private static List<PBFashionShowData> WithBody(PBRoleFashionShow look, int dress_id)
        => [.. look.show_data.Where(static piece => FashionShowExtend.GetActorElementType(piece) != EActorElementType.EActorElement_Body),
            new() { id = dress_id }];

    /// <summary>
    /// Puts on what is not part of the fashion list: headdress, part dresses and wing. Each step
    /// may add to the missing resources, so their priority is raised after the last one.
    /// </summary>
    private static void Adorn(CharacterInstance model, UserEntity user, string prefix, List<string>? missing)
    {
        ModelAdornments.AddHeaddress(model, user.WornHeaddress, user.Occupation, user.playerFashionShow, ref missing);
        AddPartDresses(model, user.WornPartDresses(), user.Gender, prefix, ref missing);
        ModelAdornments.AddWing(model, user.m_WingModule?.m_WingId ?? 0, user.Gender, modelGender: 0, isUsers: true, fades: false, ref missing);
        MiniClientManager.GetInstance().RaiseResPriority(missing);
    }

    /// <summary>
    /// The prefix marks whose dress an object is: with the cinema prefix "partdress_7" is renamed
    /// "partdress_cinema_7", while the own prefix leaves the name as it is.
    /// </summary>
    private static void AddPartDresses(CharacterInstance model, IEnumerable<int> ids, int gender, string prefix, ref List<string>? missing)
    {
        foreach (int id in ids)
            if (ModelAdornments.AddPartDress(model, id, gender, LayerUtils.CinemaLayer, ref missing) is { } dress)
                dress.Owner.Name = dress.Owner.Name.Replace(OwnDressPrefix, prefix);
    }

    /// <summary>Casts other players: first those whom the scripts describe, then those who stand in the scene.</summary>
    public void OnCinemaStartCallback(CutsceneInfo cutsceneInfo, string? param)
    {
        if (string.IsNullOrEmpty(param))
            return;
        // Both loops share the index, so described players take the first places and present ones
        // go on from there. Take keeps the descriptions within the number of places.
        int count = cutsceneInfo.GetReplaceCount(), index = 0;
        foreach (var described in CallLuaMethodManager.GetCinemraReplaceInfo(param).Take(count))
            CastDescribed(cutsceneInfo, index++, described);

        var roleIDs = CallLuaMethodManager.GetCinemaReplayRoleIDList(param, count);
        // Role IDs are read by place, not from the start of the list: with three places and one
        // described player, the IDs at 1 and 2 are used. A player who is not in the scene leaves
        // the place as authored.
        for (; index < Math.Min(count, roleIDs.Count); index++)
            if (EntityManager.GetInstance().GetPlayerEntityByRoleID(roleIDs[index]) is { } player && cutsceneInfo.GetReplacePlayer(index) is { } place)
                CastPresent(place, player);
    }

    private static void CastDescribed(CutsceneInfo cutsceneInfo, int index, CinemraReplaceInfo look)
    {
        List<string>? missing = null;
        var wishes = new PlayerInstanceOtherData { is_show_weapon = cutsceneInfo.IsShowWeapon(index) };
        if (PlayerInstanceUtils.CreateInstance(look.m_ShenbingID, look.m_Occu, look.m_Gender, look.m_Camp, look.m_Fashions, wishes, ref missing)
            is not { } model)
            return;
        AddPartDresses(model, look.m_PartDressList, look.m_Gender, CinemaDressPrefix, ref missing);
        // A described look has a single occupation, which serves both as the style and as the
        // weapon's occupation when clips are looked up.
        cutsceneInfo.ReplacePlayerActor(index, model, look.m_Occu, look.m_Gender, look.m_Occu, offsetMin: 0);
    }

    // The copy comes with the player's part dresses.
    private void CastPresent(CutscenePlayer place, PlayerEntity player)
    {
        // Translated with the player's own occupation, because the place still holds its earlier
        // style until ReplaceActorObj succeeds.
        var clips = GetPlayerRealAnimResList(player.Occupation, player.weapon_occu, place.m_ActorAnimationList);
        var copy = player.GetCloneEntityInstance(PlayerInstanceOtherData.KeepLayer, place.m_IsShowWeapon, in_ui: true, clips);
        // A copy that the place does not take would belong to nobody, so it goes back to the
        // ActorManager.
        if (!place.ReplaceActorObj(copy as CharacterInstance, player.Occupation, player.Gender, player.weapon_occu,
            player.cfgOccuSetInfo?.pivot_offset_min ?? 0))
            ActorManager.GetInstance().RemoveActorInstance(copy);
    }

    /// <summary>Casts a creature of the scene, and writes its name on the first title card.</summary>
    public static void OnBossShowCinemaStartCallback(CutsceneInfo cutsceneInfo, int entityID)
    {
        if (EntityManager.GetInstance().GetEntity<NPCEntity>(entityID) is not { } boss)
            return;
        // Casting and naming are independent: a cutscene without a place for the creature still
        // gets its title card filled in.
        if (cutsceneInfo.GetReplaceNpc(0) is { } place)
            CastBoss(cutsceneInfo, place, boss);
        if (boss.cfgCreatureSheet?.client_info is not { } client)
            return;

        // Writes through references so that it serves both kinds of title card. An empty text in
        // the configuration keeps the authored one.
        void Fill(ref string name, ref string title, ref string background)
        {
            name = client.show_name.Length > 0 ? client.show_name : name;
            title = client.show_title.Length > 0 ? client.show_title : title;
            background = client.title_bg_tex.Length > 0 ? client.title_bg_tex : background;
        }

        // The pattern matches a list whose first item is not null; later cards keep their authored
        // texts.
        if (cutsceneInfo.playCinemaTitleActions is [{ } action, ..])
            Fill(ref action.m_ShowName, ref action.m_ShowTitle, ref action.m_BgResName);
        if (cutsceneInfo.titlePlayableAssets is [{ } clip, ..])
            Fill(ref clip.m_ShowName, ref clip.m_ShowTitle, ref clip.m_BgResName);
    }

    private static void CastBoss(CutsceneInfo cutsceneInfo, CutsceneNpc place, NPCEntity boss)
    {
        var copy = boss.GetCloneEntityInstance();
        if (!place.ReplaceActorObj(copy as CharacterInstance))
        {
            ActorManager.GetInstance().RemoveActorInstance(copy);
            return;
        }
        if (!place.m_IsReplaceNpcTrans)
            return;
        // The place has to move before its followers are refreshed, since they take their position
        // from it. Inactive ones are included so that they are right when shown.
        place.Transform.SetWorldPlace(boss.m_Pos, boss.rotation);
        foreach (var follower in cutsceneInfo.Owner.GetComponentsInChildren<CinemaActorFollow>(includeInactive: true))
            if (follower.m_FollowTrans == place.Transform)
                follower.UpdateTransform();
    }
}
