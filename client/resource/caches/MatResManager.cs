using System.Collections;
using Engine.Rendering;

namespace Solen.Common.Resource;

/// <summary>Hands out the one shared material of a name, counts its users, and unloads unused ones when memory is to be released.</summary>
public sealed class MatResManager : ComponentSingleton<MatResManager>
{
    /// <summary>Called with the material, or with null. Returns whether the caller keeps it.</summary>
    public delegate bool MatResComplete(string name, Material? material);

    private readonly Dictionary<string, Material> m_MatResTemplates = [];
    private readonly Dictionary<string, LoadingTask> m_MatLoadingTasks = [];
    private readonly CommonCounter<string, Material> m_ActiveMatCounter = new();
    private readonly List<string> m_UselessResList = [];

    /// <summary>The keys of materials that are being loaded. A key is in the list once for each request.</summary>
    private readonly List<string> m_AwaitedList = [];

    /// <summary>Calls back with the material, at once when it is loaded. Otherwise returns the routine that waits for it.</summary>
    public Routine? LoadRes(string? matPath, string? matName, MatResComplete? callback, EAssetType assetType)
    {
        if (string.IsNullOrEmpty(matName))
        {
            OnLoadResComplete(callback, "", "", null);
            return null;
        }

        string key = matPath + matName;
        if (GetMatResTemplate(key) is not { } material)
            return StartRoutine(LoadResAsync(key, matName, callback, assetType));
        OnLoadResComplete(callback, key, matName, material);
        return null;
    }

    private IEnumerator LoadResAsync(string key, string name, MatResComplete? callback, EAssetType assetType)
    {
        if (GetLoadingTask(key, assetType) is not { } task)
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
            OnLoadResComplete(callback, key, name, GetMatResTemplate(key));
        }
        finally
        {
            m_AwaitedList.Remove(key);
        }
    }

    private LoadingTask? GetLoadingTask(string key, EAssetType assetType)
    {
        if (m_MatLoadingTasks.TryGetValue(key, out var known))
            return known;
        string path = ResourceProcessor.GetInstance().GetResPath(key, EBundleType.EBundle_Mat);
        var task = ResourceProcessor.GetInstance().CreateResLoadingTask(path, key, resource => OnMatResComplete(resource, key), assetType);
        if (task != null)
            m_MatLoadingTasks[key] = task;
        return task;
    }

    private Material? GetMatResTemplate(string key) => m_MatResTemplates.GetValueOrDefault(key).OrNull();

    private void OnMatResComplete(AssetResource resource, string key)
    {
        // This doesn't test for the state "loaded", because a bundle that belongs to a scene never gets it. It can be used as soon as it is open.
        if (!resource.isReady || resource.GetMainObject<Material>() is not { } material)
        {
            DestroyLoadingTask(key);
            return;
        }
        m_MatResTemplates[key] = material;

        // The material counts as unused until a caller keeps it.
        if (!m_UselessResList.Contains(key))
            m_UselessResList.Add(key);
    }

    private void OnLoadResComplete(MatResComplete? callback, string key, string name, Material? material)
    {
        if (callback == null)
            return;
        bool isKept = false;
        Guarded.Run("handing over a material", () => isKept = callback(name, material));
        if (!isKept || !material.IsAlive())
            return;

        // Each user is counted, because they share the material, and it must stay loaded until the last one no longer needs it.
        m_ActiveMatCounter.AddCountRef(key, material, autoRemoveRepeat: false);
        m_UselessResList.Remove(key);
    }

    /// <summary>Called when a user no longer needs a material.</summary>
    public bool RemoveMatResRef(string? key, Material? mat)
    {
        if (mat == null)
            return false;
        if (string.IsNullOrEmpty(key))
        {
            Log.Error($"RemoveMatResRef key is null : {mat.Name}");
            return false;
        }
        if (m_ActiveMatCounter.RemoveValue(key, mat) == 0 && !m_UselessResList.Contains(key))
            m_UselessResList.Add(key);
        return true;
    }

    /// <summary>Unloads every material that nobody uses or waits for.</summary>
    public void ClearAllUselessRes()
    {
        for (int i = m_UselessResList.Count - 1; i >= 0; i--)
            if (!m_AwaitedList.Contains(m_UselessResList[i]))
                ClearUselessRes(m_UselessResList[i]);
    }

    private void ClearUselessRes(string key)
    {
        if (!m_UselessResList.Remove(key))
            return;
        m_MatResTemplates.Remove(key);
        DestroyLoadingTask(key);
    }

    private void DestroyLoadingTask(string key)
    {
        if (m_MatLoadingTasks.Remove(key, out var task))
            task.Dispose(unloadUnuse: true, unloadAllLoadedObjects: true);
    }
}
