using System.Collections;
using Engine.Rendering;

namespace Solen.Common.Resource;

/// <summary>
/// Hands out copies of effects by name, takes them back for reuse, and unloads effects that nobody plays when memory is to be released.
/// </summary>
public sealed class FxResManager : ComponentSingleton<FxResManager>
{
    /// <summary>Called with an effect, or with null. Returns whether the caller keeps the effect.</summary>
    public delegate bool FxResComplete(string name, SceneObject? fx);

    /// <summary>False when the application is ending. Effects are no longer returned then.</summary>
    public static bool s_IsPlaying = true;

    private readonly Dictionary<string, SceneObject> m_FxResTemplates = [];
    private readonly Dictionary<string, LoadingTask> m_FxLoadingTasks = [];
    private readonly CommonCounter<string, SceneObject> m_ActiveFxCounter = new();
    private readonly CommonCounter<string, SceneObject> m_CacheFxCounter = new();
    private readonly List<string> m_UselessList = [];

    /// <summary>The names of effects that are being loaded. A name is in the list once for each request.</summary>
    private readonly List<string> m_AwaitedList = [];
    private int m_CacheFxMaxCnt = 10;

    /// <summary>How many unused copies of an effect are kept. There is no limit until this is set.</summary>
    public int cacheFxMaxCnt
    {
        get => m_CacheFxMaxCnt;
        set
        {
            if (value >= 1)
                m_CacheFxCounter.maxLimitCnt = m_CacheFxMaxCnt = value;
        }
    }

    protected override void OnInit() => s_IsPlaying = true;

    protected override void OnQuit() => s_IsPlaying = false;

    /// <summary>Calls back with a new copy of an effect, at once if it is already loaded. Otherwise returns the routine that waits for it.</summary>
    public Routine? LoadRes(string? key, FxResComplete? callback)
    {
        if (string.IsNullOrEmpty(key))
        {
            OnLoadResComplete(callback, "", null);
            return null;
        }

        // Without a callback, nobody would use the copy.
        if (m_FxResTemplates.ContainsKey(key) && callback == null)
            return null;
        if (GetFxResObj(key) is not { } fx)
            return StartRoutine(LoadResAsync(key, callback));
        OnLoadResComplete(callback, key, fx);
        return null;
    }

    private SceneObject? GetFxResObj(string key)
    {
        var fx = m_CacheFxCounter.PopValue(key).OrNull();
        if (fx == null)
        {
            if (!m_FxResTemplates.TryGetValue(key, out var template) || !template.IsAlive())
                return null;
            fx = template.Copy();
            fx.Name = key;
        }
        fx.SetActive(true);
        return fx;
    }

    private IEnumerator LoadResAsync(string key, FxResComplete? callback)
    {
        if (GetLoadingTask(key) is not { } task)
        {
            OnLoadResComplete(callback, key, null);
            yield break;
        }

        m_AwaitedList.Add(key);
        try
        {
            while (!task.isDone)
                yield return null;
            yield return null;
            if (callback != null)
                OnLoadResComplete(callback, key, GetFxResObj(key));
        }
        finally
        {
            m_AwaitedList.Remove(key);
        }
    }

    private LoadingTask? GetLoadingTask(string key)
    {
        if (m_FxLoadingTasks.TryGetValue(key, out var known))
            return known;
        var processor = ResourceProcessor.GetInstance();
        var task = processor.CreateResLoadingTask(processor.GetResPath(key, EBundleType.EBundle_Fx), key,
            resource => OnFxResComplete(resource, key), EAssetType.EAsset_Particle);
        if (task != null)
            m_FxLoadingTasks[key] = task;
        return task;
    }

    private void OnFxResComplete(AssetResource resource, string key)
    {
        // This doesn't test for the state "loaded", because a bundle that belongs to a scene never gets it. It can be used as soon as it is open.
        if (!resource.isReady || resource.GetMainObject<SceneObject>() is not { } template || !template.IsAlive())
        {
            DestroyLoadingTask(key);
            return;
        }
        if (!FxManager.s_UserFxMode)
            template.GetComponent<FxSetting>()?.ApplyFx(FxManager.s_FxLevel);
        template.Name = $"_t_{key}";
        ShaderWarmUp.Expect(template);
        AddResTemplete(key, template);
    }

    private void AddResTemplete(string key, SceneObject template)
    {
        // The effect counts as unused until a caller keeps a copy.
        if (!m_UselessList.Contains(key))
            m_UselessList.Add(key);
        if (!m_FxResTemplates.TryGetValue(key, out var known) || !known.IsAlive())
            m_FxResTemplates[key] = template;
    }

    private void OnLoadResComplete(FxResComplete? callback, string key, SceneObject? fx)
    {
        if (callback == null)
            return;
        bool isKept = false;
        bool isHeard = Guarded.Run("handing over an effect", () => isKept = callback(key, fx));
        if (!fx.IsAlive())
            return;
        if (isKept)
        {
            m_ActiveFxCounter.AddCountRef(key, fx);
            m_UselessList.Remove(key);
        }
        else if (!isHeard)
        {
            // The callback has failed, so nobody uses the copy. It is hidden here.
            Park(fx);
            m_CacheFxCounter.AddCountRef(key, fx);
        }
    }

    private void Park(SceneObject fx)
    {
        fx.SetActive(false);
        fx.Transform.SetParent(trans, keepWorldPlace: false);
    }

    /// <summary>Takes a copy back.</summary>
    public void AddCache(string? key, SceneObject? obj)
    {
        if (!obj.IsAlive())
            return;
        if (string.IsNullOrEmpty(key))
        {
            obj.DestroyNow();
            return;
        }

        CountOut(obj.Name, obj);
        obj.Name = key;
        Park(obj);
        obj.Layer = LayerUtils.DefaultLayer;
        m_CacheFxCounter.AddCountRef(key, obj, autoDestory: true);
    }

    /// <summary>Stops counting a copy that is destroyed together with its owner, so that it no longer keeps its effect loaded.</summary>
    public void CountOut(string key, SceneObject obj)
    {
        if (m_ActiveFxCounter.RemoveValue(key, obj) == 0 && !m_UselessList.Contains(key))
            m_UselessList.Add(key);
    }

    /// <summary>Puts an unused instance back into the pool, one frame later.</summary>
    public void AddFxInstanceToCache(FxInstance? fxInstance)
    {
        if (fxInstance.IsAlive())
            StartRoutine(AddFxInstanceToCacheDelay(fxInstance));
    }

    private static IEnumerator AddFxInstanceToCacheDelay(FxInstance fxInstance)
    {
        yield return null;
        ComponentPoolManager.GetInstance().AddToCache(fxInstance);
    }

    /// <summary>Unloads every effect that nobody plays, waits for or keeps for later.</summary>
    public void ClearAllUselessRes()
    {
        for (int i = m_UselessList.Count - 1; i >= 0; i--)
            if (!m_AwaitedList.Contains(m_UselessList[i]) && !FxManager.GetInstance().IsPreload(m_UselessList[i]))
                ClearUselessRes(m_UselessList[i]);
    }

    private void ClearUselessRes(string key)
    {
        if (!m_UselessList.Remove(key))
            return;
        m_FxResTemplates.Remove(key);
        m_CacheFxCounter.DestroyKey(key);
        DestroyLoadingTask(key);
    }

    private void DestroyLoadingTask(string key)
    {
        if (m_FxLoadingTasks.Remove(key, out var task))
            task.Dispose(unloadUnuse: true, unloadAllLoadedObjects: true);
    }
}
