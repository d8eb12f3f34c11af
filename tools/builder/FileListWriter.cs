using System.Security.Cryptography;
using Client.Resource;
using Engine.Assets;

namespace Tools.Builder;

/// <summary>
/// Writes the lists of the package's files, with which clients find out what they must download. One list is for the bundles, and the other one for
/// the configuration data, which is updated separately.
/// </summary>
public static class FileListWriter
{
    /// <param name="folder">The folder that contains the bundles.</param>
    public static void Write(string folder)
    {
        var (bundles, configuration) = PathsIn(folder);
        var files = Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
            .Where(file => file != bundles && file != configuration && Path.GetFileName(file) != ResourceConst.MiniFileListName)
            .ToLookup(file => Path.GetRelativePath(folder, file).StartsWith(ResourceConst.ConfDataFolder, StringComparison.Ordinal));
        Write(bundles, folder, files[false]);
        Write(configuration, folder, files[true]);
    }

    /// <summary>Returns those of the two lists that exist.</summary>
    internal static IEnumerable<string> ListsIn(string folder)
    {
        var (bundles, configuration) = PathsIn(folder);
        return new[] { bundles, configuration }.Where(File.Exists);
    }

    private static (string Bundles, string Configuration) PathsIn(string folder)
        => (Path.Combine(folder, ResourceConst.FileListName), Path.Combine(folder, ResourceConst.ConfDataFolder, ResourceConst.ConfFileListName));

    internal static void Write(string path, string folder, IEnumerable<string> files)
    {
        var list = new FileListScriptableObject { Name = Path.GetFileName(path) };
        byte[] part = new byte[1 << 20];
        foreach (string file in files.Order(StringComparer.Ordinal))
        {
            using var content = File.OpenHandle(file);
            using var md5 = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
            uint crc = 0;
            for (long at = 0; RandomAccess.Read(content, part, at) is > 0 and var read; at += read)
            {
                md5.AppendData(part, 0, read);
                crc = FileCRC32.Sum(part.AsSpan(0, read), crc);
            }
            list.m_FileList.Add(new BundleInfo
            {
                bundleName = Path.GetRelativePath(folder, file).Replace('\\', '/'),
                crc = crc,
                size = (uint)RandomAccess.GetLength(content),
                md5 = Convert.ToHexStringLower(md5.GetHashAndReset()),
            });
        }

        var bundle = new BundleWriter(Path.GetRelativePath(folder, path).Replace('\\', '/'));
        bundle.Add(list);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, bundle.ToArray());
    }
}
