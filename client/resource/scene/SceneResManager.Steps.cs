using System.Collections;
using Engine.Assets;
using Zk.Lighting;

namespace Solen.Common.Resource;

// The steps of a scene change. They run as routines of this component, so stopping its routines ends a change.
public sealed partial class SceneResManager
{
    private const double LongestUnload = 3;
    private const double LongestBundleWait = 40;
    private const double LongestHomelandWait = 5;
    private const double ExtraDelay = 0.1;

    /// <summary>The numbers that the scripts get when loading fails.</summary>
    private const int BundlesFailed = 1;
    private const int SceneFailed = 2;

    private int m_Failure;

    private IEnumerator LoadSceneInternal(string sceneName, Action? callback)
    {
        yield return ResourceProcessor.GetInstance().DelayUnload();

        LogSceneInfo("LoadSceneInternal Begin");
        PerformanceMonitor.s_CheckStatistics = false;
        ShadowDraw.instance?.Shrink();
        m_WorldHold ??= CameraControl.instance?.HideWorld(EWorldRest.Layers);
        m_IsLoadingScene = true;
        if (sceneName.Length == 0 || sceneName == m_CurRealSceneName)
        {
            yield return null;
            OnLoadSceneComplete(callback);
            yield break;
        }

        yield return UnloadScene();
        yield return LoadWithAllLoaders(sceneName);
        if (m_Failure != 0)
        {
            GiveUp(m_Failure);
            yield break;
        }

        HandleLoadRes();
        EntityPoolManager.GetInstance().ShrinkEntityPool();
        ZkCurrentSceneLightingInfo.Record();

        // Also collects unused memory while the game goes on.
        AssetSweep.Start();
        m_DelayState = true;
        m_StaDelayTime = Time.Now;
        yield return new WaitForSeconds(m_DelayTime + ExtraDelay);
        StartRoutine(LoadSceneResEnd(sceneName, callback));
    }

    private void GiveUp(int failure)
    {
        PerformanceMonitor.s_CheckStatistics = true;
        GameSceneManager.GetInstance().OnSceneResFailed(m_CurLogicSceneName);
        Clear(reload: false, returnLogin: true);
        CallLuaMethodManager.LoadSceneFailed(failure);
        if (m_NextSceneName.Length > 0)
            LoadScene(m_NextSceneName, m_NextCallBack, m_NextIsReload, returnLogin: false);
    }

    private IEnumerator UnloadScene()
    {
        // Scripts or the server may have put an entity on a platform or into a vehicle since loading began.
        EntityManager.GetInstance().LeaveScene();
        m_CurRealSceneName = "";
        m_UnLoadSceneOperation = Scenes.LoadAsync(Scenes.Empty);
        double limit = Time.RealSinceStart + LongestUnload;
        while (!m_UnLoadSceneOperation.IsDone && Time.RealSinceStart < limit)
            yield return null;
        m_UnLoadSceneEnd = true;
        ZkCurrentSceneLightingInfo.Clear();
        yield return AssetSweep.Start();
    }

    /// <summary>
    /// Loads the bundles of a scene with more loaders than usual. Meanwhile only the scene, players, panels and pictures of the loading screen are loaded.
    /// The normal limits are restored in any case.
    /// </summary>
    private IEnumerator LoadWithAllLoaders(string sceneName)
    {
        var processor = ResourceProcessor.GetInstance();
        processor.EnableLimitAndRegisterAllow(EAssetType.EAsset_Scene);
        processor.EnableLimitAndRegisterAllow(EAssetType.EAsset_User);
        processor.EnableLimitAndRegisterAllow(EAssetType.EAsset_UI);
        processor.EnableLimitAndRegisterAllow(EAssetType.EAsset_LoadingTexture);
        processor.OpenMaxLoadCount();
        try
        {
            if (ResourceConst.s_LoadType == ELoadType.ELoad_AssetBundle)
                yield return LoadSceneRes(sceneName);
            if (m_Failure == 0)
                yield return LoadSceneAsync(sceneName);
        }
        finally
        {
            processor.RecoverNormalLoadCount();
            processor.DisableLimitAndRegisterAllow();
        }
    }

    private IEnumerator LoadSceneRes(string sceneName)
    {
        LogSceneInfo("LoadSceneRes Begin");
        m_StartLoadRes = true;
        var processor = ResourceProcessor.GetInstance();
        m_LoadingTask = processor.CreateResLoadingTask(processor.GetSceneDependencies(sceneName), null, EAssetType.EAsset_Scene,
            AssetPathType.Type_Default, forceBundle: true, processor.GetResPath(sceneName, EBundleType.EBundle_Scene));
        if (m_LoadingTask is not { } task)
        {
            Log.Warning($"CreateResLoadingTask is null : {sceneName}");
            yield break;
        }

        double limit = Time.Now + LongestBundleWait;
        while (!task.isDone && Time.Now < limit)
        {
            yield return null;
            if (UpdateController.IsRestoring)
                limit += Time.Delta;
        }
        m_StartLoadRes = false;
        if (task.isDone)
            yield return null;
        else
            CheckMissing(task);
        LogSceneInfo("LoadSceneRes End");
    }

    private void CheckMissing(LoadingTask task)
    {
        Log.Error("SceneLoadingTask not done");
        foreach (var resource in task.resourceList)
        {
            // A bundle that was already open never gets the state "loaded", but it is ready.
            if (resource.isReady)
                continue;
            m_Failure = BundlesFailed;
            Log.Error($"{resource.ResourceKey} ---- {resource.resStateType}");
        }
    }

    private IEnumerator LoadSceneAsync(string sceneName)
    {
        LogSceneInfo("LoadSceneAsync Begin");
        m_LoadBundleEnd = true;
        m_CurRealSceneName = sceneName;
        m_LoadSceneOperation = Scenes.LoadAsync(sceneName);
        yield return m_LoadSceneOperation;
        m_LoadSceneEnd = true;
        if (!Scenes.IsLoaded(sceneName))
            m_Failure = SceneFailed;
        LogSceneInfo("LoadSceneAsync End");
    }
}
