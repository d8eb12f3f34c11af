/*
 * Lets a timeline start a named video and stop it again. The track takes only VideoPlayableAsset
 * clips, and such a clip makes a VideoPlayable node. On Enter the node looks up the bound
 * PlayTimelineVideoControl and hands it the video's name and the music volume. On Leave it stops
 * the video through the control it kept.
 */
using Engine.Animation;

namespace Client.Cinema;

/// <summary>Plays videos through the <see cref="PlayTimelineVideoControl"/> that it is bound to.</summary>
public sealed class ZkVideoTrack(string name = "") : TimelineTrack(name)
{
    public override bool Accepts(TimelineClipAsset asset) => asset is VideoPlayableAsset;
}

public sealed class VideoPlayableAsset(string name = "") : TimelineClipAsset(name)
{
    [Authored] public string m_VideoName = "";

    /// <summary>The music's volume while the video plays, 0 to 1.</summary>
    [Authored] public float m_ChangeBGMVolume;
    [Authored] public double m_Duration = 1;

    /// <summary>
    /// An authored length of zero or less falls back to DefaultDuration.
    /// </summary>
    public override double Duration => m_Duration > 0 ? m_Duration : DefaultDuration;

    public override ClipCapabilities Capabilities => ClipCapabilities.Blending | ClipCapabilities.SpeedMultiplier | ClipCapabilities.Extrapolation;

    public override TimelineNode CreateNode(TimelineGraph graph, SceneObject owner) => graph.Add(new VideoPlayable(this));
}

public sealed class VideoPlayable(VideoPlayableAsset asset) : TriggeredPlayable
{
    private PlayTimelineVideoControl? m_TimelineVideoInfo;

    protected override void Enter(object? playerData)
    {
        m_TimelineVideoInfo = Bound<PlayTimelineVideoControl>(playerData);
        m_TimelineVideoInfo?.PlayVideo(asset.m_VideoName, asset.m_ChangeBGMVolume);
    }

    protected override void Leave() => m_TimelineVideoInfo?.StopVideo();
}
