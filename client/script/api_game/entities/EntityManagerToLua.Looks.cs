/*
 * Gives scripts control over how entities are shown: visibility, layer, shadow, alpha, material,
 * animation state, weapon and transformation. A call either passes its arguments to Entities or
 * ShadowModule, or finds one entity by id through a helper such as CharacterOf, PlayerOf,
 * OperationOf or NpcOf and changes it. When that lookup gives null, the call quietly does nothing,
 * so scripts may use ids of entities that have gone. No state is kept here: what is set lives in
 * the entity or the module, and the Recover and Remove calls undo it there.
 */
using static Client.Script.GameApi;

namespace Client.Script;

// Changes how entities look and whether they are visible.
public sealed partial class EntityManagerToLua
{
    /// <summary>
    /// Written to specialLayer to cancel a layer that SetEntityLayer put on a client entity.
    /// Characters that are not client entities never get this value, because they have their own
    /// RecoverEntityLayer.
    /// </summary>
    private const int NoLayer = -1;

    /// <summary>
    /// Only 1 means visible, so 0, 2 and -1 all hide the entity.
    /// </summary>
    public static void EnableEntityVisible(int entity_id, int visible) => CharacterOf(entity_id)?.enableVisible = visible == 1;

    public static void SetEntityActive(int entity_id, int active) => CharacterOf(entity_id)?.SetLogicShow(active == 1);

    public static void SetEntityActiveByNpcID(int npcId, bool active) => Entities.SetEntityActiveByNpcID(npcId, active);

    public static void HideEntityById(int entityId) => Entities.HideEntityById(entityId);

    public static void RecoverEntityById(int entityId) => Entities.RecoverEntityById(entityId);

    public static void HideEntityExceptByEntityId(int entityId) => Entities.HideEntityExceptByEntityId(entityId);

    public static void RecoverEntityExceptByEntityId(int entityId) => Entities.RecoverEntityExceptByEntityId(entityId);

    public static void TalkNpcStartHidePlayer() => Entities.TalkNpcStartHidePlayer();

    public static void TalkNpcEndShowPlayer() => Entities.TalkNpcEndShowPlayer();

    public static void SetEntityLayer(int entity_id, int layer)
    {
        // The client entity is asked first, and the character is used only when no client entity
        // has this id. RecoverEntityLayer must keep the same order, or it would undo the layer on
        // a different object from the one that was changed.
        if (ClientEntities.GetClientEntityByEntityID(entity_id) is { } entity)
            entity.specialLayer = layer;
        else
            CharacterOf(entity_id)?.SetEntityLayer(layer);
    }

    public static void RecoverEntityLayer(int entity_id)
    {
        if (ClientEntities.GetClientEntityByEntityID(entity_id) is { } entity)
            entity.specialLayer = NoLayer;
        else
            CharacterOf(entity_id)?.RecoverEntityLayer();
    }

    /// <summary>
    /// The user is always included here, as scripts have no parameter to leave him out.
    /// </summary>
    public static void ChangeAllShadowShowState(int active) => Entities.ChangeAllShadowShowState(active == 1, containUser: true);

    public static void AddSimpleShadowDisableLayer(int layer) => ShadowModule.AddDisableLayer(layer);

    public static void RemoveSimpleShadowDisableLayer(int layer) => ShadowModule.RemoveDisableLayer(layer);

    public static void RemoveAllSimpleShadowDisableLayer() => ShadowModule.RemoveAllDisableLayer();

    public static void SetEntityAlpha(int entity_id, int alpha) => CharacterOf(entity_id)?.SetEntityAlpha(alpha);

    public static void EnableEntityPlayAlpha(int entity_id, int enable) => CharacterOf(entity_id)?.EnableEntityPlayAlpha(enable == 1);

    public static void PlayEntityAlpha(int entity_id, float target_alpha)
    {
        // The character needs a loaded instance. Without one the request is dropped and not kept
        // for later, so a script that calls too early has to call again.
        if (CharacterOf(entity_id) is { entityDisplay.characterInstance: not null } character)
            character.SetMaxAlphaIncludeHolds(target_alpha);
    }

    public static void PlayEntityWeaponAlpha(int entity_id, float target_alpha, float delay, float duration, int[]? afx_id)
        => PlayerOf(entity_id)?.PlayWeaponAlpha(target_alpha, delay, duration, afx_id);

    /// <summary>With an unknown state name, the calling script gets an error.</summary>
    public static void SetEntityState(int entityid, int active, string? stateStr)
        => CharacterOf(entityid)?.stateManager.SetState(Enum.Parse<EAniStateType>(stateStr ?? ""), force: active > 0);

