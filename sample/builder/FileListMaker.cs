using System.Security.Cryptography;
using Client.Resource;
using Engine.Assets;

namespace Sample.Builder;

/// <summary>Lists the files of a package with their sizes and sums, as installations and updates compare them.</summary>
internal static class FileListMaker
{
    /// <summary>The bundle with the list of some files below the folder of the bundles. The list is named like its bundle.</summary>
    public static byte[] Make(string path, string folder, IEnumerable<string> files)
    {
        var list = new FileListScriptableObject { Name = Path.GetFileName(path) };
        foreach (string file in files.Order(StringComparer.Ordinal))
            list.m_FileList.Add(Describe(file, File.ReadAllBytes(Path.Combine(folder, file))));
        var writer = new BundleWriter(path);
        writer.Add(list);
        return writer.ToArray();
    }

    private static BundleInfo Describe(string name, byte[] content) => new()
    {
        bundleName = name,
        crc = FileCRC32.Sum(content),
        size = (uint)content.Length,
        md5 = Convert.ToHexStringLower(MD5.HashData(content)),
    };
}
