/*
 * Answers requests about scenes and their lines, and leaves the actual change to WorldService,
 * directly or through MountMessages so that a passenger comes along. Once the client has loaded
 * the scene, it asks to be ready, and AnswerReady lets the player take part and informs the other
 * modules. SetVariable is a separate path, on which clients pass named values to the modules for
 * loans, mounts and homelands.
 */
using Client.Net;
using PBProto;

namespace Sample.Server;

/// <summary>Handles entering and changing scenes, and the reports about objects in a scene.</summary>
public sealed class SceneMessages : ServerModule
{
    /// <summary>
    /// Sent with the list of lines for display. SwitchLine only checks that a line exists.
    /// </summary>
    private const int MostPlayersInLine = 100;

    public SceneMessages(GameServer server) : base(server)
    {
        On<PBMsgSceneEnterReadyRequest>(SCENE_MOD_MSGID.MSGID_SCENE_ENTER_READY_REQUEST, AnswerReady);
        On<PBMsgSceneSwitchSceneReqReport>(SCENE_MOD_MSGID.MSGID_SCENE_SWITCH_SCENE_REQ_REPORT, SwitchScene);
        On<PBMsgSceneSwitchLineRequest>(SCENE_MOD_MSGID.MSGID_SCENE_SWITCH_LINE_REQUEST, SwitchLine);
        On<PBMsgSceneLineDataRequest>(SCENE_MOD_MSGID.MSGID_SCENE_LINE_DATA_REQUEST, ListLines);
        On<PBMsgSceneTeleportLastPositionReport>(SCENE_MOD_MSGID.MSGID_SCENE_TELEPORT_LAST_POSTION_REPORT, StayBehind);
        On<PBMsgSceneSetVarRequest>(SCENE_MOD_MSGID.MSGID_SCENE_SET_VAR_REQUEST, SetVariable);
    }

    private void AnswerReady(Player player, PBMsgSceneEnterReadyRequest request)
    {
        // MoveMessages ignores flight requests and reports that name a scene until IsReady is set
        // here.
        player.Send(SCENE_MOD_MSGID.MSGID_SCENE_ENTER_READY_RESPONSE, new PBMsgSceneEnterReadyResponse());
        (player.MostPlayersInView, player.IsReady) = (request.vision_num_limit, true);

        // A client that is still loading a scene doesn't answer when it is moved, so this must be reset here.
        player.IsBeingPlaced = false;
        SceneLine.TellPlatforms(player, static _ => true);
        player.Scene!.RefreshViews();
        // Modules come last, so they find the player marked as ready and the views refreshed.
        Server.ForEachModule(module => module.OnReady(player));
    }

    private void SwitchScene(Player player, PBMsgSceneSwitchSceneReqReport request)
    {
        // A line number below 1 becomes 1, so a request that leaves it at 0 leads to the first
        // line. Without a position, null is passed on.
        if (!Server.Module<MountMessages>().Travel(player, request.scene_id, request.pos?.ToVector3(), Math.Max(request.line_id, 1)))
            Stay(player);
    }

    private void SwitchLine(Player player, PBMsgSceneSwitchLineRequest request)
    {
        bool exists = World.FindScene(player.Scene!.Id, request.line_id) != null;
        player.Send(SCENE_MOD_MSGID.MSGID_SCENE_SWITCH_LINE_RESPONSE,
            new PBMsgSceneSwitchLineResponse { return_code = exists ? 0 : MsgCodeDefine.SCENE_CONFIG_NOT_EXIST });
        World.SwitchScene(player, player.Scene.Id, player.Position, exists ? request.line_id : player.Scene.Line);
    }

    // After its request, the client shows a loading panel until it is sent to a scene. So refusing means sending the player to the current place
    // again.
    private void Stay(Player player) => World.SwitchScene(player, player.Scene!.Id, player.Position, player.Scene.Line);

    private void ListLines(Player player, PBMsgSceneLineDataRequest request)
    {
        var lines = new PBSceneLineData { scene_id = player.Scene!.Id, cur_line_id = player.Scene.Line };
        // Lines count from 1 up to and including the last. FindScene must return a scene for each
        // of them, or the count of players below fails.
        for (int line = 1; line <= WorldService.Lines; line++)
            lines.line_list.Add(new PBLineInfo
            {
                line_id = line, cur_role_cnt = World.FindScene(lines.scene_id, line)!.Players.Count,
                max_role_cnt = MostPlayersInLine
            });
        player.Send(SCENE_MOD_MSGID.MSGID_SCENE_LINE_DATA_RESPONSE, new PBMsgSceneLineDataResponse { scene_line = lines });
    }

    // Called when the client couldn't load the scene to which it was sent.
    private void StayBehind(Player player, PBMsgSceneTeleportLastPositionReport report)
        => World.SwitchScene(player, report.last_scene_id, report.last_pos?.ToVector3(), Math.Max(report.last_line_id, 1));

    private void SetVariable(Player player, PBMsgSceneSetVarRequest request)
    {
        Server.Report($"{player.Role.Name} reports {request.key} = {request.value}");
        // Answered before the key is looked at, so unknown keys get an answer too and have no
        // other effect.
        player.Send(SCENE_MOD_MSGID.MSGID_SCENE_SET_VAR_RESPONSE, new PBMsgSceneSetVarResponse());
        // The key picks the module, which reads the value in its own way: "borrow" with "fox"
        // lends a fox, and "ride" with "behind 12" asks for the seat behind player 12.
        if (request.key == LoanMessages.Request)
            Server.Module<LoanMessages>().Lend(player, request.value);
        else if (request.key == MountMessages.Report)
            Server.Module<MountMessages>().Show(player, request.value);
        else if (request.key == HomelandMessages.Report)
            HomelandMessages.Carry(player, request.value);
    }
}
