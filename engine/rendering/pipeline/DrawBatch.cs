using System.Numerics;

namespace Engine.Rendering;

/// <summary>One call to the device: a range of triangles, once for each of its objects.</summary>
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

    /// <summary>Where it is in the world; null for many objects at once and for what has no renderer.</summary>
    public readonly Bounds? Bounds => InstanceCount == 1 ? Renderer?.WorldBounds : null;

    /// <summary>It is being faded or dissolved, so what is drawn behind it shows through.</summary>
    public readonly bool HasHoles => (Use & ShaderUse.Fades) != 0 || NumberOf(s_alpha, otherwise: 1) < 1 || NumberOf(s_dissolved, otherwise: 0) > 0;

    private readonly float NumberOf(PropertyId id, float otherwise)
    {
        if (Properties != null && Properties.Sheet.Has(id))
            return Properties.GetFloat(id);
        return Material.Sheet.Has(id) ? Material.GetFloat(id) : otherwise;
    }
}
