using Engine.Animation;

namespace Client.Cinema;

/// <summary>The track of the story: lines, letters, stages, events and music. It is bound to the cutscene's <see cref="CutsceneInfo"/>.</summary>
public sealed class ZkGlobalTrack(string name = "") : TimelineTrack(name)
{
    public override bool Accepts(TimelineClipAsset asset) => asset is ZkGlobalPlayableAsset;

    public override TimelineNode CreateTrackMixer(TimelineGraph graph, SceneObject owner, int inputCount)
    {
        var mixer = new ZkGlobalMixerBehaviour(TriggeredPlayable.Bound<CutsceneInfo>(graph.Director.GetBinding(this)));
        var node = graph.Add(mixer, inputCount);
        foreach (var child in Children)
            if (!child.IsMuted)
                CheckTimelineInfo(mixer, child.Clips);
        CheckTimelineInfo(mixer, Clips);
        mixer.CheckTagPlayable();
        return node;
    }

    /// <summary>Tells the mixer of the clips that can be jumped to.</summary>
    private static void CheckTimelineInfo(ZkGlobalMixerBehaviour mixer, List<TimelineClip> clips)
    {
        foreach (var clip in clips)
            switch (clip.Asset)
            {
                case ZkDialogPlayableAsset { m_Marker.Length: > 0 } dialog:
                    mixer.m_DialogTimelineClips[dialog.m_Marker] = clip;
                    break;
                case ZkTagPlayableAsset { m_Tag.Length: > 0 } tag:
                    mixer.m_TagTimelineClips.TryAdd(tag.m_Tag, []);
                    mixer.m_TagTimelineClips[tag.m_Tag].Add(clip);
                    break;
                case ZkActionPlayableAsset action:
                    action.mixer = mixer;
                    if (action.m_Marker.Length > 0)
                        mixer.m_ActionTimelineClips[action.m_Marker] = clip;
                    break;
            }
    }
}

/// <summary>A clip of the story's track.</summary>
public abstract class ZkGlobalPlayableAsset(string name = "") : TimelineClipAsset(name)
{
    public override TimelineNode CreateNode(TimelineGraph graph, SceneObject owner) => graph.Add(CreatePlayable());

    protected abstract ZkGlobalPlayable CreatePlayable();
}

/// <summary>What a clip of the story's track does while the timeline plays.</summary>
public abstract class ZkGlobalPlayable : TriggeredPlayable;

/// <inheritdoc/>
public abstract class ZkGlobalPlayable<TAsset>(TAsset clipAsset) : ZkGlobalPlayable
{
    public TAsset asset { get; } = clipAsset;
}
