/*
 * Turns each client's reports about its player's motion into stored data and notices for the
 * others in the scene. The constructor ties each message to its handler. Move is the main path: it
 * drops reports that don't fit the player's current place, stores the rest, announces them, lets a
 * ghost echo them and last looks for a portal, where MountMessages takes over the journey. Jumps,
 * leaps and changes of flight go through PassOn, so a ghost repeats them too. Reports that aren't
 * about the player itself go to the fox of LoanMessages.
 */
using System.Numerics;
using Client.Net;
using PBProto;
using Solen.Common.Config;

namespace Sample.Server;

/// <summary>
/// Stores the positions of players and tells other players about their movements, jumps and flights. It also moves players who enter a portal to
/// another scene.
/// </summary>
public sealed partial class MoveMessages : ServerModule
{
    /// <summary>
    /// The distance is measured in all three directions and must be smaller than this. A player 1.5
    /// to the side of a portal and 1.5 above it is about 2.12 away, so nothing happens.
    /// </summary>
    private const float PortalRadius = 2;

    /// <summary>
    /// Players whose jump hasn't ended. The end report, a leap or a change of scene takes them out,
    /// and the next jump then counts as a first one.
    /// </summary>
    private readonly HashSet<Player> _jumping = [];
    /// <summary>
    /// Read when a portal is first looked for. If the document is missing, this holds null and no
    /// portal is ever found.
    /// </summary>
    private readonly Lazy<CfgScenePortalConfig?> _portals = new(() => GameData.Document<CfgScenePortalConfig>("scene_portal_config"));

    public MoveMessages(GameServer server) : base(server)
    {
        On<PBMsgSceneEntityMoveReport>(SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_MOVE_REPORT, Move);
        // While the flag is set, Move ignores the player's reports, so this report lets the player
        // walk again after being placed.
        On<PBMsgSceneEntitySameSceneTeleportReadyReport>(SCENE_MOD_MSGID.MSGID_SCENE_SAME_SCENE_TELEPORT_READY_REPORT, (player, _) => player.IsBeingPlaced = false);
        On<PBMsgSceneEntityMobileGroundStateReport>(SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_MOBILEGROUND_STATE_REPORT, Ride);
        On<PBMsgSceneEntityClientDataReport>(SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_CLIENT_DATA_REPORT, KeepClientData);
        On<PBMsgSceneJumpRequest>(SCENE_MOD_MSGID.MSGID_SCENE_JUMP_REQUEST, Jump);
        On<PBMsgSceneJumpEndReport>(SCENE_MOD_MSGID.MSGID_SCENE_JUMP_END_REPORT, (player, _) => _jumping.Remove(player));
        On<PBMsgSceneJumpHeightReport>(SCENE_MOD_MSGID.MSGID_SCENE_JUMP_HEIGHT_REPORT, NoteFall);
        On<PBMsgSceneQingGongRequest>(SCENE_MOD_MSGID.MSGID_SCENE_QINGGONG_REQUEST, Leap);
        On<PBMsgSceneQingGongEndReport>(SCENE_MOD_MSGID.MSGID_SCENE_QINGGONG_END_REPORT, (player, _) => EndLeap(player));
        On<PBMsgSceneQingGongMoveRequest>(SCENE_MOD_MSGID.MSGID_SCENE_QINGGONG_MOVE_REQUEST, ChangeLeapKind);
        On<PBMsgFlyChangeStateRequest>(FLY_MOD_MSGID.MSGID_FLY_CHANGE_STATE_REQUEST, Fly);
        On<PBMsgSceneHelpFindPathRequest>(SCENE_MOD_MSGID.MSGID_SCENE_HELP_FIND_PATH_REQUEST, HelpFindPath);
    }

    /// <summary>The answer to special jumps and flights. Any number except 0 refuses them.</summary>
    public int ReturnCode { get; set; }

    /// <summary>Players arrive standing in the new scene, even if they were jumping when they left the old one.</summary>
    public override void OnSwitching(Player player, PBMsgSceneSwitchSceneNotify notice)
    {
        _jumping.Remove(player);
        // Leap keeps the highest stage it has seen, so a stage left over from the old scene would
        // count in the new one.
        EndLeap(player);
    }

