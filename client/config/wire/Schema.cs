using System.Text;

namespace Client.Config;

/// <summary>
/// Every record class, message class and enumeration with its members, read from the schema files that the classes
/// are generated from. Serves whatever handles records without knowing their class: scripts, printers, XML and JSON.
/// </summary>
public sealed class Schema
{
    public const string RecordNamespace = "Solen.Common.Config";
    public const string MessageNamespace = "PBProto";

    public const string DocumentNamespace = "Client.Config";

    /// <summary>The schema files by name, with the namespace of the types in them that name none.</summary>
    public static readonly (string File, string Namespace)[] Files =
    [
        ("records.schema", RecordNamespace),
        ("messages.schema", MessageNamespace),
        ("documents.schema", DocumentNamespace),
    ];

    private static readonly Lazy<Schema> s_shared = new(ReadShared);

    private readonly Dictionary<string, SchemaClass> _classes = [];
    private readonly Dictionary<string, SchemaEnum> _enums = [];

    /// <summary>The schema of this build. The first read takes some milliseconds, so that start-up asks for it on a worker.</summary>
    public static Schema Shared => s_shared.Value;

    public IReadOnlyCollection<SchemaClass> Classes => _classes.Values;

    public IReadOnlyCollection<SchemaEnum> Enums => _enums.Values;

    /// <summary>Finds a class by its full name, or by its bare name among records first and messages second.</summary>
    public SchemaClass? FindClass(string name) => Find(_classes, RecordNamespace, name);

    /// <summary>The schema of a generated class.</summary>
    public SchemaClass ClassOf(Type recordClass)
        => FindClass(recordClass.FullName!) ?? throw new ArgumentException($"{recordClass} is in no schema file.");

    public SchemaEnum? FindEnum(string name) => Find(_enums, RecordNamespace, name);

    /// <summary>Adds the classes of a schema file. <see cref="Link"/> follows after the last one.</summary>
    public void Read(TextReader text, string defaultNamespace)
    {
        string family = "";
        SchemaClass? openClass = null;
        SchemaEnum? openEnum = null;

        while (text.ReadLine() is { } line)
        {
            if (line.Length == 0 || line.StartsWith("//"))
                continue;

            if (line.StartsWith("## "))
                family = line[3..];
            else if (line.StartsWith("class "))
                (openClass, openEnum) = (OpenClass(line, family, defaultNamespace), null);
            else if (line.StartsWith("enum "))
                (openClass, openEnum) = (null, OpenEnum(line, family, defaultNamespace));
            else if (openClass is not null)
                openClass.Add(ParseMember(line));
            else
                ParseValue(line, openEnum ?? throw new FormatException($"A line outside of every class: {line}"));
        }
    }

    /// <summary>Ties every member to the class or enumeration that its type names.</summary>
    public void Link()
    {
        foreach (SchemaClass owner in _classes.Values)
        {
            foreach (SchemaMember member in owner.Members)
            {
                member.Kind = KindOf(member.TypeName);
                if (member.Kind != EMemberKind.Enum)
                    continue;

                member.Class = Find(_classes, owner.Namespace, member.TypeName);
                member.Enum = member.Class is null ? Find(_enums, owner.Namespace, member.TypeName) : null;
                if (member.Class is not null)
                    member.Kind = EMemberKind.Record;
                else if (member.Enum is null)
                    throw new FormatException($"{owner.Name}.{member.Name}: no type {member.TypeName}");
            }
        }
    }

    private static Schema ReadShared()
    {
        var schema = new Schema();
        foreach ((string file, string ns) in Files)
        {
            using Stream stream = typeof(Schema).Assembly.GetManifestResourceStream(file)!;
            schema.Read(new StreamReader(stream, Encoding.UTF8), ns);
        }

        schema.Link();
        return schema;
    }

