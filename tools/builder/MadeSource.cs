namespace Tools.Builder;

internal sealed class MadeSource
{
    public string Stamp { get; set; } = "";
    public List<string> Files { get; set; } = [];

    /// <summary>The hash of the files when they were written.</summary>
    public string Sum { get; set; } = "";
    public Dictionary<string, MadeBundle> Bundles { get; set; } = [];
}
