namespace Zk.Lighting;

/// <summary>The lightmaps, the sky and the reflection of one lighting of a scene.</summary>
[Pending("scene/environment")]
public sealed partial class ZkLightingAssets : Asset
{
    public delegate void LightingAssetsLoadDelgate(string name, Action<ZkLightingAssets?> callback);

    public delegate void LightingAssetsUnLoadDelgate(string name);

    /// <summary>Who loads and unloads the sets. Installed when the game starts.</summary>
    public static LightingAssetsLoadDelgate? LightingAssetsLoad_Fun;
    public static LightingAssetsUnLoadDelgate? LightingAssetsUnLoad_Fun;
}
