using System.Collections;
using Engine.Assets;
using Zk.Lighting;

namespace Solen.Common.Resource;

/// <summary>
/// Replaces the current world scene by another one: unloads the old scene, loads the bundles of the new one, and opens it. While a scene is being loaded,
/// one more request can wait.
/// </summary>
public sealed partial class SceneResManager : ComponentSingleton<SceneResManager>
{
    /// <summary>The scene that was requested last.</summary>
    private string m_CurLogicSceneName = "";

    /// <summary>The scene that is loaded; empty during a change.</summary>
    private string m_CurRealSceneName = "";
    private bool m_IsLoadingScene;
    private string m_NextSceneName = "";
    private Action? m_NextCallBack;
    private bool m_NextIsReload;
    private LoadingTask? m_LoadingTask;
    private IDisposable? m_WorldHold;

    public bool IsLoadingScene => m_IsLoadingScene;

    /// <summary>Requests a scene. If it is already being loaded, only the first caller is called back.</summary>
    /// <param name="reload">When true, the caches keep their unused resources.</param>
    /// <param name="returnLogin">When true, the request doesn't wait until the scene that is being loaded is complete.</param>
    public void LoadScene(string? sceneRes, Action? callback, bool reload = false, bool returnLogin = false)
    {
        sceneRes ??= "";
        ClearNextData();
        bool isSame = m_CurLogicSceneName == sceneRes;
        if (m_IsLoadingScene && isSame && sceneRes.Length > 0)
            return;
        if (m_IsLoadingScene && !isSame && !returnLogin)
        {
            (m_NextSceneName, m_NextCallBack, m_NextIsReload) = (sceneRes, callback, reload);
            return;
        }

        if (isSame && m_NodeLevelInfo.IsAlive() && !m_NodeLevelInfo.Owner.IsActive)
        {
            // The scene is loaded and was only hidden behind a template scene.
            CameraControl.instance?.EnableOcclusion(true);
            m_NodeLevelInfo.Owner.SetActive(true);
            m_NodeLevelInfo.StartLoadFx();
            StartRoutine(LoadSceneResEnd(sceneRes, callback));
            return;
        }

        UILoadingPanel.s_Instance.OrNull()?.ShowBlackRoot(false);
        StopAllRoutines();
        Clear(reload, returnLogin);
        m_CurLogicSceneName = sceneRes;
        StartRoutine(LoadSceneInternal(sceneRes, callback));
    }

    /// <summary>Loads the present scene again, unless another is being loaded or downloaded.</summary>
    public void ReloadScene()
    {
        var scenes = GameSceneManager.GetInstance();
        if (scenes.isLoadingState || scenes.AwaitsDownload)
            return;
        UILoadingPanel.s_Instance.OrNull()?.Show(scenes.scene_id, pause: false);
        scenes.BeginLoading();
        if (PrefabSceneResManager.GetInstance() is { isActive: true } template)
            template.Reload(LoadSceneResComplete);
        else
            LoadScene(m_CurRealSceneName, LoadSceneResComplete, reload: true, returnLogin: false);
    }

    public void LoadSceneResComplete()
    {
        // If another scene is waiting, it is loaded next, and the change ends with it.
        if (m_NextSceneName.Length == 0)
            GameSceneManager.GetInstance().CompleteReload();
    }

    /// <summary>
    /// Cancels loading, because a template scene will be shown instead. A scene that is already loaded is kept, except for the start scene of the program.
    /// </summary>
    public void Abandon()
    {
        ClearNextData();
        StopAllRoutines();
        if (!m_IsLoadingScene && m_CurRealSceneName.Length > 0 && m_CurLogicSceneName == m_CurRealSceneName)
            return;
        Clear(reload: true, returnLogin: false);
        m_CurLogicSceneName = "";
        m_UnLoadSceneOperation = Scenes.LoadAsync(Scenes.Empty);
        ZkCurrentSceneLightingInfo.Clear();
        PerformanceMonitor.s_CheckStatistics = true;
        ShowWorld();
    }

