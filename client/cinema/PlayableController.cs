namespace Client.Cinema;

/// <summary>Loads a timeline by its name below its own object, plays it, and tells when it starts and stops.</summary>
[Pending("cinema")]
public sealed partial class PlayableController : Component
{
    public string m_PlayableName = "";

    public void Play(string? playableName, Action? onPlayablePlay, Action? onPlayableStopped) { }

    public void ScrubToEndTime() { }

    public void Stop() { }

    public void Clear() { }
}
