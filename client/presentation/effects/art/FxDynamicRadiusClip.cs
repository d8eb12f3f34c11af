using System.Numerics;
using Engine.Rendering;

namespace Client.Presentation;

/// <summary>Tells the shader of an area where its inner rim lies. Each copy writes a material of its own.</summary>
public sealed class FxDynamicRadiusClip : Component, IFxReusable
{
    private static readonly PropertyId s_CenterId = "_CenterPosition";
    private static readonly PropertyId s_RadiusId = "_ClipRadius";

    [Authored] public MeshRenderer? m_MeshRenderer;
    [Authored] public float m_ClipRadiusOffset;

    private float? m_AuthoredRadius;

    public void SetClipInfo(float radius)
    {
        // Looked up here, since a new effect is sized before its first frame.
        m_MeshRenderer ??= GetComponent<MeshRenderer>();
        if (m_MeshRenderer.OrNull()?.Material is not { } material)
            return;
        m_AuthoredRadius ??= material.GetFloat(s_RadiusId);
        material.SetVector(s_CenterId, new Vector4(Transform.Position, 0));
        material.SetFloat(s_RadiusId, m_ClipRadiusOffset + radius);
    }

    void IFxReusable.Reset()
    {
        if (m_AuthoredRadius is { } radius)
            m_MeshRenderer.OrNull()?.Material?.SetFloat(s_RadiusId, radius);
    }
}
