namespace Engine.Animation;

/// <summary>The content of a clip, as data. It creates a new node every time a timeline is played.</summary>
public abstract class TimelineClipAsset(string name = "") : Asset(name)
{
    /// <summary>The length of a clip when neither the clip nor its asset sets one.</summary>
    public const double DefaultDuration = 5;

    /// <summary>The length in seconds, when the clip doesn't set another.</summary>
    public virtual double Duration => DefaultDuration;

    public virtual ClipCapabilities Capabilities => ClipCapabilities.None;

    /// <summary>Creates the node that plays the clip, usually with <see cref="TimelineGraph.AddCopy"/>.</summary>
    public abstract TimelineNode CreateNode(TimelineGraph graph, SceneObject owner);
}

/// <summary>A reference from a clip asset to an object in the scene. The director finds the object by the key.</summary>
[Authored]
public sealed class SceneReference
{
    public string Key = "";

    /// <summary>Null when the director has no object of this type for the key.</summary>
    public T? Resolve<T>(TimelineGraph graph) where T : EngineObject => graph.Director.GetReference(Key) as T;
}
