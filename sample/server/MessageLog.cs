using Client.Config;

namespace Sample.Server;

/// <summary>
/// Stores the latest messages from players in the world, including those that the server doesn't answer. It can be used from any thread.
/// </summary>
public sealed class MessageLog
{
    private const int MostKept = 65536;

    private readonly Queue<(int Id, Player From, byte[] Body)> _messages = [];
    private readonly Lock _lock = new();

    /// <summary>Returns the messages with this id, the oldest first. Without a player, the messages of all players are returned.</summary>
    public List<T> Of<T>(Enum id, Player? from = null) where T : WireRecord, new() => Bodies(id, from).ConvertAll(body => WireRecord.Decode<T>(body));

    public int Count(Enum id, Player? from = null) => Bodies(id, from).Count;

    public void Clear()
    {
        lock (_lock)
            _messages.Clear();
    }

    internal void Add(int id, Player from, ReadOnlySpan<byte> body)
    {
        lock (_lock)
        {
            if (_messages.Count == MostKept)
                _messages.Dequeue();
            _messages.Enqueue((id, from, body.ToArray()));
        }
    }

    private List<byte[]> Bodies(Enum id, Player? from)
    {
        int number = Convert.ToInt32(id);
        lock (_lock)
            return [.. _messages.Where(message => message.Id == number && (from == null || message.From == from)).Select(message => message.Body)];
    }
}
