/*
 * Binds the ids of incoming scene messages to the handlers in the other parts of this class.
 * RegisterMsgHandler pairs each id with a message type and a method, and the typed Register turns
 * the enum value into the number that the underlying registration takes. From then on an arriving
 * message leads to its handler, which looks up the entities or managers afresh, since nothing is
 * remembered between messages. Outgoing messages need no entry here, but the answers to them do.
 */
using PBProto;
using Solen.MsgHandle;
using static PBProto.SCENE_MOD_MSGID;

namespace Client.Entity;

/// <summary>Receives what the server says about the scene and its entities, and sends the client's reports. It keeps no state.</summary>
public sealed partial class EntityMsgHandler : MsgHandlerBase
{
    /// <summary>
    /// A new message needs one line here and a handler that takes its type. The compiler checks
    /// that type and handler fit each other, but not that the type belongs to the id, so a wrong
    /// pairing still builds. Each id is listed once.
    /// </summary>
    public override void RegisterMsgHandler()
    {
        Register<PBMsgSceneEntityInEyeshotNotify>(MSGID_SCENE_ENTITY_IN_EYESHOT_NOTIFY, OnEntityInEyeshotNotify);
        Register<PBMsgSceneEntityOutEyeshotNotify>(MSGID_SCENE_ENTITY_OUT_EYESHOT_NOTIFY, OnEntityOutEyeshotNotify);
        Register<PBMsgSceneEntityMobileGroundStateNotify>(MSGID_SCENE_ENTITY_MOBILEGROUND_STATE_NOTIFY, OnEntityMobileGroundStateNotify);
        // The constant is spelled SCEEN, so a search for the usual prefix of the scene ids misses
        // it.
        Register<PBMsgSceneSwitchSceneNotify>(MSGID_SCEEN_ENTITY_SWITCH_SCENE_NOTIFY, OnSwitchSceneNotify);
        Register<PBMsgSceneEntityPosUpdateNotify>(MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY, OnEntityPosUpdateNotify);
        Register<PBMsgSceneActorRaceNotify>(MSGID_SCENE_ACTOR_RACE_NOTIFY, OnActorRaceNotify);
        Register<PBMsgSceneCinemaPlayNotify>(MSGID_SCENE_CINEMA_PLAY_NOTIFY, OnCinemaPlayNotify);
        // One method serves several message types because a method that takes the base type
        // WireRecord can stand in for an Action of any type derived from it.
        Register<PBMsgSceneEntityPositionSetNotify>(MSGID_SCENE_ENTITY_POSITION_SET_NOTIFY, Ignore);
        Register<PBMsgSceneEntityBuffEffectNotify>(MSGID_SCENE_ENTITY_BUFFEFFECT_NOTIFY, OnEntityBuffEffectNotify);
        Register<PBMsgSceneWeatherNotify>(MSGID_SCENE_WEATHER_NOTIFY, Ignore);
        Register<PBMsgScenePreloadNotify>(MSGID_SCENE_PRELOAD_NOTIFY, OnPreloadNotify);
        // Answers SendSceneEnterReadyRequest.
        Register<PBMsgSceneEnterReadyResponse>(MSGID_SCENE_ENTER_READY_RESPONSE, OnEnterReadyResponse);
        // Answers SendPathInvaidRequest, whose name has no likeness to this id.
        Register<PBMsgSceneHelpFindPathResponse>(MSGID_SCENE_HELP_FIND_PATH_RESPONSE, OnHelpFindPathResponse);
        Register<PBMsgBulletDestroyNotify>(MSGID_SCENE_BULLET_DESTROY_NOTIFY, OnBulletDestroyNotify);
        // Places the entity at once. The same-scene teleport in the next line may wait for a
        // transition and reports back to the server, so the two are not interchangeable.
        Register<PBMsgSceneEntityPositionResetNotify>(MSGID_SCENE_RESET_POSITION_NOTIFY, OnEntityPositionResetNotify);
        Register<PBMsgSceneEntitySameSceneTeleportNotify>(MSGID_SCENE_SAME_SCENE_TELEPORT_NOTIFY, OnEntitySameSceneTeleportNotify);
        // The answer to SendJumpRequest has no effect. A jump reaches the client's entities
        // through the notify in the next line.
        Register<PBMsgSceneJumpRespnose>(MSGID_SCENE_JUMP_RESPONSE, Ignore);
        Register<PBMsgSceneJumpNotify>(MSGID_SCENE_JUMP_NOTIFY, OnJumpNotify);
        Register<PBMsgSceneEntityClientDataNotify>(MSGID_SCENE_ENTITY_CLIENT_DATA_NOTIFY, OnEntityClientDataNotify);
        Register<PBMsgSceneEntityScaleNotify>(MSGID_SCENE_ENTITY_SCALE_NOTIFY, OnEntityScaleNotify);
        Register<PBMsgSceneEntityChangeAnimationStateNotify>(MSGID_SCENE_ENTITY_CHANGE_ANIMATION_STATE_NOTIFY, OnEntityChangeAnimationStateNotify);
        Register<PBMsgSceneEntityCanSelectNotify>(MSGID_SCENE_ENTITY_CAN_SELECT_NOTIFY, OnEntityCanSelectNotify);
        Register<PBMsgSceneGrowthTimeNotify>(MSGID_SCENE_GROWTH_TIME_NOTIFY, OnGrowthTimeNotify);
        Register<PBMsgSceneEntitySpecChangeNotify>(MSGID_SCENE_ENTITY_SPEC_CHANGE_NOTIFY, OnEntitySpecChangeNotify);
        // This id comes from the enum of another module, so it is cast to int and skips the typed
        // overload below, which accepts only scene ids.
        Register<PBMsgFashionSwitchNotify>((int)FASHION_MOD_MSGID.MSGID_FASHION_SWITCH_NOTIFY, OnFashionSwitchNotify);
        Register<PBMsgSceneEntityElementNotify>(MSGID_SCENE_ENTITY_ELEMENT_NOTIFY, OnEntityElementNotify);
        Register<PBMsgSceneTeamDataNotify>(MSGID_SCENE_TEAM_DATA_NOTIFY, OnTeamDataNotify);
        Register<PBMsgSceneMoveLimitNotify>(MSGID_SCENE_MOVE_LIMIT_NOTIFY, OnMoveLimitNotify);
        Register<PBMsgSceneMoveForwardNotify>(MSGID_SCENE_MOVE_FORWARD_NOTIFY, OnMoveForwardNotify);
        Register<PBMsgSceneTrafficPauseNotify>(MSGID_SCENE_TRAFFIC_PAUSE_NOTIFY, OnTrafficPauseNotify);
        Register<PBMsgSceneGuideTrafficRecoverNotify>(MSGID_SCENE_GUIDE_TRAFFIC_RECOVER_NOTIFY, OnGuideTrafficRecoverNotify);
        // For this pair and the next, the response and the notify are separate types with separate
        // handlers, so a change to one does not reach the other.
        Register<PBMsgSceneQingGongMoveResponse>(MSGID_SCENE_QINGGONG_MOVE_RESPONSE, OnQingGongMoveResponse);
        Register<PBMsgSceneQingGongMoveNotify>(MSGID_SCENE_QINGGONG_MOVE_NOTIFY, OnQingGongMoveNotify);
        Register<PBMsgSceneQingGongRespnose>(MSGID_SCENE_QINGGONG_RESPONSE, OnQingGongResponse);
        Register<PBMsgSceneQingGongNotify>(MSGID_SCENE_QINGGONG_NOTIFY, OnQingGongNotify);
        Register<PBMsgSceneParamFunctionNotify>(MSGID_SCENE_PARAM_FUNCTION_NOTIFY, OnParamFunctionNotify);
        // CANGE is how the constant is spelled. The message type and the handler have the usual
        // spelling.
        Register<PBMsgSceneChangeCampNotify>(MSGID_SCENE_CANGE_CAMP_NOTIFY, OnChangeCampNotify);
        Register<PBMsgSceneFightModeNotify>(MSGID_SCENE_FIGHT_MODE_NOTIFY, OnFightModeNotify);
        Register<PBMsgSceneEntityOwnershipChangeNotify>(MSGID_SCENE_ENTITY_OWNERSHIP_CHANGE_NOTIFY, OnEntityOwnershipChangeNotify);
        Register<PBMsgSceneEntityWatchChangeNotify>(MSGID_SCENE_ENTITY_WATCH_MODE_CHANGE_NOTIFY, OnEntityWatchChangeNotify);
        Register<PBMsgSceneAttachEntityNotify>(MSGID_SCENE_ATTACH_ENTITY_NOTIFY, OnAttachEntityNotify);
        Register<PBMsgSceneUnAttachEntityNotify>(MSGID_SCENE_UNATTACH_ENTITY_NOTIFY, OnUnAttachEntityNotify);
        Register<PBMsgSceneEntityMechaNotify>(MSGID_SCENE_ENTITY_MECHA_NOTIFY, OnEntityMechaNotify);
        Register<PBMsgScenePlayerTargetNotify>(MSGID_SCENE_PLAYER_TARGET_NOTIFY, OnPlayerTargetNotify);
        Register<PBMsgSceneEntityLookTargetNotify>(MSGID_SCENE_ENTITY_LOOK_TARGET_NOTIFY, OnEntityLookTargetNotify);
        // The id speaks of a player and the type of an entity. The handler settles it by using the
        // Player lookup, so other kinds are passed over.
        Register<PBMsgSceneEntityMechaBianShenUnlockNotify>(MSGID_SCENE_PLAYER_MECHA_BIANSHEN_UNLOCK_NOTIFY, OnEntityMechaBianShenUnlockNotify);
        Register<PBMsgScenePlayerGrassAreaNotify>(MSGID_SCENE_PLAYER_GRASS_AREA_NOTIFY, OnPlayerGrassAreaNotify);
        Register<PBMsgSceneEntityCircleAroundNotify>(MSGID_SCENE_ENTITY_CIRCLE_AROUND_NOTIFY, OnEntityCircleAroundNotify);
    }

    /// <summary>
    /// The cast selects the overload that takes an int, so this does not call itself. Being
    /// internal and static, it is also open to other classes of the assembly that have scene
    /// messages to register. The constraint keeps T to concrete message types with a parameterless
    /// constructor.
    /// </summary>
    internal static void Register<T>(SCENE_MOD_MSGID id, Action<T> handler) where T : WireRecord, new() => Register((int)id, handler);

    /// <summary>For messages that the client knows and has no use for.</summary>
    private static void Ignore(WireRecord message) { }
}
