/*
 * Answers which animations, weapons, faces and swinging parts a character uses, by searching the
 * lazily fetched documents that the other part of the class holds. Lookups pass over a missing
 * document or entry and give null, an empty name or a permissive default, so callers need no check
 * that the configuration is loaded. Nothing is cached here beyond those documents.
 */
namespace Client.Config;

/// <summary>Animations, weapons and faces of the players' characters.</summary>
public sealed partial class PlayerConfigManager
{
    private const string DefaultStageAnimation = "stand";

    public CfgSelectPlayerInfo? GetSelectPlayerInfo(int index) => RoleCreation?.select_info.Find(info => info.index == index);

    /// <summary>The first entry that fits; a 0 on either side fits everything.</summary>
    public CfgSelectPlayerAniInfo? GetSelectPlayerAniInfo(CfgSelectPlayerInfo? playerInfo, int occupation, int gender, int camp)
    {
        // With all three criteria 0 the entry list is not searched, since each entry would fit;
        // the player's general animation is the answer, as it is when no entry fits.
        if (playerInfo == null || occupation == 0 && gender == 0 && camp == 0)
            return playerInfo?.ani_info;
        return playerInfo.occu_ani_info.Find(info => Fits(info.occu_id, occupation) && Fits(info.gender, gender) && Fits(info.camp, camp)) ?? playerInfo.ani_info;

        static bool Fits(int listed, int asked) => listed == asked || listed == 0 || asked == 0;
    }

    /// <summary>Whether the weapon shows during an animation.</summary>
    public bool GetWeaponActive(int weaponOccupation, bool isSpecialSkill, string animation)
    {
        if (RoleTemplates is not { } templates)
            return true;
        if (templates.hide_weapon_ani.Contains(animation))
            return false;
        // A weapon without an entry stays visible. Otherwise the entry's list for special or plain
        // skills names the animations that hide it.
        return templates.ani_info.Find(info => info.weapon_occu == weaponOccupation) is not { } weapon
            || !(isSpecialSkill ? weapon.xp_animation : weapon.animation).Contains(animation);
    }

    public List<string>? GetCreatePreloadFxs() => RoleCreation?.preload_fx;

    /// <param name="gender">0 takes the first that the style has.</param>
    public string GetPlayerFaceExpressionModelName(int userStyle, int gender = 0)
    {
        // The template is found by the low byte of the style, but its entries are compared with
        // the whole number: 0x102 finds template 2 and then wants weapon_occu 258.
        var bodies = GetCfgPlayerTemplate(userStyle)?.gender_info.FindAll(info => info.weapon_occu == userStyle);
        return (bodies?.Find(info => info.gender == gender) ?? bodies?.FirstOrDefault())?.bone.Replace("_characterbase", "") ?? "";
    }

    /// <summary>
    /// A missing template, a missing spec_id and an empty animation name all end in "stand".
    /// </summary>
    public string GetPlayerUISceneDefaultAnim(int userStyle, int specId)
        => GetCfgPlayerTemplate(userStyle)?.fsm.Find(fsm => fsm.spec_id == specId) is { ui_scene_default_anim: { Length: > 0 } animation } ? animation : DefaultStageAnimation;

    /// <summary>
    /// The offset is written only when the result is true; otherwise the caller's value stays.
    /// </summary>
    public bool IsChangeUIHeadHeightAni(string animation, ref float offset)
    {
        if (RoleTemplates?.ani_head.Find(info => info.ani_name == animation) is not { } head)
            return false;
        offset = head.offset_y;
        return true;
    }

    public CfgExpression? GetCfgExpression(int id, string modelName)
        => FaceExpressions?.info.Find(info => info.prefab_name == modelName)?.expression.Find(expression => expression.expression_id == id);

    /// <summary>Whether hair and clothes swing by themselves during an animation.</summary>
    public bool CheckDynamicBone(int occupation, string animation, string partName)
    {
        if (RoleTemplates is not { } templates)
            return true;
        // Any one of three lists can stop the swinging: by animation alone, by part and animation,
        // or by occupation and animation.
        return !templates.disable_dbone_ani.Contains(animation)
            && !templates.disable_dbone_part.Exists(part => part.part_name == partName && part.animation.Contains(animation))
            && !templates.dbone_ani_info.Exists(info => info.occu == occupation && info.animation.Contains(animation));
    }
}
