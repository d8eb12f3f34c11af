using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// One draw: a range of triangles with a material. Transparent draws are sorted by <see cref="SortingOrder"/>, then by the material's queue, then
/// from far to near, then in the order in which they were added. Get one from <see cref="DrawList.Add"/> and set what differs.
/// </summary>
public struct DrawItem
{
    public Geometry Geometry;
    public int FirstIndex;
    public int IndexCount;
    public Material Material;

    /// <summary>The matrix from the geometry's space into the world, for row vectors.</summary>
    public Matrix4x4 Place;

    /// <summary>Replaces values of the material; may be null. Draws with a property block are not joined into batches.</summary>
    public PropertyBlock? Properties;

    /// <summary>Replaces the material's main texture; may be null. So pictures that differ only in their texture can share a material.</summary>
    public Texture? Texture;

    /// <summary>Draws with a higher order are in front. From -32768 to 32767.</summary>
    public int SortingOrder;

    /// <summary>
    /// Distance from the camera. Draws that belong together, such as those of one canvas, use the same distance and so keep their order.
    /// </summary>
    public float Distance;

    /// <summary>Only the area between the lowest x and y and the highest x and y is shown, in the geometry's own space.</summary>
    public Vector4 ClipRectangle;

    /// <summary>How the draw tests and changes the stencil buffer. Replaces the shader's own setting.</summary>
    public StencilUse Stencil;

    public int Layer;

    /// <summary>
    /// For many objects at once: the number of the first place in <see cref="DrawnOnce.Places"/> and how many there are. A count of 0 means one
    /// object at <see cref="Place"/>.
    /// </summary>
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
