namespace Engine.Animation;

public enum PlayState
{
    Paused = 0,
    Playing = 1,
}

/// <summary>The data of the current frame for a behaviour.</summary>
/// <param name="Delta">Seconds since the last frame.</param>
/// <param name="EffectiveState">
/// Tells <see cref="TimelineBehaviour.OnStopped"/> the reason: playing when the director is only paused, paused when the clip has ended or the
/// director has stopped.
/// </param>
/// <param name="Weight">The weight of the clip in the mix of its track.</param>
public readonly record struct TimelineFrame(float Delta, PlayState EffectiveState, float Weight);

/// <summary>
/// The action of a clip, or of the mixer of a track, while a timeline is playing. Its methods are called in this order:
/// <list type="bullet">
/// <item><see cref="OnCreated"/> when the timeline is started and <see cref="OnDestroyed"/> when it has ended.</item>
/// <item><see cref="OnStarted"/> when the clip begins, then <see cref="PrepareFrame"/> and <see cref="ProcessFrame"/> in each frame.</item>
/// <item><see cref="OnStopped"/> with the effective state playing when the director is paused, and OnStarted when it continues.</item>
/// <item>OnStopped with the effective state paused when the clip has ended or the director is stopped.</item>
/// </list>
/// A mixer is active from the first frame until the director stops.
/// </summary>
public abstract class TimelineBehaviour
{
    /// <summary>The node of this behaviour in the playing timeline.</summary>
    public TimelineNode Node { get; internal set; } = null!;

    protected internal virtual void OnCreated() { }
    protected internal virtual void OnDestroyed() { }
    protected internal virtual void OnStarted(in TimelineFrame frame) { }
    protected internal virtual void OnStopped(in TimelineFrame frame) { }

    /// <summary>Called for all behaviours before any of them is processed in this frame.</summary>
    protected internal virtual void PrepareFrame(in TimelineFrame frame) { }

    /// <param name="playerData">The object on which the track acts.</param>
    protected internal virtual void ProcessFrame(in TimelineFrame frame, object? playerData) { }

    internal TimelineBehaviour Copy() => (TimelineBehaviour)MemberwiseClone();
}
