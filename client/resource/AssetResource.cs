using System.Collections;
using Engine.Assets;

namespace Client.Resource;

/// <summary>
/// The one shared handle of a bundle: its state, the tasks that hold it and the assets loaded from it. The resource processor
/// owns every handle for the whole run; see <see cref="ResourceProcessor.GetBaseResource"/>.
/// </summary>
public sealed partial class AssetResource
{
    public static int s_UnpackMaxTime = 5;

    private readonly string m_ResourceKey;
    private readonly string m_ResourcePath;
    private readonly AssetPathType m_AssetPathType;
    private EResStateType m_ResStateType = EResStateType.EResState_None;
    private Bundle? m_AssetBundle;
    private EngineObject?[]? m_AllAssets;
    private bool m_ResValid = true;
    private Action<AssetResource>? m_ResLoadedCallback;
    private float m_LoadAssetProgress;
    private bool m_AllAssetLoaded;

    /// <summary>The length and the time of the file that couldn't be loaded; null if there was no file.</summary>
    private (long, DateTime)? m_FailedFile;

    public AssetResource(string resourceKey, string resName, string resPath, EAssetType resourceType, AssetPathType pathType)
    {
        m_ResourceKey = resourceKey;
        ResourceName = resName;
        m_ResourcePath = resPath;
        assetType = resourceType;
        m_AssetPathType = pathType;
    }

    public string ResourceKey => m_ResourceKey;

    /// <summary>The name that was given in the latest request.</summary>
    public string ResourceName { get; set; }

    public string resourcePath => m_ResourcePath;

    public AssetPathType assetPathType => m_AssetPathType;

    public EAssetType assetType { get; set; }

    public EResStateType resStateType
    {
        get => m_ResStateType;
        set => m_ResStateType = value;
    }

    public EResStorageType resStorageType { get; set; }

    /// <summary>The progress of opening the bundle, from 0 to 1.</summary>
    public float loadProgress { get; set; }

    public float loadAssetProgress => m_LoadAssetProgress;

    /// <summary>How many tasks hold the resource.</summary>
    public int refCount { get; set; }

    /// <summary>The resource is loaded from a bundle even when others come from the application's own resources.</summary>
    public bool forceBundle { get; set; }

    public bool isInvalid => !m_ResValid;

    public bool isLoaded => m_ResStateType == EResStateType.EResState_Loaded;

    /// <summary>True when the bundle is open, or when its loading has ended. The assets can then be used, or there are none.</summary>
    public bool isReady => m_ResStateType > EResStateType.EResState_Cache;

    public bool needUnpack => assetType != EAssetType.EAsset_Scene && m_ResStateType < EResStateType.EResState_Loaded;

    public bool isUnpacked => m_ResStateType > EResStateType.EResState_Related || assetType == EAssetType.EAsset_Scene || m_AssetBundle == null;

    /// <summary>The first asset. If the assets haven't been loaded yet, they are loaded now.</summary>
    public EngineObject? mainObject
    {
        get
        {
            if (!m_AllAssetLoaded)
                LoadAllAssets();
            return m_AllAssets is { Length: > 0 } assets ? assets[0] : null;
        }
    }

    /// <summary>Called once, as soon as the resource is loaded.</summary>
    public void AddResLoadedCallback(Action<AssetResource>? callback) => m_ResLoadedCallback += callback;

    /// <summary>Called by the loader with the opened bundle, or with null when it couldn't be opened.</summary>
    public void RelateAssetBundle(Bundle? bundle)
    {
        loadProgress = 1;
        m_ResValid = bundle != null;
        if (bundle == null)
        {
            m_FailedFile = PresentFile;
            Finish();
            return;
        }

        // If the assets were requested before the bundle was open, an empty result has been stored. It is removed here.
        m_AssetBundle = bundle;
        m_AllAssets = null;
        m_AllAssetLoaded = false;
        if (assetType != EAssetType.EAsset_Scene && m_ResStateType <= EResStateType.EResState_Related)
            m_ResStateType = EResStateType.EResState_Related;
        else
            Finish();
    }

