using System.Collections;
using Engine.Device;

namespace Client.Update;

/// <summary>
/// Runs the update, which is the first part of each start. It installs the content of the package, offers newer packages, updates the content from the
/// server, and then starts the initialisation of the game. After each failure the player is asked what to do. The current release stays in use until a new
/// one is complete.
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

    /// <summary>True when the player installs a new package. The update has ended then.</summary>
    private bool m_IsLeft;

    /// <summary>True when all listed files were found. The text about this then stays on the screen.</summary>
    private bool m_IsFoundComplete;

    /// <summary>The progress of the update, as a part of the progress bar.</summary>
    private float m_CurUpdateProgress;

    /// <summary>Created when it is first used, and kept until the program ends.</summary>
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

        // When new information about the update arrives, the update starts again, even if the old one is still waiting for an answer.
        instance.StopAllRoutines();
        instance.StartRoutine(instance.Lead());
    }

    protected override void OnDestroyed() => m_Turn.Dispose();

    /// <summary>Runs the update. If it ends unexpectedly, the player is asked what to do. Otherwise the progress bar would just stand still.</summary>
    private IEnumerator Lead()
    {
        IsUpdateEnd = m_IsLeft = m_IsFoundComplete = false;
        yield return AwaitTurn();
        yield return StartRoutine(StartUpdate());
        if (!IsUpdateEnd && !m_IsLeft)
            Server.ShowUpdateResFailPanel(UpdateManager.ErrorMsgCodeDefine.ERR_DOWNLOAD_RES, (Action)UpdateEnd, (Action)UpdateManager.QuitGame);
    }

    /// <summary>Waits while another running game installs or updates the same data.</summary>
    private IEnumerator AwaitTurn()
    {
        var versions = (ClientVersion.resVersion, ClientVersion.confResVersion);
        while (!m_Turn.TryTake())
        {
            UpdateManager.ShowUpdateTip(ESystemTextType.ESystemText_MultiProcessError);
            yield return new WaitForSeconds(TurnCheckSeconds);
        }

        // Another game may have been stopped while it was moving the files of a release. This game then completes that.
        Preferences.Renew();
        yield return PutReleaseInPlace();

        // The other game has installed a different version, but the server's answer was for the old one. So it is requested again.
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

    /// <summary>Runs the installation. This routine also ends if the installation fails.</summary>
    private IEnumerator Install(UpdateAnswer<bool> installed)
    {
        // If only a list was missing, the old content of the package is installed again. The server's answer was for a newer version, so it is requested
        // again.
        if ((ClientVersion.resVersion, ClientVersion.confResVersion) != (0, 0))
            Server.hasGetUpdateResInfo = false;
        yield return Part(ref m_InstallController).StartInstall(() => installed.Set(true));
    }

    /// <summary>Restores damaged files. This is also done directly after the installation, because the package itself may contain damaged files.</summary>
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

    /// <summary>Removes all parts of the update except the download of a newer package, which may continue during play.</summary>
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
