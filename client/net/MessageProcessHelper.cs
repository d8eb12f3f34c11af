using PBProto;

namespace Client.Net;

/// <summary>
/// Passes messages between the main thread and the socket. A worker thread decodes what was received and frames what is to be sent;
/// the main thread hands out a limited number of received messages each frame.
/// </summary>
public sealed class MessageProcessHelper(TcpClient tcpClient, IMessageProtocal messageProtocal)
{
    public const int PARSE_BUFFER_SIZE = 65536;

    /// <summary>How long the worker lingers for more work before it sleeps.</summary>
    public const int msCount = 10;

    /// <summary>A frame hands out at most one message more than this.</summary>
    public static int s_FrameDisCount = 40;

    /// <summary>Whether the worker stays awake a little when it has run out of work: quicker, for more power.</summary>
    public static bool s_ParseMessageNew = true;

    /// <summary>Whether <see cref="Dispose"/> ends the worker too.</summary>
    public static bool s_AbortThread;

    private readonly ThreadSafeQueue<MessageDataBlock> m_receivePackageData = new();
    private readonly ThreadSafeQueue<MessagePackage> m_receivePackage = new();
    private readonly ThreadSafeQueue<MessageDataBlock> m_sendPackage = new();
    private readonly Lock _packageRecvLock = new();
    private readonly Lock _packageSendLock = new();
    private readonly ManualResetEventSlim m_HasWork = new();
    private readonly WireWriter m_Writer = new();
    private readonly byte[] m_Frames = new byte[MessageProtocal.SEND_BUFFER_SIZE];
    private Thread? m_parseThread;
    private volatile bool m_IsEnding;

    public int receivePackageCount => m_receivePackage.Count;

    public int receivePackageDataCount => m_receivePackageData.Count;

    /// <summary>The received messages that wait, with the one that the worker is busy with.</summary>
    public int CountUnread()
    {
        lock (_packageRecvLock)
            return m_receivePackageData.Count + m_receivePackage.Count;
    }

    public void Init()
    {
        if (m_parseThread != null)
            return;
        m_IsEnding = false;
        m_parseThread = new Thread(ParseMessageThread) { IsBackground = true, Name = "messages" };
        m_parseThread.Start();
    }

    /// <summary>The socket's thread has received a message.</summary>
    public void OnReceiveMessageData(int messageId, MessageDataBlock block)
    {
        m_receivePackageData.Enqueue(block);
        m_HasWork.Set();
    }

    /// <summary>Encodes the message at once, so that the caller may use the same object for its next one.</summary>
    public void Send(int msgId, WireRecord? message)
    {
        if (msgId <= 0 || message == null)
            return;
        try
        {
            m_Writer.Clear();
            message.Write(m_Writer);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Message encoding failed:{msgId}");
            return;
        }
        Queue(msgId, m_Writer.Written);
    }

    public void Send(int msgId, byte[]? bytes)
    {
        if (msgId > 0 && bytes != null)
            Queue(msgId, bytes);
    }

    public void OnFrameUpdate()
    {
        for (int count = 0; count <= s_FrameDisCount || count == 0; count++)
        {
            if (!m_receivePackage.TryDequeue(out var package))
                return;
            if (package.messageId == (int)SCENE_MOD_MSGID.MSGID_SCEEN_ENTITY_SWITCH_SCENE_NOTIFY)
                RobotClient.instance?.OnSwitchScene();
            MessageDataFactory.DispatcherMessageData(package.messageId, package.messageData, package.messageDataToLua);
        }
    }

    /// <summary>Forgets everything queued. What the worker is busy with is waited for and forgotten, too.</summary>
    public void ClearData()
    {
        lock (_packageRecvLock)
            m_receivePackageData.Clear();
        lock (_packageSendLock)
            m_sendPackage.Clear();
        m_receivePackage.Clear();
    }

    public void Dispose()
    {
        ClearData();
        if (!s_AbortThread || m_parseThread == null)
            return;
        m_IsEnding = true;
        m_HasWork.Set();
        m_parseThread.Join();
        m_parseThread = null;
    }

    /// <summary>The socket has taken what it was given.</summary>
    public void OnSent() => m_HasWork.Set();

    /// <summary>Scrambles a frame in place: each byte with the key and with the scrambled byte before it.</summary>
    public static void EncryptBuff(Span<byte> frame)
    {
        string key = BuildSettings.MessageKey;
        int chain = 0;
        for (int i = 0, j = 0; i < frame.Length; i++)
        {
            chain ^= frame[i];
            if (key.Length > 0)
            {
                chain ^= key[j];
                j = j + 1 < key.Length ? j + 1 : 0;
            }
            frame[i] = (byte)chain;
        }
    }

    private void Queue(int msgId, ReadOnlySpan<byte> body)
    {
        m_sendPackage.Enqueue(MessageDataPool.ApplyDataBlock(msgId, body));
        m_HasWork.Set();
    }

    private void ParseMessageThread()
    {
        while (!m_IsEnding)
            try
            {
                // Work that arrives after this line wakes the worker again; what came before it is seen below.
                m_HasWork.Reset();
                if (m_IsEnding || ReceiveStep() | SendStep())
                    continue;
                for (int pass = 0; s_ParseMessageNew && pass < msCount && !m_HasWork.IsSet; pass++)
                    Thread.SpinWait(20);
                m_HasWork.Wait();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, "passing messages on");
            }
    }

    /// <summary>Decodes one message; false when there is none.</summary>
    private bool ReceiveStep()
    {
        lock (_packageRecvLock)
        {
            if (!m_receivePackageData.TryDequeue(out var block))
                return false;

            WireRecord? message = null;
            LuaMsgData script = default;
            if (block.DataSize <= PARSE_BUFFER_SIZE)
                MessageDataFactory.DeserializeMessageData(block.MessageId, block.Bytes, out message, out script);
            else
                Log.Error($"stream will overflow msg:{block.MessageId} size:{block.DataSize}");
            m_receivePackage.Enqueue(new MessagePackage(block.MessageId, message, script));
            MessageDataPool.ReclaimDataBlock(block);
            return true;
        }
    }

    /// <summary>Gives the socket as many frames as fit into one sending; false when there are none or it is still busy with the last.</summary>
    private bool SendStep()
    {
        lock (_packageSendLock)
        {
            if (tcpClient.IsSending)
                return false;

            int length = 0;
            while (m_sendPackage.TryPeek(out var package) && (length == 0 || length + MessageProtocal.HEAD_UP_TOTAL_SIZE + package.DataSize <= m_Frames.Length))
            {
                m_sendPackage.TryDequeue(out _);
                length += EncodeFrame(package, m_Frames.AsSpan(length));
                MessageDataPool.ReclaimDataBlock(package);
            }
            if (length > 0)
                tcpClient.SendData(m_Frames, length);
            return length > 0;
        }
    }

    private int EncodeFrame(MessageDataBlock package, Span<byte> target)
    {
        int length = messageProtocal.EncodeMessage(package.MessageId, package.Bytes, target);
        if (length == 0)
            Log.Error($"Message encoding failed:{package.MessageId}");
        EncryptBuff(target[..length]);
        if (length > 0)
            PacketRecorder.s_Current?.RecordPacket(target[..length]);
        return length;
    }
}
