using System.Numerics;
using PBProto;
using static Client.Actor.EActorPriorityType;

namespace Client.UI;

/// <summary>
/// Makes the models that stages and portraits show, and has the operations that both need. Parts that must still be downloaded appear when they have
/// come, so callers needn't know what is missing.
/// </summary>
internal static class ShowModels
{
    public const string Stand = "stand";
    public const EMiniCheckResType NoReplace = EMiniCheckResType.EMiniCheckRes_NoReplace;

    private const float FullChannel = 255;

    public static UserEntity? User => EntityManager.GetInstance().userEntity;

    public static T? Row<T>(int id) where T : WireRecord => SheetCfgManager.GetInstance().GetSheetConfigByID<T>(id);

    public static List<PBFashionShowData> Outfit(IEnumerable<int>? fashionIds) => PlayerInstanceUtils.FashionsOf(fashionIds).show_data;

    public static CfgCreatureArtSheet? ArtOf(CfgCreatureSheet? creature)
        => creature?.client_info is { } client ? Row<CfgCreatureArtSheet>(client.art_id) : null;

    /// <summary>A creature at the scale of its art row; null if one of its rows is missing.</summary>
    public static ActorInstance? Creature(int sheetID, bool castsShadows, List<string>? preloaded = null)
    {
        var creature = Row<CfgCreatureSheet>(sheetID);
        if (ArtOf(creature) is not { } art)
            return null;
        List<string>? missing = null;
        var model = NPCEntity.CreateInstance(creature, use_fake: false, EActorPriority_Story, NoReplace, ref missing, preloaded, !castsShadows);
        model?.SetScale(art.scale);
        return model;
    }

    /// <summary>A pet at the scale of its skin's art row.</summary>
    public static CharacterInstance? Pet(CfgPetSheet? pet, int skinIndex, EActorPriorityType priority, string firstClip, int layer)
    {
        if (pet?.pet_client == null)
            return null;
        List<string>? missing = null;
        var art = PetEntity.GetPetSkinArtSheet(pet, skinIndex);
        var model = PetEntity.CreateInstance(pet, art, is_ui: true, use_fake: false, NoReplace, ref missing, priority, firstClip, layer, EFxType.EFx_UI);
        if (model == null)
            return null;
        SetLayer(model, layer);
        model.SetScale(art?.scale ?? 1);
        return model;
    }

    public static CharacterInstance? Mount(CfgMountClientInfo? client, bool castsShadows, string firstClip)
    {
        List<string>? missing = null;
        return client == null ? null : MountModule.CreateInstance(ref client, !castsShadows, NoReplace, ref missing, EActorPriority_Story, firstClip);
    }

    public static CharacterInstance? Treasure(CfgQiBaoSkinSheet? skin, EActorPriorityType priority)
    {
        List<string>? missing = null;
        return skin == null ? null : QiBaoModule.CreateInstance(ref skin, priority, useFake: false, NoReplace, ref missing);
    }

    public static CharacterInstance? Player(int weaponId, int style, int gender, int camp, List<PBFashionShowData>? outfit, PlayerInstanceOtherData wishes)
    {
        List<string>? missing = null;
        return PlayerInstanceUtils.CreateInstance(weaponId, style, gender, camp, outfit, wishes, ref missing);
    }

    public static CharacterInstance? Wings(CfgWingSheet? row, EActorPriorityType priority, List<int>? effects, int layer, EFxType fxType, string firstClip = "",
        bool fades = false, int gender = 0)
    {
        List<string>? missing = null;
        return WingModule.CreateInstance(ref row, priority, NoReplace, ref missing, effects, layer, fxType, firstClip, fades, gender);
    }

    /// <summary>Attaches a treasure to a loaded model, behind its wings if it has some.</summary>
    public static void HangTreasure(ActorInstance figure, CharacterInstance treasure, CfgQiBaoSkinSheet skin, int wingId)
    {
        var offset = CfgUtils.Str2Vec3(skin.local_offset);
        if (wingId > 0 && WingModule.GetWingThickness(wingId) is > 0 and var thickness && figure.GetBoneByNameEx(skin.stick_bone_name) is { } bone)
            offset += bone.InverseTransformPoint(bone.Position - thickness * figure.trans.Forward);
        figure.AttachActorInstance(treasure, skin.stick_bone_name, offset, skin.anchors);
        treasure.InitSimpleAniFsm(skin.simple_fsm_id);
    }

    /// <summary>Sets the layer, also for parts that are loaded later.</summary>
    public static void SetLayer(ActorInstance model, int layer)
    {
        (model as CharacterInstance)?.ChangeLayer(layer);
        model.Owner.SetLayerOfTree(layer);
    }

    public static List<int>? AddEffect(ActorInstance? model, int fxID, int layer, bool playAudio = false, EFxType type = EFxType.EFx_UI)
        => model == null || fxID == 0 ? null : AttachedFxManager.GetInstance().AddFxByAnimationID4ActorByID(fxID, model, type, delay: 0, layer, playAudio);

    public static void RemoveEffects(List<int>? runtimeIDs) => runtimeIDs?.ForEach(AttachedFxManager.GetInstance().RemoveActorFxByRuntimeID);

    public static float FigureScale(ActorInstance model) => (model as CharacterInstance)?.GetPartBoneScale(CharacterInstance.s_FigureHeightPart) ?? 1;

    /// <summary>Lets the player turn the model by dragging across its bounds.</summary>
    public static void MakeTurnable(ActorInstance model) => model.Owner.GetOrAddComponent<ModelRotate>().Enabled = true;

    /// <summary>Sets bounds that are easy to hit, for a model of about a person's height.</summary>
    public static void SetPersonBound(ActorInstance model, float radius = 1.4f)
        => model.SetControllerBound(new Vector3(0, 1.2f, 0), radius, height: 2.4f, skinWidth: 0);

    public static void SetBound(ActorInstance model, CfgControlInfo control)
        => model.SetControllerBound(control.Center, control.radius, control.height, skinWidth: 0);

    public static void SetBound(ActorInstance model, CfgAvatarControlInfo control)
        => model.SetControllerBound(control.Center, control.radius, control.height, skinWidth: 0);

    /// <summary>Sets the bounds of an occupation, scaled with the figure.</summary>
    public static void SetInstanceControllerBound(ActorInstance? instance, int occ, int gender, float figureScale, float centerOffsetY)
    {
        if (instance == null || PlayerConfigManager.GetInstance().GetCfgPlayerControlInfo(occ, gender) is not { } control)
            return;
        var center = control.Center;
        if (figureScale != 1 || centerOffsetY != 0)
            center.Y = control.height * figureScale / 2 + centerOffsetY;
        instance.SetControllerBound(center, control.radius, control.height * figureScale, control.skinWidth);
    }

    /// <summary>Makes a colour from channels of 0 to 255.</summary>
    public static Color Shade(float r, float g, float b) => new(r / FullChannel, g / FullChannel, b / FullChannel, 1);

    /// <summary>Does the same, but a negative channel means that the tint is removed.</summary>
    public static Color Tint(float r, float g, float b) => r < 0 || g < 0 || b < 0 ? new Color(-1, -1, -1, 1) : Shade(r, g, b);
}
