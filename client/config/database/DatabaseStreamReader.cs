using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Text;

namespace Client.Config;

/// <summary>Reads the little-endian numbers and the names of a database file. Main thread only: all reads share one buffer.</summary>
public static class DatabaseStreamReader
{
    private const int LongestName = 1024;

    private static readonly byte[] readBuffer = new byte[4];
    private static readonly byte[] s_NameBuffer = new byte[LongestName];

    public static ushort ReadUShortVal(Stream stream)
    {
        stream.ReadExactly(readBuffer, 0, 2);
        return BinaryPrimitives.ReadUInt16LittleEndian(readBuffer);
    }

    public static int ReadIntVal(Stream stream)
    {
        stream.ReadExactly(readBuffer, 0, 4);
        return BinaryPrimitives.ReadInt32LittleEndian(readBuffer);
    }

    public static uint ReadUIntVal(Stream stream) => (uint)ReadIntVal(stream);

    /// <summary>Reads a name behind its length of two bytes.</summary>
    public static string ReadName(Stream stream) => ReadText(stream, ReadUShortVal(stream));

    /// <summary>Reads a type name behind its length of one byte.</summary>
    public static string ReadTypeName(Stream stream)
    {
        stream.ReadExactly(readBuffer, 0, 1);
        return ReadText(stream, readBuffer[0]);
    }

    /// <summary>Goes to an offset that the file itself gave.</summary>
    public static void Seek(Stream stream, int offset)
    {
        if (offset < 0 || offset >= stream.Length)
            throw new InvalidDataException($"The offset {offset} lies outside the file of {stream.Length} bytes.");
        stream.Position = offset;
    }

    /// <summary>Reads a record's payload behind its length of four bytes.</summary>
    public static byte[] ReadPayload(Stream stream)
    {
        byte[] payload = new byte[CheckedLength(stream, ReadUIntVal(stream))];
        stream.ReadExactly(payload);
        return payload;
    }

    /// <summary>Reads pairs of numbers, such as a sheet's ids and offsets, into two arrays.</summary>
    public static void ReadPairs(Stream stream, uint count, out int[] firsts, out int[] seconds)
    {
        byte[] bytes = new byte[CheckedLength(stream, (long)count * 8)];
        stream.ReadExactly(bytes);

        ReadOnlySpan<int> pairs = MemoryMarshal.Cast<byte, int>(bytes);
        firsts = new int[count];
        seconds = new int[count];
        for (int i = 0; i < firsts.Length; i++)
        {
            firsts[i] = LittleEndian(pairs[2 * i]);
            seconds[i] = LittleEndian(pairs[2 * i + 1]);
        }
    }

    private static int LittleEndian(int value) => BitConverter.IsLittleEndian ? value : BinaryPrimitives.ReverseEndianness(value);

    private static string ReadText(Stream stream, int length)
    {
        if (length > LongestName)
            throw new InvalidDataException($"A name of {length} bytes.");
        stream.ReadExactly(s_NameBuffer, 0, length);
        return Encoding.UTF8.GetString(s_NameBuffer, 0, length);
    }

    private static int CheckedLength(Stream stream, long length)
    {
        if (length > stream.Length - stream.Position)
            throw new InvalidDataException($"A block of {length} bytes runs past the end of the file.");
        return (int)length;
    }
}
