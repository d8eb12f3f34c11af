/*
 * Builds the outgoing scene messages from plain arguments and passes them to the private Send,
 * which gives them to NetManager under their numeric id. The methods return nothing. Where the
 * server answers, the answer arrives later in a handler that RegisterMsgHandler has bound. The
 * calls that ask for another scene, line or dungeon also put GameSceneManager into its waiting
 * state once the request is made. Entering a dungeon is the one request that goes through the
 * scripts and not through Send.
 */
using PBProto;
using static PBProto.SCENE_MOD_MSGID;

namespace Client.Entity;

// The requests and reports that the client sends about the scene. None waits for its answer.
public sealed partial class EntityMsgHandler
{
    /// <summary>
    /// Both limits are read from the settings at the moment of the call, so a later change of them
    /// is not part of what was sent. OnEnterReadyResponse takes the answer and raises
    /// CE_SceneEnter_Ready if the return code is good.
    /// </summary>
    public static void SendSceneEnterReadyRequest()
    {
        var settings = SettingMgr.GetInstance();
        Send(MSGID_SCENE_ENTER_READY_REQUEST,
            new PBMsgSceneEnterReadyRequest { vision_num_limit = settings.limit_player, msg_num_limit = settings.limit_msg });
    }

    /// <summary>
    /// A null pos does not hold the report back: the message around it exists, so Send passes it on
    /// without a position. The scene itself changes only when OnSwitchSceneNotify hears from the
    /// server.
    /// </summary>
    public static void SendSwitchSceneReqReport(int scene_id, int line_id, PBPosition? pos, float angle)
    {
        Send(MSGID_SCENE_SWITCH_SCENE_REQ_REPORT, new PBMsgSceneSwitchSceneReqReport { scene_id = scene_id, line_id = line_id, pos = pos, angle = angle });
        GameSceneManager.WaitForChange();
    }

    /// <summary>
    /// Only the line is named, and the wait is the same as for a change of scene. The line number
    /// that the client shows as current is set in OnSwitchSceneNotify, not here.
    /// </summary>
    public static void SendSceneSwitchLineRequest(int id)
    {
        Send(MSGID_SCENE_SWITCH_LINE_REQUEST, new PBMsgSceneSwitchLineRequest { line_id = id });
        GameSceneManager.WaitForChange();
    }

    /// <summary>The scripts know the messages of dungeons.</summary>
    public static void SendEnterDungeonRequest(int sceneID)
    {
        CallLuaMethodManager.OnEnterDungeon(sceneID);
        GameSceneManager.WaitForChange();
    }

    public static void SendSceneTeleportLastPositionReport(int sceneID, int lineID, PBPosition? pos, float angle)
        => Send(MSGID_SCENE_TELEPORT_LAST_POSTION_REPORT,
            new PBMsgSceneTeleportLastPositionReport { last_scene_id = sceneID, last_line_id = lineID, last_pos = pos, last_angle = angle });

    /// <summary>
    /// The caller builds the whole message. Null means that there is nothing to report, and Send
    /// drops it.
    /// </summary>
    public static void SendSceneEntityMoveReport(PBMsgSceneEntityMoveReport? message) => Send(MSGID_SCENE_ENTITY_MOVE_REPORT, message);

    public static void SendSceneEntityMobileGroundStateReport(PBMsgSceneEntityMobileGroundStateReport? message)
        => Send(MSGID_SCENE_ENTITY_MOBILEGROUND_STATE_REPORT, message);

    /// <summary>
    /// Unlike the two reports above, null does not stop this one: the argument is wrapped in a new
    /// message, so Send sees an object and sends it with client_data unset.
    /// </summary>
    public static void SendSceneEntityClientDataReport(PBEntityClientData? client_data)
        => Send(MSGID_SCENE_ENTITY_CLIENT_DATA_REPORT, new PBMsgSceneEntityClientDataReport { client_data = client_data });

    public static void SendChangeFightModeRequest(int fightMode)
        => Send(MSGID_SCENE_SWITCH_FIGHT_MODE_REQUEST, new PBMsgSceneSwitchFightModeRequest { fight_mode = fightMode });

