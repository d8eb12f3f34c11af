/*
 * Checks that a SharedServers created while hand-started servers ran doesn't keep a later one from
 * getting servers up after those have stopped. The constructor prepares the content, applies the
 * settings and picks three ports, which every server in the test shares through _settings.
 */
using System.Net;
using System.Net.Sockets;
using Sample;
using Sample.Server;

namespace Tests;

public sealed class SharedServersTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly ServerSettings _settings;

    public SharedServersTests()
    {
        SampleContent.PrepareCopy(_client.PathOf("package"));
        SampleContent.Settings.Apply();
        int[] ports = FreePorts(3);
        _settings = ServerSettings.Read() with { LoginPort = ports[0], ScenePort = ports[1], PublishPort = ports[2] };
    }

    /// <summary>
    /// A null answer counts as not running, just like false.
    /// </summary>
    private bool AreRunning => PortOwner.IsTrusted(_settings.LoginPort) == true && PortOwner.IsTrusted(_settings.PublishPort) == true;

    public void Dispose() => _client.Dispose();

    [Fact]
    public void AGameThatUsedServersStartedByHandLetsTheNextGameRunItsOwn()
    {
        var byHand = GameServer.Start(_settings);
        // Stays open until the test ends, so nextGame has to succeed beside it.
        using var openGame = new SharedServers(_settings);
        byHand.Dispose();
        Frames.WaitUntil(() => PortOwner.IsTrusted(_settings.LoginPort) == null);

        using var nextGame = new SharedServers(_settings);
        Frames.WaitUntil(() => AreRunning);
    }

    private static int[] FreePorts(int count)
    {
        TcpListener[] probes = [.. Enumerable.Range(0, count).Select(static _ => new TcpListener(IPAddress.Loopback, 0))];
        // All probes listen before any is disposed, so port 0 yields a different number for each.
        Array.ForEach(probes, static probe => probe.Start());
        int[] ports = Array.ConvertAll(probes, static probe => ((IPEndPoint)probe.LocalEndpoint).Port);
        Array.ForEach(probes, static probe => probe.Dispose());
        return ports;
    }
}
