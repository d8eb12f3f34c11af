using Engine.Device;
using static Client.Update.MiniUpdateDelegate;

namespace Client.Update;

/// <summary>
/// Controls the background download of a micro client: reports the results to those who wait for them, and checks the network and the free space. When all
/// content has been downloaded, the client becomes a full client, and this component removes itself.
/// </summary>
public sealed partial class MiniUpdateController : Component
{
    /// <summary>How many results are reported in a frame.</summary>
    public static int s_DownloadedFrameCount = 10;

    /// <summary>How many frames pass between two checks of the network.</summary>
    public static int s_CheckNetInterval = 100;

    private static MiniUpdateController? s_Instance;

    private readonly MiniDownloadQueue m_Queue = new();
    private string m_ResUpdateUrl = "";
    private string m_StandbyResUpdateUrl = "";
    private string m_LocalBundleFolder = "";
    private string m_TmpCacheResPath = "";
    private bool m_StartupUpdate;
    private volatile bool m_IsPauseUpdate = true;
    private int m_UpdateFrame;
    private NetworkKind m_CurNetState;
    private ResUpdateComplete? m_OnMiniUpdateComplete;

    /// <summary>The free space in bytes when it was last read, minus the bytes that have been downloaded since.</summary>
    private long m_LocalSDCardSize = long.MaxValue;
    private long m_NeedDownloadSize;

    /// <summary>Created when it is first used, and again if the last one has removed itself.</summary>
    public static MiniUpdateController instance
    {
        get
        {
            if (s_Instance.IsAlive())
                return s_Instance;
            var home = new SceneObject(nameof(MiniUpdateController));
            home.SurviveSceneChange();
            return s_Instance = home.AddComponent<MiniUpdateController>();
        }
    }

    /// <summary>True while bundles are missing, including those that the server doesn't have.</summary>
    public static bool LacksBundles => s_Instance.IsAlive() && s_Instance.m_Queue.LacksBundles;

    /// <summary>True while missing bundles are being downloaded, or will be downloaded as soon as the client has started.</summary>
    public static bool IsFetching => s_Instance.IsAlive() && s_Instance.isMiniClientReady;

    /// <summary>True when the missing bundles are known and there are some.</summary>
    public bool isMiniClientReady { get; private set; }

    public long totalDownloadSize { get; private set; }

    public long needDownloadSize => Interlocked.Read(ref m_NeedDownloadSize);

    private static MiniUpdateDelegate Requests => MiniUpdateDelegate.GetInstance();

    public void Init(string resUrl, string standbyResUrl, string localBundleFolder)
    {
        (m_ResUpdateUrl, m_StandbyResUpdateUrl, m_LocalBundleFolder) = (resUrl, standbyResUrl, localBundleFolder);
        m_TmpCacheResPath = localBundleFolder + "/temp/";
        ReadFreeSpace();
        Guarded.Run($"making {m_TmpCacheResPath}", () => Directory.CreateDirectory(m_TmpCacheResPath));
    }

    public void Clear()
    {
        m_Queue.Fill([]);
        m_ServerMiniFileList = null;
        totalDownloadSize = m_NeedDownloadSize = 0;
        isMiniClientReady = false;
        m_OnMiniUpdateComplete = null;
    }

    /// <summary>Called when the regular update has ended and saved its list. The download threads can start now.</summary>
    public void StartupUpdate()
    {
        m_StartupUpdate = true;
        ReloadLocalFileList();
        RunUpdateThread();
    }

    /// <summary>
    /// Pauses or continues the download. During a pause, only forced bundles are downloaded. Returns false if there is no download or too little space.
    /// </summary>
    public bool PauseUpdate(bool pause)
    {
        if (!isMiniClientReady)
            return false;
        if (!pause && !CheckLocalSpaceEnough(needDownloadSize, resetSize: true))
        {
            TellOfFullDisk(resuming: true);
            return false;
        }
        m_IsPauseUpdate = pause;
        if (m_StartupUpdate)
            RunUpdateThread();
        return true;
    }

    public bool IsPauseUpdate() => m_IsPauseUpdate;

    public BundleInfo? GetMiniBundleInfo(string? bundleName) => m_Queue.Find(bundleName);

    public static BundleInfo? GetBundleInfo(List<BundleInfo>? bundleList, string? bundleName) => FileList.GetBundleInfo(bundleName, bundleList);

    public int GetForceDownloadListIndex(BundleInfo? bundleInfo) => m_Queue.IndexOfForced(bundleInfo);

