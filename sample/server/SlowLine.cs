namespace Sample.Server;

/// <summary>
/// One direction of a connection. What is sent arrives after the time that <see cref="ServerSwitches"/> say, by the world's clock and in its order.
/// Used under the server's lock.
/// </summary>
internal sealed class SlowLine(GameServer server, int seed)
{
    private readonly Queue<Action> _underWay = new();
    private readonly Random _dice = new(seed);
    private double _lastArrival;

    /// <summary>True if whatever is sent now has to wait.</summary>
    public bool IsSlow => server.Switches.RoundTrip > 0 || _underWay.Count > 0;

    /// <summary>Calls the action when the message has arrived.</summary>
    public void Send(Action arrive)
    {
        if (!IsSlow)
        {
            arrive();
            return;
        }

        double wave = (_dice.NextDouble() * 2 - 1) * server.Switches.Jitter;
        _lastArrival = Math.Max(_lastArrival, server.World.Clock + Math.Max(0, server.Switches.RoundTrip + wave) / 2);
        _underWay.Enqueue(arrive);
        server.World.After((float)(_lastArrival - server.World.Clock), () => _underWay.Dequeue()());
    }
}
