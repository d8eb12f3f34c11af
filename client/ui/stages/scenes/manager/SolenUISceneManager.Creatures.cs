/*
 * Builds the models for requests about creatures, pets, mounts, wings, treasures and single
 * weapons on the current stage. CreateModel empties the place and calls one builder, which reads
 * the request from shared fields such as m_CurEntityId, m_OffIndex and m_CurAttachFxId. A builder
 * finds the config row, creates the model and lets Put attach it; effects, camera and bounds
 * follow only after that, because Put may send the model back to the pool. When the row, the model
 * or the place is missing, the builder simply stops.
 */
using System.Numerics;
using PBProto;
using static Client.Actor.EActorPriorityType;
using static Client.UI.ShowModels;

namespace Client.UI;

// Creates all models that are not players: creatures, pets, mounts, wings, weapons and treasures.
public sealed partial class SolenUISceneManager
{
    /// <summary>The row of the camera sheet for stages with several models.</summary>
    private const int SlotsCameraId = 5000;

    /// <summary>
    /// Added by moving the whole stage, not the model. CreateModel sets the stage's position back
    /// to zero before the next model is built, so the shift does not carry over.
    /// </summary>
    private static readonly Vector3 s_PlaceOfSmallThings = new(0, 0, -20);

    /// <summary>Creates a weapon to be shown by itself. Null when its row has no client data.</summary>
    /// <param name="show_status">Whether the weapon's own clip is played instead of the occupation's.</param>
    public CharacterInstance? CreateWeaponInstance(int weaponId, int style, int gender, int camp, List<PBFashionShowData>? roleFashionShow,
        CfgShenbing? shenbing, int spec, ref List<string>? miniResList, bool show_status)
    {
        // Cleared first, so that a failed creation does not leave the id of an earlier weapon
        // behind.
        m_WeaponId = None;
        if (shenbing?.client is not { } client)
            return null;
        var wishes = new PlayerInstanceOtherData { priorityType = EActorPriority_Story, is_ui_weapon = true, layer = StageLayer, in_ui = true, specId = spec };
        if (PlayerInstanceUtils.CreateInstance(weaponId, style, gender, camp, roleFashionShow, wishes, ref miniResList) is not { } model)
            return null;
        m_WeaponId = weaponId;
        // With show_status the weapon's own clip wins, and a weapon without one for this spec
        // keeps the clip already in m_AnimStr. The field must be set here because the load
        // callback reads it later.
        m_AnimStr = show_status ? ShowClipOf(client) ?? m_AnimStr : DefaultClip(style, specId: 0);
        model.AddLoadedCallback(LoadedWeaponCallBack);
        return model;
    }

    /// <summary>
    /// Reads m_AnimStr when loading ends, not when the callback is registered, so a clip chosen in
    /// between is the one played. PlayInstanceAnim reaches only a UISceneBg; on another kind of
    /// stage nothing happens.
    /// </summary>
    private void LoadedWeaponCallBack(bool success) => PlayInstanceAnim(m_AnimStr);

    /// <summary>
    /// Takes the first clip of the entry whose spec_id equals m_SpecID. Null when there is no such
    /// entry or its list is empty, so callers need a fallback.
    /// </summary>
    private string? ShowClipOf(CfgShenbingClient client) => client.spec.Find(spec => spec.spec_id == m_SpecID)?.ui_anim.FirstOrDefault()?.anim;

    private void CreateNpcEntityAndAttach(UISceneBase stage)
    {
        // The order matters: id 0 means no creature was asked for, and Put runs last because it
        // takes over a model that already exists.
        if (m_CurCreatureID == 0 || Creature(m_CurCreatureID, castsShadows: true, [Stand]) is not { } model
            || Put(stage, model, m_OffIndex) == null)
            return;
        LetTurn(stage, model);
        stage.SetInstancePos(GetCameraParams(m_CurEntityEnum, SlotsCameraId, occupation: 0));
        // The null-forgiving marks here and below rely on Creature having returned a model only
        // for a row that exists and has client data.
        var creature = Row<CfgCreatureSheet>(m_CurCreatureID)!;
        // The creature's own effect goes before that of its art row. For example, an attach_fx_id
        // of 0 fails the "> 0" test and the art row's id is used.
        AddEffect(model, creature.client_info!.attach_fx_id is > 0 and var own ? own : ArtOf(creature)!.attach_fx_id, StageLayer);
        model.PlayAnimation(Stand);
    }

