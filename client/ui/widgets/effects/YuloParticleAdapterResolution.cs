using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Tells the materials of the particles below it where the nearest mask lies in the world. All users of those materials are cut.</summary>
public sealed class YuloParticleAdapterResolution : Component
{
    private static readonly PropertyId s_MinX = "_MinX", s_MinY = "_MinY", s_MaxX = "_MaxX", s_MaxY = "_MaxY";

    private RectTransform? m_Mask;
    private (Vector3 Least, Vector3 Greatest) m_Cut;

    protected override void OnStarted() => m_Mask = Owner.GetComponentInParent<StencilMask>()?.Transform as RectTransform;

    // The panel may still be on its way in, and the window may take another shape.
    protected override void OnLateUpdate()
    {
        if (!m_Mask.IsAlive())
            return;
        Span<Vector3> corners = stackalloc Vector3[4];
        m_Mask.GetWorldCorners(corners);
        if ((corners[0], corners[2]) == m_Cut)
            return;
        m_Cut = (corners[0], corners[2]);
        foreach (var particles in Owner.GetComponentsInChildren<ParticleSystem>())
        {
            if (particles.SharedMaterial is not { } material)
                continue;
            material.SetFloat(s_MinX, corners[0].X);
            material.SetFloat(s_MinY, corners[0].Y);
            material.SetFloat(s_MaxX, corners[2].X);
            material.SetFloat(s_MaxY, corners[2].Y);
        }
    }
}
