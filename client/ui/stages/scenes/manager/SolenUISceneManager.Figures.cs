/*
 * Builds models of people: copies of the user, other players from dress ids, mechas, fashion and
 * weapon presentations, and the wedding pair. CreateModel calls the builders, which take their
 * input from the request fields or from the user. ShowFigure, ShowPlayer and ShowRole do the
 * shared work of creating and placing a model and return null if either fails. The builders then
 * set camera, clip and bounds, and Adorn adds part dresses, wings and treasure where they apply.
 * The weapon presentation also starts the timer that DoUpdate counts down.
 */
using PBProto;
using static Client.Actor.EActorPriorityType;
using static Client.UI.ShowModels;

namespace Client.UI;

// Creates the players' models.
public sealed partial class SolenUISceneManager
{
    private const int FigureCameraId = 1;
    private const int FashionEntityId = 255;

    /// <summary>
    /// The weapon type is appended as one more id, even when it is None, so Outfit also receives
    /// -1. A new list is made on each read.
    /// </summary>
    private List<PBFashionShowData> AskedOutfit => Outfit([.. m_DressIds, m_WeaponType]);

    /// <summary>For some models the scripts name only one piece of clothing; the default fashions are added to it.</summary>
    private static List<PBFashionShowData> Completed(List<PBFashionShowData> outfit) => [.. outfit, .. PlayerInstanceUtils.DefaultsBeside(outfit)];

    private void CreateUserEntityAndAttach(UISceneBase stage)
    {
        // The copy is requested without wings because Adorn hangs them at the end, using the id
        // from the user's wing module, or 0 when there is no module.
        if (User is not { } user || user.GetCloneEntityInstance(StageLayer, m_ShowWeapon, in_ui: true, show_wing: false) is not CharacterInstance model
            || Put(stage, model, WholeStage) is not { } place)
            return;
        (model.occ, model.Gender, model.Camp) = (user.Occupation, user.Gender, user.Camp);
        AddWeaponEffects(user, model);
        LetTurn(stage, model, radius: 0.8f);
        PresentClone(stage, user, model, FigureScale(model));

        // The player's copy already has its part dresses.
        Adorn(place, user.Gender, partDressIds: [], user.wingModule?.m_WingId ?? 0, EFxType.EFx_UserChibang, user.qiBaoModule?.qibaoSkinId ?? 0);
    }

    private void CreateUserEntityMechaAndAttach(UISceneBase stage)
    {
        // Here the copy brings its wings along, so no Adorn follows. The call also reports the
        // vertical centre offset that the bound needs.
        if (User is not { } user || user.GetCloneEntityMechaInstance(StageLayer, m_ShowWeapon, show_wing: true, out float centerOffsetY,
            in_ui: true) is not { } model
            || Put(stage, model, WholeStage) == null)
            return;
        model.occ = user.Occupation;
        // One scale serves both the bound and the camera, so that the touch area and the framing
        // agree.
        float scale = FigureScale(model);
        // The same rule as in LetTurn, written out because a mecha's bound depends on occupation,
        // gender, scale and centre offset instead of a radius.
        if (!stage.m_IsCameraRotate)
        {
            MakeTurnable(model);
            SetInstanceControllerBound(model, user.Occupation, user.Gender, scale, centerOffsetY);
        }
        PresentClone(stage, user, model, scale);
    }

    /// <summary>
    /// Shared ending for both copies of the user. The camera follows the request's m_occupation and
    /// the figure's scale, while the clip follows the user's own style and spec.
    /// </summary>
    private void PresentClone(UISceneBase stage, UserEntity user, CharacterInstance model, float figureScale)
    {
        stage.SetMirrorStatus(true);
        stage.SetInstancePos(GetCameraDynamicParamByFigure(m_CurEntityEnum, FigureCameraId, m_occupation, figureScale));
        model.PlayAnimation(DefaultClip(user.Style, user.GetSpecId()));
    }

    private void CreateFashionAddAttach(UISceneBase stage)
    {
        // Both None and 0 count as "no weapon chosen", and the user's own weapon is taken. It is
        // written back to the field, so a rebuild from the same request shows the same weapon.
        // Without a user the value stays as it is.
        if (m_WeaponId < 1 && User is { } user)
            m_WeaponId = user.GodWeaponId;
        var look = new PBRoleFashionShow();
        look.show_data.AddRange(Completed(Outfit(m_DressIds)));
        if (ShowRole(stage, m_WeaponId, m_occupation, look, m_CanRotate) is not { } model)
            return;
        model.entityID = FashionEntityId;
        stage.SetInstancePos(GetCameraParams(ModleEntityType.Fashion, FigureCameraId, m_occupation));
        // Only an empty clip name is replaced. A name left in m_AnimStr, including the initial
        // Stand, is played as it is.
        if (m_AnimStr.Length == 0)
            m_AnimStr = DefaultClip(m_occupation, specId: 0);
        model.PlayAnimation(m_AnimStr);
    }

