namespace Client.UI;

/// <summary>
/// A countdown on split-flap displays. It keeps counting while it is hidden. The symbols must be ordered from high to low, because the displays only
/// flip forward.
/// </summary>
public sealed class UIFlipCountdown : Component
{
    [Authored] public FlipBase? hourHigh;
    [Authored] public FlipBase? hourLow;
    [Authored] public FlipBase? minuteHigh;
    [Authored] public FlipBase? minuteLow;
    [Authored] public FlipBase? secondHigh;
    [Authored] public FlipBase? secondLow;
    [Authored] public bool isStart;

    private double m_CountdownTick;

    /// <summary>The game time at which the countdown was last updated.</summary>
    private double m_CountedUntil;
    private int m_Countdown = -1;

    /// <summary>A negative number sets the countdown to 0 and stops it.</summary>
    public void ResetTimer(int second)
    {
        isStart = second >= 0;
        (m_CountdownTick, m_CountedUntil) = (Math.Max(second, 0), Time.Now);
        m_Countdown = -1;
        ChangeToCountText(second, isForce: true);
    }

    public void StartTimer()
    {
        Count();
        isStart = true;
    }

    public void PauseTimer()
    {
        Count();
        isStart = false;
    }

    public void ChangeToCountText(int second, bool isForce)
    {
        second = Math.Max(second, 0);
        if (second == m_Countdown)
            return;
        m_Countdown = second;
        FlipBase.ShowNumber(hourHigh, hourLow, second / 3600, isForce);
        FlipBase.ShowNumber(minuteHigh, minuteLow, second / 60 % 60, isForce);
        FlipBase.ShowNumber(secondHigh, secondLow, second % 60, isForce);
    }

    protected override void OnEnabled() => Show(isForce: true);

    protected override void OnUpdate() => Show(isForce: false);

    private void Show(bool isForce)
    {
        if (!isStart)
            return;
        Count();
        isStart = m_CountdownTick > 0;
        ChangeToCountText((int)Math.Ceiling(m_CountdownTick), isForce);
    }

    private void Count()
    {
        if (isStart)
            m_CountdownTick = Math.Max(0, m_CountdownTick - (Time.Now - m_CountedUntil));
        m_CountedUntil = Time.Now;
    }
}
