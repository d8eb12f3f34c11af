namespace Sample.Server;

/// <summary>Switches for tests. They keep the world from changing, or make the server misbehave to test the client.</summary>
public sealed class ServerSwitches
{
    /// <summary>
    /// A message with this id comes back at once, whatever <see cref="RoundTrip"/> is. Whoever has it back knows that the server has received
    /// everything that was sent before it.
    /// </summary>
    public const int Echo = 7;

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

    /// <summary>How many seconds messages take to the server and back, by the world's clock.</summary>
    public double RoundTrip { get; set; }

    /// <summary>By how many seconds <see cref="RoundTrip"/> is longer or shorter at random. Messages keep their order.</summary>
    public double Jitter { get; set; }

    /// <summary>Sends each byte separately.</summary>
    public bool SingleBytes { get; set; }

    /// <summary>Waits until this many messages can be sent together.</summary>
    public int FramesAtOnce { get; set; } = 1;
}
