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

    /// <summary>Checks whether files of a scene are missing. If so, they are downloaded, the player is told, and the answer is true.</summary>
    /// <param name="realChangeScene">True when the server has moved the player to the scene, false when files are only requested in advance.</param>
    public bool ShowMiniDownloadUI(int id, bool realChangeScene, bool raisePrority)
    {
        // A request in advance must not cancel the download for which the player is waiting.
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

        // This must be read before the download is forced, because that ends a pause.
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

    /// <summary>Cancels the scene change that is waiting for a download. The player stays in the old scene.</summary>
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

            // Before the player answers the question, the server may have moved the player to another scene.
            void Continue()
            {
                if (m_MiniSceneID == id)
                    OnMiniContinueChangeScene();
            }
        }

        Downloads.SetForceDownloadInfo(bundles, bytes, MiniClientResManager.GetInstance().miniDownloadSceneTip);
        Downloads.ForceDownloadRes(missing);

        // The callback may come during this call, before the scene change is marked as waiting. So it is handled in the next frame.
        m_uMiniResRegisterID = Downloads.RegisterResUpdateDel(
            missing, (isSuccess, args) => MainThread.Post(() => OnMiniResUpdateComplete(isSuccess, args)), [id]);
        ShowDownloadTips(isPaused, bytes);
        return true;
    }

    private static void ShowDownloadTips(bool isPaused, long bytes)
        => CallLuaMethodManager.ShowMiniClientSceneResTips(isPaused ? 1 : 0, Network.Kind == NetworkKind.Local ? 1 : 0, bytes);

    /// <summary>Called when the server moves the player to another scene. The client then no longer waits for the download.</summary>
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

        // For the server, the player is already in the new scene, so it sends no blocks of this one.
        ChunkManager.instance.OnEnterScene(hasChunk: false);
        LoadingScreen?.Show(id, pause: true);
    }

    /// <summary>
    /// Stays in the old scene and asks the server to move the player back to it. If there is no old scene, because the player has just logged in, returns to
    /// the login.
    /// </summary>
    private void GoBack(Vector3 lastPos)
    {
        if (m_IsLoginLoad || m_CurSceneSheet == null)
        {
            // This is done in the next frame, because the client may still be handling the server's message.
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
