using System.Collections;
using System.Numerics;
using Client.Actor;
using Client.Core;
using Client.Resource;
using Client.Scene;
using Client.UI;
using Client.Update;
using Engine.Device;
using PBProto;
using Sample.Server;
using Tools.Builder;

namespace Watched.Update;

/// <summary>
/// A client whose package lacks creatures, ornaments and a scene: a stand-in shows until the model has arrived, what is worn appears with its
/// arrival, a scene is fetched before it is entered, and at the end the client calls itself complete.
/// </summary>
public sealed class MicroClientScene : ClientScene
{
    /// <summary>
    /// Scene ids that the server's world switches to, except Ogre, which is the id handed to Spawn.
    /// </summary>
    private const int Town = 1001, Field = 1002, Training = 1003, TrainingByNight = 1004, Glade = 1005, Ogre = 2004;
    private const string OgreBundle = "prefab/character/prefab/ogre.bundle";

    private const string TalkBundle = "prefab/ui/panel/talkpanel.bundle";

    /// <summary>
    /// The order matters: WearWhatIsMissing pairs these names by position with the instances that
    /// Worn returns.
    /// </summary>
    private static readonly string[] s_Worn = ["wreath", "lantern", "fox_tail", "carp"];

    private static MiniClientManager Mini => MiniClientManager.GetInstance();

    protected override void BeforeStart()
    {
        // On a network that costs money nothing is fetched until the player says so.
        Network.Pretended = NetworkKind.Carrier;
        // The thin copy is made from the folder that Folders.Package names now, so that property
        // may change only after the copy exists.
        string thin = Path.Combine(Game.Work, "thin");
        ThinPackage.Make(Folders.Package, thin, [OgreBundle, BundleOf("deer"), BundleOf("wings"), BundleOf("totem"), TalkBundle, "scenes/field",
            "prefab/lighting_res", "prefab/ui/scenepanel/glade", .. s_Worn.Select(BundleOf)]);
        // The record is copied with one change: the release now allows a micro client, which Steps
        // checks once the player is in the world.
        Game.Publishing.Release = Game.Publishing.Release with { Application = new PBMsgPublishUpdateInfo2Response { enable_mini = true } };
        Folders.Package = thin;
    }

    protected override IEnumerator Steps()
    {
        // Both login failures come before EnterWorld because they need a player who is in no scene
        // yet; each one ends at the login again.
        yield return MissTheFirstScene("Wren", isFetchedAtOnce: false);
        yield return MissTheFirstScene("Finch", isFetchedAtOnce: true);
        yield return EnterWorld(Training);
        Watch.Check(Mini.isMiniClient && Mini.IsPauseUpdate(), "the client should be a micro client that waits");
        yield return MeetAStandIn();
        yield return WearWhatIsMissing();
        yield return RideAndFlyOnStandIns();
        yield return OpenAMissingPanel();
        yield return MissAScene();
        yield return EnterAMissingScene();

        // The script function is replaced by one that keeps its argument in the global IsFull,
        // which the assertion below reads.
        Script("function CallMethodFromCS.MiniClientLocalSpaceNotEnough(resuming) IsFull = resuming end");
        long reserve = MiniClientManager.s_NeedFreeSpaceSize;
        // About 4.6 * 10^18 bytes are demanded, more than a device has free, so the check for room
        // must fail without a disk being filled.
        MiniClientManager.s_NeedFreeSpaceSize = long.MaxValue / 2;
        Mini.PauseUpdate(pause: false);
        // No frame passes between the call and this assertion, so PauseUpdate itself has to find
        // the lack of room and tell the scripts.
        Script("assert(IsFull == 1, 'a full device should be told')");
        Watch.Check(Mini.IsPauseUpdate(), "on a full device the download should go on waiting");
        // The usual reserve has to be back before the network changes, or the complete download
        // below would meet the same refusal.
        MiniClientManager.s_NeedFreeSpaceSize = reserve;

        // Nothing calls PauseUpdate here: the change of network alone has to set the waiting
        // download going.
        Network.Pretended = NetworkKind.Local;
        yield return Watch.Require(() => !Mini.isMiniClient, "on a local network the client should become complete");
        // The client's own word is not enough, so the release's files are looked up in the
        // persistent folder and the thin package together.
        var missing = ReleaseFolder.MissingAt(Game.Publishing.Release, Folders.Persistent, Folders.Package);
        Watch.Check(missing.Count == 0, $"all files should be there, but not {string.Join(", ", missing)}");
        Watch.Check(ClientVersion.resVersion == Game.Publishing.Release.ResVersion, "the server's version should be stored");
    }

