using System.Buffers.Binary;
using System.Net.Sockets;
using Client.Config;
using Client.Net;
using PBProto;
using Sample.Server;

namespace Watched;

/// <summary>A client that is nothing but a socket, so that a test can have several of them.</summary>
public sealed class WirePlayer : IDisposable
{
    private const int TimeOutMilliseconds = 30_000;

    private readonly Socket _socket = new(SocketType.Stream, ProtocolType.Tcp) { ReceiveTimeout = TimeOutMilliseconds, NoDelay = true };
    private readonly NetworkStream _stream;
    private readonly PBMsgEnterGameSceneRequest _entry;

    /// <summary>Logs in, makes a role unless the account has one, and loads the scene that it is sent to.</summary>
    public WirePlayer(GameServer server, string name)
    {
        _socket.Connect(server.Address, server.ScenePort);
        _stream = new NetworkStream(_socket, ownsSocket: true);
        Send(CORE_MOD_MSGID.MSGID_CORE_LOGIN_DATA_REQUEST, new PBMsgLoginDataRequest { user_name = name, password = "secret of " + name });
        var roles = Next<PBMsgLoginDataResponse>(CORE_MOD_MSGID.MSGID_CORE_LOGIN_DATA_RESPONSE).acc_role_list!.acc_role;
        if (roles.Count == 0)
        {
            Send(CORE_MOD_MSGID.MSGID_CORE_NEW_ROLE_REQUEST, new PBMsgNewRoleRequest { role_name = name, gender_id = 1, occup_id = 1 });
            roles = Next<PBMsgNewRoleResponse>(CORE_MOD_MSGID.MSGID_CORE_NEW_ROLE_RESPONSE).acc_role_list!.acc_role;
        }

        Id = roles[0].role_id;
        Send(CORE_MOD_MSGID.MSGID_CORE_ADDIN_GAME_REQUEST, new PBMsgAddInGameRequest { role_id = Id });
        var way = Next<PBMsgAddInGameResponse>(CORE_MOD_MSGID.MSGID_CORE_ADDIN_GAME_RESPONSE);
        _entry = new PBMsgEnterGameSceneRequest { acc_id = way.acc_id, role_id = Id, scene_session_id = way.scene_session_id };
        Send(CORE_MOD_MSGID.MSGID_CORE_ENTER_GAMESCENE_REQUEST, _entry);
        FirstScene = Arrive();
    }

    /// <summary>Comes back on a new connection, without a new login, as clients do when theirs has broken.</summary>
    public WirePlayer(GameServer server, WirePlayer lost)
    {
        _socket.Connect(server.Address, server.ScenePort);
        _stream = new NetworkStream(_socket, ownsSocket: true);
        (Id, _entry) = (lost.Id, lost._entry);
        Send(CORE_MOD_MSGID.MSGID_CORE_ENTER_GAMESCENE_REQUEST, _entry);
        FirstScene = Arrive();
    }

    public int Id { get; }

    public PBMsgSceneSwitchSceneNotify FirstScene { get; }

    /// <summary>Waits to be sent to a scene, and says that it is loaded.</summary>
    public PBMsgSceneSwitchSceneNotify Arrive()
    {
        var notice = Next<PBMsgSceneSwitchSceneNotify>(SCENE_MOD_MSGID.MSGID_SCEEN_ENTITY_SWITCH_SCENE_NOTIFY);
        Send(SCENE_MOD_MSGID.MSGID_SCENE_ENTER_READY_REQUEST, new PBMsgSceneEnterReadyRequest { vision_num_limit = 10 });
        Next<PBMsgSceneEnterReadyResponse>(SCENE_MOD_MSGID.MSGID_SCENE_ENTER_READY_RESPONSE);
        return notice;
    }

    public void MoveTo(float x, float z, int scene, float speed = 5)
        => Send(SCENE_MOD_MSGID.MSGID_SCENE_ENTITY_MOVE_REPORT,
            new PBMsgSceneEntityMoveReport { user = true, scene_id = scene, speed = speed, pos = new() { x = x, y = 10, z = z } });

    /// <summary>Returns when the server has received all that was sent before. What it answered meanwhile is dropped.</summary>
    public void CatchUp()
    {
        const CORE_MOD_MSGID Echo = (CORE_MOD_MSGID)ServerSwitches.Echo;
        Send(Echo, new PBMsgHeartbeatRequest());
        Next<PBMsgHeartbeatRequest>(Echo);
    }

    public void Send(Enum id, WireRecord message)
    {
        byte[] frame = new byte[MessageProtocal.SEND_BUFFER_SIZE];
        int length = new MessageProtocal().EncodeMessage(Convert.ToInt32(id), message.Encode(), frame);
        MessageProcessHelper.EncryptBuff(frame.AsSpan(0, length));
        _stream.Write(frame, 0, length);
    }

    /// <summary>The next message of an id; others before it are dropped.</summary>
    public T Next<T>(Enum id) where T : WireRecord, new()
    {
        byte[] header = new byte[8];
        while (true)
        {
            _stream.ReadExactly(header);
            byte[] body = new byte[BinaryPrimitives.ReadInt32LittleEndian(header) - header.Length];
            _stream.ReadExactly(body.AsSpan());
            if (BinaryPrimitives.ReadInt32LittleEndian(header.AsSpan(4)) == Convert.ToInt32(id))
                return WireRecord.Decode<T>(body);
        }
    }

    public void Dispose() => _stream.Dispose();
}
