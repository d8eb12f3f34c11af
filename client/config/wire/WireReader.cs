/*
 * Walks through the fields of a record with one position that moves forward over the bytes. Next
 * reads a key and notes its wire type; the caller then takes the value with the method for its
 * type, or passes it over with Skip, SkippedBytes or Keep, before it calls Next again. Nested
 * records and packed lists are read by the same reader, with its end drawn in for as long as they
 * last. RecordNode, which has no class to fill, uses Span and NextPacked to read such parts with a
 * reader of their own.
 */
using System.Buffers.Binary;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Text;

namespace Client.Config;

/// <summary>
/// Reads protocol-buffers fields from a span. What it reads may come from anywhere: every length is checked, and
/// anything malformed ends in a <see cref="WireException"/>.
/// </summary>
public ref struct WireReader(ReadOnlySpan<byte> data)
{
    public const int Varint = 0, Fixed64 = 1, Delimited = 2, GroupStart = 3, GroupEnd = 4, Fixed32 = 5;

    private readonly ReadOnlySpan<byte> _data = data;
    private int _position;
    /// <summary>
    /// The end of the record or packed list being read, which can lie before the end of the data.
    /// </summary>
    private int _end = data.Length;
    /// <summary>
    /// Where the key of the present field begins, so that SkippedBytes can give the field with its
    /// key.
    /// </summary>
    private int _fieldStart;
    /// <summary>
    /// The form of the value at the position. Next takes it from the key, NextPacked from the
    /// member's kind, and Skip changes it while it goes through a group.
    /// </summary>
    private int _wireType;

    public readonly int WireType => _wireType;

    /// <summary>Steps to the next field; false at the end of the record.</summary>
    public bool Next(out int number)
    {
        if (_position >= _end)
        {
            // The short path of ReadVarint can step over the end of a nested record, and it is
            // noticed here.
            if (_position > _end)
                Fail("a value runs past the end of its record");
            number = 0;
            return false;
        }

        _fieldStart = _position;
        // The low three bits are the wire type and the rest is the field number: 0x1A is 26, so
        // type 2 and number 3.
        uint key = (uint)ReadVarint();
        _wireType = (int)(key & 7);
        number = (int)(key >> 3);
        if (number == 0)
            Fail("field number 0");
        return true;
    }

    /// <summary>
    /// Reads all 64 bits and keeps the low 32, because a negative int32 is written as a ten-byte
    /// varint: 64 one bits become -1.
    /// </summary>
    public int Int32() => (int)Int64();

    public uint UInt32() => (uint)Int64();

    public bool Bool() => Int64() != 0;

    public long Int64()
    {
        Expect(Varint);
        return (long)ReadVarint();
    }

    public float Float()
    {
        Expect(Fixed32);
        return BinaryPrimitives.ReadSingleLittleEndian(Take(4));
    }

    public double Double()
    {
        Expect(Fixed64);
        return BinaryPrimitives.ReadDoubleLittleEndian(Take(8));
    }

    public string String()
    {
        ReadOnlySpan<byte> bytes = Span();
        return bytes.IsEmpty ? "" : Encoding.UTF8.GetString(bytes);
    }

    public byte[] Bytes() => Span().ToArray();

    /// <summary>
    /// Gives a slice of the reader's data, not a copy; Bytes is for callers that need an array of
    /// their own.
    /// </summary>
    public ReadOnlySpan<byte> Span()
    {
        Expect(Delimited);
        return Take(ReadLength());
    }

    /// <summary>Reads a nested record into the given object and gives it back.</summary>
    public T Record<T>(T record) where T : WireRecord
    {
        int outerEnd = Enter();
        // The record gets this very reader by reference, so the position carries on behind it. It
        // has to read until Next gives false, since that is where an overrun of the nested end is
        // found.
        record.Read(ref this);
        _end = outerEnd;
        return record;
    }

    public void Int32s(List<int> list)
    {
        // A list may come packed in one delimited field or as a field for each item. The second
        // form adds one item per call, so the list is never cleared here. The other list methods
        // work alike.
        if (_wireType != Delimited)
        {
            list.Add(Int32());
            return;
        }

        for (int outerEnd = Enter(); !Leave(outerEnd);)
            list.Add((int)ReadVarint());
    }

    public void UInt32s(List<uint> list)
    {
        if (_wireType != Delimited)
        {
            list.Add(UInt32());
            return;
        }

        for (int outerEnd = Enter(); !Leave(outerEnd);)
            list.Add((uint)ReadVarint());
    }

    public void Int64s(List<long> list)
    {
        if (_wireType != Delimited)
        {
            list.Add(Int64());
            return;
        }

        for (int outerEnd = Enter(); !Leave(outerEnd);)
            list.Add((long)ReadVarint());
    }

    public void Bools(List<bool> list)
    {
        if (_wireType != Delimited)
        {
            list.Add(Bool());
            return;
        }

        for (int outerEnd = Enter(); !Leave(outerEnd);)
            list.Add(ReadVarint() != 0);
    }

    public void Enums<T>(List<T> list) where T : unmanaged, Enum
    {
        if (_wireType != Delimited)
        {
            int single = Int32();
            // Takes the four bytes of the int as a T, so T must be an enumeration based on int.
            // Numbers without a name are kept.
            list.Add(Unsafe.As<int, T>(ref single));
            return;
        }

        for (int outerEnd = Enter(); !Leave(outerEnd);)
        {
            int value = (int)ReadVarint();
            list.Add(Unsafe.As<int, T>(ref value));
        }
    }

    public void Floats(List<float> list)
    {
        if (_wireType != Delimited)
        {
            list.Add(Float());
            return;
        }

        // A length that is no multiple of four fails in Take: with 6 bytes, one item is read and
        // the second is cut short.
        for (int outerEnd = Enter(); !Leave(outerEnd);)
            list.Add(BinaryPrimitives.ReadSingleLittleEndian(Take(4)));
    }

    public void Doubles(List<double> list)
    {
        if (_wireType != Delimited)
        {
            list.Add(Double());
            return;
        }

        for (int outerEnd = Enter(); !Leave(outerEnd);)
            list.Add(BinaryPrimitives.ReadDoubleLittleEndian(Take(8)));
    }

    /// <summary>Steps over a field that the class does not declare and keeps it with the record.</summary>
    public void Keep(WireRecord record)
        => record.GetExtensionObject(true)!.Append(SkippedBytes());

    /// <summary>Steps over the present field and gives it whole, key included.</summary>
    public ReadOnlySpan<byte> SkippedBytes()
    {
        // Only right before the value has been read, as Skip starts from the position behind the
        // key.
        Skip();
        return _data[_fieldStart.._position];
    }

    /// <summary>Steps to the next item of a packed list, which is read as if it were a field of its own.</summary>
    public bool NextPacked(EMemberKind kind)
    {
        // Packed items have no keys, so the wire type is set from the kind; otherwise Expect would
        // refuse them.
        _wireType = kind switch
        {
            EMemberKind.Float => Fixed32,
            EMemberKind.Double => Fixed64,
            _ => Varint,
        };
        return _position < _end;
    }

    public void Skip()
    {
        // Groups have no length, so their fields are stepped over one by one until each opened
        // group is closed. Counting instead of recursion keeps deep nesting off the stack. A group
        // end with none open falls to the default and fails.
        int openGroups = 0;
        do
        {
            switch (_wireType)
            {
                case Varint: ReadVarint(); break;
                case Fixed64: Take(8); break;
                case Delimited: Take(ReadLength()); break;
                case GroupStart: openGroups++; break;
                case GroupEnd when openGroups > 0: openGroups--; break;
                case Fixed32: Take(4); break;
                default: Fail($"wire type {_wireType}"); break;
            }

            if (openGroups > 0)
                _wireType = (int)(ReadVarint() & 7);
        }
        while (openGroups > 0);
    }

    /// <summary>Narrows the reader to the delimited value that begins here; gives the end to return to.</summary>
    private int Enter()
    {
        Expect(Delimited);
        int length = ReadLength();
        int outerEnd = _end;
        // Cannot overflow, as ReadLength has held the length to what is left.
        _end = _position + length;
        return outerEnd;
    }

    private bool Leave(int outerEnd)
    {
        // Serves as the loop's condition: false while items remain, and at the exact end it
        // restores the outer end and gives true. An empty list thus adds nothing.
        if (_position < _end)
            return false;
        if (_position > _end)
            Fail("a packed value runs past the end of its list");

        _end = outerEnd;
        return true;
    }

    private readonly void Expect(int wireType)
    {
        if (_wireType != wireType)
            Fail($"wire type {_wireType} where {wireType} belongs");
    }

    private int ReadLength()
    {
        ulong length = ReadVarint();
        // Compared as ulong, so a huge length cannot turn negative in the cast below. Max covers a
        // position already past the end, where the difference would become a huge number.
        if (length > (ulong)Math.Max(0, _end - _position))
            Fail("a length that exceeds its record");
        return (int)length;
    }

    private ReadOnlySpan<byte> Take(int count)
    {
        // If the position is past the end, the difference is negative and even a count of 0 fails.
        if (count > _end - _position)
            Fail("a value cut short");
        ReadOnlySpan<byte> taken = _data.Slice(_position, count);
        _position += count;
        return taken;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private ulong ReadVarint()
    {
        int position = _position;
        // Values below 128 take one byte and are read here. The test is against the whole data,
        // not _end, so Next, Leave and Take must catch a step over the end.
        if ((uint)position < (uint)_data.Length && _data[position] < 0x80)
        {
            _position = position + 1;
            return _data[position];
        }

        return ReadLongVarint();
    }

    private ulong ReadLongVarint()
    {
        ulong value = 0;
        // Each byte carries seven bits, lowest first, and its top bit says that more follow: 0x96
        // 0x01 is 22 + (1 << 7) = 150. Ten rounds cover 64 bits; of the tenth byte only the lowest
        // bit fits.
        for (int shift = 0; shift < 70; shift += 7)
        {
            if (_position >= _end)
                Fail("a number cut short");
            byte part = _data[_position++];
            value |= (ulong)(part & 0x7f) << shift;
            if (part < 0x80)
                return value;
        }

        Fail("a number of more than ten bytes");
        return 0;
    }

    /// <summary>
    /// The attribute serves the null analysis alone; the compiler still asks for a return after a
    /// call, as in ReadLongVarint.
    /// </summary>
    [DoesNotReturn]
    private static void Fail(string what) => throw new WireException($"The bytes are no valid record: {what}.");
}
