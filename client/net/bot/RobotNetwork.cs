using System.Net.Sockets;
using static Client.Net.MessageUtils;

namespace Client.Net;

/// <summary>The plain connection of one load-test player: sends at once and is asked for messages every frame.</summary>
public sealed class RobotNetwork
{
    public delegate void MsgPBCallbackDelegate<in T>(int msgId, T data);

    private delegate void MsgStreamCallbackDelegate(int msgId, ReadOnlySpan<byte> body);

    private const int ReceiveBuffLength = 102400;
    private const int SendBuffLength = 102400;
    private const int SendTimeout = 5000;
    private const int LengthSize = 4;
    private const int IdSize = 4;
    private const byte m_Version = 1;

    private enum EReading
    {
        Length = 0,
        Message = 1,
    }

    // Used only while a message is built, so that all players can share it.
    private static readonly byte[] s_SendBuffer = new byte[SendBuffLength];

    private readonly Dictionary<int, MsgStreamCallbackDelegate> m_Callbacks = [];
    private byte[] m_ReceiveBuffer = new byte[1024];
    private Socket? m_Socket;
    private EReading m_RecvState;
    private int m_BufferPos;
    private int m_BytesRemaining = LengthSize;
    private ushort m_SendMsgSeq;

    public bool ConnectServer(string hostName, int port)
    {
        try
        {
            var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { SendTimeout = SendTimeout, NoDelay = true };
            m_Socket = socket;
            socket.Connect(hostName, port);
            m_SendMsgSeq = 0;
            return true;
        }
        catch (Exception exception) when (exception is SocketException or ArgumentException)
        {
            Log.Error($"{hostName}:{port} can't be reached: {exception.Message}");
            DisconnectServer();
            return false;
        }
    }

    public bool DisconnectServer()
    {
        m_Socket?.Dispose();
        m_Socket = null;
        ExpectLength();
        return true;
    }

    /// <summary>Builds a frame of its own kind, whose header holds the sequence number twice.</summary>
    public bool SendMessage<T>(int msgId, T data) where T : WireRecord
    {
        byte[] body = data.Encode();
        int length = MessageProtocal.HEAD_UP_TOTAL_SIZE + body.Length;
        if (length > SendBuffLength)
        {
            Log.Error($"Message encoding failed:{msgId}");
            return false;
        }

        int offset = writeByteToBuffer(s_SendBuffer, m_Version, 0);
        offset = writeUshortToBuffer(s_SendBuffer, m_SendMsgSeq, offset);
        offset = writeUshortToBuffer(s_SendBuffer, m_SendMsgSeq, offset);
        offset = writeIntToBuffer(s_SendBuffer, length, offset);
        offset = writeIntToBuffer(s_SendBuffer, msgId, offset);
        body.CopyTo(s_SendBuffer, offset);
        MessageProcessHelper.EncryptBuff(s_SendBuffer.AsSpan(0, length));
        m_SendMsgSeq++;
        return SendMessage(s_SendBuffer, 0, length);
    }

    /// <summary>Sends the bytes as they are.</summary>
    public bool SendMessage(byte[] buffer, int offset, int size)
    {
        try
        {
            m_Socket?.Send(buffer, offset, size, SocketFlags.None);
        }
        catch (SocketException exception)
        {
            // The message counts as sent; the next update notices the lost connection.
            Log.Error($"Send: {exception.Message}");
            DisconnectServer();
        }
        return true;
    }

    public void Register<T>(int msgId, MsgPBCallbackDelegate<T>? callback) where T : WireRecord, new()
    {
        if (callback != null)
            m_Callbacks.Add(msgId, (id, body) =>
            {
                if (Decode<T>(id, body) is { } message)
                    callback(id, message);
            });
    }

    /// <summary>Handles every message that has come; 0 when there is nothing more to read, −1 when the connection is gone.</summary>
    public int Update()
    {
        int expected = m_BytesRemaining;
        try
        {
            while (m_Socket is { } socket)
            {
                if (!socket.Poll(0, SelectMode.SelectRead))
                    return 0;
                expected = m_BytesRemaining;
                int count = socket.Receive(m_ReceiveBuffer, m_BufferPos, m_BytesRemaining, SocketFlags.None);
                if (count == 0)
                    throw new SocketException((int)SocketError.ConnectionReset);
                m_BufferPos += count;
                m_BytesRemaining -= count;
                if (m_BytesRemaining == 0)
                    TakePart();
            }
        }
        catch (SocketException exception)
        {
            Log.Error($"Recv:{expected} Socket Error:{exception.Message}");
        }
        return -1;
    }

    private static T? Decode<T>(int msgId, ReadOnlySpan<byte> body) where T : WireRecord, new()
    {
        try
        {
            return WireRecord.Decode<T>(body);
        }
        catch (WireException exception)
        {
            Log.Error($"msgId = {msgId}, Deserialize error = {exception}");
            return null;
        }
    }

    private void TakePart()
    {
        if (m_RecvState == EReading.Length)
        {
            ExpectMessage(readInt32FromBuffer(m_ReceiveBuffer, 0) - LengthSize);
            return;
        }

        int length = m_BufferPos;
        int msgId = readInt32FromBuffer(m_ReceiveBuffer, 0);
        ExpectLength();
        if (m_Callbacks.TryGetValue(msgId, out var callback))
            callback(msgId, m_ReceiveBuffer.AsSpan(IdSize..length));
    }

    private void ExpectLength()
    {
        m_RecvState = EReading.Length;
        m_BufferPos = 0;
        m_BytesRemaining = LengthSize;
    }

    private void ExpectMessage(int size)
    {
        if (size is < IdSize or > ReceiveBuffLength)
            throw new SocketException((int)SocketError.MessageSize);
        if (m_ReceiveBuffer.Length < size)
            m_ReceiveBuffer = new byte[size];
        m_RecvState = EReading.Message;
        m_BufferPos = 0;
        m_BytesRemaining = size;
    }
}
