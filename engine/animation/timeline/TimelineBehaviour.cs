namespace Engine.Animation;

public enum PlayState
{
    Paused = 0,
    Playing = 1,
}

/// <summary>What a behaviour is told about the frame.</summary>
/// <param name="Delta">Seconds since the last frame.</param>
/// <param name="EffectiveState">
/// When a behaviour stops: playing if the director only pauses and will go on here, paused if the clip was left or the director has stopped.
/// </param>
/// <param name="Weight">How much the clip counts among those of its track.</param>
public readonly record struct TimelineFrame(float Delta, PlayState EffectiveState, float Weight);

/// <summary>
/// What a clip or the mixer of a track does while a timeline plays.
/// <list type="bullet">
/// <item>The timeline is built or torn down: created, destroyed.</item>
/// <item>The clip is entered: started, then <see cref="PrepareFrame"/> and <see cref="ProcessFrame"/> in each frame.</item>
/// <item>The director pauses: stopped with effective state playing, and nothing more until it goes on; then started again.</item>
/// <item>The clip is left, or the director stops: stopped with effective state paused.</item>
/// </list>
/// A mixer is entered with the first frame and left when the director stops.
/// </summary>
public abstract class TimelineBehaviour
{
    /// <summary>The place of this behaviour in the timeline that plays.</summary>
    public TimelineNode Node { get; internal set; } = null!;

    protected internal virtual void OnCreated() { }
    protected internal virtual void OnDestroyed() { }
    protected internal virtual void OnStarted(in TimelineFrame frame) { }
    protected internal virtual void OnStopped(in TimelineFrame frame) { }

    /// <summary>Before anything of the timeline is processed in this frame.</summary>
    protected internal virtual void PrepareFrame(in TimelineFrame frame) { }

    /// <param name="playerData">What the director has bound to the track.</param>
    protected internal virtual void ProcessFrame(in TimelineFrame frame, object? playerData) { }

    internal TimelineBehaviour Copy() => (TimelineBehaviour)MemberwiseClone();
}
