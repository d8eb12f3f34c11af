/*
 * Leads one player through a chain of scene changes and checks after each what the client shows,
 * plays and reports to the server. Steps is a single coroutine that runs the other parts one after
 * another, and each part starts from the scene in which the previous one left the player, so their
 * order matters. A change is started on the server's side, and the client's arrival is then
 * awaited before anything is judged. The parts share the list of heard client events, which
 * SwitchLine and ArriveToTutorial clear before they judge it, and the server's log of received
 * messages.
 */
using System.Collections;
using System.Numerics;
using Client.Cinema;
using Client.Core;
using Client.Presentation;
using Client.Scene;
using Engine;
using Engine.Physics;
using Engine.Rendering;
using PBProto;
using Solen.Common.ClientEvent;
using static PBProto.SCENE_MOD_MSGID;
using static Solen.Common.ClientEvent.ClientEventID;

namespace Watched;

/// <summary>The server sends the player from town to field and back, to another line, by every short way, and the player returns to the login.</summary>
public sealed class TravelScene : ClientScene
{
    private const int Town = 1001, Field = 1002, Training = 1003, TrainingByNight = 1004, Glade = 1005;
    /// <summary>
    /// The login and the town have the same music, so music alone can't tell them apart. The last
    /// check of Steps therefore demands that this one sound plays without any weather beside it.
    /// </summary>
    private const int LoginMusic = 4001, TownMusic = 4001, FieldMusic = 4002, Waves = 2601, Wind = 2602;
    private const int Summons = 1;
    private const string Elevator = "NodeLevelInfo/Low/Elevator";

    /// <summary>
    /// Filled by the handlers that Steps registers once the player stands in town. They stay
    /// registered, so every later change adds to the list, and an id can stand in it more than
    /// once.
    /// </summary>
    private readonly List<int> _events = [];

    public override double FrameTime => 1 / 30.0;

    private static GameSceneManager Scene => GameSceneManager.GetInstance();

