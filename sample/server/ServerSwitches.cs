namespace Sample.Server;

/// <summary>How the server holds still for tests, and how it misbehaves so that the client can be seen to cope.</summary>
public sealed class ServerSwitches
{
    /// <summary>Scenes that are opened from now on get neither creatures nor bots.</summary>
    public bool KeepsScenesEmpty { get; set; }

    /// <summary>The world moves on only by <see cref="WorldService.Advance"/>.</summary>
    public bool StopsClock { get; set; }

    /// <summary>Whoever enters the world stands at the start of this scene, wherever he was before.</summary>
    public int? StartScene { get; set; }

    /// <summary>Nobody is led away who runs into a portal.</summary>
    public bool ClosesPortals { get; set; }

    /// <summary>Answers no heartbeat.</summary>
    public bool IgnoresHeartbeats { get; set; }

    /// <summary>Takes every message and answers none.</summary>
    public bool IgnoresEverything { get; set; }

    /// <summary>Seconds after which each piece of the homeland's land is sent; infinite ones are never sent.</summary>
    public Func<double>? LandDelay { get; set; }

    /// <summary>Sends each byte by itself.</summary>
    public bool SingleBytes { get; set; }

    /// <summary>Waits with sending until so many messages have come together.</summary>
    public int FramesAtOnce { get; set; } = 1;
}
