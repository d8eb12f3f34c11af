using static Client.Net.MessageUtils;

namespace Client.Net;

/// <summary>
/// The form of messages on the wire. To the server: version, header value, sequence number, total length, id, body.
/// From the server: total length, id, body. Lengths count the header.
/// </summary>
public sealed class MessageProtocal : IMessageProtocal
{
    public const int HEAD_LENGTH_SIZE = 4;
    public const int HEAD_UP_INFO_SIZE = 9;
    public const int HEAD_UP_TOTAL_SIZE = 13;
    public const int HEAD_DOWN_INFO_SIZE = 4;
    public const int HEAD_DOWN_TOTAL_SIZE = 8;
    public const int RECV_BUFFER_SIZE = 327680;
    public const int SEND_BUFFER_SIZE = 16384;

    private const byte version = 1;
    private const int LastMsgCount = 30000;

    /// <summary>Stands in every frame's header; the connection draws a new one each frame.</summary>
    public static volatile ushort s_MsgRandom = 1;

    /// <summary>Whether a connection that the server ends is closed at once, and not only when the heartbeat misses it.</summary>
    public static bool _SocketJudge = true;

    private readonly Lock m_ReceiveLock = new();
    private readonly byte[] m_Received = new byte[RECV_BUFFER_SIZE];
    private int m_ReceivedLength;
    private volatile ushort _MsgCount;

    public ReceiveMessageDataNotify? OnReceiveMessageData { get; set; }

    public void SetMsgCount(int count) => _MsgCount = (ushort)count;

    public int EncodeMessage(int messageId, ReadOnlySpan<byte> body, Span<byte> frame)
    {
        int length = HEAD_UP_TOTAL_SIZE + body.Length;
        if (length > Math.Min(frame.Length, SEND_BUFFER_SIZE))
            return 0;

        int offset = writeByteToBuffer(frame, version, 0);
        offset = writeUshortToBuffer(frame, s_MsgRandom, offset);
        offset = writeUshortToBuffer(frame, _MsgCount, offset);
        offset = writeIntToBuffer(frame, length, offset);
        offset = writeIntToBuffer(frame, messageId, offset);
        body.CopyTo(frame[offset..]);

        _MsgCount = (ushort)(_MsgCount >= LastMsgCount ? 0 : _MsgCount + 1);
        return length;
    }

    public DecodeStatus ReceiveData(ReadOnlySpan<byte> msgData)
    {
        lock (m_ReceiveLock)
            while (!msgData.IsEmpty)
            {
                // Whatever is left uncut is shorter than the buffer, so there is always room for more.
                int count = Math.Min(msgData.Length, RECV_BUFFER_SIZE - m_ReceivedLength);
                msgData[..count].CopyTo(m_Received.AsSpan(m_ReceivedLength));
                m_ReceivedLength += count;
                msgData = msgData[count..];
                if (!CutMessages())
                    return DecodeStatus.INVALID;
            }
        return DecodeStatus.IGNORE;
    }

    public void Clear()
    {
        lock (m_ReceiveLock)
            m_ReceivedLength = 0;
    }

    /// <summary>Hands out every whole message and keeps the rest; false when a length cannot be true.</summary>
    private bool CutMessages()
    {
        int position = 0;
        while (m_ReceivedLength - position >= HEAD_LENGTH_SIZE)
        {
            int length = readInt32FromBuffer(m_Received, position);
            if (length is < HEAD_DOWN_TOTAL_SIZE or > RECV_BUFFER_SIZE)
            {
                Log.Error($"Received a message of {length} bytes");
                return false;
            }
            if (length > m_ReceivedLength - position)
                break;

            int messageId = readInt32FromBuffer(m_Received, position + HEAD_LENGTH_SIZE);
            var body = m_Received.AsSpan(position + HEAD_DOWN_TOTAL_SIZE, length - HEAD_DOWN_TOTAL_SIZE);
            OnReceiveMessageData?.Invoke(messageId, MessageDataPool.ApplyDataBlock(messageId, body));
            position += length;
        }

        m_ReceivedLength -= position;
        if (position > 0)
            m_Received.AsSpan(position, m_ReceivedLength).CopyTo(m_Received);
        return true;
    }
}
