using Client.Core;
using Client.Net;
using Engine;
using PBProto;
using Sample.Server;

namespace Tests;

/// <summary>A player in the world whose connection is lost: restored without a word where that is allowed, else told by the scripts.</summary>
public sealed class LostConnectionRoad : IDisposable
{
    private const string Script = """
        heard = ""
        local function note(name) return function(value) heard = heard .. name .. (value == nil and "" or " " .. tostring(value)) .. "; " end end
        CallMethodFromCS = CallMethodFromCS or {}
        CallMethodFromCS.OnTryConnectGameService = note "trying"
        CallMethodFromCS.LostConnectionPrompt = note "lost"
        CallMethodFromCS.GetAutoConnectSocketErrors = function() return { 10054 } end
        Game = Game or {}
        Game.OnReConnect = note "reconnect"
        function TakeHeard() local all = heard heard = "" return all end
        """;

    private const double FrameTime = 0.05;
    private const double LongFrame = 0.3;
    private const string Restored = "trying; reconnect; ";

    private readonly ConnectedGame _game = new();
    private readonly ServerConsole _server;
    private PBMsgAddInGameResponse? _join;

    /// <summary>Ends with this test's world. A step of the frame loop would stay, and send heartbeats in the tests that follow.</summary>
    private sealed class ManagerUpdates : Component
    {
        protected override void OnUpdate() => BaseManager.UpdateAll(Time.Delta);
    }

    public LostConnectionRoad()
    {
        _server = new ServerConsole(_game.Server, TextWriter.Null);
        _game.Scripts.LoadLuaContent(Script, "road");
        ClientStateMgr.GetInstance().OnInit();
        new SceneObject("Managers").AddComponent<ManagerUpdates>().Owner.SurviveSceneChange();
    }

    public void Dispose()
    {
        ClientStateMgr.GetInstance().EnterState(EGameStateType.Launch);
        _game.Dispose();
    }

    [Fact]
    public void TheConnectionIsRestoredSilentlyOrThePlayerIsTold()
    {
        ExpectError("conf is null");
        _join = _game.Join("Lark");
        EnterWorld();
        RunSeconds(20, FrameTime);
        Assert.True(MsgHeartbeatManager.GetInstance().GetLag() > 0);
        Assert.Equal("", Heard());

        // Back after twenty minutes: an answer that is late leads to a silent reconnect.
        Mute();
        MsgHeartbeatManager.GetInstance().OnFocusLose();
        FrameLoop.RunFrame(FrameTime);
        MsgHeartbeatManager.GetInstance().OnFocusCheckNet();
        Assert.Equal(Restored, HeardNext());
        _server.Do("mute off");
        EnterWorld();

        // The network breaks off with an error after which the scripts want a reconnect.
        _server.Do("reset");
        Assert.Equal(Restored, HeardNext());
        EnterWorld();
        RunSeconds(15, FrameTime);

        // So it is where frames take long, just after the client has looked at the connection.
        RunUntil(() => Time.Frame % 30 == 0, LongFrame);
        _server.Do("reset");
        Assert.Equal(Restored, HeardNext(LongFrame));
        EnterWorld();
        RunSeconds(15, FrameTime);

        // A machine that has slept asks the server before it gives it up.
        FrameLoop.RunFrame(300);
        RunSeconds(15, FrameTime);
        Assert.Equal(("", true), (Heard(), _game.Net.IsConnected));

        // If the server has not waited for it, the player comes back without noticing.
        _server.Do("close");
        FrameLoop.RunFrame(60);
        Assert.Equal(Restored, HeardNext());
        EnterWorld();
        RunSeconds(15, FrameTime);

        // The server ends the connection: the player hears of it, once.
        _server.Do("close");
        Assert.Equal("lost true; ", HeardNext());
        Assert.False(_game.Net.IsConnected);
        RunSeconds(130, LongFrame);
        Assert.Equal("", Heard());

        // A server that falls silent is given up two minutes after its last answer.
        EnterWorld();
        RunSeconds(15, FrameTime);
        Mute();
        RunSeconds(110, LongFrame);
        Assert.Equal("", Heard());
        Assert.Equal("lost true; ", HeardNext());
    }

    private void EnterWorld()
    {
        new LoginMsgHandler().RegisterMsgHandler();
        Assert.True(_game.Connect(_join!.scene_listen_port));
        _game.Net.Send((int)CORE_MOD_MSGID.MSGID_CORE_ENTER_GAMESCENE_REQUEST,
            new PBMsgEnterGameSceneRequest { scene_session_id = _join.scene_session_id, role_id = _join.role_id, acc_id = _join.acc_id });
        bool isIn = false;
        _game.Net.Register<PBMsgServerTimerNotify>((int)CORE_MOD_MSGID.MSGID_CORE_SERVER_TIME_NOTIFY, (_, _) => isIn = true);
        RunUntil(() => isIn && ClientStateMgr.GetInstance().cur_stateType == EGameStateType.Game);
    }

    /// <summary>The server falls silent after one last answer. None is on its way any more that could be taken for a sign of life.</summary>
    private void Mute()
    {
        const int LastKey = -1, Response = (int)CORE_MOD_MSGID.MSGID_CORE_HEARTBEAT_RESPONSE;
        var heartbeat = MsgHeartbeatManager.GetInstance();
        heartbeat.StopPingGameServer();
        PBMsgHeartbeatResponse? last = null;
        _game.Net.Register<PBMsgHeartbeatResponse>(Response, (_, answer) => last = answer);
        HeartbeatMsgHandler.SendHeartbeatRequest(new PBMsgHeartbeatRequest { key = LastKey });
        RunUntil(() => last?.key == LastKey);

        _server.Do("mute on");
        new HeartbeatMsgHandler().RegisterMsgHandler();
        heartbeat.StartPingGameServer();
        heartbeat.OnMsgHeartbeatResponse(Response, last);
    }

    private static void RunSeconds(double seconds, double frameTime)
    {
        double end = Time.UnscaledNow + seconds;
        RunUntil(() => Time.UnscaledNow > end, frameTime);
    }

    private string Heard() => _game.Scripts.Invoke<string>("TakeHeard") ?? "";

    private string HeardNext(double frameTime = FrameTime)
    {
        string heard = "";
        RunUntil(() => (heard += Heard()).Length > 0, frameTime);
        return heard;
    }
}
