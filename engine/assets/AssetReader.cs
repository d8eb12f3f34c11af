/*
 * Decodes the bytes of one asset from front to back. Every read goes through Take, which checks
 * the length and moves the one cursor, so calls must follow the order in which AssetWriter wrote
 * the values; nothing but a DataValue carries a mark of its type. Names and addresses are stored
 * once and repeated as numbers into tables that grow during reading, so skipping one would shift
 * the later numbers.
 */
using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine.Assets;

/// <summary>
/// Reads the data of an asset. Every count is checked against the number of remaining bytes. So damaged data causes a
/// <see cref="BrokenDataException"/> and never the allocation of a huge array.
/// </summary>
public sealed class AssetReader
{
    private const int DeepestNesting = 64;

    private readonly ReadOnlyMemory<byte> _data;
    private readonly List<string> _names = [];
    private readonly List<AssetAddress> _addresses = [];
    /// <summary>
    /// Null when the asset is decoded in AssetKind.Prepare, possibly on a background thread; Build
    /// passes the links on the main thread.
    /// </summary>
    private readonly AssetLinks? _links;
    private int _at;
    private int _depth;

    internal AssetReader(ReadOnlyMemory<byte> data, AssetLinks? links = null)
    {
        _data = data;
        _links = links;
    }

    public int BytesLeft => _data.Length - _at;

    private ReadOnlySpan<byte> Take(int count)
    {
        // As uint, a negative count becomes huge, so one comparison rejects it too.
        if ((uint)count > (uint)BytesLeft)
            throw new BrokenDataException($"{count} bytes are wanted where {BytesLeft} are left");
        var taken = _data.Span.Slice(_at, count);
        _at += count;
        return taken;
    }

    public bool ReadBool() => ReadByte() != 0;

    public byte ReadByte() => Take(1)[0];

    /// <summary>
    /// Seven bits per byte, lowest first; a byte below 0x80 is the last. The lowest bit of the
    /// result holds the sign, so small negative numbers stay short. The bytes D8 04 give 88 + 4 *
    /// 128 = 600, thus 300; a single 05 gives 2 ^ -1 = -3.
    /// </summary>
    public long ReadLong()
    {
        ulong value = 0;
        for (int shift = 0; shift < 64; shift += 7)
        {
            byte part = ReadByte();
            value |= (ulong)(part & 0x7f) << shift;
            if (part < 0x80)
                return (long)(value >> 1) ^ -(long)(value & 1);
        }
        throw new BrokenDataException("a number has no end");
    }

    public int ReadInt()
    {
        long value = ReadLong();
        return value == (int)value ? (int)value : throw new BrokenDataException($"{value} is no 32-bit number");
    }

    /// <summary>Reads a count and checks that this many elements, of at least the given size, can follow.</summary>
    public int ReadCount(int bytesEach = 1)
    {
        int count = ReadInt();
        // Multiplied as long, because an int product could overflow and pass the check.
        if (count < 0 || (long)count * bytesEach > BytesLeft)
            throw new BrokenDataException($"a count of {count} can't be true with {BytesLeft} bytes left");
        return count;
    }

    public float ReadFloat() => BinaryPrimitives.ReadSingleLittleEndian(Take(4));

    public double ReadDouble() => BinaryPrimitives.ReadDoubleLittleEndian(Take(8));

    /// <summary>
    /// The count is in UTF-8 bytes, not characters.
    /// </summary>
    public string ReadText() => Encoding.UTF8.GetString(Take(ReadCount()));

    /// <summary>
    /// Zero announces a new text, which joins the table; n above zero means entry n - 1. The names
    /// a, b, a are stored as 0 a, 0 b, 1.
    /// </summary>
    public string ReadName()
    {
        int known = ReadInt();
        if (known == 0)
        {
            _names.Add(ReadText());
            return _names[^1];
        }
        return (uint)(known - 1) < (uint)_names.Count ? _names[known - 1] : throw new BrokenDataException($"there is no name {known}");
    }

    public T[] ReadArray<T>() where T : unmanaged
    {
        int size = Unsafe.SizeOf<T>();
        int count = ReadCount(size);
        // Needs no clearing, since the copy fills all of it. ReadCount has ensured that count *
        // size fits into the remaining bytes.
        var items = GC.AllocateUninitializedArray<T>(count);
        Take(count * size).CopyTo(MemoryMarshal.AsBytes(items.AsSpan()));
        return items;
    }

