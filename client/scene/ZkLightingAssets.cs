namespace Client.Scene;

/// <summary>The lights and lightmaps of a scene.</summary>
[Pending("scene")]
public static partial class ZkLightingAssets
{
    public static Action<string>? LoadRes;
    public static Action<string>? UnLoadRes;
}
