namespace Engine.Assets;

/// <summary>Values with the names of their fields.</summary>
public sealed class DataRecord
{
    /// <summary>The class of the record; empty when it is the one with which the field is declared.</summary>
    public string ClassName { get; init; } = "";

    public List<(string Name, DataValue Value)> Fields { get; } = [];

    public void Add(string name, DataValue value) => Fields.Add((name, value));
}