    /// <summary>Reads data that was written with <see cref="AssetWriter.WriteRaw"/>.</summary>
    public void ReadRaw<T>(Span<T> into) where T : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes(into);
        Take(bytes.Length).CopyTo(bytes);
    }

    /// <summary>Returns a part of the data without copying it.</summary>
    internal ReadOnlyMemory<byte> ReadMemory(int count)
    {
        int from = _at;
        // Checks the range and moves the cursor; the result shares its memory with the asset's
        // data.
        Take(count);
        return _data.Slice(from, count);
    }

    /// <summary>Reads a single struct, such as a vector.</summary>
    public T Read<T>() where T : unmanaged => MemoryMarshal.Read<T>(Take(Unsafe.SizeOf<T>()));

    /// <summary>Returns the referenced asset. When it is missing, an error is logged and the result is null.</summary>
    public T? ReadReference<T>() where T : EngineObject
    {
        if (ReadAddress() is not { } address)
            return null;
        if (_links == null)
            throw new InvalidOperationException("Only kinds that need the main thread can read references");
        // The asset may still be incomplete here, because AssetSlot.Reach returns it after its
        // first loading step.
        return (T?)_links.FindAsset(address, typeof(T));
    }

    /// <summary>
    /// Zero is no reference, 1 a new address, and n from 2 on means entry n - 2. An empty bundle
    /// name stands for the bundle being read.
    /// </summary>
    public AssetAddress? ReadAddress()
    {
        int known = ReadInt();
        if (known == 0)
            return null;
        if (known == 1)
        {
            _addresses.Add(new AssetAddress(ReadName(), ReadName(), ReadName()));
            return _addresses[^1];
        }
        return (uint)(known - 2) < (uint)_addresses.Count ? _addresses[known - 2] : throw new BrokenDataException($"there is no address {known}");
    }

    public DataValue ReadValue()
    {
        var kind = (DataKind)ReadByte();
        return kind switch
        {
            DataKind.None => default,
            DataKind.Bool => DataValue.Of(ReadBool()),
            DataKind.Int => DataValue.Of(ReadLong()),
            DataKind.Float => DataValue.Of(ReadDouble()),
            DataKind.Text => DataValue.Of(ReadText()),
            DataKind.Numbers => DataValue.Of(ReadArray<float>()),
            DataKind.Curve => DataValue.Of(ReadCurve()),
            DataKind.List => DataValue.Of(ReadList()),
            DataKind.Record => DataValue.Of(ReadRecord()),
            DataKind.Asset => DataValue.Of(ReadAddress()),
            DataKind.Object => DataValue.OfObject(ReadInt()),
            DataKind.Component => DataValue.OfComponent(ReadInt(), ReadInt()),
            _ => throw new BrokenDataException($"there is no kind of value {(int)kind}"),
        };
    }

    private DataValue[] ReadList()
    {
        Deeper();
        var items = new DataValue[ReadCount()];
        for (int i = 0; i < items.Length; i++)
            items[i] = ReadValue();
        _depth--;
        return items;
    }

    public DataRecord ReadRecord()
    {
        Deeper();
        var record = new DataRecord { ClassName = ReadName() };
        // A field takes at least two bytes: one for its name and one for the kind of its value.
        for (int left = ReadCount(2); left > 0; left--)
            record.Add(ReadName(), ReadValue());
        _depth--;
        return record;
    }

    /// <summary>
    /// Lists and records share this counter. The 65th level throws, because a stack overflow from
    /// endless recursion couldn't be caught.
    /// </summary>
    private void Deeper()
    {
        if (++_depth > DeepestNesting)
            throw new BrokenDataException("values are nested too deeply");
    }

    public CallArgument ReadArgument()
        => CallArgumentField.Fit(ReadValue()) ?? throw new BrokenDataException("a call has an argument of no known kind");

    public Curve ReadCurve()
    {
        // Read before the curve is created, since an object initializer would run only after the
        // keys were read.
        var wrap = (CurveWrap)ReadByte();
        return new Curve(ReadArray<CurveKey>()) { Wrap = wrap };
    }
}
