/*
 * Wires up one connection: the socket client hands received bytes to the protocol, which passes
 * finished messages to the process helper, and the helper sends through the same two objects. The
 * constructor sets up these callbacks once, and they serve every later connection. UpdateNetwork
 * has to be called each frame to drive both the socket client and the helper. Handlers are kept by
 * the static MessageDataFactory and not by this object, so they don't depend on a particular
 * connection.
 */
namespace Client.Net;

/// <summary>Ties the socket, the form of messages and their worker together to one connection.</summary>
public sealed class SimpleClient
{
    private readonly TcpClient m_TcpClient = new();
    private readonly MessageProtocal m_MessageProtocal = new();
    private readonly MessageProcessHelper m_processHelper;
    private Action<bool>? m_OnConnctedNotify;

    public SimpleClient()
    {
        // Comes first because several callbacks below are methods of this helper.
        m_processHelper = new MessageProcessHelper(m_TcpClient, m_MessageProtocal);
        m_MessageProtocal.OnReceiveMessageData = m_processHelper.OnReceiveMessageData;
        m_TcpClient.OnReceiveDataNotify = DoReceiveDataFromNet;
        m_TcpClient.SentNotify = m_processHelper.OnSent;
        // Socket errors go straight to the login manager, as plain numbers, and not through
        // OnDisconnected.
        m_TcpClient.SocketErrorNotify = static error => LoginManager.GetInstance().SoecketActionReConnect((int)error);
        m_TcpClient.ConnectedNotify = OnConnected;
        m_TcpClient.ConnectionClosedNotify = OnConnectionClosed;
        m_TcpClient.ClearData = ForgetConnection;
        m_TcpClient.Unread = m_processHelper.CountUnread;
    }

    /// <summary>Called when the connection was lost or closed, but not after a silent close.</summary>
    public Action? OnDisconnected { get; set; }

    /// <summary>
    /// Follows the connect and close notifications, while IsConnected asks the socket client at the
    /// moment of the call, so the two can differ for a time.
    /// </summary>
    public bool IsActive { get; private set; }

    public bool IsConnected => m_TcpClient.IsConnected;

    public int ReceivedCount => m_TcpClient.ReceivedCount;

    public int SentCount => m_TcpClient.SentCount;

    public int receivePackageCount => m_processHelper.receivePackageCount;

    public int receivePackageDataCount => m_processHelper.receivePackageDataCount;

    public void Connect(string? host, int port, Action<bool>? onConnected)
    {
        // Stored before connecting, because OnConnected reads it when the result comes. A further
        // Connect replaces it.
        m_OnConnctedNotify = onConnected;
        m_TcpClient.Connect(host, port, LoginManager.GetInstance().LongestSilence);
    }

    public void DisConnect(bool silence) => m_TcpClient.Close(silence, ECloseTag.Asked);

    public void Send<T>(int msgId, T? message) where T : WireRecord => m_processHelper.Send(msgId, message);

    public void Send(int msgId, byte[]? bytes) => m_processHelper.Send(msgId, bytes);

    public void Register<T>(int msgId, MsgPBCallbackDelegate<T> handler) where T : WireRecord, new()
        => MessageDataFactory.RegisterDeserializeDataType(msgId, handler);

    public void UnRegister<T>(int msgId, MsgPBCallbackDelegate<T>? handler = null) where T : WireRecord, new()
        => MessageDataFactory.UnRegisterDeserializeDataType(msgId, handler);

    public void Register(int msgId, MsgPBCallbackDelegate handler) => MessageDataFactory.RegisterDeserializeDataType(msgId, handler);

    public void UnRegister(int msgId) => MessageDataFactory.UnRegisterDeserializeDataType(msgId);

    /// <summary>Sets the next frame's sequence number.</summary>
    public void SetMsgCount(int msgCount, bool clear_msg)
    {
        // A message that still waits would be sent under this number.
        if (clear_msg)
            ClearData();
        m_MessageProtocal.SetMsgCount(msgCount);
    }

    /// <summary>Drops the messages that wait. One that has come in part still comes: without its beginning, nothing after it could be read.</summary>
    public void ClearData() => m_processHelper.ClearData();

    /// <summary>
    /// Opens no socket: it only drops what waits, and a new connection needs Connect.
    /// </summary>
    public void ReConnect() => Dispose();

    /// <summary>Drops the messages that wait. The socket stays.</summary>
    public void Dispose() => m_processHelper.Dispose();

    public void UpdateNetwork()
    {
        // The socket client goes first, so the helper works in the same frame with whatever this
        // step has changed.
        m_TcpClient.DoFrameUpdate();
        m_processHelper.OnFrameUpdate();
    }

    /// <summary>
    /// Clears the protocol's state as well, unlike ClearData alone: the rest of a half-received
    /// message won't come over another connection.
    /// </summary>
    private void ForgetConnection()
    {
        m_MessageProtocal.Clear();
        ClearData();
    }

    /// <summary>
    /// Only the first length bytes of the array count. INVALID alone gives false; any other status
    /// lets receiving go on.
    /// </summary>
    private bool DoReceiveDataFromNet(byte[] data, int length)
        => m_MessageProtocal.ReceiveData(data.AsSpan(0, length)) != DecodeStatus.INVALID;

    private void OnConnected(bool isConnected)
    {
        IsActive = isConnected;
        if (isConnected)
        {
            // The heartbeat and the helper are started before the callback runs, so a callback
            // that sends at once finds both ready. After a failed connect neither is started, but
            // the callback still hears false.
            MsgHeartbeatManager.GetInstance().StartPingGameServer();
            m_processHelper.Init();
        }
        m_OnConnctedNotify?.Invoke(isConnected);
    }

    private void OnConnectionClosed()
    {
        // Set before the callback, which may look at it or connect again.
        IsActive = false;
        OnDisconnected?.Invoke();
    }
}