    /// <summary>Who comes from the login has no other scene to stay in.</summary>
    private IEnumerator MissTheFirstScene(string name, bool isFetchedAtOnce)
    {
        Watch.ExpectError("scenes/field.bundle");
        Game.Publishing.Faults.Plan("field.bundle", WebFault.Missing);
        // The flag is static and outlives the call; the first run sets it to false and the second
        // to true, so both ways of fetching meet the same fault.
        MiniClientManager.s_ForceDownloadSceneRes = isFetchedAtOnce;
        yield return SetOut($"stranger {name}", name, Field);
        // The form has to vanish first, since otherwise the wait for the login could be met by the
        // screen the player has not left yet.
        yield return Watch.Require(() => !IsThere("LoginPanel/Form"), "the player should set out");
        yield return ReachLogin();
        yield return Watch.Picture($"{name} is back");
        // A fault left in the plan could also hit the later steps that need field.bundle to
        // arrive.
        Game.Publishing.Faults.Clear();
    }

    private IEnumerator MeetAStandIn()
    {
        int id = Server.World.Spawn(Me.Scene!, Ogre, Me.Position + new Vector3(2, 0, 5)).Id;
        // An empty name means that no model shows yet, so the wait ends only on a name that is
        // there and is not the ogre's.
        yield return Watch.Require(() => ModelOf(id) is { Length: > 0 } name && !name.Contains("ogre"), "a stand-in should show");
        yield return Watch.Seconds(1);
        yield return Watch.Picture("stand-in");

        List<string>? missing = null;
        // The list starts as null and is filled through the ref parameter; checkDep brings in the
        // bundles that the ogre's own bundle depends on.
        Mini.CheckResExistByPath(OgreBundle, ref missing, checkDep: true);
        Mini.ForceDownloadRes(missing);
        // The creature is not spawned again: the same id must change its model once the files are
        // there.
        yield return Watch.Require(() => ModelOf(id).Contains("ogre"), "the ogre should take the stand-in's place");
        yield return Watch.Seconds(1);
        yield return Watch.Picture("arrived");
    }

    private IEnumerator WearWhatIsMissing()
    {
        // Equal numbers do not clash, because each id goes to a different module of the player.
        const int Wreath = 1, Lantern = 1, FoxTail = 2, Carp = 2;
        User.headDressMoudle!.ChangeHeadDress(Wreath);
        User.qiBaoModule!.ChangeQiBao(Lantern, 0);
        User.GetPartDressModule(1)!.ChangePartDress(FoxTail);
        User.SetFollow(Carp, stageLv: 1, silence: false);
        yield return Watch.Seconds(1);
        // A module without an instance passes as well as an instance without a model object;
        // either means that nothing is worn.
        Watch.Check(Worn().TrueForAll(static model => model?.actorObj == null), "what is not there cannot be worn yet");

        List<string>? missing = null;
        // One list collects the missing files of all four models, so a single request fetches them
        // together.
        foreach (string name in s_Worn)
            Mini.CheckResExistByPath(BundleOf(name), ref missing, checkDep: true);
        Mini.ForceDownloadRes(missing);
        // Each instance's object name must contain the bundle name at the same position, such as
        // "lantern" for the second. A missing instance or object yields null, which is not true,
        // so the wait goes on.
        yield return Watch.Until(() => Worn().Zip(s_Worn).All(static pair => pair.First?.actorObj?.Name.Contains(pair.Second) == true),
            "everything should be worn once it has arrived");
        yield return Watch.Seconds(1);
        yield return Watch.Picture("worn");

        // The modules are read anew at each call, so the polling above sees instances that were
        // created or replaced in the meantime.
        static List<CharacterInstance?> Worn()
            => [User.headDressMoudle!.HeadDressInstance, User.qiBaoModule!.QibaoInstance, User.GetPartDressModule(1)!.PartDressInstance,
                User.followMountMoudle!.mountInstance];
    }

