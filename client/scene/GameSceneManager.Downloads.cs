using System.Numerics;
using Engine.Device;
using PBProto;

namespace Client.Scene;

// Downloads scenes on a micro client, where the files of a scene may be missing when the player is sent there.
public sealed partial class GameSceneManager
{
    private const long NotRegistered = -1;

    /// <summary>The scene that waits for its download; 0 for none.</summary>
    private int m_MiniSceneID;

    private long m_uMiniResRegisterID = NotRegistered;
    private Vector3 m_MiniLastPosition;

    /// <summary>True when the server has moved the player to a scene that is still being downloaded.</summary>
    internal bool AwaitsDownload => m_MiniSceneID != 0;

    private static MiniClientManager Downloads => MiniClientManager.GetInstance();

    /// <summary>True when files of a scene are missing. They are asked for then, and the player is told.</summary>
    /// <param name="realChangeScene">True when the server has moved the player to the scene, false when files are only requested in advance.</param>
    public bool ShowMiniDownloadUI(int id, bool realChangeScene, bool raisePrority)
    {
        // A request made ahead must not end the download for which the player is waiting.
        if (realChangeScene)
        {
            ClearMiniResRegisterEvent();
            Downloads.ClearForceDownloadInfo();
        }
        if (!Downloads.m_IsMiniClient)
            return false;
        if (SceneRow(id)?.client is not { } client || client.scene_res == m_CurSceneRes)
            return false;

        if (MissingOf(client) is not { } missing)
            return false;

        // Read before the download is forced, because that ends a pause.
        bool isPaused = Downloads.IsPauseUpdate();
        if (realChangeScene && MiniClientManager.s_ForceDownloadSceneRes)
            return ForceSceneDownload(id, missing, isPaused);

        if (realChangeScene || raisePrority)
            Downloads.RaiseResPriority(missing);
        ShowDownloadTips(isPaused, Downloads.GetMiniBundleSizeByPaths(missing));
        return true;
    }

    private static List<string>? MissingOf(CfgSceneClient client)
    {
        List<string>? missing = null;
        var resources = ResourceProcessor.GetInstance();
        if (client.scene_res_type == ESceneResType.ERes_Prefab)
            Downloads.CheckResExistByPath(resources.GetResPath(client.scene_res, EBundleType.EBundle_UIScenePanel), ref missing, checkDep: true);
        else
            Downloads.CheckAllResExistByPaths(resources.GetSceneDependencies(client.scene_res), ref missing);
        return missing;
    }

    /// <param name="args">The id of the scene.</param>
    public void OnMiniResUpdateComplete(bool isSuccess, object?[]? args)
    {
        if (m_MiniSceneID == 0 || args is not [int id, ..] || id != m_MiniSceneID)
            return;
        ForgetDownload();
        if (isSuccess)
        {
            LoadSceneDirect(id);
            return;
        }
        Guarded.Run("telling the scripts of a failed download", CallLuaMethodManager.OnMiniSceneResDownloadFail);
        OnMiniContinueChangeScene();
    }

    /// <summary>Ends the scene change that waited for a download, and stays in the old scene.</summary>
    public void OnMiniContinueChangeScene()
    {
        StopWaitingForDownload();
        GoBack(m_MiniLastPosition);
    }

    public void ClearMiniResRegisterEvent()
    {
        m_MiniSceneID = 0;
        if (m_uMiniResRegisterID < 0)
            return;
        Downloads.UnRegisterResUpdateDel(m_uMiniResRegisterID);
        m_uMiniResRegisterID = NotRegistered;
    }

    private bool ForceSceneDownload(int id, List<string> missing, bool isPaused)
    {
        List<BundleInfo>? bundles = null;
        long bytes = Downloads.GetMiniBundleSizeByPaths(missing, ref bundles);
        if (bundles is not { Count: > 0 })
            return false;

        if (!Downloads.CheckLocalSpaceEnough(bytes, resetSize: true))
        {
            UpdateManager.GetInstance().ShowUIInfo(
                UpdateManager.EUpdateType.EUpdate_MiniSpaceNotEnough, (Action)Continue, (Action)UpdateManager.QuitGame);
            return true;

            // The server may have sent the player elsewhere before the question is answered.
            void Continue()
            {
                if (m_MiniSceneID == id)
                    OnMiniContinueChangeScene();
            }
        }

        Downloads.SetForceDownloadInfo(bundles, bytes, MiniClientResManager.GetInstance().miniDownloadSceneTip);
        Downloads.ForceDownloadRes(missing);

        // The answer may come within this call, before the scene change is marked as waiting. So it is handled in the next frame.
        m_uMiniResRegisterID = Downloads.RegisterResUpdateDel(
            missing, (isSuccess, args) => MainThread.Post(() => OnMiniResUpdateComplete(isSuccess, args)), [id]);
        ShowDownloadTips(isPaused, bytes);
        return true;
    }

    private static void ShowDownloadTips(bool isPaused, long bytes)
        => CallLuaMethodManager.ShowMiniClientSceneResTips(isPaused ? 1 : 0, Network.Kind == NetworkKind.Local ? 1 : 0, bytes);

    /// <summary>Called when the server sends the player somewhere else: stops waiting for the download.</summary>
    internal void GiveUpWaiting()
    {
        if (m_MiniSceneID == 0)
            return;
        StopWaitingForDownload();
        ResumeUserTracking();
    }

    private void StopWaitingForDownload()
    {
        ForgetDownload();
        if (isLoadingState)
            LoadingScreen?.Show(scene_id);
        else
            LoadingScreen?.Close(preload: false);
    }

    private void ForgetDownload()
    {
        ClearMiniResRegisterEvent();
        Downloads.ClearForceDownloadInfo();
        UILoadingPanel.SetLoadingText("");
    }

    private void HoldForDownload(int id, Vector3 lastPos)
    {
        m_MiniSceneID = id;
        m_MiniLastPosition = lastPos;

        // The server considers the player to be elsewhere, and has no blocks of this scene for it.
        ChunkManager.instance.OnEnterScene(hasChunk: false);
        LoadingScreen?.Show(id, pause: true);
    }

    /// <summary>
    /// Stays in the old scene and asks the server to put the player back there. A player who came from the login has no old scene and returns to the
    /// login.
    /// </summary>
    private void GoBack(Vector3 lastPos)
    {
        if (m_IsLoginLoad || m_CurSceneSheet == null)
        {
            // Done in the next frame, because the server's message may still be being handled.
            MainThread.Post(static () => LoginManager.GetInstance().Return2Login());
            return;
        }

        var position = new PBPosition();
        position.FromVector3(lastPos);
        ResumeUserTracking();
        ReportReady();
        ArriveIfDue();
        EntityMsgHandler.SendSceneTeleportLastPositionReport(scene_id, SwitchLineManager.GetInstance().curLine, position, 0);
    }
}
