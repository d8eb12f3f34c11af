using Engine.Rendering;

namespace Zk.Lighting;

/// <summary>
/// One of a scene's lightings, with its settings and what it changes on objects of the scene. Switched on by <see cref="ZkLightingInfoRoot"/>.
/// </summary>
public sealed class ZkLightingInfo : Component
{
    [Authored] public string lightmap_name = "";
    [Authored] public List<ZkMeshRenderLightmapper>? lightmap_mrs;
    [Authored] public ZkRenderSetting? render_setting;
    [Authored] public ZkLightBakingOutput? lightBakingOutput;
    [Authored] public Light? m_Light;

    /// <summary>Objects that are only shown in this lighting.</summary>
    [Authored] public List<SceneObject> m_Opens = [];
    [Authored] public bool m_AutoClosed = true;

    protected override void OnEnabled()
    {
        ZkMeshRenderLightmapper.Refresh(lightmap_mrs);
        render_setting?.Refresh(RenderSettings.Current);
        lightBakingOutput?.Refresh(m_Light);
        SetOpens(active: true);
        ZkCurrentSceneLightingInfo.Record();
        if (ZkUISceneLightingInfo.active_instance.IsAlive())
            Owner.SetActive(false);
    }

    protected override void OnDisabled()
    {
        if (m_AutoClosed)
            SetOpens(active: false);
    }

    protected override void OnDestroyed() => ZkLightingAssets.LightingAssetsUnLoad_Fun?.Invoke(lightmap_name);

    private void SetOpens(bool active)
    {
        foreach (var open in m_Opens)
            open.OrNull()?.SetActive(active);
    }
}
