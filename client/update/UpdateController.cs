using System.Collections;
using Engine.Device;

namespace Client.Update;

/// <summary>
/// Runs the update, which comes first in every start. It installs what came with the package, offers newer packages, updates the content from the
/// server, and then starts the initialisation of the game. Its routines have the steps in their order. After each failure the player is asked what to
/// do. The present release stays in use until a new one is complete.
/// </summary>
public sealed partial class UpdateController : Component
{
    private const float Percent = 0.01f;
    private const int WWW_REQUEST_TIMEOUT = 30;
    private const float TurnCheckSeconds = 0.5f;

    private static UpdateController? s_Instance;

    public FileList? m_LocalFileList;
    public bool m_InitFileList;

    private readonly ProgramTurn m_Turn = new($"{ResourcePath.persistentDataPath}/update.lock");
    private InstallController? m_InstallController;
    private UpdateAppController? m_UpdateAppController;
    private UpdateResController? m_UpdateResController;
    private UpdatePackResController? m_UpdatePackResController;

    /// <summary>True when the player has taken a new package, whose installer goes on.</summary>
    private bool m_IsLeft;

    /// <summary>True when all listed files were found. The tip that says so then stays on the screen.</summary>
    private bool m_IsFoundComplete;

    /// <summary>The part of the progress bar that the update has filled.</summary>
    private float m_CurUpdateProgress;

    /// <summary>Made on first use; stays for the whole run.</summary>
    public static UpdateController instance
    {
        get
        {
            if (s_Instance.IsAlive())
                return s_Instance;
            var home = new SceneObject(nameof(UpdateController));
            home.SurviveSceneChange();
            return s_Instance = home.AddComponent<UpdateController>();
        }
    }

    /// <summary>The list of this device's bundles while they are checked or updated.</summary>
    public FileList? localFileList => m_LocalFileList;

    /// <summary>True when the update has ended and this device's bundles match the server's list.</summary>
    public bool isInitFileList => m_InitFileList;

    /// <summary>True when the update has ended and the game is being initialised.</summary>
    public bool IsUpdateEnd { get; private set; }

    public long curDownloadAppPos => m_UpdateAppController.OrNull()?.curDownloadAppPos ?? 0;

    public long totalDownloadAppSize => m_UpdateAppController.OrNull()?.totalDownloadSize ?? 0;

    private static UpdateManager Server => UpdateManager.GetInstance();

    private static MiniClientManager Mini => MiniClientManager.GetInstance();

    public static void BeginUpdate()
    {
        StartupLogUtil.Log("开始更新", report_back: true, report_third: true);
        StartupLogUtil.Log("新端测试启动", report_back: true, report_third: true);

        // New publish information restarts the update, even if the old one still waits for an answer.
        instance.StopAllRoutines();
        instance.StartRoutine(instance.Lead());
    }

    protected override void OnDestroyed() => m_Turn.Dispose();

    /// <summary>Runs the update. If it ends unexpectedly, the player is asked what to do, and isn't left with a bar that doesn't move.</summary>
    private IEnumerator Lead()
    {
        IsUpdateEnd = m_IsLeft = m_IsFoundComplete = false;
        yield return AwaitTurn();
        yield return StartRoutine(StartUpdate());
        if (!IsUpdateEnd && !m_IsLeft)
            Server.ShowUpdateResFailPanel(UpdateManager.ErrorMsgCodeDefine.ERR_DOWNLOAD_RES, (Action)UpdateEnd, (Action)UpdateManager.QuitGame);
    }

    /// <summary>Waits until no other game on the same data installs or updates it.</summary>
    private IEnumerator AwaitTurn()
    {
        var versions = (ClientVersion.resVersion, ClientVersion.confResVersion);
        while (!m_Turn.TryTake())
        {
            UpdateManager.ShowUpdateTip(ESystemTextType.ESystemText_MultiProcessError);
            yield return new WaitForSeconds(TurnCheckSeconds);
        }

        // Another game may have been killed while it moved a release into place. This one then completes that.
        Preferences.Renew();
        yield return PutReleaseInPlace();

        // The other game has installed another version, and the publisher's answer was for the old one. It is asked again.
        if (versions != (ClientVersion.resVersion, ClientVersion.confResVersion))
            Server.hasGetUpdateResInfo = false;
    }