    /// <summary>
    /// Presents a weapon in the hands of a figure with the user's occupation and fashions. The
    /// stage effect is started before the model's data is checked, so it also appears when no model
    /// can be built.
    /// </summary>
    private void CreateGodWeaponShowEntityAndAttach(UISceneBase stage)
    {
        if (m_CurEntityId == 0)
            return;
        (stage as UISceneBg)?.ShowActiveEffect(m_Effect);
        if (User is not { playerFashionShow: { } fashions } user || Asked<CfgShenbing>()?.client is not { } client
            || ShowRole(stage, m_CurEntityId, user.Occupation, fashions, canRotate: true) is not { } model)
            return;
        // A camera row from the request goes before the weapon's own and is used up by this call.
        stage.SetInstancePos(GetCameraParams(m_CurEntityEnum, m_Scene_camer_id != 0 ? m_Scene_camer_id : client.ui_scene_id, occupation: 0));
        m_Scene_camer_id = 0;
        m_AnimStr = m_EffectStatue ? ShowClipOf(client) ?? m_AnimStr : DefaultClip(user.Occupation, specId: 0);
        model.PlayAnimation(m_AnimStr);

        // The timer shows the hidden model. Without a delay the timer would never run, so the model is visible at once.
        showTime = m_GodWeaponShowTime;
        // With m_GodWeaponShowTime at 1.5 the owner starts inactive, DoUpdate counts the 1.5 down,
        // and InstanceAnim then receives m_EffectStatue and m_AnimStr. CreateModel zeroes showTime
        // before calling this builder, so an older countdown cannot interfere.
        model.Owner.SetActive(showTime <= 0);
    }

    /// <summary>
    /// Creates a figure from weapon, occupation and fashions alone; gender, camp, spec and wings
    /// are passed as 0. CreateModel has already emptied the stage, and auto_remove_old is false.
    /// </summary>
    private static CharacterInstance? ShowRole(UISceneBase stage, int weaponId, int occupation, PBRoleFashionShow fashions, bool canRotate)
    {
        List<string>? missing = null;
        var model = CreateRoleManager.GetInstance().CreateRoleInstance(weaponId, occupation, gender: 0, camp: 0, spec_id: 0, wing_id: 0, partDressIdList: null,
            fashions, canRotate, auto_remove_old: false, ref missing, StageLayer);
        if (model == null || Put(stage, model, WholeStage) == null)
            return null;

        stage.SetMirrorStatus(true);
        return model;
    }

    /// <summary>
    /// Fills a single slot and leaves the others alone, so a group is built with one request per
    /// slot. The camera row is the same for all of them.
    /// </summary>
    private void CreateMultipleShowEntityAndAttach(UISceneBase stage)
    {
        if (ShowFigure(stage, m_OffIndex, AskedOutfit) is not { } place)
            return;
        stage.SetInstancePos(GetCameraParams(ModleEntityType.Multiple, SlotsCameraId, occupation: 0));
        Adorn(place, m_Gender, m_PartDressIdList, m_WingID, EFxType.EFx_PlayerChibang, m_QiBaoID);
    }

    private void CreatePlayerShowEntityAndAttach(UISceneBase stage)
    {
        if (ShowPlayer(stage, AskedOutfit) is { } place)
            Adorn(place, m_Gender, m_PartDressIdList, m_WingID, EFxType.EFx_UserChibang, m_QiBaoID);
    }

    private void CreatePlayerEntityAndAttachWithWing(UISceneBase stage)
    {
        // The order of the tests matters: the player is placed before the wing row is looked up,
        // so a missing row leaves a player without wings. m_CurEntityId names the wing here, and
        // m_WingID is not used.
        if (stage is not UISceneBg single || ShowPlayer(stage, Completed(AskedOutfit))?.Model is not { } model
            || Asked<CfgWingSheet>() is not { client_info: { } client } row)
            return;
        var wing = Wings(row, EActorPriority_UserOwn, single.mEffects, StageLayer, EFxType.EFx_UI, Stand, gender: m_Gender);
        if (wing == null)
            return;
        // The wings do not pass through Put, where other models get their layer, so it is set by
        // hand.
        SetLayer(wing, StageLayer);
        ModelAdornments.HangWing(model, wing, client, m_Gender);
        single.SetWingInStance(wing);
    }

