namespace Client.Cinema;

// What scripts ask of the film player.
public sealed partial class VideoMgr
{
    [Pending("cinema/video")] public void Stop(bool playCinema) { }
    [Pending("cinema/video")] public void DisposeRT() { }
    [Pending("cinema/video")] public void CloseAudio() { }
}
