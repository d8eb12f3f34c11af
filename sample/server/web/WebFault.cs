namespace Sample.Server;

/// <summary>What can go wrong with one answer of the web server.</summary>
public enum WebFault
{
    /// <summary>404.</summary>
    Missing,

    /// <summary>500.</summary>
    Refused,

    /// <summary>Half of the answer comes, and then nothing more.</summary>
    Stalls,

    /// <summary>The connection ends in the middle of the answer.</summary>
    CutShort,

    /// <summary>The first half, as if it were all.</summary>
    Half,

    /// <summary>The right number of bytes, but others.</summary>
    OtherContent,

    /// <summary>The whole answer although only its end was asked for.</summary>
    IgnoresRange,

    /// <summary>The answer does not say how long it is.</summary>
    NoLength,

    /// <summary>The content comes again and again, for as long as somebody reads.</summary>
    Endless,
}
