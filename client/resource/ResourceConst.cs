namespace Client.Resource;

/// <summary>How resources are loaded.</summary>
public enum ELoadType
{
    ELoad_Resources = 0,
    ELoad_AssetBundle = 1,
}

/// <summary>The names of content folders and files, as the content builder and the update servers use them.</summary>
public static partial class ResourceConst
{
    public const string BundleExtensions = ".bundle";
    public const string ResourceLuaBundleFiles = "ab_files.txt";

    public static bool is64 = Environment.Is64BitProcess;
    public static ELoadType s_LoadType = ELoadType.ELoad_AssetBundle;

    public static string resourceLuaPath => $"conf_data/{(is64 ? "jit_64" : "jit")}";
}
