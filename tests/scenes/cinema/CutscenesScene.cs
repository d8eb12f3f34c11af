/*
 * Plays two cutscenes the way a player would, reading lines, choosing answers, opening letters and
 * skipping, then breaks them with films, cleared templates and missing resources. Begin sends the
 * server's notify, and small helpers such as WaitForLine, Read and Answer carry the dialogue on.
 * CheckWorldIsBack looks at panels, cameras, music and input without waiting, while CheckEnd also
 * wants the finish message at the server. The order of the stages matters: the finish messages are
 * counted on the first run of each cutscene, and the aside's bundle is deleted last, after the
 * timeline has used it.
 */
using System.Collections;
using System.Numerics;
using Client.Cinema;
using Client.Entity;
using Client.Movement;
using Client.Presentation;
using Client.Resource;
using Client.Scene;
using Client.Script;
using Client.UI;
using Engine;
using Engine.Animation;
using Engine.Audio;
using Engine.Device;
using Engine.UI;
using Engine.Window;
using PBProto;
using static PBProto.SCENE_MOD_MSGID;

namespace Watched;

/// <summary>The server calls for a timeline cutscene and a sequencer cutscene. The player reads, answers and skips, and gets the world back.</summary>
public sealed class CutscenesScene : ClientScene
{
    private const int Town = 1001, CutsceneNotice = 0, Summons = 1, Homecoming = 2, Deer = 1, TownMusic = 4001;
    /// <summary>
    /// The box of the spoken line. WaitForLine reads the text below it and Read presses it to go
    /// on.
    /// </summary>
    private const string Card = "CinemaDialogPanel/Root/Card";
    /// <summary>
    /// Seconds on the timeline of Summons. Skips are measured against it: the first should land
    /// here, the next should end the cutscene.
    /// </summary>
    private const double LastStage = 14.5;

    public override double FrameTime => 1 / 20.0;

    private static CinemaManager Cinema => CinemaManager.GetInstance();

    private static int Music => GameSceneManager.GetInstance().curBgMusicID;

    /// <summary>
    /// Gives 0 when there is no cutscene or it has no timeline, so a wait for a later time goes on
    /// waiting and does not throw.
    /// </summary>
    private static double TimelineTime => Cinema.CurCutsceneInfo?.playableDirector?.Time ?? 0;

    protected override void BeforeStart()
    {
        // Copied while the film still exists, since the using disposes of it on return. The name
        // memory is the one the video calls below ask for.
        using var film = new TestFilm();
        File.Copy(film.File, $"{Directory.CreateDirectory($"{Folders.Package}/{ResourceConst.PkgBundleFolder}/video").FullName}/memory.mp4");
    }

    protected override IEnumerator Steps()
    {
        yield return EnterWorld(Town);
        // Mounted before the cutscene, so that hiding and bringing back a rider is covered too.
        User.SetRiding(Deer, 1, silence: true, seatId: 0, rideRoleCount: 0);
        yield return Watch.Require(() => User.isRealRiding, "the deer should come");
        yield return PlayTimeline();
        // The cutscene moves its figure, not the player, so the player must be put there at the
        // end; 49.1 is allowed to be off by less than 0.1.
        Watch.Check(Math.Abs(User.m_Pos.X - 49.1f) < 0.1f, "the player should stand where its figure stood");
        // Model and entity are placed apart while riding, so a small distance is allowed. A model
        // left where the cutscene began would be further off.
        Watch.Check(Vector3.Distance(User.m_EntityDisplay.ActorInstance!.trans.Position, User.trans!.Position) < 2, "a rider should still sit on its mount");
        // The stages after this one are played on foot.
        User.SetRiding(0, 0, silence: true, seatId: 0, rideRoleCount: 0);
        yield return PlaySequencer();
        yield return PlayFilms();
        yield return LoseTheTemplate();

        Watch.ExpectError("nowhere");
        Cinema.PlayCutsceneTest("nowhere");
        yield return Watch.Require(() => Cinema.m_CutsceneStateType == ECutsceneStateType.ECutsceneState_None, "a missing cutscene should be given up");
        CheckWorldIsBack();

        // Done at the end because SkipAnAside needs this panel. From here on it can't be loaded
        // from the package.
        File.Delete($"{Folders.Package}/{ResourceConst.PkgBundleFolder}/prefab/ui/panel/asidepanel.bundle");
        Watch.ExpectError("asidepanel");
        // The flag makes the cutscene want the aside panel while loading, so the missing bundle is
        // met before play begins.
        Cinema.PlayCutscene(Homecoming, info => info.m_HasAside = true);
        var question = UILoadingPanel.s_Instance!.m_UpdateConfirmPanel!;
        yield return Watch.Require(() => question.Owner.IsActive, "the player should be asked about a panel that can't be had");
        yield return Watch.Picture("question");
        // Cancel declines another try, and the cutscene should then begin without the panel.
        yield return Watch.Press(PlaceOf(question.Transform.FindDescendant("Cancel")!.Owner));
        yield return Watch.Require(() => Cinema.IsPlayingCutscene(isReally: true), "a cutscene should do without a panel that is missing");
        // Asks for the aside although its panel is missing. The request must not leave the
        // cutscene stuck in another state than playing.
        ZkGlobalMixerBehaviour.s_OnPlayAsideHandler!(1, false, 0);
        yield return Watch.Require(() => Cinema.m_CutsceneStateType == ECutsceneStateType.ECutsceneState_Playing, "and go on without its aside");
    }

