namespace Engine.Rendering;

/// <summary>What the tool that calculated the lightmaps stored about a light. Kept for content that switches between sets of it.</summary>
[Authored]
public sealed class LightBaking
{
    public int BakeType;
    public int MixedMode;
    public int ProbeOcclusionIndex = -1;
    public int OcclusionMaskChannel = -1;
    public bool IsBaked;
}