    public void ForceDownloadRes(string bundleName) => m_Queue.Force(bundleName);

    public void RaiseResPriority(string bundleName) => m_Queue.Raise(bundleName);

    /// <summary>A bundle that has been downloaded since the caller found it missing is reported in the next frame.</summary>
    public long RegisterResUpdateDel(List<string> resPathList, ResUpdateComplete? callback, object?[]? args, bool isPatient)
    {
        List<BundleInfo> bundles = [.. resPathList.Select(m_Queue.FindAwaitable).OfType<BundleInfo>().Distinct()];
        m_Queue.Await(bundles);
        return Requests.AddResUpdateDelegate(bundles, callback, args, isPatient);
    }

    public void UnRegisterResUpdateDel(long uID) => Requests.RemoveResUpdateDelegate(uID);

    public long GetMiniBundleSizeByPaths(List<string>? paths) => paths?.Sum(path => (long)(GetMiniBundleInfo(path)?.size ?? 0)) ?? 0;

    /// <param name="bundles">The entries that are found are added to this list.</param>
    public long GetMiniBundleSizeByPaths(List<string>? paths, ref List<BundleInfo>? bundles)
    {
        if (paths == null)
            return 0;
        List<BundleInfo> found = [.. paths.Select(m_Queue.FindAwaitable).OfType<BundleInfo>()];
        (bundles ??= []).AddRange(found);
        return FileList.GetListSize(found);
    }

    /// <param name="size">How many bytes of the bundle have been received.</param>
    public bool IsMiniBundleDownloaded(BundleInfo? bundleInfo, out long size)
    {
        size = bundleInfo?.size ?? 0;
        if (bundleInfo == null || GetMiniBundleInfo(bundleInfo.bundleName) == null)
            return true;
        size = Math.Min(size, m_DownloadingResInfoList.Find(worker => worker.m_CurDownloadBundleInfo == bundleInfo)?.m_CurDownloadBundleSize ?? 0);
        return false;
    }

    /// <param name="resetSize">Whether the free space is read from the device again.</param>
    public bool CheckLocalSpaceEnough(long size, bool resetSize)
    {
        if (!MiniClientManager.s_IsCheckLocalSpace)
            return true;
        if (resetSize)
            ReadFreeSpace();
        return Interlocked.Read(ref m_LocalSDCardSize) >= Math.Max(size, 0) + MiniClientManager.s_NeedFreeSpaceSize;
    }

    protected override void OnUpdate()
    {
        if (!isMiniClientReady || !m_StartupUpdate)
            return;

        if (m_UpdateFrame++ >= s_CheckNetInterval)
        {
            m_UpdateFrame = 0;
            CheckNetwork();
            SendFailLogs();
        }
        foreach (var worker in m_DownloadingResInfoList)
            worker.Update();

        bool hasArrivals = TellOutcomes();
        bool hasFailures = Interlocked.Exchange(ref m_UpdateResErrorCode, 0) != 0;
        if ((hasArrivals || hasFailures) && !CheckLocalSpaceEnough(needDownloadSize, resetSize: hasFailures))
        {
            TellOfFullDisk(resuming: false);
            PauseUpdate(true);
        }
        if (m_Queue.IsIdle)
            OnNothingLeft();
    }

    private static void TellOfFullDisk(bool resuming)
        => Guarded.Run("telling the scripts of a full disk", () => CallLuaMethodManager.MiniClientLocalSpaceNotEnough(resuming));

    private void ReadFreeSpace()
        => Interlocked.Exchange(ref m_LocalSDCardSize, PluginTool.instance.GetInstallAssetsSDCardSize() is > 0 and var free ? free : long.MaxValue);

    private void CheckNetwork()
    {
        if (Network.Kind == m_CurNetState)
            return;
        m_CurNetState = Network.Kind;
        m_Queue.EndRests();
        MiniClientManager.GetInstance().OnNetStateChange((int)m_CurNetState);
    }

    /// <summary>Returns whether a bundle has been downloaded.</summary>
    private bool TellOutcomes()
    {
        bool hasArrivals = false;
        for (int told = 0; told < s_DownloadedFrameCount && m_Queue.TryTakeOutcome(out var bundle, out bool success); told++)
        {
            hasArrivals |= success;
            Requests.OnResDownloaded(bundle, success, mayStillCome: !success && !m_Queue.HasRefused(bundle));
        }
        return hasArrivals;
    }
}
