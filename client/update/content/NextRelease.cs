using System.Text.Json;
using Engine.Device;
using static Client.Update.UpdateManager;

namespace Client.Update;

/// <summary>
/// The next release while it is being downloaded. Its files are saved in a separate folder, so that the files in use don't change until all are complete.
/// Then a file with orders is written, and after that the new files replace the old ones. If the game is stopped meanwhile, the next start completes this
/// before it reads anything else.
/// </summary>
internal static class NextRelease
{
    /// <summary>Files of a pack of changes that aren't in its lists.</summary>
    private static readonly string[] s_Unlisted = [ResourceConst.ResourceGitLogFiles, Path.GetFileName(localMiniUpdateFileListPath)];

    /// <summary>What must be done in addition to moving the files: the versions must be stored, and files that are no longer listed must be deleted.</summary>
    private sealed record Orders(int ResVersion, int ConfResVersion, List<string> Gone);

    /// <summary>The folder for the downloaded files. Each file has the same relative path as later in the folder for bundles.</summary>
    public static string Files => $"{Folder}/{ResourceConst.PkgBundleFolder}";

    private static string Folder => $"{ResourcePath.persistentDataPath}/next";

    private static string OrdersFile => $"{Folder}/orders.json";

    private static string PackNote => $"{Folder}/pack.txt";

    /// <summary>True when all files have been downloaded but haven't all been moved yet.</summary>
    public static bool HasOrders => File.Exists(OrdersFile);

    /// <summary>Returns the path at which the new version of a file is kept until it replaces the old one.</summary>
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

    /// <summary>Unpacks a pack of changes. Returns false if that fails.</summary>
    public static bool Unpack(string pack)
    {
        if (CompressUtility.ZipToFile(pack, Files) && FileUtils.WriteFileSafely(PackNote, Path.GetFileName(pack)))
            return true;
        Drop();
        return false;
    }

    /// <summary>
    /// Returns the files that must still be downloaded. Downloaded files that don't match the list belong to another release and are deleted.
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

            // If the lists are the same as before although there is a new version, they probably come from a cache. Then the old versions are kept, and the
            // next start requests the lists again.
            bool isNew = Array.Exists(changes, change => change.addList.Count + change.modifiyList.Count + change.deleteList.Count > 0);
            if (!isNew && ClientVersion.resVersion != 0)
                resVersion = ClientVersion.resVersion;
            if (!isNew && ClientVersion.confResVersion != 0)
                confResVersion = ClientVersion.confResVersion;

            // If a list doesn't change, files that were downloaded for another version of it must not be used.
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

    /// <summary>Replaces the old files by those of the new release, or continues with this after an interrupted run.</summary>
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

            // If the disk is full, the versions can't be stored now. The next start does that.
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
    /// Reads the orders. If that fails, the files are still moved. The versions are 0 then, so that the next update finds out what is missing.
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
