namespace Client.UI;

/// <summary>Counts seconds on two flaps, from 0 to 99 and round again.</summary>
public sealed class FlipTimer : Component
{
    private const int Round = 100;

    [Authored] public FlipBase? timerHigh;
    [Authored] public FlipBase? timerLow;
    [Authored] public bool isStart;

    private float tick;

    [Callable]
    public void StartTimer() => isStart = true;

    [Callable]
    public void PauseTimer() => isStart = false;

    [Callable]
    public void ResetTimer()
    {
        (isStart, tick) = (false, 0);
        timerHigh.OrNull()?.ChangeToCountText("0", isFastSpeed: true);
        timerLow.OrNull()?.ChangeToCountText("0", isFastSpeed: true);
    }

    protected override void OnUpdate()
    {
        if (!isStart)
            return;
        tick += Time.Delta;
        if (tick >= Round)
            tick = 0;
        FlipBase.ShowNumber(timerHigh, timerLow, (int)tick);
    }
}
