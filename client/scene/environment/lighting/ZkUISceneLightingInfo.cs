using Engine.Rendering;

namespace Zk.Lighting;

/// <summary>
/// The lighting of a stage in the interface. While stages are open, the lighting of the one enabled last replaces that of the scene, which isn't
/// changed. A cutscene hides the stages and has the lighting of the scene. In a template scene this is the lighting of the scene itself.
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

    /// <summary>The lighting of the stage that is shown; null while the scene or a cutscene is shown.</summary>
    public static ZkUISceneLightingInfo? active_instance => CinemaManager.GetInstance().IsPlayingCutscene(isReally: true) ? null : opens.LastOrDefault();

    /// <summary>Chooses the lighting to draw with. Called whenever a stage or a cutscene comes or goes.</summary>
    public static void Choose()
    {
        RenderSettings.Override = active_instance?.m_Settings;
        if (active_instance == null)
            ZkLightingInfoRoot.instance?.ShowSet();
    }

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
        Choose();
    }

    protected override void OnDisabled()
    {
        if (opens.Remove(this))
            Choose();
    }
}