    private static T? Find<T>(Dictionary<string, T> types, string ownNamespace, string name) where T : class
    {
        if (name.Contains('.'))
            return types.GetValueOrDefault(name);
        return types.GetValueOrDefault($"{ownNamespace}.{name}")
            ?? types.GetValueOrDefault($"{RecordNamespace}.{name}")
            ?? types.GetValueOrDefault($"{MessageNamespace}.{name}")
            ?? types.GetValueOrDefault($"{DocumentNamespace}.{name}");
    }

    private static EMemberKind KindOf(string type) => type switch
    {
        "int32" => EMemberKind.Int32,
        "int64" => EMemberKind.Int64,
        "uint32" => EMemberKind.UInt32,
        "float" => EMemberKind.Float,
        "double" => EMemberKind.Double,
        "bool" => EMemberKind.Bool,
        "string" => EMemberKind.String,
        "bytes" => EMemberKind.Bytes,
        _ => EMemberKind.Enum,
    };

    private SchemaClass OpenClass(string line, string family, string defaultNamespace)
    {
        (string name, SchemaAttributes attributes) = ParseHead(line, "class ".Length);
        var opened = new SchemaClass
        {
            Name = name, Family = family, Namespace = attributes["namespace"] ?? defaultNamespace, Attributes = attributes,
        };
        _classes.Add(opened.FullName, opened);
        return opened;
    }

    private SchemaEnum OpenEnum(string line, string family, string defaultNamespace)
    {
        (string name, SchemaAttributes attributes) = ParseHead(line, "enum ".Length);
        var opened = new SchemaEnum
        {
            Name = name, Family = family, Namespace = attributes["namespace"] ?? defaultNamespace, Inside = attributes["inside"],
        };
        _enums.Add($"{opened.Namespace}.{name}", opened);
        return opened;
    }

    private static (string Name, SchemaAttributes Attributes) ParseHead(string line, int start)
    {
        int end = line.IndexOf(' ', start);
        return end < 0 ? (line[start..], default) : (line[start..end], new SchemaAttributes(line[end..]));
    }

    /// <summary>NUMBER NAME TYPE = DEFAULT [ATTRIBUTE]... // remark</summary>
    private static SchemaMember ParseMember(string line)
    {
        int remark = line.IndexOf(" // ", StringComparison.Ordinal);
        ReadOnlySpan<char> rest = remark < 0 ? line.AsSpan(2) : line.AsSpan(2, remark - 2).TrimEnd();
        int number = int.Parse(Word(ref rest));
        string name = Word(ref rest).ToString();
        ReadOnlySpan<char> type = Word(ref rest);
        bool isList = type.EndsWith("[]");

        string? absent = null;
        if (rest.StartsWith("= \""))
        {
            int end = rest[3..].IndexOf('"') + 3;
            absent = rest[3..end].ToString();
            rest = rest[(end + 1)..].TrimStart();
        }
        else if (rest.StartsWith("= "))
        {
            rest = rest[2..];
            absent = Word(ref rest).ToString();
        }

        return new SchemaMember
        {
            Number = number,
            Name = name,
            TypeName = (isList ? type[..^2] : type).ToString(),
            IsList = isList,
            Default = absent,
            Attributes = rest.IsEmpty ? default : new SchemaAttributes(rest.ToString()),
            Remark = remark < 0 ? null : line[(remark + 4)..],
        };
    }

    private static void ParseValue(string line, SchemaEnum owner)
    {
        int equals = line.IndexOf(" = ", StringComparison.Ordinal);
        ReadOnlySpan<char> number = line.AsSpan(equals + 3);
        int end = number.IndexOf(' ');
        owner.Add(line[2..equals], int.Parse(end < 0 ? number : number[..end]));
    }

    private static ReadOnlySpan<char> Word(ref ReadOnlySpan<char> rest)
    {
        int end = rest.IndexOf(' ');
        ReadOnlySpan<char> word = end < 0 ? rest : rest[..end];
        rest = end < 0 ? default : rest[(end + 1)..].TrimStart();
        return word;
    }
}
