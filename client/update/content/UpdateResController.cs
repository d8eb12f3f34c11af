using System.Collections;
using Engine.Device;
using static Client.Update.UpdateManager;

namespace Client.Update;

/// <summary>
/// Downloads the files of a list. Files of the next release are saved separately until all are complete. Missing bundles of the current release are saved
/// where they are used. Threads download and check the files. This component shows the progress, and asks the player if there is too little space or a
/// mobile network is used.
/// </summary>
public sealed class UpdateResController : Component
{
    private const int DOWNLOAD_SAVE_COUNT = 50;

    private readonly List<BundleInfo> m_DownloadList = [];
    private readonly List<BundleInfo> m_RemoveList = [];
    private UpdateResComplete? m_UpdateResComplete;
    private FileList m_LocalFileList = new();
    private Dictionary<string, BundleInfo> m_LocalByName = [];
    private EUpdateResType m_UpdateResType = EUpdateResType.EUpdateRes_Develop;
    private string m_ResUpdateUrl = "";
    private string m_StandbyResUpdateUrl = "";
    private bool m_IsNextRelease;
    private bool m_CheckMiniClientRes = true;
    private float m_InitProgress;
    private float m_MaxProgressVal = 1;
    private long m_TotalDownloadSize;
    private long m_CurDownloadedSize;
    private int m_TotalDowloadCount;
    private int m_CurDownloadedCount;
    private int m_TmpDownloadedCount;
    private bool m_IsListSaved;

    /// <summary>
    /// True when the player has been told that there is little space and wants to continue. Tables and bundles are downloaded one after the other, but the
    /// player is only asked once.
    /// </summary>
    private bool m_KnowsRoomIsShort;
    private BundleDownloads? m_Downloads;

    public bool isDowloadingRes => m_Downloads is { IsDone: false };

    public static string tmpCacheResPath => $"{ResourcePath.persistentDataPath}/temp/";

    /// <summary>Downloads the files for the next release that differ between this device's list and the server's.</summary>
    /// <param name="localFileList">The device's list. It is changed to the list that the device will have after the update.</param>
    public void StartUpdateRes(EUpdateResType eUpdateResType, FileList? localFileList, FileList serverFileList, UpdateResComplete onUpdateResComplete, float initProgress, float maxProgressVal)
    {
        Begin(eUpdateResType, localFileList, onUpdateResComplete, checkMiniClientRes: true, isNextRelease: true);
        FileList.GetDiff(m_DownloadList, m_RemoveList, m_LocalFileList.m_FileList, serverFileList.m_FileList);
        m_LocalByName = FileList.GetBundleInfoDic(m_LocalFileList.m_FileList)!;
        m_DownloadList.ForEach(Record);
        m_InitProgress = initProgress;
        m_MaxProgressVal = maxProgressVal;
        Log.Info($"StartUpdateRes downloadRes count : {m_DownloadList.Count}    {initProgress}-{maxProgressVal}");

        // The background download takes its part of the files first, and then calls OnSetBackgroundUpdate.
        if (eUpdateResType == EUpdateResType.EUpdateRes_Develop && MiniClientManager.GetInstance().m_IsMiniClient && MiniUpdateController.instance.isMiniClientReady)
            MiniClientManager.GetInstance().StartMiniUpdate();
        else
            TryContinueDownloadRes();
    }

    /// <summary>Downloads the given bundles of the current release.</summary>
    public void StartUpdateRes(List<BundleInfo>? downloadList, FileList? localFileList, UpdateResComplete onUpdateResComplete, bool checkMiniClientRes)
    {
        if (downloadList is not { Count: > 0 })
        {
            onUpdateResComplete(0);
            return;
        }
        Clear();
        Begin(EUpdateResType.EUpdateRes_Develop, localFileList, onUpdateResComplete, checkMiniClientRes, isNextRelease: false);
        m_LocalByName = FileList.GetBundleInfoDic(m_LocalFileList.m_FileList)!;
        m_DownloadList.AddRange(downloadList.Where(info => info != null));
        Log.Info($"StartUpdateRes1 downloadRes count : {m_DownloadList.Count}");
        TryContinueDownloadRes();
    }

    /// <summary>Called when the background download is ready to take its part of the files. Does nothing if this update has already ended.</summary>
    public void OnSetBackgroundUpdate(bool forceUpdate)
    {
        if (m_UpdateResComplete == null)
            return;
        if (forceUpdate)
            MiniUpdateController.instance.Clear();
        else
            MiniUpdateController.instance.RemoveMiniUpdateRes(m_DownloadList);
        TryContinueDownloadRes();
    }

    public void TryContinueDownloadRes() => StartRoutine(Run());

    public void Clear()
    {
        m_Downloads?.Stop();
        m_Downloads = null;
        StopAllRoutines();
        m_DownloadList.Clear();
        m_UpdateResComplete = null;
        m_CheckMiniClientRes = true;
    }

    protected override void OnDestroyed() => Clear();

