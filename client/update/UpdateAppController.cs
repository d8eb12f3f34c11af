/*
 * Downloads an application package, continues an interrupted download and starts the installation.
 * OpenUpdateURL starts FetchAndInstall, which installs a complete package straight away or else
 * runs an AppDownload while Watch shows its progress. The state that outlasts a run is the file
 * itself and the stored position, version, size and checksum. A position above 0 describes an
 * unfinished file, while 0 leaves it to IsComplete to decide whether the file can be installed.
 * CheckEnableInstallLatestApp makes the same decision without downloading anything.
 */
using System.Collections;
using Client.Platform;
using Engine.Device;
using static Client.Update.UpdateManager;

namespace Client.Update;

/// <summary>
/// Fetches application packages: at once when the player wants one, or slowly while the game is played. What an earlier run has
/// fetched is kept and continued.
/// </summary>
public sealed partial class UpdateAppController : Component
{
    internal const int ERR_HTTP_REQUEST = -1;
    internal const int ERR_DOWNLOAD_APP = -2;
    internal const int ERR_WRITE_APP = -3;
    internal const int ERR_NO_ENOUGH_SPACE = -4;

    private const string PackageEnding = ".apk";
    private const int BUFFER_SIZE = 65536;
    private const int ForegroundTries = 1;
    private const float QuitDelay = 0.2f;
    private const string VersionKey = "app_version_key";
    private const string SizeKey = "app_size_key";
    private const string CrcKey = "app_crc_key";

    /// <summary>
    /// Null until the first download is created, and the two properties below report 0 until then.
    /// </summary>
    private AppDownload? m_Download;

    public long curDownloadAppPos => m_Download?.Position ?? 0;

    public long totalDownloadSize => m_Download?.Total ?? 0;

    internal static string PackageFolder => $"{ResourcePath.persistentDataPath}/App";

    private static string PositionKey => $"DownloadAppPos_{Product.Identifier}";

    /// <summary>Where the package of an address is kept.</summary>
    internal static string PackageFile(string url) => ResourcePath.PathInside(PackageFolder, FileUtils.GetFileNameWithSuffix(url));

    /// <summary>Fetches a package and hands it to the installer. Any other address is opened in the browser.</summary>
    public void OpenUpdateURL(string url)
    {
        StartupLogUtil.Log("触发新端下载", true, false);
        if (string.IsNullOrEmpty(url))
            return;
        if (!IsPackage(url))
        {
            Browser.Open(url);
            return;
        }
        ShowUpdateTip(ESystemTextType.ESystemText_UpdateApp);
        StartRoutine(FetchAndInstall(url, PackageFile(url)));
    }

    /// <summary>Whether a download of an earlier run is complete and fits what the server offers now.</summary>
    /// <param name="checkDel">Deletes everything else in the folder of the packages.</param>
    public static bool CheckEnableInstallLatestApp(string url, bool checkDel)
    {
        if (!IsPackage(url) || PackageFile(url) is not { Length: > 0 } file)
            return false;
        Log.Info($"CheckEnableInstallLatestApp localFilePath = {file}");
        // Directory.GetFiles may return backslashes on Windows, so they are replaced before the
        // comparison. Otherwise the wanted package would not match its own path and would be
        // deleted with the rest.
        if (checkDel && Directory.Exists(PackageFolder))
            foreach (string other in Directory.GetFiles(PackageFolder))
                if (other.Replace('\\', '/') != file)
                    File.Delete(other);
        if (!File.Exists(file))
            return false;

        long position = StoredSize.Read(PositionKey);
        if (position < 1 && IsComplete(file, UpdateManager.GetInstance().realLatestAppVersion))
            return true;
        // An unfinished file is kept only if its length equals the stored position. With 5000
        // stored and 5000 bytes on disk it stays for a later download, but the result is still
        // false. With 4000 bytes on disk, or with 0 stored and a failed completeness check, it is
        // deleted.
        if (position < 1 || new FileInfo(file).Length != position)
        {
            Log.Warning($"{file} is no complete package, and no beginning of one either: {new FileInfo(file).Length} bytes, expected {position}");
            File.Delete(file);
        }
        return false;
    }

    /// <summary>
    /// The ending must match exactly, including its case. An address that ends in ".apk?x=1" or
    /// ".APK" is no package here, so OpenUpdateURL opens it in the browser.
    /// </summary>
    private static bool IsPackage(string? url) => url?.EndsWith(PackageEnding, StringComparison.Ordinal) == true;

