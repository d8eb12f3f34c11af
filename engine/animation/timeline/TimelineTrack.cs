namespace Engine.Animation;

/// <summary>
/// A series of clips that act on one object of the scene. The director knows which object. The clips of child tracks belong to the track too.
/// </summary>
public abstract class TimelineTrack(string name = "") : Asset(name)
{
    [Authored] public List<TimelineClip> Clips = [];
    [Authored] public List<TimelineTrack> Children = [];

    /// <summary>When true, the track isn't played.</summary>
    [Authored] public bool IsMuted;

    /// <summary>The parent track. It is set when a director plays the timeline.</summary>
    public TimelineTrack? Parent { get; internal set; }

    /// <summary>True when the track can contain clips with this asset.</summary>
    public virtual bool Accepts(TimelineClipAsset asset) => true;

    /// <summary>
    /// Creates the track's node, whose inputs are the clips. It is called when the timeline is started, before the clips' nodes are created. A track
    /// that combines its clips adds a behaviour here.
    /// </summary>
    public virtual TimelineNode CreateTrackMixer(TimelineGraph graph, SceneObject owner, int inputCount) => graph.Add(null, inputCount);

    public TimelineClip AddClip(TimelineClipAsset asset, double start, double duration = 0)
    {
        var clip = new TimelineClip { Asset = asset, Start = start, OwnDuration = duration };
        Clips.Add(clip);
        return clip;
    }

    /// <summary>Collects the clips of this track, followed by those of its children.</summary>
    internal void GatherClips(List<TimelineClip> into)
    {
        foreach (var clip in Clips)
        {
            if (clip.Asset != null && Accepts(clip.Asset))
                into.Add(clip);
            else
                Log.Error($"timeline track {Name}: no place for a clip of {clip.Asset?.GetType().Name ?? "nothing"}");
        }
        foreach (var child in Children)
            if (!child.IsMuted)
                child.GatherClips(into);
    }

    internal void LinkChildren()
    {
        foreach (var clip in Clips)
            clip.Track = this;
        foreach (var child in Children)
        {
            child.Parent = this;
            child.LinkChildren();
        }
    }
}

/// <summary>Groups other tracks and does nothing itself.</summary>
public sealed class TimelineFolder(string name = "") : TimelineTrack(name)
{
    public override bool Accepts(TimelineClipAsset asset) => false;
}
