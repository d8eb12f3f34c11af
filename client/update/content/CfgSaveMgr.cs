namespace Client.Update;

/// <summary>
/// Copies tables, scripts and the data of events from the package to where the client reads them, and unpacks their archives. Files in use stay until
/// the new ones are complete.
/// </summary>
public static class CfgSaveMgr
{
    private const string Archives = "*.zip";
    private const string Staged = ".new";
    private const string Replaced = ".old";

    internal static string OperArchive => $"{ResourcePath.persistentOperConfPath}/{ResourceConst.ResourceOperConf}";

    /// <summary>Copies and unpacks the tables. Returns false if one of the archives couldn't be unpacked.</summary>
    public static bool CfgC2Local()
    {
        StartupLogUtil.Log("拷贝配置", report_back: true);
        if (!ResEncryptionConst.ResEncryptionEnable)
            CopyFile(PackagedData(ResourceConst.ConfigFolder), ResourcePath.persistentConfPath);
        return CfgDecompress2Local();
    }

    public static void LuaC2Local()
    {
        StartupLogUtil.Log("拷贝Lua", report_back: true);
        if (!ResEncryptionConst.ResEncryptionEnable)
            CopyFile(PackagedData(ResourceConst.ResourceNewLuaPath), $"{ResourcePath.persistentConfDataBundlePath}/{ResourceConst.ResourceNewLuaPath}");
        if (Main.s_Enable64)
            CopyFile(PackagedData(ResourceConst.ResourceNewLua64Path), $"{ResourcePath.persistentConfDataBundlePath}/{ResourceConst.ResourceNewLua64Path}");
    }

    public static void OperCfgC2Local()
    {
        StartupLogUtil.Log("拷贝oper配置", report_back: true);
        if (!ResEncryptionConst.ResEncryptionEnable)
            CopyFile(ResourceConst.OperBundleFolder, ResourcePath.persistentOperConfPath);
        if (File.Exists(OperArchive))
            OperCfgDecompress2Local();
    }

    /// <summary>Unpacks all tables again. Returns false if one of the archives couldn't be unpacked.</summary>
    public static bool CfgDecompress2Local() => DecompressFiles(ResourcePath.persistentConfPath);

    /// <summary>Unpacks the tables of a folder beside their archives.</summary>
    internal static bool DecompressFiles(string folder)
    {
        Log.Info($"DecompressFiles  {folder}");
        bool all = true;
        foreach (var (archive, target) in TableArchives(folder))
        {
            if (CompressUtility.DecompressFile(archive, target))
                continue;
            Log.Info($"DecompressFile fail:{archive}");
            all = false;
        }
        return all;
    }

    public static bool OperCfgDecompress2Local() => DecompressOperConf(OperArchive);

    /// <summary>Returns the path of a table's file. If the file is missing, it is unpacked first.</summary>
    public static string GetCfgPath(string fileName)
    {
        string path = $"{ResourcePath.persistentConfPath}/{fileName}";
        if (!File.Exists(path))
            DecompressConf(path);
        return path;
    }

    /// <summary>Unpacks a file from the archive beside it: "a.dat" from "a_dat.zip".</summary>
    public static void DecompressConf(string filePath)
    {
        if (string.IsNullOrEmpty(filePath))
            return;
        string archive = $"{Path.GetDirectoryName(filePath)}/{Path.GetFileNameWithoutExtension(filePath)}_{Path.GetExtension(filePath).Replace(".", "")}.zip";
        if (!CompressUtility.DecompressFile(archive, filePath))
            Log.Info($"DecompressFile fail:{filePath}");
    }

    /// <summary>Replaces the data of events by the content of an archive. If the archive is damaged, the data doesn't change.</summary>
    internal static bool DecompressOperConf(string archive)
    {
        string folder = ResourcePath.persistentOperConfDataPath, staged = folder + Staged, replaced = folder + Replaced;
        FileUtils.DeleteOwnDirectory(staged);
        string unpacked = $"{staged}/{ResourceConst.OperBundleFolder}";
        if (!CompressUtility.ZipToFile(archive, staged) || !Directory.Exists(unpacked))
        {
            Log.Info($"DecompressFile fail:{archive}");
            FileUtils.DeleteOwnDirectory(staged);
            return false;
        }

        try
        {
            FileUtils.DeleteOwnDirectory(replaced);
            if (Directory.Exists(folder))
                Directory.Move(folder, replaced);
            Directory.Move(unpacked, folder);
            FileUtils.DeleteOwnDirectory(replaced);
            FileUtils.DeleteOwnDirectory(staged);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, $"exchanging {folder}");
            return false;
        }
    }

    private static string PackagedData(string folder) => $"{ResourceConst.PkgBundleFolder}/{ResourceConst.ConfDataFolder}/{folder}";

    private static void CopyFile(string folder, string target)
    {
        Directory.CreateDirectory(target);
        var plugin = PluginTool.instance;
        int count = plugin.GetAssetFilesNumber(folder);
        for (int i = 0; i < count; i++)
        {
            string asset = plugin.GetAssetFileName(i);
            plugin.CopyAFile(asset, $"{target}/{FileUtils.GetFileNameWithSuffix(asset)}");
        }
    }

    /// <summary>Returns the archives of tables in a folder, each with the path of its unpacked file. Other archives are left out.</summary>
    internal static IEnumerable<(string Archive, string Target)> TableArchives(string folder)
    {
        foreach (string archive in Directory.Exists(folder) ? Directory.GetFiles(folder, Archives) : [])
            if (TableOf(archive) is { } target)
                yield return (archive, target);
            else
                Log.Info($"DecompressFile fail:{archive}");
    }

    /// <summary>The file that is unpacked from an archive: "a.dat" from "a_dat.zip". Null if the archive isn't that of a table.</summary>
    internal static string? TableOf(string archive)
    {
        int end = archive.LastIndexOf('_');
        return end > archive.LastIndexOf('/') && Path.GetExtension(archive) == ".zip" ? $"{archive[..end]}.{Path.GetFileNameWithoutExtension(archive[(end + 1)..])}" : null;
    }
}
