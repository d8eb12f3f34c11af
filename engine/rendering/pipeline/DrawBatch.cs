using System.Numerics;

namespace Engine.Rendering;

/// <summary>One draw call to the device: a range of triangles, drawn once for each object in the batch.</summary>
internal struct DrawBatch
{
    private static readonly PropertyId s_alpha = "_Alpha", s_dissolved = "_DissolveThreshold";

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

    /// <summary>The bounds of the object in the world. Null for several objects and for draws without a renderer.</summary>
    public readonly Bounds? Bounds => InstanceCount == 1 ? Renderer?.WorldBounds : null;

    /// <summary>True when the object is being faded or dissolved, so that what is behind it can be seen.</summary>
    public readonly bool HasHoles => (Use & ShaderUse.Fades) != 0 || NumberOf(s_alpha, otherwise: 1) < 1 || NumberOf(s_dissolved, otherwise: 0) > 0;

    private readonly float NumberOf(PropertyId id, float otherwise)
    {
        if (Properties != null && Properties.Sheet.Has(id))
            return Properties.GetFloat(id);
        return Material.Sheet.Has(id) ? Material.GetFloat(id) : otherwise;
    }
}
