namespace Engine.UI;

/// <summary>Sprites that share a texture, found by name.</summary>
public sealed class SpriteAtlas : Asset
{
    [Authored] private readonly List<Sprite> _sprites = [];
    private Dictionary<string, Sprite>? _byName;

    public SpriteAtlas(IEnumerable<Sprite> sprites, string name = "") : base(name) => _sprites.AddRange(sprites);

    private SpriteAtlas()
    {
    }

    public IReadOnlyList<Sprite> Sprites => _sprites;

    /// <summary>The sprite of a name; the last one when several have it.</summary>
    public Sprite? Find(string name)
    {
        if (_byName == null)
        {
            _byName = new Dictionary<string, Sprite>(StringComparer.Ordinal);
            foreach (var sprite in _sprites)
                if (sprite.IsAlive())
                    _byName[sprite.Name] = sprite;
        }
        return _byName.GetValueOrDefault(name).OrNull();
    }

    protected override void OnDestroyed()
    {
        foreach (var sprite in _sprites)
            sprite?.Destroy();
    }
}