    private void Move(Player player, PBMsgSceneEntityMoveReport report)
    {
        // After a change of scene, reports from the old scene may still arrive. They are ignored.
        SceneLine scene = player.Scene!;
        // A report without a scene number (0) passes even before the player is ready. One with a
        // number must name the current scene and come after the ready request.
        bool isHere = report.scene_id == 0 || (report.scene_id == scene.Id && player.IsReady);
        if (!isHere || player.IsBeingPlaced || report.pos == null || !scene.Contains(report.pos.ToVector3()))
            return;
        // The report is about the fox. This stands before the check for a seat, so the fox of a
        // carried player can still move.
        if (!report.user)
        {
            Server.Module<LoanMessages>().MoveFox(player, report);
            return;
        }

        // The player was walking when asking for the seat, and is carried now.
        if (player.Data.driver_role_id != 0)
            return;

        // Stored first, because the notice is built from this data and not from the report.
        PBEntityData data = player.Data;
        (data.pos, data.angle, data.speed, data.move_angle) = (report.pos, report.angle, report.speed, report.move_angle);
        PBMsgSceneEntityPosUpdateNotify notice = Walk.Describe(data);
        // The flight direction isn't among the values stored above, so it comes straight from the
        // report.
        notice.fly_dir = report.fly_dir;
        scene.Tell(player, SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_UPDATE_POS_NOTIFY, notice);
        EchoMove(player, report);
        // This comes last, so that the step into the portal is still announced in the old scene.
        // Readiness is checked again because reports with scene number 0 got past the first check
        // without it.
        if (!Server.Switches.ClosesPortals && player.IsReady && PortalAt(scene, player.Position) is { } portal)
            Server.Module<MountMessages>().Travel(player, portal.scene_id);
    }

    /// <summary>
    /// Returns null if there is no configuration, the scene isn't listed or no portal is near
    /// enough. Where portals overlap, the first in the list wins.
    /// </summary>
    private CfgPortal? PortalAt(SceneLine scene, Vector3 position)
        => _portals.Value?.scene.Find(info => info.scene_id == scene.Id)?.portal
            .Find(portal => Vector3.Distance(position, new Vector3(portal.posX, portal.posY, portal.posZ)) < PortalRadius);

    // The position is relative to the moving platform. The server doesn't know where the platform is.
    private void Ride(Player player, PBMsgSceneEntityMobileGroundStateReport report)
    {
        // A report about the fox is dropped if the player has none or it is in no scene.
        WorldEntity? rider = report.user ? player : Server.Module<LoanMessages>().FoxOf(player);
        if (rider?.Scene is not { } scene)
            return;
        var notice = new PBMsgSceneEntityMobileGroundStateNotify
        {
            entity_id = rider.Id, pos = report.pos, angle = report.angle, speed = report.speed, move_angle = report.move_angle,
            elevator_id = report.elevator_id,
        };
        // A platform number above 0 keeps the notice with the rider, and 0 clears it. The notice
        // is sent in both cases.
        rider.OnPlatform = report.elevator_id > 0 ? notice : null;
        scene.Tell(rider, SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_MOBILEGROUND_STATE_NOTIFY, notice, reporter: player);
    }

    private static void KeepClientData(Player player, PBMsgSceneEntityClientDataReport report)
    {
        // LoanMessages reads the first number of this data to learn whether the player swims, and
        // then puts the fox away.
        player.Data.client_data = report.client_data;
        player.Scene!.Tell(player, SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_CLIENT_DATA_NOTIFY,
            new PBMsgSceneEntityClientDataNotify { enity_id = player.Id, client_data = report.client_data });
    }

    private void Jump(Player player, PBMsgSceneJumpRequest request)
    {
        // Add returns false for a player who is already in the set. So the first request gives
        // state one, and a second or third before the end report gives state two.
        EJumpStateType state = _jumping.Add(player) ? EJumpStateType.EJumpState_One : EJumpStateType.EJumpState_Two;
        player.Send(SCENE_MOD_MSGID.MSGID_SCENE_JUMP_RESPONSE, new PBMsgSceneJumpRespnose());
        PassOn(player, SCENE_MOD_MSGID.MSGID_SCENE_JUMP_NOTIFY, id => new PBMsgSceneJumpNotify { entity_id = id, jump_state = state });
    }

