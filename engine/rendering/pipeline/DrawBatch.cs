using System.Numerics;

namespace Engine.Rendering;

/// <summary>One call to the device: a range of triangles, once for each of its objects.</summary>
internal struct DrawBatch
{
    public Geometry Geometry;
    public int FirstIndex;
    public int IndexCount;
    public Material Material;
    public PropertyBlock? Properties;
    public Texture? Texture;
    public Texture? Lightmap;
    public Vector4 ClipRectangle;
    public StencilUse Stencil;
    public ShaderUse Use;
    public int Layer;
    public Renderer? Renderer;
    public readonly bool IsSkinned => (Use & ShaderUse.Skinned) != 0;

    public int FirstInstance;
    public int InstanceCount;

    public readonly bool Takes(in DrawItem item, ShaderUse use) =>
        ReferenceEquals(Geometry, item.Geometry) && ReferenceEquals(Material, item.Material) && FirstIndex == item.FirstIndex && IndexCount == item.IndexCount
        && Properties == null && item.Properties == null && ReferenceEquals(Texture, item.Texture) && ReferenceEquals(Lightmap, item.Lightmap)
        && Stencil == item.Stencil && ClipRectangle == item.ClipRectangle && Use == use && Layer == item.Layer;
}
