using Engine.Device;

namespace Client.Resource;

/// <summary>The list of bundles and their sums.</summary>
[Pending("resource")]
public sealed partial class FileList
{
    public static bool FindStreamFileEx(string dataPath) => PackageFiles.Has(dataPath);
}
