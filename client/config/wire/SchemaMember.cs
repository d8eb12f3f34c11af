namespace Client.Config;

/// <summary>The kinds of value a member can hold.</summary>
public enum EMemberKind : byte
{
    Int32,
    Int64,
    UInt32,
    Float,
    Double,
    Bool,
    String,
    Bytes,
    Enum,
    Record,
}

/// <summary>One member of a record class: its field number, its name and what it holds.</summary>
public sealed class SchemaMember
{
    public required int Number { get; init; }
    public required string Name { get; init; }
    public required string TypeName { get; init; }
    public required bool IsList { get; init; }

    /// <summary>The declared default as the schema writes it, without quotes; null where there is none.</summary>
    public string? Default { get; init; }

    public string? Remark { get; init; }
    public SchemaAttributes Attributes { get; init; }

    public required EMemberKind Kind { get; init; }

    /// <summary>The class of a record member.</summary>
    public SchemaClass? Class { get; init; }

    /// <summary>The enumeration of an enumeration member.</summary>
    public SchemaEnum? Enum { get; init; }

    public string XmlName => Attributes["xml"] ?? Name;

    /// <summary>A list of x, y, z that reads as a vector and stands in XML as one text.</summary>
    public bool IsVector => IsList && Attributes.Has("vector");

    /// <summary>A number 0xRRGGBBAA that reads as a colour and stands in XML as a text.</summary>
    public bool IsColour => Attributes.Has("colour");
}
