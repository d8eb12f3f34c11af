using System.Collections;
using Engine.Rendering;
using Zk.Lighting;

namespace Solen.Common.Resource;

/// <summary>Shows a world that is stored as a template and not as a scene. The scene that was shown before stays loaded, but it is inactive.</summary>
public sealed class PrefabSceneResManager : ComponentSingleton<PrefabSceneResManager>
{
    private const int TemplateFailed = 1;

    private string m_SceneRes = "";
    private Action? m_Callback;
    private SceneObject? m_ScenePrefab;

    /// <summary>Keeps the template loaded. A panel may use the same template as its stage, but it has its own task, which can end at any time.</summary>
    private LoadingTask? m_LoadingTask;

    /// <summary>The lighting and the fog of the inactive scene. They are restored together with it.</summary>
    private RenderSettings? m_SettingsBelow;

    public bool isActive => m_ScenePrefab.IsAlive() && m_ScenePrefab.IsActive;

    /// <summary>Shows a template scene. If it is the current one, the callback of the first request is called again.</summary>
    public void LoadScene(string? sceneRes, Action? callback)
    {
        if (string.IsNullOrEmpty(sceneRes))
            return;
        SceneResManager.GetInstance().Abandon();
        UILoadingPanel.s_Instance.OrNull()?.ShowBlackRoot(true);
        if (SceneResManager.GetInstance().NodeLevelInfo is { } below)
        {
            KeepLightingBelow();
            below.Owner.SetActive(false);
            SceneMainLight.SetSceneMainLightActive(true);
            SceneMainLight.EnableSceneMainLight(true);
        }

        if (sceneRes == m_SceneRes)
        {
            if (m_ScenePrefab.IsAlive())
                OnLoaded(m_ScenePrefab);
            return;
        }
        ClearRes();
        m_SceneRes = sceneRes;
        m_Callback = callback;
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_BeforeLoadSceneRes);

        // The copy becomes a child of this object. The lighting in it uses this to find out whether it belongs to a scene or to a stage.
        var processor = ResourceProcessor.GetInstance();
        m_LoadingTask = processor.CreateResLoadingTask(processor.GetResPath(sceneRes, EBundleType.EBundle_UIScenePanel), sceneRes,
            resource => OnLoaded(CopyOf(resource)), EAssetType.EAsset_UI);
    }

    private SceneObject? CopyOf(AssetResource resource)
    {
        var scene = resource.GetMainObject<SceneObject>().OrNull()?.Copy(trans);
        if (scene != null)
            SceneResManager.GetInstance().FollowVolume(scene);
        return scene;
    }

    /// <summary>Loads the current template scene again. Called when the scene must be loaded again.</summary>
    public void Reload(Action callback)
    {
        var (name, requester) = (m_SceneRes, m_Callback);
        ClearRes();
        LoadScene(name, () =>
        {
            m_Callback = requester;
            callback();
        });
    }

    private void OnLoaded(SceneObject? scene)
    {
        if (!scene.IsAlive())
        {
            GiveUp();
            return;
        }
        m_ScenePrefab = scene;
        scene.Name = m_SceneRes;
        scene.SetActive(true);
        CameraControl.instance?.EnableOcclusion(false);
        StartRoutine(LoadEndAsync());
    }

    /// <summary>
    /// Called when the template is missing. Shows the former scene again, and removes the black cover, which is otherwise removed at the end of loading.
    /// </summary>
    private void GiveUp()
    {
        Log.Error($"There is no template scene \"{m_SceneRes}\"");
        GameSceneManager.GetInstance().OnSceneResFailed(m_SceneRes);
        ClearRes();
        m_SettingsBelow = null;
        SceneResManager.GetInstance().NodeLevelInfo?.Owner.SetActive(true);
        UILoadingPanel.s_Instance.OrNull()?.ShowBlackRoot(false);
        CallLuaMethodManager.LoadSceneFailed(TemplateFailed);
    }

    private IEnumerator LoadEndAsync()
    {
        while (SceneResManager.GetInstance().IsUnloading)
            yield return null;
        GraphicToggleSetting.instance?.ChangeScenePost(m_SceneRes);
        SolenUISceneManager.GetInstance().SetTPCameraState();
        if (SceneResManager.GetInstance().GetLoadLightingName() is { Length: > 0 } lighting)
            yield return ZkLightingInfoRoot.instance!.ActionChangeLighting(lighting);
        yield return null;
        SceneResManager.GetInstance().ShowWorld();
        Guarded.Run("ending the load of a scene template", () => m_Callback?.Invoke());
        yield return null;
        if (!GameSceneManager.GetInstance().AwaitsDownload)
            UILoadingPanel.s_Instance.OrNull()?.CloseInternal(true);
        if (CameraControl.instance is { } camera)
            SceneCameraEffect.EnableCameraEffect(camera.Transform);
    }

    /// <summary>Hides the template scene, so that it can be shown again at once. If it is still being loaded, loading is cancelled.</summary>
    public void Close()
    {
        ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_BeforeLoadSceneRes);
        StopAllRoutines();
        if (!m_ScenePrefab.IsAlive())
            ClearRes();
        if (isActive)
        {
            SceneMainLight.SetSceneMainLightActive(true);
            SceneMainLight.EnableSceneMainLight(true);
            UILoadingPanel.s_Instance.OrNull()?.ShowBlackRoot(true);
            m_ScenePrefab!.SetActive(false);
            RecoverLightingBelow();
        }
        m_SettingsBelow = null;
    }

    public void ClearRes()
    {
        // Otherwise the routine that waits for this template would continue and report the next scene as loaded.
        StopAllRoutines();
        m_ScenePrefab.OrNull()?.DestroyNow();
        m_LoadingTask?.Dispose(unloadUnuse: true, unloadAllLoadedObjects: true);
        m_LoadingTask = null;
        m_Callback = null;
        m_ScenePrefab = null;
        m_SceneRes = "";
        RecoverLightingBelow();
    }

    /// <summary>Unloads the template scene, unless it is shown or being loaded.</summary>
    public void ClearUseless()
    {
        if (m_ScenePrefab.IsAlive() && !isActive)
            ClearRes();
    }

    /// <summary>Stores the lighting of the former scene, so that it can be restored later. Changes that scripts have made are undone before.</summary>
    private void KeepLightingBelow()
    {
        if (m_SettingsBelow != null)
            return;
        ZkCurrentSceneLightingInfo.RecoverSceneLighting();
        m_SettingsBelow = RenderSettings.Current with { };
    }

    private void RecoverLightingBelow()
    {
        if (m_SettingsBelow == null)
            return;
        RenderSettings.Current = m_SettingsBelow with { };
        ZkCurrentSceneLightingInfo.Record();
    }
}
