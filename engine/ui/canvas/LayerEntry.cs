using System.Numerics;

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

    /// <summary>The place in the world that was last taken in.</summary>
    public int SeenVersion;

    /// <summary>Looks or place are others than when the entry was last drawn.</summary>
    public bool Changed;

    /// <summary>From the element's space to that of the root canvas.</summary>
    public Matrix4x4 ToRoot;

    /// <summary>The boxes around the element's rectangle and around its mesh, in the space of the root canvas.</summary>
    public Rect Area;
    public Rect MeshArea;

    /// <summary>What it has in common with others that can be drawn along with it.</summary>
    public LayerLook Look;
}
