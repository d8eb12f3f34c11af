/*
 * Crosses things a player can be doing with ways of being interrupted, and checks after each pair
 * that the world still works. Deeds describes each activity by how it begins, how to tell that it
 * goes on and how it ends; Steps picks the interruptions and says which of them should end it.
 * Interrupt runs one pair and closes with CheckWorldCanBePlayed. Three longer cases follow, in
 * which the server refuses connections, falls silent, or hangs up before a character is chosen.
 * Their order matters: the second reuses the Lua wrapper around Connect that the first installs.
 */
using System.Collections;
using System.Numerics;
using Client.Cinema;
using Client.Core;
using Client.Entity;
using Client.Homeland;
using Client.Net;
using Client.Presentation;
using Client.Scene;
using Client.UI;
using Engine;
using Engine.Window;
using Client.Script;
using PBProto;
using Sample.Server;

namespace Watched.Whole;

/// <summary>
/// Whatever the player is doing when the connection breaks or the server moves it, the world can be played afterwards: what was going on goes on,
/// and can be ended as always.
/// </summary>
public sealed class InterruptionsScene : WholeScene
{
    private const int TrainingByNight = 1004, Homeland = 1020, Elder = 1001, Summons = 1, Shed = 4812;
    /// <summary>
    /// Stride serves both as the distance that counts as having walked and as the tolerance for
    /// standing in the same place.
    /// </summary>
    private const float Stride = 1, FromTheSide = 70;

    private readonly TestFilm _film = new();

    private static HomelandBuildModeManager Mode => HomelandBuildModeManager.GetInstance();

    private static CinemaManager Cinema => CinemaManager.GetInstance();

    /// <summary>
    /// Null unless the shed's entity exists and its model is there too, so an entity without a body
    /// doesn't pass for a building.
    /// </summary>
    private static BaseEntity? ShedBody
        => ClientEntityManager.GetInstance().GetClientEntity(Shed)?.m_ReallyEntity is { entityDisplay.ActorInstance: not null } body ? body : null;

    /// <summary>
    /// A tuple, so that two views can be compared with ==, which asks for exactly equal numbers.
    /// Without a camera it is all zeros.
    /// </summary>
    private static (float Pitch, float Yaw, float Distance, float FieldOfView, float PivotHeight) View => CameraControl.instance is { } camera
        ? (camera.currentAngleX, camera.currentAngleY, camera.viewDis, camera.fieldOfView, camera.targetTrans?.LocalPosition.Y ?? 0)
        : default;

    /// <summary>
    /// Looked up on each use, because the panel may have been built anew since the last
    /// interruption.
    /// </summary>
    private static SceneObject StopsLeap => SceneObject.FindComponents<UISkillBarPanel>()[0].Transform.Find("move_root/item_qinggong_2")!.Owner;

