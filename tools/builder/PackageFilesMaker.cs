namespace Tools.Builder;

/// <summary>Takes the loose files of the package as they are: versions, channel, addresses.</summary>
public sealed class PackageFilesMaker : IContentMaker
{
    private const string Folder = "../package";

    public IEnumerable<string> Sources => [Folder];

    public void Make(PackageDraft package)
    {
        string folder = Path.GetFullPath(Path.Combine(package.ContentFolder, Folder));
        foreach (string file in SourceFiles.In(folder))
            package.File(Path.GetRelativePath(folder, file), File.ReadAllBytes(file));
    }
}