    private IEnumerator PlayTimeline()
    {
        yield return Begin(Summons, "timeline");
        // J would cast a skill in the open world. The half second after it gives a cast time to
        // show before the check.
        yield return Watch.Tap(Key.J);
        yield return Watch.Seconds(0.5);
        Watch.Check(User.isRealRiding && !User.m_SkillModule.isCastingSkill, "a hidden player should not fight");
        yield return Read("You have come");
        yield return Answer(1, "What shall I say");
        yield return Read("Wise of you");
        // A point beside the letter. With the letter open in front, such a click must not reach
        // the world as an order to walk.
        yield return Watch.Press(new Vector2(300, 150));
        Watch.Check(!User.IsFindingPath(), "a click past the letter should not send a hidden player away");
        yield return ReadLetter();
        yield return CatchTheToken();
        yield return SkipAnAside();
        yield return Press("CinemaPanel/Skip");
        // The upper bound of 16.5 s leaves room for the frames the press takes, yet shows that the
        // skip did not run past the stage.
        Watch.Check(TimelineTime is >= LastStage and < LastStage + 2, "a skip should lead to the last stage");
        yield return Watch.Seconds(0.6);
        yield return Watch.Picture("last stage");
        // Already in the last stage, so this second skip ends the cutscene.
        yield return SkipToEnd(Summons);
    }

    /// <summary>
    /// Raises an aside by hand and skips while it is open. The skip has to do both things at once,
    /// close the panel and move on to the last stage. The clock is then put back to where it was,
    /// so that the caller can test the ordinary skip from the same moment.
    /// </summary>
    private IEnumerator SkipAnAside()
    {
        double before = TimelineTime;
        ZkGlobalMixerBehaviour.s_OnPlayAsideHandler!(1, false, 0);
        yield return WaitFor("AsidePanel");
        Script("CallHostFromLua.SkipCurCutscene()");
        yield return Watch.Until(() => !IsThere("AsidePanel") && TimelineTime > LastStage, "the next stage should be seen, not the aside");
        Cinema.CurCutsceneInfo!.JumpTo(before);
        yield return Watch.Frames(2);
    }

    // Too late, wrong, and in time. What is said to those who miss it goes away by itself.
    private IEnumerator CatchTheToken()
    {
        // The first round leaves the button alone, so the chance runs out and the line for those
        // who miss it appears.
        yield return WaitFor("QTE1Panel/Act");
        yield return Watch.Picture("token");
        yield return WaitForLine("Never mind");
        yield return Watch.Picture("missed");
        // The line is not pressed: it has to be gone by itself once the clock is at 13.2 s.
        yield return Watch.Require(() => TimelineTime >= 13.2 && !IsThere(Card), "the line should go on by itself");

        // Back to 9 s, before the button appears, to play the same moment again with another
        // outcome.
        Cinema.CurCutsceneInfo!.JumpTo(9);
        yield return WaitFor("QTE1Panel/Act");
        // Reports a failed try by script in place of a press.
        Script("CallHostFromLua.PushEvent(2029, true, 0, { 1, 1 })");
        yield return Watch.Frames(2);
        // Failure lands from 12.2 to below 13 s, success below from 13.2 to below 14.5. The ranges
        // don't overlap, so two frames after the jump the clock tells which marker was taken.
        Watch.Check(TimelineTime is >= 12.2 and < 13 && !IsThere("QTE1Panel"), "failure should jump to its marker");

        Cinema.CurCutsceneInfo!.JumpTo(9);
        yield return Press("QTE1Panel/Act");
        yield return Watch.Frames(2);
        Watch.Check(TimelineTime is >= 13.2 and < 14.5, "success should jump to its marker");
        yield return Watch.Seconds(0.4);
        yield return Watch.Picture("caught");
    }

