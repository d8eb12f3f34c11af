using System.Numerics;

namespace Engine.UI;

/// <summary>One element in the drawing order of a canvas.</summary>
internal struct LayerEntry
{
    public CanvasRenderer Renderer;

    /// <summary>The combined alpha of the groups above the element.</summary>
    public float Alpha;

    /// <summary>The number of stencil masks around the element.</summary>
    public int MaskDepth;
    public StencilStep Step;

    /// <summary>The version of the element's transform when the canvas last read it.</summary>
    public int SeenVersion;

    /// <summary>True when the element's look or position has changed since it was last drawn.</summary>
    public bool Changed;

    /// <summary>The matrix from the element's space to that of the root canvas.</summary>
    public Matrix4x4 ToRoot;

    /// <summary>The boxes around the element's rectangle and around its mesh, in the space of the root canvas.</summary>
    public Rect Area;
    public Rect MeshArea;

    /// <summary>The settings that decide with which other elements it can be drawn.</summary>
    public LayerLook Look;
}
