using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>A part of a texture that images show. Places and sizes are pixels of the texture, from its lower left corner.</summary>
public sealed class Sprite : Asset
{
    [Authored] private Texture2D? _texture;
    [Authored] private Rect _rect;
    [Authored] private Vector4 _border;
    [Authored] private Vector4 _padding;
    [Authored] private Vector2 _pivot = new(0.5f);
    [Authored] private float _pixelsPerUnit = 100;

    public Sprite(Texture2D? texture, Rect rect, string name = "") : base(name)
    {
        _texture = texture;
        _rect = rect;
    }

    /// <summary>The whole texture.</summary>
    public Sprite(Texture2D texture, string name = "") : this(texture, new Rect(Vector2.Zero, texture.Size), name)
    {
    }

    private Sprite()
    {
    }

    public Texture2D? Texture => _texture;

    public Rect Rect => _rect;

    /// <summary>What keeps its size when the picture is sliced: left, bottom, right, top.</summary>
    public Vector4 Border { get => _border; init => _border = value; }

    /// <summary>Transparent margins that were cut off: left, bottom, right, top.</summary>
    public Vector4 Padding { get => _padding; init => _padding = value; }

    /// <summary>As a fraction of the rectangle.</summary>
    public Vector2 Pivot { get => _pivot; init => _pivot = value; }

    /// <summary>Pixels for each unit of a canvas, times 100.</summary>
    public float PixelsPerUnit { get => _pixelsPerUnit; init => _pixelsPerUnit = value; }

    public bool HasBorder => _border != Vector4.Zero;

    /// <summary>Texture coordinates of the whole rectangle: least u and v, greatest u and v.</summary>
    public Vector4 OuterUv => ToUv(_rect.Min, _rect.Max);

    /// <summary>Texture coordinates of what is inside the border.</summary>
    public Vector4 InnerUv => ToUv(_rect.Min + new Vector2(_border.X, _border.Y), _rect.Max - new Vector2(_border.Z, _border.W));

    private Vector4 ToUv(Vector2 min, Vector2 max)
    {
        if (!_texture.IsAlive())
            return default;
        var size = _texture.Size;
        return new Vector4(min.X / size.X, min.Y / size.Y, max.X / size.X, max.Y / size.Y);
    }
}
