using System.Security.Cryptography;
using Client.Resource;
using Client.Update;
using Engine.Assets;
using Tools.Builder;

namespace Sample.Server;

/// <summary>
/// Creates the next release in a separate folder. It copies the files of the previous release, changes some of them and writes new file lists.
/// </summary>
public static class ReleaseFolder
{
    private const int VersionStep = 1;

    /// <param name="change">Makes the changes. It gets the folder of the bundles.</param>
    /// <param name="packsChanges">Whether to also create an archive that contains all changes.</param>
    public static Release Next(Release before, string folder, Action<string> change, bool packsChanges = false)
    {
        string bundles = Path.Combine(folder, ResourceConst.PkgBundleFolder), old = Path.Combine(before.Folder, ResourceConst.PkgBundleFolder);
        foreach (string file in Directory.GetFiles(old, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(bundles, Path.GetRelativePath(old, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy, overwrite: true);
        }
        change(bundles);
        FileListWriter.Write(bundles);

        int version = before.ResVersion + VersionStep;
        var release = before with
        {
            Folder = folder,
            ResVersion = version,
            ConfResVersion = version,
            DiffPack = packsChanges ? $"changes_{version}" : "",
            DiffPackFrom = before.ResVersion,
        };
        if (packsChanges)
            File.WriteAllBytes(Path.Combine(folder, $"{release.DiffPack}_{ResourceConst.PkgBundleFolder}.zip"), PackChanges(old, bundles));
        return release;
    }

    /// <summary>Returns an archive with the changed files and the new file lists, for clients that have the old release.</summary>
    private static byte[] PackChanges(string old, string bundles)
    {
        var files = new List<(string Name, byte[] Content)>();
        AddChanges(files, old, bundles, ResourceConst.FileListName);
        AddChanges(files, old, bundles, $"{ResourceConst.ConfDataFolder}/{ResourceConst.ConfFileListName}");
        return Archive.Pack(files);
    }

    private static void AddChanges(List<(string, byte[])> files, string old, string bundles, string listName)
    {
        var before = FileList.GetBundleInfoDic(ReadList(Path.Combine(old, listName)).m_FileList)!;
        var list = ReadList(Path.Combine(bundles, listName));
        foreach (var info in list.m_FileList)
        {
            bool isChanged = !before.TryGetValue(info.bundleName, out var was) || was.md5 != info.md5;
            info.stream = !isChanged && !info.bundleName.StartsWith(ResourceConst.ConfDataFolder, StringComparison.Ordinal);
            if (isChanged)
                files.Add((info.bundleName, File.ReadAllBytes(Path.Combine(bundles, info.bundleName))));
        }
        string written = Path.GetTempFileName();
        UpdateManager.SaveFileList(list, written);
        files.Add(($"{listName}.txt", File.ReadAllBytes(written)));
        File.Delete(written);
    }

    /// <summary>Reads a file list from its bundle.</summary>
    public static FileList ReadList(string path)
    {
        var bundle = Bundle.Open(File.ReadAllBytes(path)) ?? throw new InvalidDataException(path);
        var list = FileListScriptableObject.GetFileList(bundle.Load<FileListScriptableObject>(Path.GetFileName(path)))!;
        bundle.Close(withAssets: false);
        return list;
    }

    /// <summary>Returns the names of all files of a release that a client doesn't have, or only with other content.</summary>
    public static List<string> MissingAt(Release release, string home, string package)
    {
        var missing = new List<string>();
        string bundles = Path.Combine(release.Folder, ResourceConst.PkgBundleFolder);
        foreach (string listName in new[] { ResourceConst.FileListName, $"{ResourceConst.ConfDataFolder}/{ResourceConst.ConfFileListName}" })
            foreach (var info in ReadList(Path.Combine(bundles, listName)).m_FileList)
            {
                string own = Path.Combine(home, ResourceConst.PkgBundleFolder, info.bundleName), packaged = Path.Combine(package, ResourceConst.PkgBundleFolder, info.bundleName);
                string found = File.Exists(own) ? own : packaged;
                if (!File.Exists(found) || Convert.ToHexStringLower(MD5.HashData(File.ReadAllBytes(found))) != info.md5)
                    missing.Add(info.bundleName);
            }
        return missing;
    }
}
