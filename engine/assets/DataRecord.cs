namespace Engine.Assets;

/// <summary>Values by the names of the fields they are for.</summary>
public sealed class DataRecord
{
    /// <summary>The class of the record where it isn't the one that the field declares, otherwise empty.</summary>
    public string ClassName { get; init; } = "";

    public List<(string Name, DataValue Value)> Fields { get; } = [];

    public void Add(string name, DataValue value) => Fields.Add((name, value));
}
