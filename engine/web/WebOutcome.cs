namespace Engine.Web;

/// <summary>How a request ended.</summary>
public enum WebOutcome
{
    /// <summary>Not ended yet.</summary>
    Pending,
    Success,

    /// <summary>No answer, or one that broke off: unknown host, refused, cut short.</summary>
    ConnectionError,

    /// <summary>The server answered with an error status.</summary>
    ProtocolError,

    /// <summary>The answer arrived and could not be used: a file that cannot be written, more than the caller takes.</summary>
    DataError,
    TimedOut,
    Aborted,
}
