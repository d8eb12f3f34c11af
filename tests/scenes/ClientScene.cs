using System.Collections;
using System.Numerics;
using Client.Core;
using Client.Net;
using Client.Resource;
using Client.Scene;
using Client.UI;
using Engine;
using Engine.UI;
using PBProto;
using Sample.Server;

namespace Watched;

/// <summary>A scene that runs the whole client on the sample game, with folders and servers of its own.</summary>
public abstract partial class ClientScene : WatchedScene
{
    private const double LongestAnswer = 60, LongestRoundTrip = 0.6, MostJitter = 0.75;

    private SampleGame _game = null!;

    public override bool NeedsFewPictures => true;

    protected SampleGame Game => _game;

    protected GameServer Server => _game.Server;

    protected Watch Watch { get; private set; } = null!;

    public sealed override void Build()
    {
        _game = new SampleGame();
        BeforeStart();
        _game.StartClient();
        FrameLoop.Register(FramePhase.Input, 0, "pace of the scene", LetLoadersCatchUp);
    }

    public sealed override IEnumerator Play(Watch watch)
    {
        Watch = watch;
        return Steps();
    }

    public override void TidyUp() => _game?.Dispose();

    /// <summary>
    /// For waits that end by the game's clock: frames off screen are much faster than the wire. When this returns, everything that was sent before
    /// it has arrived, and so have the answers. Only what <see cref="SlowDown"/> holds back is still under way.
    /// </summary>
    protected void LetServerAnswer()
    {
        var net = NetManager.GetInstance();
        if (Watch.InWindow || !net.IsConnected)
            return;

        bool isBack = false;
        net.Register<PBMsgHeartbeatRequest>(ServerSwitches.Echo, (_, _) => isBack = true);
        net.Send(ServerSwitches.Echo, new PBMsgHeartbeatRequest());
        for (double end = Time.RealSinceStart + LongestAnswer; !isBack && net.IsConnected && Time.RealSinceStart < end; Thread.Yield())
            net.OnUpdate(0);
        net.UnRegister<PBMsgHeartbeatRequest>(ServerSwitches.Echo);
    }

    /// <summary>Waits until everything that is under way has arrived, however far away the server is.</summary>
    protected IEnumerator LetAllArrive()
    {
        LetServerAnswer();
        if (Server.Switches.RoundTrip > 0)
            yield return Watch.Seconds(Server.Switches.RoundTrip + Server.Switches.Jitter);
    }

    /// <summary>
    /// From here on the server's world moves on with the game's clock. By itself it keeps to real time, which off screen passes slower
    /// than the game's on a quiet machine and faster on a busy one.
    /// </summary>
    protected void ShareClock()
    {
        if (Server.Switches.StopsClock)
            return;
        Server.Switches.StopsClock = true;
        FrameLoop.Register(FramePhase.Input, 1, "the server's clock", () => Server.World.Advance(Time.UnscaledDelta));
    }

    /// <summary>
    /// From here on the server is far away: messages take so many seconds of the game's time there and back, or up to some more or less.
    /// </summary>
    protected void SlowDown(double roundTrip, double jitter = 0)
    {
        ShareClock();
        (Server.Switches.RoundTrip, Server.Switches.Jitter) = (roundTrip, jitter);

        // What was sent in a frame leaves by the clock of that frame, and what arrives in a frame is handled in it.
        FrameLoop.Register(FramePhase.Input, 0, "messages that leave", LetServerAnswer);
        FrameLoop.Register(FramePhase.Update, -1, "messages that arrive", LetServerAnswer);
    }

    /// <summary>From here on the server is as far away as it is for some player: up to 600 ms, more or less evenly.</summary>
    protected void DrawDelay(int seed)
    {
        var dice = new Random(seed);
        double roundTrip = dice.NextDouble() * LongestRoundTrip;
        SlowDown(roundTrip, dice.NextDouble() * roundTrip * MostJitter);
        Log.Info($"The line: {Server.Switches.RoundTrip * 1000:0} ms, more or less {Server.Switches.Jitter * 1000:0} ms");
    }

    // Off screen the game's clock would run away from the threads that read files.
    private void LetLoadersCatchUp()
    {
        if (!Watch.InWindow && IsLoading)
            Thread.Sleep(2);
    }

    protected static bool IsLoading => LoadingTaskManager.HasInstance && LoadingTaskManager.GetInstance().ActiveCount > 0;

    /// <summary>Waits until nothing has been loading for some frames: what was asked for, and what that asked for, is there and can be seen.</summary>
    protected IEnumerator Settle()
    {
        const int QuietFrames = 5;
        int quiet = 0;
        yield return Watch.Until(() => (quiet = IsLoading || UILoadingPanel.s_IsLoading ? 0 : quiet + 1) > QuietFrames, "loading should end");
    }

    /// <summary>The servers run and the package lies ready; the client has not seen it yet.</summary>
    protected virtual void BeforeStart() { }

    /// <summary>Begins while the client starts: first wait for <see cref="ReachLogin"/> or a later step.</summary>
    protected abstract IEnumerator Steps();

    /// <summary>Waits for the login screen, and points the scripts at this scene's server.</summary>
    protected IEnumerator ReachLogin()
    {
        yield return Watch.Require(() => IsThere("LoginPanel/Form") && !UILoadingPanel.s_IsLoading, "the login panel should come");
        Script($"for _, server in ipairs(require 'Tables/Servers') do if server.port then server.port = {Server.LoginPort} end end");

        // Off screen the game's clock runs away from the server.
        Script("require('Logic/Messages').time_out = 100000");
    }

    protected static void Script(string text) => AppFacade.Instance.LuaManager!.LoadLuaContent(text, "scene");

    /// <summary>An element by its panel's name and its path in the panel.</summary>
    protected static SceneObject? Find(string path)
    {
        string[] parts = path.Split('/', 2);
        var panel = PanelCoreManager.GetInstance().GetPanelInfo(parts[0])?.panelObject;
        return parts.Length == 1 ? panel : panel?.Transform.Find(parts[1])?.Owner;
    }

    // Closed panels may stay where they are, on a canvas that isn't drawn or beyond the edge.
    protected static bool IsThere(string path)
        => ClientStateMgr.GetInstance().cur_stateType != EGameStateType.None
        && Find(path) is { IsActive: true } shown
        && PlaceOf(shown) is { X: > 0 and < 5000 }
        && PanelCoreManager.GetInstance().IsPanelActive(path.Split('/')[0], true);

    /// <summary>The middle of an element, in pixels from the lower left.</summary>
    protected static Vector2 PlaceOf(SceneObject element)
    {
        var rect = (RectTransform)element.Transform;
        return RectTransform.ToScreenPoint(PanelCoreManager.uiMainCavas!.WorldCamera, rect.TransformPoint(new Vector3(rect.Rect.Center, 0)));
    }

    protected static string TextOf(string path) => Find(path)!.GetComponent<Label>()!.Text;

    protected IEnumerator WaitFor(string path) => Watch.Require(() => IsThere(path), $"{path} should come");

    /// <summary>Waits for an element and presses it. The loading screen would take the press.</summary>
    protected IEnumerator Press(string path)
    {
        yield return Watch.Require(() => IsThere(path) && !UILoadingPanel.s_IsLoading, $"{path} should come");
        yield return Watch.Press(PlaceOf(Find(path)!));
    }
}
