namespace Engine.Assets;

/// <summary>The list of all asset kinds.</summary>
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

    /// <summary>The kind for assets of this class, or null.</summary>
    public static AssetKind? Of(Type assetType) => Array.Find(s_kinds, k => k.Type.IsAssignableFrom(assetType));

    /// <summary>
    /// Returns an object that the caller may change: a copy of a template in the scene, of a material or of a data asset. Textures, sounds, clips and
    /// the like are shared by everyone, so the original is returned.
    /// </summary>
    public static EngineObject Copy(EngineObject original) => Of(original).Copy(original);

    public static AssetKind Of(EngineObject asset)
        => Of(asset.GetType()) ?? throw new NotSupportedException($"{asset.GetType()} can't lie in a bundle");
}