    /// <summary>
    /// Places one player on the whole stage. The camera kind is Player even when the request was
    /// PlayerWithWing. LetTurn applies only if the request allows turning.
    /// </summary>
    private HeldModel? ShowPlayer(UISceneBase stage, List<PBFashionShowData> outfit)
    {
        if (ShowFigure(stage, WholeStage, outfit) is not { Model: { } model } place)
            return null;
        stage.SetInstancePos(GetCameraParams(ModleEntityType.Player, FigureCameraId, m_occupation));
        if (m_CanRotate)
            LetTurn(stage, model);
        return place;
    }

    private void CreatePlayerShowEntityMechaAndAttach(UISceneBase stage)
    {
        var outfit = new MechaOutfit(m_DressIds, m_occupation, m_Gender, m_Camp);
        if (ShowFigure(stage, WholeStage, outfit.Fashions)?.Character is not { } model)
            return;
        // Must come after ShowFigure, because the stage plays the effect on a model it already
        // holds. A value of 0 means no effect.
        if (m_WeaponSoul > 0)
            stage.PlayAddFxByAnimationID4ActorByID(m_WeaponSoul, play_audio: true);
        var wing = AddWing(model, m_WingID, m_Gender, EFxType.EFx_UserChibang, fades: true);
        (stage as UISceneBg)?.SetWingInStance(wing);

        // The scale returned by Shape sets both the camera and the bound, so it has to be known
        // before either.
        float scale = outfit.Shape(model);
        stage.SetInstancePos(GetCameraDynamicParamByFigure(ModleEntityType.PlayerMecha, FigureCameraId, m_occupation, scale));
        if (!m_CanRotate || stage.m_IsCameraRotate)
            return;
        MakeTurnable(model);
        SetInstanceControllerBound(model, m_OffStyle, m_Gender, scale, outfit.CenterOffsetY);
    }

    /// <summary>
    /// Creates a player from the m_Off fields, gender, camp and spec, with the outfit given by the
    /// caller. Null means there was no model or no place; in the second case Put has already
    /// removed the model.
    /// </summary>
    private HeldModel? ShowFigure(UISceneBase stage, int slot, List<PBFashionShowData> outfit)
    {
        var wishes = new PlayerInstanceOtherData { in_ui = true, layer = StageLayer, specId = m_SpecID };
        var model = ShowModels.Player(m_OffWeaponId, m_OffStyle, m_Gender, m_Camp, outfit, wishes);
        model?.PlayAnimation(DefaultClip(m_OffStyle, m_SpecID));
        return model == null ? null : Put(stage, model, slot);
    }

    /// <summary>
    /// Takes the scene object because the wedding stage is found by its own component. The old pair
    /// is removed before the user is checked, so it goes even when no new pair can be made.
    /// </summary>
    private void CreateMarryShowEntityAndAttach(SceneObject go)
    {
        var stage = go.GetComponent<UIMarrySceneBg>();
        stage?.DestroyEntityObj();
        if (stage == null || User is not { } user)
            return;

        Wed(user.GetCloneEntityInstance(StageLayer, is_show_weapon: false, in_ui: true), slot: 0);
        var wishes = new PlayerInstanceOtherData { priorityType = EActorPriority_Story, is_show_weapon = false, layer = StageLayer };
        // Type 0 pairs the user with a creature, which gets no adornments. Any other type builds a
        // second player from the request, and Adorn runs only if that player was really placed.
        if (m_MarryType == 0)
            Wed(Creature(m_MarryNpcId, castsShadows: true), slot: 1);
        else if (Wed(ShowModels.Player(m_OffWeaponId, m_OffStyle, m_Gender, m_Camp, AskedOutfit, wishes), slot: 1) is { } partner)
            Adorn(partner, m_Gender, m_PartDressIdList, m_WingID, EFxType.EFx_UI, m_QiBaoID);

        // Plays the part of Put for this stage, whose attach method takes the slot directly. The
        // attach call is made for a null model too; only Settle is skipped.
        HeldModel? Wed(ActorInstance? model, int slot)
        {
            model?.PlayAnimation(Stand);
            stage.AttachParentNode(model, slot);
            return model == null ? null : Settle(model, stage.Slot(slot));
        }
    }

    /// <summary>
    /// Falls back to Stand when the configured name is null or empty. Callers without a style pass
    /// the occupation as the first argument.
    /// </summary>
    private static string DefaultClip(int style, int specId)
        => PlayerConfigManager.GetInstance().GetPlayerUISceneDefaultAnim(style, specId) is { Length: > 0 } clip ? clip : Stand;
}
