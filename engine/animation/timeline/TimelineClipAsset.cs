namespace Engine.Animation;

/// <summary>What happens during a clip, as data. Each time a timeline is built it makes a fresh node that does it.</summary>
public abstract class TimelineClipAsset(string name = "") : Asset(name)
{
    /// <summary>The length of a clip whose asset has none of its own.</summary>
    public const double DefaultDuration = 5;

    /// <summary>Seconds of a clip that is not given another length.</summary>
    public virtual double Duration => DefaultDuration;

    public virtual ClipCapabilities Capabilities => ClipCapabilities.None;

    /// <summary>Makes the clip's node, usually with <see cref="TimelineGraph.AddCopy"/> of a template behaviour.</summary>
    public abstract TimelineNode CreateNode(TimelineGraph graph, SceneObject owner);
}

/// <summary>A reference from a clip asset to something in the scene, by a key that the director knows.</summary>
[Authored]
public sealed class SceneReference
{
    public string Key = "";

    /// <summary>Null when the director has nothing of this kind under the key.</summary>
    public T? Resolve<T>(TimelineGraph graph) where T : EngineObject => graph.Director.GetReference(Key) as T;
}