    /// <summary>
    /// Homecoming runs on a Cutscene component and not on a timeline, so its waits look at
    /// IsPaused, bubbles and scene objects in place of TimelineTime. The stages follow the story:
    /// bubble, question, letter, thanks, flash, sign. It ends by itself and is not skipped, which
    /// tests the natural end.
    /// </summary>
    private IEnumerator PlaySequencer()
    {
        yield return Begin(Homecoming, "sequencer");
        // Off screen the cutscene runs away from the loaders, here and before the voice.
        using (TimeScale.Hold(0.001f))
            yield return Watch.Until(ShowsBubble, "the elder should speak in a bubble");
        yield return WaitForLine("Is the meadow");

        // A video pauses with its cutscene; one that begins in the pause plays.
        yield return Watch.Require(() => Cinema.CurCutsceneInfo!.cutscene!.IsPaused, "the cutscene should wait for the answer");

        // A tutorial that begins meanwhile clears the screen, but must not take the question away.
        Script("LuaFramework.PanelManager.CloseAllUIByGuide('')");
        // Run while the question is open and the cutscene paused, so the video has to play through
        // that pause and leave the question to be answered.
        yield return RememberInAVideo();
        yield return Answer(0, "Is the meadow");
        Watch.Check(PanelManager.CinemaHeadRoot.Find("head_0") is { Owner.IsActive: false }, "the bubble should end");
        yield return Read("Then this is");
        yield return ReadLetter();
        // Inactive objects are included, since the action may not have begun yet.
        var voice = Cinema.CurCutsceneInfo!.Owner.GetComponentInChildren<PlayVoiceAction>(includeInactive: true)!;
        // Slowed to a tenth so that the clip can load and be seen playing before the cutscene
        // moves past it.
        using (TimeScale.Hold(0.1f))
            yield return Watch.Require(() => voice.GetComponent<AudioSource>() is { IsPlaying: true, Clip.Name: "hum_high" }, "the player should thank in the voice of its calling");
        yield return Watch.Seconds(1);
        yield return Watch.Picture("thanks");
        var stage = Cinema.CurCutsceneInfo.Transform;
        var flash = stage.Find("Screen/Flash")!.GetComponent<RawImage>()!;
        // The flash fades, so the wait wants it strong, with an alpha above 0.7, for the picture.
        yield return Watch.Require(() => flash is { Enabled: true, Color.A: > 0.7f }, "a flash should light the picture");
        yield return Watch.Picture("flash");
        yield return Part(Cinema.CurCutsceneInfo.cutscene!, stage.Find("Screen/Sign")!.Owner);
        yield return Watch.Require(() => !Cinema.IsPlayingCutscene(), "the cutscene should come to its end");
        yield return CheckEnd(Homecoming);
    }

    /// <summary>
    /// An active bubble is not enough, it must be in view: X within 0 to 1, Y within 0 to 0.9 and Z
    /// above 0, in front of the camera. A bubble at (0.5, 0.95, 3) fails for being too near the top
    /// edge.
    /// </summary>
    private static bool ShowsBubble()
        => PanelManager.CinemaHeadRoot.Find("head_0") is { Owner.IsActive: true } bubble
            && CinemaCam.curCinemaCam!.WorldToViewport(bubble.Position) is { X: > 0 and < 1, Y: > 0 and < 0.9f, Z: > 0 };

    /// <summary>
    /// Expects the pause at the sign, checks what the picture shows meanwhile and ends the pause
    /// with a press on the sign.
    /// </summary>
    private IEnumerator Part(Cutscene cutscene, SceneObject sign)
    {
        yield return Watch.Require(() => cutscene.IsPaused, "the cutscene should wait for a press");
        yield return Watch.Seconds(0.3);
        yield return Watch.Picture("sign");
        var elder = cutscene.Transform.Find("Stage/Elder")!;
        var head = elder.FindDescendant("Bip001 Head")!;
        // Asked again after 0.3 s, because a pause that lasts only a moment would have passed the
        // first wait.
        Watch.Check(cutscene.IsPaused && !cutscene.Transform.Find("Screen/Flash")!.GetComponent<RawImage>()!.Enabled, "it should still wait, without the flash");
        // The head's direction is laid flat, so nodding doesn't count. More than 15 degrees from
        // the body means that the head has turned aside to follow the camera.
        Watch.Check(Vectors.Angle(head.Forward.WithY(0), elder.Forward) > 15, "the elder should look after the camera");
        yield return Watch.Press(sign.Transform.Position.XY());
        yield return Watch.Require(() => !cutscene.IsPaused, "a press should let it go on");
    }

