using System.Globalization;
using System.Text;
using System.Text.Unicode;

namespace Client.Config;

/// <summary>One value of a record: its text, or its node where the value is a record itself.</summary>
public readonly record struct RecordValue(SchemaMember Member, string Text, RecordNode? Node);

/// <summary>A record read by its schema alone, with every value as text: for printers and for writing other formats.</summary>
public sealed class RecordNode
{
    private RecordNode(SchemaClass schema) => Class = schema;

    public SchemaClass Class { get; }

    /// <summary>The values in the order of the payload, each item of a list for itself.</summary>
    public List<RecordValue> Values { get; } = [];

    /// <summary>The values that the class does not declare, as far as their form on the wire tells what they are.</summary>
    public List<RecordValue> Unknown { get; } = [];

    /// <exception cref="WireException">The payload is no record of the class.</exception>
    public static RecordNode Read(SchemaClass schema, ReadOnlySpan<byte> payload)
    {
        var node = new RecordNode(schema);
        var reader = new WireReader(payload);
        while (reader.Next(out int number))
            node.ReadValue(ref reader, number);
        return node;
    }

    public static RecordNode Of(WireRecord record) => Read(Schema.Shared.ClassOf(record.GetType()), record.Encode());

    private void ReadValue(ref WireReader reader, int number)
    {
        if (Class.Find(number) is not { } member)
            AddUnknown(ref reader, number);
        else if (member.Class is { } nested)
            Values.Add(new RecordValue(member, "", Read(nested, reader.Span())));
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
        (EMemberKind kind, string text) = reader.WireType switch
        {
            WireReader.Varint => (EMemberKind.Int64, reader.Int64().ToString(CultureInfo.InvariantCulture)),
            WireReader.Fixed32 => (EMemberKind.Float, reader.Float().ToString(CultureInfo.InvariantCulture)),
            WireReader.Fixed64 => (EMemberKind.Double, reader.Double().ToString(CultureInfo.InvariantCulture)),
            WireReader.Delimited => TextOrBytes(reader.Span()),
            _ => (EMemberKind.Bytes, Convert.ToBase64String(reader.SkippedBytes())),
        };
        var member = new SchemaMember { Number = number, Name = $"field_{number}", TypeName = "unknown", IsList = false, Kind = kind };
        Unknown.Add(new RecordValue(member, text, null));
    }

    private static (EMemberKind Kind, string Text) TextOrBytes(ReadOnlySpan<byte> bytes)
        => bytes.ContainsAnyInRange((byte)0, (byte)31) || !Utf8.IsValid(bytes)
            ? (EMemberKind.Bytes, Convert.ToBase64String(bytes))
            : (EMemberKind.String, Encoding.UTF8.GetString(bytes));
}
