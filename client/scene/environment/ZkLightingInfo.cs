using Engine.Rendering;

namespace Zk.Lighting;

/// <summary>One lighting of a scene: what it changes on the scene's own objects.</summary>
[Pending("scene/environment")]
public sealed partial class ZkLightingInfo : Component
{
    [Authored] public string lightmap_name = "";
    [Authored] public List<ZkMeshRenderLightmapper>? lightmap_mrs;
    [Authored] public ZkRenderSetting? render_setting;
    [Authored] public Light? m_Light;
    [Authored] public bool m_AutoClosed = true;
}
