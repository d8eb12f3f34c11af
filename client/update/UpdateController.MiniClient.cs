using System.Collections;

namespace Client.Update;

// The update of micro clients, which were installed without all content and download the rest during play.
public sealed partial class UpdateController
{
    private IEnumerator CheckMiniClientUpdateRes()
    {
        StartupLogUtil.Log($"检查微端更新资源_{Mini.m_IsMiniClient}", report_back: true, report_third: true);
        if (Mini.m_IsMiniClient)
        {
            StartupLogUtil.Log($"CheckMiniClientUpdateRes resUrl:{Server.resUpdateUrl}  standbyResUrl:{Server.standbyResUpdateUrl}");
            InitMiniClient();
            MiniUpdateController.instance.CheckMiniUpdateUseLocalMiniFileList();
            yield return AskWhenMiniSpaceIsShort();
        }

        // If no bundles were missing, this is a full client now.
        if (Mini.m_IsMiniClient)
            Mini.StartMiniUpdate();
        else
            ClientVersion.resVersion = Server.updateResVersion;
        ClientVersion.confResVersion = Server.updateConfResVersion;
        m_InitFileList = true;
    }

    /// <summary>
    /// Finds out which bundles of the next release are downloaded during play. A pack of changes may contain that list, otherwise the server is
    /// asked.
    /// </summary>
    private IEnumerator ListLateBundles()
    {
        InitMiniClient();
        UILoadingPanel.SetProgress(m_CurUpdateProgress);
        if (UpdateManager.LoadFileList(NextRelease.PathOf(UpdateManager.localMiniUpdateFileListPath)) is { } packed)
        {
            MiniUpdateController.instance.AnalysisDiffPackMiniResUpdate(packed);
            yield break;
        }
        var listed = new UpdateAnswer<bool>();
        MiniUpdateController.instance.CheckMiniUpdateEx(() => listed.Set(true));
        yield return listed;
    }

    /// <summary>
    /// Called when the player continues without the next release. Files that are downloaded during play then belong to the current release.
    /// </summary>
    private void StayWithInstalled()
    {
        m_InitFileList = false;
        if (!Mini.m_IsMiniClient)
            return;
        InitMiniClient();
        MiniUpdateController.instance.CheckInstalledRelease();
        Mini.m_IsSelUpdateDirect = false;
    }

    private void InitMiniClient() => Mini.Init(Server.resUpdateUrl, Server.standbyResUpdateUrl, ResourcePath.persistentBundlePath, CheckMiniClientComplete);

    private static IEnumerator AskWhenMiniSpaceIsShort()
    {
        if (UpdateManager.IsLocalSpaceEnough(Mini.needDownloadSize))
            yield break;
        StartupLogUtil.Log("无法更新微端资源_本地内存空间不足", report_back: true, report_third: true);
        yield return AskToGoOn(goOn => Server.ShowSpaceNotEnoughPanel(goOn, (Action)UpdateManager.QuitGame));
    }

    private void CheckMiniClientComplete(EMiniUpdateType type)
    {
        Mini.m_IsSelUpdateDirect = type == EMiniUpdateType.EMiniUpdate_OnlyWifi;
        Mini.PauseUpdate(true);
        m_UpdateResController.OrNull()?.OnSetBackgroundUpdate(false);
    }

    /// <summary>Downloads the given bundles now. Returns false if there are none.</summary>
    public bool ForceDownloadAllRes(List<BundleInfo>? downloadList, FileList? localFileList, UpdateResComplete onUpdateResComplete, bool checkMiniClientRes)
    {
        if (downloadList is not { Count: > 0 })
            return false;
        Part(ref m_UpdateResController).StartUpdateRes(downloadList, localFileList, onUpdateResComplete, checkMiniClientRes);
        return true;
    }
}
