/*
 * Admits players by session number and answers their basic messages in the world. Expect issues a
 * number for a player, which the client receives either when it joins with a character or from
 * MovePlayers. The client presents it to Enter, which ties connection, account and player
 * together. The handlers that keep data or movement depend on that link and ignore clients without
 * it.
 */
using System.Security.Cryptography;
using Client.Net;
using PBProto;

namespace Sample.Server;

/// <summary>Lets expected players into the world and keeps track of them there.</summary>
public sealed class WorldService
{
    private const long PlayerSpeed = 5000;

    /// <summary>
    /// Players by session number. Entering doesn't remove the entry, so the same number works again
    /// after a lost connection, until Expect replaces it.
    /// </summary>
    private readonly Dictionary<int, Player> _expected = [];
    private readonly GameServer _server;

    internal WorldService(GameServer server)
    {
        _server = server;
        server.On<PBMsgHeartbeatRequest>(CORE_MOD_MSGID.MSGID_CORE_HEARTBEAT_REQUEST, AnswerHeartbeat);
        server.On<PBMsgEnterGameSceneRequest>(CORE_MOD_MSGID.MSGID_CORE_ENTER_GAMESCENE_REQUEST, Enter);
        server.On<PBMsgFrontDataReport>(CORE_MOD_MSGID.MSGID_CORE_FRONT_DATA_REPORT, KeepFrontData);
        server.On<PBMsgSceneEnterReadyRequest>(SCENE_MOD_MSGID.MSGID_SCENE_ENTER_READY_REQUEST, AnswerReady);
        server.On<PBMsgSceneEntityMoveReport>(SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_MOVE_REPORT, Move);
    }

    /// <summary>How many players stand in the world.</summary>
    public int PlayerCount => _server.Clients.Count(client => client.Player != null);

    /// <summary>
    /// Whole seconds since 1970 in UTC, the form in which the messages carry the time.
    /// </summary>
    private static int Now => (int)DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    /// <summary>Gives the number with which the player may enter, also again after a lost connection.</summary>
    internal int Expect(Player player)
    {
        // A character has one valid number at a time, so its earlier ones are withdrawn. The
        // comparison is by character, because each join creates a new Player object. ToArray
        // completes the search before the dictionary changes.
        foreach (int before in _expected.Where(entry => entry.Value.Role == player.Role).Select(entry => entry.Key).ToArray())
            _expected.Remove(before);

        // The upper bound is exclusive. Zero is never given out, so a request whose number was
        // left at zero finds no player.
        int session = RandomNumberGenerator.GetInt32(1, int.MaxValue);
        _expected[session] = player;
        return session;
    }

    /// <summary>Sends every player to another server, which is this one again under a new number.</summary>
    public void MovePlayers()
    {
        // Connections stay open here. Expect withdraws the number used before, so the client has
        // to return with the new one, and Enter then closes the old connection.
        foreach (var client in _server.Clients)
            if (client.Player is { } player)
                client.Send(CORE_MOD_MSGID.MSGID_CORE_SWITCH_SERVER_NOTIFY, new PBMsgSwitchServerNotify
                {
                    service_listen_ip = _server.Address,
                    service_listen_port = _server.ScenePort,
                    session_id = Expect(player),
                });
    }

    /// <summary>
    /// The key goes back unchanged with the server's time. With the switch on, the request is
    /// dropped silently.
    /// </summary>
    private void AnswerHeartbeat(ClientConnection client, PBMsgHeartbeatRequest request)
    {
        if (!_server.Switches.IgnoresHeartbeats)
            client.Send(CORE_MOD_MSGID.MSGID_CORE_HEARTBEAT_RESPONSE, new PBMsgHeartbeatResponse { key = request.key, server_time = Now });
    }

    private void Enter(ClientConnection client, PBMsgEnterGameSceneRequest request)
    {
        // The number alone isn't enough: character and account must also be those for which it was
        // issued. A refused client keeps its connection and can try again.
        if (!_expected.TryGetValue(request.scene_session_id, out var player) || player.Role.Id != request.role_id || player.Account.Id != request.acc_id)
        {
            client.Send(CORE_MOD_MSGID.MSGID_CORE_ENTER_GAMESCENE_RESPONSE, new PBMsgEnterGameSceneResponse { return_code = MsgCodeDefine.ENTER_GAME_FAILED });
            return;
        }

        // A player has one connection. The previous one is closed before the new one takes its
        // place, while player.Connection still refers to it.
        player.Connection?.Close();
        player.Connection = client;
        client.Account = player.Account;
        client.Player = player;
        client.Send(CORE_MOD_MSGID.MSGID_CORE_ENTER_GAMESCENE_RESPONSE, new PBMsgEnterGameSceneResponse
        {
            acc_id = player.Account.Id,
            role_id = player.Role.Id,
            scene_id = _server.Settings.Scene,
            server_time = Now,
            num_data = new PBPlayerNumericalData { copper_bind = 100, cur_exp = 0, max_exp = 1000 },
            front_data = player.Role.FrontData,
            user_entity = player.Role.DescribeEntity(),
            origin_move_speed = PlayerSpeed,
        });
        // These follow the response that accepts the player. Both fight lists are sent empty.
        client.Send(CORE_MOD_MSGID.MSGID_CORE_ENTERED_GAMESCENE_NOTIFY, new PBMsgEnterGameSceneNotify());
        client.Send(CORE_MOD_MSGID.MSGID_CORE_SERVER_TIME_NOTIFY, new PBMsgServerTimerNotify { time_stamp = Now });
        client.Send(FIGHT_MOD_MSGID.MSGID_FIGHT_SKILLLIST_NOTIFY, new PBSkillInfoList());
        client.Send(FIGHT_MOD_MSGID.MSGID_FIGHT_COMBO_LIST_NOTIFY, new PBMsgFightComboListNotify());
    }

    private static void KeepFrontData(ClientConnection client, PBMsgFrontDataReport report)
    {
        // Changes the character in memory only. The data reaches the account file with the next
        // save.
        if (client.Player is { } player && report.front_data is { } data)
            player.Role.FrontData = data;
    }

    private static void AnswerReady(ClientConnection client, PBMsgSceneEnterReadyRequest request)
        => client.Send(SCENE_MOD_MSGID.MSGID_SCENE_ENTER_READY_RESPONSE, new PBMsgSceneEnterReadyResponse());

    private static void Move(ClientConnection client, PBMsgSceneEntityMoveReport report)
    {
        // Reports from clients that haven't entered, or without a position, change nothing.
        if (client.Player is not { } player || report.pos is not { } position)
            return;
        player.Role.Position = position;
        player.Role.Angle = report.angle;
    }
}
