using System.Numerics;

namespace Client.Net;

/// <summary>The bytes of one message on their way between threads. Taken from and given back to <see cref="MessageDataPool"/>.</summary>
public sealed class MessageDataBlock
{
    private const int SmallestBuffer = 128;

    private int m_DataSize;

    public int MessageId { get; set; }

    public byte[] Buffer { get; private set; } = [];

    /// <summary>How many bytes of the buffer count. The buffer grows with it and never shrinks.</summary>
    public int DataSize
    {
        get => m_DataSize;
        set
        {
            m_DataSize = Math.Max(value, 0);
            if (Buffer.Length < m_DataSize)
                Buffer = new byte[(int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(m_DataSize, SmallestBuffer))];
        }
    }

    public ReadOnlySpan<byte> Bytes => Buffer.AsSpan(0, m_DataSize);

    public void Dispose()
    {
        DataSize = 0;
        MessageId = 0;
    }
}
