using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Shows the sprites of the rich text above it, which hands it the mesh.</summary>
public sealed class SpriteGraphic : MaskableGraphic
{
    [Authored] public SpriteAsset? m_spriteAsset;

    private VertexBuffer? m_Mesh;

    public override Texture? MainTexture => (m_spriteAsset.IsAlive() ? m_spriteAsset.sourceTex : Material?.MainTexture) ?? Texture2D.White;

    /// <param name="mesh">In the space of the label.</param>
    public void Show(VertexBuffer mesh)
    {
        m_Mesh = mesh;
        if (!IsActiveAndEnabled)
            return;
        UpdateGeometry();
        UpdateMaterial();
    }

    // Its rectangle says nothing about where the sprites are.
    public override bool Raycast(Vector2 screenPoint, Camera? camera) => false;

    protected override void UpdateGeometry()
    {
        // Anchors move it off the label's pivot whenever the label changes its size.
        Transform.LocalPosition = Vector3.Zero;
        if (m_Mesh != null)
            Renderer.SetMesh(m_Mesh);
    }
}
