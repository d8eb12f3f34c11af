/*
 * Chooses the model that a portrait in a panel shows and adds extras such as wings, a mount or a
 * headdress. A script names the portrait by numbers, an address or a behaviour; the call then goes
 * either to the portrait itself or to the AvatarManager with the portrait as an argument. Calling
 * wraps the optional script function for the callback, and methods without such a parameter mostly
 * pass null. Some methods first activate the portrait through Woken. Nothing is stored here
 * between calls, so each call looks up its portrait again.
 */
using Engine.Scripting;
using PBProto;

namespace Client.Script;

/// <summary>Sets which model a portrait shows. The given function is called when the model is loaded.</summary>
public partial class PanelManager
{
    /// <summary>
    /// Calls through this manager are made even when the portrait wasn't found, and it then
    /// receives null as the avatar. Calls made directly on a portrait with "?." are skipped in that
    /// case.
    /// </summary>
    private static AvatarManager Portraits => AvatarManager.GetInstance();

    /// <summary>Shows a player as described by the script, on foot or on a mount.</summary>
    public static void ShowPlayerAvatarByToLua(WidgetAddress avatar, byte[]? pbBuffer, ScriptFunction? func = null)
    {
        // The bytes are decoded before the portrait is looked at. If either is missing, the method
        // ends without changing anything, and func is not called.
        if (DecodeLook(pbBuffer) is not { } look || avatar.Avatar is not { } shown)
            return;
        // The number from the message is cast without a check, so it must already be a valid
        // occupation.
        var occ = (EOccupationType)look.occu_id;
        // Any mount id other than 0 selects the mounted variant. It gets the mount's id, stage and
        // alpha, while weapon_soul and shuxing_show_id are passed just on foot. With mount_id 12
        // and weapon_soul 5, for example, the 5 is not used.
        if (look.mount_id != 0)
            shown.ShowPlayerMountAvatar(occ, look.gender, look.camp, look.shenbing_id, look.spec_id, [.. look.fashion_id], look.mount_id, look.mount_stage,
                look.mount_user_alpha, look.touxian_lv, look.occu_stage, look.wing_id, Calling(func));
        else
            shown.ShowPlayerAvatarEx(occ, look.gender, look.camp, look.shenbing_id, look.spec_id, [.. look.fashion_id], look.weapon_soul, look.touxian_lv,
                look.occu_stage, look.shuxing_show_id, look.wing_id, Calling(func));
        // Body proportions and colours are not arguments of the show calls above, so they are
        // applied to the portrait separately, for both variants and after the model has been
        // requested.
        shown.SetAvatarPartBoneScaleByList(look.figure_data);
        shown.SetInstanceElementMatColorByList(look.color_setting);
        // The qibao is an addition to the player's model, so it follows the show call. An id of 0
        // or less means that none is added. The wing id is passed along with it.
        if (look.qibao_id > 0)
            shown.AddQiBaoAvatar(look.qibao_id, look.wing_id);
    }

    /// <summary>
    /// For callers that already hold the behaviour of a panel. A null behaviour gives a null
    /// avatar, which is still passed to the manager. The overload with a WidgetAddress does the
    /// same work from an address.
    /// </summary>
    public static void ShowPlayerMechaAvatar(LuaBehaviour? behaviour, int compid, int occ, int gender, int camp, int[]? fashion_id_list, int weapon_id,
        ScriptFunction? func)
        => Portraits.ShowPlayerMechaAvatar(behaviour?.GetAvatarById(compid), (EOccupationType)occ, gender, camp, fashion_id_list, weapon_id, Calling(func));

    /// <summary>
    /// Goes directly to the portrait, so with a null behaviour or an unknown component nothing
    /// happens and func isn't called.
    /// </summary>
    public static void AddWingAvatar(LuaBehaviour? behaviour, int compid, int wing_id, int gender, ScriptFunction? func)
        => behaviour?.GetAvatarById(compid)?.AddWingAvatar(wing_id, gender, Calling(func));

    /// <summary>Sets whether the local player's wings appear only at times, in the world and in portraits.</summary>
    public static void SetWingShowAlpha(bool value)
    {
        // The setting is changed in the wing manager and also on the local player's wing module,
        // because the second call reaches a module that already exists. Without a player or a wing
        // module just the manager's setting changes.
        WingInstanceManager.GetInstance().ChangeShowAlphaState(value);
        ShowModels.User?.wingModule?.LetComeAndGo(value);
    }

