using Engine.Device;

namespace Client.Update;

/// <summary>The versions of what is installed on this device. Setting one stores it at once.</summary>
public static class ClientVersion
{
    public const string clientVersionKey = "ClientVersionKey";
    public const string resVersionKey = "ResVersionKey";
    public const string confResVersionKey = "ConfResVersionKey";
    public const string operConfVersionKey = "OperConfVersionKey";
    private const string DoubtKey = "PackageDoubtKey";
    private const string PackageKey = "PackageSumKey";

    /// <summary>The version of the application package from which the data was installed.</summary>
    public static int clientVersion
    {
        get => Preferences.ReadInt(clientVersionKey);
        set => Store(clientVersionKey, value);
    }

    /// <summary>
    /// True when the bundles in the package must still be compared with their list, because the package was just installed, or because one of them couldn't be
    /// opened.
    /// </summary>
    public static bool DoubtsPackage
    {
        get => Preferences.ReadInt(DoubtKey) != 0;
        set => Store(DoubtKey, value ? 1 : 0);
    }

    public static int resVersion
    {
        get => Preferences.ReadInt(resVersionKey);
        set => Store(resVersionKey, value);
    }

    public static int confResVersion
    {
        get => Preferences.ReadInt(confResVersionKey);
        set => Store(confResVersionKey, value);
    }

    public static string operConfVersion
    {
        get => Preferences.ReadText(operConfVersionKey);
        set
        {
            Preferences.Write(operConfVersionKey, value);
            Preferences.Save();
        }
    }

    public static string resVersionStr => VersionInt2String(resVersion);

    public static string confResVersionStr => VersionInt2String(confResVersion);

    public static string clientVersionStr => AppVersionInt2String(clientVersion);

    public static string hotCodeVersionStr => AppVersionInt2String(ApplicationSetting.hotCodeVersion?.HotCodeVersionInt ?? 0);

    /// <summary>The text of a resource version: 102003004 is "10.20.3.4".</summary>
    public static string VersionInt2String(int vs) => $"{vs / 10_000_000}.{vs % 10_000_000 / 100_000}.{vs % 100_000 / 1_000}.{vs % 1_000}";

    /// <summary>The text of an application version: 10203 is "1.2.3".</summary>
    public static string AppVersionInt2String(int vs) => $"{vs / 10_000}.{vs % 10_000 / 100}.{vs % 100}";

    /// <summary>Finds out whether the package was built again with the same version. If so, it is installed again.</summary>
    public static void NotePackage()
    {
        string bundles = ResourcePath.streamingBundlePath;
        string[] files =
        [
            $"{bundles}/{ResourceConst.FileListName}",
            $"{bundles}/{ResourceConst.ConfDataFolder}/{ResourceConst.ConfFileListName}",
            $"{Folders.Package}/{ResourceConst.ResourceOperConf}",
        ];
        string package = string.Join(' ', files.Select(FileCRC32.GetIntCrc).Select(sum => $"{sum:x8}"));
        string before = Preferences.ReadText(PackageKey);
        if (before == package)
            return;
        Preferences.Write(PackageKey, package);
        Store(clientVersionKey, before.Length > 0 ? 0 : clientVersion);
    }

    /// <summary>Does nothing, because the values are always read from the stored preferences.</summary>
    public static void ClearLocalVersion() { }

    private static void Store(string key, int value)
    {
        Preferences.Write(key, value);
        Preferences.Save();
    }
}
