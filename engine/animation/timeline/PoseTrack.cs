namespace Engine.Animation;

/// <summary>
/// Plays animation clips on its object and everything below it: actors, cameras and so on. It runs after the animators, so it replaces what they do
/// with the same object.
/// </summary>
public sealed class PoseTrack(string name = "") : TimelineTrack(name)
{
    public override bool Accepts(TimelineClipAsset asset) => asset is PoseClip;

    public override TimelineNode CreateTrackMixer(TimelineGraph graph, SceneObject owner, int inputCount) => graph.Add(new Mixer(), inputCount);

    private sealed class Mixer : TimelineBehaviour
    {
        private readonly Pose _pose = new(), _mixed = new(), _single = new();
        private readonly Action _apply;
        private PosedTree? _tree;
        private SceneObject? _object;
        private bool _isQueued, _isHeld;

        public Mixer() => _apply = Apply;

        protected internal override void OnStarted(in TimelineFrame frame) => _isHeld = false;

        // During a pause the object keeps its pose, whatever its animator plays.
        protected internal override void OnStopped(in TimelineFrame frame)
        {
            _isHeld = frame.EffectiveState == PlayState.Playing;
            if (_isHeld)
                Queue();
        }

        private void Queue()
        {
            if (_isQueued || _tree == null)
                return;
            _isQueued = true;
            AnimationSystem.Afterwards(_apply);
        }

        protected internal override void ProcessFrame(in TimelineFrame frame, object? playerData)
        {
            var bound = playerData as SceneObject ?? (playerData as Component)?.Owner;
            if (bound != _object)
                _tree = (_object = bound) == null ? null : new PosedTree(bound!);
            Queue();
        }

        private void Apply()
        {
            _isQueued = false;
            if (!_object.IsAlive())
                return;
            if (_isHeld)
                Queue();
            for (int i = 0; i < Node.InputCount; i++)
                if (ClipAt(i) is { } clip)
                    _tree!.Bind(clip);

            // The clips are mixed according to their weights. If the weights add up to less than 1, the rest is the object's pose from before.
            _tree!.Read(_pose);
            float total = 0;
            for (int i = 0; i < Node.InputCount; i++)
            {
                if (ClipAt(i) is not { } clip)
                    continue;
                total += Node.GetInputWeight(i);
                _single.CopyFrom(_pose);
                _tree.Bind(clip).Sample(TimeIn(clip, Node.GetInput(i)!.Time), _single, null);
                _mixed.MoveTo(_single, Node.GetInputWeight(i) / total);
            }
            _pose.MoveTo(_mixed, total);
            for (int i = 0; i < Node.InputCount; i++)
                if (ClipAt(i) is { } clip)
                    ApplyOf(_tree.Bind(clip));
        }

        private void ApplyOf(ClipBinding binding)
        {
            _tree!.ApplyBones(_pose, binding);
            _tree.ApplyValues(_pose, binding);
        }

        private AnimationClip? ClipAt(int input)
            => Node.GetInputWeight(input) > 0 ? (Node.GetInput(input)!.Clip?.Asset as PoseClip)?.Animation.OrNull() : null;

        private static float TimeIn(AnimationClip clip, double time)
            => (float)(clip.Loops && clip.Length > 0 ? time % clip.Length : Math.Min(time, clip.Length));
    }
}

/// <summary>One animation clip on a <see cref="PoseTrack"/>.</summary>
public sealed class PoseClip(string name = "") : TimelineClipAsset(name)
{
    [Authored] public AnimationClip? Animation;

    public override double Duration => Animation.IsAlive() && Animation.Length > 0 ? Animation.Length : DefaultDuration;

    public override ClipCapabilities Capabilities
        => ClipCapabilities.Looping | ClipCapabilities.Extrapolation | ClipCapabilities.ClipIn | ClipCapabilities.SpeedMultiplier | ClipCapabilities.Blending;

    public override TimelineNode CreateNode(TimelineGraph graph, SceneObject owner) => graph.Add(null);
}
