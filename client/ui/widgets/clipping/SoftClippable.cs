using Engine.UI;

namespace Client.UI;

/// <summary>Registers the graphic on its object, or that graphic's outline, with the soft mask above it.</summary>
public sealed class SoftClippable : Component
{
    private SoftRectMask2D? m_ParentMask;
    private MaskableGraphic? m_MaskableGraphic;
    private R5.UI.Outline? m_Outline;

    public void UpdateSoftClipParent()
    {
        if (m_MaskableGraphic == null)
            return;

        // Not the graphic's IsActiveAndEnabled: both are on the same object, and the graphic may be enabled only after this component.
        bool isShown = IsActiveAndEnabled && m_MaskableGraphic is { IsDestroyed: false, Enabled: true };
        var mask = isShown ? m_MaskableGraphic.NearestMask as SoftRectMask2D : null;
        if (m_ParentMask != mask)
        {
            m_ParentMask?.RemoveOutline(m_Outline);
            m_ParentMask?.RemoveSoftClippable(m_MaskableGraphic);
        }

        m_ParentMask = mask;
        if (m_Outline.IsAlive())
            mask?.AddOutline(m_Outline);
        else
            mask?.AddSoftClippable(m_MaskableGraphic);
    }

    protected override void OnStarted()
    {
        m_MaskableGraphic = GetComponent<MaskableGraphic>();
        m_Outline = GetComponent<R5.UI.Outline>();
        UpdateSoftClipParent();
    }

    protected override void OnEnabled() => UpdateSoftClipParent();

    protected override void OnDisabled() => UpdateSoftClipParent();

    protected override void OnParentChanged() => UpdateSoftClipParent();
}
