using System.Collections;
using Engine.Device;

namespace Client.Update;

/// <summary>
/// Leads the update, the first thing in every start: installs what came with the package, offers newer packages, brings the
/// content in line with the server's, and then hands over to the initialisation of the game. The steps stand in its routines in the order
/// in which they happen; each failure puts a question to the player and goes on with the answer. Until a new release is whole, that is the one in use.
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

    /// <summary>The player has taken a new package, and its installer goes on.</summary>
    private bool m_IsLeft;

    /// <summary>The files were counted and none was missing; the tip of that check stays.</summary>
    private bool m_IsFoundComplete;

    /// <summary>The part of the bar that the update has reached.</summary>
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

    /// <summary>The update has ended with this device's bundles in step with the server's.</summary>
    public bool isInitFileList => m_InitFileList;

    /// <summary>The update has come to its end, and the game is being initialised.</summary>
    public bool IsUpdateEnd { get; private set; }

    public long curDownloadAppPos => m_UpdateAppController.OrNull()?.curDownloadAppPos ?? 0;

    public long totalDownloadAppSize => m_UpdateAppController.OrNull()?.totalDownloadSize ?? 0;

    private static UpdateManager Server => UpdateManager.GetInstance();

    private static MiniClientManager Mini => MiniClientManager.GetInstance();

    public static void BeginUpdate()
    {
        StartupLogUtil.Log("开始更新", report_back: true, report_third: true);
        StartupLogUtil.Log("新端测试启动", report_back: true, report_third: true);

        // New publish information begins the update anew; the one before still waits for an answer.
        instance.StopAllRoutines();
        instance.StartRoutine(instance.Lead());
    }

    protected override void OnDestroyed() => m_Turn.Dispose();

    /// <summary>A step that breaks off where nobody foresaw it must not leave the player before a bar that rests.</summary>
    private IEnumerator Lead()
    {
        IsUpdateEnd = m_IsLeft = m_IsFoundComplete = false;
        yield return AwaitTurn();
        yield return StartRoutine(StartUpdate());
        if (!IsUpdateEnd && !m_IsLeft)
            Server.ShowUpdateResFailPanel(UpdateManager.ErrorMsgCodeDefine.ERR_DOWNLOAD_RES, (Action)UpdateEnd, (Action)UpdateManager.QuitGame);
    }

    /// <summary>Another game on the same data may be installing or updating it, or have done so since this one began.</summary>
    private IEnumerator AwaitTurn()
    {
        var versions = (ClientVersion.resVersion, ClientVersion.confResVersion);
        while (!m_Turn.TryTake())
        {
            UpdateManager.ShowUpdateTip(ESystemTextType.ESystemText_MultiProcessError);
            yield return new WaitForSeconds(TurnCheckSeconds);
        }

        // Another game may have been killed while it put a release in place. This one then completes that.
        Preferences.Renew();
        yield return PutReleaseInPlace();

        // The other game has installed something, so the publisher's answer, which was for the earlier versions, no longer counts.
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

    /// <summary>Ends with the install's own routine, also where that breaks off.</summary>
    private IEnumerator Install(UpdateAnswer<bool> installed)
    {
        // Where a list was lost, the package's content comes back, and the publisher has answered for a newer one.
        if ((ClientVersion.resVersion, ClientVersion.confResVersion) != (0, 0))
            Server.hasGetUpdateResInfo = false;
        yield return Part(ref m_InstallController).StartInstall(() => installed.Set(true));
    }

    /// <summary>Also right after the install: the package itself may hold something damaged.</summary>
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

        // The package then counts as one that lacks some bundles, so the update fetches them.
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

    /// <summary>Only the download of a newer package may go on while the game is played.</summary>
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
