using Tools.Builder.Text;

namespace Tools.Builder;

/// <summary>What was made from a source: from a content maker or an authored file.</summary>
internal sealed class MadeSource
{
    /// <summary>The hash of everything that the result depends on.</summary>
    public string Stamp { get; set; } = "";
    public List<string> Files { get; set; } = [];

    /// <summary>The hash of the files when they were written.</summary>
    public string Sum { get; set; } = "";
    public Dictionary<string, MadeBundle> Bundles { get; set; } = [];

    /// <summary>The hash of an authored file's own text. While it is the same, the file has the same assets.</summary>
    public string Text { get; set; } = "";

    /// <summary>What an authored file depends on.</summary>
    public SourceNeeds Needs { get; set; } = new();

    /// <summary>The names of the navigation meshes, by the hash of everything that each was calculated from.</summary>
    public Dictionary<string, string> Grounds { get; set; } = [];
}
