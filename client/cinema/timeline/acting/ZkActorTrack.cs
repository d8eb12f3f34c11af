using Engine.Animation;

namespace Client.Cinema;

/// <summary>Clips that act on the actor that the track is bound to.</summary>
public sealed class ZkActorTrack(string name = "") : TimelineTrack(name)
{
    public override bool Accepts(TimelineClipAsset asset) => asset is ActorPlayableAsset;
}

/// <summary>A clip of an actor's track.</summary>
public abstract class ActorPlayableAsset(string name = "") : TimelineClipAsset(name)
{
    public override TimelineNode CreateNode(TimelineGraph graph, SceneObject owner) => graph.Add(CreatePlayable());

    protected abstract TimelineBehaviour CreatePlayable();
}

/// <summary>Does something to a <see cref="CutsceneActor"/> when the clip is entered, and undoes it when it is left.</summary>
public abstract class ActorPlayable : TriggeredPlayable
{
    protected CutsceneActor? m_CutsceneActor;

    protected abstract void Apply(CutsceneActor actor, bool active);

    protected sealed override void Enter(object? playerData)
    {
        m_CutsceneActor = Bound<CutsceneActor>(playerData);
        if (m_CutsceneActor.IsAlive())
            Apply(m_CutsceneActor, active: true);
    }

    protected sealed override void Leave()
    {
        if (m_CutsceneActor.IsAlive())
            Apply(m_CutsceneActor, active: false);
    }
}
