using System.Collections;

namespace Solen.Common.Resource;

/// <summary>Loads cutscenes by name, and keeps one inactive copy of each until <see cref="DestoryCutscene"/> is called.</summary>
public sealed class CinemaResManager : Singleton<CinemaResManager>
{
    private readonly Dictionary<string, LoadingTask> m_CutsceneLoadingTasks = [];
    private readonly Dictionary<string, CutsceneInfo> m_CutsceneCaches = [];
    private readonly List<Routine> m_CutsceneLoadCoroutineList = [];
    private Transform? m_RootTransform;

    /// <summary>The parent of all copies.</summary>
    public Transform rootTransform
    {
        get
        {
            if (m_RootTransform.IsAlive())
                return m_RootTransform;
            var root = new SceneObject("Cinema_Root");
            root.SurviveSceneChange();
            return m_RootTransform = root.Transform;
        }
    }

    /// <summary>
    /// Loads a cutscene. Returns true if the callback has already been called with it. Otherwise it was called with null, or will be called later.
    /// </summary>
    public bool LoadCutsceneRes(string? cutsceneName, Action<string, CutsceneInfo?>? callback)
    {
        if (string.IsNullOrEmpty(cutsceneName))
            return Answer("", null, callback);
        if (m_CutsceneCaches.TryGetValue(cutsceneName, out var known) && known.IsAlive())
            return Answer(cutsceneName, known, callback);

        if (m_CutsceneLoadingTasks.TryGetValue(cutsceneName, out var running))
        {
            if (running.isDone)
                return OnCutsceneResLoaded(cutsceneName, running.GetMainResource(), callback);
            m_CutsceneLoadCoroutineList.RemoveAll(static routine => routine.IsDone);
            m_CutsceneLoadCoroutineList.Add(CoroutineManager.Instance.StartRoutine(WaitLoadingTaskComplete(cutsceneName, running, callback)));
            return false;
        }

        var processor = ResourceProcessor.GetInstance();
        var task = processor.CreateResLoadingTask(processor.GetResPath(cutsceneName, EBundleType.EBundle_Cinema), cutsceneName, resource =>
        {
            // A failed cutscene is forgotten, so that a later request tries again.
            if (resource.isInvalid)
                DestoryCutscene(cutsceneName);
            OnCutsceneResLoaded(cutsceneName, resource, callback);
        }, EAssetType.EAsset_Cinema);
        if (task == null)
            return Answer(cutsceneName, null, callback);
        m_CutsceneLoadingTasks[cutsceneName] = task;
        return false;
    }

    /// <summary>
    /// Whether a cutscene is loaded or being loaded. Also false after <see cref="Clear"/> has cancelled the load; its callback is never called then.
    /// </summary>
    public bool HasLoadingTask(string cutsceneName) => m_CutsceneLoadingTasks.ContainsKey(cutsceneName);

    private IEnumerator WaitLoadingTaskComplete(string key, LoadingTask task, Action<string, CutsceneInfo?>? callback)
    {
        while (!task.isDone)
            yield return null;
        OnCutsceneResLoaded(key, task.GetMainResource(), callback);
    }

    private bool OnCutsceneResLoaded(string key, AssetResource? resource, Action<string, CutsceneInfo?>? callback)
    {
        if (resource == null)
            return Answer(key, null, callback);
        if (m_CutsceneCaches.TryGetValue(key, out var known) && known.IsAlive())
            return Answer(key, known, callback);
        if (resource.Instantiate<SceneObject>() is not { } copy)
            return Answer(key, null, callback);

        copy.Name = key;
        copy.Transform.SetParent(rootTransform, keepWorldPlace: false);
        copy.SetActive(false);
        if (copy.GetComponent<CutsceneInfo>() is { } info)
        {
            m_CutsceneCaches[key] = info;
            return Answer(key, info, callback);
        }
        Log.Error($"剧情资源错误，没有挂接CutsceneInfo：{key}");
        copy.DestroyNow();
        return Answer(key, null, callback);
    }

    private static bool Answer(string key, CutsceneInfo? info, Action<string, CutsceneInfo?>? callback)
    {
        Guarded.Run("handing over a cutscene", () => callback?.Invoke(key, info));
        return info != null;
    }

    /// <summary>Called when the player of a cutscene no longer needs it.</summary>
    public void DestoryCutscene(string? key)
    {
        if (string.IsNullOrEmpty(key))
            return;
        if (m_CutsceneCaches.Remove(key, out var info) && info.IsAlive())
            info.Owner.DestroyNow();
        if (m_CutsceneLoadingTasks.Remove(key, out var task))
            task.Dispose(unloadUnuse: true, unloadAllLoadedObjects: true);
    }

    public void ClearAllUselessRes() => Clear();

    public override void Clear()
    {
        foreach (var routine in m_CutsceneLoadCoroutineList)
            routine.Stop();
        m_CutsceneLoadCoroutineList.Clear();
        foreach (var task in m_CutsceneLoadingTasks.Values)
            task.Dispose(unloadUnuse: true, unloadAllLoadedObjects: true);
        m_CutsceneLoadingTasks.Clear();
        foreach (var info in m_CutsceneCaches.Values)
            if (info.IsAlive())
                info.Owner.DestroyNow();
        m_CutsceneCaches.Clear();
    }
}
