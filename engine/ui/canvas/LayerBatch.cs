using Engine.Rendering;

namespace Engine.UI;

/// <summary>What all that is drawn in one go has in common.</summary>
internal readonly record struct LayerLook(Texture? Texture, Material Material, bool Clips, Rect Clip, StencilUse Stencil);

/// <summary>Elements that are drawn in one go.</summary>
internal struct LayerBatch
{
    public LayerLook Look;
    public int FirstIndex;
    public int IndexCount;
    public int VertexCount;
    public int NextVertex;
    public int NextIndex;
}
