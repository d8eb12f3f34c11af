using Engine.Rendering;

namespace Zk.Lighting;

/// <summary>
/// The lighting of a stage in the user interface. While stages are shown, that of the one that was enabled last is used instead of the scene's. In a template
/// scene, this is the lighting of the scene itself.
/// </summary>
public sealed class ZkUISceneLightingInfo : Component
{
    /// <summary>The enabled lightings of stages, in the order in which they were enabled.</summary>
    public static readonly List<ZkUISceneLightingInfo> opens = [];

    [Authored] public Light? m_Light;
    [Authored] public List<ZkMeshRenderLightmapper>? lightmap_mrs;
    [Authored] public ZkRenderSetting? render_setting;
    [Authored] public Material? skybox;
    [Authored] public Texture? customReflection;
    [Authored] public ZkLightBakingOutput? lightBakingOutput;
    [Authored] public LightmapSettingData[]? lightmaps;

    private RenderSettings? m_Settings;

    public static ZkUISceneLightingInfo? active_instance => opens.LastOrDefault();

    protected override void OnEnabled()
    {
        lightBakingOutput?.Refresh(m_Light);
        ZkMeshRenderLightmapper.Refresh(lightmap_mrs);
        m_Settings = RenderSettings.Current with { Skybox = skybox, CustomReflection = customReflection };
        m_Settings.Lightmaps = LightmapSettingData.GetLightmaps(lightmaps) ?? m_Settings.Lightmaps;
        render_setting?.Refresh(m_Settings);

        if (Owner.GetComponentInParent<PrefabSceneResManager>() != null)
        {
            RenderSettings.Current = m_Settings;
            ZkCurrentSceneLightingInfo.Record();
            return;
        }
        opens.Add(this);
        RenderSettings.Override = m_Settings;
    }

    protected override void OnDisabled()
    {
        if (!opens.Remove(this))
            return;
        RenderSettings.Override = active_instance?.m_Settings;
        if (opens.Count == 0)
            ZkLightingInfoRoot.instance?.ShowSet();
    }
}
