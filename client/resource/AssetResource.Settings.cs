namespace Client.Resource;

public sealed partial class AssetResource
{
    /// <summary>Whether bundles are checked once more after loading. Only some other devices need that, so it has no effect here.</summary>
    public static bool s_IOSCheckLoaded = true;
}
