/*
 * Packs the files of the operation folder into one archive, which the builder places in the
 * package as a plain file, not as a bundle.
 */
using Client.Resource;

namespace Tools.Builder;

/// <summary>Packs the data for time-limited events into an archive, which clients update separately.</summary>
public sealed class OperationMaker : IContentMaker
{
    private const string Folder = "../operation";

    public IEnumerable<string> Sources => [Folder];

    public void Make(PackageDraft package)
    {
        // Without subfolders, the bare file names are unique, so no two entries of the archive
        // collide.
        string[] files = SourceFiles.In(Path.GetFullPath(Path.Combine(package.ContentFolder, Folder)), depth: SearchOption.TopDirectoryOnly);
        package.File($"{ResourceConst.OperBundleFolder}/{ResourceConst.ResourceOperConf}",
            Archive.Pack(files.Select(file => ($"{ResourceConst.OperBundleFolder}/{Path.GetFileName(file)}", File.ReadAllBytes(file)))));
    }
}
