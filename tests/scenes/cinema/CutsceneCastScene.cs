/*
 * Takes one client through four stages: a reunion cutscene with two bots beside the player, the
 * same reunion again with the look of a missing guest supplied by script, a show started for a
 * spawned ogre, and a timeline played on a figure built by hand. Steps yields the stages in order,
 * and each cutscene stage finishes through End, which checks that the world is back before the
 * next one starts. Playing looks up the current cutscene afresh at each use, so it holds only
 * between the wait that sees a cutscene and its end. PictureAt ties the pictures to the cutscene's
 * own clock.
 */
using System.Collections;
using System.Numerics;
using Client.Cinema;
using Client.Entity;
using Client.Presentation;
using Client.Resource;
using Client.Scene;
using Client.Script;
using Client.UI;
using Engine;
using Engine.Animation;
using Engine.Audio;
using Engine.Device;
using Engine.Rendering;
using PBProto;
using static PBProto.SCENE_MOD_MSGID;

namespace Watched;

/// <summary>
/// Players who stand near take parts in a cutscene with voices, bubbles, an aside, a video and a change of dress. Then an ogre shows itself,
/// and lanterns rise behind a figure.
/// </summary>
public sealed class CutsceneCastScene : ClientScene
{
    /// <summary>
    /// Reunion and OgreShow are cutscene ids, one sent as cinema_id and the other handed to the
    /// script call. Wreath is also part of a node name: MeetFriends looks for headdress_1 on the
    /// player's figure.
    /// </summary>
    private const int Town = 1001, Reunion = 4, OgreShow = 3, Ogre = 2004, TeaSeller = 1002, Dizziness = 3911, Wreath = 1;
    /// <summary>
    /// In seconds of the reunion's timeline. The clip lasts 1.5 s, so it ends at 11.1, after the
    /// picture at 8.5 and before the one at 12.3.
    /// </summary>
    private const double VideoStart = 9.6;

    public override double FrameTime => 1 / 20.0;

    private static CinemaManager Cinema => CinemaManager.GetInstance();

    /// <summary>
    /// Null-forgiving: use it only after a wait has seen a current cutscene, and not after End.
    /// </summary>
    private static CutsceneInfo Playing => Cinema.CurCutsceneInfo!;

