/*
 * Paints one square cell per iris into a single wide texture and maps points of an eye to its
 * cell. Make moves the painter to each cell in turn, and Form.Eye calls UvOf for its vertices.
 * UvOf stops short of the cell's edge: Slate at X = 1 gives 1.98 / 4 = 0.495, while the next cell
 * starts at 0.5.
 */
using System.Numerics;
using Engine;
using Engine.Pictures;
using Engine.Rendering;

namespace Sample.Characters;

/// <summary>
/// The value selects both the cell and the entry in s_irises, so the two orders must match.
/// </summary>
public enum Iris { Amber, Slate, Jade, Fierce }

/// <summary>Draws the texture of the eyes, with one eyeball for each kind of iris side by side. The eyelids are part of the face's mesh.</summary>
public static class EyePicture
{
    private const int Size = 128;
    private const float Middle = Size / 2f;

    private static readonly (int Dark, int Light)[] s_irises = [(0x4A2418, 0xE8A24E), (0x1C2444, 0x74AEDC), (0x143830, 0x7CD6A4), (0x701414, 0xFFC83C)];

    /// <param name="place">The position within the eye, from -1 to 1 in both directions.</param>
    public static Vector2 UvOf(Iris iris, Vector2 place) => new(((int)iris + 0.5f + place.X * 0.48f) / s_irises.Length, 0.5f + place.Y * 0.48f);

    public static Texture2D Make()
    {
        using var painter = new Painter(Size * s_irises.Length, Size);
        for (int i = 0; i < s_irises.Length; i++)
            using (painter.Within(move: new Vector2(i * Size, 0)))
                PaintEye(painter, Paint.Rgb(s_irises[i].Dark), Paint.Rgb(s_irises[i].Light));
        var texture = new Texture2D(Size * s_irises.Length, Size, levels: true, name: "eyes") { Wrap = TextureWrap.Clamp };
        texture.SetPixels(painter.ToPicture().Pixels, fromTop: true);
        return texture;
    }

    private static void PaintEye(Painter painter, Color dark, Color light)
    {
        // WithAlpha keeps the ink opaque, whatever the scaling does to alpha.
        var ink = (dark * 0.45f).WithAlpha(1);
        // Spans 22 to 106 across, so even its outline stays clear of the neighbouring cells.
        var iris = Shape.Ellipse(Middle, 60, 42, 62);
        painter.Draw(Shape.Rectangle(0, 0, Size, Size), Paint.Rgb(0xFFFBF6));
        painter.Draw(iris, Brush.Vertical(14, 122, ink, dark, light));
        painter.Draw(Shape.Ellipse(Middle, 100, 24, 14), new Brush { Color = Color.Lerp(light, Color.White, 0.45f), Softness = 5 });
        painter.Draw(iris, Brush.Line(ink, 5));
        painter.Draw(Shape.Ellipse(Middle, 58, 18, 28), ink);
        painter.Draw(Shape.Rectangle(0, 0, Size, 50), Brush.Vertical(0, 50, ink.WithAlpha(0.55f), ink.WithAlpha(0)));
        // Drawn after the shade, which reaches down to 50, so that this highlight from 25 to 55
        // stays pure white.
        painter.Draw(Shape.Ellipse(80, 40, 13, 15), Color.White);
        painter.Draw(Shape.Circle(46, 88, 6), Color.White.WithAlpha(0.85f));
    }
}
