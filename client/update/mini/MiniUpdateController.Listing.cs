using Engine.Assets;
using static Client.Update.UpdateManager.ErrorMsgCodeDefine;

namespace Client.Update;

// Finds out which bundles are missing. The list comes from the server, the package or a pack of changes.
public sealed partial class MiniUpdateController
{
    private const int ListTimeout = 10;

    private FileList? m_ServerMiniFileList;

    private static UpdateManager Server => UpdateManager.GetInstance();

    /// <summary>Downloads the server's list and compares it with the list of the regular updater. Calls back when the update can continue.</summary>
    public void CheckMiniUpdateEx(Action? callback)
    {
        StartupLogUtil.Log("下载FileList1", report_back: true);
        Server.ShowUIInfo(UpdateManager.EUpdateType.EUpdate_CheckResUpdate);
        BeginAnew();
        RequestList(withTimeStamp: Server.debugFlag, callback);
    }

    /// <summary>Uses the list in the package. If there is none, nothing is downloaded.</summary>
    public void CheckMiniUpdateUseLocalMiniFileList()
    {
        BeginAnew();
        string path = $"{ResourcePath.streamingBundlePath}/{ResourceConst.MiniFileListName}";
        if (File.Exists(path) && Bundle.Open(path) is { } bundle && !TakeList(bundle, isOfPackage: true))
            OnListFailed(ERR_LOAD_FILELIST1, callback: null);
    }

    /// <summary>
    /// Downloads the missing bundles of the current release. The client stays a micro client, because its list may not contain all bundles yet.
    /// </summary>
    public void CheckInstalledRelease()
    {
        BeginAnew();
        m_ServerMiniFileList = UpdateManager.LoadLocalFileList();
        totalDownloadSize = FileList.GetListSize(m_ServerMiniFileList?.m_FileList);
        Want(FindMissing(m_ServerMiniFileList));
        isMiniClientReady = m_Queue.LacksBundles;
    }

    /// <param name="updateFileList">The files that must still be downloaded. If the pack has no such list, the list of the package is used.</param>
    public void AnalysisDiffPackMiniResUpdate(FileList? updateFileList)
    {
        if (updateFileList == null)
        {
            CheckMiniUpdateUseLocalMiniFileList();
            return;
        }
        BeginAnew();
        m_ServerMiniFileList = updateFileList;
        totalDownloadSize = FileList.GetListSize(updateFileList.m_FileList);
        BeginWith([.. updateFileList.m_FileList.Where(bundle => bundle != null).DistinctBy(bundle => bundle.bundleName)]);
    }

    /// <summary>
    /// Divides the bundles between this download and the regular update. Bundles that aren't on the device at all are removed from the regular update's list
    /// and downloaded here. Only bundles in that list are downloaded.
    /// </summary>
    public void RemoveMiniUpdateRes(List<BundleInfo>? downloadList)
    {
        Log.Info("MiniClient RemoveMiniUpdateRes!");
        if (downloadList == null)
            return;

        var needed = FileList.GetBundleInfoDic(downloadList)!;
        var kept = m_Queue.Lacking.Select(bundle => needed.GetValueOrDefault(bundle.bundleName)).OfType<BundleInfo>()
            .Where(bundle => ResourcePath.GetBundleResPath(bundle.bundleName).Length == 0).ToList();
        var inBackground = FileList.GetBundleInfoDic(kept)!;
        m_Queue.Fill(kept);
        downloadList.RemoveAll(bundle => inBackground.ContainsKey(bundle.bundleName));
        if (kept.Count == 0)
            MiniClientManager.GetInstance().SetMiniClientState(false);
    }

    private void BeginAnew()
    {
        Clear();
        Requests.Clear();
    }

