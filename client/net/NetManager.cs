using Engine.Scripting;

namespace Client.Net;

/// <summary>
/// The client's connection to the game server: connects, sends, and registers who handles which message. After a lost connection the
/// scripts connect again. For a short while after <see cref="AutoReconnect"/> this class tells them to by itself.
/// </summary>
public sealed class NetManager : ComponentSingleton<NetManager>
{
    public delegate bool HandleReturnCodeDelegate(int msgId, params object[] arams);

    private const int HeaderValues = 30000;
    private const double NoWindow = -1;
    private const double AutoReconnectWindow = 2;
    private const double AutoReconnectPause = 30;

    /// <summary>Whether a server's return code means success. If not, the player is shown the reason.</summary>
    public static HandleReturnCodeDelegate HandleReturnCode = CallLuaMethodManager.ParseReturnCode;

    /// <summary>Whether a lost connection may be restored by itself.</summary>
    public bool m_AutoReconnectFlag = true;

    private double m_AutoReconnectTime = NoWindow;
    private double m_AutoReconnectCD;

    public SimpleClient m_NetClient { get; } = new();

    public bool IsConnected => m_NetClient.IsConnected;

    public int ReceiveCount => m_NetClient.ReceivedCount;

    public int SendCount => m_NetClient.SentCount;

    public int receivePackageCount => m_NetClient.receivePackageCount;

    public int receivePackageDataCount => m_NetClient.receivePackageDataCount;

    /// <summary>Ends the present connection silently and begins a new one. The callback hears once whether it succeeded.</summary>
    public void Connect(string? host, int port, Action<bool>? onConnected)
    {
        MsgHeartbeatManager.GetInstance().StopPingGameServer();
        m_NetClient.OnDisconnected = null;
        m_NetClient.DisConnect(silence: true);
        m_NetClient.SetMsgCount(0, clear_msg: true);
        m_NetClient.Connect(host, port, onConnected);
    }

    /// <param name="silence">Without telling the disconnect callback.</param>
    public void DisConnect(bool silence)
    {
        if (silence)
            m_NetClient.OnDisconnected = null;
        m_NetClient.DisConnect(silence);
    }

    public void RegisterDisconnectDelegate(Action? func) => m_NetClient.OnDisconnected = func;

    /// <summary>Sends the message as it is now. Without a connection it is dropped.</summary>
    public void Send<T>(int msgId, T? message) where T : WireRecord
    {
        if (IsConnected)
            m_NetClient.Send(msgId, message);
    }

    public void Send(int msgId, byte[]? bytes)
    {
        if (IsConnected)
            m_NetClient.Send(msgId, bytes);
    }

    public void Register<T>(int msgId, MsgPBCallbackDelegate<T> handler) where T : WireRecord, new() => m_NetClient.Register(msgId, handler);

    public void UnRegister<T>(int msgId, MsgPBCallbackDelegate<T>? handler = null) where T : WireRecord, new() => m_NetClient.UnRegister(msgId, handler);

    /// <summary>Calls the script function with the id and the bytes of each such message.</summary>
    public void Register(int msgId, ScriptFunction? function)
        => m_NetClient.Register(msgId, (id, data) => function?.Call().With(id).With((ReadOnlySpan<byte>)data).Run());

    public void UnRegister(int msgId) => m_NetClient.UnRegister(msgId);

    public void setMsgCount(int msgCount, bool clear_msg) => m_NetClient.SetMsgCount(msgCount, clear_msg);

    public void ClearData() => m_NetClient.ClearData();

    public void SetAutoReconnectFlag(bool flag) => m_AutoReconnectFlag = flag;

    /// <summary>For a short while from now on, a lost connection is restored by itself.</summary>
    public void AutoReconnect()
    {
        if (m_AutoReconnectFlag && Time.Now >= m_AutoReconnectCD)
            m_AutoReconnectTime = Time.Now + AutoReconnectWindow;
    }

    public void StopAutoReconnect() => m_AutoReconnectTime = NoWindow;

    public void TryAutoReconnect()
    {
        if (!m_AutoReconnectFlag || m_AutoReconnectTime < 0)
            return;
        if (Time.Now > m_AutoReconnectTime)
        {
            StopAutoReconnect();
            return;
        }
        if (IsConnected)
            return;
        m_AutoReconnectCD = Time.Now + AutoReconnectPause;
        LoginManager.GetInstance().OnReConnectServer();
    }

    public override void OnUpdate(float deltaTime)
    {
        MessageProtocal.s_MsgRandom = (ushort)Random.Shared.Next(HeaderValues);
        m_NetClient.UpdateNetwork();
        TryAutoReconnect();
    }

    public override void OnReConnect() => m_NetClient.ReConnect();

    /// <summary>Drops all data of the connection. The socket stays.</summary>
    public override void Clear() => m_NetClient.Dispose();

    protected override void OnQuit() => DisConnect(silence: true);

    protected override void OnDestroyed() => m_NetClient.DisConnect(silence: true);
}
