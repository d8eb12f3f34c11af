namespace Sample.Server;

/// <summary>Switches for tests. They keep the world from changing, or make the server misbehave to test the client.</summary>
public sealed class ServerSwitches
{
    /// <summary>New scenes get no creatures and no bots.</summary>
    public bool KeepsScenesEmpty { get; set; }

    /// <summary>The world's clock only advances when <see cref="WorldService.Advance"/> is called.</summary>
    public bool StopsClock { get; set; }

    /// <summary>All players start in this scene, wherever they were before.</summary>
    public int? StartScene { get; set; }

    /// <summary>Portals don't move players to other scenes.</summary>
    public bool ClosesPortals { get; set; }

    /// <summary>Heartbeats aren't answered.</summary>
    public bool IgnoresHeartbeats { get; set; }

    /// <summary>No message is answered.</summary>
    public bool IgnoresEverything { get; set; }

    /// <summary>Returns after how many seconds each piece of the homeland's land is sent. With infinity, it is never sent.</summary>
    public Func<double>? LandDelay { get; set; }

    /// <summary>Sends each byte separately.</summary>
    public bool SingleBytes { get; set; }

    /// <summary>Waits until this many messages can be sent together.</summary>
    public int FramesAtOnce { get; set; } = 1;
}