    private void CreateHuoyueduEntityAndAttach(UISceneBase stage)
    {
        // The row names both the creature that carries the effect and the effect itself.
        // ShowEffectBearer may return null, and that null goes on to AddEffect.
        if (Asked<CfgHuoyueduSheet>() is { } row)
            AddEffect(ShowEffectBearer(stage, row.npc_id, row.ui_scene_id), row.fx_id, StageLayer);
    }

    private void CreateJianpoEntityAndAttach(UISceneBase stage)
    {
        // Unlike the builder above, the effect comes from the request in m_CurAttachFxId, not from
        // the row, and it is played with its sound.
        if (Asked<CfgJianpoSheet>() is { } row)
            AddEffect(ShowEffectBearer(stage, row.npc_id, row.ui_scene_id), m_CurAttachFxId, StageLayer, playAudio: true);
    }

    /// <summary>
    /// Shows a creature whose purpose is to carry an effect, so it is neither turnable nor given a
    /// clip here. Null means that nothing stands on the stage; Put has then already removed a model
    /// it could not place.
    /// </summary>
    private ActorInstance? ShowEffectBearer(UISceneBase stage, int creatureId, int cameraId)
    {
        if (Creature(creatureId, castsShadows: true) is not { } model || Put(stage, model, WholeStage) == null)
            return null;
        PlaceWithoutMirror(stage, cameraId);
        return model;
    }

    /// <summary>
    /// The pet may take the whole stage or one slot, depending on m_OffIndex, and its look follows
    /// m_PetSkinIndex.
    /// </summary>
    private void CreatePetEntityAndAttach(UISceneBase stage)
    {
        if (Asked<CfgPetSheet>() is not { pet_client: { } client } row
            || Pet(row, m_PetSkinIndex, EActorPriority_Story, Stand, StageLayer) is not { } model
                || Put(stage, model, m_OffIndex) == null)
            return;
        AddEffect(model, m_CurAttachFxId, StageLayer);
        var art = PetEntity.GetPetSkinArtSheet(row, m_PetSkinIndex);
        // A pet with its own camera row uses it under the kind UnrealMount, whatever kind was
        // asked for. With ui_scene_id 0 the camera is worked out from the default row, the skin's
        // avatar_control and its scale, where a missing art row counts as scale 1.
        stage.SetInstancePos(client.ui_scene_id != 0
            ? GetCameraParams(ModleEntityType.UnrealMount, client.ui_scene_id, occupation: 0)
            : GetCameraDynamicParam(m_CurEntityEnum, UserPetManager.GetInstance().def_ui_scene_id, art?.avatar_control, art?.scale ?? 1, m_CurUIPanelName));
        stage.SetMirrorStatus(false);
        model.InitSimpleAniFsm(client.ui_simplefsm_id);
        // On a stage with a rotating camera the model gets no bound, so this return must stay
        // ahead of the bounds below.
        if (stage.m_IsCameraRotate)
            return;
        if (art?.control_info is { } control)
            SetBound(model, control);
        else
            SetPersonBound(model);
    }

    private void CreateMountEntityAndAttach(UISceneBase stage)
    {
        // The mount is built from m_MountClientInfo; the id serves only as a check. ClearBaseData
        // zeroes the id but keeps the client info, so without this check a mount from an earlier
        // request could come back.
        if (m_CurEntityId == 0 || m_MountClientInfo is not { control_info: { } control } client
            || Mount(client, castsShadows: true, Stand) is not { } model || Put(stage, model, WholeStage) == null)
            return;
        AddEffect(model, m_CurAttachFxId, StageLayer);
        var camera = GetCameraParams(m_CurEntityEnum, client.ui_scene_id, occupation: 0);
        // A set m_IgnoreInstanceSetPos keeps the present camera for one placed mount. It is
        // cleared right afterwards, so the next mount moves the camera again.
        if (!m_IgnoreInstanceSetPos)
            stage.SetInstancePos(camera);
        m_IgnoreInstanceSetPos = false;
        stage.SetMirrorStatus(false);
        model.InitSimpleAniFsm(client.ui_simplefsm_id);
        if (stage.m_IsCameraRotate)
            return;
        MakeTurnable(model);
        SetBound(model, control);
    }

