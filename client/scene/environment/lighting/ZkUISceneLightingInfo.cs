using Engine.Rendering;

namespace Zk.Lighting;

/// <summary>The lighting of a stage in the interface. The one enabled last holds; after the last of all the scene gets its own back.</summary>
public sealed class ZkUISceneLightingInfo : Component
{
    public static readonly List<ZkUISceneLightingInfo> opens = [];
    public static ZkUISceneLightingInfo? active_instance;

    [Authored] public Light? m_Light;
    [Authored] public List<ZkMeshRenderLightmapper>? lightmap_mrs;
    [Authored] public ZkRenderSetting? render_setting;
    [Authored] public Material? skybox;
    [Authored] public Texture? customReflection;
    [Authored] public ZkLightBakingOutput? lightBakingOutput;
    [Authored] public LightmapSettingData[]? lightmaps;

    /// <summary>How it looked when another stage covered it; null while it is seen. In a template scene scripts change it.</summary>
    internal ZkCurrentSceneLightingInfo.Lighting? Covered { get; private set; }

    /// <summary>It lights a template scene, and so the world itself.</summary>
    internal bool IsWorld => Owner.GetComponentInParent<PrefabSceneResManager>() != null;

    public void Refresh(bool withRenderers)
    {
        var settings = RenderSettings.Current;
        settings.Lightmaps = LightmapSettingData.GetLightmaps(lightmaps) ?? settings.Lightmaps;
        settings.Skybox = skybox;
        settings.CustomReflection = customReflection;
        lightBakingOutput?.Refresh(m_Light);
        render_setting?.Refresh();
        if (withRenderers)
            ZkMeshRenderLightmapper.Refresh(lightmap_mrs);
    }

    protected override void OnEnabled()
    {
        if (!active_instance.IsAlive())
            ZkCurrentSceneLightingInfo.Cover();
        else if (opens.Contains(active_instance))
            active_instance.Covered = ZkCurrentSceneLightingInfo.Lighting.OfScreen();
        active_instance = this;
        Refresh(withRenderers: true);
        Covered?.Show();
        Covered = null;
        if (!opens.Contains(this))
            opens.Add(this);
    }

    protected override void OnDisabled()
    {
        opens.Remove(this);
        Covered = null;
        if (opens.Count > 0)
            opens[^1].OnEnabled();
        if (active_instance != this)
            return;
        active_instance = null;
        ZkCurrentSceneLightingInfo.Uncover();
    }
}
