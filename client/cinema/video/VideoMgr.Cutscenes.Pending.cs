/*
 * Gives cutscenes video controls whose bodies are empty and a playCinemaVideo that reads false, so
 * calls through them change nothing.
 */
namespace Client.Cinema;

public sealed partial class VideoMgr
{
    [Pending("cinema/video")] public bool playCinemaVideo => false;
    [Pending("cinema/video")] public void PauseVideoPlay() { }
    [Pending("cinema/video")] public void ContinueVideoPlay() { }
    [Pending("cinema/video")] public void VideoScrubToTime(double time) { }
    [Pending("cinema/video")] public void StopCinemaVideo() { }
}