    /// <summary>
    /// Counts over the whole log, so a caller keeps the number from before a switch and compares
    /// the later one with it.
    /// </summary>
    private int ReadyMessages => Server.Received.Count(MSGID_SCENE_ENTER_READY_REQUEST);

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Glade);
        // The shift binds tighter than the mask, so this tests the single bit of the interface
        // layer.
        Watch.Check((Camera.Main!.CullingMask & 1 << LayerUtils.UILayer) != 0, "a template scene that is the first of all should be shown whole, with the names over heads");
        yield return Look("0-first");
        Watch.Check(SceneObject.Find("LoginScenery") == null, "nothing of the start should stand around it");
        Server.World.SwitchScene(Me, Town);
        yield return StandIn(Town);
        // Registered only now, so that the arrivals in the glade and in town leave nothing in the
        // list and the change to the field is the first one recorded.
        foreach (int id in (int[])[CE_SceneLoadStart, CE_BeforeLoadSceneRes, CE_SceneLoadFinished, CE_ScreenAreaTip])
            ClientEventManager.GetInstance().RegisterEvent(id, heard => _events.Add(heard.eventID));
        yield return Hear(TownMusic, Waves);

        int before = ReadyMessages;
        Server.World.SwitchScene(Me, Field);
        // Waits for the middle of the load, because the loading screen and the missing ready
        // message can be seen only before the change is over.
        yield return Watch.Require(() => Scene.isLoadingState && Scene.progress > 0.5f, "the field should be loading");
        Watch.Check(UILoadingPanel.s_IsLoading && ReadyMessages == before, "the loading screen should show, and the server hear nothing yet");
        yield return Watch.Picture("1-loading");
        yield return StandIn(Field);
        // Distinct keeps the first of each id in order of appearance, so an event that is repeated
        // passes, while one that is missing or first comes too early fails.
        Watch.Check(_events.Distinct().SequenceEqual([CE_SceneLoadStart, CE_BeforeLoadSceneRes, CE_SceneLoadFinished, CE_ScreenAreaTip]),
            "the events of a change should come in their order");
        yield return Hear(FieldMusic, Wind);
        yield return Look("2-field");

        yield return TouchNothingBetweenPlaces();
        yield return Travel(Town, "3-town");
        yield return Hear(TownMusic, Waves);
        yield return SwitchLine();
        yield return TakeShortWays();
        yield return ArriveToTutorial();

        LoginManager.GetInstance().Return2Login();
        yield return ReachLogin();
        yield return Watch.Until(() => Playing().SequenceEqual([LoginMusic]), "the login should have its music, and nothing should be heard of the world");
    }

    /// <summary>
    /// Switches, waits and checks one change. The ready messages are counted again only after the
    /// picture, so a second report sent while the scene settles is noticed as well.
    /// </summary>
    private IEnumerator Travel(int scene, string picture)
    {
        int before = ReadyMessages;
        double start = Time.RealSinceStart;
        Server.World.SwitchScene(Me, scene);
        yield return StandIn(scene);
        Log.Info($"From the switch to standing in scene {scene}: {Time.RealSinceStart - start:0.00} s");
        yield return Look(picture);
        Watch.Check(ReadyMessages == before + 1, $"scene {scene} should be reported ready once");
    }

    /// <summary>A picture of the place at which the server has put the player.</summary>
    private IEnumerator Look(string picture)
    {
        yield return Settle();
        yield return Watch.Picture(picture);
    }

    /// <summary>The old scene stands for some frames after the server has moved the player, and the new one before it is reported ready.</summary>
    private IEnumerator TouchNothingBetweenPlaces()
    {
        Server.World.SwitchScene(Me, Training);
        var trap = new SceneObject("Trap") { Layer = LayerUtils.DefaultLayer };
        // Me is the player as the server knows it, and the server has moved it already, so the
        // trap lies where the player is going to arrive and not where the client still shows it.
        trap.Transform.Position = Me.Position;
        var zone = trap.AddComponent<BoxCollider>();
        (zone.IsTrigger, zone.Size) = (true, new Vector3(4));
        trap.AddComponent<SceneTrigger>().m_TriggerType = SceneTrigger.ETriggerType.ReportServer;
        // The trap is made while the old scene still stands and would otherwise not outlast it.
        // For the same reason it has to be destroyed by hand below.
        trap.SurviveSceneChange();

        // The server hears in order: where it knows of a touch, it has the ready message already.
        bool isTouchedEarly = false;
        // The condition is also the probe: each time it is asked, it notes whether a touch has
        // been reported while the player isn't ready, and the note stays once it is set.
        yield return Watch.Require(() =>
        {
            isTouchedEarly |= IsTouched() && !Me.IsReady;
            return Me.IsReady;
        }, "the player should arrive");
        Watch.Check(!isTouchedEarly, "no trigger should be touched on the way");
        yield return Watch.Until(() => IsTouched(), "a trigger in which the player arrives should notice it then");
        trap.Destroy();
        yield return StandIn(Training);

        // Looks through the whole log, so a report with this key from before the trap was set
        // would count as a touch too.
        bool IsTouched() => Server.Received.Of<PBMsgSceneSetVarRequest>(MSGID_SCENE_SET_VAR_REQUEST).Exists(static report => report.key == "scenetrigger_in");
    }

    private IEnumerator SwitchLine()
    {
        _events.Clear();
        var lines = SwitchLineManager.GetInstance();
        lines.SendSwitchLineRequest(2);
        yield return Watch.Until(() => lines.curLine == 2 && Me.IsReady, "the player should arrive on the second line");
        yield return Settle();
        // The pattern matches a list of exactly one event, so a start that is followed by any of
        // the other registered events fails.
        Watch.Check(_events is [CE_SceneLoadStart] && !IsThere("WaitChangeScenePanel"), "another line should load nothing and end the wait");
    }

    /// <summary>
    /// Goes from training to the same ground by night, to a template scene and back. The ground
    /// object found at the first stop is kept, and its being alive later proves that it was reused
    /// and not loaded anew.
    /// </summary>
    private IEnumerator TakeShortWays()
    {
        yield return Travel(Training, "4-training");
        var ground = SceneObject.Find("NodeLevelInfo");
        yield return Travel(TrainingByNight, "5-night");
        Watch.Check(ground.IsAlive() && SceneObject.Find("NodeLevelInfo/Lamps") != null, "the same ground should stay, and its lamps be lit");
        Watch.Check(SceneObject.Find(Elevator) == null, "the elevator should rest at night");
        // With the null-conditional steps a missing light fails the check instead of throwing.
        Watch.Check(SceneMainLight.light_tran?.Parent?.Name == "night", "the ground should have the light of its new row");
        yield return Travel(Glade, "6-template");
        yield return Travel(Training, "7-training-again");
        Watch.Check(ground.IsAlive() && ground.IsActive && SceneObject.Find(Elevator) != null, "the ground below a template scene should wake again, with its elevator");
        Watch.Check(IsThere("StatusPanel/Minimap"), "the map, which the glade lacks, should be there again");
    }

    private IEnumerator ArriveToTutorial()
    {
        _events.Clear();
        // The script function must be replaced before the switch, since the cutscene is expected
        // to begin during that change.
        Script($"function CallMethodFromCS.GetXinShouCinema() return {Summons} end");
        Server.World.SwitchScene(Me, Town);
        yield return Watch.Require(() => CinemaManager.GetInstance().IsPlayingCutscene(isReally: true), "the tutorial should begin");
        // Gives the change a second in which it could wrongly finish while the cutscene still
        // plays.
        yield return Watch.Seconds(1);
        Watch.Check(!UILoadingPanel.s_IsLoading && !_events.Contains(CE_SceneLoadFinished), "the tutorial should show before the change counts as finished");
        yield return Watch.Picture("8-tutorial");
        CinemaManager.GetInstance().StopCurCutscene();
        yield return Watch.Until(() => _events.Contains(CE_SceneLoadFinished), "the change should finish with the tutorial");
    }

    /// <summary>
    /// Sorting makes the comparison independent of the order in which the players are found. It
    /// relies on weather ids being lower than music ids: in the field the sorted list is 2602,
    /// 4002.
    /// </summary>
    private IEnumerator Hear(int music, int weather)
        => Watch.Until(() => Playing().Order().SequenceEqual([weather, music]), $"music {music} and weather {weather} should play, and nothing else");

    private static IEnumerable<int> Playing()
        => SceneObject.FindComponents<SoundPlayer>().Where(player => player.m_AudioSource.IsPlaying).Select(player => player.audioConfID);
}
