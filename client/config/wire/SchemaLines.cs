/*
 * Parses the line format of the schema files. Schema.Read finds the head lines and has ParseHead
 * split them at once, while the indented lines below wait until SchemaClass or SchemaEnum first
 * needs them. Then Body yields those lines, and ParseMember or ParseValue takes each apart word by
 * word. The types of members are looked up in the owner's Schema only at that point, so a class
 * can use types that are declared after it.
 */
namespace Client.Config;

/// <summary>Takes the lines of a schema file apart.</summary>
internal static class SchemaLines
{
    /// <summary>The indented lines from a position on: the members of the class or the values of the enumeration before it.</summary>
    public static IEnumerable<string> Body(string text, int start)
    {
        // The first line without a leading space ends the body, be it blank or the next head.
        // After a last line without a line break, start lies past the text, so the length is
        // tested first.
        while (start < text.Length && text[start] == ' ')
        {
            int end = EndOfLine(text, start);
            yield return text[start..end];
            start = end + 1;
        }
    }

    public static int EndOfLine(string text, int start) => text.IndexOf('\n', start) is var end and >= 0 ? end : text.Length;

    /// <summary>NAME [ATTRIBUTE]..., behind the word that opens a class or an enumeration.</summary>
    public static (string Name, SchemaAttributes Attributes) ParseHead(string line)
    {
        int start = line.IndexOf(' ') + 1;
        int end = line.IndexOf(' ', start);
        // "class Item [xml=item]" gives the name Item and the attributes " [xml=item]"; without a
        // second space the attributes are empty.
        return end < 0 ? (line[start..], default) : (line[start..end], new SchemaAttributes(line[end..]));
    }

    /// <summary>NUMBER NAME TYPE = DEFAULT [ATTRIBUTE]... // remark</summary>
    public static SchemaMember ParseMember(string line, SchemaClass owner)
    {
        // The remark is cut off first so that its words are not parsed, and the two spaces of the
        // indent are skipped. "  3 pos float[] [vector] // place" gives number 3, name pos, a list
        // of float, the attribute [vector] and the remark "place".
        int remark = line.IndexOf(" // ", StringComparison.Ordinal);
        ReadOnlySpan<char> rest = remark < 0 ? line.AsSpan(2) : line.AsSpan(2, remark - 2).TrimEnd();
        int number = int.Parse(Word(ref rest));
        string name = Word(ref rest).ToString();
        ReadOnlySpan<char> type = Word(ref rest);
        bool isList = type.EndsWith("[]");

        string? absent = null;
        if (rest.StartsWith("= \""))
        {
            // A quoted default may hold spaces, so it runs to the closing quote instead of the
            // next space. The 3 counts the characters before the text: in = "a b" the closing
            // quote is at 3 + 3 = 6.
            int end = rest[3..].IndexOf('"') + 3;
            absent = rest[3..end].ToString();
            rest = rest[(end + 1)..].TrimStart();
        }
        else if (rest.StartsWith("= "))
        {
            rest = rest[2..];
            absent = Word(ref rest).ToString();
        }

        string typeName = (isList ? type[..^2] : type).ToString();
        (EMemberKind kind, SchemaClass? recordClass, SchemaEnum? enumeration) = ResolveType(typeName, owner);
        return new SchemaMember
        {
            Number = number,
            Name = name,
            TypeName = typeName,
            Kind = kind,
            Class = recordClass,
            Enum = enumeration,
            IsList = isList,
            Default = absent,
            Attributes = rest.IsEmpty ? default : new SchemaAttributes(rest.ToString()),
            Remark = remark < 0 ? null : line[(remark + 4)..],
        };
    }

    /// <summary>NAME = NUMBER</summary>
    public static (string Name, int Number) ParseValue(string line)
    {
        // "  Red = 4" has the separator at 5, so the name is [2..5] and the number starts at 8.
        // What follows the number's word is ignored.
        int equals = line.IndexOf(" = ", StringComparison.Ordinal);
        ReadOnlySpan<char> number = line.AsSpan(equals + 3);
        return (line[2..equals], int.Parse(Word(ref number)));
    }

    /// <summary>
    /// The built-in names win over declared types, and classes over enumerations. A class is only
    /// looked up, without reading its members, so a record can contain its own kind.
    /// </summary>
    private static (EMemberKind Kind, SchemaClass? Class, SchemaEnum? Enum) ResolveType(string name, SchemaClass owner)
    {
        EMemberKind? scalar = name switch
        {
            "int32" => EMemberKind.Int32,
            "int64" => EMemberKind.Int64,
            "uint32" => EMemberKind.UInt32,
            "float" => EMemberKind.Float,
            "double" => EMemberKind.Double,
            "bool" => EMemberKind.Bool,
            "string" => EMemberKind.String,
            "bytes" => EMemberKind.Bytes,
            _ => null,
        };
        if (scalar is not null)
            return (scalar.Value, null, null);
        if (owner.Schema.FindClass(name, owner.Namespace) is { } recordClass)
            return (EMemberKind.Record, recordClass, null);
        if (owner.Schema.FindEnum(name, owner.Namespace) is { } enumeration)
            return (EMemberKind.Enum, null, enumeration);
        throw new FormatException($"{owner.Name} uses a type {name} that does not exist.");
    }

    private static ReadOnlySpan<char> Word(ref ReadOnlySpan<char> rest)
    {
        // Takes the word up to the next space and moves rest to the start of the following one.
        // After the last word rest is empty.
        int end = rest.IndexOf(' ');
        ReadOnlySpan<char> word = end < 0 ? rest : rest[..end];
        rest = end < 0 ? default : rest[(end + 1)..].TrimStart();
        return word;
    }
}
