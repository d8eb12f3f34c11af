namespace Zk.Lighting;

/// <summary>The global settings of light and fog that belong to a lighting.</summary>
[Authored, Pending("scene/environment")]
public sealed partial class ZkRenderSetting
{
}
