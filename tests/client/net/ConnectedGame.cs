/*
 * Starts a game server and gives tests the client's side of it, from a bare connection up to a
 * login with a role. Connect and Ask turn callbacks into plain return values by running until the
 * callback has set a local variable. Join chains them: connect to the login port, log in, create a
 * role, then ask to enter the game. The network manager is a singleton, so Dispose has to leave it
 * disconnected and cleared.
 */
using Client.Config;
using Client.Core;
using Client.Net;
using Client.Script;
using PBProto;
using Sample.Server;

namespace Tests;

/// <summary>A game server on free ports, and the client's side of a connection to it.</summary>
public sealed class ConnectedGame : IDisposable
{
    private readonly LuaManagerFixture _scripts = new();

    public ConnectedGame()
    {
        // Port 0 lets the system pick a free port, so callers must take the real one from Server.
        var settings = ServerSettings.Read() with { LoginPort = 0, ScenePort = 0 };
        settings.ApplyToClient();
        Server = GameServer.Start(settings);
        new LoginMsgHandler().RegisterMsgHandler();
        new HeartbeatMsgHandler().RegisterMsgHandler();
    }

    public GameServer Server { get; }

    public NetManager Net => NetManager.GetInstance();

    public LuaManager Scripts => _scripts.Manager;

    public bool Connect(int port)
    {
        // Null means no answer yet, which keeps a failed connect, false, apart from one still
        // pending.
        bool? answer = null;
        Net.Connect(Server.Address, port, connected => answer = connected);
        RunUntil(() => answer != null);
        return answer!.Value;
    }

    /// <summary>Sends a request and waits for its answer.</summary>
    public T Ask<T>(CORE_MOD_MSGID request, WireRecord message, CORE_MOD_MSGID response) where T : WireRecord, new()
    {
        T? answer = null;
        // Registered before the request goes out, so that the answer finds its handler.
        Net.Register<T>((int)response, (_, received) => answer = received);
        Net.Send((int)request, message);
        RunUntil(() => answer != null);
        return answer!;
    }

    /// <summary>Logs in with a new role and gives the answer that leads into the world.</summary>
    public PBMsgAddInGameResponse Join(string name)
    {
        Assert.True(Connect(Server.LoginPort));
        Ask<PBMsgLoginDataResponse>(CORE_MOD_MSGID.MSGID_CORE_LOGIN_DATA_REQUEST, new PBMsgLoginDataRequest { user_name = name, password = name },
            CORE_MOD_MSGID.MSGID_CORE_LOGIN_DATA_RESPONSE);
        var roles = Ask<PBMsgNewRoleResponse>(CORE_MOD_MSGID.MSGID_CORE_NEW_ROLE_REQUEST, new PBMsgNewRoleRequest { role_name = name, gender_id = 1 },
            CORE_MOD_MSGID.MSGID_CORE_NEW_ROLE_RESPONSE);
        return Ask<PBMsgAddInGameResponse>(CORE_MOD_MSGID.MSGID_CORE_ADDIN_GAME_REQUEST,
            new PBMsgAddInGameRequest { role_id = roles.acc_role_list!.acc_role[0].role_id }, CORE_MOD_MSGID.MSGID_CORE_ADDIN_GAME_RESPONSE);
    }

    public void Dispose()
    {
        // The client goes first, and silently, so that stopping the server is not reported as a
        // lost connection.
        Net.DisConnect(true);
        MessageProcessHelper.s_AbortThread = true;
        Net.Clear();
        Server.Dispose();
        _scripts.Dispose();
    }
}
