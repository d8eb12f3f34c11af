using Engine.Animation;

namespace Client.Cinema;

// The sequencer leads where there is one. The "Extra" operations steer the timeline and the video, which follow it or play alone.
public sealed partial class CutsceneInfo : ICutsceneFollower
{
    private const string StageTag = "skip";

    private static VideoMgr? CinemaVideo => VideoMgr.instance is { playCinemaVideo: true } video ? video : null;

    /// <summary>Whether it is paused, mostly until the player has read a text.</summary>
    public bool IsPaused => cutscene != null ? cutscene.IsPaused : playableDirector is { State: PlayState.Paused };

    public void PlayCutscene()
    {
        if (cutscene != null)
            cutscene.Play();
        else
            PlayCutsceneExtra(0);
    }

    public void PauseCutscene()
    {
        if (cutscene != null)
            cutscene.Pause();
        else
            PauseCutsceneExtra();
    }

    public void StopCutscene()
    {
        if (cutscene != null)
            cutscene.Stop();
        else
            StopCutsceneExtra();
    }

    public void SkipCutscene()
    {
        if (playableDirector != null)
            SkipCutsceneExtra();
        else
            cutscene?.Stop();
    }

    public void ReplayCurCutscene()
    {
        if (cutscene == null)
        {
            JumpTo(0);
            return;
        }
        PlayCinemaDialogAction.s_OnPlayDialogActionHandler?.Invoke(null, false);
        PlayCinemaLetterAction.s_OnCloseLetterActionHandler?.Invoke();
        cutscene.Play();
        cutscene.ScrubToTime(0);
        cutscene.Play();
    }

    /// <summary>Puts the timeline to a time and plays from there. Its very end counts too, so that it can finish.</summary>
    public void JumpTo(double time)
    {
        CutsceneScrubToTimeExtra(time);
        PlayCutsceneExtra(0);
    }

    public void PlayCutsceneExtra(double runningTime)
    {
        if (runningTime < playableDirector?.Duration)
            playableDirector.Play();
        CinemaVideo?.ContinueVideoPlay();
    }

    public void PauseCutsceneExtra()
    {
        playableDirector?.Pause();
        CinemaVideo?.PauseVideoPlay();
    }

    public void CutsceneScrubToTimeExtra(double newTime)
    {
        if (newTime <= playableDirector?.Duration)
            playableDirector.Time = newTime;
        CinemaVideo?.VideoScrubToTime(newTime);
    }

    public void StopCutsceneExtra()
    {
        playableDirector?.Stop();
        VideoMgr.instance?.StopCinemaVideo();
    }

    /// <summary>Goes on to the next stage, and stops after the last.</summary>
    public void SkipCutsceneExtra()
    {
        if (playableDirector is { } director && m_CurTagMixerBehaviour?.SkipCurJieduan(StageTag, director.Time) != true)
            StopCutscene();
        VideoMgr.instance?.StopCinemaVideo();
    }

    public bool IsLastSkipCutscene() => m_CurTagMixerBehaviour?.IsLastJieduan(StageTag, playableDirector?.Time ?? 0) ?? true;

    void ICutsceneFollower.OnCutscenePlay(float runningTime) => PlayCutsceneExtra(runningTime);

    void ICutsceneFollower.OnCutscenePaused() => PauseCutsceneExtra();

    void ICutsceneFollower.OnCutsceneStopped() => StopCutsceneExtra();

    void ICutsceneFollower.OnCutsceneScrubbed(float time) => CutsceneScrubToTimeExtra(time);
}
