using PBProto;

namespace Client.Scene;

// Loads the resource of a scene, for the world or for the login screens, and handles loads that fail or take too long.
public sealed partial class GameSceneManager
{
    /// <summary>The longest time for loading a scene, in real seconds. After that, the client returns to the login.</summary>
    public static float LOADING_SCENE_LIMIT_TIME = 300;

    /// <summary>The resource of the scene that is loaded or being loaded; empty if there is none.</summary>
    private string m_CurSceneRes = "";

    /// <summary>True when the scene was requested by the login screens. The server isn't told then when loading has ended.</summary>
    private bool m_IsLoginLoad;

    /// <summary>
    /// True when the resource has been loaded while the player is waiting for the download of another scene. The remaining steps are only done if the player
    /// stays in this scene.
    /// </summary>
    private bool m_IsArrivalDue;

    private Action? m_Callback;
    private double m_StaLoadingTime;

    /// <summary>Loads the resource of the current scene. If it is already loaded, only the steps after loading are done.</summary>
    public void LoadSceneRes(string scene_res)
    {
        m_IsLoginLoad = false;
        if (scene_res == m_CurSceneRes)
        {
            // If the resource is still being loaded, the remaining steps follow later. They use the row that is the current one then.
            if (isLoadingState)
                ArriveIfDue();
            else
                StepOrder.Run(EMoment.SameResource);
            return;
        }

        m_CurSceneRes = scene_res;
        LoadingScreen?.Show(scene_id, pause: false);
        BeginLoading();
        ActorLookAtUser.s_UpdateLookAt = false;
        Events.PushEvent(ClientEventID.CE_BeforeLoadSceneRes);
        Events.PushEventToLua(ClientEventID.CE_BeforeLoadSceneRes, isImmediately: false, timeLock: 0, scene_id);
        PanelCoreManager.GetInstance().ChangeSceneCloseAllUI(force: false);

        weatherType = EWeatherType.EWeather_None;
        if (GetSceneResType() == ESceneResType.ERes_Prefab)
            PrefabSceneResManager.GetInstance().LoadScene(scene_res, () => OnResourceArrived(scene_res));
        else
            LoadSceneBundle(scene_res, returnLogin: false);
    }

    /// <summary>Shows the scene behind the login screens and calls back when it is loaded. A later request replaces the callback.</summary>
    /// <param name="isReturnLogin">When true, the request doesn't wait until the scene that is being loaded is complete.</param>
    public void LoadLoginScene(int id, Action? callback, bool isReturnLogin = false)
    {
        if (SceneRow(id) is not { client: { } client } row)
        {
            CallLuaMethodManager.ParseMsgCode(MsgCodeDefine.SCENE_CONFIG_NOT_EXIST, id);
            return;
        }

        m_CurSceneSheet = row;
        m_CurSceneResSheet = null;
        m_Callback = callback;
        m_IsLoginLoad = true;
        s_CinemaPlaying = false;
        if (client.scene_res == m_CurSceneRes)
        {
            if (isLoadingState)
                ArriveIfDue();
            else
                LoadLoginSceneResComplete();
            return;
        }

        if (ClientStateMgr.GetInstance().cur_stateType != EGameStateType.Login)
            FxManager.GetInstance().ClearAllFx();
        BeginLoading();
        m_CurSceneRes = client.scene_res;
        LoadingScreen?.Show(id, pause: false);
        LoadSceneBundle(client.scene_res, isReturnLogin);
        PreloadResManager.GetInstance().PreLoadCreatePlayerRes();
    }

    public void LoadLoginSceneResComplete()
    {
        StepOrder.Run(EMoment.LoginScene);
        var callback = m_Callback;
        m_Callback = null;
        callback?.Invoke();
    }

    /// <summary>
    /// Called by the resource managers when loading has failed. They also tell the scripts. There is no scene now, so the next change loads everything. If
    /// there is no other change, the client returns to the login after the time limit.
    /// </summary>
    public void OnSceneResFailed(string scene_res)
    {
        if (scene_res != m_CurSceneRes)
            return;
        m_CurSceneRes = "";
        Clear();
    }

    private void LoadSceneBundle(string scene_res, bool returnLogin)
    {
        PrefabSceneResManager.GetInstance().Close();
        SceneResManager.GetInstance().LoadScene(scene_res, () => OnResourceArrived(scene_res), reload: false, returnLogin);
    }

    private void OnResourceArrived(string scene_res)
    {
        // Another scene has been requested meanwhile. It is loaded next.
        if (scene_res != m_CurSceneRes)
            return;
        m_IsArrivalDue = AwaitsDownload;
        if (m_IsArrivalDue)
            return;
        if (m_IsLoginLoad)
            LoadLoginSceneResComplete();
        else
            LoadSceneResComplete();
    }

    private void ArriveIfDue()
    {
        if (!m_IsArrivalDue)
            return;
        OnResourceArrived(m_CurSceneRes);
        if (!s_CinemaPlaying)
            LoadingScreen?.Close(preload: true);
    }

    internal void BeginLoading()
    {
        // While the scene change was waiting for a download, an entity may have entered a vehicle or a platform of the old scene again.
        EntityManager.GetInstance().LeaveScene();
        isLoadingState = true;
        m_IsArrivalDue = false;
        m_StaLoadingTime = Time.RealSinceStart;

        // Otherwise a running fade of the sky would replace the sky of the new scene.
        ClearSceneSkyboxMat();
    }

    internal void EndLoading()
    {
        isLoadingState = false;
        m_StaLoadingTime = 0;
        ActorLookAtUser.s_UpdateLookAt = true;
    }

    /// <summary>In seconds. The configuration of the micro client may have a limit of its own.</summary>
    private static float LoadingLimit
        => Downloads.m_IsMiniClient && MiniClientResManager.GetInstance().loadSceneLimitTime is > 0 and var limit ? limit : LOADING_SCENE_LIMIT_TIME;

    private void WatchLoading()
    {
        // Other code may set isLoadingState without setting the time. A sleep of the machine does not count.
        if (m_StaLoadingTime == 0 || AwaitsDownload || UpdateController.IsRestoring || MsgHeartbeatManager.HasSlept)
            m_StaLoadingTime = Time.RealSinceStart;
        if (Time.RealSinceStart - m_StaLoadingTime <= LoadingLimit)
            return;
        EndLoading();
        m_CurSceneRes = "";
        LoginManager.GetInstance().Return2Login();
    }
}
