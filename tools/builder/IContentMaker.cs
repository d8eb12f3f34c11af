namespace Tools.Builder;

/// <summary>
/// Makes a part of the package by code: art, sounds, scripts, tables. Every class that implements this is found and run by the
/// builder; it runs again when code below the content folder or one of its own sources has changed.
/// </summary>
public interface IContentMaker
{
    /// <summary>Files or folders that it reads, relative to the content folder.</summary>
    IEnumerable<string> Sources => [];

    /// <summary>
    /// The folder of its code, relative to the content folder, if the makers there share neither code nor assets with any others.
    /// A change in it then makes only their bundles anew, and a change in other makers leaves them alone.
    /// </summary>
    string? OwnFolder => null;

    void Make(PackageDraft package);
}
