namespace Sample.Server;

/// <summary>How the server misbehaves, so that the client can be seen to cope.</summary>
public sealed class ServerSwitches
{
    /// <summary>Answers no heartbeat.</summary>
    public bool IgnoresHeartbeats { get; set; }

    /// <summary>Takes every message and answers none.</summary>
    public bool IgnoresEverything { get; set; }

    /// <summary>Sends each byte by itself.</summary>
    public bool SingleBytes { get; set; }

    /// <summary>Waits with sending until so many messages have come together.</summary>
    public int FramesAtOnce { get; set; } = 1;
}
