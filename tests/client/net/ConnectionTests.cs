/*
 * Runs the client's connection against a real server, or a bare listener where a test needs
 * control of the raw bytes or the socket. Callbacks write what they are told into a list, and the
 * tests compare that list, so order and repeats count as much as content. Several tests first let
 * messages pile up in the client and only then run a frame, because handlers get their messages in
 * frames. The server's console commands switch on the misbehaviour under test.
 */
using System.Net;
using System.Net.Sockets;
using Client.Net;
using Client.Script;
using Engine;
using PBProto;
using Sample.Server;
using TcpClient = Client.Net.TcpClient;

namespace Tests;

/// <summary>The connection against a running server that misbehaves in every way its console offers.</summary>
public sealed class ConnectionTests : IDisposable
{
    private const int TimeNotice = (int)CORE_MOD_MSGID.MSGID_CORE_SERVER_TIME_NOTIFY;

    private readonly ConnectedGame _game = new();
    /// <summary>
    /// What the callbacks reported, in order. Tests that go through several cases clear it between
    /// them.
    /// </summary>
    private readonly List<string> _heard = [];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AFailedConnectIsToldOnceAndNeverAsAClose()
    {
        ExpectError("ip is null", "Invalid server IP");
        // Listening for a moment yields a port that was just free. Once the listener stops, nobody
        // answers there and the connect is refused.
        using var closed = new TcpListener(IPAddress.Loopback, 0);
        closed.Start();
        int port = ((IPEndPoint)closed.LocalEndpoint).Port;
        closed.Stop();

        // One case each for a refused connect, an empty host, a name that cannot be resolved and a
        // port above 65535.
        foreach (var (host, to) in new[] { ("127.0.0.1", port), ("", 1), ("nowhere.invalid", 1), ("127.0.0.1", 99999) })
        {
            _heard.Clear();
            _game.Net.Connect(host, to, connected => _heard.Add($"connected {connected}"));
            _game.Net.RegisterDisconnectDelegate(() => _heard.Add("closed"));
            RunUntil(() => _heard.Count > 0);
            // The wait ends at the first report. These extra frames give a second report, or a
            // wrong "closed", time to show up.
            Frames(5);
            Assert.Equal(["connected False"], _heard);
        }
    }

    [Theory]
    [InlineData("close")]
    [InlineData("half")]
    [InlineData("length 5")]
    [InlineData("length 2000000")]
    public void AServerThatBreaksTheConnectionIsToldOnce(string command)
    {
        ExpectError("Received a message of", "Invalid package length!");
        Connect();
        _game.Net.RegisterDisconnectDelegate(() =>
        {
            _heard.Add("closed");
            // Disconnecting from inside the callback, and not silently, must not call the callback
            // again.
            _game.Net.DisConnect(silence: false);
        });
        new ServerConsole(_game.Server, TextWriter.Null).Do(command);
        RunUntil(() => _heard.Count > 0);
        Frames(5);
        Assert.Equal(["closed"], _heard);
        Assert.False(_game.Net.IsConnected);
    }

