using System.Numerics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>Draws the scene's height fog over the finished picture of a camera, because some shaders don't draw it themselves.</summary>
public sealed class HeightFog : CameraImageEffect
{
    [Authored] public Material? m_Mat;

    protected override void OnCreated() => m_Mat ??= ActionPass.MaterialOf(Shader.Find(ShaderNameConsts.Scene_HeightFog));

    protected override Material? Prepare(RenderContext context)
    {
        if (!m_Mat.IsAlive() || SceneHeightFog.instance?.m_HeightFogAsset.OrNull() is not { } fog)
            return null;
        HeightFogAsset.Send(fog, m_Mat, "_FogColor");
        Matrix4x4.Invert(context.Camera.ViewProjection, out var clipToWorld);
        m_Mat.SetMatrix("_ClipToWorld", clipToWorld);
        m_Mat.SetTexture("_DepthTex", context.Depth);
        return m_Mat;
    }
}
