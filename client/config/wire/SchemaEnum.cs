namespace Client.Config;

/// <summary>The named numbers of an enumeration.</summary>
public sealed class SchemaEnum
{
    private readonly Dictionary<string, int> _numbers = [];
    private readonly Dictionary<int, string> _names = [];

    public required string Namespace { get; init; }
    public required string Name { get; init; }
    public required string Family { get; init; }

    /// <summary>The class that the enumeration is declared in; null for most.</summary>
    public string? Inside { get; init; }

    public IReadOnlyDictionary<string, int> Numbers => _numbers;

    public string? NameOf(int number) => _names.GetValueOrDefault(number);

    public bool TryGetNumber(string name, out int number) => _numbers.TryGetValue(name, out number);

    internal void Add(string name, int number)
    {
        _numbers.Add(name, number);
        _names.TryAdd(number, name);
    }
}
