namespace Client.Resource;

public sealed partial class AssetResource
{
    /// <summary>Whether bundles are looked at once more after loading, on devices that need it. Desktops do not.</summary>
    public static bool s_IOSCheckLoaded = true;
}
