/*
 * Shows players, mechas and single weapons as the main model. Apart from the clone of the user,
 * models are built by Player from a weapon, fashions and a PlayerInstanceOtherData, mostly by way
 * of TakePlayer. A show method removes the old model, takes the new one, gives it bounds and a
 * place, adds effects and registers the load callback last. TakePlayer neither places the model
 * nor sets its bounds, so its callers must. Camera settings are chosen here in some methods and
 * left to the script in others.
 */
using PBProto;
using static Client.UI.ShowModels;

namespace Client.UI;

// Players, mechas and weapons.
public sealed partial class SolenUIAvatar
{
    /// <summary>
    /// The handles of the running effects, not the effect ids from the lists. ClearStaicEffectList
    /// needs them to remove the effects.
    /// </summary>
    private readonly List<int> m_StaticEffectList = [];

    /// <summary>
    /// Clones the user's entity with its weapon but without its wing, instead of building a player
    /// from ids. The callback is stored before the user is looked up, so AddLoadedCallback is
    /// called at the end rather than Finish.
    /// </summary>
    public void ShowAvatarByUser(Action? callback)
    {
        RemoveEntity();
        onLoadActorComplete = callback;
        if (User is not { } user || user.GetCloneEntityInstance(Layer, is_show_weapon: true, in_ui: true, show_wing: false) is not { } model)
            return;
        // The clone skips Take, so occupation, gender and camp are copied by hand and entityID is
        // not set here.
        m_ActorInstance.Hold(model);
        (model.occ, model.Gender, model.Camp) = (user.Occupation, user.Gender, user.Camp);

        // The weapon already has these effects, unless it is still being downloaded.
        if (model is not CharacterInstance { weapon_data.weaponEffects.Count: > 0 })
            AddStaticFxList(user.wqEffectList);
        model.PlayAnimation(user.GetCurStand());
        SetActorInstance(control: true);
        SetAvatarProperty(user.avatarID);
        AddLoadedCallback();
    }

    public void ShowAvatarByUser(int shenbing_id, PBRoleFashionShow? fashion, Action? callBack, int avatar_id)
    {
        if (User is not { } user)
            return;
        ShowAvatarByInfo(shenbing_id, (EOccupationType)user.Occupation, user.Gender, user.Camp, fashion, callBack, avatar_id);
        // Started after the model has been taken. With a null fashion there is no model, and
        // nothing is played.
        actorInstance?.PlayAnimation(user.GetCurStand());
    }

    /// <summary>
    /// Shows the user as now dressed, with only the body fashion exchanged. Avatar_id 0 selects the
    /// camera record of the user's occupation and gender.
    /// </summary>
    public void ShowFashionAvatar(int shenbing_id, int dress_id, int avatar_id)
        => ShowAvatarByUser(shenbing_id, UserFashionWith(EActorElementType.EActorElement_Body, dress_id), callBack: null, avatar_id);

    public void ShowHairAvatar(int shenbing_id, int dress_id, int avatar_id)
        => ShowAvatarByUser(shenbing_id, UserFashionWith(EActorElementType.EActorElement_Hair, dress_id), callBack: null, avatar_id);

    public void ShowUserAvatarWithWeaponId(int weaponId) => ShowAvatarByUser(weaponId, User?.playerFashionShow, callBack: null, avatar_id: 0);

    /// <summary>
    /// Both weapon_id and dress_id are passed as fashions, while shenbingId is the weapon from
    /// which the player is built. The camp is fixed at 0.
    /// </summary>
    public void ShowPlayerAvatar(int weapon_id, int dress_id, int shenbingId, EOccupationType occ, int gender, EStyleType style)
        => ShowAvatarByInfo(shenbingId, occ, gender, camp: 0, PlayerInstanceUtils.FashionsOf([weapon_id, dress_id]), callBack: null, avatar_id: 0);

    /// <summary>
    /// Shows a player with the given weapon and fashions. With avatar_id 0, the camera record is that of the occupation and gender.
    /// </summary>
    public void ShowAvatarByInfo(int weaponID, EOccupationType occ, int gender, int camp, PBRoleFashionShow? roleFashion, Action? callBack, int avatar_id)
    {
        RemoveEntity();
        // A null fashion means that no player is shown at all, and the calls below then find no
        // model. An empty one still gives a player.
        if (roleFashion != null)
            TakePlayer(weaponID, specId: 0, occ, gender, camp, roleFashion.show_data);
        SetActorInstance(control: true);
        // An avatar_id other than 0 is kept: 12 stays 12. With 0, the render type picks
        // multi_avatar_id or avatar_id from the row, and without a row it stays 0.
        if (avatar_id == 0 && PlayerConfigManager.GetInstance().GetCfgPlayerGenderInfo((int)occ, gender) is { } row)
            avatar_id = m_RenderAvatarType == EAvatarRenderType.UseMultiRenderTex ? row.multi_avatar_id : row.avatar_id;
        SetAvatarProperty(avatar_id);
        Finish(callBack);
    }

