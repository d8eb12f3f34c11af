/*
 * Turns a record's fields into protocol-buffers bytes in one growing array. WireRecord.Encode
 * clears the thread's writer, lets the record's Write call the methods here, and copies Written.
 * Methods for single values drop defaults or nulls, while those for lists write each element under
 * its own key; both pass on to a few primitives that reserve room, then write key and value.
 * Nested records go into the same array between Open and Close, so an inner record closes before
 * the outer one measures its length.
 */
using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Client.Config;

/// <summary>
/// Writes protocol-buffers fields into a buffer of its own, which it keeps for the next record. A value equal to
/// its default is left out. One writer serves one thread.
/// </summary>
public sealed class WireWriter
{
    /// <summary>
    /// A key comes from 32 bits and takes at most five bytes, a 64-bit number at most ten. This
    /// also covers a key followed by eight fixed bytes.
    /// </summary>
    private const int LongestKeyAndNumber = 15;

    private byte[] _buffer = new byte[512];
    private int _position;

    /// <summary>
    /// The span looks into the live buffer and holds only until the next write or Clear, which is
    /// why Encode copies it.
    /// </summary>
    public ReadOnlySpan<byte> Written => _buffer.AsSpan(0, _position);

    /// <summary>
    /// Old bytes stay and are overwritten. A record's Write must not call Encode, which would clear
    /// this same writer in the middle of the outer record.
    /// </summary>
    public void Clear() => _position = 0;

    public void Int32(int number, int value, int absent = 0)
    {
        // The cast extends the sign, so -1 becomes 64 set bits and takes ten bytes.
        if (value != absent)
            Number(number, (ulong)value);
    }

    public void Int64(int number, long value, long absent = 0)
    {
        if (value != absent)
            Number(number, (ulong)value);
    }

    public void UInt32(int number, uint value, uint absent = 0)
    {
        if (value != absent)
            Number(number, value);
    }

    public void Bool(int number, bool value, bool absent = false)
    {
        if (value != absent)
            Number(number, value ? 1ul : 0ul);
    }

    public void Float(int number, float value, float absent = 0)
    {
        // NaN is unequal even to itself and so is written; negative zero equals 0 and is left out.
        if (value != absent)
            Fixed32(number, value);
    }

    public void Double(int number, double value, double absent = 0)
    {
        if (value != absent)
            Fixed64(number, value);
    }

    public void String(int number, string? value, string? absent = "")
    {
        if (value is not null && value != absent)
            Text(number, value);
    }

    public void Bytes(int number, byte[]? value)
    {
        // Only null is left out; an empty array is written as a key and the length 0.
        if (value is not null)
            Delimited(number, value);
    }

    public void Record(int number, WireRecord? value)
    {
        if (value is not null)
            Nested(number, value);
    }

    public void Int32s(int number, List<int>? list)
    {
        // A null list gives an empty span. Elements equal to zero are written too, since dropping
        // them would shorten the list that is read back.
        foreach (int value in CollectionsMarshal.AsSpan(list))
            Number(number, (ulong)value);
    }

    public void Int64s(int number, List<long>? list)
    {
        foreach (long value in CollectionsMarshal.AsSpan(list))
            Number(number, (ulong)value);
    }

    public void UInt32s(int number, List<uint>? list)
    {
        foreach (uint value in CollectionsMarshal.AsSpan(list))
            Number(number, value);
    }

    public void Bools(int number, List<bool>? list)
    {
        foreach (bool value in CollectionsMarshal.AsSpan(list))
            Number(number, value ? 1ul : 0ul);
    }

    public void Enums<T>(int number, List<T>? list) where T : unmanaged, Enum
    {
        foreach (T value in CollectionsMarshal.AsSpan(list))
        {
            // The loop variable cannot be passed by reference, hence the copy. Four bytes are read
            // from it, so T needs an underlying type of that size.
            T copy = value;
            Number(number, (ulong)Unsafe.As<T, int>(ref copy));
        }
    }

    public void Floats(int number, List<float>? list)
    {
        foreach (float value in CollectionsMarshal.AsSpan(list))
            Fixed32(number, value);
    }

    public void Doubles(int number, List<double>? list)
    {
        foreach (double value in CollectionsMarshal.AsSpan(list))
            Fixed64(number, value);
    }

    public void Strings(int number, List<string>? list)
    {
        foreach (string value in CollectionsMarshal.AsSpan(list))
            Text(number, value);
    }

