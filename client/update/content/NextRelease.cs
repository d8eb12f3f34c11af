using System.Text.Json;
using Engine.Device;
using static Client.Update.UpdateManager;

namespace Client.Update;

/// <summary>
/// The next release while it is being downloaded. Its files are gathered in a folder of their own, and the files in use aren't touched until all are
/// there. Then a file with orders is written, and only after that the files move into place. If the game is stopped during the move, the next start
/// completes it before anything else is read.
/// </summary>
internal static class NextRelease
{
    /// <summary>A pack of changes contains these files without listing them.</summary>
    private static readonly string[] s_Unlisted = [ResourceConst.ResourceGitLogFiles, Path.GetFileName(localMiniUpdateFileListPath)];

    /// <summary>What has to be done besides moving the files: storing the versions, and deleting files that are no longer listed.</summary>
    private sealed record Orders(int ResVersion, int ConfResVersion, List<string> Gone);

    /// <summary>The folder of the gathered files. Below it each has the same path as it will have among the bundles.</summary>
    public static string Files => $"{Folder}/{ResourceConst.PkgBundleFolder}";

    private static string Folder => $"{ResourcePath.persistentDataPath}/next";

    private static string OrdersFile => $"{Folder}/orders.json";

    private static string PackNote => $"{Folder}/pack.txt";

    /// <summary>True when all files have been gathered, and are to be moved or are being moved.</summary>
    public static bool HasOrders => File.Exists(OrdersFile);

    /// <summary>Where a file of the installation is kept until it moves into place.</summary>
    public static string PathOf(string own) => Path.Combine(Files, Path.GetRelativePath(ResourcePath.persistentBundlePath, own));

    /// <summary>Whether a pack of changes has already been unpacked here. The files of another pack are deleted.</summary>
    public static bool Holds(string pack)
    {
        if (!File.Exists(PackNote))
            return false;
        if (File.ReadAllText(PackNote) == pack)
            return true;
        Drop();
        return false;
    }

    /// <summary>Unpacks a pack of changes. False if that fails.</summary>
    public static bool Unpack(string pack)
    {
        if (CompressUtility.ZipToFile(pack, Files) && FileUtils.WriteFileSafely(PackNote, Path.GetFileName(pack)))
            return true;
        Drop();
        return false;
    }

    /// <summary>
    /// The files that still have to be downloaded. Gathered files that don't match the list belong to another release and are deleted.
    /// </summary>
    public static List<BundleInfo> FindMissing(List<BundleInfo> wanted, bool isConf)
    {
        var byName = FileList.GetBundleInfoDic(wanted)!;
        var come = Names().FindAll(name => IsConf(name) == isConf && !s_Unlisted.Contains(name));
        var right = come.AsParallel().WithDegreeOfParallelism(InstalledFiles.ReadersAtOnce)
            .Where(name => byName.TryGetValue(name, out var info) && !InstalledFiles.IsDamaged($"{Files}/{name}", info)).ToHashSet();
        foreach (string name in come)
            if (!right.Contains(name))
                File.Delete($"{Files}/{name}");
        return wanted.FindAll(info => !right.Contains(info.bundleName));
    }

    /// <summary>Unpacks the new tables, because the client reads them unpacked. False when an archive is broken.</summary>
    public static bool UnpackTables() => CfgSaveMgr.DecompressFiles(PathOf(ResourcePath.persistentConfPath));

