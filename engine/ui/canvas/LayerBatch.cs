using Engine.Rendering;

namespace Engine.UI;

/// <summary>The drawing settings that elements must share to be drawn in one batch.</summary>
internal readonly record struct LayerLook(Texture? Texture, Material Material, bool Clips, Rect Clip, StencilUse Stencil);

/// <summary>A group of elements that are drawn together.</summary>
internal struct LayerBatch
{
    public LayerLook Look;
    public int FirstIndex;
    public int IndexCount;
    public int VertexCount;
    public int NextVertex;
    public int NextIndex;
}
