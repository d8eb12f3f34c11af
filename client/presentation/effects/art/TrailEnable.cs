using Engine.Rendering;

namespace Client.Presentation;

/// <summary>Clears a trail when it is hidden, so that a reused effect draws no streak from its old place.</summary>
public sealed class TrailEnable : Component
{
    [Authored] public TrailRenderer? m_TrailRender;

    protected override void OnDisabled() => m_TrailRender.OrNull()?.Clear();
}
