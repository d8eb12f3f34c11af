namespace Engine.Animation;

/// <summary>
/// Clips of one family that act on one object of the scene, which the director binds to the track.
/// The clips of child tracks count as the track's own.
/// </summary>
public abstract class TimelineTrack(string name = "") : Asset(name)
{
    [Authored] public List<TimelineClip> Clips = [];
    [Authored] public List<TimelineTrack> Children = [];

    /// <summary>Left out when the timeline plays.</summary>
    [Authored] public bool IsMuted;

    /// <summary>The track that this one is a child of. Known from the moment a director has the timeline.</summary>
    public TimelineTrack? Parent { get; internal set; }

    /// <summary>Whether the track takes clips of this kind.</summary>
    public virtual bool Accepts(TimelineClipAsset asset) => true;

    /// <summary>
    /// Makes the node that has the clips as inputs, when the timeline is built; the clips are made after it.
    /// A track that mixes its clips adds a behaviour here.
    /// </summary>
    public virtual TimelineNode CreateTrackMixer(TimelineGraph graph, SceneObject owner, int inputCount) => graph.Add(null, inputCount);

    public TimelineClip AddClip(TimelineClipAsset asset, double start, double duration = 0)
    {
        var clip = new TimelineClip { Asset = asset, Start = start, OwnDuration = duration };
        Clips.Add(clip);
        return clip;
    }

    /// <summary>This track's clips, then those of its children.</summary>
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

/// <summary>Keeps tracks together without doing anything itself.</summary>
public sealed class TimelineFolder(string name = "") : TimelineTrack(name)
{
    public override bool Accepts(TimelineClipAsset asset) => false;
}
