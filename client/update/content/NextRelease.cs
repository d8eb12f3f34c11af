using System.Text.Json;
using Engine.Device;
using static Client.Update.UpdateManager;

namespace Client.Update;

/// <summary>
/// The release that is on its way. What comes of it is gathered beside the files in use, which stay as they are until all of it is there. Then it is
/// given its orders, and only after that its files move into place. Whoever is stopped while they move goes on at the next start, before anything is read.
/// </summary>
internal static class NextRelease
{
    /// <summary>A pack of changes brings these without listing them.</summary>
    private static readonly string[] s_Unlisted = [ResourceConst.ResourceGitLogFiles, Path.GetFileName(localMiniUpdateFileListPath)];

    /// <summary>What is to be done besides moving files: the versions to store, and the files that no list names any more.</summary>
    private sealed record Orders(int ResVersion, int ConfResVersion, List<string> Gone);

    /// <summary>The files, each at its later place below the folder of the bundles.</summary>
    public static string Files => $"{Folder}/{ResourceConst.PkgBundleFolder}";

    private static string Folder => $"{ResourcePath.persistentDataPath}/next";

    private static string OrdersFile => $"{Folder}/orders.json";

    private static string PackNote => $"{Folder}/pack.txt";

    /// <summary>Its files are to move into place, or have begun to.</summary>
    public static bool HasOrders => File.Exists(OrdersFile);

    /// <summary>Where a file of the installation lies until it takes its place.</summary>
    public static string PathOf(string own) => Path.Combine(Files, Path.GetRelativePath(ResourcePath.persistentBundlePath, own));

    /// <summary>Whether a pack of changes is unpacked here already. What another pack has brought goes.</summary>
    public static bool Holds(string pack)
    {
        if (!File.Exists(PackNote))
            return false;
        if (File.ReadAllText(PackNote) == pack)
            return true;
        Drop();
        return false;
    }

    /// <summary>False when it can't be unpacked.</summary>
    public static bool Unpack(string pack)
    {
        if (CompressUtility.ZipToFile(pack, Files) && FileUtils.WriteFileSafely(PackNote, Path.GetFileName(pack)))
            return true;
        Drop();
        return false;
    }

    /// <summary>Those of the files that are still to be fetched. What else has come for the same list belongs to another release, and goes.</summary>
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

    /// <summary>Tables are read from what is unpacked. False when one of the new archives can't be.</summary>
    public static bool UnpackTables() => CfgSaveMgr.DecompressFiles(PathOf(ResourcePath.persistentConfPath));

    /// <summary>All files have come. Gives the orders, if there is anything new.</summary>
    /// <param name="conf">The list that the device will have; null when it keeps the one it has. The same holds for the other list.</param>
    /// <returns>False when the disk refuses; the files in use have not been touched.</returns>
    public static bool Complete(FileList? conf, FileList? list, int resVersion, int confResVersion)
    {
        try
        {
            FileList? confBefore = LoadLocalConfFileList(), before = LoadLocalFileList();
            FileListDifferenceData[] changes = [Compare(conf, confBefore), Compare(list, before)];

            // News whose lists name nothing new are ahead of them: a cache may still answer with the old ones. The next start asks again.
            bool isNew = Array.Exists(changes, change => change.addList.Count + change.modifiyList.Count + change.deleteList.Count > 0);
            if (!isNew && ClientVersion.resVersion != 0)
                resVersion = ClientVersion.resVersion;
            if (!isNew && ClientVersion.confResVersion != 0)
                confResVersion = ClientVersion.confResVersion;

            // Where a list stays, what has come for another one must not take its place.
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

    /// <summary>Moves a release that has its orders into place, or what a stopped run has left of it.</summary>
    /// <returns>False when the system refuses. There is no way back then: only another try helps.</returns>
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

            // On a full disk the versions may be refused. The next start stores them.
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

    /// <summary>Orders that can't be read still move the files. Without versions, the next news tell what is missing.</summary>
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
