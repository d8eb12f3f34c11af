using Engine.Rendering;

namespace Client.UI;

/// <summary>Draws the particles that a panel's template has below this object in front of the canvas.</summary>
public sealed class UIStaticFxController : Component
{
    [Authored] public int m_Depth;
    [Authored] public MaskInteraction m_MaskInteraction;

    // Not on creation: a panel is put on its canvas only after it was copied.
    protected override void OnStarted()
    {
        if (GetComponent<UIParticleGraphic>() == null)
            UIParticleGraphic.AddTo(Owner, m_Depth).InitParticleSystem(m_MaskInteraction);
    }
}
