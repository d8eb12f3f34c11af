using System.Diagnostics.CodeAnalysis;

namespace Client.Config;

/// <summary>What a record class consists of. Members stand in the order of their declaration.</summary>
public sealed class SchemaClass
{
    private readonly Dictionary<string, SchemaMember> _byName = [];
    private readonly Dictionary<int, SchemaMember> _byNumber = [];
    private Dictionary<string, SchemaMember>? _byXmlName;

    public required string Namespace { get; init; }
    public required string Name { get; init; }
    public required string Family { get; init; }
    public SchemaAttributes Attributes { get; init; }
    public List<SchemaMember> Members { get; } = [];

    public string FullName => $"{Namespace}.{Name}";

    /// <summary>The name of the element that holds the record when it is a whole XML document.</summary>
    public string XmlName => Attributes["xml"] ?? Name;

    public bool KeepsUnknownFields => !Attributes.Has("keeps-unknown-fields");

    public bool TryFind(string name, [MaybeNullWhen(false)] out SchemaMember member) => _byName.TryGetValue(name, out member);

    public SchemaMember? Find(int number) => _byNumber.GetValueOrDefault(number);

    /// <summary>Finds a member by the name that it has in XML.</summary>
    public SchemaMember? FindXml(string name)
    {
        _byXmlName ??= Members.ToDictionary(member => member.XmlName);
        return _byXmlName.GetValueOrDefault(name);
    }

    public override string ToString() => FullName;

    internal void Add(SchemaMember member)
    {
        Members.Add(member);
        _byName.Add(member.Name, member);
        _byNumber.Add(member.Number, member);
    }
}
