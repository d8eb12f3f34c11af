using System.Collections;

namespace Client.Update;

// Clients that were installed without all content, and fetch the rest while the game is played.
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
            Mini.StartMiniUpdate();
        }
        else
            ClientVersion.resVersion = Server.updateResVersion;
        ClientVersion.confResVersion = Server.updateConfResVersion;
        m_InitFileList = true;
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

    /// <summary>Fetches given bundles now. False when there is nothing to fetch.</summary>
    public bool ForceDownloadAllRes(List<BundleInfo>? downloadList, FileList? localFileList, UpdateResComplete onUpdateResComplete, bool checkMiniClientRes)
    {
        if (downloadList is not { Count: > 0 })
            return false;
        Part(ref m_UpdateResController).StartUpdateRes(downloadList, localFileList, onUpdateResComplete, checkMiniClientRes);
        return true;
    }
}