    /// <summary>True while a scene that is being unloaded still exists. When it disappears, it would also remove the lighting of the next scene.</summary>
    internal bool IsUnloading => m_UnLoadSceneOperation is { IsDone: false };

    public void ClearNextData() => (m_NextSceneName, m_NextCallBack, m_NextIsReload) = ("", null, false);

    public void Clear(bool reload, bool returnLogin)
    {
        m_LoadSceneOperation?.Cancel();
        ClearAllRes(reload, returnLogin);
        ResetProgress();
        m_IsLoadingScene = false;
        m_CurRealSceneName = "";
        m_NodeLevelInfo = null;
    }

    public void ClearAllRes(bool reload, bool returnLogin)
    {
        ClearSceneRes(unloadUnuse: true, unloadAllLoadedObjects: true);
        if (!reload)
            ResourceManager.UnLoadAllRes(returnLogin, realtime: false);
    }

    public void ClearSceneRes(bool unloadUnuse, bool unloadAllLoadedObjects)
    {
        m_LoadingTask?.Dispose(unloadUnuse, unloadAllLoadedObjects);
        m_LoadingTask = null;
        if (!unloadAllLoadedObjects || !m_NodeLevelInfo.IsAlive())
            return;
        m_NodeLevelInfo.ClearAllResRef();
        m_NodeLevelInfo = null;
    }

    /// <summary>The name of the lighting with which the scene begins; empty if there is none.</summary>
    public string GetLoadLightingName() => ZkLightingInfoRoot.instance?.startKey ?? "";

    /// <summary>Does nothing: the steps of a scene change wait for its resources by themselves.</summary>
    public void OnSceneResComplete(object?[]? objects) { }

    public void LogSceneInfo(string message)
        => Log.Info($"{m_CurLogicSceneName} {message} -- {Time.Frame} -- {Time.Now} -- {DateTime.Now}");

    private IEnumerator LoadSceneResEnd(string sceneName, Action? callback)
    {
        GraphicToggleSetting.instance?.ChangeScenePost(sceneName);
        if (GetLoadLightingName() is { Length: > 0 } lighting)
            yield return ZkLightingInfoRoot.instance!.ActionChangeLighting(lighting);

        if (GameSceneManager.GetInstance().is_homeland)
            for (double limit = Time.Now + LongestHomelandWait; ChunkManager.instance.IsLoading() && Time.Now < limit;)
                yield return null;

        OnLoadSceneComplete(callback);
        yield return null;
        SolenUISceneManager.GetInstance().SetTPCameraState();
    }

    /// <summary>Called whenever loading has ended. Shows the world again, even if scripts have hidden it, because that concerned the last scene.</summary>
    internal void ShowWorld()
    {
        m_WorldHold?.Dispose();
        m_WorldHold = null;
        CameraControl.instance?.SetCameraCullingMask(true);
        CameraControl.instance?.SetCameraActive(true);
    }

    private void OnLoadSceneComplete(Action? callback)
    {
        LogSceneInfo("ActionDelegate");
        PerformanceMonitor.s_CheckStatistics = true;
        ShowWorld();
        Guarded.Run("ending the load of a scene", () => callback?.Invoke());

        m_IsLoadingScene = false;
        if (m_NextSceneName.Length > 0)
        {
            LoadScene(m_NextSceneName, m_NextCallBack, m_NextIsReload, returnLogin: false);
            return;
        }

        // The callback may have started to load another scene, for example when a script returns to the login.
        if (!GameSceneManager.s_CinemaPlaying && GameSceneManager.GetInstance() is { AwaitsDownload: false, isLoadingState: false })
            UILoadingPanel.s_Instance.OrNull()?.Close(true);
        if (CameraControl.instance is { } camera)
            SceneCameraEffect.EnableCameraEffect(camera.Transform);
    }
}