    /// <summary>After an error the game reconnects by itself, after an orderly end it does not.</summary>
    [Fact]
    public void ABrokenConnectionTellsItsErrorAlsoWhenItBreaksInTheMiddleOfSending()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        // Whether the break is met while sending or while receiving depends on timing, so many
        // rounds are played to hit both.
        for (int round = 0; round < 100; round++)
        {
            List<string> heard = [];
            var client = new TcpClient
            {
                ConnectedNotify = isConnected => heard.Add($"connected {isConnected}"),
                ConnectionClosedNotify = () => heard.Add("closed"),
                SocketErrorNotify = _ =>
                {
                    heard.Add("error");
                    return true;
                },
            };
            client.Connect("127.0.0.1", ((IPEndPoint)listener.LocalEndpoint).Port, longestSilence: null);
            var server = listener.AcceptSocket();
            NextFrames(1);
            // Lingering for zero seconds makes Close reset the connection instead of ending it in
            // order, so the client meets an error and not an end of stream.
            server.LingerState = new LingerOption(true, 0);
            server.Close();
            NextFrames(2);
            Assert.Equal(["connected True", "error"], heard);

            // Sends a byte before each update, so a send is likely to be under way when the reset
            // arrives. The count must match exactly: the wait ends on the very update that brings
            // the expected report.
            void NextFrames(int news) => WaitUntil(() =>
            {
                client.SendData([1], 1);
                client.DoFrameUpdate();
                return heard.Count == news;
            });
        }
    }

    [Fact]
    public void MessagesArriveInOrderAndWholeHoweverTheyAreSent()
    {
        Connect();
        _game.Net.Register<PBMsgServerTimerNotify>(TimeNotice, (_, message) => _heard.Add($"{message!.time_stamp}"));
        var console = new ServerConsole(_game.Server, TextWriter.Null);
        foreach (string way in new[] { "bytes on", "bytes off", "batch 3", "unknown" })
        {
            console.Do(way);
            _heard.Clear();
            for (int i = 1; i <= 3; i++)
                _game.Server.Clients[0].Send(CORE_MOD_MSGID.MSGID_CORE_SERVER_TIME_NOTIFY, new PBMsgServerTimerNotify { time_stamp = i });
            RunUntil(() => _heard.Count == (way == "unknown" ? 2 : 3));
            // In the "unknown" round the wait ends at two messages, and the 3 is added here, so
            // that round checks only that 1 and 2 came first and in order.
            Assert.Equal(["1", "2", "3"], _heard.Concat(way == "unknown" ? ["3"] : []));
        }
    }

    /// <summary>A burst is spread over frames, and what is left of an old connection never reaches a new one.</summary>
    [Fact]
    public void AFrameHandsOutALimitedNumber()
    {
        Connect();
        _game.Net.Register<PBMsgServerTimerNotify>(TimeNotice, (_, _) => _heard.Add("time"));
        for (int i = 0; i < 100; i++)
            _game.Server.Clients[0].Send(CORE_MOD_MSGID.MSGID_CORE_SERVER_TIME_NOTIFY, new PBMsgServerTimerNotify());
        // All hundred must be waiting before the single frame runs, otherwise the frame could run
        // out of messages before it reaches its limit.
        WaitUntil(() => _game.Net.receivePackageCount >= 100);

        FrameLoop.RunFrame(0.01);
        Assert.Equal(MessageProcessHelper.s_FrameDisCount + 1, _heard.Count);
        // Most of the burst still waits when the new connection is made. The count must stay as it
        // was, which shows that the rest was dropped.
        Connect();
        Frames(5);
        Assert.Equal(MessageProcessHelper.s_FrameDisCount + 1, _heard.Count);
    }

    [Fact]
    public void AFloodWaitsOutsideAndTheServersLastWordsComeBeforeItsClose()
    {
        const int flood = 5000;
        Connect();
        // The highest number of messages seen waiting, and how many had been heard when the close
        // was told. -1 stands for not closed yet.
        int most = 0, heardAtClose = -1;
        _game.Net.Register<PBMsgServerTimerNotify>(TimeNotice, (_, _) => _heard.Add("time"));
        _game.Net.RegisterDisconnectDelegate(() => heardAtClose = _heard.Count);
        for (int i = 0; i < flood; i++)
            _game.Server.Clients[0].Send(CORE_MOD_MSGID.MSGID_CORE_SERVER_TIME_NOTIFY, new PBMsgServerTimerNotify());
        RunUntil(() =>
        {
            most = Math.Max(most, _game.Net.receivePackageCount);
            return _heard.Count > flood - TcpClient.MostUnread / 2;
        });
        // Every message must have left the server before it closes, so that heard and waiting
        // together make up the flood. Some are still unheard then, and the close has to queue
        // behind them.
        WaitUntil(() => _heard.Count + _game.Net.receivePackageCount >= flood);
        new ServerConsole(_game.Server, TextWriter.Null).Do("close");
        WaitUntil(() => _game.Server.Clients.Length == 0);
        RunUntil(() => heardAtClose >= 0);

        Assert.InRange(heardAtClose, flood, int.MaxValue);
        // The lower bound proves that messages were seen waiting at all, the upper one that the
        // client stopped reading ahead instead of storing the whole flood.
        Assert.InRange(most, 1, 2 * TcpClient.MostUnread);
    }

    /// <summary>Panels register when they open, which may be while their message waits already.</summary>
    [Fact]
    public void WhoeverRegistersBeforeAMessageHasItsTurnGetsItWhole()
    {
        Connect();
        _game.Scripts.LoadLuaContent($$"""
            function Listen() LuaHelper.GetNetManager():Register({{TimeNotice}}, function(_, bytes) size = #bytes end) end
            function Size() return size end
            """, "late");
        var notice = new PBMsgServerTimerNotify { time_stamp = 77 };
        // First the message arrives with no handler registered, then with a typed one already
        // there. In both rounds a script and a typed handler register late, and both must be
        // served.
        foreach (bool isHandled in (bool[])[false, true])
        {
            _game.Net.UnRegister(TimeNotice);
            _game.Net.UnRegister<PBMsgServerTimerNotify>(TimeNotice);
            if (isHandled)
                _game.Net.Register<PBMsgServerTimerNotify>(TimeNotice, (_, _) => { });
            _game.Server.Clients[0].Send(CORE_MOD_MSGID.MSGID_CORE_SERVER_TIME_NOTIFY, notice);
            WaitUntil(() => _game.Net.receivePackageCount > 0);
            Util.Call("Listen");
            _game.Net.Register<PBMsgServerTimerNotify>(TimeNotice, (_, message) => _heard.Add($"{message?.time_stamp}"));
            FrameLoop.RunFrame(0.01);
            Assert.Equal(["77"], _heard);
            // The script gets the encoded body alone, without the header.
            Assert.Equal(notice.Encode().Length, Util.Invoke<int>("Size"));
            _heard.Clear();
        }
    }

    [Fact]
    public void DroppingWhatWaitsInTheMiddleOfAMessageLeavesTheNextOnesReadable()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        _game.Net.Connect("127.0.0.1", ((IPEndPoint)listener.LocalEndpoint).Port, connected => _heard.Add($"connected {connected}"));
        _game.Net.Register<PBMsgServerTimerNotify>(TimeNotice, (_, message) => _heard.Add($"{message!.time_stamp}"));
        using var server = listener.AcceptSocket();
        RunUntil(() => _heard.Count > 0);

        byte[] body = new PBMsgServerTimerNotify { time_stamp = 5 }.Encode();
        // The header is a four-byte length, which counts the header too, and a four-byte message
        // id. Only the lowest length byte is filled in, so the whole message must stay below 256
        // bytes.
        byte[] message = [(byte)(body.Length + MessageProtocal.HEAD_DOWN_TOTAL_SIZE), 0, 0, 0, .. BitConverter.GetBytes(TimeNotice), .. body];
        int part = message.Length - 1, before = _game.Net.ReceiveCount;
        server.Send(message.AsSpan(0, part));
        WaitUntil(() => _game.Net.ReceiveCount == before + part);
        // All but the last byte has arrived. Dropping this part as well would make the next byte
        // look like the start of a header, and everything after it would be misread.
        _game.Net.OnReConnect();
        server.Send([message[^1], .. message]);
        RunUntil(() => _heard.Count == 3);
        Assert.Equal(["connected True", "5", "5"], _heard);
    }

    [Fact]
    public void AMessageIsSentAsItWasWhenItWasHandedOver()
    {
        Connect();
        var request = new PBMsgHeartbeatRequest();
        _game.Net.Register<PBMsgHeartbeatResponse>((int)CORE_MOD_MSGID.MSGID_CORE_HEARTBEAT_RESPONSE, (_, answer) => _heard.Add($"{answer!.key}"));
        // The same object is changed and sent again 200 times. If it were encoded only later, the
        // answers would repeat late keys instead of counting from 1 to 200.
        for (request.key = 1; request.key <= 200; request.key++)
            _game.Net.Send((int)CORE_MOD_MSGID.MSGID_CORE_HEARTBEAT_REQUEST, request);
        RunUntil(() => _heard.Count >= 200);
        Assert.Equal(Enumerable.Range(1, 200).Select(key => $"{key}"), _heard.TakeLast(200));
    }

    private static void Frames(int count)
    {
        for (int i = 0; i < count; i++)
            FrameLoop.RunFrame(0.01);
    }

    private void Connect()
    {
        Assert.True(_game.Connect(_game.Server.LoginPort));
        // The client can know of the connection before the server lists it, and tests use
        // Clients[0] straight away.
        RunUntil(() => _game.Server.Clients.Length > 0);
    }
}
