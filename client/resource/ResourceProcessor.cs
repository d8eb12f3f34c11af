using Engine.Rendering;

namespace Client.Resource;

/// <summary>
/// All loading of bundles begins here. It owns the one handle of each bundle, makes the loading tasks, and unloads bundles that nobody holds a few
/// frames after they were released.
/// </summary>
public sealed partial class ResourceProcessor : ComponentSingleton<ResourceProcessor>
{
    public const int INIT_CAPCITY = 1024;

    private readonly List<AssetResource> m_AssetResourceList = new(INIT_CAPCITY);
    private readonly Dictionary<string, AssetResource> m_AssetResources = new(INIT_CAPCITY);
    private AssetBundleDependencies? m_BundleDependcies;

    public AssetBundleDependencies? bundleDependcies => m_BundleDependcies;

    /// <summary>The handles of all bundles, in the order of their first requests.</summary>
    public IReadOnlyList<AssetResource> resources => m_AssetResourceList;

    /// <summary>Loads the manifest and the bundles that everything needs.</summary>
    /// <param name="failed">Called instead of <paramref name="callback"/> when there is no manifest.</param>
    public void InitResources(Action? callback, Action? failed = null)
    {
        m_BundleDependcies = new AssetBundleDependencies();
        m_BundleDependcies.Init(callback, failed);
    }

    /// <summary>Begins to load a bundle with all that it needs. Null for an empty path.</summary>
    /// <param name="callback">
    /// Called with the handle of the bundle when everything is loaded. If the bundle couldn't be loaded, the handle has no main object.
    /// </param>
    public LoadingTask? CreateResLoadingTask(string? resPath, string resName, Action<AssetResource>? callback, EAssetType assetType,
        AssetPathType pathType = AssetPathType.Type_Default, bool forceBundle = false, params object?[]? args)
    {
        if (string.IsNullOrEmpty(resPath))
            return null;

        var task = NewTask(assetType);
        var main = GetBaseResource(resPath, resName, assetType, pathType, forceBundle);
        main.ResourceName = resName;
        task.AddResource(main, isMainResource: true);
        foreach (string needed in GetAllDependencies(resPath) ?? [])
            task.AddResource(GetBaseResource(needed, needed, assetType, pathType, forceBundle), isMainResource: false);

        task.AddMainResLoadedCallback(callback);
        return Start(task, args);
    }

    /// <summary>Starts to load the given bundles, without those that they need.</summary>
    public LoadingTask? CreateResLoadingTask(string[]? resPaths, Action<LoadingTask>? loadedFunc, EAssetType assetType,
        AssetPathType pathType = AssetPathType.Type_Default, bool forceBundle = false, string mainRes = "", params object?[]? args)
    {
        if (resPaths == null)
            return null;

        var task = NewTask(assetType);
        foreach (string path in resPaths)
            if (!string.IsNullOrEmpty(path))
                task.AddResource(GetBaseResource(path, path, assetType, pathType, forceBundle), path == mainRes);

        task.AddTaskCompletedCallback(loadedFunc);
        return Start(task, args);
    }

    private static LoadingTask NewTask(EAssetType assetType)
    {
        var task = LoadingTaskManager.GetInstance().CreateLoadingTask();
        task.assetType = assetType;
        task.priority = (int)assetType;
        return task;
    }

    private static LoadingTask Start(LoadingTask task, object?[]? args)
    {
        task.Params = args;
        LoadingTaskManager.GetInstance().AddTask(task);
        task.AddRefCount();
        return task;
    }

    /// <summary>Returns the handle for a path. If there is none yet, it is created.</summary>
    public AssetResource GetBaseResource(string resPath, string resName, EAssetType resType, AssetPathType pathType, bool forceBundle)
    {
        if (!m_AssetResources.TryGetValue(resPath, out var resource))
        {
            resource = new AssetResource(resPath, resName, resPath, resType, pathType) { resStateType = EResStateType.EResState_Indexed };
            m_AssetResources.Add(resPath, resource);
            m_AssetResourceList.Add(resource);
        }
        else
        {
            // This must be done before the new task uses the resource, because a resource that is in use isn't loaded again.
            resource.RetryWithNewFile();
        }

        // A bundle that belongs to a scene keeps this type, because its assets are only loaded when they are needed.
        if (resource.assetType != EAssetType.EAsset_Scene)
            resource.assetType = resType;
        resource.forceBundle = forceBundle;
        return resource;
    }

    public string GetResPath(string key, EBundleType bundleType) => m_BundleDependcies?.GetResPath(key, bundleType) ?? key;

    public string[]? GetAllDependencies(string? resPath) => m_BundleDependcies?.GetAllDependencies(resPath);

    public string[]? GetSceneDependencies(string? sceneName) => m_BundleDependcies?.GetSceneDependencies(sceneName);

    public PostProfile? GetPostProfile(string? name) => m_BundleDependcies?.GetPostProfile(name);

    public void SetPause(bool pause) => LoadingTaskManager.GetInstance().SetPause(pause);

    public void OpenMaxLoadCount() => SimpleLoaderManager.GetInstance().OpenMaxLoadCount();

    public void RecoverNormalLoadCount() => SimpleLoaderManager.GetInstance().RecoverNormalLoadCount();

    public void SetMaxLoadCount(int count) => SimpleLoaderManager.GetInstance().SetMaxLoadCount(count);

    public void EnableLimitAndRegisterAllow(EAssetType allowType) => SimpleLoaderManager.GetInstance().EnableLimitAndRegisterAllow(allowType);

    public void DisableLimitAndRegisterAllow() => SimpleLoaderManager.GetInstance().DisableLimitAndRegisterAllow();
}
