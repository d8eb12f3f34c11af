namespace Tools.Builder;

/// <summary>
/// Makes a part of the package by code: art, sounds, scripts, tables. Every class that implements this is found and run by the
/// builder; it runs again when code below the content folder or one of its own sources has changed.
/// </summary>
public interface IContentMaker
{
    /// <summary>Files or folders that it reads, relative to the content folder.</summary>
    IEnumerable<string> Sources => [];

    void Make(PackageDraft package);
}
