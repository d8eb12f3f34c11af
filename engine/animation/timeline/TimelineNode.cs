namespace Engine.Animation;

/// <summary>A clip, or the mixer of a track with its clips as inputs, while a timeline plays.</summary>
public sealed class TimelineNode
{
    private readonly TimelineNode?[] _inputs;

    internal TimelineNode(TimelineGraph graph, TimelineBehaviour? behaviour, int inputCount)
    {
        Graph = graph;
        Behaviour = behaviour;
        _inputs = new TimelineNode?[inputCount];
    }

    public TimelineGraph Graph { get; }

    public TimelineBehaviour? Behaviour { get; }

    /// <summary>The clip that this node plays; null for a mixer.</summary>
    public TimelineClip? Clip { get; internal set; }

    /// <summary>Seconds into the content of the clip.</summary>
    public double Time { get; internal set; }

    /// <summary>0 while the clip is not played.</summary>
    public float Weight { get; internal set; }

    public int InputCount => _inputs.Length;

    public TimelineNode? GetInput(int index) => _inputs[index];

    public float GetInputWeight(int index) => _inputs[index]?.Weight ?? 0;

    internal void SetInput(int index, TimelineNode node) => _inputs[index] = node;

    internal NodeActivity Activity { get; private set; }

    internal void Start(float delta)
    {
        if (Activity == NodeActivity.Running)
            return;
        Activity = NodeActivity.Running;
        Tell(static (b, frame, _) => b.OnStarted(frame), new TimelineFrame(delta, PlayState.Playing, Weight), null, "start");
    }

    /// <summary>The director pauses: the node stops and will start again.</summary>
    internal void Hold()
    {
        if (Activity != NodeActivity.Running)
            return;
        Activity = NodeActivity.Held;
        Tell(static (b, frame, _) => b.OnStopped(frame), new TimelineFrame(0, PlayState.Playing, Weight), null, "pause");
    }

    /// <summary>The clip is left or the director has stopped.</summary>
    internal void Leave(float delta)
    {
        Weight = 0;
        if (Activity == NodeActivity.Idle)
            return;
        Activity = NodeActivity.Idle;
        Tell(static (b, frame, _) => b.OnStopped(frame), new TimelineFrame(delta, PlayState.Paused, 0), null, "stop");
    }

    internal void Prepare(float delta)
        => Tell(static (b, frame, _) => b.PrepareFrame(frame), new TimelineFrame(delta, PlayState.Playing, Weight), null, "prepare");

    internal void Process(float delta, object? playerData)
        => Tell(static (b, frame, data) => b.ProcessFrame(frame, data), new TimelineFrame(delta, PlayState.Playing, Weight), playerData, "process");

    internal void Create() => Tell(static (b, _, _) => b.OnCreated(), default, null, "create");

    internal void Destroy() => Tell(static (b, _, _) => b.OnDestroyed(), default, null, "destroy");

    private void Tell(Action<TimelineBehaviour, TimelineFrame, object?> call, TimelineFrame frame, object? playerData, string what)
    {
        if (Behaviour == null)
            return;
        try
        {
            call(Behaviour, frame, playerData);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{Graph.Owner.Path}: timeline failed to {what} {Behaviour.GetType().Name}");
        }
    }
}

internal enum NodeActivity
{
    Idle,
    Running,

    /// <summary>Stopped by a pause of the director.</summary>
    Held,
}
