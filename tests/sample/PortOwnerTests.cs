using System.Net;
using System.Net.Sockets;
using Sample;

namespace Tests;

public sealed class PortOwnerTests
{
    [Fact]
    public void OnlyAServerThatListensIsTrusted()
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        int port = ((IPEndPoint)server.LocalEndpoint).Port;
        Assert.True(PortOwner.IsTrusted(port));

        server.Stop();
        Assert.False(PortOwner.IsTrusted(port));
    }
}
