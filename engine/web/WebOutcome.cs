namespace Engine.Web;

/// <summary>How a request ended.</summary>
public enum WebOutcome
{
    /// <summary>The request is still running.</summary>
    Pending,
    Success,

    /// <summary>There was no complete answer: the server is unknown, refused the connection or closed it too early.</summary>
    ConnectionError,

    /// <summary>The server answered with an error status.</summary>
    ProtocolError,

    /// <summary>The answer arrived but can't be used. For example, the file can't be written or the answer is too large.</summary>
    DataError,
    TimedOut,
    Aborted,
}