    /// <summary>A video on the cutscene's own screen. The cutscene outlives it, also one that is missing.</summary>
    private IEnumerator RememberInAVideo()
    {
        // Hung below the cutscene's own panel, so it is drawn with it; it is destroyed at the end
        // of this method.
        var screen = RectTransform.New("Memory", Find("CinemaPanel")!.Transform);
        screen.Stretch();
        var display = screen.Owner.AddComponent<UIVideoGraphic>();
        var video = screen.Owner.AddComponent<PlayTimelineVideoControl>();
        var picture = RectTransform.New("Picture", screen);
        picture.Stretch();
        // The control and the graphic must share one image: what the one shows and hides is what
        // the other draws on.
        video.m_ShowVideoImg = display.m_VideoDisplay = picture.Owner.AddComponent<RawImage>();

        var sound = SoundManager.GetInstance();
        // Raised far beyond the usual run of the test, because the game's clock outruns the
        // decoder and the video would be given up before it is prepared.
        VideoPlayerMgr.instance!.mPreparedInterval = 100_000;
        video.PlayVideo("memory", changeBGMVolume: 0);
        // A volume of 0 switches the music off for as long as the video plays, and the end of the
        // video must switch it on again.
        Watch.Check(!sound.can_play_music, "the video should silence the music");
        yield return Watch.Require(() => VideoPlayerMgr.instance.mVideoPlayer!.PlayTime > 0.1, "the cutscene's video should play");
        yield return Watch.Picture("memory");
        video.StopVideo();
        Watch.Check(Cinema.IsPlayingCutscene() && sound.can_play_music, "the end of the video should leave the cutscene");

        // Announced before the call, since the missing file is reported as an error. The allowance
        // is closed again once the video has ended, so that later errors count.
        Watch.ExpectError("OnErrorEventHandler");
        video.PlayVideo("missing", changeBGMVolume: 0);
        yield return Watch.Until(() => !VideoMgr.instance!.playCinemaVideo, "a missing video should end");
        Watch.ExpectNoMoreErrors();
        Watch.Check(Cinema.IsPlayingCutscene(), "a missing video should not take the cutscene along");
        screen.Owner.Destroy();
    }

    /// <summary>Scripts play a film in the place of a cutscene's video, and another when the cutscene has ended.</summary>
    private IEnumerator PlayFilms()
    {
        // Counts films that came to their end. Both films use the same callback, so 1 means the
        // first is over and 2 the second.
        int ends = 0;
        VideoPlayerMgr.instance!.m_VideoTimeoutThreshold = 100_000;
        // PlayFilm is handed over as the callback for the end of the cutscene, and is called by
        // hand below for the film within it.
        Cinema.PlayCutscene(Homecoming, cutsceneFinished: PlayFilm);
        yield return WaitForLine("Is the meadow");

        var films = VideoMgr.instance!;
        // Marks what follows as the cutscene's video, so that the film started next stands in for
        // it and the cutscene outlives it.
        films.OnPlayVideoAction(null, "memory", musicVolume: 0);
        PlayFilm();
        yield return Watch.Until(() => ends == 1, "a film should not stand still with a cutscene that waits");
        Watch.Check(Cinema.IsPlayingCutscene(isReally: true), "the cutscene should outlive it");

        films.OnPlayVideoAction(null, "memory", musicVolume: 0);
        // Stopping by hand ends the cutscene as well, unlike a film that runs out. The end calls
        // PlayFilm, so the second film has begun but not ended, and ends is still 1.
        films.Stop();
        Watch.Check(!Cinema.IsPlayingCutscene() && ends == 1, "the next film should begin with the end of the cutscene");
        yield return Watch.Until(() => ends == 2, "it should come to its end");
        CheckWorldIsBack();
        Watch.Check(CameraControl.instance!.mainCamera!.CullingMask != 0 && SoundManager.GetInstance().can_play_music, "the world should be seen and heard");

        void PlayFilm() => VideoMgr.PlayVideo("memory", use_ui: false, VideoPathType.LocalVideo, VideoTargetMode.Default, isLooping: false, () => ends++);
    }

