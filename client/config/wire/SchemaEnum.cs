namespace Client.Config;

/// <summary>The named numbers of an enumeration. They are read when somebody first asks for them.</summary>
public sealed class SchemaEnum
{
    private readonly Lazy<Dictionary<string, int>> _numbers;
    private readonly Lazy<Dictionary<int, string>> _names;

    internal SchemaEnum(string text, int bodyStart)
    {
        _numbers = new(() => SchemaLines.Body(text, bodyStart).Select(SchemaLines.ParseValue).ToDictionary(value => value.Name, value => value.Number));
        _names = new(() => _numbers.Value.DistinctBy(value => value.Value).ToDictionary(value => value.Value, value => value.Key));
    }

    public required string Namespace { get; init; }
    public required string Name { get; init; }
    public required string Family { get; init; }

    /// <summary>The class that the enumeration is declared in; null for most.</summary>
    public string? Inside { get; init; }

    public IReadOnlyDictionary<string, int> Numbers => _numbers.Value;

    public string? NameOf(int number) => _names.Value.GetValueOrDefault(number);

    public bool TryGetNumber(string name, out int number) => _numbers.Value.TryGetValue(name, out number);
}
