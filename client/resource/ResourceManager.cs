namespace Client.Resource;

/// <summary>Unloads what has not been used for a while.</summary>
[Pending("resource")]
public static partial class ResourceManager
{
    public static bool s_EnableUnload;
    public static float s_FixedUnloadTime = 1;
    public static bool s_EnableSameSceneUnLoad;
    public static bool s_DeepUnLoad;
    public static int s_LowMemInterval;

    public static void PreLoadTexture() { }

    public static void Update() { }

    public static void RegisterLowDel() { }
}
