using Engine.Rendering;

namespace Client.Presentation;

/// <summary>Replaces the picture on one renderer of an effect, for example by the icon of a dropped item.</summary>
public sealed class FxDynamicTexture : Component, IFxReusable
{
    [Authored] public Renderer? m_Render;

    private Material? m_AuthoredMaterial;
    private Material? m_Material;

    public void ChangeTexture(Texture? texture)
    {
        if (!m_Render.IsAlive())
            return;
        if (m_Material == null)
        {
            m_AuthoredMaterial = m_Render.SharedMaterial;
            m_Material = m_AuthoredMaterial?.Copy();
        }
        if (m_Material == null)
            return;
        m_Material.MainTexture = texture;
        m_Render.SharedMaterial = m_Material;
    }

    void IFxReusable.Reset()
    {
        if (m_Material != null)
            m_Render.OrNull()?.SharedMaterial = m_AuthoredMaterial;
    }

    protected override void OnDestroyed() => m_Material?.Destroy();
}
