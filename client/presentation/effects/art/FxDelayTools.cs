using Engine.Animation;

namespace Client.Presentation;

/// <summary>Starts the animation of a part of an effect with a delay each time it is shown, and can hide the part after some time.</summary>
public sealed class FxDelayTools : Component, IFxReusable
{
    private const double Never = -1;

    [Authored] public Animator? mAnimator;
    [Authored] public ClipPlayer? mAnimations;

    /// <summary>The delay in seconds.</summary>
    [Authored] public float m_DelayTime = 1;

    /// <summary>Seconds from the end of the delay until the part is hidden; 0 or less for never.</summary>
    [Authored] public float m_Duration;

    private double m_BeginTime;
    private double m_EndTime;
    private bool mPlayed;
    private bool m_HidItself;

    public void SetDelay()
    {
        mPlayed = false;
        m_BeginTime = Time.Now + m_DelayTime;
        SetAnimated(false);
    }

    public void OnPlay()
    {
        SetAnimated(true);
        mPlayed = true;
        m_EndTime = m_Duration > 0 ? Time.Now + m_Duration : Never;
    }

    private void SetAnimated(bool animated)
    {
        mAnimator.OrNull()?.Enabled = animated;
        mAnimations.OrNull()?.Enabled = animated;
    }

    protected override void OnStarted()
    {
        mAnimator ??= GetComponent<Animator>();
        mAnimations ??= GetComponent<ClipPlayer>();
        SetDelay();
    }

    protected override void OnEnabled()
    {
        m_HidItself = false;
        SetDelay();
    }

    protected override void OnUpdate()
    {
        if (!mPlayed && Time.Now >= m_BeginTime)
            OnPlay();
        if (!mPlayed || m_EndTime <= 0 || Time.Now <= m_EndTime)
            return;
        m_HidItself = true;
        Owner.SetActive(false);
    }

    void IFxReusable.Reset()
    {
        if (m_HidItself)
            Owner.SetActive(true);
    }
}
