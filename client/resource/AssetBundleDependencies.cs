using Engine.Animation;
using Engine.Assets;
using Engine.Rendering;

namespace Client.Resource;

/// <summary>
/// Knows from the manifest which bundles need which others. At start-up it also loads the bundles that all content needs, and keeps them for the
/// whole run. Owned by the resource processor.
/// </summary>
public sealed partial class AssetBundleDependencies
{
    private const string AudioMixerName = "audio_mixer";

    private readonly Dictionary<string, PostProfile> m_AllPostDatas = [];
    private Action? m_OnInitedCallback;
    private Action? m_OnFailedCallback;
    private LoadingTask? m_ManifestTask;
    private BundleManifest? m_Manifest;
    private AssetResource? m_ShaderResource;
    private bool m_AllShaderLoaded;
    private bool m_PostLoaded;
    private bool m_AllAnimationLoaded;
    private bool m_AudioMixerLoaded;

    /// <summary>The shaders that all content shares.</summary>
    public IEnumerable<Shader> shaders => m_ShaderResource?.LoadAllAssets()?.OfType<Shader>() ?? [];

    /// <summary>True when the bundles that all content needs are loaded, or known to be missing.</summary>
    public bool isInited => m_AllShaderLoaded && m_PostLoaded && m_AllAnimationLoaded && m_AudioMixerLoaded;

    /// <param name="callback">Called once when the start-up bundles are loaded or known to be missing.</param>
    /// <param name="failed">Called instead when there is no manifest. Without it nothing can be loaded.</param>
    public void Init(Action? callback, Action? failed = null)
    {
        m_OnInitedCallback = callback;
        m_OnFailedCallback = failed;
        m_ManifestTask = Load(ResourceConst.PkgBundleFolder, ResourceConst.PkgBundleFolder, EAssetType.EAsset_Manifest, OnManifestLoaded);
    }

    /// <summary>Every bundle that this one needs, directly or not; null while there is no manifest.</summary>
    public string[]? GetAllDependencies(string? assetBundleName)
        => string.IsNullOrEmpty(assetBundleName) ? null : m_Manifest?.GetAllDependencies(assetBundleName);

    /// <summary>The bundle of a scene and then all that it needs, each once.</summary>
    public string[] GetSceneDependencies(string? sceneName)
    {
        if (string.IsNullOrEmpty(sceneName))
            return [];
        string path = GetResPath(sceneName, EBundleType.EBundle_Scene);
        if (GetAllDependencies(path) is { } needed)
            return [.. needed.Prepend(path).Distinct()];
        Log.Error($"GetSceneDependencies is null : {path}");
        return [path];
    }

    public PostProfile? GetPostProfile(string? name) => string.IsNullOrEmpty(name) ? null : m_AllPostDatas.GetValueOrDefault(name);

    private static LoadingTask? Load(string path, string name, EAssetType type, Action<AssetResource> callback)
        => ResourceProcessor.GetInstance().CreateResLoadingTask(path, name, callback, type, AssetPathType.Type_Default, forceBundle: true);

    private void OnManifestLoaded(AssetResource resource)
    {
        m_Manifest = resource.GetMainObject<BundleManifest>();
        if (m_Manifest == null)
        {
            Log.Error($"There is no bundle manifest \"{resource.ResourceKey}\": the content is missing or damaged");
            // Unloads the failed resource, so that the next try opens the file again.
            m_ManifestTask?.ClearRefCount(unloadUnuse: false, unloadAllLoadedObjects: false);
            resource.MakeValid();
            resource.RealUnload(unloadAllLoadedObjects: false);
            var failed = m_OnFailedCallback;
            m_OnInitedCallback = m_OnFailedCallback = null;
            failed?.Invoke();
            return;
        }

        LoadShared(ResourceConst.AllShaderName, EBundleType.EBundle_AllShader, EAssetType.EAsset_Shader, OnShadersLoaded);
        LoadShared(ResourceConst.AllCameraPostName, EBundleType.EBundle_PostProcess, EAssetType.EAsset_PostProcess, OnPostProfilesLoaded);
        LoadShared(ResourceConst.AllAnimationName, EBundleType.EBundle_AllAnimation, EAssetType.EAsset_Animation, OnAnimationsLoaded);
        PrefabResManager.GetInstance().LoadRes("", AudioMixerName, OnAudioMixerLoaded, EAssetType.EAsset_Prefab);
        PanelCoreManager.GetInstance().ChangeCanvasTopAllFont();
    }

    private static void LoadShared(string name, EBundleType bundleType, EAssetType type, Action<AssetResource> callback)
        => Load(GetBundleResPath(name, bundleType), name, type, callback);

    private void OnShadersLoaded(AssetResource resource)
    {
        m_AllShaderLoaded = true;
        m_ShaderResource = resource;
        m_ShaderResource.LoadAllAssets();
        CheckInited();
    }

    private void OnPostProfilesLoaded(AssetResource resource)
    {
        m_PostLoaded = true;
        foreach (var profile in (resource.LoadAllAssets() ?? []).OfType<PostProfile>())
            m_AllPostDatas[profile.Name] = profile;
        CheckInited();
    }

    private void OnAnimationsLoaded(AssetResource resource)
    {
        m_AllAnimationLoaded = true;
        foreach (var clip in (resource.LoadAllAssets() ?? []).OfType<AnimationClip>())
            GameAnimResManager.GetInstance().AddAnimationClip(clip.Name, clip);
        CheckInited();
    }

    private bool OnAudioMixerLoaded(string name, SceneObject? mixer)
    {
        m_AudioMixerLoaded = true;
        bool isKept = SoundManager.GetInstance().OnAudioMixerLoaded(mixer);
        CheckInited();
        return isKept;
    }

    private void CheckInited()
    {
        if (!isInited || m_OnInitedCallback is not { } callback)
            return;
        m_OnInitedCallback = m_OnFailedCallback = null;
        Guarded.Run("going on after the common bundles", callback);
    }
}
