/*
 * Steps an Image through a list of sprites. Play resets the clock and shows the first sprite;
 * OnUpdate then picks each sprite from the elapsed time, until a positive duration runs out.
 */
using Engine.UI;

namespace Client.UI;

/// <summary>Plays the animation of an emoji.</summary>
public sealed class UIDynamicEmoji : Component
{
    public delegate void OnEmojiStopEvent();

    /// <summary>Called when an animation with a limited duration has ended.</summary>
    public OnEmojiStopEvent? onEmojiStopEvent;

    [Authored] public List<Sprite?> m_SpriteList = [];

    /// <summary>Seconds for each animation frame.</summary>
    [Authored] public float m_TimeInterval = 0.1f;

    private Image? m_Image;
    /// <summary>
    /// Seconds elapsed in the current pass through the sprites, not a point in time.
    /// </summary>
    private float m_StartTime;
    private float m_Duration;

    public bool isPlaying { get; private set; }

    /// <param name="duration">Seconds; 0 plays without end.</param>
    public void Play(float duration)
    {
        // OnUpdate divides by the interval, so it must be positive.
        isPlaying = m_SpriteList.Count > 0 && m_TimeInterval > 0;
        Owner.SetActive(isPlaying);
        (m_StartTime, m_Duration) = (0, duration);
        m_Image ??= GetComponent<Image>();
        Show(0);
    }

    public void Clear() => onEmojiStopEvent = null;

    protected override void OnDestroyed() => Clear();

    protected override void OnUpdate()
    {
        if (!isPlaying)
            return;
        if (m_Duration > 0 && (m_Duration -= Time.Delta) <= 0)
        {
            // Cleared before the callback, so that the callback can call Play again.
            isPlaying = false;
            Owner.SetActive(false);
            onEmojiStopEvent?.Invoke();
            return;
        }

        m_StartTime += Time.Delta;
        if (m_StartTime > m_TimeInterval * m_SpriteList.Count)
            m_StartTime = 0;
        Show((int)(m_StartTime / m_TimeInterval));
    }

    private void Show(int frame)
    {
        // With 4 sprites at 0.5 seconds, a time of exactly 2 gives frame 4; the last sprite then
        // stays.
        if (frame < m_SpriteList.Count)
            m_Image?.Sprite = m_SpriteList[frame];
    }
}
