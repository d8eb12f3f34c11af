using System.Collections;
using Engine.Assets;
using static Client.Update.UpdateManager;

namespace Client.Update;

// Updates the content: a pack of changes, tables and bundles. First all new files are downloaded to a separate folder. Then they replace the old ones
// together, as one release.
public sealed partial class UpdateController
{
    /// <summary>The file lists of the next release. They are set when its files have been downloaded. Null if the current list doesn't change.</summary>
    private FileList? m_NextConfFileList, m_NextFileList;

    /// <summary>Whether the download of the release has failed, and what is done then.</summary>
    private EFailure m_Failure;

    private enum EFailure { None, TriesAgain, StaysBehind }

    private static (int, int) PublishedVersions => (Server.updateResVersion, Server.updateConfResVersion);

    private IEnumerator UpdateContent()
    {
        float progressBefore = m_CurUpdateProgress;
        (int, int) versions;
        do
        {
            m_CurUpdateProgress = progressBefore;
            (m_NextConfFileList, m_NextFileList, m_Failure) = (null, null, EFailure.None);
            yield return CheckResVersion();
            versions = PublishedVersions;
            yield return GatherRelease();
            if (m_Failure == EFailure.None && (m_NextConfFileList ?? m_NextFileList) != null)
                yield return CheckPublishedVersions();
            if (m_Failure == EFailure.None && versions == PublishedVersions)
                yield return TakeRelease();
        }
        while (m_Failure == EFailure.TriesAgain || (m_Failure == EFailure.None && versions != PublishedVersions));
        if (m_Failure == EFailure.StaysBehind)
            StayWithInstalled();
    }

    private IEnumerator GatherRelease()
    {
        StartupLogUtil.Log($"请求资源差异包更新信息_{Server.need_update_diff_pack}", report_back: true);

        // During maintenance the server names no version. There may still be a new release, so the files that have been downloaded are kept.
        bool isNamed = Server is { hasGetUpdateResInfo: true, updateResVersion: not 0 };
        if (isNamed && !NextRelease.Holds(Server.need_update_diff_pack ? Server.updateDiffPackName : "") && Server.need_update_diff_pack)
        {
            yield return UpdateDiffPack();
            if (m_Failure != EFailure.None)
                yield break;
        }

        // The publisher has withdrawn the release, so the files that were downloaded for it are deleted.
        if (isNamed && Server is { need_update_diff_pack: false, need_update_conf_res: false, need_update_res: false })
            NextRelease.Drop();

        // A pack may be an older one under a new name, or lack files. So its files are compared with the server's lists, and those that differ are
        // downloaded.
        LogDecision();
        bool updatesConf = Server.need_update_diff_pack || Server.need_update_conf_res || !CheckConfResComplete();
        if (updatesConf)
            yield return UpdateConfRes();
        if (m_Failure != EFailure.None)
            yield break;
        if (Server.need_update_diff_pack || Server.need_update_res)
            yield return UpdateRes();
        else if (updatesConf || Server.checkResComplete)
            yield return CheckResComplete();
        else
            yield return CheckMiniClientUpdateRes();
    }

    /// <summary>Requests the versions again. If there is a newer release by now, the downloaded files may belong to both.</summary>
    private IEnumerator CheckPublishedVersions()
    {
        if (string.IsNullOrEmpty(ApplicationSetting.platformInfo?.res_update_url))
            yield break;
        Server.hasGetUpdateResInfo = false;
        yield return CheckResVersion();
        if (!Server.hasGetUpdateResInfo && !Server.debugFlag)
            m_Failure = WayOn;
    }

