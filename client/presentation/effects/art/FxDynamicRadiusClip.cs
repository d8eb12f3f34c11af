using System.Numerics;
using Engine.Rendering;

namespace Client.Presentation;

/// <summary>Gives the shader of a round area the radius of its inner edge. Each copy of the effect has its own material.</summary>
public sealed class FxDynamicRadiusClip : Component, IFxReusable
{
    private static readonly PropertyId s_CenterId = "_CenterPosition";
    private static readonly PropertyId s_RadiusId = "_ClipRadius";

    [Authored] public MeshRenderer? m_MeshRenderer;
    [Authored] public float m_ClipRadiusOffset;

    private float? m_AuthoredRadius;

    public void SetClipInfo(float radius)
    {
        // The renderer is searched here, because the size of a new effect is set before its first frame.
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