    /// <summary>
    /// The occupation comes as text here, unlike in the mecha methods, which take its number.
    /// OccupationNamed converts it, and an unknown name doesn't stop the call.
    /// </summary>
    public static void ShowPlayerAvatarEx(int pid, int compid, string? occ, int gender, int shenbing_id, int spec_id, int[]? fashion_id_list,
        int weapon_soul_id = 0, int touxian_lv = 0, ScriptFunction? func = null)
        => Portraits.ShowPlayerAvatar(AvatarAt(pid, compid), OccupationNamed(occ), gender, shenbing_id, spec_id, fashion_id_list, weapon_soul_id,
            touxian_lv, Calling(func));

    public static void ShowPlayerMechaAvatar(WidgetAddress avatar, int occ, int gender, int camp, int[]? fashion_id_list, int weapon_id,
        ScriptFunction? func)
        => Portraits.ShowPlayerMechaAvatar(avatar.Avatar, (EOccupationType)occ, gender, camp, fashion_id_list, weapon_id, Calling(func));

    /// <summary>
    /// The portrait is activated before the model is requested, so a script needn't switch it on
    /// itself. The variant with a weapon id below doesn't do this.
    /// </summary>
    public static void ShowUserAvatar(int pid, int compid, ScriptFunction? func = null) => Woken(AvatarAt(pid, compid))?.ShowAvatarByUser(Calling(func));

    public static void ShowUserAvatarWithWeaponId(int pid, int compid, int wId) => AvatarAt(pid, compid)?.ShowUserAvatarWithWeaponId(wId);

    /// <summary>
    /// Note the order: the script passes the dress, the avatar and then shenbing_id, but the
    /// portrait takes shenbing_id first. All are plain ints, so the compiler wouldn't notice a
    /// swap. ShowHairAvatar reorders them in the same way.
    /// </summary>
    public static void ShowFashionAvatar(int pid, int compid, int weapon_id, int dress_id, int avatar_id, int shenbing_id)
        => Woken(AvatarAt(pid, compid))?.ShowFashionAvatar(shenbing_id, dress_id, avatar_id);

    public static void ShowHairAvatar(int pid, int compid, int weapon_id, int dress_id, int avatar_id, int shenbing_id)
        => Woken(AvatarAt(pid, compid))?.ShowHairAvatar(shenbing_id, dress_id, avatar_id);

    /// <summary>Does nothing. Scripts still call it.</summary>
    public static void ShowPlayerAvatar(int pid, int compid, int weapon_id, int dress_id, int shenbingId, string? occ, int style) { }

    /// <summary>Does nothing. Scripts still call it.</summary>
    public static void ShowTankAvatar(int pid, int compid, int bodyId, int mainWeaponId, int secondaryWeaponId) { }

    /// <summary>Does nothing. Scripts still call it.</summary>
    public static void ShowTankPartAvatar(int pid, int compid, int partSheetId) { }

    public static void AddPlayerMountAvatar(int pid, int compid, int mount_id, int stageLv, int userAlpha, ScriptFunction? func)
        => AvatarAt(pid, compid)?.AddPlayerMountAvatar(mount_id, stageLv, userAlpha, Calling(func));

    /// <summary>
    /// The manager does the work and reports back through func. ShowMountAvatar below asks the
    /// portrait directly and has no callback, so use this one when the script must wait for the
    /// model.
    /// </summary>
    public static void ShowMountAvatarEx(int pid, int compid, int mount_id, int stageLv, ScriptFunction? func)
        => Portraits.ShowMountAvatar(AvatarAt(pid, compid), mount_id, stageLv, Calling(func));

    public static void ShowMountAvatar(int pid, int compid, int mId, int stageLv)
        => AvatarAt(pid, compid)?.ShowAvatarByMountID(mId, stageLv, callback: null);

    public static void ShowPetAvatarEx(int pid, int compid, int pet_id, int skin_index, ScriptFunction? func)
        => Portraits.ShowPetAvatar(AvatarAt(pid, compid), pet_id, skin_index, Calling(func));

