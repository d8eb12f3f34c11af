namespace Client.Resource;

/// <summary>How resources are loaded.</summary>
public enum ELoadType
{
    /// <summary>By path from the resources built into the application.</summary>
    ELoad_Resources = 0,

    /// <summary>From bundle files.</summary>
    ELoad_AssetBundle = 1,
}

/// <summary>The names of content folders and files, as the content builder and the update servers use them.</summary>
public static partial class ResourceConst
{
    public static bool is64 = Environment.Is64BitProcess;
    public static ELoadType s_LoadType = ELoadType.ELoad_AssetBundle;

    public static string bundleFolder => PkgBundleFolder;

    public static string resourceLuaPath => $"{ConfDataFolder}/{(is64 ? ResourceNewLua64Path : ResourceNewLuaPath)}";

    public const string bundleShader = ResourceShader + AllShaderName + BundleExtensions;
    public const string bundlePostProcessing = ResourcePost + AllCameraPostName + BundleExtensions;
    public const string bundleAnimation = ResourceAnimation + AllAnimationName + BundleExtensions;
    public const string bundleSceneConf = ResourceSceneConfPath + AllSceneConfName + BundleExtensions;

    /// <summary>Returns the path of a motion-capture animation. Empty if the name would lead out of the folder.</summary>
    public static string GetVizovaAnimPath(string name) => ResourcePath.PathInside($"{ResourcePath.persistentBundlePath}/vizova", $"{name}.anim");
}