    /// <summary>Shows a player. The script sets the camera afterwards.</summary>
    public void ShowPlayerAvatarEx(EOccupationType occ, int gender, int camp, int shenbing_id, int spec_id, int[]? fashion_id_list, int weapon_soul_id,
        int touxian_lv, int occu_stage, int shuxing_ahow_id, int wingId, Action? callBack)
    {
        RemoveAll();
        if (TakePlayer(shenbing_id, spec_id, occ, gender, camp, Outfit(fashion_id_list)) is not { } model)
            return;
        // These bounds depend on occupation and gender. The next call passes control: false so
        // that it only parks the model; with true, the default bounds would overwrite them.
        SetInstanceControllerBound(model, (int)occ, gender, figureScale: 1, centerOffsetY: 0);
        SetActorInstance(control: false);
        // The soul effect belongs to a weapon, so it needs both ids above 0. The same holds for
        // the effect after it.
        if (shenbing_id > 0 && weapon_soul_id > 0)
            AddEffect(model, WeaponSoulConfigManager.GetInstance().GetWeaponSoulFxList((int)occ, weapon_soul_id, camp, spec_id));
        if (shenbing_id > 0 && shuxing_ahow_id > 0)
            AddEffect(model, WeaponSXShowConfigManager.GetInstance().GetWeaponSXFx(shuxing_ahow_id, (int)occ, camp));
        AddRankEffects(touxian_lv, camp, occu_stage);
        if (wingId > 0)
            AddWingAvatar(wingId, gender, callback: null);
        Finish(callBack);
    }

    /// <summary>Shows a mecha. The script sets the camera afterwards.</summary>
    public void ShowPlayerMechaAvatar(EOccupationType occ, int gender, int camp, int[]? fashion_id_list, int weapon_id, Action? callBack)
    {
        RemoveAll();
        // Turns the fashion ids into the list for TakePlayer, and later supplies the figure scale
        // and centre offset for the bounds.
        var outfit = new MechaOutfit(fashion_id_list, (int)occ, gender, camp);
        if (TakePlayer(weapon_id, specId: 0, occ, gender, camp, outfit.Fashions) is not { } model)
            return;
        // Shape needs the finished model, so the bounds can be set only after TakePlayer.
        SetInstanceControllerBound(model, (int)occ, gender, outfit.Shape(model), outfit.CenterOffsetY);
        SetActorInstance(control: false);
        Finish(callBack);
    }

    public void ShowShenbingAvatarEx(int sheetID, int specId, int occu, int gender, int camp, int weaponSoulId, Action? callback)
    {
        RemoveEntity();
        if (ShenbingAttachManager.GetShenbingSpec(sheetID, occu, gender, camp, specId) is not { } spec)
            return;
        // Asks Player for the weapon alone: is_ui_weapon is set, the fashion list is empty, and
        // avatar is not set as it is in TakePlayer.
        var wishes = new PlayerInstanceOtherData
        {
            priorityType = EActorPriorityType.EActorPriority_Story,
            is_ui_weapon = true,
            layer = Layer,
            in_ui = true,
            specId = specId,
        };
        // The sheetID serves both as the weapon to build and as the entityID of the main model.
        if (!TakeMain(Player(sheetID, occu, gender, camp, [], wishes), sheetID))
            return;
        SetAvatarProperty(spec.avatar_id);
        if (weaponSoulId != 0)
            AddEffect(actorInstance, WeaponSoulConfigManager.GetInstance().GetWeaponSoulFxList(occu, weaponSoulId, camp, specId));
        Finish(callback);
    }

    public void AddStaticFxList(List<int>? fxList)
    {
        if (actorInstance is not { } model)
            return;
        // Handles are added to those already kept, so calling this twice with one list starts its
        // effects twice. A null list adds nothing.
        foreach (int effect in fxList ?? [])
            m_StaticEffectList.Add(AttachedFxManager.GetInstance().AddFxByEffectID4Actor(effect, model, EFxType.EFx_UI, delay: 0, Layer));
    }

    public void ClearStaicEffectList()
    {
        // The effects go first, because clearing the list loses the handles needed to remove them.
        RemoveEffects(m_StaticEffectList);
        m_StaticEffectList.Clear();
    }

    /// <summary>
    /// Creates a player and holds it as the main model. Callers remove the old model first and test
    /// for null, which means that no player could be created.
    /// </summary>
    private CharacterInstance? TakePlayer(int weaponId, int specId, EOccupationType occ, int gender, int camp, List<PBFashionShowData>? fashions)
    {
        var wishes = new PlayerInstanceOtherData { priorityType = EActorPriorityType.EActorPriority_Story, layer = Layer, avatar = true, specId = specId };
        var model = Player(weaponId, (int)occ, gender, camp, fashions, wishes);
        m_ActorInstance.Hold(model);
        if (model != null)
            (model.occ, model.Gender, model.Camp) = ((int)occ, gender, camp);
        return model;
    }

    /// <summary>
    /// Adds the effects for title and occupation stage to the player, who remains the main model
    /// even on a mount. A level of 0 or less, or the matching hide flag, leaves an effect out:
    /// level 3 with stage 0 gives only the title effect.
    /// </summary>
    private void AddRankEffects(int titleLevel, int camp, int occupationStage)
    {
        if (titleLevel > 0 && !m_HideWuXunFx)
            AddEffect(actorInstance, CallLuaMethodManager.GetWuxunEffectId(titleLevel, camp));
        if (occupationStage > 0 && !m_HideOccuAdvanceFx)
            AddEffect(actorInstance, CallLuaMethodManager.GetOccuEffectId(occupationStage));
    }

    private static PBRoleFashionShow UserFashionWith(EActorElementType replaced, int fashionId)
    {
        // A new object is filled, so the user's own list keeps its entries. Without user data it
        // holds just the new fashion.
        var fashion = new PBRoleFashionShow();
        fashion.show_data.AddRange(EntityManager.GetInstance().GetUserFashionData()?.show_data ?? []);
        // Removal comes before the addition, or the new fashion would be removed too if it is of
        // the same type. Hair 4 and body 8 with body 5 chosen become hair 4 and body 5.
        fashion.show_data.RemoveAll(worn => FashionShowExtend.GetActorElementType(worn) == replaced);
        fashion.show_data.Add(new PBFashionShowData { id = fashionId });
        return fashion;
    }
}
