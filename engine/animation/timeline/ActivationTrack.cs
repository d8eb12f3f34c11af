/*
 * Switches a track's bound object on or off from the weights of its clips. Clip nodes have no
 * behaviour; the graph sets their weights before the mixer reads them in each processed frame.
 * Tearing down the graph applies AfterTimeline.
 */
namespace Engine.Animation;

public enum AfterTimeline
{
    /// <summary>Restores the state from before the timeline.</summary>
    Restore,
    LeaveAsIs,
    Active,
    Inactive,
}

/// <summary>Shows its object while one of its clips is playing and hides it otherwise.</summary>
public sealed class ActivationTrack(string name = "") : TimelineTrack(name)
{
    [Authored] public AfterTimeline AfterTimeline;

    public override bool Accepts(TimelineClipAsset asset) => asset is ActivationClip;

    public override TimelineNode CreateTrackMixer(TimelineGraph graph, SceneObject owner, int inputCount)
        => graph.Add(new Mixer(this), inputCount);

    private sealed class Mixer(ActivationTrack track) : TimelineBehaviour
    {
        private SceneObject? _object;
        private bool _wasActive;

        protected internal override void ProcessFrame(in TimelineFrame frame, object? playerData)
        {
            var bound = playerData as SceneObject ?? (playerData as Component)?.Owner;
            if (bound == null)
                return;
            // Must run before the first SetActive below, since later frames would read the state
            // this mixer has set.
            if (_object == null)
                (_object, _wasActive) = (bound, bound.ActiveSelf);

            bool active = false;
            // With an EaseIn of 1, a clip starting at 2 has weight (2 - 2) / 1 = 0 at time 2, so
            // it doesn't show the object yet.
            for (int i = 0; i < Node.InputCount; i++)
                active |= Node.GetInputWeight(i) > 0;
            bound.SetActive(active);
        }

        protected internal override void OnDestroyed()
        {
            if (!_object.IsAlive() || track.AfterTimeline == AfterTimeline.LeaveAsIs)
                return;
            // LeaveAsIs has already returned, so only Inactive makes the last comparison false.
            _object.SetActive(track.AfterTimeline == AfterTimeline.Restore ? _wasActive : track.AfterTimeline == AfterTimeline.Active);
        }
    }
}

public sealed class ActivationClip(string name = "") : TimelineClipAsset(name)
{
    public override TimelineNode CreateNode(TimelineGraph graph, SceneObject owner) => graph.Add(null);
}