    private IEnumerator StartUpdate()
    {
        CreateBundleFolder();
        StartupLogUtil.Log("检查新端安装", report_back: true, report_third: true);
        m_CurUpdateProgress = ChannelSetting.updateInitProgress * Percent;
        if (!IsInstalled())
        {
            var installed = new UpdateAnswer<bool>();
            yield return Install(installed);
            if (!installed.Value)
                yield break;
        }
        yield return Repair();

        var goesOn = new UpdateAnswer<bool>();
        yield return CheckUpdate(goesOn);
        m_IsLeft = !goesOn.Value;
        if (m_IsLeft)
            yield break;

        yield return UpdateContent();
        UpdateEnd();
    }

    private static void CreateBundleFolder()
    {
        try
        {
            Directory.CreateDirectory(ResourcePath.persistentBundlePath);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"CreateDirectory : {exception}");
        }
    }

    /// <summary>A list that can't be read counts as missing.</summary>
    private static bool IsInstalled()
        => ClientVersion.clientVersion == ApplicationSetting.resVersion?.AppVersionInt
            && UpdateManager.LoadLocalFileList() != null && UpdateManager.LoadLocalConfFileList() != null;

    /// <summary>Ends together with the routine of the installation, even if that fails.</summary>
    private IEnumerator Install(UpdateAnswer<bool> installed)
    {
        // If only a list was lost, the package's old content is installed again, while the publisher's answer was for a newer version. It is asked
        // again.
        if ((ClientVersion.resVersion, ClientVersion.confResVersion) != (0, 0))
            Server.hasGetUpdateResInfo = false;
        yield return Part(ref m_InstallController).StartInstall(() => installed.Set(true));
    }

    /// <summary>This also runs right after the installation, because the package itself may contain damaged files.</summary>
    private static IEnumerator Repair()
    {
        var confList = UpdateManager.LoadLocalConfFileList();
        var doubted = ClientVersion.DoubtsPackage ? UpdateManager.LoadLocalFileList() : null;
        var repair = Task.Run(() =>
        {
            InstalledFiles.Repair(confList);
            return InstalledFiles.GiveUpDamaged(doubted);
        });
        yield return EndOf(repair);

        // With version 0 the package counts as incomplete, and the update downloads what is missing.
        if (repair.Result)
        {
            if (!UpdateManager.SaveFileList(doubted, UpdateManager.localFileListPath))
                yield break;
            ClientVersion.resVersion = 0;
        }
        if (doubted != null)
            ClientVersion.DoubtsPackage = false;
    }

    private IEnumerator CheckResVersion()
    {
        if (Server.hasGetUpdateResInfo)
            yield break;
        StartupLogUtil.Log("请求资源更新信息", report_back: true);
        var asked = new UpdateAnswer<bool>();
        Server.RequestResUpdateInfo(() => asked.Set(true));
        yield return asked;
    }

    private static void LogDecision()
    {
        StartupLogUtil.Log($"请求资源更新信息_{Server.need_update_res}", report_back: true);
        StartupLogUtil.Log($"本地资源: {ClientVersion.resVersion}, 服务器资源 : {Server.updateResVersion}, 是否更新={Server.need_update_res}");
        StartupLogUtil.Log($"请求Conf资源更新信息_{Server.need_update_conf_res}", report_back: true);
        StartupLogUtil.Log($"本地Conf资源 : {ClientVersion.confResVersion}, 服务器Conf资源 : {Server.updateConfResVersion}, 是否更新={Server.need_update_conf_res}");
        StartupLogUtil.Log($"是否检查资源完整_{Server.checkResComplete}", report_back: true);
    }

    private void UpdateEnd()
    {
        m_CurUpdateProgress = 1;
        UILoadingPanel.SetViceLoadingText("");
        if (!m_IsFoundComplete)
            UpdateManager.ShowUpdateTip(ESystemTextType.ESystemText_LocalInit);
        ClearUpdateCache();
        m_Turn.Dispose();
        IsUpdateEnd = true;
        StartupController.Instance.OrNull()?.UpdateEnd();
    }

    /// <summary>Removes everything but the download of a newer package, which may go on during play.</summary>
    private void ClearUpdateCache()
    {
        Remove(ref m_InstallController);
        Remove(ref m_UpdateResController);
        Remove(ref m_UpdatePackResController);
        m_LocalFileList = null;
    }

    private T Part<T>(ref T? part) where T : Component, new() => part.OrNull() ?? (part = Owner.AddComponent<T>());

    private static void Remove<T>(ref T? part) where T : Component
    {
        part.OrNull()?.Destroy();
        part = null;
    }
}
