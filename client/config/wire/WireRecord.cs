namespace Client.Config;

/// <summary>
/// Base of every configuration record and every message. The generated classes below it read and write
/// themselves, so that no class costs more on its first use than on any later one.
/// </summary>
public abstract class WireRecord
{
    [ThreadStatic] private static WireWriter? t_writer;

    private UnknownFields? _unknownFields;

    /// <summary>Reads fields until the reader's present end. What is not met keeps its value.</summary>
    public abstract void Read(ref WireReader reader);

    public abstract void Write(WireWriter writer);

    /// <summary>The undeclared fields; null while there are none, unless they are to be created.</summary>
    public UnknownFields? GetExtensionObject(bool createIfMissing)
        => createIfMissing ? _unknownFields ??= new UnknownFields() : _unknownFields;

    public byte[] Encode()
    {
        WireWriter writer = t_writer ??= new WireWriter();
        writer.Clear();
        Write(writer);
        return writer.Written.ToArray();
    }

    /// <exception cref="WireException">The bytes are no record of this class.</exception>
    public static T Decode<T>(ReadOnlySpan<byte> bytes) where T : WireRecord, new() => Fill(new T(), bytes);

    /// <exception cref="WireException">The bytes are no record of this class.</exception>
    public static WireRecord Decode(Type recordClass, ReadOnlySpan<byte> bytes)
        => Fill((WireRecord)Activator.CreateInstance(recordClass)!, bytes);

    private static T Fill<T>(T record, ReadOnlySpan<byte> bytes) where T : WireRecord
    {
        var reader = new WireReader(bytes);
        record.Read(ref reader);
        return record;
    }
}
