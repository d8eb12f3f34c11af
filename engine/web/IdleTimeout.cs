namespace Engine.Web;

/// <summary>How long a transfer may stand still, counted anew from each sign of life, and the caller's own way to abort it.</summary>
internal sealed class IdleTimeout : IDisposable
{
    /// <summary>How long when nobody says otherwise.</summary>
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

    /// <summary>Between two reads the caller may take its time.</summary>
    public void Rest() => _limit.CancelAfter(Timeout.InfiniteTimeSpan);

    public void Dispose() => _limit.Dispose();
}
