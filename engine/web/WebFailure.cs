namespace Engine.Web;

/// <summary>The error of a failed request. <see cref="Outcome"/> tells the kind of error.</summary>
public sealed class WebFailure(WebOutcome outcome, string message, int status = 0, Exception? cause = null) : IOException(message, cause)
{
    public WebOutcome Outcome { get; } = outcome;

    /// <summary>The HTTP status, or 0 if the server sent none.</summary>
    public int Status { get; } = status;

    internal static WebFailure TooLarge(long largest, int status = 0) => new(WebOutcome.DataError, $"The answer is larger than {largest} bytes", status);
}
