namespace Sample.Server;

/// <summary>An error in an answer of the web server.</summary>
public enum WebFault
{
    /// <summary>Status 404.</summary>
    Missing,

    /// <summary>Status 500.</summary>
    Refused,

    /// <summary>Sends half of the answer, and then nothing more.</summary>
    Stalls,

    /// <summary>Closes the connection in the middle of the answer.</summary>
    CutShort,

    /// <summary>Sends the first half as if it were the complete answer.</summary>
    Half,

    /// <summary>Sends the right number of bytes, but with other content.</summary>
    OtherContent,

    /// <summary>Sends the complete answer even if only a part was requested.</summary>
    IgnoresRange,

    /// <summary>Doesn't announce the length of the answer.</summary>
    NoLength,

    /// <summary>Repeats the content as long as the client reads.</summary>
    Endless,
}