    /// <summary>
    /// Any positive number forces the state, unlike the flags that are compared with 1: an active
    /// of 2 counts as true here but as false in SetEntityActive.
    /// </summary>
    public static void SetEntityStateByID(int entity_id, int stateId, int active)
        => CharacterOf(entity_id)?.stateManager.SetState(stateId, force: active > 0);

    /// <summary>
    /// The cast does not check the number, so a layerTypeID outside the enum still reaches the
    /// character. A null animation name is passed as an empty string.
    /// </summary>
    public static void PlayExtraLayerAnim(int entity_id, int layerTypeID, string? anim_name, int replay, int crossFadeTime)
        => CharacterOf(entity_id)?.PlayExtraLayerAnimation((EExtraLayerType)layerTypeID, anim_name ?? "", replay == 1, crossFadeTime);

    public static void SpecialOperationEntityPlayAnim(int entity_id, int state_index) => OperationOf(entity_id)?.PlaySceneInteractAnim(state_index);

    public static void SpecialOperationEntityAttach(int entity_id, int tar_entity_id, string? attachedBoneName)
    {
        // The target must be a character with a transform to attach to. Otherwise the operation
        // entity is not even looked up and stays as it is.
        if (CharacterOf(tar_entity_id)?.trans is { } model)
            OperationOf(entity_id)?.SceneInteractObjAttach(model, attachedBoneName);
    }

    public static void SpecialOperationEntityUnAttach(int entity_id, string? attachedBoneName)
        => OperationOf(entity_id)?.SceneInteractObjUnAttach(attachedBoneName);

    public static void NpcTransform2Npc(int entityID, int npcID) => NpcOf(entityID)?.Transform2Npc(npcID, effect_id: 0);

    public static void RecoverNpcTransform(int entityID) => NpcOf(entityID)?.RevertTransform();

    public static void ResetEntityRootScale(int entityID) => EntityOf(entityID)?.entityDisplay.ActorInstance?.ResetEntityRootScale();

    public static void SetActorLookAtUserActive(int entityID, bool active)
        => EntityOf(entityID)?.entityDisplay.characterInstance?.SetActorLookAtUserActive(active);

    /// <summary>
    /// A player whose isChangeSkill is set counts as transformed even when IsTransform() says no.
    /// An id that is not a player's gives false.
    /// </summary>
    public static bool EntityIsTransform(int entityId) => PlayerOf(entityId) is { } player && (player.IsTransform() || player.isChangeSkill);

    public static void EntityIsTransformMecha(int entityId, out int ret) => ret = Flag(PlayerOf(entityId)?.IsTransformMecha());

    public static void ChangeTransformMechaFx(int entityID, int fxID) => PlayerOf(entityID)?.ChangeTransformMechaFx(fxID);

    public static void ChangeTransformMechaPosFx(int entityID, int pos, int afxID) => PlayerOf(entityID)?.ChangeTransformMechaPosFx(pos, afxID);

    public static void ChangeTransformMechaWingFx(int entityID, int afxID) => PlayerOf(entityID)?.ChangeTransformMechaWingFx(afxID);

    public static void ChangeEntityMaterial(int entityID, string? matName) => CharacterOf(entityID)?.SetMaterialIncludeHolds(matName);

    public static void RecoverEntityMaterial(int entityID) => CharacterOf(entityID)?.RecoverMaterialIncludeHolds();

    /// <summary>
    /// Two things may be missing, the character or its qiBaoModule, and either one makes the call
    /// do nothing.
    /// </summary>
    public static void OnQiBaoChange(int entity_id, int id, int wingId) => CharacterOf(entity_id)?.qiBaoModule?.ChangeQiBao(id, wingId);

    public static void PlayQiBaoAction(int entity_id, float time) => CharacterOf(entity_id)?.qiBaoModule?.PlayQiBaoAction(time);

    public static void GodWeaponSwitch(int entityID, int weaponId) => Entities.GodWeaponSwitch(entityID, weaponId);

    public static void SetPlayerWeaponActive(int entityId, bool active) => PlayerOf(entityId)?.SetWeaponActive(active);

    public static void SetEntityFollowNpc(int entity_id, int followNpc) => CharacterOf(entity_id)?.isFollowNpc = followNpc == 1;

    /// <summary>
    /// An entity of another kind gives null just like an unknown id, so callers need only one null
    /// check.
    /// </summary>
    private static OperationEntity? OperationOf(int entityId) => EntityOf(entityId) as OperationEntity;

    /// <summary>
    /// The type alone is not enough: an NPCEntity whose IsNpc() is false also gives null, which
    /// keeps both transform calls away from it.
    /// </summary>
    private static NPCEntity? NpcOf(int entityId) => EntityOf(entityId) is NPCEntity npc && npc.IsNpc() ? npc : null;
}
