using Engine.Animation;

namespace Client.Cinema;

/// <summary>A clip that does one thing in its first frame and another when it is left. A pause of the timeline is neither.</summary>
public abstract class TriggeredPlayable : TimelineBehaviour
{
    protected bool m_HasTrigger;

    public TimelineClip m_TimelineClip => Node.Clip!;

    protected TimelineDirector m_PlayableDirector => Node.Graph.Director;

    /// <summary>From 0 at the clip's start to 1 at its end.</summary>
    protected float Progress => m_TimelineClip.Duration > 0 ? (float)((m_PlayableDirector.Time - m_TimelineClip.Start) / m_TimelineClip.Duration) : 1;

    /// <param name="playerData">What the track is bound to.</param>
    protected virtual void Enter(object? playerData) { }

    protected virtual void Leave() { }

    protected override void ProcessFrame(in TimelineFrame frame, object? playerData)
    {
        if (m_HasTrigger)
            return;
        m_HasTrigger = true;
        Enter(playerData);
    }

    protected override void OnStopped(in TimelineFrame frame)
    {
        if (frame.EffectiveState != PlayState.Paused || !m_HasTrigger)
            return;
        m_HasTrigger = false;
        Leave();
    }

    /// <summary>A track may be bound to an object or to one of its components.</summary>
    internal static SceneObject? ObjectOf(object? playerData) => (playerData as SceneObject ?? (playerData as Component)?.Owner).OrNull();

    internal static T? Bound<T>(object? playerData) where T : class => playerData as T ?? ObjectOf(playerData)?.GetComponent<T>();
}