    /// <summary>
    /// Both ids travel in one message, so a caller that changes one of them still has to supply the
    /// other.
    /// </summary>
    public static void SendUpdateTargetReport(int targetId, int friendTargetId)
        => Send(MSGID_SCENE_UPDATE_TARGET_REPORT, new PBMsgSceneUpdateTargetReport { target_id = targetId, friend_target_id = friendTargetId });

    /// <summary>
    /// The message has no content, so its id alone carries the meaning.
    /// </summary>
    public static void SendPreFightReport() => Send(MSGID_SCENE_PRE_FIGHT_REPORT, new PBMsgScenePreFightReport());

    /// <summary>Asks the server for a place near this one that can be reached.</summary>
    public static void SendPathInvaidRequest(float x, float y, float z)
        => Send(MSGID_SCENE_HELP_FIND_PATH_REQUEST, new PBMsgSceneHelpFindPathRequest { mark_position = new PBPosition { x = x, y = y, z = z } });

    /// <summary>
    /// The direct answer, MSGID_SCENE_JUMP_RESPONSE, is registered with Ignore. What the client
    /// acts on is the jump notify, in OnJumpNotify.
    /// </summary>
    public static void SendJumpRequest() => Send(MSGID_SCENE_JUMP_REQUEST, new PBMsgSceneJumpRequest());

    public static void SendJumpDownReport() => Send(MSGID_SCENE_JUMP_DOWN_REPORT, new PBMsgSceneEntityJumpDownReport());

    public static void SendJumpHeightReport(float height) => Send(MSGID_SCENE_JUMP_HEIGHT_REPORT, new PBMsgSceneJumpHeightReport { jump_height = height });

    public static void SendJumpEndReport() => Send(MSGID_SCENE_JUMP_END_REPORT, new PBMsgSceneJumpEndReport());

    public static void SendZoneTagReport(string zoneTag) => Send(MSGID_SCENE_ZONE_TAG_REPORT, new PBMsgSceneZoneTagReport { zone_tag = zoneTag });

    /// <summary>
    /// Takes the state enum, while SendQingGongMoveRequest takes EQingGongType. The two requests
    /// also have separate answers, OnQingGongResponse and OnQingGongMoveResponse.
    /// </summary>
    public static void SendQingGongRequest(int stage, EQingGongStateType qinggong_type)
        => Send(MSGID_SCENE_QINGGONG_REQUEST, new PBMsgSceneQingGongRequest { stage = stage, qinggong_type = qinggong_type });

    public static void SendQingGongEndReport() => Send(MSGID_SCENE_QINGGONG_END_REPORT, new PBMsgSceneQingGongEndReport());

    public static void SendQingGongMoveRequest(EQingGongType qg_move_type)
        => Send(MSGID_SCENE_QINGGONG_MOVE_REQUEST, new PBMsgSceneQingGongMoveRequest { qg_move_type = qg_move_type });

    public static void SendSceneGuideTrafficRecoverReport() => Send(MSGID_SCENE_GUIDE_TRAFFIC_RECOVER_REPORT, new PBMsgSceneGuideTrafficRecoverReport());

    public static void SendSceneSetVarRequest(string key, string value)
        => Send(MSGID_SCENE_SET_VAR_REQUEST, new PBMsgSceneSetVarRequest { key = key, value = value });

    /// <summary>
    /// Goes from client to server although its id and type are named as a notify. The message that
    /// starts a cinema is another one, handled by OnCinemaPlayNotify.
    /// </summary>
    public static void SendCinemaPlayFinishRequest(int cinemaID)
        => Send(MSGID_SCENE_CINEMA_PLAY_FINISH_NOTIFY, new PBMsgSceneCinemaPlayFinishNotify { cinema_id = cinemaID });

    /// <summary>
    /// The only way to NetManager in this group of methods. The null check lets callers pass on a
    /// message that they may not have built.
    /// </summary>
    private static void Send(SCENE_MOD_MSGID id, WireRecord? message)
    {
        if (message != null)
            NetManager.GetInstance().Send((int)id, message);
    }
}
