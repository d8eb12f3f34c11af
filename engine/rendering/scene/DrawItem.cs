using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// One draw: a range of triangles with a material. Transparent draws are sorted by <see cref="SortingOrder"/>, then by the material's queue,
/// then from far to near, then in the order in which they were handed in. Get one from <see cref="DrawList.Add"/> and fill in what differs.
/// </summary>
public struct DrawItem
{
    public Geometry Geometry;
    public int FirstIndex;
    public int IndexCount;
    public Material Material;

    /// <summary>From the geometry's space into the world (row vectors).</summary>
    public Matrix4x4 Place;

    /// <summary>Laid over the material's values, may be null. Draws with a block are not joined.</summary>
    public PropertyBlock? Properties;

    /// <summary>Takes the place of the material's main texture, may be null. Spares a material for each picture.</summary>
    public Texture? Texture;

    /// <summary>Higher ones lie in front. From -32768 to 32767.</summary>
    public int SortingOrder;

    /// <summary>Distance from the camera. Draws that belong together, as those of one canvas, give the same distance and keep their order.</summary>
    public float Distance;

    /// <summary>Lowest and highest x and y that are shown, in the geometry's own space.</summary>
    public Vector4 ClipRectangle;

    /// <summary>What the draw tests in the stencil and leaves there; takes the place of the shader's own setting.</summary>
    public StencilUse Stencil;

    public int Layer;

    /// <summary>Many objects at once: where their places begin in <see cref="DrawnOnce.Places"/>, and how many there are. 0 stands for the one at <see cref="Place"/>.</summary>
    internal int FirstPlace;
    internal int PlaceCount;
    internal Renderer? Renderer;
    internal int FirstBone;
    internal float Fade;
    internal Texture? Lightmap;
    internal Vector4 LightmapPlace;
    internal bool IsSkinned;
    internal bool ReceivesShadows;
}
