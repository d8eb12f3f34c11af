namespace Client.Config;

/// <summary>One value of a record as text, or the record that it is.</summary>
public readonly record struct RecordValue(SchemaMember Member, string Text, RecordNode? Node);

/// <summary>A record read by its schema alone, with every value as text: for printers and for writing other formats.</summary>
public sealed class RecordNode
{
    private readonly int _depth;

    private RecordNode(SchemaClass schema, int depth)
    {
        if (depth > WireReader.DeepestNesting)
            throw new WireException("Records nested too deep.");
        Class = schema;
        _depth = depth;
    }

    public SchemaClass Class { get; }

    /// <summary>The values in the order of the payload, each item of a list for itself.</summary>
    public List<RecordValue> Values { get; } = [];

    /// <exception cref="WireException">The payload is no record of the class.</exception>
    public static RecordNode Read(SchemaClass schema, ReadOnlySpan<byte> payload) => Read(schema, payload, 0);

    public static RecordNode Of(WireRecord record) => Read(Schema.Shared.ClassOf(record.GetType()), record.Encode());

    private static RecordNode Read(SchemaClass schema, ReadOnlySpan<byte> payload, int depth)
    {
        var node = new RecordNode(schema, depth);
        var reader = new WireReader(payload);
        while (reader.Next(out int number))
            node.ReadValue(ref reader, number);
        return node;
    }

    private void ReadValue(ref WireReader reader, int number)
    {
        if (Class.Find(number) is not { } member)
            AddUnknown(ref reader, number);
        else if (member.Class is { } nested)
            Values.Add(new RecordValue(member, "", Read(nested, reader.Span(), _depth + 1)));
        else if (member.IsList && reader.WireType == WireReader.Delimited && member.Kind is not (EMemberKind.String or EMemberKind.Bytes))
            AddPacked(reader.Span(), member);
        else
            Values.Add(new RecordValue(member, MemberText.Read(ref reader, member), null));
    }

    private void AddPacked(ReadOnlySpan<byte> items, SchemaMember member)
    {
        var reader = new WireReader(items);
        while (reader.NextPacked(member.Kind))
            Values.Add(new RecordValue(member, MemberText.Read(ref reader, member), null));
    }

    private void AddUnknown(ref WireReader reader, int number)
    {
        var member = new SchemaMember { Number = number, Name = $"field_{number}", TypeName = "bytes", IsList = true };
        Values.Add(new RecordValue(member, Convert.ToHexStringLower(reader.SkippedBytes()), null));
    }
}
