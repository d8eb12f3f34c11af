/*
 * Runs the load test client against a server in the same process. StartDriver sets up five robots
 * with a one-scene recording that is told to expect two changes of scene. Play waits until they
 * are in, sends the server's clients to the second scene, and watches the robots leave by counting
 * the children of RobotRoot.
 */
using System.Collections;
using Client.Net;
using Engine;
using PBProto;
using Sample.Server;
using Sample.Theme;

namespace Watched;

/// <summary>Players of the load test log in, repeat a recording that goes on in a second scene, and leave. One of them has the wrong password.</summary>
public sealed class LoadTestScene : WatchedScene
{
    private const int Players = 5;
    private const string Stranger = "RandRobot_3";

    public override void Build() => _ = new ThemeStage();

    public override IEnumerator Play(Watch watch)
    {
        var settings = ServerSettings.Read() with { LoginPort = 0, ScenePort = 0 };
        settings.ApplyToClient();
        using var server = GameServer.Start(settings);
        // The account exists before the robots log in, with a password that is not theirs, so
        // exactly this login is refused.
        server.Accounts.Add(Stranger, "another password");
        watch.ExpectError(Stranger);

        StartDriver(server);
        yield return watch.Until(new Condition(() => server.World.PlayerCount == Players - 1 && RobotClient.m_LoginErrorCount == 1));
        yield return watch.Until(new Condition(() => RobotClient.instance!.LoginIndex == Players));
        yield return watch.Picture("playing");
        // All five robots still have their object here, the refused one included, though just four
        // players are in the world.
        watch.Check(RobotsLeft() == Players, "everybody waits for the second scene");

        foreach (var client in server.Clients)
            client.Send(SCENE_MOD_MSGID.MSGID_SCEEN_ENTITY_SWITCH_SCENE_NOTIFY, new PBMsgSceneSwitchSceneNotify { scene_id = 2 });
        yield return watch.Until(new Condition(() => RobotsLeft() == 1));
        watch.Check(RobotClient.m_LoginErrorCount == 1, "only the stranger has failed");

        // The last player leaves before its server does.
        RobotClient.instance!.Owner.Destroy();
        yield return watch.Frames(2);
    }

    private static int RobotsLeft() => SceneObject.Find("RobotRoot")!.Transform.ChildCount;

    private static void StartDriver(GameServer server)
    {
        var recording = WalkRecording.Make(1);
        // Entering the world is the first change of scene.
        recording.packet[^1].switch_scene_cnt = 2;
        // The counter is static and may hold errors from an earlier run, while Play waits for
        // exactly 1.
        RobotClient.m_LoginErrorCount = 0;
        var driver = new SceneObject("Load test").AddComponent<RobotClient>();
        driver.m_WorkMode = RobotClient.EWorkMode.WORK_MODE_PLAY;
        driver.m_LoginAddress = server.Address;
        // The port comes from the running server, as the settings it was started with hold 0.
        driver.m_LoginPort = server.LoginPort;
        driver.m_LoginCount = Players;
        driver.m_LoginInterval = 0.1f;
        driver.m_Record = recording;
    }

    private sealed class Condition(Func<bool> isMet) : IOperation
    {
        /// <summary>
        /// The predicate is evaluated at each reading, so Until sees the present state of server
        /// and robots.
        /// </summary>
        public bool IsDone => isMet();

        public float Progress => IsDone ? 1 : 0;
    }
}
