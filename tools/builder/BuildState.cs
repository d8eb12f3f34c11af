using System.Text.Json;
using Client.Resource;

namespace Tools.Builder;

/// <summary>Information about the last build: which sources were used and what was made from them.</summary>
internal sealed class BuildState
{
    /// <summary>The version of the program that built the content, and a hash of the authored fields of its classes.</summary>
    public string Program { get; set; } = "";
    public string Classes { get; set; } = "";

    /// <summary>The hash of the package's file lists and of all that is in them.</summary>
    public string Lists { get; set; } = "";

    /// <summary>The files among the sources that nobody reads.</summary>
    public List<string> Unread { get; set; } = [];

    public Dictionary<string, MadeSource> Sources { get; set; } = [];

    public static BuildState Read(string path)
    {
        try
        {
            return File.Exists(path) ? JsonSerializer.Deserialize<BuildState>(File.ReadAllText(path)) ?? new() : new();
        }
        catch (JsonException)
        {
            // If the file is incomplete, everything is simply built again.
            return new();
        }
    }

    public void Write(string path) => FileUtils.WriteFileSafely(path, JsonSerializer.Serialize(this));
}
