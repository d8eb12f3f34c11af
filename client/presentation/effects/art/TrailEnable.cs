using Engine.Rendering;

namespace Client.Presentation;

/// <summary>Clears a trail when it is hidden. Otherwise, when the effect is used again, a line would be drawn from its old position.</summary>
public sealed class TrailEnable : Component
{
    [Authored] public TrailRenderer? m_TrailRender;

    protected override void OnDisabled() => m_TrailRender.OrNull()?.Clear();
}
