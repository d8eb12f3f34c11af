using System.Text.Json;

namespace Tools.Builder;

/// <summary>What the last build made from which sources.</summary>
internal sealed class BuildState
{
    /// <summary>Which program built it, and a stamp of the authored fields of its classes.</summary>
    public string Program { get; set; } = "";
    public string Classes { get; set; } = "";

    /// <summary>The sum of the lists of the package's files.</summary>
    public string Lists { get; set; } = "";

    public Dictionary<string, MadeSource> Sources { get; set; } = [];

    public static BuildState Read(string path)
    {
        try
        {
            return File.Exists(path) ? JsonSerializer.Deserialize<BuildState>(File.ReadAllText(path)) ?? new() : new();
        }
        catch (JsonException)
        {
            // A half-written note only costs a full build.
            return new();
        }
    }

    public void Write(string path) => File.WriteAllText(path, JsonSerializer.Serialize(this));
}
