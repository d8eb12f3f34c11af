/*
 * Connects to loopback addresses that answer, refuse or keep silent, and checks which connection
 * HostConnector.Connect returns or how it fails. Real sockets play all three parts on one port, so
 * they must be set up before the first attempt. A second test sends data to sides that do not
 * read, to compare a connection with a limit on silence with one without.
 */
using System.Net;
using System.Net.Sockets;
using Engine.Web;

namespace Tests;

public sealed class HostConnectorTests
{
    private static readonly IPAddress s_open = IPAddress.Loopback, s_silent = IPAddress.Parse("127.0.0.2"), s_closed = IPAddress.Parse("127.0.0.3");

    [Fact]
    public async Task ANameIsReachedAsSoonAsOneOfItsAddressesAnswers()
    {
        using var server = new TcpListener(s_open, 0);
        server.Start();
        // Port 0 lets the system choose a free port, which is known only after Start.
        int port = ((IPEndPoint)server.LocalEndpoint).Port;

        // The system drops what comes for a listener that has too many clients waiting, as a line that leads nowhere does.
        using var silent = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        silent.Bind(new IPEndPoint(s_silent, port));
        silent.Listen(0);
        using var waiting = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        waiting.Connect(s_silent, port);

        // Silent addresses stand before the open one, so trying them strictly in turn without a
        // limit would be held up. The last list mixes all three kinds.
        foreach (IPAddress[] addresses in (IPAddress[][])[[s_open], [s_closed, s_open], [s_silent, s_open], [s_silent, s_closed, s_open, s_silent]])
        {
            using var socket = await HostConnector.Connect(addresses, port, longestSilence: null, prepare: null, default);
            Assert.Equal(new IPEndPoint(s_open, port), socket.RemoteEndPoint);
        }

        var refusal = await Assert.ThrowsAsync<SocketException>(() => HostConnector.Connect([s_closed, s_closed], port, longestSilence: null, prepare: null, default));
        Assert.Equal(SocketError.ConnectionRefused, refusal.SocketErrorCode);

        // With silent addresses only, nothing but the token ends the attempt, here after 100
        // milliseconds.
        using var givenUp = new CancellationTokenSource(100);
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => HostConnector.Connect([s_silent, s_silent], port, longestSilence: null, prepare: null, givenUp.Token));
    }

    /// <summary>A server that is busy stops reading. Who plays wants to know soon, and an upload waits.</summary>
    [Fact]
    public async Task WhoeverConnectsSaysHowLongTheOtherSideMayBeSilent()
    {
        using var server = new TcpListener(s_open, 0);
        server.Start();
        int port = ((IPEndPoint)server.LocalEndpoint).Port;
        using var patient = await HostConnector.Connect([s_open], port, longestSilence: null, prepare: null, default);
        // Accepting directly after each connect pairs the sockets: "busy" belongs to "patient" and
        // "silent" to "hasty".
        using var busy = server.AcceptSocket();
        using var hasty = await HostConnector.Connect([s_open], port, TimeSpan.FromSeconds(0.5), prepare: null, default);
        using var silent = server.AcceptSocket();

        byte[] data = new byte[16_000_000];
        var upload = patient.SendAsync(data);
        // Nobody reads from "silent", so this upload stalls and must end with a timeout after the
        // half second agreed on.
        var failure = await Assert.ThrowsAsync<SocketException>(() => hasty.SendAsync(data));
        Assert.Equal(SocketError.TimedOut, failure.SocketErrorCode);

        // Reading starts only after the other upload has failed, so the patient one has borne at
        // least the same silence and must still deliver every byte.
        for (int left = data.Length; left > 0;)
            left -= await busy.ReceiveAsync(new byte[data.Length]);
        Assert.Equal(data.Length, await upload);
    }
}
