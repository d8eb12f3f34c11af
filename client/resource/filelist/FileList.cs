using Engine.Device;

namespace Client.Resource;

/// <summary>The bundles of a build, of a package or of this device.</summary>
public sealed partial class FileList
{
    public List<BundleInfo> m_FileList = [];

    public void Clear() => m_FileList.Clear();

    public BundleInfo? GetBundleInfo(string? bundleName) => GetBundleInfo(bundleName, m_FileList);

    public static BundleInfo? GetBundleInfo(string? bundleName, List<BundleInfo>? list)
        => string.IsNullOrEmpty(bundleName) ? null : list?.Find(info => info?.bundleName == bundleName);

    /// <summary>Sets the checksums and the size of a bundle. If it has no entry yet, one is added.</summary>
    public BundleInfo AddBundleInfo(string bundleName, uint crc, uint size, string? md5)
    {
        var info = GetBundleInfo(bundleName);
        if (info == null)
            m_FileList.Add(info = new BundleInfo { bundleName = bundleName });
        (info.crc, info.size, info.md5) = (crc, size, md5);
        return info;
    }

    /// <summary>The entries by name. If several have the same name, the last one counts.</summary>
    public static Dictionary<string, BundleInfo>? GetBundleInfoDic(List<BundleInfo>? list)
    {
        if (list == null)
            return null;
        var byName = new Dictionary<string, BundleInfo>(list.Count);
        foreach (var info in list)
            if (!string.IsNullOrEmpty(info?.bundleName))
                byName[info.bundleName] = info;
        return byName;
    }

    /// <summary>Whether the client's own data has a bundle.</summary>
    public static bool FindLocalFile(string bundleName) => File.Exists(ResourcePath.PathInside(ResourcePath.persistentBundlePath, bundleName));

    /// <summary>Whether the package has a bundle.</summary>
    public static bool FindStreamFile(string bundleName) => FindStreamFileEx($"{ResourceConst.PkgBundleFolder}/{bundleName}");

    public static bool FindStreamFileEx(string dataPath) => PackageFiles.Has(dataPath);

    private static bool IsWhereItSays(BundleInfo info) => IsWhereItSays(info, ResourcePath.persistentBundlePath);

    private static bool IsWhereItSays(BundleInfo info, string folder)
        => info.stream ? FindStreamFile(info.bundleName) : File.Exists(ResourcePath.PathInside(folder, info.bundleName));

    /// <summary>Whether every listed bundle exists: in the package if its entry says so, otherwise in the given folder.</summary>
    public static bool CheckResComplete(List<BundleInfo>? list, string? folder)
        => list != null && !string.IsNullOrEmpty(folder)
            && list.TrueForAll(info => info == null || IsWhereItSays(info, folder));

    public static long GetListSize(List<BundleInfo>? list) => list?.Sum(info => (long)(info?.size ?? 0)) ?? 0;

    public static bool ResetAllFileFlag(FileList? list, bool stream) => true;
}
