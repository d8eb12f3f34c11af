namespace Engine.Animation;

/// <summary>
/// The nodes of a timeline that is being played. There is one mixer node for each track, and its inputs are the nodes of the clips. The graph is
/// created again every time the timeline is played.
/// </summary>
public sealed class TimelineGraph
{
    private readonly List<TimelineNode> _nodes = [];
    private readonly List<(TimelineTrack Track, TimelineNode Mixer)> _tracks = [];

    internal TimelineGraph(TimelineDirector director) => Director = director;

    public TimelineDirector Director { get; }

    public SceneObject Owner => Director.Owner;

    /// <summary>Adds a node and calls its behaviour's OnCreated.</summary>
    public TimelineNode Add(TimelineBehaviour? behaviour, int inputCount = 0)
    {
        var node = new TimelineNode(this, behaviour, inputCount);
        if (behaviour != null)
            behaviour.Node = node;
        _nodes.Add(node);
        node.Create();
        return node;
    }

    /// <summary>Adds a node with a copy of the given behaviour.</summary>
    public TimelineNode AddCopy(TimelineBehaviour template) => Add(template.Copy());

    internal void Build(Timeline timeline) => Build(timeline.Tracks);

    private void Build(List<TimelineTrack> tracks)
    {
        foreach (var track in tracks)
        {
            track.LinkChildren();
            if (track.IsMuted)
                continue;
            if (track is TimelineFolder)
                Build(track.Children);
            else
                TryBuild(track);
        }
    }

    // If a track has an error, the others are still played.
    private void TryBuild(TimelineTrack track)
    {
        try
        {
            Build(track);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{Owner.Path}: the timeline track {track.Name} could not be built");
        }
    }

    // The mixer is created first, because some tracks prepare their clips' behaviours while creating it.
    private void Build(TimelineTrack track)
    {
        var clips = new List<TimelineClip>();
        track.GatherClips(clips);
        TimelineClip.Arrange(clips);
        var mixer = track.CreateTrackMixer(this, Owner, clips.Count);
        for (int i = 0; i < clips.Count; i++)
        {
            var node = clips[i].Asset!.CreateNode(this, Owner);
            node.Clip = clips[i];
            mixer.SetInput(i, node);
        }
        _tracks.Add((track, mixer));
    }

    /// <summary>
    /// Returns the first moment between two times that a long frame would skip, or NaN: the start of a clip that lies completely between them, or the end
    /// of one that is followed by the start of another.
    /// </summary>
    internal double FindSkippedMoment(double from, double to)
    {
        double first = double.NaN;
        foreach (var node in _nodes)
        {
            if (node.Clip is not { } clip)
                continue;
            if (clip.Start > from && clip.LeftAt <= to)
                Take(clip.Start);
            if (clip.LeftAt > from && clip.LeftAt < to && BeginsBetween(clip.LeftAt, to))
                Take(clip.LeftAt);
        }
        return first;

        void Take(double moment) => first = moment >= first ? first : moment;
    }

    private bool BeginsBetween(double from, double to)
    {
        foreach (var node in _nodes)
            if (node.Clip is { } clip && clip.Start > from && clip.Start <= to)
                return true;
        return false;
    }

    /// <summary>Shows one moment. First all clips that have ended are left, then new ones are entered, then all active ones are processed.</summary>
    internal void Process(double time, float delta)
    {
        foreach (var node in _nodes)
            if (node.Clip is { } clip && !clip.IsActiveAt(time))
                node.Leave(delta);
        foreach (var node in _nodes)
            Enter(node, time, delta);
        if (Director.IsStopping)
            return;

        foreach (var node in _nodes)
            if (node.Activity == NodeActivity.Running)
                node.Prepare(delta);
        foreach (var (track, mixer) in _tracks)
            Process(mixer, delta, Director.GetBinding(track));
    }

    private void Enter(TimelineNode node, double time, float delta)
    {
        if (Director.IsStopping)
            return;
        if (node.Clip is not { } clip)
        {
            node.Weight = 1;
            node.Start(delta);
        }
        else if (clip.IsActiveAt(time))
        {
            node.Weight = clip.WeightAt(time);
            node.Time = clip.ContentTimeAt(time);
            node.Start(delta);
        }
    }

    private void Process(TimelineNode mixer, float delta, object? playerData)
    {
        for (int i = 0; i < mixer.InputCount; i++)
            if (!Director.IsStopping && mixer.GetInput(i) is { Activity: NodeActivity.Running } input)
                input.Process(delta, playerData);
        if (!Director.IsStopping)
            mixer.Process(delta, playerData);
    }

    internal void Hold()
    {
        foreach (var node in _nodes)
            node.Hold();
    }

    /// <summary>The clips are stopped first, so that the mixers can still undo their changes.</summary>
    internal void TearDown()
    {
        foreach (var node in _nodes)
            if (node.Clip != null)
                node.Leave(0);
        foreach (var node in _nodes)
            node.Leave(0);
        foreach (var node in _nodes)
            node.Destroy();
    }
}
