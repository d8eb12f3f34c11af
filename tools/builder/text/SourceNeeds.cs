namespace Tools.Builder.Text;

/// <summary>What the result of an authored file depends on, besides the program that makes it.</summary>
public sealed class SourceNeeds
{
    /// <summary>The files that were read: its own, those of the templates that it copies, and the texts and shaders that these name.</summary>
    public HashSet<string> Files { get; set; } = [];

    /// <summary>The bundles made by code whose content was used, above all for copies of their templates.</summary>
    public HashSet<string> Contents { get; set; } = [];

    /// <summary>The bundles to which it refers. Only the names and kinds of their assets count.</summary>
    public HashSet<string> Names { get; set; } = [];

    public void Add(SourceNeeds others)
    {
        Files.UnionWith(others.Files);
        Contents.UnionWith(others.Contents);
        Names.UnionWith(others.Names);
    }
}
