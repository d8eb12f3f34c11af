using Engine;
using Engine.Animation;

namespace Watched;

/// <summary>Lines that people say: each stays until the player goes on, some offer a way to another line.</summary>
public sealed class SpeechTrack(string name) : TimelineTrack(name)
{
    public SpeechMixer? Mixer { get; private set; }

    public override bool Accepts(TimelineClipAsset asset) => asset is Speech;

    public override TimelineNode CreateTrackMixer(TimelineGraph graph, SceneObject owner, int inputCount)
        => graph.Add(Mixer = new SpeechMixer(), inputCount);
}

/// <summary>One line.</summary>
public sealed class Speech(string name, SceneObject speaker) : TimelineClipAsset(name)
{
    public SceneObject Speaker => speaker;

    public override double Duration => 1.2;

    public override TimelineNode CreateNode(TimelineGraph graph, SceneObject owner) => graph.AddCopy(new SpeechBehaviour(this));
}

/// <summary>Lets the speaker talk and shows a bubble. A pause of the timeline leaves both as they are.</summary>
public sealed class SpeechBehaviour(Speech speech) : TimelineBehaviour
{
    public Speech Speech => speech;

    protected override void OnStarted(in TimelineFrame frame) => Show(true);

    protected override void OnStopped(in TimelineFrame frame)
    {
        if (frame.EffectiveState == PlayState.Paused)
            Show(false);
    }

    private void Show(bool talks)
    {
        var animator = speech.Speaker.GetComponent<Animator>()!;
        if (!animator.GetState(0).IsName(talks ? "Talk" : "Stand"))
            animator.CrossFadeSeconds(talks ? "Talk" : "Stand", 0.25f);
        speech.Speaker.Transform.Find("bubble")!.Owner.SetActive(talks);
    }
}

/// <summary>Pauses shortly before a line ends, until <see cref="GoOn"/> or <see cref="Choose"/>.</summary>
public sealed class SpeechMixer : TimelineBehaviour
{
    private Speech? _waitedFor;

    /// <summary>The line that the player reads while the timeline waits.</summary>
    public Speech? Waiting { get; private set; }

    protected override void ProcessFrame(in TimelineFrame frame, object? playerData)
    {
        for (int i = 0; i < Node.InputCount; i++)
        {
            var input = Node.GetInput(i)!;
            if (Node.GetInputWeight(i) <= 0 || input.Clip!.End - Node.Graph.Director.Time > 0.1 || input.Behaviour is not SpeechBehaviour { Speech: var speech } || speech == _waitedFor)
                continue;
            Waiting = _waitedFor = speech;
            Node.Graph.Director.Pause();
        }
    }

    public void GoOn()
    {
        Waiting = null;
        Node.Graph.Director.Play();
    }

    /// <summary>Goes on with another line.</summary>
    public void Choose(string line)
    {
        for (int i = 0; i < Node.InputCount; i++)
            if (Node.GetInput(i)!.Clip is { Asset: { } asset } clip && asset.Name == line)
                Node.Graph.Director.Time = clip.Start;
        GoOn();
    }
}