    /// <summary>How it begins, whether it still goes on, and how it ends.</summary>
    private sealed record Deed(string Name, int Scene, Func<IEnumerator> Begin, Func<bool> GoesOn, Func<IEnumerator> End);

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Training);
        Server.Switches.StartScene = null;
        // The same elder is put on both lines, so that whoever is talking finds the speaker after
        // a change of line as well.
        Server.World.Spawn(Me.Scene!, Elder, Me.Position + new Vector3(2, 0, 2));
        Server.World.Spawn(Server.World.FindScene(Training, line: 2)!, Elder, Me.Position + new Vector3(2, 0, 2));
        foreach (var deed in Deeds())
        {
            // An earlier interruption may have left the player elsewhere, for instance in
            // TrainingByNight. Each activity must begin in its own scene.
            if (Me.Scene!.Id != deed.Scene)
            {
                Server.World.SwitchScene(Me, deed.Scene);
                yield return StandIn(deed.Scene);
            }
            // A new connection ends only building and leaping. Flying goes on here, but not
            // through a change of line or scene.
            yield return Interrupt(deed, "the connection broke", ConnectAgain, endsIt: deed.Name is "building" or "leaping");
            yield return Interrupt(deed, "another line", SwitchLine, endsIt: deed.Name is "building" or "flying" or "leaping");
            // Left out for building, which takes place in Homeland and has no night scene on the
            // same ground.
            if (deed.Scene == Training)
                yield return Interrupt(deed, "another scene on the same ground", GoByNight, endsIt: deed.Name is "watching a cutscene" or "flying" or "leaping");
            // Only activities with a screen or mode of their own are taken to the login, and there
            // each of them must end.
            if (deed.Name is "trying on clothes" or "watching a film" or "building")
                yield return Interrupt(deed, "the login", LogOut, endsIt: true);
        }
        yield return ComeBackToAServerThatWasAway();
        yield return PlayOnWithoutTheServer();
        yield return LoseTheServerBeforeTheWorld();
    }

    public override void TidyUp()
    {
        base.TidyUp();
        _film.Dispose();
    }

    private IEnumerable<Deed> Deeds()
    {
        // The conditions are delegates, so each call reads the state of that moment and finds the
        // user who is there after a login.
        yield return new("riding", Training, Ride, () => User.isRealRiding, Dismount);
        yield return new("flying", Training, Fly, () => User.isFlying, Dismount);
        yield return new("leaping", Training, Leap, () => User.moveModule.isQingGong, Land);
        yield return new("fighting", Training, Fight, () => User.IsAutoFight, StopFight);
        yield return new("talking", Training, Talk, () => DialogManager.GetInstance().actorInstance != null, () => Press("TalkPanel/Words/Next"));
        yield return new("trying on clothes", Training, OpenWardrobe, () => SolenUISceneManager.GetInstance().GetWardrobeScene()?.Copy != null,
            () => Press("WardrobePanel/Heading/Close"));
        // Both the film manager and the user's own state must say so. If they disagree after an
        // interruption, the cutscene doesn't count as going on.
        yield return new("watching a cutscene", Training, PlayCutscene,
            () => Cinema.IsPlayingCutscene(isReally: true) && User.userGameState == UserEntity.UserGameState.PlayCutscene, StopCutscene);
        yield return new("watching a film", Training, PlayFilm, () => VideoMgr.instance!.Owner.IsActive, StopFilm);
        yield return new("building", Homeland, BeginBuilding, () => Mode.m_IsBuildMode, () => Press("HomelandPanel/Building/Chosen/Leave"));
    }

    /// <summary>
    /// Tells the two outcomes apart by endsIt alone. Whatever still goes on is ended by the
    /// activity's own End, so the next pair starts clean.
    /// </summary>
    private IEnumerator Interrupt(Deed deed, string by, Func<IEnumerator> interruption, bool endsIt)
    {
        string what = $"{deed.Name}, {by}";
        Log.Info($"---- {what}");
        yield return deed.Begin();
        yield return Watch.Until(deed.GoesOn, $"{what}: it should have begun");
        yield return Watch.Seconds(0.5);
        yield return interruption();
        yield return Settle();
        // With endsIt true this waits until GoesOn is false, with endsIt false until it is true.
        yield return Watch.Until(() => deed.GoesOn() != endsIt, $"{what}: it should {(endsIt ? "have ended" : "go on")}");
        yield return Watch.Seconds(1);
        // Looked at again a second later, since an activity might come back or stop only after the
        // first look.
        Watch.Check(deed.GoesOn() != endsIt, $"{what}: and not just for a moment");
        yield return Watch.Picture(what);
        // Skipped when the interruption has ended it already: the button that End presses may be
        // gone by then.
        if (deed.GoesOn())
            yield return deed.End();
        yield return Watch.Until(() => !deed.GoesOn(), $"{what}: it should be over");
        yield return Settle();
        yield return CheckWorldCanBePlayed(what);
    }

    /// <summary>
    /// Goes from what is drawn to what can be done: camera, player, interface, buildings and name
    /// plates first, then a walk that must reach the server as well.
    /// </summary>
    private IEnumerator CheckWorldCanBePlayed(string after)
    {
        yield return Watch.Seconds(1);
        var camera = CameraControl.instance!;
        // A mask of 0 would draw nothing although the camera is on, and a time scale other than 1
        // may be left over from a cutscene.
        Watch.Check(camera.mainCamera is { Owner.IsActive: true, Enabled: true, CullingMask: not 0 } && TimeScale.Current == 1, $"{after}: the world should be drawn");
        Watch.Check(User.MayBeShown && User.entityDisplay.ActorInstance!.Owner.IsActive, $"{after}: the player should be seen");
        // The button that stops a leap must be hidden again, also when the leap was broken off.
        Watch.Check(IsThere("MainInterfacePanel/Buttons/Bag") && !StopsLeap.IsActive, $"{after}: the interface should be there");
        // Asks for the shed only in Homeland. Elsewhere the first half is true and the check
        // passes.
        Watch.Check(Me.Scene!.Id != Homeland || ShedBody != null, $"{after}: so should the buildings");
        var plates = PanelManager.HeadRoot.Owner.GetComponentsInChildren<HeadInfoUpdater>();
        // Each plate must belong to an entity that still exists. One left from before the
        // interruption would have none.
        Watch.Check(plates.TrueForAll(plate => EntityManager.GetInstance().GetEntity(plate.m_EntityId) != null), $"{after}: no name should hang where nobody stands");
        var place = User.position;
        Input.FeedKey(Key.W, true);
        yield return Watch.Until(() => Vector3.Distance(User.position, place) > Stride, $"{after}: the player should walk");
        Input.FeedKey(Key.W, false);
        yield return Watch.Seconds(0.5);
        Watch.Check(Vector3.Distance(camera.mainCamera!.Transform.Position, User.position) < 15, $"{after}: the camera should be with the player");
        // The list pattern also demands exactly one player, so a second one left over from the old
        // connection fails here.
        yield return Watch.Until(() => Server.World.Players is [{ IsReady: true }] && Vector3.Distance(Me.Position, User.position) < 0.1f, $"{after}: the server should know where it stands");
    }

    private IEnumerator ConnectAgain()
    {
        // An automatic fight that rests for a while goes on, too.
        User.SetManualFight();

        // What the player has reported must not be lost with the connection: a cutscene has put it elsewhere.
        LetServerAnswer();
        // Turns the camera 70 degrees away from where the player faces. A view that was merely set
        // up anew would then differ from the one remembered below.
        CameraControl.instance!.currentAngleY = Rotations.ToEuler(User.rotation).Y + FromTheSide;
        // Remembered only after the server has caught up, since the player is compared with this
        // place after the return.
        var (connection, place, view, isBuilding) = (Me.Connection, User.position, View, Mode.m_IsBuildMode);

        // Somebody goes while the player can't hear of it.
        var passerBy = Server.World.SpawnBot(Me.Scene!, "Wren", Me.Position + new Vector3(2, 0, -2));
        // The client must know the bot before the line breaks. Only then does its removal test
        // whether the client drops who has gone.
        yield return Watch.Until(() => EntityManager.GetInstance().GetEntity(passerBy.Id) != null, "somebody should pass by");
        LoginManager.GetInstance().OnReConnectServer();
        Server.World.Remove(passerBy);
        // Readiness alone could still be that of the old connection, so the connection itself must
        // be another one.
        yield return Watch.Require(() => Server.World.Players is [{ IsReady: true } now] && now.Connection != connection, "the player should be connected again");
        Watch.Check(IsInGame && !UILoadingPanel.s_IsLoading, "without noticing it");

        // Whoever leapt has come down.
        var back = User.isFlying ? User.position : User.position.WithY(place.Y);
        // Unless the player flies, the height was replaced by the old one, so only the distance
        // along the ground counts. Whoever was at height 14 in a leap and lands at 10 on the same
        // spot is 0 away.
        Watch.Check(Vector3.Distance(back, place) < Stride, $"where it was, at {place}, and not at {back}");
        // Building is excused, since a new connection ends it and the view may change with it.
        yield return Watch.Until(() => View == view || isBuilding, $"and see all as before, from {view}");
    }

    private IEnumerator SwitchLine()
    {
        // Swaps the two lines: 3 - 1 is 2, and 3 - 2 is 1.
        int line = 3 - SwitchLineManager.GetInstance().curLine;
        Server.World.SwitchScene(Me, Me.Scene!.Id, Me.Position, line);
        yield return Watch.Until(() => SwitchLineManager.GetInstance().curLine == line && Me.IsReady, "the player should be on the other line");
    }

    private IEnumerator GoByNight()
    {
        Server.World.SwitchScene(Me, TrainingByNight, Me.Position);
        yield return StandIn(TrainingByNight);
    }

    private IEnumerator LogOut()
    {
        // The answer for which the player waits will not come any more.
        Server.Switches.IgnoresEverything = true;
        // Asks for the other line while the server ignores everything, so the waiting panel comes
        // up and stays until the logout.
        SwitchLineManager.GetInstance().SendSwitchLineRequest(3 - SwitchLineManager.GetInstance().curLine);
        yield return WaitFor("WaitChangeScenePanel");
        LoginManager.GetInstance().Return2Login();
        // Must be switched back before EnterAgain, whose login needs answers.
        Server.Switches.IgnoresEverything = false;
        yield return ReachLogin();
        Watch.Check(!IsThere("WaitChangeScenePanel"), "nothing should lie over the login");
        // Blocks of the homeland are children of this root, and would show behind the login if
        // they outlived the scene.
        Watch.Check(ChunkManager.instance.chunk_root.Transform.ChildCount == 0, "no block should stand behind the login screen");
        yield return EnterAgain();
    }

    /// <summary>For a moment nobody answers there. The player is not sent to the login for it.</summary>
    private IEnumerator ComeBackToAServerThatWasAway()
    {
        const int DeadPort = 1;
        // Refusals falls by one with each call: 1 and 0 lead to the dead port, -1 to the real one,
        // so the third attempt succeeds. The wrapper stays in place and is harmless until Refusals
        // is raised again.
        Script($"""
            local connect = NetManagerToLua.Connect
            Refusals = 2
            function NetManagerToLua.Connect(host, port, done)
              Refusals = Refusals - 1
              connect(host, Refusals < 0 and port or {DeadPort}, done)
            end
            """);
        yield return ConnectAgain();
        yield return CheckWorldCanBePlayed("the server was away");
    }

    /// <summary>The line falls silent while the player lies on the ground. Neither side hears what happens on the other until they are connected again.</summary>
    private IEnumerator PlayOnWithoutTheServer()
    {
        const double Forever = 1e9;
        Server.Module<FightMessages>().Hurt(Me, damage: 1000);
        yield return WaitFor("FallenPanel/Window");
        // With this delay nothing sent from here on arrives in either direction, yet the
        // connection isn't closed.
        Server.Switches.RoundTrip = Forever;
        // Moves only the server's world on, past the time of revival. The client has no word of it
        // and goes on showing the player as fallen.
        Server.World.Advance(FightMessages.ReviveSeconds);
        Watch.Check(!Me.IsDead, "the player should have stood up for the server");

        // Makes the next two attempts to connect fail, which keeps the client offline while it is
        // asked for the journeys. The flag is set before the new connection, so it has to be sent
        // again or kept until then.
        Script("""
            Refusals = 2
            require("Logic/Keeping").SetFlag("seen", "clouds")
            """);
        LoginManager.GetInstance().OnReConnectServer();
        Script($"TravelPanel.To({Field})");
        // Two kinds of journey are asked for, to another scene and to another line. Neither may
        // put up the waiting panel.
        SwitchLineManager.GetInstance().SendSwitchLineRequest(3 - SwitchLineManager.GetInstance().curLine);
        yield return Watch.Seconds(0.5);
        Watch.Check(!IsThere("WaitChangeScenePanel"), "nobody should wait for a journey of which the server can't know");
        // Without this the new connection would be as silent as the old one.
        Server.Switches.RoundTrip = 0;
        yield return Watch.Require(() => Server.World.Players is [{ IsReady: true }], "the player should be connected again");
        yield return Watch.Until(() => !IsThere("FallenPanel/Window"), "the player should stand up");
        // FrontData and what it holds may still be null. The comparison with true turns that into
        // another round of waiting.
        yield return Watch.Until(() => Me.Role.FrontData?.flag_data?.flag_info.Exists(static flag => flag.value == "clouds") == true, "the server should know what the player has seen");
        yield return CheckWorldCanBePlayed("the line was silent");
    }

    /// <summary>The server hangs up again and again while the player is choosing a character. Each request logs in again, and none is asked twice.</summary>
    private IEnumerator LoseTheServerBeforeTheWorld()
    {
        // Taken before the logout, while the player still has a connection through which to reach
        // it.
        var account = Me.Connection!.Account!;
        LoginManager.GetInstance().Return2Login();
        yield return ReachLogin();
        // Account, IsDone, Failure and the functions are global, because the later chunks and the
        // expressions given to Lua name them.
        Script("""
            Account = require "Logic/Account"
            Account.Enter(require("Tables/Servers")[1], "watched", function() IsDone = true end)
            function Ask(name)
              IsDone = false
              Account[name](Account.roles[1], function() IsDone = true end)
            end
            function Create()
              IsDone = false
              Account.Create({ role_name = "Swallow", gender_id = 1, occup_id = 1, style = 1 }, function(failure) IsDone, Failure = true, failure end)
            end
            """);
        yield return Watch.Require(() => Lua<bool>("IsDone"), "the account should be logged in");
        foreach (string wish in (string[])["Remove", "Recover"])
        {
            // Each request thus meets a closed connection, and has to log in before it can be
            // sent.
            yield return HangUp();
            Script($"Ask '{wish}'");
            yield return SeesCharacter(isLeaving: wish == "Remove");
        }

        // The request is lost with the connection. The list tells that nothing has come of it.
        Server.Switches.IgnoresEverything = true;
        Script("Ask 'Remove'");
        // Lets the request leave the client and be ignored. If the line broke earlier, it might
        // only be sent after the new login.
        yield return Watch.Seconds(0.5);
        yield return HangUp();
        Server.Switches.IgnoresEverything = false;
        yield return SeesCharacter(isLeaving: false);

        // The server makes a character, but its answer is lost. Whoever asks again has the character.
        Server.Switches.RoundTrip = 2;
        Script("Create()");
        // Looks at the server's own account, not at the client. The break must come after the
        // character is made and before the delayed answer arrives.
        yield return Watch.Require(() => account.Roles.Count > 1, "the server should make the character");
        yield return HangUp("reset");
        Server.Switches.RoundTrip = 0;
        // The callback has to come even without an answer, and to bring a failure with it.
        yield return Watch.Require(() => Lua<bool>("IsDone and Failure ~= nil"), "the player should read that there was no answer");
        Script("Create()");
        // Create sets IsDone back to false but leaves Failure alone. The new callback overwrites
        // it, with nil if all went well.
        yield return Watch.Require(() => Lua<bool>("IsDone"), "the request should be repeated");
        // Two are the first character and the new one. A third would mean that the repeated
        // request had made another.
        Watch.Check(Lua<bool>("Failure == nil") && account.Roles.Count == 2, $"the character should be there once, not refused: {Lua<string>("Failure")}");

        yield return HangUp();
        Script("Ask 'Join'");
        yield return StandIn(Homeland);
    }

    /// <summary>
    /// Gives the server console a command, close or reset, and returns only when the client has
    /// noticed the end. A request made sooner could still go out on the old connection.
    /// </summary>
    private IEnumerator HangUp(string how = "close")
    {
        new ServerConsole(Server, TextWriter.Null).Do(how);
        yield return Watch.Until(() => !NetManager.GetInstance().IsConnected, "the connection should end");
    }

    /// <summary>
    /// Waits for the callback first, since the list of roles is compared as it stands after the
    /// request. Time left before deletion marks a character as leaving.
    /// </summary>
    private IEnumerator SeesCharacter(bool isLeaving)
    {
        yield return Watch.Require(() => Lua<bool>("IsDone"), "the request should come to its end");
        Watch.Check(Lua<bool>("Account.roles[1].time_before_delete > 0") == isLeaving, $"the character should {(isLeaving ? "" : "not ")}be leaving");
    }

    /// <summary>
    /// Wraps the expression in a global function, because Util.Invoke calls by name. Each call
    /// replaces the function of the one before.
    /// </summary>
    private static T? Lua<T>(string expression)
    {
        Script($"function AskedByScene() return {expression} end");
        return Util.Invoke<T>("AskedByScene");
    }

    private IEnumerator Ride()
    {
        // The same key mounts and dismounts, so tapping it while riding would do the opposite.
        if (!User.isRiding)
            yield return Watch.Tap(Key.R);
        yield return Watch.Require(() => User.isRealRiding, "the player should ride");
    }

    private IEnumerator Fly()
    {
        yield return Ride();
        Script("CallMethodFromCS.UIClientEventTrigger 'take off'");
        yield return Watch.Require(() => User.isFlying, "the player should take off");
        // Waits for the end of the climb and for the server to know the height. ConnectAgain would
        // otherwise compare the place with one that is still changing.
        yield return Watch.Until(() => !User.moveModule.m_FlyingUp && Vector3.Distance(Me.Position, User.position) < Stride, "and climb, as the server knows");
    }

    /// <summary>
    /// Serves riding and flying alike: the tap is skipped if the mount is already gone, and the
    /// wait covers both states.
    /// </summary>
    private IEnumerator Dismount()
    {
        if (User.isRiding)
            yield return Watch.Tap(Key.R);
        yield return Watch.Until(() => !User.isRiding && !User.isFlying, "the player should stand on its feet");
    }

    private IEnumerator Leap()
    {
        User.userController!.OnQingGong();
        yield return Watch.Require(() => StopsLeap.IsActive, "the leap should begin, and its button come");
    }

    /// <summary>
    /// Sends no input, as the leap comes to its end by itself.
    /// </summary>
    private IEnumerator Land() => Watch.Until(() => !User.moveModule.isQingGong, "the leap should end");

    private IEnumerator Fight()
    {
        // Returns at once. Interrupt does the waiting until the fight is on.
        User.StartAutoFight(fromManual: false);
        yield break;
    }

    private IEnumerator StopFight()
    {
        User.StopAutoFight();
        yield break;
    }

    private IEnumerator Talk()
    {
        Script($"TalkPanel.Begin({Elder}, {{ 'Well met.' }})");
        yield return WaitFor("TalkPanel/Words/Next");
    }

    private IEnumerator OpenWardrobe()
    {
        yield return Press("MainInterfacePanel/Buttons/Wardrobe");
        yield return WaitFor("WardrobePanel/Heading/Close");
    }

    private IEnumerator PlayCutscene()
    {
        Cinema.PlayCutscene(Summons);
        yield return Watch.Require(() => Cinema.IsPlayingCutscene(isReally: true), "the cutscene should begin");
    }

    private IEnumerator StopCutscene()
    {
        Cinema.StopCurCutscene();
        yield break;
    }

    private IEnumerator PlayFilm()
    {
        // Off screen the game's clock runs away from the decoder.
        (VideoPlayerMgr.instance!.mPreparedInterval, VideoPlayerMgr.instance.m_VideoTimeoutThreshold) = (100_000, 100_000);
        // Loops, so that the film can't run out during an interruption and be taken for one that
        // was ended by it.
        VideoMgr.PlayVideo(_film.File, use_ui: false, VideoPathType.AbsolutePath, VideoTargetMode.External, isLooping: true, call_back: null);
        yield break;
    }

    private IEnumerator StopFilm()
    {
        VideoMgr.instance!.Stop();
        yield break;
    }

    private IEnumerator BeginBuilding()
    {
        // The button belongs to the homeland's panel, so the player must already stand in that
        // scene.
        yield return Press("HomelandPanel/Carrying/Build");
        yield return Watch.Require(() => Mode.m_IsBuildMode, "the building mode should begin");
    }
}
