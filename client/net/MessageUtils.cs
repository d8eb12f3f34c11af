/*
 * Converts 16- and 32-bit numbers to and from bytes, and whole structs to and from byte arrays.
 * The static flag DATA_BIG_ENDIAN picks the byte order for buffers and streams alike, so a change
 * to it affects later calls from everywhere, and writer and reader must agree on it. Stream
 * methods go through a small stack buffer and the matching buffer method. readInt32FromNetwork
 * ignores the flag and reverses what BinaryReader read as little-endian. The struct methods ignore
 * it too and follow the marshalled layout of the type.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Client.Net;

/// <summary>Numbers in byte buffers and streams, in the byte order of the protocol.</summary>
public static class MessageUtils
{
    /// <summary>Whether the most significant byte comes first. The game's protocol has it last.</summary>
    public static bool DATA_BIG_ENDIAN;

    /// <summary>
    /// Like the other buffer writers, returns the offset just behind the written bytes, so calls
    /// can be chained: a byte at 0 returns 1, and an int written there returns 5.
    /// </summary>
    public static int writeByteToBuffer(Span<byte> buf, byte value, int offset)
    {
        buf[offset] = value;
        return offset + 1;
    }

    /// <summary>
    /// The cast keeps the bits: -2 becomes 0xFFFE and is written as FE FF when the low byte comes
    /// first.
    /// </summary>
    public static int writeShortToBuffer(Span<byte> buf, short value, int offset) => writeUshortToBuffer(buf, (ushort)value, offset);

    public static int writeUshortToBuffer(Span<byte> buf, ushort value, int offset)
    {
        // The slice starts at the offset, and either writer throws if fewer than two bytes are
        // left there.
        if (DATA_BIG_ENDIAN)
            BinaryPrimitives.WriteUInt16BigEndian(buf[offset..], value);
        else
            BinaryPrimitives.WriteUInt16LittleEndian(buf[offset..], value);
        return offset + 2;
    }

    public static int writeIntToBuffer(Span<byte> buf, int value, int offset) => writeUintToBuffer(buf, (uint)value, offset);

    public static int writeUintToBuffer(Span<byte> buf, uint value, int offset)
    {
        if (DATA_BIG_ENDIAN)
            BinaryPrimitives.WriteUInt32BigEndian(buf[offset..], value);
        else
            BinaryPrimitives.WriteUInt32LittleEndian(buf[offset..], value);
        return offset + 4;
    }

    public static void writeShortToStream(Stream stream, short value)
    {
        Span<byte> bytes = stackalloc byte[2];
        writeShortToBuffer(bytes, value, 0);
        stream.Write(bytes);
    }

    public static void writeIntToStream(Stream stream, int value) => writeUintToStream(stream, (uint)value);

    public static void writeUintToStream(Stream stream, uint value)
    {
        Span<byte> bytes = stackalloc byte[4];
        writeUintToBuffer(bytes, value, 0);
        stream.Write(bytes);
    }

    public static short readShortFromBuffer(ReadOnlySpan<byte> buf, int offset)
        => DATA_BIG_ENDIAN ? BinaryPrimitives.ReadInt16BigEndian(buf[offset..]) : BinaryPrimitives.ReadInt16LittleEndian(buf[offset..]);

    public static int readInt32FromBuffer(ReadOnlySpan<byte> buf, int offset) => (int)readUint32FromBuffer(buf, offset);

    public static uint readUint32FromBuffer(ReadOnlySpan<byte> buf, int offset)
        => DATA_BIG_ENDIAN ? BinaryPrimitives.ReadUInt32BigEndian(buf[offset..]) : BinaryPrimitives.ReadUInt32LittleEndian(buf[offset..]);

    public static short readShortFromStream(Stream stream)
    {
        Span<byte> bytes = stackalloc byte[2];
        // A stream may deliver fewer bytes than asked for. ReadExactly goes on until both are
        // there and throws if the stream ends before.
        stream.ReadExactly(bytes);
        return readShortFromBuffer(bytes, 0);
    }

    public static int readInt32FromStream(Stream stream) => (int)readUint32FromStream(stream);

    public static uint readUint32FromStream(Stream stream)
    {
        Span<byte> bytes = stackalloc byte[4];
        stream.ReadExactly(bytes);
        return readUint32FromBuffer(bytes, 0);
    }

    /// <summary>A number whose most significant byte comes first, whatever the protocol's order.</summary>
    public static int readInt32FromNetwork(BinaryReader reader) => BinaryPrimitives.ReverseEndianness(reader.ReadInt32());

    /// <summary>Null when there are fewer bytes than asked for.</summary>
    public static object? BytesToStuct(byte[] bytes, Type type, int size)
    {
        // Both checks keep the marshaller inside the array: for a struct of 8 bytes, size 6 gives
        // null, and size 12 needs an array of at least 12.
        if (size > bytes.Length || size < Marshal.SizeOf(type))
            return null;
        // The garbage collector could move the array while its address is in use. The finally
        // block frees the handle, or the array would stay pinned.
        var pinned = GCHandle.Alloc(bytes, GCHandleType.Pinned);
        try
        {
            return Marshal.PtrToStructure(pinned.AddrOfPinnedObject(), type);
        }
        finally
        {
            pinned.Free();
        }
    }

    public static byte[] StructToBytes(object obj, int size)
    {
        // Has room for the whole struct even when size is smaller, since StructureToPtr writes all
        // of it. With a struct of 8 bytes, size 6 returns the first 6, and size 12 returns 4 zeros
        // at the end.
        byte[] bytes = new byte[Math.Max(size, Marshal.SizeOf(obj))];
        var pinned = GCHandle.Alloc(bytes, GCHandleType.Pinned);
        try
        {
            Marshal.StructureToPtr(obj, pinned.AddrOfPinnedObject(), false);
        }
        finally
        {
            pinned.Free();
        }
        return bytes.Length == size ? bytes : bytes[..size];
    }
}
