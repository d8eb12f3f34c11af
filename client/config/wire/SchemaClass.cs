using System.Diagnostics.CodeAnalysis;

namespace Client.Config;

/// <summary>What a record class consists of. The members are read when somebody first asks for them.</summary>
public sealed class SchemaClass
{
    private readonly Lazy<Body> _body;

    internal SchemaClass(Schema schema, string text, int bodyStart)
    {
        Schema = schema;
        _body = new Lazy<Body>(() => new Body([.. SchemaLines.Body(text, bodyStart).Select(line => SchemaLines.ParseMember(line, this))]));
    }

    /// <summary>Stands for a record of which nothing is known.</summary>
    public static SchemaClass Undeclared { get; } = new(new Schema(), "", 0) { Namespace = "", Name = "?", Family = "" };

    public required string Namespace { get; init; }
    public required string Name { get; init; }
    public required string Family { get; init; }
    public SchemaAttributes Attributes { get; init; }

    public string FullName => $"{Namespace}.{Name}";

    /// <summary>The name of the element that holds the record when it is a whole XML document.</summary>
    public string XmlName => Attributes["xml"] ?? Name;

    public bool KeepsUnknownFields => !Attributes.Has("keeps-unknown-fields");

    /// <summary>The members in the order of their declaration.</summary>
    public IReadOnlyList<SchemaMember> Members => _body.Value.Members;

    internal Schema Schema { get; }

    public bool TryFind(string name, [MaybeNullWhen(false)] out SchemaMember member) => _body.Value.ByName.TryGetValue(name, out member);

    public SchemaMember? Find(int number) => _body.Value.ByNumber.GetValueOrDefault(number);

    /// <summary>Finds a member by the name that it has in XML.</summary>
    public SchemaMember? FindXml(string name) => _body.Value.ByXmlName.Value.GetValueOrDefault(name);

    public override string ToString() => FullName;

    private sealed class Body(SchemaMember[] members)
    {
        public readonly SchemaMember[] Members = members;
        public readonly Dictionary<string, SchemaMember> ByName = members.ToDictionary(member => member.Name);
        public readonly Dictionary<int, SchemaMember> ByNumber = members.ToDictionary(member => member.Number);
        public readonly Lazy<Dictionary<string, SchemaMember>> ByXmlName = new(() => members.ToDictionary(member => member.XmlName));
    }
}
