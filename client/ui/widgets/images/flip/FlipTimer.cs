namespace Client.UI;

/// <summary>Counts seconds from 0 to 99 and starts again at 0, on two split-flap displays. It keeps counting while it is hidden.</summary>
public sealed class FlipTimer : Component
{
    private const int Round = 100;

    [Authored] public FlipBase? timerHigh;
    [Authored] public FlipBase? timerLow;
    [Authored] public bool isStart;

    private double tick;

    /// <summary>The game time at which <see cref="tick"/> was last updated.</summary>
    private double m_CountedUntil;

    [Callable]
    public void StartTimer()
    {
        Count();
        isStart = true;
    }

    [Callable]
    public void PauseTimer()
    {
        Count();
        isStart = false;
    }

    [Callable]
    public void ResetTimer()
    {
        (isStart, tick) = (false, 0);
        timerHigh.OrNull()?.ChangeToCountText("0", isFastSpeed: true);
        timerLow.OrNull()?.ChangeToCountText("0", isFastSpeed: true);
    }

    protected override void OnCreated() => m_CountedUntil = Time.Now;

    protected override void OnUpdate()
    {
        if (!isStart)
            return;
        Count();
        FlipBase.ShowNumber(timerHigh, timerLow, (int)tick);
    }

    private void Count()
    {
        if (isStart)
            tick = (tick + Time.Now - m_CountedUntil) % Round;
        m_CountedUntil = Time.Now;
    }
}