    /// <summary>
    /// The checksum comes last, so it is calculated only when version and size already match. The
    /// file must exist, because reading the length of a missing one throws.
    /// </summary>
    private static bool IsComplete(string file, int version)
        => Preferences.ReadInt(VersionKey) == version && StoredSize.Read(SizeKey) == new FileInfo(file).Length && Preferences.ReadText(CrcKey) == FileCRC32.GetStrCrc(file);

    private static void StoreComplete(string file, int version)
    {
        long size = new FileInfo(file).Length;
        string crc = FileCRC32.GetStrCrc(file);
        StartupLogUtil.Log($"新端下载结束 version = {version}, size = {size}, crc = {crc}");
        Preferences.Write(VersionKey, version);
        Preferences.Write(CrcKey, crc);
        StoredSize.Write(SizeKey, size);
        // From here on the file no longer counts as a beginning. Were the old position left, the
        // next check would treat the finished package as unfinished and not install it.
        StoredSize.Write(PositionKey, 0);
        Preferences.Save();
    }

    /// <summary>Where the download of a file can go on. What does not fit the stored place is deleted.</summary>
    private static long ResumePosition(string file)
    {
        long position = StoredSize.Read(PositionKey);
        if (!File.Exists(file))
            return 0;
        // With 3000 stored and 3000 bytes on disk, the download goes on at 3000. With 3500 bytes
        // on disk, the file is deleted and the download starts at 0.
        if (position > 0 && position == new FileInfo(file).Length)
            return position;
        File.Delete(file);
        return 0;
    }

    private IEnumerator FetchAndInstall(string url, string file)
    {
        StartupLogUtil.Log($"StaHttpWebDownload:{file}", true, false);
        int version = UpdateManager.GetInstance().updateAppVersion;
        if (File.Exists(file) && StoredSize.Read(PositionKey) < 1 && IsComplete(file, version))
        {
            StartupLogUtil.Log("直接安装", true, false);
            InstallApp(file);
            yield break;
        }

        m_Download = new AppDownload(url, file, ResumePosition(file), BUFFER_SIZE, rest: 0, ForegroundTries);
        m_Download.Start();
        yield return Watch(m_Download);
        // Watch can end without having stored the last bytes, so the final position is written
        // here. After a failure, the retry button calls OpenUpdateURL again, and ResumePosition
        // compares this value with the file.
        StoredSize.Write(PositionKey, m_Download.Position);
        if (m_Download.Ended!.Code == 0)
        {
            StoreComplete(file, version);
            InstallApp(file);
            yield break;
        }
        StartupLogUtil.LogError("新端下载错误", true, true, ["错误信息"], [$"{url} ------------- {m_Download.Ended.Problem}"]);
        UpdateManager.GetInstance().ShowUpdateAppFailedPanel(url, (Action)(() => OpenUpdateURL(url)), (Action)QuitGame);
    }

    /// <summary>Shows how it goes on. Asks once, as soon as the size is known, when the device has too little room.</summary>
    private static IEnumerator Watch(AppDownload download)
    {
        bool hasRoom = false;
        while (download.Ended == null)
        {
            yield return null;
            // The total is 0 until the size is known. The flag is set before the check, so the
            // question comes at most once per download. Only the remainder needs room: with 900
            // bytes in total and 300 fetched, 600 must be free.
            if (download.Total > 0 && !hasRoom)
            {
                hasRoom = true;
                if (!IsLocalSpaceEnough(download.Total - download.Position))
                    yield return AskForRoom(download);
            }
            StoredSize.Write(PositionKey, download.Position);
            ShowDownloadAppInfo(download.Position, download.Total);
        }
    }

    private static IEnumerator AskForRoom(AppDownload download)
    {
        // The download stays paused while the question is open. The routine goes on only when the
        // first button sets the answer, since the other one quits the game.
        download.IsPaused = true;
        var goesOn = new UpdateAnswer<bool>();
        UpdateManager.GetInstance().ShowSpaceNotEnoughPanel(goesOn.Button(true), (Action)QuitGame);
        yield return goesOn;
        download.IsPaused = false;
    }

    private static void InstallApp(string filePath)
    {
        StartupLogUtil.Log("安装新端", true, false);
        PluginTool.instance.Install(filePath);
        CoroutineManager.Quit(QuitDelay);
    }
}