    /// <summary>The carp, which has arrived, carries the player until the deer is there; a gourd is in the place of the wings.</summary>
    private IEnumerator RideAndFlyOnStandIns()
    {
        const int Deer = 1, Carp = 2, MistWings = 2;
        var defaults = MiniClientResManager.GetInstance();
        defaults.cfgMiniClientConfig!.def_mount_id = Carp;
        var gourd = defaults.GetDefWingRes()!.client_info!;
        (gourd.prefab_name, gourd.animator_name) = ("gourd", "thing");

        // The carp stops following first, so that a carp seen afterwards is the mount and not the
        // companion.
        User.SetFollow(0, stageLv: 0, silence: true);
        User.wingModule!.ChangeWing(MistWings);
        yield return Watch.Require(() => Wings().Contains("gourd"), "a stand-in should be on the back");
        yield return Watch.Picture("wings-stand-in");
        User.SetRiding(Deer, 1, silence: true, seatId: 0, rideRoleCount: 1);
        yield return Watch.Require(() => Mount().Contains("carp") && User.isRealRiding, "a stand-in should carry the player");
        yield return Watch.Seconds(1);
        yield return Watch.Picture("mount-stand-in");

        List<string>? missing = null;
        Mini.CheckResExistByPath(BundleOf("deer"), ref missing, checkDep: true);
        Mini.CheckResExistByPath(BundleOf("wings"), ref missing, checkDep: true);
        Mini.ForceDownloadRes(missing);
        yield return Watch.Require(() => Mount().Contains("deer") && User.isRealRiding, "the deer should take its place");
        yield return Watch.Seconds(1);
        yield return Watch.Picture("mount");
        // The wings were requested together with the deer, but they are looked at only after the
        // player has dismounted.
        User.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0);
        yield return Watch.Require(() => Wings().Contains("wings"), "the wings should have taken the gourd's place");
        yield return Watch.Seconds(1);
        yield return Watch.Picture("wings");