    private IEnumerator TakeRelease()
    {
        if ((m_NextConfFileList ?? m_NextFileList) == null)
            yield break;
        var (conf, list) = (m_NextConfFileList, m_NextFileList);

        // A micro client only gets the version when all its files have been downloaded.
        int resVersion = list == null || Mini.m_IsMiniClient ? ClientVersion.resVersion : Server.updateResVersion;
        int confResVersion = conf == null ? ClientVersion.confResVersion : Server.updateConfResVersion;
        var completing = Task.Run(() => NextRelease.Complete(conf, list, resVersion, confResVersion));
        yield return EndOf(completing);
        if (!completing.Result)
        {
            yield return AskAfterFailure((goOn, type) => Server.ShowUpdateResFailPanel(ErrorMsgCodeDefine.ERR_DOWNLOAD_RES, goOn, (Action)QuitGame, type));
            yield break;
        }
        yield return PutReleaseInPlace();
        m_InitFileList = list != null;
    }

    /// <summary>
    /// Moves the files into place, and repeats that until it succeeds. There is no way back once some files have moved, because a mixture of two
    /// releases doesn't work.
    /// </summary>
    private static IEnumerator PutReleaseInPlace()
    {
        while (NextRelease.HasOrders)
        {
            var moving = Task.Run(NextRelease.TakePlace);
            yield return EndOf(moving);
            if (moving.Result)
                yield break;
            yield return AskToGoOn(tryAgain => Server.ShowUpdateResFailPanel(ErrorMsgCodeDefine.ERR_DOWNLOAD_RES, tryAgain, (Action)QuitGame, ESystemTextType.ESystemText_Retry));
        }
    }

    /// <summary>
    /// What is done after a failure. The player can continue with the current release. If its tables or scripts are incomplete, the update must be tried again.
    /// </summary>
    private static EFailure WayOn => CheckConfResComplete() ? EFailure.StaysBehind : EFailure.TriesAgain;

    private IEnumerator AskAfterFailure(Action<Action, ESystemTextType> ask)
    {
        m_Failure = WayOn;
        yield return AskToGoOn(goOn => ask(goOn, m_Failure == EFailure.StaysBehind ? ESystemTextType.ESystemText_Continue : ESystemTextType.ESystemText_Retry));
    }

    /// <summary>
    /// Downloads the pack of changes and unpacks it beside the files in use. If that fails, the player can continue with the current release, unless
    /// files of it are missing.
    /// </summary>
    private IEnumerator UpdateDiffPack()
    {
        StartupLogUtil.Log("需要更新差异包资源", report_back: true);
        StartupLogUtil.Log($"StartUpdateDiffPack resName:{Server.updateDiffPackName}");
        var fetched = new UpdateAnswer<int>();
        Part(ref m_UpdatePackResController).StartUpdateDiffPack($"{Server.resUpdateUrl}/{Server.updateDiffPackName}", Server.updateDiffPackSize, isCompressedFile: true, fetched.Set);
        yield return fetched;
        StartupLogUtil.Log($"差异包资源更新结束_{fetched.Value}", report_back: true, report_third: true);

        bool success = false;
        if (fetched.Value == 0)
        {
            ShowUpdateTip(ESystemTextType.ESystemText_UpdateDiffPackEnd);
            var unpacking = Task.Run(UnpackDiffPack);
            yield return EndOf(unpacking);
            success = unpacking.Result;
        }
        int code = fetched.Value == 0 ? ErrorMsgCodeDefine.ERR_DOWNLOAD_RES : fetched.Value;
        if (!success)
            yield return AskToGoOn(goOn => Server.ShowUpdateDiffPackFailPanel(code, goOn, (Action)QuitGame));
        UILoadingPanel.SetViceLoadingText("");
        ShowUpdateTip(ESystemTextType.ESystemText_UpdateDiffPackEnd);
        yield return null;

        StartupLogUtil.Log($"差异包资源处理结束_{success}", report_back: true, report_third: true);
        if (!success && CheckConfResComplete() && IsComplete(LoadLocalFileList()))
            m_Failure = EFailure.StaysBehind;
    }

    private static bool UnpackDiffPack()
    {
        string pack = ResourcePath.PathInside(ResourcePath.persistentBundlePath, FileUtils.GetFileNameWithSuffix(Server.updateDiffPackName));
        bool unpacked = pack.Length > 0 && NextRelease.Unpack(pack);
        FileUtils.DeleteFile(pack);
        return unpacked;
    }

