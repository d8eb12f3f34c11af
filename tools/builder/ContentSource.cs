using System.Reflection;

namespace Tools.Builder;

/// <summary>A game's sources and where its package goes.</summary>
/// <param name="Folder">Holds "content", and beside it "scripts", "tables", "package" and "operation".</param>
public sealed record ContentSource(string Folder, string Package)
{
    /// <summary>Folders in the first that hold a "content", "scripts" and "tables" of their own, for the same package. Any of them may be missing.</summary>
    public string[] Additions { get; init; } = [];

    /// <summary>The game's own content makers, if it has any. Content can't name its classes: the client would not know them.</summary>
    public Assembly? Code { get; init; }

    /// <summary>Folders of code that decides how assets are written; a change in them makes everything anew.</summary>
    public string[] WritingCode { get; init; } = [];

    /// <summary>Further folders of code that only the authored files depend on.</summary>
    public string[] CompilingCode { get; init; } = [];

    /// <summary>The folder of that name, then those of the additions.</summary>
    public string[] FoldersOf(string name) => [Path.Combine(Folder, name), .. Additions.Select(addition => Path.Combine(Folder, addition, name))];
}
