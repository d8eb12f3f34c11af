using System.Buffers.Binary;

namespace Sample.Server;

/// <summary>Separates the received bytes of a client into messages and decrypts them.</summary>
public sealed class FrameCutter(string key)
{
    private const int Header = 13;
    private const int LongestFrame = 16384;
    private const byte Version = 1;

    private readonly byte[] _plain = new byte[LongestFrame];
    private readonly byte[] _received = new byte[LongestFrame * 2];
    private int _start;
    private int _end;

    /// <summary>The memory into which the socket must write the next bytes.</summary>
    public Memory<byte> FreeSpace
    {
        get
        {
            _received.AsSpan(_start.._end).CopyTo(_received);
            _end -= _start;
            _start = 0;
            return _received.AsMemory(_end);
        }
    }

    public void Add(int count) => _end += count;

    /// <summary>Returns the next complete message. Its body is valid until the next call.</summary>
    /// <exception cref="InvalidDataException">The bytes don't come from a client of this game.</exception>
    public bool TryTake(out int id, out ReadOnlySpan<byte> body)
    {
        id = 0;
        body = default;
        if (_end - _start < Header)
            return false;

        Unscramble(Header);
        int length = BinaryPrimitives.ReadInt32LittleEndian(_plain.AsSpan(5));
        if (_plain[0] != Version || length is < Header or > LongestFrame)
            throw new InvalidDataException($"a frame of version {_plain[0]} and {length} bytes");
        if (length > _end - _start)
            return false;

        Unscramble(length);
        _start += length;
        id = BinaryPrimitives.ReadInt32LittleEndian(_plain.AsSpan(9));
        body = _plain.AsSpan(Header..length);
        return true;
    }

    private void Unscramble(int count)
    {
        var scrambled = _received.AsSpan(_start, count);
        for (int i = 0, before = 0; i < count; before = scrambled[i++])
            _plain[i] = (byte)(scrambled[i] ^ before ^ (key.Length > 0 ? key[i % key.Length] : 0));
    }
}
