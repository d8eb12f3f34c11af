namespace Zk.Lighting;

/// <summary>The place of one renderer in the lightmaps of a lighting.</summary>
[Authored, Pending("scene/environment")]
public sealed partial class ZkMeshRenderLightmapper
{
}
