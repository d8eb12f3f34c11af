using System.Text;
using Engine.Scripting;

namespace Client.Script;

/// <summary>Describes how one field of a record class is stored in a script table.</summary>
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

    /// <summary>The codec of the nested record. It is looked up on first use.</summary>
    public RecordCodec Record => m_Record ??= ScriptRecords.CodecOf(schema.Class!);

    /// <summary>True when the value on top of the stack is the field's default value.</summary>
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
