using System.Numerics;
using System.Security.Cryptography;
using Client.Net;
using Engine;
using PBProto;

namespace Sample.Server;

/// <summary>
/// Manages the world and all entities in it, and lets players enter who have logged in. Its public methods can be called from any thread.
/// </summary>
public sealed partial class WorldService
{
    private const long PlayerSpeed = 5000;

    private readonly Dictionary<int, Player> _expected = [];
    private readonly PriorityQueue<Action, double> _later = new();
    private readonly GameServer _server;

    internal WorldService(GameServer server)
    {
        _server = server;
        server.On<PBMsgHeartbeatRequest>(CORE_MOD_MSGID.MSGID_CORE_HEARTBEAT_REQUEST, AnswerHeartbeat);
        server.On<PBMsgEnterGameSceneRequest>(CORE_MOD_MSGID.MSGID_CORE_ENTER_GAMESCENE_REQUEST, Enter);
        server.On<PBMsgFrontDataReport>(CORE_MOD_MSGID.MSGID_CORE_FRONT_DATA_REPORT, KeepFrontData);
    }

    /// <summary>The number of players in the world.</summary>
    public int PlayerCount => Players.Length;

    /// <summary>The players in the world, sorted by the ids of their characters.</summary>
    public Player[] Players
    {
        get
        {
            using var held = _server.Hold();
            return [.. _scenes.Values.SelectMany(scene => scene.Players).OrderBy(player => player.Id)];
        }
    }

    /// <summary>How many seconds the world's clock has advanced.</summary>
    internal double Clock { get; private set; }

    internal static int Now => (int)DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    /// <summary>
    /// Allows a player to enter the world and returns the number that the client must send for this. It is also valid for reconnecting.
    /// </summary>
    internal int Expect(Player player)
    {
        foreach (int before in _expected.Where(entry => entry.Value.Role == player.Role).Select(entry => entry.Key).ToArray())
            _expected.Remove(before);

        int session = RandomNumberGenerator.GetInt32(1, int.MaxValue);
        _expected[session] = player;
        return session;
    }

    /// <summary>Sends all players to another server. In fact it is this one again, with a new number.</summary>
    public void MovePlayers()
    {
        foreach (var client in _server.Clients)
            if (client.Player is { } player)
            {
                SetDown(player);
                client.Send(CORE_MOD_MSGID.MSGID_CORE_SWITCH_SERVER_NOTIFY, new PBMsgSwitchServerNotify
                {
                    service_listen_ip = _server.Address,
                    service_listen_port = _server.ScenePort,
                    session_id = Expect(player),
                });
            }
    }

    /// <summary>Removes a player from the scene after the connection was closed, and stores the player's position.</summary>
    internal void Leave(Player player)
    {
        player.Connection = null;
        player.IsReady = false;
        if (player.Scene is not { } scene)
            return;
        player.Role.Whereabouts = new Whereabouts(scene.Id, player.Position.X, player.Position.Y, player.Position.Z, player.Data.angle);
        scene.Remove(player);
        _server.Accounts.Save();
    }

    private void AnswerHeartbeat(ClientConnection client, PBMsgHeartbeatRequest request)
    {
        if (!_server.Switches.IgnoresHeartbeats)
            client.Send(CORE_MOD_MSGID.MSGID_CORE_HEARTBEAT_RESPONSE, new PBMsgHeartbeatResponse { key = request.key, server_time = Now });
    }

    private void Enter(ClientConnection client, PBMsgEnterGameSceneRequest request)
    {
        if (!_expected.TryGetValue(request.scene_session_id, out var player) || player.Role.Id != request.role_id || player.Account.Id != request.acc_id)
        {
            Refuse(client);
            return;
        }

        foreach (Player earlier in Players.Where(known => known.Role == player.Role || known.Connection == client))
        {
            if (earlier.Connection is { } other && other != client)
            {
                other.Send(CORE_MOD_MSGID.MSGID_CORE_DISCONNECT_NOTIFY, new PBMsgDisconnectNotify());
                other.Close();
            }
            Leave(earlier);
        }

        // The character may have left the world only a moment ago.
        if (FindStart(player) is not { } start)
        {
            Refuse(client);
            return;
        }

        (player.Position, player.Data.angle) = (new Vector3(start.X, start.Y, start.Z), start.Angle);
        player.Connection = client;
        client.Account = player.Account;
        client.Player = player;
        client.Send(CORE_MOD_MSGID.MSGID_CORE_ENTER_GAMESCENE_RESPONSE, new PBMsgEnterGameSceneResponse
        {
            open_report = true,
            acc_id = player.Account.Id,
            role_id = player.Role.Id,
            scene_id = start.Scene,
            server_time = Now,
            num_data = new PBPlayerNumericalData { copper_bind = 100, cur_exp = 0, max_exp = 1000 },
            front_data = player.Role.FrontData,
            user_entity = player.Data,
            origin_move_speed = PlayerSpeed,
        });
        client.Send(CORE_MOD_MSGID.MSGID_CORE_ENTERED_GAMESCENE_NOTIFY, new PBMsgEnterGameSceneNotify());
        client.Send(CORE_MOD_MSGID.MSGID_CORE_SERVER_TIME_NOTIFY, new PBMsgServerTimerNotify { time_stamp = Now });
        _server.ForEachModule(module => module.OnEntered(player));
        SwitchScene(player, start.Scene, player.Position);
    }

    private static void Refuse(ClientConnection client) => client.Send(CORE_MOD_MSGID.MSGID_CORE_ENTER_GAMESCENE_RESPONSE,
        new PBMsgEnterGameSceneResponse { return_code = MsgCodeDefine.ENTER_GAME_FAILED });

    // Returns the place where the character has left the world, or the start of the first scene if that place no longer exists. Returns null if the
    // tables contain no start.
    private Whereabouts? FindStart(Player player)
    {
        if (_server.Switches.StartScene == null && player.Role.Whereabouts is { } last && FindScene(last.Scene) is { } known
            && known.Contains(new Vector3(last.X, last.Y, last.Z)))
            return last;
        int sceneId = _server.Switches.StartScene ?? _server.Settings.Scene;
        if (FindScene(sceneId) is not { } scene || scene.FindPoint(SceneLine.StartPoint) is not { } point || !scene.Contains(point))
        {
            Log.Warning($"Nobody can enter the world: the scene {sceneId}, named in server.settings, has no point {SceneLine.StartPoint} inside it");
            return null;
        }
        Vector3 place = scene.FreePlace(point, player);
        return new Whereabouts(sceneId, place.X, place.Y, place.Z, point.angle);
    }

    private void KeepFrontData(ClientConnection client, PBMsgFrontDataReport report)
    {
        if (client.Player is not { } player || report.front_data is not { } data)
            return;
        player.Role.FrontData = data;
        _server.Accounts.Save();
    }
}
