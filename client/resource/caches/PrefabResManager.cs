using System.Collections;

namespace Solen.Common.Resource;

/// <summary>
/// Hands out copies of object templates by name, takes them back for reuse, and unloads templates that nobody uses when memory is to be released.
/// </summary>
public sealed class PrefabResManager : ComponentSingleton<PrefabResManager>
{
    private readonly Dictionary<string, SceneObject> m_PrefabResTemplates = [];
    private readonly Dictionary<string, LoadingTask> m_PrefabLoadingTasks = [];
    private readonly CommonCounter<string, SceneObject> m_ActivePrefabCounter = new();
    private readonly CommonCounter<string, SceneObject> m_CachePrefabCounter = new();
    private readonly List<string> m_UselessList = [];

    /// <summary>The keys of templates that are being loaded. A key is in the list once for each request.</summary>
    private readonly List<string> m_AwaitedList = [];
    private int m_CachePrefabMaxCnt = 100;

    /// <summary>How many unused copies of a template are kept. There is no limit until this is set.</summary>
    public int cachePrefabMaxCnt
    {
        get => m_CachePrefabMaxCnt;
        set
        {
            if (value >= 1)
                m_CachePrefabCounter.maxLimitCnt = m_CachePrefabMaxCnt = value;
        }
    }

    /// <summary>
    /// Calls back with a new copy of a template, at once if it is already loaded. Otherwise returns the routine that waits for it.
    /// </summary>
    public Routine? LoadRes(string? prefabPath, string? prefabName, DelegateDefine.PrefabResComplete? callback, EAssetType assetType)
    {
        if (string.IsNullOrEmpty(prefabName))
        {
            OnLoadResComplete(callback, "", "", null);
            return null;
        }

        string key = prefabPath + prefabName;
        if (m_PrefabResTemplates.ContainsKey(key) || m_CachePrefabCounter.GetKeyCount(key) > 0)
        {
            // Without a callback, nobody would use the copy.
            if (callback == null)
                return null;
            if (GetPrefabResObj(key, prefabName) is { } instance)
            {
                OnLoadResComplete(callback, key, prefabName, instance);
                return null;
            }
        }
        return StartRoutine(LoadResAsync(key, prefabName, callback, assetType));
    }

    private IEnumerator LoadResAsync(string key, string name, DelegateDefine.PrefabResComplete? callback, EAssetType assetType)
    {
        if (GetLoadingTask(key, name, assetType) is not { } task)
        {
            OnLoadResComplete(callback, key, name, null);
            yield break;
        }

        m_AwaitedList.Add(key);
        try
        {
            while (!task.isDone)
                yield return null;
            yield return null;
            if (callback != null)
                OnLoadResComplete(callback, key, name, GetPrefabResObj(key, name));
        }
        finally
        {
            m_AwaitedList.Remove(key);
        }
    }

    private LoadingTask? GetLoadingTask(string key, string name, EAssetType assetType)
    {
        if (m_PrefabLoadingTasks.TryGetValue(key, out var known))
            return known;
        string path = ResourceProcessor.GetInstance().GetResPath(key, EBundleType.EBundle_Prefab);
        var task = ResourceProcessor.GetInstance().CreateResLoadingTask(path, key, resource => OnPrefabResComplete(resource, key, name), assetType);
        if (task != null)
            m_PrefabLoadingTasks[key] = task;
        return task;
    }

    private void OnPrefabResComplete(AssetResource resource, string key, string name)
    {
        // This doesn't test for the state "loaded", because a bundle that belongs to a scene never gets it. It can be used as soon as it is open.
        if (!resource.isReady || resource.Instantiate<SceneObject>() is not { } template)
        {
            DestroyLoadingTask(key);
            return;
        }
        template.Name = $"_t_{name}";
        AddResTemplete(key, template);
    }

    private void AddResTemplete(string key, SceneObject template)
    {
        if (m_PrefabResTemplates.TryGetValue(key, out var known) && known.IsAlive())
        {
            template.DestroyNow();
            return;
        }
        if (!m_UselessList.Contains(key))
            m_UselessList.Add(key);
        template.SleepBelow(trans);
        m_PrefabResTemplates[key] = template;
    }

    private SceneObject? GetPrefabResObj(string key, string name)
    {
        var instance = m_CachePrefabCounter.PopValue(key).OrNull();
        if (instance == null)
        {
            if (!m_PrefabResTemplates.TryGetValue(key, out var template) || !template.IsAlive())
                return null;
            instance = template.Copy();
            instance.Name = name;
        }
        instance.SetActive(true);
        return instance;
    }

    private void OnLoadResComplete(DelegateDefine.PrefabResComplete? callback, string key, string name, SceneObject? obj)
    {
        if (callback == null)
            return;
        bool isKept = false;
        bool isHeard = Guarded.Run("handing over an object", () => isKept = callback(name, obj));
        if (!obj.IsAlive())
            return;
        if (isKept)
        {
            m_ActivePrefabCounter.AddCountRef(key, obj);
            m_UselessList.Remove(key);
        }
        else if (!isHeard)
        {
            // The callback has failed, so nobody uses the object. It is hidden here.
            obj.SleepBelow(trans);
            m_CachePrefabCounter.AddCountRef(key, obj);
        }
    }

    /// <summary>
    /// Takes an object back. It is destroyed now, or can be used again from the next frame on. An object that was destroyed with its parent must be returned
    /// too, because its template would otherwise never be unloaded.
    /// </summary>
    public void AddCache(string? prefabPath, string? prefabName, SceneObject? obj, bool destroy = false)
    {
        if (obj == null)
            return;
        if (string.IsNullOrEmpty(prefabName))
        {
            obj.DestroyNow();
            return;
        }

        string key = prefabPath + prefabName;
        if (m_ActivePrefabCounter.RemoveValue(key, obj) == 0 && !m_UselessList.Contains(key))
            m_UselessList.Add(key);
        if (destroy)
            obj.DestroyNow();
        else
            StartRoutine(AddObjToCacheDelay(obj, key, prefabName));
    }

    private IEnumerator AddObjToCacheDelay(SceneObject obj, string key, string name)
    {
        yield return null;
        if (!obj.IsAlive())
            yield break;

        // The template has been unloaded meanwhile, together with the meshes and textures of this object.
        if (!m_PrefabResTemplates.ContainsKey(key))
        {
            obj.DestroyNow();
            yield break;
        }
        obj.Name = name;
        obj.SleepBelow(trans);
        m_CachePrefabCounter.AddCountRef(key, obj, autoDestory: true);
    }

    /// <summary>Unloads every template that nobody uses or waits for.</summary>
    public void ClearAllUselessRes()
    {
        for (int i = m_UselessList.Count - 1; i >= 0; i--)
            if (!m_AwaitedList.Contains(m_UselessList[i]))
                ClearUselessRes(m_UselessList[i]);
    }

    private void ClearUselessRes(string key)
    {
        if (!m_UselessList.Remove(key))
            return;
        if (m_PrefabResTemplates.Remove(key, out var template) && template.IsAlive())
            template.DestroyNow();
        m_CachePrefabCounter.DestroyKey(key);
        DestroyLoadingTask(key);
    }

    private void DestroyLoadingTask(string key)
    {
        if (m_PrefabLoadingTasks.Remove(key, out var task))
            task.Dispose(unloadUnuse: true, unloadAllLoadedObjects: true);
    }
}