    /// <summary>Called by the loader with an asset that is built into the application.</summary>
    public void RelateAssetObject(EngineObject? asset)
    {
        m_ResValid = asset != null;
        if (asset != null)
            m_AllAssets = [asset];
        Finish();
    }

    /// <summary>Returns all assets in the order of the bundle, or null if the bundle isn't open.</summary>
    public EngineObject?[]? LoadAllAssets()
    {
        if (m_AllAssets == null && m_AssetBundle != null)
        {
            m_AllAssets = m_AssetBundle.LoadAll();
            m_LoadAssetProgress = 1;
        }
        m_AllAssetLoaded = true;
        return m_AllAssets;
    }

    public void TryUnpack()
    {
        if (m_ResStateType != EResStateType.EResState_Related)
            return;
        if (m_AssetBundle != null)
            LoadAllAssets();
        Finish();
    }

    /// <summary>Loads the assets during several frames. If that takes too long, the rest is loaded when it is needed.</summary>
    public IEnumerator TryUnpackAsync()
    {
        if (m_ResStateType != EResStateType.EResState_Related)
            yield break;
        if (m_AssetBundle is not { } bundle)
        {
            Finish();
            yield break;
        }

        var request = bundle.LoadAllAsync();
        double limit = Time.Now + s_UnpackMaxTime;
        while (!request.IsDone && Time.Now < limit)
            yield return null;

        // The bundle may have been closed or replaced meanwhile.
        if (m_AssetBundle != bundle)
            yield break;
        if (request.IsDone)
        {
            m_AllAssetLoaded = true;
            m_AllAssets = request.Assets;
            m_LoadAssetProgress = 1;
        }
        else
        {
            // This isn't a failure. The remaining assets are loaded when they are needed.
            Log.Error($"LoadAllAssetsAsync 超时 {m_ResourcePath}");
        }
        Finish();
    }

    /// <summary>
    /// Closes the bundle. If its assets stay in use, this is done at once. Otherwise bundle and assets are unloaded together some frames later, unless they
    /// are needed again by then.
    /// </summary>
    public void UnLoad(bool unloadAllLoadedObjects)
    {
        if (isInvalid)
            return;
        if (unloadAllLoadedObjects)
            ResourceProcessor.GetInstance().AddUnloadTag(this);
        else
            RealUnload(false);
    }

    public void RealUnload(bool unloadAllLoadedObjects)
    {
        if (unloadAllLoadedObjects && refCount > 0)
            return;
        m_AssetBundle?.Close(unloadAllLoadedObjects);
        m_AssetBundle = null;
        m_AllAssetLoaded = false;
        m_AllAssets = null;
        m_LoadAssetProgress = 0;

        // If a loader is still working on the resource, the state says so. Otherwise a new request would start a second one.
        m_ResStateType = m_ResStateType is EResStateType.EResState_Loading or EResStateType.EResState_Cache
            ? EResStateType.EResState_Cache
            : EResStateType.EResState_Indexed;
    }

    /// <summary>True while it is in the list of resources to unload.</summary>
    internal bool IsTaggedForUnload { get; set; }

    /// <summary>Marks a resource that couldn't be loaded as usable again, so that the next request loads it.</summary>
    internal void MakeValid() => m_ResValid = true;

    /// <summary>Allows the next request to try the same file again.</summary>
    internal void ForgetFailure() => m_FailedFile = null;

    /// <summary>Lets a failed resource be loaded again when its file has come or changed since.</summary>
    public void RetryWithNewFile()
    {
        if (!isLoaded || !isInvalid || PresentFile is not { } file || file == m_FailedFile)
            return;
        MakeValid();
        UnLoad(false);
    }

    /// <summary>Does nothing: the resource processor keeps every handle for the whole run.</summary>
    public void Dispose() { }

    private (long, DateTime)? PresentFile => ResourcePath.GetBundleResPath(m_ResourcePath) is { Length: > 0 } path && new FileInfo(path) is { Exists: true } file
        ? (file.Length, file.LastWriteTimeUtc)
        : null;

    private void Finish()
    {
        m_ResStateType = EResStateType.EResState_Loaded;
        var callback = m_ResLoadedCallback;
        m_ResLoadedCallback = null;
        callback?.Invoke(this);
    }
}
