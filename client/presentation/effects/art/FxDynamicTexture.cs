using Engine.Rendering;

namespace Client.Presentation;

/// <summary>Shows another picture on one renderer of an effect, such as the icon of a dropped item.</summary>
public sealed class FxDynamicTexture : Component
{
    [Authored] public Renderer? m_Render;

    private Material? m_Material;

    public void ChangeTexture(Texture? texture)
    {
        if (!m_Render.IsAlive())
            return;
        m_Material ??= m_Render.SharedMaterial?.Copy();
        if (m_Material == null)
            return;
        m_Material.MainTexture = texture;
        m_Render.SharedMaterial = m_Material;
    }

    protected override void OnDestroyed() => m_Material?.Destroy();
}
