using System.Numerics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>Blurs the picture of one camera outwards from a point. Unlike <see cref="RenderFeature_RadialBlur"/>, it is a component of the camera.</summary>
public sealed class RadialBlurEffect : CameraImageEffect
{
    [Authored] public Material? _Material;
    [Authored] public Shader? m_Shader;
    [Authored] public float blurFactor = 10;
    [Authored] public Vector2 blurCenter = new(0.5f);

    protected override void OnStarted() => _Material ??= ActionPass.MaterialOf(m_Shader ?? Shader.Find(ShaderNameConsts.UI_RadiaBlur));

    protected override Material? Prepare(RenderContext context)
    {
        if (_Material.IsAlive())
            RenderFeature_RadialBlur.Tune(_Material, blurFactor, blurCenter);
        return _Material.OrNull();
    }
}
