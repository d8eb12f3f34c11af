using Engine.Rendering;

namespace Client.Scene;

/// <summary>Blurs the picture of chosen cameras outwards from its middle.</summary>
[Pending("scene/environment")]
public sealed partial class RenderFeature_RadialBlur
{
    public static void AddCamera(Camera? camera) { }

    public static void RemoveCamera(Camera? camera) { }
}
