using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Receives the pointer events for the rich text above it, but only on the text's links.</summary>
public sealed class YuloReplaceRichTextRaycastImage : Image
{
    [Authored] public YuloRichText? m_RichText;

    public override bool Raycast(Vector2 screenPoint, Camera? camera) =>
        m_RichText.IsAlive() && m_RichText.FindLink(screenPoint, camera) != null && base.Raycast(screenPoint, camera);

    protected override void OnStarted()
    {
        GetComponent<EventTriggerListener>()?.onPointerClick.Add(e => m_RichText.OrNull()?.OnPointerClick(e));
        if (!m_RichText.IsAlive())
            m_RichText = Transform.Parent?.GetComponent<YuloRichText>();
        m_RichText?.RaycastTarget = false;
    }
}
