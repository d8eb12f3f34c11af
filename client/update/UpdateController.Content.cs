using System.Collections;
using Engine.Assets;
using static Client.Update.UpdateManager;

namespace Client.Update;

// The content: changes in one pack, configuration data, bundles.
public sealed partial class UpdateController
{
    /// <param name="applied">Whether the pack's content is in place.</param>
    private IEnumerator UpdateDiffPack(UpdateAnswer<bool> applied)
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
            yield return null;
            success = UnpackDiffPack();
        }
        int code = fetched.Value == 0 ? ErrorMsgCodeDefine.ERR_DOWNLOAD_RES : fetched.Value;
        if (!success)
            yield return AskToGoOn(goOn => Server.ShowUpdateDiffPackFailPanel(code, goOn, (Action)QuitGame));
        UILoadingPanel.SetViceLoadingText("");
        ShowUpdateTip(ESystemTextType.ESystemText_UpdateDiffPackEnd);
        yield return null;

        StartupLogUtil.Log($"差异包资源处理结束_{success}", report_back: true, report_third: true);
        if (success)
            yield return FinishDiffPack();
        applied.Set(success);
    }

    private static bool UnpackDiffPack()
    {
        string pack = ResourcePath.PathInside(ResourcePath.persistentBundlePath, FileUtils.GetFileNameWithSuffix(Server.updateDiffPackName));
        bool unpacked = pack.Length > 0 && DiffPack.Apply(pack);
        FileUtils.DeleteFile(pack);

        // The pack brings new archives of tables, and tables are read from what was unpacked.
        return unpacked && CfgSaveMgr.CfgDecompress2Local();
    }

    /// <summary>
    /// A pack makes only that client whole which lacked nothing before, and it may be an older one under a new name. So the result is held
    /// against the server's lists, and what differs is fetched file by file before a version is stored.
    /// </summary>
    private IEnumerator FinishDiffPack()
    {
        yield return UpdateConfRes();
        yield return Mini.m_IsMiniClient ? FinishMiniDiffPack() : UpdateRes();
    }

    private IEnumerator FinishMiniDiffPack()
    {
        StartupLogUtil.Log($"微端初始化 resUrl:{Server.resUpdateUrl}  standbyResUrl:{Server.standbyResUpdateUrl}");
        InitMiniClient();
        MiniUpdateController.instance.AnalysisDiffPackMiniResUpdate(LoadFileList(localMiniUpdateFileListPath));
        bool hasRoom = IsLocalSpaceEnough(Mini.needDownloadSize);
        yield return AskWhenMiniSpaceIsShort();
        Mini.StartMiniUpdate();
        m_InitFileList = hasRoom;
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
        float progressBefore = m_CurUpdateProgress;
        UILoadingPanel.SetProgress(m_CurUpdateProgress);

        var code = new UpdateAnswer<int>();
        var answer = new UpdateAnswer<(Bundle?, Zk_Request_Result)>();
        RequestList(Server.confResUpdateUrl, Server.standbyConfResUpdateUrl, $"{ResourceConst.ConfDataFolder}/{ResourceConst.ConfFileListName}", answer);
        yield return answer;
        var list = ReadList(answer.Value, ResourceConst.ConfFileListName, ErrorMsgCodeDefine.ERR_DOWNLOAD_CONF_FILELIST_TIMEOUT, code);
        if (list != null)
        {
            float init = m_CurUpdateProgress, span = Math.Max(0, 1 - init);
            if (Server.need_update_res)
                span = Math.Min(span, ChannelSetting.confUpdateMaxProgress * Percent);
            m_CurUpdateProgress += span;
            Part(ref m_UpdateResController).StartUpdateRes(EUpdateResType.EUpdateRes_Conf, LoadLocalConfFileList(), list, code.Set, init, span);
        }
        yield return code;
        StartupLogUtil.Log($"Conf资源更新结束_{code.Value}", report_back: true, report_third: true);

        bool isUnpacked = code.Value == 0 && CfgSaveMgr.CfgDecompress2Local();
        if (code.Value == 0 && !isUnpacked)
        {
            // A full disk refuses it although everything has come.
            yield return DownloadQuestions.Ask(neededRoom: 0, downloadSize: 0);
            isUnpacked = CfgSaveMgr.CfgDecompress2Local();
        }
        if (isUnpacked)
            ClientVersion.confResVersion = Server.updateConfResVersion;
        else if (CheckConfResComplete())
            yield return AskToGoOn(goOn => Server.ShowUpdateConfResFailPanel(code.Value, goOn, (Action)QuitGame));
        else
        {
            // Where tables or scripts are missing there is no game to go on with.
            yield return AskToGoOn(tryAgain => Server.ShowUpdateConfResFailPanel(code.Value, tryAgain, (Action)QuitGame, ESystemTextType.ESystemText_Retry));
            m_CurUpdateProgress = progressBefore;
            yield return UpdateConfRes();
            yield break;
        }
        UILoadingPanel.SetViceLoadingText("");
        ShowUpdateTip(ESystemTextType.ESystemText_UpdateConfEnd);
        yield return null;
    }

    private IEnumerator UpdateRes()
    {
        StartupLogUtil.Log("需要更新资源", report_back: true);
        StartupLogUtil.Log($"StartUpdateRes resUrl:{Server.resUpdateUrl}  standbyResUrl:{Server.standbyResUpdateUrl}");
        m_LocalFileList = LoadLocalFileList();
        if (Mini.m_IsMiniClient)
        {
            InitMiniClient();
            UILoadingPanel.SetProgress(m_CurUpdateProgress);
            var listed = new UpdateAnswer<bool>();
            MiniUpdateController.instance.CheckMiniUpdateEx(m_LocalFileList, () => listed.Set(true));
            yield return listed;
        }

        StartupLogUtil.Log("下载FileList", report_back: true);
        ShowUpdateTip(ESystemTextType.ESystemText_CheckResUpdate);
        var code = new UpdateAnswer<int>();
        var answer = new UpdateAnswer<(Bundle?, Zk_Request_Result)>();
        RequestList(Server.resUpdateUrl, Server.standbyResUpdateUrl, ResourceConst.FileListName, answer);
        yield return answer;
        var list = ReadList(answer.Value, ResourceConst.FileListName, ErrorMsgCodeDefine.ERR_DOWNLOAD_FILELIST_TIMEOUT, code);
        if (list != null)
            Part(ref m_UpdateResController).StartUpdateRes(EUpdateResType.EUpdateRes_Develop, m_LocalFileList, list, code.Set, m_CurUpdateProgress, Math.Max(0, 1 - m_CurUpdateProgress));
        yield return code;
        StartupLogUtil.Log($"资源更新结束_{code.Value}", report_back: true, report_third: true);

        m_LocalFileList = null;
        m_InitFileList = code.Value == 0;
        if (code.Value != 0)
        {
            Mini.m_IsSelUpdateDirect = false;
            yield return AskToGoOn(goOn => Server.ShowUpdateResFailPanel(code.Value, goOn, (Action)QuitGame));
        }
        else if (!Mini.m_IsMiniClient)
            ClientVersion.resVersion = Server.updateResVersion;
    }

    /// <summary>Counts the files, and fetches the bundles when some are missing.</summary>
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

    /// <summary>The action that a failure's dialog calls when the player goes on without what failed.</summary>
    private static IEnumerator AskToGoOn(Action<Action> ask)
    {
        var goesOn = new UpdateAnswer<bool>();
        ask(goesOn.Button(true));
        yield return goesOn;
    }

    private static void RequestList(string root, string standby, string name, UpdateAnswer<(Bundle?, Zk_Request_Result)> answer)
        => Zk_WebRequest.RequestAssetBundle(AddressOf(root, name), WWW_REQUEST_TIMEOUT, timeout_retry: false, Server.downloadRetryTimes,
            AddressOf(standby, name), 1, (bundle, result) => answer.Set((bundle, result)), 1, Server.debugFlag);

    /// <summary>The list in a server's answer; without one the code tells why.</summary>
    /// <param name="timeoutCode">The codes for a failed request and an unreadable list are the next two below it.</param>
    private static FileList? ReadList((Bundle? Bundle, Zk_Request_Result Result) answer, string name, int timeoutCode, UpdateAnswer<int> code)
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
        if (list != null)
            return list;
        StartupLogUtil.LogError($"{label}失败", report_back: true, report_third: true, ["错误信息"], ["解析失败"]);
        code.Set(timeoutCode - 2);
        return null;
    }
}
