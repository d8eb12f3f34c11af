using System.Collections;
using Engine.Device;
using Engine.Web;
using static Client.Update.UpdateManager;

namespace Client.Update;

/// <summary>
/// Downloads application packages, at once when the player wants one, or slowly during play. A download of an earlier run is continued.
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
    private const string BegunVersionKey = "app_begun_version_key";

    private AppDownload? m_Download;

    /// <summary>True when the preferences say that the download is complete. The stored position is 0 then and must not be changed.</summary>
    private bool m_IsStoredComplete;

    public long curDownloadAppPos => m_Download?.Position ?? 0;

    public long totalDownloadSize => m_Download?.Total ?? 0;

    internal static string PackageFolder => $"{ResourcePath.persistentDataPath}/App";

    private static string PositionKey => $"DownloadAppPos_{Product.Identifier}";

    /// <summary>Returns the path to which the package with this address is downloaded.</summary>
    internal static string PackageFile(string url) => ResourcePath.PathInside(PackageFolder, FileUtils.GetFileNameWithSuffix(url));

    /// <summary>Downloads a package and starts its installer. If the address isn't that of a package, opens it in the browser.</summary>
    public void OpenUpdateURL(string url)
    {
        StartupLogUtil.Log("触发新端下载", report_back: true);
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

    public void RetryUpdateApp()
    {
        string url = UpdateManager.GetInstance().updateAppUrl;
        Log.Info($"RetryUpdateApp : {WebAddress.WithoutQuery(url)}");
        OpenUpdateURL(url);
    }

    /// <summary>Whether an earlier run has completely downloaded the package that the server offers now.</summary>
    /// <param name="checkDel">Whether all other files in the folder of the packages are deleted.</param>
    public static bool CheckEnableInstallLatestApp(string url, bool checkDel)
    {
        if (!IsPackage(url) || PackageFile(url) is not { Length: > 0 } file)
            return false;
        Log.Info($"CheckEnableInstallLatestApp localFilePath = {file}");
        if (checkDel && Directory.Exists(PackageFolder))
            foreach (string other in Directory.GetFiles(PackageFolder))
                if (other.Replace('\\', '/') != file)
                    File.Delete(other);
        if (!File.Exists(file))
            return false;

        long position = StoredSize.Read(PositionKey);
        long length = new FileInfo(file).Length;
        int version = UpdateManager.GetInstance().realLatestAppVersion;
        if (position < 1 && IsComplete(file, version))
            return true;
        if (position > 0 && position == length)
            return false;
        Log.Warning(position > 0
            ? $"Local fileInfo length:{length} != curDownloadAppPos:{position}"
            : $"version:{version} UpdateAppController.appVersion:{Preferences.ReadInt(VersionKey)} size:{length} UpdateAppController.appSize:{StoredSize.Read(SizeKey)} "
                + $"fileCrc:{FileCRC32.GetStrCrc(file)} UpdateAppController.appCrc:{Preferences.ReadText(CrcKey)}");
        File.Delete(file);
        return false;
    }

    private static bool IsPackage(string? url) => url?.EndsWith(PackageEnding, StringComparison.Ordinal) == true;

    private static bool IsComplete(string file, int version)
        => Preferences.ReadInt(VersionKey) == version && StoredSize.Read(SizeKey) == new FileInfo(file).Length && Preferences.ReadText(CrcKey) == FileCRC32.GetStrCrc(file);

    private void StoreComplete(string file, int version, string said)
    {
        long size = new FileInfo(file).Length;
        string crc = FileCRC32.GetStrCrc(file);
        StartupLogUtil.Log($"{said} version = {version}, size = {size}, crc = {crc}");
        Preferences.Write(VersionKey, version);
        Preferences.Write(CrcKey, crc);
        StoredSize.Write(SizeKey, size);
        StoredSize.Write(PositionKey, 0);
        m_IsStoredComplete = true;
        Preferences.Save();
    }

    /// <summary>
    /// Returns the position at which the download of a version can continue. If the file doesn't match the stored position or belongs to another version, it is
    /// deleted.
    /// </summary>
    private static long ResumePosition(string file, int version)
    {
        long position = StoredSize.Read(PositionKey);
        bool isSameVersion = Preferences.ReadInt(BegunVersionKey, version) == version;
        Preferences.Write(BegunVersionKey, version);
        if (isSameVersion && position > 0 && position == FileUtils.GetFileSize(file))
            return position;
        FileUtils.DeleteFile(file);
        return 0;
    }

    private IEnumerator FetchAndInstall(string url, string file)
    {
        StartupLogUtil.Log($"StaHttpWebDownload:{file}", report_back: true);
        int version = UpdateManager.GetInstance().updateAppVersion;
        if (File.Exists(file) && StoredSize.Read(PositionKey) < 1 && IsComplete(file, version))
        {
            StartupLogUtil.Log("直接安装", report_back: true);
            InstallApp(file);
            yield break;
        }

        m_Download = new AppDownload(url, file, ResumePosition(file, version), () => BUFFER_SIZE, rest: 0, ForegroundTries)
        {
            PausesAtAnswer = true,
            Announced = (long)UpdateManager.GetInstance().updateAppSize << 20,
        };
        m_Download.Start();
        while (!m_Download.HasAnswer && m_Download.Ended == null)
            yield return null;
        if (m_Download.HasAnswer)
        {
            yield return AskWhenRoomIsShort(m_Download);
            yield return Receive(m_Download);
        }
        StorePosition();
        if (m_Download.Ended!.Code == 0)
        {
            StoreComplete(file, version, "新端下载结束");
            InstallApp(file);
            yield break;
        }
        LogFailure(url, m_Download.Ended);
        UpdateManager.GetInstance().ShowUpdateAppFailedPanel(url, (Action)RetryUpdateApp, (Action)QuitGame);
    }

    private static IEnumerator AskWhenRoomIsShort(AppDownload download)
    {
        long missing = Math.Max(download.Total - download.Position, 0);
        StartupLogUtil.Log($"StaHttpWebDownload curDownloadAppPos : {download.Position}  ContentLength: {missing}", report_back: true);
        ShowDownloadAppInfo(download.Position, download.Total);
        if (IsLocalSpaceEnough(missing))
            yield break;
        var goesOn = new UpdateAnswer<bool>();
        UpdateManager.GetInstance().ShowSpaceNotEnoughPanel(goesOn.Button(true), (Action)QuitGame);
        yield return goesOn;
    }

    private static IEnumerator Receive(AppDownload download)
    {
        StartupLogUtil.Log("开始下载新端", report_back: true);
        download.IsPaused = false;
        while (download.Ended == null)
        {
            yield return null;
            ShowDownloadAppInfo(download.Position, download.Total);
        }
    }

    private static void LogFailure(string url, AppDownload.Outcome outcome)
    {
        if (!outcome.IsTimeout)
            Log.Warning($"DownloadApp failed: {WebAddress.WithoutQuery(url)} {outcome.Problem}");
        if (outcome.Code == ERR_HTTP_REQUEST)
            StartupLogUtil.LogError("新端下载错误", report_back: true, report_third: true);
        else if (!outcome.IsTimeout)
            StartupLogUtil.LogError("新端下载失败", report_back: true, report_third: true);
        else
        {
            Log.Warning("DownloadApp timeout!");
            TAManager.T7BaseErrorLog("timeout");
        }
    }

    protected override void OnFocusChanged(bool focused)
    {
        if (!focused)
            StorePosition();
    }

    protected override void OnQuit() => StopDownload();

    protected override void OnDestroyed() => StopDownload();

    private void StopDownload()
    {
        m_Download?.Stop();
        StorePosition();
    }

    private void StorePosition()
    {
        if (m_Download != null && !m_IsStoredComplete)
            StoredSize.Write(PositionKey, m_Download.Position);
    }

    public static void InstallApp(string filePath)
    {
        StartupLogUtil.Log("安装新端", report_back: true);
        PluginTool.instance.Install(filePath);
        CoroutineManager.Quit(QuitDelay);
    }
}