    /// <summary>
    /// Has no callback, in contrast to ShowPetAvatarEx, but accepts an address, which can also name
    /// a component in a part of a panel.
    /// </summary>
    public static void ShowPetAvatar(WidgetAddress avatar, int pId, int skinIndex) => avatar.Avatar?.ShowAvatarByPetID(pId, skinIndex, callback: null);

    public static void ShowWingAvatarEx(int pid, int compid, int wing_id, ScriptFunction? func)
        => Portraits.ShowWingAvatar(AvatarAt(pid, compid), wing_id, Calling(func));

    /// <summary>
    /// Activates the portrait, which ShowWingAvatarEx leaves to others, and gives no notice when
    /// the model is there.
    /// </summary>
    public static void ShowWingAvatar(int pid, int compid, int wingId) => Woken(AvatarAt(pid, compid))?.ShowAvatarByWingID(wingId);

    public static void AddWingAvatar(WidgetAddress avatar, int wing_id, int gender, ScriptFunction? func)
        => avatar.Avatar?.AddWingAvatar(wing_id, gender, Calling(func));

    /// <summary>
    /// The occupation stays a plain int here and is not cast to the enum as in the mecha methods.
    /// </summary>
    public static void ShowHeaddressAvatarEx(int pid, int compid, int headdress_id, int occ, ScriptFunction? func)
        => Portraits.ShowHeaddressAvatarEx(AvatarAt(pid, compid), headdress_id, occ, Calling(func));

    public static void ShowHeaddressAvatar(int pid, int compid, int headdressId, int occ)
        => AvatarAt(pid, compid)?.ShowHeaddressAvatar(headdressId, occ, callback: null);

    public static void ShowUserHeaddressAvatar(int pid, int compid, int headdressId)
        => AvatarAt(pid, compid)?.ShowUserHeaddressAvatar(headdressId, callback: null);

    /// <summary>
    /// The player is described by the script's own weapon and fashion ids, while
    /// ShowUserHeaddressAvatar above needs just the headdress id. A null fashion list is passed on
    /// as null.
    /// </summary>
    public static void ShowPlayerHeaddressAvatar(int pid, int compid, int headdressId, int shenbingId, int[]? fashion_id_list)
        => AvatarAt(pid, compid)?.ShowPlayerHeaddressAvatarEx(headdressId, shenbingId, fashion_id_list, callback: null);

    public static void AddPlayerHeaddressAvatar(int pid, int compid, int headdressId, int hairID, int occ)
        => AvatarAt(pid, compid)?.AddPlayerHeaddressAvatar(headdressId, hairID, occ);

    public static void ShowQiBaoAvatar(int pid, int compid, int id, ScriptFunction? func = null)
        => AvatarAt(pid, compid)?.ShowQiBaoAvatar(id, Calling(func));

    public static void AddQiBaoAvatar(int pid, int compid, int id, ScriptFunction? func = null, int wing_id = 0)
        => AvatarAt(pid, compid)?.AddQiBaoAvatar(id, wing_id);

    public static void ShowShenbingAvatarEx(int pid, int compid, int shenbing_id, int spec_id, int occu, int weaponSoulId = 0, ScriptFunction? func = null)
        => Portraits.ShowShenbingAvatar(AvatarAt(pid, compid), shenbing_id, spec_id, occu, weaponSoulId, Calling(func));

    /// <summary>
    /// The weapon is shown with specId 0. A script that needs another one, or a callback, has to
    /// use ShowShenbingAvatarEx.
    /// </summary>
    public static void ShowGodWeaponAvatarById(int pid, int compid, int wId, int occu, int gender = 1, int camp = 0, int weaponSoulId = 0)
        => AvatarAt(pid, compid)?.ShowShenbingAvatarEx(wId, specId: 0, occu, gender, camp, weaponSoulId, callback: null);

    /// <summary>
    /// Gender is 1 when the script leaves it out, as in the two player variants below.
    /// AddPlayerPartDressAvatar uses 0 instead, so a script that combines them should pass the
    /// gender itself.
    /// </summary>
    public static void ShowPartDressAvatar(int pid, int compid, int partdressId, int occ, int gender = 1, int camp = 0, ScriptFunction? func = null)
        => AvatarAt(pid, compid)?.ShowPartDressAvatar(partdressId, gender, Calling(func));