    /// <summary>
    /// Only writes a line and changes nothing about the player. A fall of 12.34 is written as 12.3,
    /// with a point whatever the server's language.
    /// </summary>
    private void NoteFall(Player player, PBMsgSceneJumpHeightReport report)
        => Server.Report(FormattableString.Invariant($"{player.Data.role_main_data?.role_name} fell {report.jump_height:0.0} metres"));

    private void Leap(Player player, PBMsgSceneQingGongRequest request)
    {
        // The answer is sent even for a refusal, with the code in it. The player's data then stays
        // as it was.
        player.Send(SCENE_MOD_MSGID.MSGID_SCENE_QINGGONG_RESPONSE,
            new PBMsgSceneQingGongRespnose { return_code = ReturnCode, qinggong_type = request.qinggong_type });
        if (ReturnCode != 0)
            return;
        // A leap replaces the jump. The stored stage can only rise until EndLeap sets it to 0.
        _jumping.Remove(player);
        (player.Data.qinggong_stage, player.Data.qinggong_type) = (Math.Max(request.stage, player.Data.qinggong_stage), request.qinggong_type);
        // Others get the requested stage, not the stored one. With 3 stored, a request for 1 keeps
        // 3 but announces 1.
        PassOn(player, SCENE_MOD_MSGID.MSGID_SCENE_QINGGONG_NOTIFY,
            id => new PBMsgSceneQingGongNotify { entity_id = id, stage = request.stage, qinggong_type = request.qinggong_type });
    }

    private static void EndLeap(Player player) => (player.Data.qinggong_stage, player.Data.qinggong_type) = (0, default);

    private void ChangeLeapKind(Player player, PBMsgSceneQingGongMoveRequest request)
    {
        player.Send(SCENE_MOD_MSGID.MSGID_SCENE_QINGGONG_MOVE_RESPONSE,
            new PBMsgSceneQingGongMoveResponse { return_code = ReturnCode, qg_move_type = request.qg_move_type });
        if (ReturnCode != 0)
            return;
        player.Data.qinggong_move_type = request.qg_move_type;
        player.Scene!.Tell(player, SCENE_MOD_MSGID.MSGID_SCENE_QINGGONG_MOVE_NOTIFY,
            new PBMsgSceneQingGongMoveNotify { entity_id = player.Id, qg_move_type = request.qg_move_type });
    }

    private void Fly(Player player, PBMsgFlyChangeStateRequest request)
    {
        // It was sent in the last scene. Players arrive on the ground.
        if (!player.IsReady)
            return;

        if (ReturnCode == 0)
        {
            // The buttons of the interface only send a request to take off and wait for this message.
            if (player.Data.fly_state == EFlyStateType.EFlyState_Normal && request.fly_state == EFlyStateType.EFlyState_Fly)
                player.Send(FLY_MOD_MSGID.MSGID_FLY_CHANGE_STATE_NOTIFY, new PBMsgFlyChangeStateNotify { entity_id = player.Id, fly_state = request.fly_state });
            // Set after the check for taking off, which needs the old state.
            player.Data.fly_state = request.fly_state;
            PassOn(player, FLY_MOD_MSGID.MSGID_FLY_CHANGE_STATE_NOTIFY, id => new PBMsgFlyChangeStateNotify { entity_id = id, fly_state = request.fly_state });
        }

        // Carries the stored state: the requested one if accepted, the unchanged one if refused. A
        // refused take-off thus answers with the normal state.
        player.Send(FLY_MOD_MSGID.MSGID_FLY_CHANGE_STATE_RESPONSE,
            new PBMsgFlyChangeStateResponse { return_code = ReturnCode, fly_state = player.Data.fly_state });
    }

    private static void HelpFindPath(Player player, PBMsgSceneHelpFindPathRequest request)
    {
        Vector3 mark = request.mark_position.ToVector3();
        // The search for the ground starts no lower than the player: a mark at height 0 is raised
        // to 12 if the player stands at 12. For a mark outside the scene, the player's own
        // position is returned.
        mark = player.Scene!.Contains(mark) ? player.Scene.OnGroundOfMap(mark with { Y = MathF.Max(mark.Y, player.Position.Y) }) : player.Position;
        player.Send(SCENE_MOD_MSGID.MSGID_SCENE_HELP_FIND_PATH_RESPONSE, new PBMsgSceneHelpFindPathResponse { mark_position = WorldEntity.ToMessage(mark) });
    }
}
