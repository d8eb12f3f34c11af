/*
 * Looks up a wing or headdress row by id, creates the piece through its module, presents it on a
 * layer and hangs it on a bone of the given model. Part dresses are passed on to ModelAdornments,
 * and a weapon soul is just an effect played on the model. No state is kept here; AddHeaddress
 * hands its instance back to the caller.
 */
using static Client.Actor.EActorPriorityType;

namespace Client.UI;

/// <summary>Puts wings, part dresses and headdresses on the models of the role scene and of showcases. They go back to the pool with that model.</summary>
internal static class RoleAdornments
{
    public static void AddPartDress(CharacterInstance model, int id, int gender, int layer)
        => ModelAdornments.AddPartDress(model, id, gender, layer);

    /// <param name="appears">The wings come and go, if their row allows it.</param>
    public static void AddWing(CharacterInstance model, int id, int gender, int layer, bool appears)
    {
        var sheet = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgWingSheet>(id);
        // A null list goes to CreateInstance when the wings do not come and go; InitAnim needs the
        // list that was filled for it.
        List<int>? effects = appears ? [] : null;
        var wing = WingModule.CreateInstance(ref sheet, EActorPriority_UserOwn, effects, layer, EFxType.EFx_UserChibang);
        // The row is passed by reference above, so bone, offset and animation are read from
        // whatever row CreateInstance leaves.
        if (wing == null || sheet?.client_info is not { } info)
            return;

        AppearanceModels.Present(wing, $"wing_{id}", layer);
        if (appears && !info.disable_apper)
            WingInstanceManager.GetInstance().InitAnim(wing, sheet, effects);
        model.AttachActorInstance(wing, info.wing_stickbone, WingModule.GetWingOffsetByGender(info, gender), info.wing_anchors);
        wing.InitSimpleAniFsm(info.wing_fsm_id);
    }

    public static CharacterInstance? AddHeaddress(CharacterInstance model, int id, int occu)
    {
        var sheet = SheetCfgManager.GetInstance().GetSheetConfigByID<CfgHeaddressSheet>(id);
        var headdress = HeadDressModule.CreateInstance(ref sheet, EActorPriority_UserOwn, use_fake: false, occu, isUserShadow: true);
        if (headdress == null || sheet?.client_info is not { } info)
            return null;

        // Taken from the model, unlike in AddWing, so the model must be on its final layer before
        // this call.
        int layer = model.Owner.Layer;
        AppearanceModels.Present(headdress, $"headdress_{id}", layer);
        model.AttachActorInstance(headdress, info.headdress_bone, HeaddressConfigManager.GetInstance().GetDefaultHeadDressOffsetByOcc(occu));
        headdress.AddLoadedCallback(_ => headdress.SetLocalRotation(Rotations.FromEuler(info.Euler)));
        headdress.InitSimpleAniFsm(info.simple_fsm);
        AttachedFxManager.GetInstance().AddFxByAnimationID4ActorByID(info.afx_id, headdress, EFxType.EFx_User, layer: layer);
        return headdress;
    }

    public static void AddWeaponSoul(CharacterInstance model, int occu, int weaponSoul, int camp)
    {
        // A result of 0 means that there is no effect for this combination.
        if (WeaponSoulConfigManager.GetInstance().GetWeaponSoulFxList(occu, weaponSoul, camp, specId: 0) is not 0 and int fxID)
            AttachedFxManager.GetInstance().AddFxByAnimationID4ActorByID(fxID, model, EFxType.EFx_User, layer: LayerUtils.UserLayer);
    }
}
