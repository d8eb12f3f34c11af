using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>The sprites of one atlas that rich texts can show, by name. They may be animated.</summary>
public sealed class SpriteAsset() : Asset("")
{
    /// <summary>The size of the atlas in pixels; 0 to use the size of its texture.</summary>
    [Authored] public int m_Width;
    [Authored] public int m_Height;
    [Authored] public List<Sprite?> m_SpriteList = [];
    [Authored] public List<DynamicSpriteInfo?> m_DynamicSpriteList = [];

    /// <summary>The speed, in frames per second, of animated sprites that don't have their own.</summary>
    [Authored] public float m_AnimationSpeed = 5;

    private readonly Dictionary<string, Sprite> m_SpriteMaps = [];
    private readonly Dictionary<string, DynamicSpriteInfo> m_DynamicSpriteMaps = [];

    public Texture2D? sourceTex => m_SpriteList.Count > 0 ? m_SpriteList[0].OrNull()?.Texture : null;

    public IReadOnlyDictionary<string, Sprite> sprite_maps => Filled(m_SpriteMaps, m_SpriteList, static sprite => sprite.Name);

    public IReadOnlyDictionary<string, DynamicSpriteInfo> dysprite_maps => Filled(m_DynamicSpriteMaps, m_DynamicSpriteList, static info => info.m_Key);

    public Sprite? GetSprite(string? name) => string.IsNullOrEmpty(name) ? null : sprite_maps.GetValueOrDefault(name).OrNull();

    public DynamicSpriteInfo? GetDynamicSpriteInfo(string? name) => string.IsNullOrEmpty(name) ? null : dysprite_maps.GetValueOrDefault(name);

    /// <summary>The texture area of a sprite; empty when there is no sprite.</summary>
    public Rect UvOf(Sprite? sprite)
    {
        if (!sprite.IsAlive())
            return default;
        var size = m_Width > 0 && m_Height > 0 ? new Vector2(m_Width, m_Height) : sprite.Texture?.Size ?? Vector2.One;
        return new Rect(sprite.Rect.Min / size, sprite.Rect.Size / size);
    }

    private static Dictionary<string, T> Filled<T>(Dictionary<string, T> map, List<T?> entries, Func<T, string> nameOf) where T : class
    {
        if (map.Count > 0)
            return map;
        foreach (var entry in entries)
            if (entry != null)
                map[nameOf(entry)] = entry;
        return map;
    }
}
