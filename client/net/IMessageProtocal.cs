namespace Client.Net;

public enum DecodeStatus
{
    NORMAL = 0,
    IGNORE = 1,

    /// <summary>The bytes are no messages: the connection is of no more use.</summary>
    INVALID = 2,
}

/// <summary>Receives the id and the body of every message cut from the stream, on the socket's thread, and owns the block from then on.</summary>
public delegate void ReceiveMessageDataNotify(int messageId, MessageDataBlock block);

/// <summary>Puts messages into the form they have on the wire, and finds them in received bytes.</summary>
public interface IMessageProtocal
{
    ReceiveMessageDataNotify? OnReceiveMessageData { get; set; }

    /// <summary>Writes one frame, not scrambled yet, and gives its length; 0 when the message has no room.</summary>
    int EncodeMessage(int messageId, ReadOnlySpan<byte> body, Span<byte> frame);

    void SetMsgCount(int count);

    DecodeStatus ReceiveData(ReadOnlySpan<byte> msgData);

    void Clear();
}
