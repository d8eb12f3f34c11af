/*
 * Checks the three answers of PortOwner.IsTrusted: true for a listener on loopback, false for one
 * on all addresses, null when nobody listens on the port any more.
 */
using System.Net;
using System.Net.Sockets;
using Sample;

namespace Tests;

public sealed class PortOwnerTests
{
    [Theory]
    [InlineData("127.0.0.1", true)]
    [InlineData("0.0.0.0", false)]
    public void OnlyAServerThatListensOnThisComputerAloneIsTrusted(string address, bool isTrusted)
    {
        using var server = new TcpListener(IPAddress.Parse(address), 0);
        server.Start();
        int port = ((IPEndPoint)server.LocalEndpoint).Port;
        Assert.Equal(isTrusted, PortOwner.IsTrusted(port));

        server.Stop();
        Assert.Null(PortOwner.IsTrusted(port));
    }
}