    private static bool IsComplete(FileList? list) => FileList.CheckResComplete(list?.m_FileList, ResourcePath.persistentBundlePath);

    private static bool CheckConfResComplete()
    {
        StartupLogUtil.Log("检查数据资源完整性", report_back: true);
        bool complete = IsComplete(LoadLocalConfFileList());
        StartupLogUtil.Log($"数据资源完整_{complete}", report_back: true, report_third: true);
        return complete;
    }

    private IEnumerator UpdateConfRes()
    {
        StartupLogUtil.Log("需要更新Conf_Data资源", report_back: true);
        StartupLogUtil.Log($"StartUpdateConfRes confResUrl:{Server.confResUpdateUrl}  standbyConfResUrl:{Server.standbyConfResUpdateUrl}");
        StartupLogUtil.Log("下载ConfFileList", report_back: true);
        ShowUpdateTip(ESystemTextType.ESystemText_CheckConfResUpdate);
        UILoadingPanel.SetProgress(m_CurUpdateProgress);

        var code = new UpdateAnswer<int>();
        var answer = new UpdateAnswer<(Bundle?, Zk_Request_Result)>();
        RequestList(Server.confResUpdateUrl, Server.standbyConfResUpdateUrl, $"{ResourceConst.ConfDataFolder}/{ResourceConst.ConfFileListName}", Server.updateConfResVersion, answer);
        yield return answer;
        var next = LoadLocalConfFileList() ?? new FileList();
        var list = ReadList(answer.Value, next, ResourceConst.ConfFileListName, ErrorMsgCodeDefine.ERR_DOWNLOAD_CONF_FILELIST_TIMEOUT, code);
        if (list != null)
        {
            float init = m_CurUpdateProgress, span = Math.Max(0, 1 - init);
            if (Server.need_update_res)
                span = Math.Min(span, ChannelSetting.confUpdateMaxProgress * Percent);
            m_CurUpdateProgress += span;
            Part(ref m_UpdateResController).StartUpdateRes(EUpdateResType.EUpdateRes_Conf, next, list, code.Set, init, span);
        }
        yield return code;
        StartupLogUtil.Log($"Conf资源更新结束_{code.Value}", report_back: true, report_third: true);

        bool isUnpacked = code.Value == 0 && NextRelease.UnpackTables();
        if (code.Value == 0 && !isUnpacked)
        {
            // All files were downloaded, but can't be unpacked. The disk may be full, so the player is asked to make room.
            yield return DownloadQuestions.Ask(neededRoom: 0, downloadSize: 0);
            isUnpacked = NextRelease.UnpackTables();
        }
        if (isUnpacked)
            m_NextConfFileList = next;
        else
            yield return AskAfterFailure((goOn, type) => Server.ShowUpdateConfResFailPanel(code.Value, goOn, (Action)QuitGame, type));
        UILoadingPanel.SetViceLoadingText("");
        ShowUpdateTip(ESystemTextType.ESystemText_UpdateConfEnd);
        yield return null;
    }