    private void RequestList(bool withTimeStamp, Action? callback)
    {
        string standby = UpdateManager.ListAddressOf(m_StandbyResUpdateUrl, ResourceConst.MiniFileListName, Server.updateResVersion);
        Zk_WebRequest.RequestAssetBundle(UpdateManager.ListAddressOf(m_ResUpdateUrl, ResourceConst.MiniFileListName, Server.updateResVersion), ListTimeout,
            timeout_retry: false, Server.downloadRetryTimes, standby, 1,
            (bundle, result) => OnListAnswer(bundle, result, callback), 1, withTimeStamp);
    }

    private static string UrlOf(string root, string name) => UpdateManager.AddressOf(root, name);

    private void OnListAnswer(Bundle? bundle, Zk_Request_Result result, Action? callback)
    {
        StartupLogUtil.Log($"FileList1下载完成_{result}", report_back: true, report_third: true);
        if (result < 0 || bundle == null)
        {
            OnListFailed(result == Zk_Request_Result.Failed_Timeout ? ERR_DOWNLOAD_FILELIST1_TIMEOUT : ERR_DOWNLOAD_FILELIST1, callback);
            return;
        }

        if (result == Zk_Request_Result.Succeed_Standby)
            m_ResUpdateUrl = m_StandbyResUpdateUrl;
        if (TakeList(bundle))
            callback?.Invoke();
        else
            OnListFailed(ERR_LOAD_FILELIST1, callback);
    }

    private void OnListFailed(int code, Action? callback)
    {
        if (Server.debugFlag)
        {
            UpdateEnd(code);
            callback?.Invoke();
            return;
        }
        Server.ShowUIInfo(UpdateManager.EUpdateType.EUpdate_ResFailed, code, (Action)Retry, (Action)UpdateManager.QuitGame);

        void Retry()
        {
            StartupLogUtil.Log("重试下载FileList1", report_back: true);
            RequestList(withTimeStamp: true, callback);
        }
    }

    /// <summary>Reads the list of missing bundles. Returns false if the given bundle contains no list.</summary>
    /// <param name="isOfPackage">True for the list in the package. The release in use may be newer, so its entries for the same names are used.</param>
    private bool TakeList(Bundle bundle, bool isOfPackage = false)
    {
        m_ServerMiniFileList = FileListScriptableObject.GetFileList(bundle.Load<FileListScriptableObject>(ResourceConst.MiniFileListName));
        bundle.Close(withAssets: false);
        if (m_ServerMiniFileList == null)
        {
            StartupLogUtil.LogError("FileList1失败", report_back: true, report_third: true);
            return false;
        }

        totalDownloadSize = FileList.GetListSize(m_ServerMiniFileList.m_FileList);
        var local = UpdateController.instance.m_LocalFileList ?? UpdateManager.LoadLocalFileList();
        var missing = FindMissing(local);
        if (isOfPackage && FileList.GetBundleInfoDic(local?.m_FileList) is { } installed)
            missing = missing.ConvertAll(bundle => installed.GetValueOrDefault(bundle.bundleName, bundle));
        BeginWith(missing);
        return true;
    }

    /// <summary>Lists only bundles that aren't on the device at all. Changed ones are left to the regular update.</summary>
    private List<BundleInfo> FindMissing(FileList? local)
    {
        List<BundleInfo> missing = [];
        FileList.GetMiniDiff(missing, local?.m_FileList ?? [], m_ServerMiniFileList?.m_FileList);
        return missing;
    }

    private void BeginWith(List<BundleInfo> missing)
    {
        Log.Info($"Check miniClient downloadRes count : {missing.Count}");
        Want(missing);
        isMiniClientReady = missing.Count > 0;
        if (isMiniClientReady)
            return;

        MiniClientManager.GetInstance().SetMiniClientState(false);
        Log.Info("MiniClient no res need download!");
        Leave();
    }

    private void Want(List<BundleInfo> missing)
    {
        m_Queue.Fill(missing);
        m_NeedDownloadSize = FileList.GetListSize(missing);
    }
}
