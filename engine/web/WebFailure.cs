namespace Engine.Web;

/// <summary>A streaming request that did not work out, with the reason as a value to decide by.</summary>
public sealed class WebFailure(WebOutcome outcome, string message, int status = 0, Exception? cause = null) : IOException(message, cause)
{
    public WebOutcome Outcome { get; } = outcome;

    /// <summary>The server's status, 0 when it gave none.</summary>
    public int Status { get; } = status;

    internal static WebFailure TooLarge(long largest, int status = 0) => new(WebOutcome.DataError, $"The answer is larger than {largest} bytes", status);
}