    private IEnumerator UpdateRes()
    {
        StartupLogUtil.Log("需要更新资源", report_back: true);
        StartupLogUtil.Log($"StartUpdateRes resUrl:{Server.resUpdateUrl}  standbyResUrl:{Server.standbyResUpdateUrl}");
        m_LocalFileList = LoadLocalFileList() ?? new FileList();
        if (Mini.m_IsMiniClient)
            yield return ListLateBundles();

        StartupLogUtil.Log("下载FileList", report_back: true);
        ShowUpdateTip(ESystemTextType.ESystemText_CheckResUpdate);
        var code = new UpdateAnswer<int>();
        var answer = new UpdateAnswer<(Bundle?, Zk_Request_Result)>();
        RequestList(Server.resUpdateUrl, Server.standbyResUpdateUrl, ResourceConst.FileListName, Server.updateResVersion, answer);
        yield return answer;
        var list = ReadList(answer.Value, m_LocalFileList, ResourceConst.FileListName, ErrorMsgCodeDefine.ERR_DOWNLOAD_FILELIST_TIMEOUT, code);
        if (list != null)
            Part(ref m_UpdateResController).StartUpdateRes(EUpdateResType.EUpdateRes_Develop, m_LocalFileList, list, code.Set, m_CurUpdateProgress, Math.Max(0, 1 - m_CurUpdateProgress));
        yield return code;
        StartupLogUtil.Log($"资源更新结束_{code.Value}", report_back: true, report_third: true);

        if (code.Value == 0)
            m_NextFileList = m_LocalFileList;
        m_LocalFileList = null;
        if (code.Value != 0)
            yield return AskAfterFailure((goOn, type) => Server.ShowUpdateResFailPanel(code.Value, goOn, (Action)QuitGame, type));
    }

    /// <summary>Checks that all listed files exist, and downloads the bundles if some are missing.</summary>
    private IEnumerator CheckResComplete()
    {
        StartupLogUtil.Log("检查资源完整性", report_back: true);
        m_LocalFileList = LoadLocalFileList();
        ShowUpdateTip(ESystemTextType.ESystemText_CheckResComplete);
        yield return null;

        bool complete = IsComplete(m_LocalFileList);
        StartupLogUtil.Log($"资源完整_{complete}", report_back: true, report_third: true);
        if (complete)
        {
            m_IsFoundComplete = true;
            Mini.SetMiniClientState(false);
            yield break;
        }
        if (m_CurUpdateProgress >= 1)
            m_CurUpdateProgress = 0;
        yield return UpdateRes();
    }

    private static IEnumerator EndOf(Task work)
    {
        while (!work.IsCompleted)
            yield return null;
        work.GetAwaiter().GetResult();
    }

    /// <summary>Asks the player after a failure. The routine ends when the player wants to continue.</summary>
    private static IEnumerator AskToGoOn(Action<Action> ask)
    {
        var goesOn = new UpdateAnswer<bool>();
        ask(goesOn.Button(true));
        yield return goesOn;
    }

    private static void RequestList(string root, string standby, string name, int version, UpdateAnswer<(Bundle?, Zk_Request_Result)> answer)
        => Zk_WebRequest.RequestAssetBundle(ListAddressOf(root, name, version), WWW_REQUEST_TIMEOUT, timeout_retry: false, Server.downloadRetryTimes,
            ListAddressOf(standby, name, version), 1, (bundle, result) => answer.Set((bundle, result)), 1, Server.debugFlag);

    /// <summary>
    /// Reads the list in a server's answer. If there is none, the code tells why. An empty list counts as a mistake, because no release removes
    /// everything.
    /// </summary>
    /// <param name="timeoutCode">The error code for a timeout. A failed request has the next lower code, and an unreadable list the one below that.</param>
    private static FileList? ReadList((Bundle? Bundle, Zk_Request_Result Result) answer, FileList own, string name, int timeoutCode, UpdateAnswer<int> code)
    {
        string label = name == ResourceConst.ConfFileListName ? "ConfFileList" : "FileList";
        StartupLogUtil.Log($"{label}下载完成_{answer.Result}", report_back: true, report_third: true);
        if (answer.Result == Zk_Request_Result.Failed_Timeout)
        {
            code.Set(timeoutCode);
            return null;
        }
        if (answer.Result < 0 || answer.Bundle == null)
        {
            code.Set(timeoutCode - 1);
            return null;
        }

        var list = FileListScriptableObject.GetFileList(answer.Bundle.Load<FileListScriptableObject>(name));
        answer.Bundle.Close(withAssets: false);
        if (list != null && (list.m_FileList.Count > 0 || own.m_FileList.Count == 0))
            return list;
        StartupLogUtil.LogError($"{label}失败", report_back: true, report_third: true);
        code.Set(timeoutCode - 2);
        return null;
    }
}
