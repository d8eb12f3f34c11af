using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Clips the particles below it to the nearest mask, by writing the mask's world rectangle into their materials. The materials are shared, so all
/// other users of them are clipped too.
/// </summary>
public sealed class YuloParticleAdapterResolution : Component
{
    private static readonly PropertyId s_MinX = "_MinX", s_MinY = "_MinY", s_MaxX = "_MaxX", s_MaxY = "_MaxY";

    private RectTransform? m_Mask;
    private (Vector3 Least, Vector3 Greatest) m_Cut;

    protected override void OnStarted() => m_Mask = Owner.GetComponentInParent<StencilMask>()?.Transform as RectTransform;

    // Checked in every frame, because the panel may still be moving in, and the window size may change.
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
