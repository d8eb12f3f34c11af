using Engine.Rendering;

namespace Client.UI;

/// <summary>Draws the particles that are part of a panel's template, below this object, in front of the canvas.</summary>
public sealed class UIStaticFxController : Component
{
    [Authored] public int m_Depth;
    [Authored] public MaskInteraction m_MaskInteraction;

    // This happens in OnStarted, not in OnCreated, because the panel is added to its canvas only after it has been copied.
    protected override void OnStarted()
    {
        if (GetComponent<UIParticleGraphic>() == null)
            UIParticleGraphic.AddTo(Owner, m_Depth).InitParticleSystem(m_MaskInteraction);
    }
}