    public void ByteStrings(int number, List<byte[]>? list)
    {
        foreach (byte[] value in CollectionsMarshal.AsSpan(list))
            Delimited(number, value);
    }

    public void Records<T>(int number, List<T>? list) where T : WireRecord
    {
        if (list is null)
            return;
        for (int i = 0; i < list.Count; i++)
            Nested(number, list[i]);
    }

    /// <summary>Writes the fields that the record keeps although its class does not declare them.</summary>
    public void Unknown(WireRecord record)
    {
        if (record.GetExtensionObject(false) is { } unknown)
            Raw(unknown.Bytes);
    }

    public void Raw(ReadOnlySpan<byte> bytes)
    {
        Reserve(bytes.Length);
        bytes.CopyTo(_buffer.AsSpan(_position));
        _position += bytes.Length;
    }

    /// <summary>Writes a number field without comparing it with a default.</summary>
    public void Number(int number, ulong value)
    {
        Reserve(LongestKeyAndNumber);
        Varint((uint)number << 3 | WireReader.Varint);
        Varint(value);
    }

    public void Fixed32(int number, float value)
    {
        Reserve(LongestKeyAndNumber);
        Varint((uint)number << 3 | WireReader.Fixed32);
        BinaryPrimitives.WriteSingleLittleEndian(_buffer.AsSpan(_position), value);
        _position += 4;
    }

    public void Fixed64(int number, double value)
    {
        Reserve(LongestKeyAndNumber);
        Varint((uint)number << 3 | WireReader.Fixed64);
        BinaryPrimitives.WriteDoubleLittleEndian(_buffer.AsSpan(_position), value);
        _position += 8;
    }

    public void Text(int number, string value)
    {
        int start = Open(number);
        // One UTF-16 unit needs at most three bytes in UTF-8, and a surrogate pair four for its
        // two units, so the text need not be measured first.
        Reserve(value.Length * 3);
        _position += Encoding.UTF8.GetBytes(value, _buffer.AsSpan(_position));
        Close(start);
    }

    public void Delimited(int number, ReadOnlySpan<byte> value)
    {
        Reserve(LongestKeyAndNumber);
        Varint((uint)number << 3 | WireReader.Delimited);
        Varint((uint)value.Length);
        Raw(value);
    }

    /// <summary>Begins a delimited value whose length is not known yet; <see cref="Close"/> puts it in.</summary>
    public int Open(int number)
    {
        Reserve(LongestKeyAndNumber);
        Varint((uint)number << 3 | WireReader.Delimited);
        // Skips the byte kept for the length and returns the index where the value begins. An
        // index stays right even when Reserve replaces the array in between.
        return ++_position;
    }

    public void Close(int start)
    {
        int length = _position - start;
        if (length < 0x80)
        {
            _buffer[start - 1] = (byte)length;
            return;
        }

        // One byte was left free for the length. Longer values, which are rare, move up to make room.
        int more = length < 1 << 14 ? 1 : length < 1 << 21 ? 2 : length < 1 << 28 ? 3 : 4;
        // Must run while _position still marks the end of the value, and before the spans are
        // taken, because it may replace the array.
        Reserve(more);
        // For 300 bytes, more is 1: the value moves up by one, the length bytes AC 02 go to start
        // - 1 and start, and _position ends behind the value. CopyTo copes with the overlap.
        _buffer.AsSpan(start, length).CopyTo(_buffer.AsSpan(start + more));
        _position = start - 1;
        Varint((uint)length);
        _position += length;
    }

    private void Nested(int number, WireRecord value)
    {
        int start = Open(number);
        value.Write(this);
        Close(start);
    }

    /// <summary>
    /// Writes seven bits a byte, lowest first, with the high bit set while more follow. It does not
    /// grow the buffer, so callers reserve room beforehand.
    /// </summary>
    private void Varint(ulong value)
    {
        byte[] buffer = _buffer;
        int position = _position;
        while (value >= 0x80)
        {
            buffer[position++] = (byte)(value | 0x80);
            value >>= 7;
        }

        buffer[position++] = (byte)value;
        _position = position;
    }

    private void Reserve(int count)
    {
        // At least doubling keeps repeated growth cheap; the second operand serves a single value
        // larger than that.
        if (_buffer.Length - _position < count)
            Array.Resize(ref _buffer, Math.Max(_buffer.Length * 2, _position + count));
    }
}