    /// <summary>Called when all files have been downloaded. Writes the orders, if there is anything new.</summary>
    /// <param name="conf">The list of tables that the device will have; null if the list doesn't change. The same is true of <paramref name="list"/>.</param>
    /// <returns>False when the files can't be written. The files in use are unchanged then.</returns>
    public static bool Complete(FileList? conf, FileList? list, int resVersion, int confResVersion)
    {
        try
        {
            FileList? confBefore = LoadLocalConfFileList(), before = LoadLocalFileList();
            FileListDifferenceData[] changes = [Compare(conf, confBefore), Compare(list, before)];

            // There is news, but the lists are the old ones, probably from a cache. So the old versions are kept, and the next start asks again.
            bool isNew = Array.Exists(changes, change => change.addList.Count + change.modifiyList.Count + change.deleteList.Count > 0);
            if (!isNew && ClientVersion.resVersion != 0)
                resVersion = ClientVersion.resVersion;
            if (!isNew && ClientVersion.confResVersion != 0)
                confResVersion = ClientVersion.confResVersion;

            // If a list stays as it is, files that were gathered for another list must not move into place.
            if (conf == null)
                FindMissing([], isConf: true);
            if (list == null)
                FindMissing([], isConf: false);
            if (!isNew && Names().Count == 0 && (resVersion, confResVersion) == (ClientVersion.resVersion, ClientVersion.confResVersion))
                return true;
            Enter(conf, localConfFileListPath);
            Enter(list, localFileListPath);

            var listed = new[] { conf ?? confBefore, list ?? before }.SelectMany(one => one?.m_FileList ?? []).Select(info => info?.bundleName).ToHashSet();
            var gone = changes.SelectMany(change => change.deleteList).Select(info => info.bundleName).Where(name => !listed.Contains(name));
            var orders = new Orders(resVersion, confResVersion, [.. gone.SelectMany(name => new[] { name, CfgSaveMgr.TableOf(name) }).OfType<string>()]);
            FileUtils.Replace(OrdersFile, JsonSerializer.SerializeToUtf8Bytes(orders));
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, "completing a release");
            return false;
        }
    }

    /// <summary>Moves the files of a complete release into place, or the rest of them after an interrupted run.</summary>
    /// <returns>False when a file can't be moved. The old release can't be restored then, so the caller has to try again.</returns>
    public static bool TakePlace()
    {
        try
        {
            var orders = ReadOrders();
            foreach (string name in orders.Gone)
                FileUtils.DeleteFile(ResourcePath.PathInside(ResourcePath.persistentBundlePath, name));
            foreach (string name in Names())
            {
                string target = $"{ResourcePath.persistentBundlePath}/{name}";
                Directory.CreateDirectory(Path.GetDirectoryName(target)!);
                File.Move($"{Files}/{name}", target, overwrite: true);
            }

            // If the disk is full, the versions may not be stored. The next start does that.
            (ClientVersion.resVersion, ClientVersion.confResVersion) = (orders.ResVersion, orders.ConfResVersion);
            if (Preferences.Save())
                Drop();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, "putting a release in its place");
            return false;
        }
    }

    public static void Drop()
    {
        try
        {
            FileUtils.DeleteOwnDirectory(Folder);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Info($"{Folder} could not be cleared: {exception.Message}");
        }
    }

    private static bool IsConf(string name) => name.StartsWith($"{ResourceConst.ConfDataFolder}/", StringComparison.Ordinal);

    private static List<string> Names()
        => Directory.Exists(Files) ? [.. Directory.GetFiles(Files, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(Files, file).Replace('\\', '/'))] : [];

    private static FileListDifferenceData Compare(FileList? next, FileList? before)
        => next == null ? new FileListDifferenceData() : FileList.Compare(next, before, remove_old: false, BundleUpdateMode.Update_CRCORMD5);

    private static void Enter(FileList? list, string own)
    {
        if (list != null && !SaveFileList(list, PathOf(own)))
            throw new IOException($"{own} could not be written");
    }

    /// <summary>
    /// If the orders can't be read, the files are moved all the same. The versions are then 0, so that the next update finds out what is missing.
    /// </summary>
    private static Orders ReadOrders()
    {
        try
        {
            if (JsonSerializer.Deserialize<Orders>(File.ReadAllBytes(OrdersFile)) is { Gone: not null } orders)
                return orders;
        }
        catch (JsonException exception)
        {
            Log.Exception(exception, $"reading {OrdersFile}");
        }
        return new Orders(0, 0, []);
    }
}
