/*
 * Sends the local client's scene requests: ready to enter, switch line and set a variable. Each of
 * them fills a message and hands it to SendToServer with the id that matches its type, so the id
 * and the message class must be changed together. None of them waits for an answer or returns a
 * result. The methods with empty bodies have no effect when called.
 */
using PBProto;

namespace Client.Entity;

// The reports, and the notifies about moves and properties.
public sealed partial class EntityMsgHandler
{
    /// <summary>
    /// Both limits are read from the settings at the moment of the call. A later change of the
    /// settings reaches the server only with another request.
    /// </summary>
    public static void SendSceneEnterReadyRequest() => SendToServer((int)SCENE_MOD_MSGID.MSGID_SCENE_ENTER_READY_REQUEST,
        new PBMsgSceneEnterReadyRequest { vision_num_limit = SettingMgr.GetInstance().limit_player, msg_num_limit = SettingMgr.GetInstance().limit_msg });

    [Pending("entity")]
    public static void SendSceneTeleportLastPositionReport(int sceneID, int lineID, PBPosition pos, float angle) { }

    /// <summary>
    /// Asks for a move to another line of the scene and covers the wait with a panel. The id goes
    /// out as given, without a comparison to the current line, so asking for the line the player is
    /// already on also sends a request and shows the panel.
    /// </summary>
    public static void SendSceneSwitchLineRequest(int id)
    {
        SendToServer((int)SCENE_MOD_MSGID.MSGID_SCENE_SWITCH_LINE_REQUEST, new PBMsgSceneSwitchLineRequest { line_id = id });
        // Shown right after sending, before the server has answered. This method doesn't close the
        // panel again, whatever the outcome.
        PanelCoreManager.GetInstance().ShowUIPanel("WaitChangeScenePanel", active: true);
    }

    /// <summary>
    /// Key and value both travel as text, so a caller with a number must format it first, for
    /// example 5 as "5". Nothing is stored on the client here, so a caller can't take the new value
    /// as set once this returns.
    /// </summary>
    public static void SendSceneSetVarRequest(string key, string value)
        => SendToServer((int)SCENE_MOD_MSGID.MSGID_SCENE_SET_VAR_REQUEST, new PBMsgSceneSetVarRequest { key = key, value = value });

    [Pending("entity")]
    public static void SendSceneEntityClientDataReport(PBEntityClientData client_data) { }

    [Pending("entity")]
    public static void SendQingGongMoveRequest(EQingGongType qg_move_type) { }

    [Pending("entity")]
    private static void OnEntityMobileGroundStateNotify(PBMsgSceneEntityMobileGroundStateNotify message) { }

    [Pending("entity")]
    private static void OnEntityPosUpdateNotify(PBMsgSceneEntityPosUpdateNotify message) { }

    [Pending("entity")]
    private static void OnActorRaceNotify(PBMsgSceneActorRaceNotify message) { }

    [Pending("entity")]
    private static void OnEntityBuffEffectNotify(PBMsgSceneEntityBuffEffectNotify message) { }

    [Pending("entity")]
    private static void OnHelpFindPathResponse(PBMsgSceneHelpFindPathResponse message) { }

    [Pending("entity")]
    private static void OnEntityPositionResetNotify(PBMsgSceneEntityPositionResetNotify message) { }

    [Pending("entity")]
    private static void OnEntitySameSceneTeleportNotify(PBMsgSceneEntitySameSceneTeleportNotify message) { }

    [Pending("entity")]
    private static void OnJumpNotify(PBMsgSceneJumpNotify message) { }

    [Pending("entity")]
    private static void OnEntityClientDataNotify(PBMsgSceneEntityClientDataNotify message) { }

    [Pending("entity")]
    private static void OnEntityScaleNotify(PBMsgSceneEntityScaleNotify message) { }

    [Pending("entity")]
    private static void OnEntityChangeAnimationStateNotify(PBMsgSceneEntityChangeAnimationStateNotify message) { }

    [Pending("entity")]
    private static void OnEntityCanSelectNotify(PBMsgSceneEntityCanSelectNotify message) { }

    [Pending("entity")]
    private static void OnGrowthTimeNotify(PBMsgSceneGrowthTimeNotify message) { }

    [Pending("entity")]
    private static void OnEntitySpecChangeNotify(PBMsgSceneEntitySpecChangeNotify message) { }

    [Pending("entity")]
    private static void OnFashionSwitchNotify(PBMsgFashionSwitchNotify message) { }

    [Pending("entity")]
    private static void OnEntityElementNotify(PBMsgSceneEntityElementNotify message) { }

    [Pending("entity")]
    private static void OnTeamDataNotify(PBMsgSceneTeamDataNotify message) { }

    [Pending("entity")]
    private static void OnMoveLimitNotify(PBMsgSceneMoveLimitNotify message) { }

    [Pending("entity")]
    private static void OnMoveForwardNotify(PBMsgSceneMoveForwardNotify message) { }

    [Pending("entity")]
    private static void OnTrafficPauseNotify(PBMsgSceneTrafficPauseNotify message) { }

    [Pending("entity")]
    private static void OnGuideTrafficRecoverNotify(PBMsgSceneGuideTrafficRecoverNotify message) { }

    [Pending("entity")]
    private static void OnQingGongMoveResponse(PBMsgSceneQingGongMoveResponse message) { }

    [Pending("entity")]
    private static void OnQingGongMoveNotify(PBMsgSceneQingGongMoveNotify message) { }

    [Pending("entity")]
    private static void OnQingGongResponse(PBMsgSceneQingGongRespnose message) { }

    [Pending("entity")]
    private static void OnQingGongNotify(PBMsgSceneQingGongNotify message) { }

    [Pending("entity")]
    private static void OnChangeCampNotify(PBMsgSceneChangeCampNotify message) { }

    [Pending("entity")]
    private static void OnFightModeNotify(PBMsgSceneFightModeNotify message) { }

    [Pending("entity")]
    private static void OnEntityOwnershipChangeNotify(PBMsgSceneEntityOwnershipChangeNotify message) { }

    [Pending("entity")]
    private static void OnEntityWatchChangeNotify(PBMsgSceneEntityWatchChangeNotify message) { }

    [Pending("entity")]
    private static void OnAttachEntityNotify(PBMsgSceneAttachEntityNotify message) { }

    [Pending("entity")]
    private static void OnUnAttachEntityNotify(PBMsgSceneUnAttachEntityNotify message) { }

    [Pending("entity")]
    private static void OnEntityMechaNotify(PBMsgSceneEntityMechaNotify message) { }

    [Pending("entity")]
    private static void OnPlayerTargetNotify(PBMsgScenePlayerTargetNotify message) { }

    [Pending("entity")]
    private static void OnEntityLookTargetNotify(PBMsgSceneEntityLookTargetNotify message) { }

    [Pending("entity")]
    private static void OnEntityMechaBianShenUnlockNotify(PBMsgSceneEntityMechaBianShenUnlockNotify message) { }

    [Pending("entity")]
    private static void OnPlayerGrassAreaNotify(PBMsgScenePlayerGrassAreaNotify message) { }

    [Pending("entity")]
    private static void OnEntityCircleAroundNotify(PBMsgSceneEntityCircleAroundNotify message) { }
    public static void SendJumpDownReport() { }
    public static void SendJumpEndReport() { }
    public static void SendJumpHeightReport(float height) { }
    public static void SendQingGongEndReport() { }
    public static void SendQingGongRequest(int stage, EQingGongStateType type) { }

    [Pending("entity")] public static void SendJumpRequest() { }
}
