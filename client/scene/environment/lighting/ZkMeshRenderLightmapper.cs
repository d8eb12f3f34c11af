using System.Numerics;
using Engine.Rendering;

namespace Zk.Lighting;

/// <summary>The part of a lightmap that belongs to one renderer, for one lighting of the scene.</summary>
[Authored]
public sealed class ZkMeshRenderLightmapper
{
    public MeshRenderer? mr;
    public int lightmapIndex;
    public Vector4 lightmapScaleOffset;

    public static void Refresh(List<ZkMeshRenderLightmapper>? list)
    {
        foreach (var entry in list ?? [])
            if (entry?.mr.OrNull() is { } renderer)
                (renderer.LightmapIndex, renderer.LightmapPlace) = (entry.lightmapIndex, entry.lightmapScaleOffset);
    }
}
