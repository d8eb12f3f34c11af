namespace Engine.Assets;

/// <summary>All kinds of assets, by name and by the class of their assets.</summary>
public static class AssetKinds
{
    private static readonly AssetKind[] s_kinds =
    [
        new TemplateKind(),
        new SceneKind(),
        new MeshKind(),
        new MaterialKind(),
        new ShaderKind(),
        new TextureKind(),
        new CubemapKind(),
        new RenderTextureKind(),
        new AudioKind(),
        new ClipKind(),
        new SpriteKind(),
        new AtlasKind(),
        new FontKind(),
        new NavMeshKind(),
        new TextKind(),
        new ManifestKind(),
        new DataAssetKind(),
    ];

    private static readonly Dictionary<string, AssetKind> s_byName = s_kinds.ToDictionary(k => k.Name);

    public static AssetKind? Find(string name) => s_byName.GetValueOrDefault(name);

    /// <summary>The kind of assets of a class, or null.</summary>
    public static AssetKind? Of(Type assetType) => Array.Find(s_kinds, k => k.Type.IsAssignableFrom(assetType));

    /// <summary>
    /// An object of the asset's own: a copy of a template in the scene, a material or data to be changed at will.
    /// Textures, sounds, clips and the like are shared by all, so these are answered themselves.
    /// </summary>
    public static EngineObject Copy(EngineObject original) => Of(original).Copy(original);

    public static AssetKind Of(EngineObject asset)
        => Of(asset.GetType()) ?? throw new NotSupportedException($"{asset.GetType()} can't lie in a bundle");
}
