namespace Engine.Web;

/// <summary>
/// Cancels a transfer when no data has arrived for a while, or when the caller aborts it. The time starts again with each piece of data.
/// </summary>
internal sealed class IdleTimeout : IDisposable
{
    /// <summary>The default time limit.</summary>
    public const double UsualSeconds = 10;

    private readonly CancellationTokenSource _limit;
    private readonly CancellationToken _abort;
    private readonly TimeSpan _span;

    public IdleTimeout(double seconds, CancellationToken abort)
    {
        _span = seconds > 0 ? TimeSpan.FromSeconds(seconds) : Timeout.InfiniteTimeSpan;
        _abort = abort;
        _limit = CancellationTokenSource.CreateLinkedTokenSource(abort);
    }

    public CancellationToken Token => _limit.Token;

    public bool Aborted => _abort.IsCancellationRequested;

    public void Renew() => _limit.CancelAfter(_span);

    /// <summary>Stops counting, because the caller may take its time between two reads.</summary>
    public void Rest() => _limit.CancelAfter(Timeout.InfiniteTimeSpan);

    public void Dispose() => _limit.Dispose();
}
