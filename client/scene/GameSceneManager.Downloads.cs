using System.Numerics;
using Engine.Device;
using PBProto;

namespace Client.Scene;

// A client that was installed with a part of the content may have to fetch a scene before it can show it.
public sealed partial class GameSceneManager
{
    private const long NotRegistered = -1;

    /// <summary>The scene that waits for its download; 0 for none.</summary>
    private int m_MiniSceneID;

    private long m_uMiniResRegisterID = NotRegistered;
    private Vector3 m_MiniLastPosition;

    /// <summary>The server has moved the player to a scene that is still being fetched.</summary>
    internal bool AwaitsDownload => m_MiniSceneID != 0;

    private static MiniClientManager Downloads => MiniClientManager.GetInstance();

    /// <summary>True when files of a scene are missing. They are asked for then, and the player is told.</summary>
    /// <param name="realChangeScene">The server has moved the player there; otherwise somebody only asks ahead.</param>
    public bool ShowMiniDownloadUI(int id, bool realChangeScene, bool raisePrority)
    {
        // Whoever only asks ahead leaves alone what the player waits for.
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

        // Read first: forcing a download ends a pause.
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

    /// <summary>Gives up the change that waited for a download.</summary>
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

        // The change is held back only after this call, so even an answer that comes at once waits for the next frame.
        m_uMiniResRegisterID = Downloads.RegisterResUpdateDel(
            missing, (isSuccess, args) => MainThread.Post(() => OnMiniResUpdateComplete(isSuccess, args)), [id]);
        ShowDownloadTips(isPaused, bytes);
        return true;
    }

    private static void ShowDownloadTips(bool isPaused, long bytes)
        => CallLuaMethodManager.ShowMiniClientSceneResTips(isPaused ? 1 : 0, Network.Kind == NetworkKind.Local ? 1 : 0, bytes);

    /// <summary>The server has decided anew.</summary>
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

        // The server has no blocks for a player who is elsewhere by now.
        ChunkManager.instance.OnEnterScene(hasChunk: false);
        LoadingScreen?.Show(id, pause: true);
    }

    /// <summary>Plays on in the old scene, where the server is asked to put the player again. Who came from the login has none, and returns there.</summary>
    private void GoBack(Vector3 lastPos)
    {
        if (m_IsLoginLoad || m_CurSceneSheet == null)
        {
            // Later, for the server's notice may still be being followed.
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
