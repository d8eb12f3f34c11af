/*
 * Starts a game server inside the test process and points the client's settings at it, so that
 * tests can drive the real client against it. Connect and Ask start something on the client's
 * network manager, whose answers reach a callback, and RunUntil runs frames until that callback
 * has set its variable.
 */
using Client.Core;
using Client.Net;
using Engine;
using PBProto;
using Sample.Server;
using Solen.Common.Utility;

namespace Tests;

/// <summary>A game server on free ports, and the client's side of a connection to it.</summary>
public sealed class ConnectedGame : IDisposable
{
    private readonly ScriptHome _scripts = new();

    public ConnectedGame()
    {
        // Port 0 lets the system choose a free port, so a test must ask Server for the real one.
        var settings = ServerSettings.Read() with { LoginPort = 0, ScenePort = 0 };
        settings.ApplyToClient();
        Server = GameServer.Start(settings);
        new LoginMsgHandler().RegisterMsgHandler();
        new HeartbeatMsgHandler().RegisterMsgHandler();
    }

    public GameServer Server { get; }

    public NetManager Net => NetManager.GetInstance();

    public LoginManager Login => LoginManager.GetInstance();

    /// <summary>Runs scripts before the test begins.</summary>
    public void LoadScript(string text) => _scripts.Manager.LoadLuaContent(text, "test");

    public bool Connect(int port)
    {
        // Null means that no answer came yet, so a refusal ends the wait as well and gives false.
        bool? answer = null;
        Net.Connect(Server.Address, port, connected => answer = connected);
        RunUntil(() => answer != null);
        return answer!.Value;
    }

    /// <summary>Sends a request and waits for its answer.</summary>
    public T Ask<T>(CORE_MOD_MSGID request, Client.Config.WireRecord message, CORE_MOD_MSGID response) where T : Client.Config.WireRecord, new()
    {
        T? answer = null;
        Net.Register<T>((int)response, (_, received) => answer = received);
        Net.Send((int)request, message);
        RunUntil(() => answer != null);
        return answer!;
    }

    public static void RunUntil(Func<bool> reached, double frameTime = 0.01)
    {
        var patience = System.Diagnostics.Stopwatch.StartNew();
        while (!reached())
        {
            // The limit is 20 seconds of real time, whatever time the frames pretend to take.
            Assert.True(patience.Elapsed.TotalSeconds < 20, "it never happens");
            FrameLoop.RunFrame(frameTime);
            Thread.Sleep(1);
        }
    }

    public void Dispose()
    {
        // The client hangs up while the server still runs.
        Net.DisConnect(0, true);
        Server.Dispose();
        _scripts.Dispose();
    }
}
