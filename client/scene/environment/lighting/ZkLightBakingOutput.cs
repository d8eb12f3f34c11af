using Engine.Rendering;

namespace Zk.Lighting;

/// <summary>The settings of a light for one lighting of the scene. They come from the tool that has calculated the lightmaps.</summary>
[Authored]
public sealed class ZkLightBakingOutput
{
    public int lightmapBakeType;
    public int mixedLightingMode;
    public int probeOcclusionLightIndex;
    public int occlusionMaskChannel;
    public bool isBaked;

    public void Refresh(Light? light)
    {
        if (!light.IsAlive())
            return;
        light.Baking = new LightBaking
        {
            BakeType = lightmapBakeType,
            MixedMode = mixedLightingMode,
            ProbeOcclusionIndex = probeOcclusionLightIndex,
            OcclusionMaskChannel = occlusionMaskChannel,
            IsBaked = isBaked,
        };
    }
}
