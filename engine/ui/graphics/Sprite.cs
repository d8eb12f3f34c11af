using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>A part of a texture that images show. Places and sizes are pixels of the texture, from its lower left corner.</summary>
public sealed class Sprite : Asset
{
    public Sprite(Texture2D? texture, Rect rect, string name = "") : base(name)
    {
        Texture = texture;
        Rect = rect;
    }

    /// <summary>The whole texture.</summary>
    public Sprite(Texture2D texture, string name = "") : this(texture, new Rect(Vector2.Zero, texture.Size), name)
    {
    }

    public Sprite Copy() => new(Texture, Rect, Name) { Border = Border, Padding = Padding, Pivot = Pivot, PixelsPerUnit = PixelsPerUnit };

    public Texture2D? Texture { get; }

    public Rect Rect { get; }

    /// <summary>What keeps its size when the picture is sliced: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>Transparent margins that were cut off: left, bottom, right, top.</summary>
    public Vector4 Padding { get; init; }

    /// <summary>As a fraction of the rectangle.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>Pixels for each unit of a canvas at reference density 100.</summary>
    public float PixelsPerUnit { get; init; } = 100;

    public bool HasBorder => Border != Vector4.Zero;

    /// <summary>Texture coordinates of the whole rectangle: least u and v, greatest u and v.</summary>
    public Vector4 OuterUv => ToUv(Rect.Min, Rect.Max);

    /// <summary>Texture coordinates of what is inside the border.</summary>
    public Vector4 InnerUv => ToUv(Rect.Min + new Vector2(Border.X, Border.Y), Rect.Max - new Vector2(Border.Z, Border.W));

    private Vector4 ToUv(Vector2 min, Vector2 max)
    {
        if (!Texture.IsAlive())
            return default;
        var size = Texture.Size;
        return new Vector4(min.X / size.X, min.Y / size.Y, max.X / size.X, max.Y / size.Y);
    }
}
