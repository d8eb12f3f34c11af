using System.Text;
using Engine.Scripting;

namespace Client.Script;

/// <summary>One member of a record class as script tables hold it.</summary>
internal sealed class MemberCodec(SchemaMember schema, KeptValue name)
{
    private readonly object? m_Default = RecordCodec.Default(schema);
    private readonly byte[] m_DefaultText = schema.Kind == EMemberKind.String ? Encoding.UTF8.GetBytes(schema.Default ?? "") : [];
    private RecordCodec? m_Record;

    public int Number { get; } = schema.Number;

    public EMemberKind Kind { get; } = schema.Kind;

    public bool IsList { get; } = schema.IsList;

    public KeptValue Name { get; } = name;

    public bool CanBePacked => Kind is not (EMemberKind.String or EMemberKind.Bytes or EMemberKind.Record);

    /// <summary>The codec of the record that the member holds, made when first met.</summary>
    public RecordCodec Record => m_Record ??= ScriptRecords.CodecOf(schema.Class!);

    /// <summary>Whether the value on top of the stack is what an absent member reads as.</summary>
    public bool IsDefault(ScriptStack stack) => m_Default switch
    {
        null => false,
        string => stack.ReadSpan().SequenceEqual(m_DefaultText),
        bool on => stack.Read<bool>() == on,
        long number => stack.Read<long>() == number,
        double number => stack.Read<double>() == number,
        _ => false,
    };

    public override string ToString() => schema.Name;
}
