using System.Reflection;

namespace Tools.Builder;

/// <summary>The sources of a game and the folder for its package.</summary>
/// <param name="Folder">The main folder. It contains the folders "content", "scripts", "tables", "package" and "operation".</param>
public sealed record ContentSource(string Folder, string Package)
{
    /// <summary>Additional folders inside the main one. Each can have its own "content", "scripts" and "tables" for the same package.</summary>
    public string[] Additions { get; init; } = [];

    /// <summary>
    /// The assembly with the game's own content makers, or null. Content can't use classes from it, because the client doesn't have them.
    /// </summary>
    public Assembly? Code { get; init; }

    /// <summary>Folders with code that affects how assets are written. When it changes, everything is built again.</summary>
    public string[] WritingCode { get; init; } = [];

    /// <summary>Further folders with code that only affects authored files.</summary>
    public string[] CompilingCode { get; init; } = [];

    /// <summary>Returns the folder with this name in the main folder and in each additional one.</summary>
    public string[] FoldersOf(string name) => [Path.Combine(Folder, name), .. Additions.Select(addition => Path.Combine(Folder, addition, name))];
}
