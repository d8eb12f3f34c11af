namespace Engine.Animation;

/// <summary>A node of a playing timeline: a clip, or the mixer of a track with its clips as inputs.</summary>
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

    /// <summary>Seconds within the clip's content.</summary>
    public double Time { get; internal set; }

    /// <summary>The clip's weight; 0 while it isn't active.</summary>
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

    /// <summary>Called when the director pauses. The node is stopped and will be started again.</summary>
    internal void Hold()
    {
        if (Activity != NodeActivity.Running)
            return;
        Activity = NodeActivity.Held;
        Tell(static (b, frame, _) => b.OnStopped(frame), new TimelineFrame(0, PlayState.Playing, Weight), null, "pause");
    }

    /// <summary>Called when the clip ends or the director stops.</summary>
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

    /// <summary>Stopped because the director is paused.</summary>
    Held,
}
