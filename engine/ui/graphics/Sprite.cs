using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>A part of a texture that images can show. Positions and sizes are in pixels of the texture, from its lower left corner.</summary>
public sealed class Sprite : Asset
{
    public Sprite(Texture2D? texture, Rect rect, string name = "") : base(name)
    {
        Texture = texture;
        Rect = rect;
    }

    /// <summary>Creates a sprite that shows the whole texture.</summary>
    public Sprite(Texture2D texture, string name = "") : this(texture, new Rect(Vector2.Zero, texture.Size), name)
    {
    }

    public Sprite Copy() => new(Texture, Rect, Name) { Border = Border, Padding = Padding, Pivot = Pivot, PixelsPerUnit = PixelsPerUnit };

    public Texture2D? Texture { get; }

    public Rect Rect { get; }

    /// <summary>The borders that keep their size when the picture is stretched: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>The transparent margins that were cut off: left, bottom, right, top.</summary>
    public Vector4 Padding { get; init; }

    /// <summary>As a fraction of the rectangle.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>100 shows one pixel as one unit of the canvas. With 200 a unit shows two pixels.</summary>
    public float PixelsPerUnit { get; init; } = 100;

    public bool HasBorder => Border != Vector4.Zero;

    /// <summary>The texture coordinates of the whole rectangle: smallest u and v, greatest u and v.</summary>
    public Vector4 OuterUv => ToUv(Rect.Min, Rect.Max);

    /// <summary>The texture coordinates of the area inside the border.</summary>
    public Vector4 InnerUv => ToUv(Rect.Min + new Vector2(Border.X, Border.Y), Rect.Max - new Vector2(Border.Z, Border.W));

    private Vector4 ToUv(Vector2 min, Vector2 max)
    {
        if (!Texture.IsAlive())
            return default;
        var size = Texture.Size;
        return new Vector4(min.X / size.X, min.Y / size.Y, max.X / size.X, max.Y / size.Y);
    }
}
