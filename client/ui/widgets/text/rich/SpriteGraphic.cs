using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Draws the sprites inside a rich text. The text is on the object above and provides the mesh.</summary>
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

    // Never hit by the pointer: its rectangle has nothing to do with where the sprites are.
    public override bool Raycast(Vector2 screenPoint, Camera? camera) => false;

    protected override void UpdateGeometry()
    {
        // When the label's size changes, the anchors move this object away from the label's pivot. It is moved back here.
        Transform.LocalPosition = Vector3.Zero;
        if (m_Mesh != null)
            Renderer.SetMesh(m_Mesh);
    }
}
