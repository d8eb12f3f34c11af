using System.IO.Compression;
using System.Security.Cryptography;
using Engine.Assets;
using Engine.Device;

namespace Client.Update;

/// <summary>
/// Compares the installed scripts and tables with their lists and archives, because one damaged file among them would stop every start. It only uses
/// files, so it can run on another thread.
/// </summary>
internal static class InstalledFiles
{
    private const int BlockSize = 64 << 10;
    public const int ReadersAtOnce = 4;

    /// <summary>
    /// Restores damaged files from the package or their archives. If neither has a file, it is deleted, so that the update downloads it.
    /// </summary>
    public static void Repair(FileList? confList)
    {
        foreach (var info in confList?.m_FileList ?? [])
            if (info != null)
                Guard(() => RepairListed(info));
        foreach (var (archive, target) in CfgSaveMgr.TableArchives(ResourcePath.persistentConfPath))
            Guard(() => RepairTable(archive, target));
        Guard(RepairOperConf);
    }

    /// <summary>Marks bundles that are damaged in the package as not contained in it. Returns whether there were any.</summary>
    public static bool GiveUpDamaged(FileList? list)
    {
        var damaged = (list?.m_FileList ?? []).AsParallel().WithDegreeOfParallelism(ReadersAtOnce).Where(IsDamagedInPackage).ToList();
        foreach (var info in damaged)
        {
            Log.Warning($"{info.bundleName} is damaged in the package");
            info.stream = false;
        }
        return damaged.Count > 0;
    }

    /// <summary>Returns the entry of a bundle if its file is damaged. Returns null if the file is right or the bundle isn't in the list.</summary>
    public static BundleInfo? FindDamaged(FileList? list, string bundle, string file)
    {
        var info = list?.GetBundleInfo(bundle) ?? list?.GetBundleInfo(bundle.ToLowerInvariant());
        return info == null || !IsDamaged(file, info) ? null : info;
    }

    /// <summary>A file that can't be read counts as damaged.</summary>
    public static bool IsDamaged(string path, BundleInfo info)
    {
        try
        {
            return !IsAsListed(path, info);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return true;
        }
    }

    /// <summary>Whether a file has the size and the checksum in the list. If the entry has no MD5, the CRC is compared, if there is one.</summary>
    public static bool IsAsListed(string path, BundleInfo info)
    {
        if (!File.Exists(path) || new FileInfo(path).Length != info.size)
            return false;
        if (string.IsNullOrEmpty(info.md5))
            return info.crc == 0 || CrcOf(path) == info.crc;
        using var file = File.OpenRead(path);
        return Convert.ToHexString(MD5.HashData(file)).Equals(info.md5, StringComparison.OrdinalIgnoreCase);
    }

    private static bool IsDamagedInPackage(BundleInfo? info)
        => info is { stream: true } && IsDamaged(FilePaths.FindIgnoringCase(ResourcePath.PathInside(ResourcePath.streamingBundlePath, info.bundleName)), info);

    private static void RepairListed(BundleInfo info)
    {
        string own = ResourcePath.PathInside(ResourcePath.persistentBundlePath, info.bundleName);
        if (!File.Exists(own) || IsAsListed(own, info))
            return;
        Log.Warning($"{own} is damaged");
        string packaged = ResourcePath.PathInside(ResourcePath.streamingBundlePath, info.bundleName);
        if (IsAsListed(packaged, info))
            File.Copy(packaged, own, overwrite: true);
        else
            File.Delete(own);
    }

    private static void RepairTable(string archivePath, string target)
    {
        using (var archive = ZipFile.OpenRead(archivePath))
            if (archive.Entries.Count == 0 || IsUnpacked(archive.Entries[0], target))
                return;
        Log.Warning($"{target} is not what its archive holds");
        CompressUtility.DecompressFile(archivePath, target);
    }

    /// <summary>Restores the data of events. If its archive is damaged, it is deleted. It is downloaded again when the game server sends its version.</summary>
    private static void RepairOperConf()
    {
        if (File.Exists(CfgSaveMgr.OperArchive) && !IsOperConfWhole() && !CfgSaveMgr.OperCfgDecompress2Local())
            File.Delete(CfgSaveMgr.OperArchive);
    }

    private static bool IsOperConfWhole()
    {
        try
        {
            using var archive = ZipFile.OpenRead(CfgSaveMgr.OperArchive);
            return archive.Entries.All(entry => entry.Name.Length == 0 || IsUnpacked(entry, Folders.PathInside(ResourcePath.persistentOperConfPath, entry.FullName)));
        }
        catch (InvalidDataException)
        {
            return false;
        }
    }

    private static bool IsUnpacked(ZipArchiveEntry entry, string? path) => File.Exists(path) && new FileInfo(path).Length == entry.Length && CrcOf(path) == entry.Crc32;

    private static uint CrcOf(string path)
    {
        using var file = File.OpenRead(path);
        byte[] block = new byte[BlockSize];
        uint sum = 0;
        for (int count; (count = file.Read(block)) > 0;)
            sum = FileCRC32.Sum(block.AsSpan(0, count), sum);
        return sum;
    }

    private static void Guard(Action repair)
    {
        try
        {
            repair();
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Exception(exception, "checking the installed files");
        }
    }
}
