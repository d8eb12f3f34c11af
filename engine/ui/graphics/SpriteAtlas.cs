namespace Engine.UI;

/// <summary>Sprites that share a texture. They are found by name.</summary>
public sealed class SpriteAtlas : Asset
{
    private readonly Dictionary<string, Sprite> _sprites = new(StringComparer.Ordinal);

    public SpriteAtlas(IEnumerable<Sprite> sprites, string name = "") : base(name)
    {
        foreach (var sprite in sprites)
            _sprites[sprite.Name] = sprite;
    }

    public IReadOnlyCollection<Sprite> Sprites => _sprites.Values;

    public Sprite? Find(string name) => _sprites.GetValueOrDefault(name).OrNull();

    /// <summary>Creates an atlas with copies of the sprites that show the same texture.</summary>
    public SpriteAtlas Copy() => new(_sprites.Values.Where(s => s.IsAlive()).Select(s => s.Copy()), Name);

    protected override IEnumerable<Asset> Parts => _sprites.Values;
}