    private void Begin(EUpdateResType type, FileList? localFileList, UpdateResComplete onUpdateResComplete, bool checkMiniClientRes, bool isNextRelease)
    {
        bool isConf = type == EUpdateResType.EUpdateRes_Conf;
        var server = UpdateManager.GetInstance();
        m_UpdateResType = type;
        m_IsNextRelease = isNextRelease;
        m_CheckMiniClientRes = checkMiniClientRes;
        m_ResUpdateUrl = isConf ? server.confResUpdateUrl : server.resUpdateUrl;
        m_StandbyResUpdateUrl = isConf ? server.standbyConfResUpdateUrl : server.standbyResUpdateUrl;
        StartupLogUtil.Log(isConf ? "进入Conf资源下载器" : "进入资源下载器", report_back: true);
        server.ShowUIInfo(isConf ? EUpdateType.EUpdate_UpdateConfRes : EUpdateType.EUpdate_UpdateRes);
        m_UpdateResComplete = onUpdateResComplete;
        m_LocalFileList = localFileList ?? new FileList();
    }

    private IEnumerator Run()
    {
        if (m_IsNextRelease)
            yield return TakeWhatHasCome();
        if (m_DownloadList.Count == 0)
        {
            End(0);
            yield break;
        }
        m_TotalDownloadSize = FileList.GetListSize(m_DownloadList);
        yield return AskForRoomAndNetwork();

        m_CurDownloadedSize = m_CurDownloadedCount = m_TmpDownloadedCount = 0;
        m_TotalDowloadCount = m_DownloadList.Count;
        yield return Pass(m_ResUpdateUrl);
        if (m_DownloadList.Count > 0 && !m_Downloads!.IsOffline)
            yield return Pass(string.IsNullOrEmpty(m_StandbyResUpdateUrl) ? m_ResUpdateUrl : m_StandbyResUpdateUrl);

        if (m_DownloadList.Count == 0)
            End(m_IsListSaved ? 0 : ErrorMsgCodeDefine.ERR_DOWNLOAD_RES);
        else
            End(m_Downloads!.IsOffline || Network.Kind == NetworkKind.None ? ErrorMsgCodeDefine.ERR_DOWNLOAD_NETWORK : ErrorMsgCodeDefine.ERR_DOWNLOAD_RES);
    }

    /// <summary>Leaves out files that an earlier start has already downloaded.</summary>
    private IEnumerator TakeWhatHasCome()
    {
        List<BundleInfo> wanted = [.. m_DownloadList];
        var search = Task.Run(() => NextRelease.FindMissing(wanted, isConf: m_UpdateResType == EUpdateResType.EUpdateRes_Conf));
        while (!search.IsCompleted)
            yield return null;
        m_DownloadList.Clear();
        m_DownloadList.AddRange(search.GetAwaiter().GetResult());
    }

    private IEnumerator AskForRoomAndNetwork()
    {
        var mini = MiniClientManager.GetInstance();
        long needed = m_TotalDownloadSize;
        if (m_CheckMiniClientRes && m_UpdateResType == EUpdateResType.EUpdateRes_Develop && mini.m_IsMiniClient)
            needed += mini.needDownloadSize;
        if (m_KnowsRoomIsShort)
            yield break;
        m_KnowsRoomIsShort = !IsLocalSpaceEnough(needed);
        yield return DownloadQuestions.Ask(needed, m_TotalDownloadSize);
    }

    /// <summary>Downloads the listed files from one server. Afterwards the list contains the files whose download has failed.</summary>
    private IEnumerator Pass(string root)
    {
        m_Downloads = new BundleDownloads($"{root}/{ResourceConst.PkgBundleFolder}", m_DownloadList, m_IsNextRelease ? NextRelease.Files : ResourcePath.persistentBundlePath);
        m_DownloadList.Clear();
        while (!m_Downloads.IsDone)
        {
            yield return null;
            TakeArrived();
        }
        TakeArrived();
        m_IsListSaved = m_IsNextRelease || SaveFileList(m_LocalFileList, localFileListPath);
    }

    private void TakeArrived()
    {
        m_TmpDownloadedCount += m_Downloads!.TakeRequestCount();
        while (m_Downloads.TryTake(out var info, out bool succeeded))
        {
            if (succeeded)
            {
                m_CurDownloadedSize += info.size;
                m_CurDownloadedCount++;
                Record(info);
            }
            else
            {
                Log.Warning($"ResDownloaded : {info.bundleName} failed!");
                m_DownloadList.Add(info);
            }
        }
        ShowDownloadInfo(m_CurDownloadedCount, m_TotalDowloadCount, m_CurDownloadedSize + m_Downloads.Arriving, m_TotalDownloadSize, m_InitProgress, m_MaxProgressVal);
        if (m_IsNextRelease || m_TmpDownloadedCount < DOWNLOAD_SAVE_COUNT)
            return;
        m_TmpDownloadedCount = 0;
        SaveFileList(m_LocalFileList, localFileListPath);
    }

    private void Record(BundleInfo info)
    {
        if (!m_LocalByName.TryGetValue(info.bundleName, out var own))
            m_LocalFileList.m_FileList.Add(m_LocalByName[info.bundleName] = own = new BundleInfo { bundleName = info.bundleName });
        (own.crc, own.size, own.md5, own.stream) = (info.crc, info.size, info.md5, false);
    }

    private void End(int code)
    {
        m_Downloads = null;
        var callback = m_UpdateResComplete;
        m_UpdateResComplete = null;
        callback?.Invoke(code);
    }
}
