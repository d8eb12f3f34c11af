using System.Net.Sockets;

namespace Client.Net;

public enum ConnectionStatus
{
    NONE = 0,
    TRY_CONNECTING = 1,
    CONNECTED = 2,
    CONNECT_FAILED = 3,
    CLOSED = 4,
}

/// <summary>Receives a chunk of bytes on the socket's thread; false when they cannot be from the game's server.</summary>
public delegate bool DataProcess(byte[] data, int length);

/// <summary>
/// The one connection to the game server. Everything but <see cref="SendData"/> belongs to the main thread, where the state
/// of the connection changes only between frames.
/// </summary>
public sealed class TcpClient
{
    public const int ASYNC_RECV_BUFFER_SIZE = 4096;
    public const int ASYNC_SEND_BUFFER_SIZE = 16384;

    public const int MostUnread = 1024;
    private const double ConnectLogDelay = 5;

    private volatile SocketLink? m_Link;
    private int m_ReceivedBefore;

    public ConnectionStatus Status { get; private set; }

    /// <summary>Called once for every attempt to connect, with whether it succeeded.</summary>
    public Action<bool>? ConnectedNotify { get; set; }

    /// <summary>Called once for every established connection that ended, unless it was closed silently.</summary>
    public Action? ConnectionClosedNotify { get; set; }

    public DataProcess? OnReceiveDataNotify { get; set; }

    /// <summary>Called on any thread when the socket has taken the last bytes.</summary>
    public Action? SentNotify { get; set; }

    /// <summary>Called with a socket error. True when it restores the connection itself; then nobody is told of the end.</summary>
    public Func<SocketError, bool>? SocketErrorNotify { get; set; }

    /// <summary>How many received messages have not been handed out yet. Asked on any thread.</summary>
    public Func<int> Unread { get; set; } = static () => 0;

    /// <summary>Drops what came through a socket that was closed.</summary>
    public Action? ClearData { get; set; }

    public int ReceivedCount => m_ReceivedBefore + (m_Link?.ReceivedCount ?? 0);

    public int SentCount { get; private set; }

    public bool IsConnected => Status == ConnectionStatus.CONNECTED;

    public bool IsSending => m_Link is { IsSending: true };

    /// <param name="longestSilence">After this time without a sign of the server the connection ends; null leaves that to the system.</param>
    public void Connect(string? ip, int port, TimeSpan? longestSilence)
    {
        Close(silence: true, ECloseTag.NewConnect);
        if (string.IsNullOrWhiteSpace(ip))
        {
            Log.Error($"ip is null ;{port}; {Environment.TickCount}");
            Status = ConnectionStatus.CONNECT_FAILED;
            return;
        }

        ip = ip.Trim();
        Status = ConnectionStatus.TRY_CONNECTING;
        Log.Info($"Try Connect {ip} ;{port}; {Environment.TickCount}");
        var link = new SocketLink((data, length) => OnReceiveDataNotify?.Invoke(data, length) ?? true, () => SentNotify?.Invoke(), () => Unread() > MostUnread);
        m_Link = link;
        _ = Task.Run(() => link.Run(ip, port, longestSilence));
        Timers.After(ConnectLogDelay, () => Log.Info($"_socket.Connected = {m_Link?.IsConnected.ToString() ?? "null"}"), this);
    }

    public void Close(bool silence, ECloseTag closeTag)
    {
        Status = silence ? ConnectionStatus.NONE : Status switch
        {
            // Without a connection nothing ends. A listener that closes when it hears of an end would otherwise hear of another end.
            ConnectionStatus.NONE => ConnectionStatus.NONE,
            ConnectionStatus.TRY_CONNECTING or ConnectionStatus.CONNECT_FAILED => ConnectionStatus.CONNECT_FAILED,
            _ => ConnectionStatus.CLOSED,
        };
        if (m_Link is not { } link)
            return;

        Log.Info($"Socket close,tag={(int)closeTag},{Environment.TickCount}");
        Timers.CancelAll(this);
        m_Link = null;
        link.Close();
        m_ReceivedBefore += link.ReceivedCount;
        ClearData?.Invoke();
    }

    /// <summary>Sends the bytes unless others are still on their way. Called by the worker.</summary>
    public void SendData(byte[] buf, int dataSize)
    {
        if (dataSize > ASYNC_SEND_BUFFER_SIZE)
            Log.Error($"Message Data invalid:{dataSize}");
        else if (dataSize > 0 && m_Link?.Send(buf.AsSpan(0, dataSize)) == true)
            SentCount += dataSize;
    }

    /// <summary>Takes notice of what the socket went through since the last frame.</summary>
    public void DoFrameUpdate()
    {
        if (Status == ConnectionStatus.TRY_CONNECTING && m_Link is { IsOpen: true })
        {
            Status = ConnectionStatus.CONNECTED;
            ConnectedNotify?.Invoke(true);
            return;
        }
        // What the server sent before the end is handed out first.
        if (m_Link?.End is { } end && Unread() == 0)
        {
            bool isTakenOver = false;
            try
            {
                isTakenOver = end.Tag == ECloseTag.SocketError && MessageProtocal._SocketJudge && SocketErrorNotify?.Invoke(end.Error) == true;
            }
            finally
            {
                Close(silence: isTakenOver, end.Tag);
            }
        }

        var ended = Status;
        if (ended is not (ConnectionStatus.CONNECT_FAILED or ConnectionStatus.CLOSED))
            return;
        Status = ConnectionStatus.NONE;
        if (ended == ConnectionStatus.CLOSED)
            ConnectionClosedNotify?.Invoke();
        else
            ConnectedNotify?.Invoke(false);
    }
}