    protected override void BeforeStart()
    {
        // The film has to be copied before this method returns, because the using disposes of it
        // then. The copy must be called memory, the name AddVideo gives its clip, and File.Copy
        // throws if that file exists already.
        using var film = new TestFilm();
        File.Copy(film.File, $"{Directory.CreateDirectory($"{Folders.Package}/{ResourceConst.PkgBundleFolder}/video").FullName}/memory.mp4");
    }

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Town);
        // Side -1 puts Finch at X - 2 and side 1 puts Wren at X + 2, both 2 further along Z.
        foreach (int side in (int[])[-1, 1])
            Server.World.SpawnBot(Me.Scene!, side < 0 ? "Finch" : "Wren", Me.Position + new Vector3(2 * side, 0, 2));
        // Put on before the first cutscene, since MeetFriends later checks that the figure in the
        // cutscene wears it through a change of dress.
        User.m_HeadDressModule!.ChangeHeadDress(Wreath);
        yield return Settle();
        yield return MeetFriends();
        yield return MeetThemAgain();
        yield return MeetTheOgre();
        yield return RaiseLanterns();
    }

    private IEnumerator MeetFriends()
    {
        // Me is the server's end of the player, so this reaches the client as a call from the
        // server.
        Me.Send(MSGID_SCENE_CINEMA_PLAY_NOTIFY, new PBMsgSceneCinemaPlayNotify { cinema_id = Reunion, param = "friends" });
        // Waits for the timeline itself and not just for a current cutscene, because AddVideo adds
        // a track to it. That must happen well before the clock reaches 9.6 s.
        yield return Watch.Require(() => Cinema.CurCutsceneInfo?.playableDirector?.Timeline != null, "the reunion should load");
        AddVideo(Playing.playableDirector!);
        // The search includes inactive objects because the speaker need not be switched on this
        // early.
        var voice = Playing.Owner.GetComponentInChildren<AudioSource>(includeInactive: true)!;
        yield return PictureAt(1);
        yield return PictureAt(2.5);
        // Off screen the cutscene runs away from the loaders.
        using (TimeScale.Hold(0.001f))
            yield return Watch.Until(() => voice is { IsPlaying: true, Clip.Name: "hum" }, "a woman should speak in her own voice");
        yield return PictureAt(3.7);
        yield return PictureAt(5);
        Watch.Check(!voice.IsPlaying, "the voice should end with its clip");

        yield return WaitFor("AsidePanel");
        yield return Watch.Picture("aside");
        yield return Press("AsidePanel");
        yield return PictureAt(8.5);
        var hero = Playing.Transform.Find("Hero")!.GetComponent<CutscenePlayer>()!.characterInstance!;
        // All of it must hold in one frame: the new dress has finished loading, the clip is still
        // wave, and the wreath's node hangs on the model now shown. A model that is loaded but
        // fell back to another clip would not pass.
        yield return Watch.Require(() => hero.IsLoadActorResComplete() && hero.GetCurPlayAnimationName() == "wave" && hero.Transform.FindDescendant($"headdress_{Wreath}") != null,
            "in the other dress the player should keep its clip and its wreath");
        Watch.Check(TimeScale.Current == 0.5f && !IsThere("CinemaPanel/Skip"), "this moment should be slow and not to be skipped");
        var memory = Playing.Transform.FindDescendant("Memory")!.GetComponent<Engine.UI.RawImage>()!;

        // Off screen the game's clock runs away from the decoder.
        var player = VideoPlayerMgr.instance!;
        (player.mPreparedInterval, player.m_VideoTimeoutThreshold) = (100_000, 100_000);
        // An active image with a texture shows only that the video has reached the screen. The
        // next wait proves that it moves.
        yield return Watch.Require(() => memory is { Owner.IsActive: true, Texture: not null }, "the video should come");
        // At a thousandth of the speed the timeline almost stands still, so the 1.5 s clip can't
        // run out before the decoder has played 0.1 s.
        using (TimeScale.Hold(0.001f))
            yield return Watch.Require(() => player.mVideoPlayer!.PlayTime > 0.1, "it should play");
        yield return Watch.Picture("video");
        // The clip ended at 9.6 + 1.5 = 11.1 s, so by now the image must be hidden again.
        yield return PictureAt(12.3);
        Watch.Check(!memory.Owner.IsActive && TimeScale.Current == 1, "video and slow motion should be over");
        yield return PictureAt(12.9);
        yield return PictureAt(13.5);
        yield return End("reunion");
    }

    /// <summary>
    /// Extends the loaded timeline in place with one video clip. It reads Playing, so the cutscene
    /// must be the current one, and it has to run before the clock reaches VideoStart.
    /// </summary>
    private static void AddVideo(TimelineDirector director)
    {
        var track = new ZkVideoTrack("video");
        track.AddClip(new VideoPlayableAsset { m_VideoName = "memory", m_ChangeBGMVolume = 0.3f }, VideoStart, 1.5);
        director.Timeline!.Tracks.Add(track);
        // The binding ties the track to the object that shows the video, the same Memory node
        // whose image MeetFriends watches.
        director.SetBinding(track, Playing.Transform.FindDescendant("Memory")!.Owner);
    }

    // The figures come from a pool, and one of them had dissolved.
    private IEnumerator MeetThemAgain()
    {
        // One of them is not here, and the scripts tell of its look: a woman with a gourd on her back and red hair.
        Script("""
            function CallMethodFromCS.GetCinemraReplaceInfo(key)
              return { 1, 1, 0, 2, 1, 1, 1, 3, 1002, 0, 2002, 1, 230, 40, 30, 3001, 0 }
            end
            function CallMethodFromCS.TriggerUICustomEvent(name, param) Asked = name .. "=" .. param end
            function WhatWasAsked() return Asked end
            """);
        // Sent only after the script functions above are defined, because the missing guest's look
        // is taken from what they return.
        Me.Send(MSGID_SCENE_CINEMA_PLAY_NOTIFY, new PBMsgSceneCinemaPlayNotify { cinema_id = Reunion, param = "friends" });
        yield return Watch.Require(() => Cinema.IsPlayingCutscene(isReally: true), "they should meet again");
        yield return Watch.Seconds(1);
        yield return Watch.Picture("again");
        var guest = Playing.GetReplacePlayer(0)!;
        // The pattern binds the model only if there is one, so a guest without a figure fails the
        // check and does not throw.
        Watch.Check(guest is { gender: 2, characterInstance: { } model } && model.Owner.GetComponentsInChildren<Transform>().Any(static one => one.Name == "partdress_cinema_1_1"),
            "the guest should look as the scripts say");

        // Built in code, so its animator has to be assigned by hand. SwitchTheScenery then gives
        // it a controller and lists it among the scene's nodes, and needs to come before the
        // events that follow.
        var mill = new SceneObject("mill").AddComponent<SceneMultiSyncAnimator>();
        mill.mAnimator = mill.Owner.AddComponent<Animator>();
        yield return SwitchTheScenery(mill);
        // The mill is turning by now, and this event switches its animator off. Nothing here
        // switches it on again, so the last check passes only if the end of the cutscene does.
        ZkEventPlayable.s_OnPlayEventHandler!(EZkEventType.SceneSyncAnim, "mill", "0");
        ZkEventPlayable.s_OnPlayEventHandler(EZkEventType.OpenUI, "NoticePanel", "one;two");
        yield return Watch.Require(() => PanelCoreManager.GetInstance().IsPanelActive("NoticePanel", true), "the cutscene should open a panel");
        Watch.Check(!mill.mAnimator.Enabled, "the cutscene should stop the mill");
        // Skipped while the mill is stopped and the panel open, so that both have to be undone by
        // the end of the cutscene.
        Cinema.SkipCurCutscene();
        yield return End("reunion skipped");
        Watch.Check(mill.mAnimator.Enabled && !PanelCoreManager.GetInstance().IsPanelActive("NoticePanel", false), "the mill should turn again, and the panel be closed");
    }

    /// <summary>
    /// Raises scenery events straight through the static handler, with no clip on the timeline for
    /// them. The handler is called without a null check, so the cutscene must be running and
    /// listening. Leaves the mill shown and turning, which the caller relies on.
    /// </summary>
    private IEnumerator SwitchTheScenery(SceneMultiSyncAnimator mill)
    {
        var controller = new AnimationController("mill");
        var layer = controller.AddLayer("Base");
        layer.AddState("Rest");
        // With Rest beside it, finding Turn in the layer at the end shows that the event chose the
        // state.
        layer.AddState("Turn");
        mill.mAnimator!.Controller = controller;
        new SceneObject("nodes").AddComponent<SceneNodes>().scene_node_list = [mill.Owner];

        void Play(EZkEventType what, string first, string second = "") => ZkEventPlayable.s_OnPlayEventHandler!(what, first, second);
        // The first number is the place in scene_node_list, the second the state: 0:0 hides the
        // mill, 0:1 shows it again. It has to be shown before it is told to turn.
        Play(EZkEventType.SceneObjActive, "0:0");
        Watch.Check(!mill.Owner.IsActive, "the mill should be hidden");
        Play(EZkEventType.SceneObjActive, "0:1");
        Play(EZkEventType.PlaySceneObjAnim, "mill", "Turn:0.1");
        // Goes to the script function TriggerUICustomEvent, which keeps it as "map=mill" for the
        // check below.
        Play(EZkEventType.CustomUIEvent, "map", "mill");
        var witness = Server.World.Spawn(Me.Scene!, TeaSeller, Me.Position + new Vector3(3, 0, 3), static data => data.nick_name = "witness");
        // The effect finds its target by nickname, so the witness must be there with its model
        // loaded before the event is raised.
        yield return Watch.Require(() => EntityManager.GetInstance().GetEntity(witness.Id)?.m_EntityDisplay.ActorInstance?.IsLoadActorResComplete() == true, "a witness should come");
        // Counted after the witness has loaded, so that particles its own model may bring are not
        // taken for the effect.
        int effects = SceneObject.FindComponents<ParticleSystem>().Count;
        Play(EZkEventType.EntityAFXByNickname, $"witness:{Dizziness}");
        yield return Watch.Until(() => SceneObject.FindComponents<ParticleSystem>().Count > effects, "the witness should be dizzy");
        yield return Watch.Seconds(0.3);
        yield return Watch.Picture("scenery");
        Watch.Check(mill is { Owner.IsActive: true, mAnimator: { } turning } && turning.GetState(0).Name == "Turn", "the mill should turn");
        Watch.Check(Util.Invoke<string>("WhatWasAsked") == "map=mill", "the interface should hear of its event");
        Server.World.Remove(witness);
    }

    private IEnumerator MeetTheOgre()
    {
        var ogre = Server.World.Spawn(Me.Scene!, Ogre, Me.Position + new Vector3(-4, 0, 4));
        // The show is given the ogre's id, so the client must know the entity before the script
        // runs.
        yield return Watch.Require(() => EntityManager.GetInstance().GetEntity(ogre.Id) != null, "the ogre should come");
        yield return Settle();
        Script($"CallHostFromLua.PlayBossShowCinema({OgreShow}, {ogre.Id}, function() end)");
        foreach (double time in (double[])[0.6, 1.9, 2.4, 3, 4.5])
            yield return PictureAt(time);
        // Read at 4.5 s, the last of the pictures, and before the skip takes the panel away.
        Watch.Check(TextOf("CinemaTitlePanel/Root/Name") == "Ogre of the ruin", "the title should name the ogre");
        yield return Press("CinemaPanel/Skip");
        yield return End("ogre");
        // Only after End, since the show was started for this entity.
        Server.World.Remove(ogre);
    }

    private IEnumerator RaiseLanterns()
    {
        var entities = EntityManager.GetInstance();
        var place = User.m_Pos;
        // Role id 7 is the handle by which the calls below find this figure. The position is
        // formatted invariantly because a decimal comma would add elements to the bracketed list.
        entities.CreateScenePlayerInstance(roleId: 7, weaponId: 0, occu: 1, spec_id: 0, [1002, 2002, 3001], weaponType: 0, fsmId: 1, endAnim: "", afxId: 0,
            FormattableString.Invariant($"[{place.X - 1.5f},{place.Y},{place.Z + 1.5f}]"), "[0,180,0]", headdress: 0, wing_id: 0, gender: 2);
        List<string> heard = [];
        Watch.ExpectError("unknown timeline");
        // Each failed request should call both callbacks, so the list holds 2 entries after the
        // first round and 4 after the second. The second round shows that a failure is not
        // remembered in silence.
        foreach (int answers in (int[])[2, 4])
        {
            entities.CreateScenePlayerPlayable(7, "unknown timeline", () => heard.Add("start"), () => heard.Add("stop"));
            yield return Watch.Require(() => heard.Count == answers, "whoever asks for a timeline that is missing should hear so, each time");
        }
        // Emptied so that the counts below begin at nothing: 1 after the start, 2 after the stop,
        // 3 after the second start.
        heard.Clear();
        entities.CreateScenePlayerPlayable(7, "lanterns", () => heard.Add("start"), () => heard.Add("stop"));
        yield return Watch.Require(() => heard.Count == 1, "the lanterns should rise");
        yield return Watch.Seconds(2);
        yield return Watch.Picture("lanterns");
        // Jumps to the end so that the stop callback comes without waiting for the whole timeline.
        entities.ScrubScenePlayableToEndTime();
        yield return Watch.Require(() => heard.Count == 2, "they should come to their end");
        Watch.Check(heard is ["start", "stop"], "both callbacks should be called once");
        entities.CreateScenePlayerPlayable(7, "lanterns", () => heard.Add("again"), null);
        yield return Watch.Require(() => heard.Count == 3, "once they have come to their end they should rise again when asked to");
        entities.DestortScenePlayerInstance();
        // The figure is gone and both callbacks are null, so nothing can report back. Three frames
        // pass, and then the scene is searched for lanterns left over or newly made.
        entities.CreateScenePlayerPlayable(7, "lanterns", null, null);
        yield return Watch.Frames(3);
        Watch.Check(SceneObject.Find("lanterns") == null, "they should go with their figure");
    }

    /// <summary>
    /// Waits until the clock is at or past the time and never turns it back, so the times within a
    /// cutscene must ascend. A time already past gives a picture at once.
    /// </summary>
    private IEnumerator PictureAt(double time)
    {
        yield return Watch.Require(() => Cinema.IsPlayingCutscene(isReally: true) && Playing.playableDirector!.Time >= time, $"the cutscene should come to {time} s");
        // The time is padded to two digits, 2.5 as 02.5, so that names sort in order of time.
        yield return Watch.Picture($"{Cinema.GetCurCutsceneId()} {time:00.0}");
    }

    /// <summary>
    /// Only waits for the end; the caller lets the cutscene run out or skips it first. The short
    /// wait after it lets the world settle before camera, time scale and post effect are checked.
    /// </summary>
    private IEnumerator End(string what)
    {
        yield return Watch.Require(() => !Cinema.IsPlayingCutscene(), $"{what}: it should end");
        yield return Watch.Seconds(0.3);
        yield return Watch.Picture($"after {what}");
        Watch.Check(CameraControl.instance!.mainCamera is { Owner.IsActive: true, CullingMask: not 0 } && TimeScale.Current == 1, $"{what}: the world should be back");
        Watch.Check(RenderFeature_GlobalPostEffect.s_Material == null, $"{what}: no effect should stay on the picture");
    }
}