    private void CreateWingEntityAndAttach(UISceneBase stage)
    {
        // Only a UISceneBg has the mEffects that Wings needs, so other kinds of stage get no
        // wings.
        if (stage is not UISceneBg single || Asked<CfgWingSheet>() is not { client_info: { } client } row)
            return;
        var model = Wings(row, EActorPriority_Story, single.mEffects, StageLayer, EFxType.EFx_UI, Stand, gender: m_Gender);
        if (model == null || Put(stage, model, WholeStage) is not { } place)
            return;
        PlaceWithoutMirror(stage, client.ui_scene_id);
        model.InitSimpleAniFsm(client.wing_fsm_id);
        // The alpha effect has to wait for loading, because the model's parts may not be there yet
        // when it is placed.
        place.WhenLoaded(_ => model.PlayAlphaEffect(1));
        stage.Transform.LocalPosition = s_PlaceOfSmallThings;
    }

    private void CreateQiBaoEntity(UISceneBase stage)
    {
        // Here the id belongs to a skin, which LingqiManager looks up, so Asked is not used.
        if (m_CurEntityId == 0 || LingqiManager.GetInstance().GetCfgQiBaoSkinClient(m_CurEntityId) is not { } skin
            || Treasure(skin, EActorPriority_Story) is not { } model || Put(stage, model, m_OffIndex) == null)
            return;
        AddEffect(model, skin.ui_afx_id, StageLayer);
        PlaceWithoutMirror(stage, skin.ui_scene_id);
        MakeTurnable(model);
        // A skin without avatar_info gets a small fixed bound, with radius 0.7 and height 0.1,
        // instead of the person-sized one used elsewhere.
        if (skin.avatar_info is { } control)
            SetBound(model, control);
        else
            model.SetControllerBound(Vector3.Zero, radius: 0.7f, height: 0.1f, skinWidth: 0);
        stage.Transform.LocalPosition = s_PlaceOfSmallThings;
    }

    private void CreateGodWeaponEntityAndAttach(UISceneBase stage)
    {
        // The user is required because the weapon is created for the user's occupation, gender and
        // camp.
        if (User is not { } user || Asked<CfgShenbing>() is not { client: { } client } row)
            return;
        List<string>? missing = null;
        // This call also sets m_WeaponId and m_AnimStr. The list of missing resources is required
        // by the signature and is not read afterwards.
        var model = CreateWeaponInstance(m_CurEntityId, user.Occupation, user.Gender, user.Camp, null, row, m_SpecID, ref missing, show_status: true);
        if (model == null || Put(stage, model, m_OffIndex) == null)
            return;
        AddEffect(model, m_CurAttachFxId, StageLayer);
        PlaceWithoutMirror(stage, client.ui_scene_id);
        // Without a clip for this spec nothing is started here, and the load callback plays
        // whatever m_AnimStr holds.
        if (ShowClipOf(client) is { } clip)
            model.PlayAnimation(clip);
    }

    /// <summary>
    /// Looks up the requested id in the given sheet. Id 0 stands for "nothing asked" and gives null
    /// without a lookup, so builders can treat it like a missing row.
    /// </summary>
    private T? Asked<T>() where T : WireRecord => m_CurEntityId == 0 ? null : Row<T>(m_CurEntityId);

    private void PlaceWithoutMirror(UISceneBase stage, int cameraId)
    {
        stage.SetInstancePos(GetCameraParams(m_CurEntityEnum, cameraId, occupation: 0));
        stage.SetMirrorStatus(false);
    }

    /// <summary>
    /// Makes a model turnable unless the stage's camera rotates. The bound goes with it: a larger
    /// radius widens the area around the figure, and the player's own copy uses 0.8 instead of 1.4.
    /// </summary>
    private static void LetTurn(UISceneBase stage, ActorInstance model, float radius = 1.4f)
    {
        if (stage.m_IsCameraRotate)
            return;
        MakeTurnable(model);
        SetPersonBound(model, radius);
    }
}