    // As a change of scenes does: first while the cutscene loads, then while it plays.
    private IEnumerator LoseTheTemplate()
    {
        // Clearing the templates takes the loaded cutscene from under the manager. A cutscene
        // still loading should start its load again, but one that plays should end.
        var templates = Solen.Common.Resource.CinemaResManager.GetInstance();
        Cinema.GetCfgCutsceneInfo(Homecoming)!.transition = false;
        Cinema.PlayCutscene(Homecoming);
        templates.Clear();
        yield return Watch.Require(() => Cinema.IsPlayingCutscene(isReally: true) && !IsThere("CinemaLoadingPanel"), "a dropped load should begin again");
        templates.Clear();
        yield return Watch.Require(() => !Cinema.IsPlayingCutscene(), "a cutscene that was unloaded should end");
        CheckWorldIsBack();
    }

    /// <summary>
    /// Starts a cutscene by the server's notify and returns with it under way. The music is only
    /// compared with the town's, so this also holds for cutscenes with different tunes.
    /// </summary>
    private IEnumerator Begin(int id, string picture)
    {
        Me.Send(MSGID_SCENE_CINEMA_PLAY_NOTIFY, new PBMsgSceneCinemaPlayNotify { cinema_type = CutsceneNotice, cinema_id = id });
        yield return Watch.Require(() => Cinema.IsPlayingCutscene(isReally: true), "the cutscene should begin");
        yield return Watch.Seconds(0.8);
        yield return Watch.Picture(picture);
        Watch.Check(!UserController.enableRaycast && Music != TownMusic, "the cutscene should have input and music");
    }

    /// <summary>
    /// Waits for the typewriter to finish, so that the text is whole when it is compared and a
    /// press that follows goes to a complete line.
    /// </summary>
    private IEnumerator WaitForLine(string beginning)
    {
        yield return Watch.Require(() => IsThere(Card) && Find(Card + "/Line")!.GetComponent<Typewriter>()!.isFinished, "a line should be typed");
        Watch.Check(TextOf(Card + "/Line").StartsWith(beginning), $"the line should begin with '{beginning}'");
    }

    private IEnumerator Read(string beginning)
    {
        yield return WaitForLine(beginning);
        yield return Watch.Picture($"line {beginning}");
        yield return Press(Card);
    }

    /// <summary>
    /// The index counts from 0 and is part of the button's name: 1 presses Answer1, the second
    /// choice.
    /// </summary>
    private IEnumerator Answer(int index, string question)
    {
        yield return WaitForLine(question);
        yield return Watch.Picture($"answers {Cinema.GetCurCutsceneId()}");
        yield return Press($"CinemaDialogPanel/Root/Menu/Answer{index}");
    }

    private IEnumerator ReadLetter()
    {
        yield return Press("CinemaLetterPanel/Sealed");
        // Gives the letter time to unfold before the picture is taken and the name read.
        yield return Watch.Seconds(1.2);
        yield return Watch.Picture($"letter {Cinema.GetCurCutsceneId()}");
        Watch.Check(TextOf("CinemaLetterPanel/Open/To") == User.roleName, "the letter should be addressed to the player");
        yield return Press("CinemaLetterPanel/Open/Close");
    }

    private IEnumerator SkipToEnd(int id)
    {
        yield return Press("CinemaPanel/Skip");
        yield return CheckEnd(id);
    }

    /// <summary>
    /// Looks at the world at once, so the cutscene must be over when this is called; only the
    /// message to the server is waited for. Exactly one finish message with this id is accepted, so
    /// call it after the first run of a cutscene: another run could add a second.
    /// </summary>
    private IEnumerator CheckEnd(int id)
    {
        CheckWorldIsBack();
        yield return Watch.Require(
            () => Server.Received.Of<PBMsgSceneCinemaPlayFinishNotify>(MSGID_SCENE_CINEMA_PLAY_FINISH_NOTIFY).Count(end => end.cinema_id == id) == 1,
            "the server should hear of the end, once");
    }

    private void CheckWorldIsBack()
    {
        Watch.Check(!Cinema.IsPlayingCutscene() && !IsThere("CinemaPanel") && !IsThere("CinemaLoadingPanel"), "the cutscene and its panels should be gone");
        // Stricter than a cutscene's absence: the tune must be the town's own, so this check fits
        // only while the player is in Town.
        Watch.Check(CameraControl.instance is { mainCamera.Owner.IsActive: true, viceCamera.CullingMask: not 0 } && Music == TownMusic, "cameras and music should be the world's again");
        Watch.Check(UserController.enableRaycast && User.userGameState == UserEntity.UserGameState.Normal, "the player should have its input back");
    }
}
