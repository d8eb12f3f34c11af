using Engine.Rendering;

namespace Zk.Lighting;

/// <summary>The lightmaps, the sky and the reflection for one lighting of a scene. The asset has the same name as the lighting.</summary>
public sealed class ZkLightingAssets : Asset
{
    public delegate void LightingAssetsLoadDelgate(string name, Action<ZkLightingAssets?> callback);

    public delegate void LightingAssetsUnLoadDelgate(string name);

    /// <summary>The methods that load and unload the assets. They are set when the game starts.</summary>
    public static LightingAssetsLoadDelgate? LightingAssetsLoad_Fun;
    public static LightingAssetsUnLoadDelgate? LightingAssetsUnLoad_Fun;

    [Authored] public LightmapSettingData[]? lightmaps;
    [Authored] public Material? skybox;
    [Authored] public Texture? customReflection;

    private Lightmap[]? m_Lightmaps;

    public Lightmap[]? maps => m_Lightmaps ??= LightmapSettingData.GetLightmaps(lightmaps);

    public void Refresh()
    {
        var settings = RenderSettings.Current;
        settings.Lightmaps = maps ?? [];
        settings.CustomReflection = customReflection;
        settings.Skybox = skybox;
    }
}
