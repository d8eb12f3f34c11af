/*
 * Carries what one build made over to the next as a JSON file, nested from source to bundle to
 * assets.
 */
using System.Text.Json;
using Engine.Assets;

namespace Sample.Builder;

/// <summary>What the last build made from which sources.</summary>
internal sealed class BuildState
{
    /// <summary>
    /// The setters are public because the serializer fills the properties through them.
    /// </summary>
    public Dictionary<string, MadeSource> Sources { get; set; } = [];

    /// <summary>
    /// A missing file, a JSON `null` or malformed JSON gives an empty state; other read errors
    /// reach the caller.
    /// </summary>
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

internal sealed class MadeSource
{
    public string Stamp { get; set; } = "";
    public List<string> Files { get; set; } = [];
    public Dictionary<string, MadeBundle> Bundles { get; set; } = [];
}

internal sealed class MadeBundle
{
    public List<AssetInfo> Assets { get; set; } = [];
    public string[] Needs { get; set; } = [];
}
