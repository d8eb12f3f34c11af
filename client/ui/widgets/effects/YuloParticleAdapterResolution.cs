using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Tells the materials of the particles below it where the nearest mask lies in the world. All users of those materials are cut.</summary>
public sealed class YuloParticleAdapterResolution : Component
{
    private static readonly PropertyId s_MinX = "_MinX", s_MinY = "_MinY", s_MaxX = "_MaxX", s_MaxY = "_MaxY";

    protected override void OnStarted()
    {
        if (Owner.GetComponentInParent<StencilMask>()?.Transform is not RectTransform mask)
            return;
        Span<Vector3> corners = stackalloc Vector3[4];
        mask.GetWorldCorners(corners);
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
