using System.Collections;

namespace Client.Resource;

/// <summary>
/// Base of the caches of model parts, one for each kind. It loads a part once, keeps its template and some unused copies, counts the models that use
/// it, and unloads it when nobody does and memory is to be released. Keys ignore case.
/// </summary>
public abstract partial class ActorResManager<T> : ComponentSingleton<T>, IActorResManager where T : ActorResManager<T>, new()
{
    /// <summary>The largest number of unused copies of one part.</summary>
    public static int MAX_CACHE_COUNT = 20;

    private readonly Dictionary<string, EngineObject?> m_ActorResTemplates = [];
    private readonly Dictionary<string, LoadingTask> m_LoadingTasks = [];
    private readonly CommonCounter<string, SceneObject> m_ActiveCounter = new();
    private readonly CommonCounter<string, SceneObject> m_CacheCounter = new();
    private readonly List<string> m_UselessResList = [];
    private readonly List<string> m_AlwaysResList = [];

    /// <summary>Parts that were missing when they were requested.</summary>
    private readonly HashSet<string> m_MissingResList = [];

    protected override void OnInit() => m_CacheCounter.maxLimitCnt = MAX_CACHE_COUNT;

    public virtual EActorResType GetActorResType() => EActorResType.EActorRes_Invalid;

    /// <summary>Makes a template from the loaded bundle and passes it to <see cref="AddActorResTemplete"/>.</summary>
    protected virtual void OnActorResComplete(AssetResource resource) { }

    /// <summary>
    /// Counts an owner, and calls back when the part is loaded or known to be missing. Returns the routine that waits for it, if there is one.
    /// </summary>
    public Routine? LoadRes(string? key, SceneObject? parent, EActorType actorType, EAssetType assetType, Action<string, EActorResType>? callback)
    {
        if (string.IsNullOrEmpty(key))
        {
            OnLoadComplete("", callback);
            return null;
        }

        string id = IdOf(key);
        m_UselessResList.Remove(id);
        m_ActiveCounter.AddCountRef(id, parent, autoRemoveRepeat: false);
        if (!m_ActorResTemplates.ContainsKey(id))
            return CoroutineManager.Instance.StartRoutine(LoadResAsync(key, actorType, assetType, callback));
        OnLoadComplete(key, callback);
        return null;
    }

    private void OnLoadComplete(string key, Action<string, EActorResType>? callback)
        => Guarded.Run("handing over a part of a model", () => callback?.Invoke(key, GetActorResType()));

    private IEnumerator LoadResAsync(string key, EActorType actorType, EAssetType assetType, Action<string, EActorResType>? callback)
    {
        if (GetLoadingTask(key, actorType, assetType) is { } task)
        {
            while (!task.isDone)
                yield return null;
            yield return null;
        }
        OnLoadComplete(key, callback);
    }

    private LoadingTask? GetLoadingTask(string key, EActorType actorType, EAssetType assetType)
    {
        string id = IdOf(key);

        // A part that was missing may have been downloaded since, so it is loaded again.
        if (m_MissingResList.Remove(id))
            DestoryLoadingTask(id);
        if (m_LoadingTasks.TryGetValue(id, out var known))
            return known;
        var processor = ResourceProcessor.GetInstance();
        var task = processor.CreateResLoadingTask(processor.GetResPath(key, GetBundleType(actorType)), key, OnActorResComplete, assetType);
        if (task != null)
            m_LoadingTasks[id] = task;
        return task;
    }

    public bool AwaitsFiles(string key) => m_LoadingTasks.GetValueOrDefault(IdOf(key)) is { AwaitsFiles: true };

    /// <summary>Loads a part in advance. With the type Always it is never unloaded.</summary>
    public void PreloadRes(string? key, EActorType actorType, EActorResPreloadType preloadType, EAssetType assetType)
    {
        if (string.IsNullOrEmpty(key))
            return;
        string id = IdOf(key);
        if (preloadType != EActorResPreloadType.EActorResPreload_Always)
            RemovePreloadRes(key);
        else if (!m_AlwaysResList.Contains(id))
            m_AlwaysResList.Add(id);
        if (!m_ActorResTemplates.ContainsKey(id))
            CoroutineManager.Instance.StartRoutine(LoadResAsync(key, actorType, assetType, null));
    }

    public void RemovePreloadRes(string? key)
    {
        if (string.IsNullOrEmpty(key))
            return;
        string id = IdOf(key);
        m_AlwaysResList.Remove(id);
        MarkUselessWithoutOwner(id);
    }

    /// <summary>Called when an owner no longer uses a part.</summary>
    public bool RemoveActorResRef(string? key, SceneObject? parent)
    {
        if (parent == null)
            return false;
        if (string.IsNullOrEmpty(key))
        {
            Log.Error($"RemoveActorResRef key is null : {parent.Name}");
            return false;
        }
        string id = IdOf(key);
        m_ActiveCounter.RemoveValue(id, parent);
        MarkUselessWithoutOwner(id);
        return true;
    }

    private void MarkUselessWithoutOwner(string id)
    {
        if (m_ActiveCounter.GetKeyCount(id) == 0 && !m_UselessResList.Contains(id))
            m_UselessResList.Add(id);
    }

    /// <summary>Unloads every part that nobody uses.</summary>
    public virtual void ClearAllUselessRes(bool returnLogin)
    {
        for (int i = m_UselessResList.Count - 1; i >= 0; i--)
            ClearUselessRes(m_UselessResList[i], destroyTemplete: true);
        m_UselessResList.Clear();
    }

    /// <summary>The parts that nobody uses.</summary>
    protected IReadOnlyList<string> UselessResList => m_UselessResList;

    /// <param name="destroyTemplete">Whether the template is destroyed too, not only its idle copies.</param>
    public void ClearUselessRes(string? key, bool destroyTemplete)
    {
        if (string.IsNullOrEmpty(key))
            return;
        string id = IdOf(key);
        if (m_AlwaysResList.Contains(id) || !m_UselessResList.Contains(id))
            return;
        DestoryCache(id);
        if (!destroyTemplete)
            return;
        DestoryTemplete(id);
        DestoryLoadingTask(id);
        m_UselessResList.Remove(id);
    }

    public void DestoryLoadingTask(string key)
    {
        if (m_LoadingTasks.Remove(IdOf(key), out var task))
            task.Dispose(unloadUnuse: true, unloadAllLoadedObjects: true);
    }

    // Keys that only differ in case stand for the same part.
    private static string IdOf(string key) => key.ToLowerInvariant();

    private EBundleType GetBundleType(EActorType actorType) => (actorType, GetActorResType()) switch
    {
        (EActorType.EActor_Item, EActorResType.EActorRes_Prefab) => EBundleType.EBundle_ItemPrefab,
        (not (EActorType.EActor_User or EActorType.EActor_Character), _) => EBundleType.EBundle_Invalid,
        (_, EActorResType.EActorRes_Bone) => EBundleType.EBundle_CharacterBone,
        (_, EActorResType.EActorRes_Mesh) => EBundleType.EBundle_CharacterMesh,
        (_, EActorResType.EActorRes_Animation) => EBundleType.EBundle_CharacterAnim,
        (_, EActorResType.EActorRes_Prefab) => EBundleType.EBundle_CharacterPrefab,
        (_, EActorResType.EActorRes_Controller) => EBundleType.EBundle_ActorController,
        (_, EActorResType.EActorRes_Material) => EBundleType.EBundle_Mat,
        (_, EActorResType.EActorRes_FaceTexture) => EBundleType.EBundle_FaceTexture,
        _ => EBundleType.EBundle_Invalid,
    };
}
