using Engine.Device;
using static Client.Update.MiniUpdateDelegate;

namespace Client.Update;

/// <summary>
/// Knows whether this is a micro client, which downloads most of its content during play, and gives other classes access to the download. On a full client, all
/// content counts as present, so callers don't need to distinguish. Main thread only.
/// </summary>
public sealed partial class MiniClientManager : BaseSingle<MiniClientManager>
{
    public const string MiniClientKey = "MiniClient";

    // The download threads also use these values.
    public static volatile int s_TryReDownloadCnt = 1;
    public static volatile bool s_IsReportLog = true;

    /// <summary>If true, a bundle that the server doesn't have is requested again.</summary>
    public static volatile bool s_ForceReloadAllRes;

    /// <summary>How many bytes must stay free besides a download.</summary>
    public static long s_NeedFreeSpaceSize;
    public static bool s_IsCheckLocalSpace = true;

    /// <summary>
    /// If true, missing files of a scene, or of the user interface, are downloaded at once, even during a pause. If false, they only get a higher priority.
    /// </summary>
    public static bool s_ForceDownloadSceneRes = true, s_ForceDownloadUIRes = true;

    public bool m_IsMiniClient = true;

    /// <summary>Whether the download starts as soon as the scripts are ready.</summary>
    public bool m_IsSelUpdateDirect = true;

    private Action<EMiniUpdateType>? m_CheckMiniClientComplete;

    public bool isMiniClient => m_IsMiniClient;

    public bool isSelUpdateDirect { get => m_IsSelUpdateDirect; set => m_IsSelUpdateDirect = value; }

    public long totalDownloadSize => Controller.totalDownloadSize;

    public long needDownloadSize => Controller.needDownloadSize;

    private static MiniUpdateController Controller => MiniUpdateController.instance;

    public override void OnInit() => isInited = true;

    /// <summary>Called when the player returns to the login. The loading screen no longer waits for a download then.</summary>
    public override void Clear()
    {
        ClearForceDownloadInfo();
        MiniUpdateController.ForgetWholeDownload();
    }

    /// <summary>Called with the settings of the server. A client that has once had all content stays a full client.</summary>
    public void SetMiniClientInfo(bool enableMini, bool lowCloseMini)
    {
        Log.Info($"SetMiniClientInfo enableMini:{enableMini} lowCloseMini:{lowCloseMini}");
        if (!enableMini)
            m_IsMiniClient = false;
        else if (Preferences.Has(MiniClientKey))
            m_IsMiniClient = Preferences.ReadInt(MiniClientKey) == 1;
        else
            SetMiniClientState(true);
    }

    /// <summary>Changes a micro client to a full client, unless bundles are missing. A full client can't be changed back.</summary>
    public void SetMiniClientState(bool isMiniClient)
    {
        Log.Info($"SetMiniClientState : {isMiniClient}");
        if (!m_IsMiniClient || (!isMiniClient && MiniUpdateController.LacksBundles))
            return;
        m_IsMiniClient = isMiniClient;
        Preferences.Write(MiniClientKey, isMiniClient ? 1 : 0);
        Preferences.Save();
    }

    public void Init(string resUrl, string standbyResUrl, string localBundleFolder, Action<EMiniUpdateType> onCheckMiniClientComplete)
    {
        Controller.Init(resUrl, standbyResUrl, localBundleFolder);
        m_CheckMiniClientComplete = onCheckMiniClientComplete;
    }

    public void StartMiniUpdate()
        => CheckMiniUpdateComplete(Network.Kind == NetworkKind.Local ? EMiniUpdateType.EMiniUpdate_OnlyWifi : EMiniUpdateType.EMiniUpdate_ShowSelUI);

    public void CheckMiniUpdateComplete(EMiniUpdateType eMiniUpdateType) => m_CheckMiniClientComplete?.Invoke(eMiniUpdateType);

    /// <summary>The download only starts by itself on a network that is free of charge for the player.</summary>
    public void OnNetStateChange(int netState)
    {
        if (!m_IsMiniClient)
            return;
        Log.Info($"OnNetStateChange : {(NetworkKind)netState}");
        PauseUpdate(netState < (int)NetworkKind.Local);
        CallLuaMethodManager.OnMiniClientNetStateChange(netState);
    }

