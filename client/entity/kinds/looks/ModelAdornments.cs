using System.Numerics;
using PBProto;

namespace Client.Entity;

/// <summary>
/// Hangs a headdress, a part dress or wings on a model that has no modules to do so: a copy, a mecha, or a figure on the stage of a panel.
/// They go back to the actor manager with that model. An id without a row adds nothing.
/// </summary>
public static class ModelAdornments
{
    private const EMiniCheckResType NoStandIn = EMiniCheckResType.EMiniCheckRes_NoReplace;
    private const EActorPriorityType OwnPriority = EActorPriorityType.EActorPriority_UserOwn;

    /// <param name="fashions">Its hair decides where the headdress sits.</param>
    public static CharacterInstance? AddHeaddress(CharacterInstance model, int id, int occ, PBRoleFashionShow? fashions, ref List<string>? miniResList)
    {
        if (RowOf<CfgHeaddressSheet>(id) is not { client_info: { } client } row)
            return null;
        if (HeadDressModule.CreateInstance(ref row, OwnPriority, use_fake: false, NoStandIn, ref miniResList, occ, isUserShadow: true) is not { } headdress)
            return null;

        var places = HeaddressConfigManager.GetInstance();
        if (!places.GetHeaddressOffsetByHair(row, fashions, occ, out Vector3 offset))
            offset = places.GetDefaultHeadDressOffsetByOcc(occ);

        AppearanceModels.Present(headdress, $"headdress_{id}", model.Owner.Layer);
        HangHeaddress(model, headdress, client, offset);
        AttachedFxManager.GetInstance().AddFxByAnimationID4ActorByID(client.afx_id, headdress, EFxType.EFx_User, layer: EffectLayerOn(headdress.Owner.Layer));
        return headdress;
    }

    public static CharacterInstance? AddPartDress(CharacterInstance model, int id, int gender, int layer, ref List<string>? miniResList)
    {
        if (RowOf<CfgPartDressSheet>(id) is not { client_info: { } client } row)
            return null;

        var dress = PartDressModule.CreateInstance(ref row, OwnPriority, useFake: false, NoStandIn, ref miniResList, gender, isUserShadow: true,
            EffectLayerOn(layer), EFxType.EFx_User);
        if (dress == null)
            return null;

        AppearanceModels.Present(dress, $"partdress_{row?.part_type}_{id}", layer);
        TurnWhenLoaded(dress, client.euler);
        Hang(dress, model, client.partdress_bone, PartDressModule.GetCfgPartDressGenderOffsetByGender(row, gender), client.simple_fsm);
        return dress;
    }

    /// <param name="modelGender">Chooses the wings' model, where <paramref name="gender"/> chooses their place; 0 for the plain one.</param>
    /// <param name="isUsers">They are loaded as soon, and their effects graded, as the local player's.</param>
    /// <param name="fades">They fade in and out by themselves.</param>
    public static CharacterInstance? AddWing(CharacterInstance model, int id, int gender, int modelGender, bool isUsers, bool fades,
        ref List<string>? miniResList)
    {
        if (RowOf<CfgWingSheet>(id) is not { client_info: { } client } row)
            return null;

        var (priority, fxType) = isUsers ? (OwnPriority, EFxType.EFx_UserChibang) : (EActorPriorityType.EActorPriority_Player, EFxType.EFx_PlayerChibang);
        int layer = model.Owner.Layer;
        if (WingModule.CreateInstance(ref row, priority, NoStandIn, ref miniResList, effectList: null, layer, fxType, initialAnim: "", fades,
            modelGender) is not { } wing)
            return null;

        AppearanceModels.Present(wing, $"wing_{id}", layer);
        HangWing(model, wing, client, gender);
        return wing;
    }

    public static void HangWing(ActorInstance model, CharacterInstance wing, CfgWingClientInfo client, int gender)
        => Hang(wing, model, client.wing_stickbone, WingModule.GetWingOffsetByGender(client, gender), client.wing_fsm_id, client.wing_anchors);

    public static void HangHeaddress(ActorInstance model, CharacterInstance headdress, CfgHeadDressClientInfo client, Vector3 offset)
    {
        TurnWhenLoaded(headdress, client.euler);
        Hang(headdress, model, client.headdress_bone, offset, client.simple_fsm);
    }

    /// <summary>The cameras of the world and of cutscenes see the player's layer. Those of panels and talks see only that of the figure.</summary>
    private static int EffectLayerOn(int layer) => layer == LayerUtils.DefaultLayer || layer == LayerUtils.CinemaLayer ? LayerUtils.UserLayer : layer;

    private static T? RowOf<T>(int id) where T : WireRecord => id > 0 ? SheetCfgManager.GetInstance().GetSheetConfigByID<T>(id) : null;

    private static void TurnWhenLoaded(CharacterInstance adornment, string euler)
        => adornment.AddLoadedCallback(_ => adornment.SetLocalRotation(Rotations.FromEuler(CfgUtils.Str2Vec3(euler))));

    private static void Hang(CharacterInstance adornment, ActorInstance model, string bone, Vector3 offset, int fsmId, string anchors = "")
    {
        model.AttachActorInstance(adornment, bone, offset, anchors);
        adornment.InitSimpleAniFsm(fsmId);
    }
}
