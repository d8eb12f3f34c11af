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

    /// <summary>The schema of this build.</summary>
    public static Schema Shared => s_shared.Value;

    public IReadOnlyCollection<SchemaClass> Classes => _classes.Values;

    public IReadOnlyCollection<SchemaEnum> Enums => _enums.Values;

    /// <summary>Finds a class by its full name, or by its bare name among records first and messages second.</summary>
    public SchemaClass? FindClass(string name) => Find(_classes, RecordNamespace, name);

    public SchemaEnum? FindEnum(string name) => Find(_enums, RecordNamespace, name);

    /// <summary>The schema of a generated class.</summary>
    public SchemaClass ClassOf(Type recordClass)
        => _classes.GetValueOrDefault(recordClass.FullName!) ?? throw new ArgumentException($"{recordClass} is in no schema file.");

    /// <summary>Adds the types of a schema file. Only their heads are looked at; the rest is read when it is needed.</summary>
    public void Read(string text, string defaultNamespace)
    {
        string family = "";
        for (int start = 0; start < text.Length;)
        {
            int end = SchemaLines.EndOfLine(text, start);
            ReadOnlySpan<char> line = text.AsSpan(start, end - start);
            start = end + 1;

            if (line.StartsWith("## "))
                family = line[3..].ToString();
            else if (line.StartsWith("class "))
                AddClass(line.ToString(), family, defaultNamespace, text, start);
            else if (line.StartsWith("enum "))
                AddEnum(line.ToString(), family, defaultNamespace, text, start);
        }
    }

    /// <summary>Finds the type that a name means within a namespace.</summary>
    internal SchemaClass? FindClass(string name, string fromNamespace) => Find(_classes, fromNamespace, name);

    internal SchemaEnum? FindEnum(string name, string fromNamespace) => Find(_enums, fromNamespace, name);

    private static Schema ReadShared()
    {
        var schema = new Schema();
        foreach ((string file, string ns) in Files)
        {
            using var text = new StreamReader(typeof(Schema).Assembly.GetManifestResourceStream(file)!);
            schema.Read(text.ReadToEnd(), ns);
        }

        return schema;
    }

    private static T? Find<T>(Dictionary<string, T> types, string fromNamespace, string name) where T : class
    {
        if (name.Contains('.'))
            return types.GetValueOrDefault(name);
        return types.GetValueOrDefault(FullName(fromNamespace, name))
            ?? types.GetValueOrDefault(FullName(RecordNamespace, name))
            ?? types.GetValueOrDefault(FullName(MessageNamespace, name))
            ?? types.GetValueOrDefault(FullName(DocumentNamespace, name));
    }

    private static string FullName(string ns, string name) => string.Concat(ns, ".", name);

    private void AddClass(string line, string family, string defaultNamespace, string text, int bodyStart)
    {
        (string name, SchemaAttributes attributes) = SchemaLines.ParseHead(line);
        string ns = attributes["namespace"] ?? defaultNamespace;
        _classes.Add(FullName(ns, name), new SchemaClass(this, text, bodyStart) { Name = name, Family = family, Namespace = ns, Attributes = attributes });
    }

    private void AddEnum(string line, string family, string defaultNamespace, string text, int bodyStart)
    {
        (string name, SchemaAttributes attributes) = SchemaLines.ParseHead(line);
        string ns = attributes["namespace"] ?? defaultNamespace;
        _enums.Add(FullName(ns, name), new SchemaEnum(text, bodyStart) { Name = name, Family = family, Namespace = ns, Inside = attributes["inside"] });
    }
}