    public void PauseUpdate(bool pause)
    {
        if (m_IsMiniClient)
            Controller.PauseUpdate(pause);
    }

    public void StartupUpdate()
    {
        if (m_IsMiniClient)
            Controller.StartupUpdate();
    }

    public bool IsPauseUpdate() => !m_IsMiniClient || Controller.IsPauseUpdate();

    public bool CheckResExistByName(string? bundleName, int bundleType, ref List<string>? miniResList, bool checkDep)
        => !m_IsMiniClient || string.IsNullOrEmpty(bundleName)
            || CheckResExistByPath(ResourceProcessor.GetInstance().GetResPath(bundleName, (EBundleType)bundleType), ref miniResList, checkDep);

    /// <summary>Whether a bundle is on this device. Missing bundles are added to the list, but they aren't requested.</summary>
    public bool CheckResExistByPath(string? resPath, ref List<string>? miniResList, bool checkDep)
    {
        if (!m_IsMiniClient || string.IsNullOrEmpty(resPath))
            return true;
        bool isThere = IsThereElseList(resPath, ref miniResList);
        return (!checkDep || CheckAllResExistByPaths(ResourceProcessor.GetInstance().GetAllDependencies(resPath), ref miniResList)) && isThere;
    }

    public bool CheckAllResExistByPaths(string[]? resPaths, ref List<string>? miniResList)
    {
        bool areThere = true;
        foreach (string path in m_IsMiniClient ? resPaths ?? [] : [])
            areThere &= string.IsNullOrEmpty(path) || IsThereElseList(path, ref miniResList);
        return areThere;
    }

    /// <summary>Downloads these bundles before all others, even during a pause.</summary>
    public void ForceDownloadRes(List<string>? resPathList)
    {
        if (m_IsMiniClient)
            resPathList?.ForEach(Controller.ForceDownloadRes);
    }

    /// <summary>Downloads files that the player needs on the screen now.</summary>
    public void FetchUrgently(List<string> missing)
    {
        if (s_ForceDownloadUIRes)
            ForceDownloadRes(missing);
        else
            RaiseResPriority(missing);
    }

    public void RaiseResPriority(List<string>? resPathList)
    {
        if (m_IsMiniClient)
            resPathList?.ForEach(Controller.RaiseResPriority);
    }

    /// <summary>
    /// Calls back once, when the last of the bundles has been downloaded or has failed. Returns −1 if there is nothing to wait for.
    /// </summary>
    /// <param name="isPatient">
    /// When true, a bundle counts as failed only if the server doesn't have it. Any other is waited for, even if its download fails several times.
    /// </param>
    public long RegisterResUpdateDel(List<string>? resPathList, ResUpdateComplete? callback, object?[]? args, bool isPatient = false)
        => m_IsMiniClient && resPathList != null ? Controller.RegisterResUpdateDel(resPathList, callback, args, isPatient) : NoRequest;

    public void UnRegisterResUpdateDel(long uID)
    {
        if (m_IsMiniClient && uID >= 0)
            Controller.UnRegisterResUpdateDel(uID);
    }

    public long GetMiniBundleSizeByPaths(List<string>? miniResList) => Controller.GetMiniBundleSizeByPaths(miniResList);

    public long GetMiniBundleSizeByPaths(List<string>? miniResList, ref List<BundleInfo>? miniBundleInfoList)
        => Controller.GetMiniBundleSizeByPaths(miniResList, ref miniBundleInfoList);

    public bool IsMiniBundleDownloaded(BundleInfo? bundleInfo, out long size) => Controller.IsMiniBundleDownloaded(bundleInfo, out size);

    public bool CheckLocalSpaceEnough(long size, bool resetSize) => !m_IsMiniClient || Controller.CheckLocalSpaceEnough(size, resetSize);

    private static bool IsThereElseList(string path, ref List<string>? missing)
    {
        if (ResourcePath.GetBundleResPath(path).Length > 0)
            return true;
        missing ??= [];
        if (!missing.Contains(path))
            missing.Add(path);
        return false;
    }
}
