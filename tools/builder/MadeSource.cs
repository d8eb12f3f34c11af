namespace Tools.Builder;

internal sealed class MadeSource
{
    public string Stamp { get; set; } = "";
    public List<string> Files { get; set; } = [];
    public Dictionary<string, MadeBundle> Bundles { get; set; } = [];
}
