using Engine.Rendering;

namespace Engine.UI;

/// <summary>One element in the drawing order of a canvas.</summary>
internal struct LayerEntry
{
    public CanvasRenderer Renderer;

    /// <summary>What the groups above leave of it.</summary>
    public float Alpha;

    /// <summary>How many stencil masks are around it.</summary>
    public int MaskDepth;
    public StencilStep Step;

    /// <summary>The box around the element's rectangle in the space of the root canvas.</summary>
    public Rect Area;
}

internal enum StencilStep : byte
{
    /// <summary>Shows inside the masks around it.</summary>
    Show,

    /// <summary>Is a mask itself: what follows shows only where this is.</summary>
    Open,

    /// <summary>The same mask again: takes back what it opened.</summary>
    Close,
}

/// <summary>Neighbours that are drawn in one go.</summary>
internal struct LayerBatch
{
    public Material Material;
    public Texture? Texture;
    public Rect Clip;
    public bool Clips;
    public StencilUse Stencil;
    public int FirstIndex;
    public int IndexCount;
    public int VertexCount;
    public int NextVertex;
    public int NextIndex;

    public readonly bool Takes(in LayerBatch other)
        => Material == other.Material && Texture == other.Texture && Clips == other.Clips && (!Clips || Clip == other.Clip) && Stencil == other.Stencil;
}
