/*
 * Plays videos over the whole screen and in a panel, and checks that sound, camera and callbacks
 * recover when a video is skipped, stalls or is missing. BeforeStart lays the files on disk, and
 * Steps then runs the cases one after another from the login on. The full-screen cases share
 * VideoPlayerMgr.instance, whose time limits stay as the last case left them, so each sets what it
 * needs. MissingInAPanel reuses the widget that InAPanel brought up and must follow it.
 */
using System.Collections;
using System.Numerics;
using Client.Cinema;
using Client.Core;
using Client.Presentation;
using Client.Resource;
using Engine;
using Engine.Audio;
using Engine.Device;
using Sample.Server;

namespace Watched;

/// <summary>Start-up videos of which one is damaged and one is skipped; then a video in a panel, with its count-down. Others never come.</summary>
public sealed class VideosScene : ClientScene
{
    // Off screen the game's clock runs away from the decoder.
    private const int Patience = 100_000;

    private static SoundManager Sound => SoundManager.GetInstance();

    protected override void BeforeStart()
    {
        // The film is disposed when this method returns, so the steps play the copies.
        using var film = new TestFilm();
        foreach (string folder in (string[])[Folders.Package, $"{Folders.Package}/{ResourceConst.PkgBundleFolder}/video"])
            File.Copy(film.File, $"{Directory.CreateDirectory(folder).FullName}/opening.mp4");
        // Found by its name but not decodable, which leads to the player's error instead of a
        // missing file.
        File.WriteAllText($"{Folders.Package}/damaged.mp4", "no video");
    }

    protected override IEnumerator Steps()
    {
        yield return ReachLogin();
        yield return OverTheScreen();
        yield return FromADeadServer();
        yield return StandingStill();
        yield return InAPanel();
        yield return MissingInAPanel();
    }

    private IEnumerator OverTheScreen()
    {
        Watch.ExpectError("OnErrorEventHandler");
        // With both limits out of reach, the damaged video can only end through its error, and the
        // good one cannot be cut off by a time-out.
        var player = VideoPlayerMgr.instance!;
        (player.mPreparedInterval, player.m_VideoTimeoutThreshold) = (Patience, Patience);
        var startup = SceneObject.FindComponent<StartupVideo>()!;
        List<StartupVideoInfo> videos = [new() { video = "damaged.mp4", only_once = false }, new() { video = "opening.mp4", allow_skip = true }];
        // The list must be in the component's field before PlayVideoList is called.
        AuthoredClass.Of(typeof(StartupVideo)).FindField("m_VideoList")!.SetValue(startup, videos);
        int ends = 0;
        startup.PlayVideoList(() => ends++);
        yield return Watch.Require(() => player.mVideoPlayer!.PlayTime > 0.1, "the video after the damaged one should play");

        // Paused so that the film cannot reach its end during the taps, which would raise ends
        // without any skip.
        VideoMgr.instance!.PauseVideoPlay();
        yield return Watch.Press(new Vector2(300, 300));
        yield return Watch.Picture("tip");
        // A culling mask of 0 makes the camera draw no layer, so the world stays hidden for as
        // long as the video is up.
        Watch.Check(ends == 0 && CameraControl.instance!.mainCamera!.CullingMask == 0, "the first tap should leave the video over the world");
        yield return Watch.Seconds(0.5);
        yield return Watch.Press(new Vector2(300, 300));
        // The callback belongs to the whole list: two videos, one of them failed, still make ends
        // 1.
        Watch.Check(ends == 1 && CameraControl.instance!.mainCamera!.CullingMask != 0, "the second tap should skip it");
    }

