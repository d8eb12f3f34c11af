namespace Client.Net;

/// <summary>Keeps free message blocks, for all threads of the connection.</summary>
public static class MessageDataPool
{
    private const int _maxPoolSize = 30;

    // A burst of small messages needs many blocks at once, which cost next to nothing to keep.
    private const int MostSmallBlocks = 4096;
    private const int SmallBlock = 512;

    private static readonly Lock _lock = new();
    private static readonly Stack<MessageDataBlock> s_Small = new();
    private static readonly Stack<MessageDataBlock> s_Large = new();

    public static MessageDataBlock ApplyDataBlock(int messageId, ReadOnlySpan<byte> bytes)
    {
        var block = Take(bytes.Length <= SmallBlock ? s_Small : s_Large);
        block.MessageId = messageId;
        block.DataSize = bytes.Length;
        bytes.CopyTo(block.Buffer);
        return block;
    }

    public static void ReclaimDataBlock(MessageDataBlock? block)
    {
        if (block == null)
            return;
        block.Dispose();
        bool isSmall = block.Buffer.Length <= SmallBlock;
        var free = isSmall ? s_Small : s_Large;
        lock (_lock)
            if (free.Count < (isSmall ? MostSmallBlocks : _maxPoolSize))
                free.Push(block);
    }

    private static MessageDataBlock Take(Stack<MessageDataBlock> free)
    {
        lock (_lock)
            return free.TryPop(out var block) ? block : new MessageDataBlock();
    }
}