        // An empty string for a missing mount lets the waits above go on polling instead of
        // failing on null.
        static string Mount() => User.mountModule!.mountInstance?.actorObj?.Name ?? "";
        static string Wings() => User.wingModule!.wingInstance?.actorObj?.Name ?? "";
    }

    /// <summary>It was to be loaded ahead, too.</summary>
    private IEnumerator OpenAMissingPanel()
    {
        // Calls are appended rather than overwritten, so a second report would give "TalkPanel 1
        // 0TalkPanel 1 0" and fail the comparison below.
        Script("""
            MissingPanel = ""
            function CallMethodFromCS.ShowMiniClientUIResTips(...) MissingPanel = MissingPanel .. table.concat({ ... }, " ") end
            """);
        PanelCoreManager.GetInstance().ShowUIPanel("TalkPanel", true);
        Script("assert(MissingPanel == 'TalkPanel 1 0', MissingPanel)");
        Watch.Check(!PanelCoreManager.GetInstance().IsPanelActive("TalkPanel", true), "a panel that is not there should stay closed");

        List<string>? missing = null;
        Mini.CheckResExistByPath(TalkBundle, ref missing, checkDep: true);
        Mini.ForceDownloadRes(missing);
        // The panel is opened again only when its files are known to be there; an earlier call
        // would be turned away like the first.
        yield return Watch.Require(() => MiniClientResManager.GetInstance().CheckUIPanelRes("TalkPanel"), "the panel should arrive");
        PanelCoreManager.GetInstance().ShowUIPanel("TalkPanel", true);
        yield return WaitFor("TalkPanel");
        PanelCoreManager.GetInstance().ShowUIPanel("TalkPanel", false);
    }

    /// <summary>
    /// Turns "deer" into "prefab/character/prefab/deer.bundle", the form that the package maker and
    /// the download both take.
    /// </summary>
    private static string BundleOf(string model) => $"prefab/character/prefab/{model}.bundle";

    /// <summary>Whose scene can't be fetched stays where it is.</summary>
    private IEnumerator MissAScene()
    {
        Watch.ExpectError("scenes/field.bundle");
        Script("function CallMethodFromCS.OnMiniSceneResDownloadFail() HasFailed = true end");
        Game.Publishing.Faults.Plan("field.bundle", WebFault.Missing);
        // The place is noted before the switch, so that the check at the end shows that the failed
        // change has not moved the player.
        Vector3 place = User.position;
        Server.World.SwitchScene(Me, Field);
        yield return Watch.Require(() => UILoadingPanel.s_IsLoading, "the loading screen should come");
        // The server has ordered the field, yet the player must end up in the training scene, with
        // the loading screen having come in between.
        yield return StandIn(Training);
        Script("assert(HasFailed, 'the scripts should hear of the failure')");
        Watch.Check(Vector3.Distance(place, User.position) < 1, "the player should stand where it stood");
        Game.Publishing.Faults.Clear();
    }

    private IEnumerator EnterAMissingScene()
    {
        // The line is slow enough to keep the field's download open while the server changes its
        // mind several times below.
        Game.Publishing.BytesPerSecond = 50_000;
        Server.World.SwitchScene(Me, Field);
        yield return Watch.Require(() => UILoadingPanel.s_IsLoading, "the loading screen should hold the player");
        // The player has not left the training scene, since the field never arrived; going back
        // therefore needs no download, only an end to the waiting.
        Server.World.SwitchScene(Me, Training);
        yield return Watch.Require(() => !UILoadingPanel.s_IsLoading, "a player whom the server takes back should play on");
        // The loading screen may be gone while the change still lingers, so the scene id and the
        // automatic task tracking are checked as well.
        Watch.Check(GameSceneManager.GetInstance().scene_id == Training && User.m_EnableAutoTaskTrack, "nothing should be left of the change");

        Server.World.SwitchScene(Me, Field);
        yield return Watch.Require(() => UILoadingPanel.s_IsLoading, "the loading screen should hold the player");
        Server.World.SwitchScene(Me, TrainingByNight);
        yield return Watch.Require(() => !UILoadingPanel.s_IsLoading, "so should one who is sent elsewhere on the same ground");

        // Who is sent on during a load waits for the new scene only, until the server decides anew.
        Server.World.SwitchScene(Me, Town);
        // The order for the field must come in the middle of the town's load, so the step waits
        // for that load to have begun.
        yield return Watch.Require(() => GameSceneManager.GetInstance().isLoadingState, "the town should load");
        Server.World.SwitchScene(Me, Field);
        yield return Watch.Seconds(3);
        // The seconds before give the town time to load. The screen must stay up and the server's
        // player must not be ready, because the field is still awaited.
        Watch.Check(UILoadingPanel.s_IsLoading && !Me.IsReady, "nobody should hear of an arrival in the town");
        Server.World.SwitchScene(Me, Town);
        yield return StandIn(Town);

        // So does one whom another server takes over, on the ground where it stood.
        Server.World.SwitchScene(Me, Field);
        // Both conditions are needed: the town's load is over, and the screen is up only for the
        // field's download.
        yield return Watch.Require(() => GameSceneManager.GetInstance() is { isLoadingState: false } && UILoadingPanel.s_IsLoading, "the loading screen should hold the player");
        // The client's steps for a change of server run first; the order that follows names the
        // town, where the player already stands.
        StepOrder.Run(EMoment.SwitchServer);
        Server.World.SwitchScene(Me, Town);
        yield return StandIn(Town);

        // The line becomes faster so that the field can arrive at last, after the download was
        // broken off each time before.
        Game.Publishing.BytesPerSecond = 1_000_000;
        Server.World.SwitchScene(Me, Field);
        yield return Watch.Require(() => UILoadingPanel.s_IsLoading, "the loading screen should hold the player");

        // Scripts that ask ahead for another scene give up nothing.
        Script($"CallHostFromLua.IsShowSceneMiniDownloadUI({Glade}, 0)");
        yield return Watch.Seconds(1.1);
        yield return Watch.Picture("fetching");
        yield return StandIn(Field);
        // The client must still be a micro client: had everything been fetched, the first half of
        // the check would prove nothing about fetching one scene.
        Watch.Check(FileList.FindLocalFile("scenes/field.bundle") && Mini.isMiniClient, "the scene alone should have been fetched");
        yield return Watch.Picture("field");

        // A scene that is a template, too.
        Game.Publishing.BytesPerSecond = 1_000;
        Server.World.SwitchScene(Me, Glade);
        // Checked without a frame in between, so this covers the switch itself; the wait below
        // covers the time of the download.
        Watch.Check(!GameSceneManager.GetInstance().isLoadingState, "its load should not begin before it is there");
        yield return Watch.Require(() => UILoadingPanel.s_IsLoading && !GameSceneManager.GetInstance().isLoadingState, "it should be fetched before its load begins");
        yield return Watch.Picture("fetching-template");
        yield return StandIn(Glade);
    }
}
