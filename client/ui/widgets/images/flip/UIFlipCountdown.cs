namespace Client.UI;

/// <summary>Counts down on flaps. Their symbols must run downwards, since flaps only go forward.</summary>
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
    private int m_Countdown = -1;

    /// <summary>A negative number stops it at 0.</summary>
    public void ResetTimer(int second)
    {
        isStart = second >= 0;
        m_CountdownTick = Math.Max(second, 0);
        m_Countdown = -1;
        ChangeToCountText(second, isForce: true);
    }

    public void StartTimer() => isStart = true;

    public void PauseTimer() => isStart = false;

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

    protected override void OnUpdate()
    {
        if (!isStart)
            return;
        m_CountdownTick = Math.Max(0, m_CountdownTick - Time.Delta);
        isStart = m_CountdownTick > 0;
        ChangeToCountText((int)Math.Ceiling(m_CountdownTick), isForce: false);
    }
}
