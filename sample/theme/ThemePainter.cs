using System.Numerics;
using Engine;
using Engine.Pictures;
using Engine.Rendering;
using Engine.UI;

namespace Sample.Theme;

/// <summary>Draws sprites with two pixels per canvas unit and packs them into one texture.</summary>
internal sealed class ThemePainter
{
    private const int Density = 2;
    private const int AtlasWidth = 2048;
    private const int Gap = 2;

    private readonly List<(string Name, Picture Picture, Vector4 Border)> _pictures = [];

    /// <summary>Draws a sprite. Sizes and positions are in canvas units from the upper left corner.</summary>
    /// <param name="border">The width of the borders that keep their size when the sprite is stretched.</param>
    public void Add(string name, int width, int height, float border, Action<Painter> draw) => Add(name, width, height, new Vector4(border), draw);

    /// <param name="border">The borders in the order left, bottom, right, top.</param>
    public void Add(string name, int width, int height, Vector4 border, Action<Painter> draw)
    {
        using var painter = new Painter(width * Density, height * Density);
        using (painter.Within(scale: Density))
            draw(painter);
        _pictures.Add((name, painter.ToPicture(), border * Density));
    }

    public SpriteAtlas Pack()
    {
        var places = new List<(string Name, Picture Picture, Vector4 Border, int X, int Y)>();
        int x = Gap, y = Gap, row = 0;
        foreach (var (name, picture, border) in _pictures.OrderByDescending(p => p.Picture.Height))
        {
            if (x + picture.Width + Gap > AtlasWidth)
            {
                x = Gap;
                y += row + Gap;
                row = 0;
            }
            places.Add((name, picture, border, x, y));
            x += picture.Width + Gap;
            row = Math.Max(row, picture.Height);
        }

        var texture = new Texture2D(AtlasWidth, y + row + Gap, name: "theme") { Wrap = TextureWrap.Clamp };
        places.ForEach(place => Copy(place.Picture, texture, place.X, place.Y));
        texture.Apply();
        return new SpriteAtlas([.. places.Select(p => new Sprite(texture, new Rect(p.X, p.Y, p.Picture.Width, p.Picture.Height), p.Name)
            { Border = p.Border, PixelsPerUnit = 100 * Density })], "theme");
    }

    // The rows of pictures start at the top, those of textures at the bottom.
    private static void Copy(Picture picture, Texture2D texture, int x, int y)
    {
        for (int row = 0; row < picture.Height; row++)
        {
            var from = picture.Pixels.AsSpan((picture.Height - 1 - row) * picture.Width, picture.Width);
            from.CopyTo(texture.Pixels.Slice((y + row) * texture.Width + x, picture.Width));
        }
    }
}
