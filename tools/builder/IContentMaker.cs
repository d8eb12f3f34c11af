namespace Tools.Builder;

/// <summary>
/// Creates a part of the package by code: graphics, sounds, scripts or tables. The builder finds and runs every class that implements this interface.
/// It runs a maker again when code in the content folder or one of the maker's sources has changed.
/// </summary>
public interface IContentMaker
{
    /// <summary>The files or folders that the maker reads, relative to the content folder.</summary>
    IEnumerable<string> Sources => [];

    /// <summary>
    /// The folder with the maker's code, relative to the content folder. Only set it if the makers in this folder share no code and no assets with
    /// others. Changes in the folder then only affect these makers, and changes elsewhere don't affect them.
    /// </summary>
    string? OwnFolder => null;

    void Make(PackageDraft package);
}