    private IEnumerator FromADeadServer()
    {
        Game.Publishing.Faults.Plan("/root", WebFault.Stalls);
        // Only the wait for preparation is shortened. The other limit is still at Patience, so it
        // must be this one that ends the video.
        VideoPlayerMgr.instance!.mPreparedInterval = 3;
        int ends = 0;
        VideoMgr.PlayVideo(Game.Publishing.RootUrl, use_ui: false, VideoPathType.AbsolutePath, VideoTargetMode.Default, isLooping: false, () => ends++);
        // No frame has passed since the call, so the sound has to be off as soon as PlayVideo
        // returns.
        Watch.Check(!Sound.can_play_sound, "the game should be silent");
        yield return Watch.Until(() => ends == 1, "a video that never comes should end");
        Watch.Check(CameraControl.instance!.mainCamera!.CullingMask != 0 && Sound.can_play_sound, "the world should be back, with its sound");
    }

    /// <summary>While the listener is paused, the pictures wait for the sound.</summary>
    private IEnumerator StandingStill()
    {
        // The other way round from the case before: preparing may take as long as it likes, but a
        // video that has begun and stands still is given up after 5.
        var player = VideoPlayerMgr.instance!;
        (player.mPreparedInterval, player.m_VideoTimeoutThreshold) = (Patience, 5);
        int ends = 0;
        VideoMgr.PlayVideo("opening.mp4", use_ui: false, VideoPathType.StreamingAssets, VideoTargetMode.Default, isLooping: false, () => ends++);
        yield return Watch.Require(() => player.mVideoPlayer!.PlayTime > 0.1, "the video should play");
        AudioListener.Paused = true;
        double last = 0;
        yield return Watch.Until(() =>
        {
            // The furthest time is kept because the player may no longer report it once the video
            // has ended.
            last = Math.Max(last, player.mVideoPlayer!.PlayTime);
            return ends == 1;
        }, "a video that stands still should end");
        // The pause holds for the whole game and would also stop the videos of the next cases.
        AudioListener.Paused = false;
        Watch.Check(last < 1, "it should have stood still");
    }

    private IEnumerator InAPanel()
    {
        Script("VideoPanel.Play 'opening'");
        yield return Watch.Require(() => Find("VideoPanel/Window/Video") != null, "the panel should come");
        // Keeps the preparation and the count-down from running out by themselves, so that only
        // the tap below starts the film again.
        var widget = Find("VideoPanel/Window/Video")!.GetComponent<UIVideoWidget>()!;
        (widget.mPreparedInterval, widget.mReplayCount) = (Patience, Patience);
        yield return WaitFor("VideoPanel/Window/Video/Count");
        yield return Watch.Picture("count-down");
        widget.Pause(true);
        widget.Pause(false);
        Watch.Check(!widget.mVideoPlayer!.IsPlaying, "going on in the count-down should not begin the video anew");
        yield return Press("VideoPanel/Window/Video");
        Watch.Check(!IsThere("VideoPanel/Window/Video/Count") && widget.mVideoPlayer.IsPlaying, "a tap in the count-down should play it again");
        // The window is hidden rather than destroyed: MissingInAPanel still finds the widget
        // beneath it.
        yield return Watch.Require(() => !IsThere("VideoPanel/Window"), "the callback should close the panel");
    }

    /// <summary>This widget lowers the player's volumes instead of asking the mixer.</summary>
    private IEnumerator MissingInAPanel()
    {
        // Set before Play, on the widget left from the last case. The wait for the missing file is
        // 3, and 0.5 is the share of the music that remains.
        var widget = Find("VideoPanel/Window/Video")!.GetComponent<UIVideoWidget>()!;
        (widget.mPreparedInterval, widget.mReplayCount, widget.m_EnableAutoMixer, widget.mChangeMusic) = (3, 1, false, 0.5f);
        // Read before the video lowers it: a volume of 0.8 should be heard as 0.4 during the video
        // and as 0.8 again afterwards.
        float music = Sound.HeardMusicVolume;
        Script("VideoPanel.Play 'missing'");
        yield return WaitFor("VideoPanel/Window");
        Watch.Check(Sound.HeardMusicVolume == music / 2, "the music should be lower");
        yield return Watch.Until(() => !IsThere("VideoPanel/Window"), "a video that isn't there should be given up");
        Watch.Check(Sound.HeardMusicVolume == music, "the music should be back");
    }
}