    public static void ShowUserPartDressAvatar(int pid, int compid, int partdressId, int occu, int gender = 1, int camp = 0)
        => AvatarAt(pid, compid)?.ShowUserPartDressAvatar(partdressId, gender, camp, callback: null);

    public static void ShowPlayerPartDressAvatar(int pid, int compid, int partdressId, int shenbingId, int[]? fashion_id_list, int occu,
        int gender = 1, int camp = 0)
        => AvatarAt(pid, compid)?.ShowPlayerPartDressAvatarEx(partdressId, shenbingId, fashion_id_list, gender, camp, callback: null);

    /// <summary>
    /// The effect is attached for exactly 1; other numbers give false. The portrait is activated
    /// first.
    /// </summary>
    public static void ShowAvatarByNpcId(int pid, int compid, int npcID, int attachFx, ScriptFunction? func = null)
        => Woken(AvatarAt(pid, compid))?.ShowAvatarByNpcID(npcID, attachFx == 1, Calling(func));

    /// <summary>
    /// Passes afx as a number and so picks another overload of ShowAvatarByNpcID than the method
    /// above, which passes a bool and a callback.
    /// </summary>
    public static void ShowFxAvatar(int pid, int compid, int npcId, int afx) => Woken(AvatarAt(pid, compid))?.ShowAvatarByNpcID(npcId, afx);

    public static void ShowCompanionAvatar(WidgetAddress avatar, int sheetID, string? animation)
        => avatar.Avatar?.ShowAvatarByCompanionID(sheetID, animation);

    public static void RemoveAvatarExtraInstance(WidgetAddress avatar) => avatar.Avatar?.RemoveExtraInstance();

    public static void AddPlayerPartDressAvatar(int pid, int compid, int partType, int partdressId, int occ, int gender = 0)
        => AvatarAt(pid, compid)?.AddPlayerPartDressAvatar(partType, partdressId, gender);

    /// <summary>
    /// For a portrait in a part of a panel, where the panel id alone doesn't lead to the component.
    /// Here the gender must be given, which keeps this overload apart from the one above by the
    /// number of arguments.
    /// </summary>
    public static void AddPlayerPartDressAvatar(int pid, int subpid, int compid, int partType, int partdressId, int occ, int gender)
        => new WidgetAddress(pid, subpid, compid).Avatar?.AddPlayerPartDressAvatar(partType, partdressId, gender);

    /// <summary>
    /// Finds a portrait directly in a panel. The result is null when there is none, so callers use
    /// "?." or leave the null to the manager. The address is made anew for each call, so no
    /// reference to a portrait of a closed panel is held here.
    /// </summary>
    private static SolenUIAvatar? AvatarAt(int pid, int compid) => new WidgetAddress(pid, compid).Avatar;

    /// <summary>
    /// Activates the object that carries the portrait and returns the same portrait, so that the
    /// show call can follow in one expression. Null passes through, which makes the caller's "?."
    /// skip the rest. The object stays active afterwards.
    /// </summary>
    private static SolenUIAvatar? Woken(SolenUIAvatar? avatar)
    {
        avatar?.Owner.SetActive(true);
        return avatar;
    }

    private static EOccupationType OccupationNamed(string? name)
    {
        // TryParse respects upper and lower case and also accepts a number as text, such as "3",
        // even if the enum has no such value. For null or an unknown name it yields the enum's
        // value 0, so after the warning the portrait is still shown, with that occupation.
        if (!Enum.TryParse(name, out EOccupationType occupation))
            Log.Warning($"ShowPlayerAvatarEx: \"{name}\" is no occupation.");
        return occupation;
    }

    private static PBToLuaPlayerAvatar? DecodeLook(byte[]? bytes)
    {
        // Stays null unless decoding returns a result. The lambda writes to this variable from
        // inside Guarded.Run, so an exception in Decode leaves it null. Null bytes skip decoding
        // altogether, and the caller treats both cases alike.
        PBToLuaPlayerAvatar? look = null;
        if (bytes != null)
            Guarded.Run("reading the look of a portrait", () => look = WireRecord.Decode<PBToLuaPlayerAvatar>(bytes));
        return look;
    }
}
