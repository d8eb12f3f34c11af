/*
 * Turns a key and a bundle kind into the path to load from. GetResPath first lets a sound's key be
 * replaced by the one for the language, then picks one of two forms: a bundle path, with a
 * lower-case key and an extension, or a path inside the application, with the key's case kept.
 * Both forms take their folder from the table in FolderOf.
 */
namespace Client.Resource;

// Finds the path of a resource from its key and its kind.
public sealed partial class AssetBundleDependencies
{
    /// <summary>Returns the path from which a resource is loaded; empty for an empty key. Whether the resource exists isn't checked.</summary>
    public string GetResPath(string key, EBundleType bundleType)
    {
        key = GetLangResKey(key, bundleType);
        // Scenes and shaders get a bundle path under every load type, so GetSceneDependencies can
        // look a scene's path up in the manifest even when other resources are built in.
        bool fromBundle = ResourceConst.s_LoadType == ELoadType.ELoad_AssetBundle || bundleType is EBundleType.EBundle_Scene or EBundleType.EBundle_AllShader;
        return fromBundle ? GetBundleResPath(key, bundleType) : GetResourcePath(key, bundleType);
    }

    /// <summary>Sounds exist in several languages.</summary>
    public string GetLangResKey(string key, EBundleType bundleType)
        => bundleType == EBundleType.EBundle_Audio ? GameLangResManager.GetGameLangResKey(key, bundleType) : key;

    /// <summary>
    /// LoadShared calls this directly, so neither the load type nor the language affects the path
    /// of a shared bundle.
    /// </summary>
    public static string GetBundleResPath(string key, EBundleType bundleType)
    {
        if (bundleType == EBundleType.EBundle_Invalid || string.IsNullOrEmpty(key))
            return key;
        key = key.ToLowerInvariant();
        // A kind without a folder gets the bare key, in lower case and without the extension,
        // whereas EBundle_Invalid above leaves even the case alone.
        if (FolderOf(bundleType) is not { } folder)
            return key;
        string path = folder + key + ResourceConst.BundleExtensions;
        // The key is in lower case already, so this matters for the folder and the extension,
        // which otherwise keep the case of their constants.
        return bundleType == EBundleType.EBundle_CamerState ? path.ToLowerInvariant() : path;
    }

    /// <summary>Returns the path of a resource that is built into the application.</summary>
    public string GetResourcePath(string key, EBundleType bundleType) => bundleType switch
    {
        _ when string.IsNullOrEmpty(key) => key,
        EBundleType.EBundle_PostProcess or EBundleType.EBundle_AllAnimation => key,
        EBundleType.EBundle_Scene or EBundleType.EBundle_AllShader => GetBundleResPath(key, bundleType),
        _ => FolderOf(bundleType) + key,
    };

    /// <summary>
    /// Null means that the kind has no folder. GetBundleResPath tests for it, while GetResourcePath
    /// just joins it to the key: C# treats null as empty text there, so the key comes out
    /// unchanged.
    /// </summary>
    private static string? FolderOf(EBundleType bundleType) => bundleType switch
    {
        EBundleType.EBundle_UIPrefab => ResourceConst.langResourcePanel,
        EBundleType.EBundle_UIIcon => ResourceConst.ResourceTexture,
        EBundleType.EBundle_UIAtlas => ResourceConst.ResourceAtlas,
        EBundleType.EBundle_UIScenePanel => ResourceConst.ResourceScenePanel,
        EBundleType.EBundle_Fx => ResourceConst.ResourceFx,
        EBundleType.EBundle_Audio => ResourceConst.ResourceAudio,
        EBundleType.EBundle_CharacterBone => ResourceConst.ResourceCharacterBone,
        EBundleType.EBundle_CharacterMesh => ResourceConst.ResourceCharacterMesh,
        EBundleType.EBundle_CharacterAnim => ResourceConst.ResourceCharacterAnim,
        EBundleType.EBundle_CharacterPrefab => ResourceConst.ResourceSimpleCharacter,
        EBundleType.EBundle_ActorController => ResourceConst.ResourceActorController,
        EBundleType.EBundle_ItemPrefab => ResourceConst.ResourceItemPrefab,
        EBundleType.EBundle_Scene => ResourceConst.ResourceScenePath,
        EBundleType.EBundle_PostProcess => ResourceConst.ResourcePost,
        EBundleType.EBundle_AllShader => ResourceConst.ResourceShader,
        EBundleType.EBundle_Cinema => ResourceConst.langResourceCinema,
        EBundleType.EBundle_Video => ResourceConst.ResourceVideo,
        EBundleType.EBundle_Mat => ResourceConst.ResourceMat,
        EBundleType.EBundle_Font => ResourceConst.ResourceFontPath,
        EBundleType.EBundle_CamerState => ResourceConst.CameraStateFolder,
        EBundleType.EBundle_AllAnimation => ResourceConst.ResourceAnimation,
        EBundleType.EBundle_Prefab => ResourceConst.ResourcePrefab,
        EBundleType.EBundle_CubeMat => ResourceConst.ResourceCubeMat,
        EBundleType.EBundle_FaceTexture => ResourceConst.ResourceCharacterFace,
        EBundleType.EBundle_LightAssets => ResourceConst.ResourceLightingResPath,
        _ => null,
    };
}
