/*
 * Paints small square pictures in white with varying alpha, so that a material or particle colour
 * can tint them. Paint sets up the canvas, runs the drawing steps it is given and turns the result
 * into a named texture. Each call draws a new texture, so GameEffectsMaker calls the methods once
 * and keeps the results.
 */
using System.Numerics;
using Engine;
using Engine.Pictures;
using Engine.Rendering;
using Sample.Theme;

namespace Sample.Content.Effects;

/// <summary>Draws the white textures that the effects colour.</summary>
internal static class FxPictures
{
    private const int Size = 128;
    /// <summary>
    /// Both the centre and the radius of the largest circle that fits.
    /// </summary>
    private const float Middle = Size / 2f;

    /// <summary>
    /// The alpha ends at 0 on the circle's edge, so the square outline of the picture doesn't show.
    /// </summary>
    public static Texture2D Glow() => Paint("glow", painter => painter.Draw(Shape.Circle(Middle, Middle, Middle), Around(1, 0.75f, 0.3f, 0.08f, 0)));

    public static Texture2D Star() => Paint("star", painter =>
    {
        painter.Draw(Shape.Circle(Middle, Middle, Middle), Around(0.9f, 0.25f, 0.04f, 0));
        // Four curves join the tips, with the centre as their control point, which pulls the sides
        // inwards to thin rays. The first one passes through (79.5, 48.5) halfway.
        var rays = new Shape().MoveTo(Middle, 2).CurveTo(Middle, Middle, Size - 2, Middle).CurveTo(Middle, Middle, Middle, Size - 2)
            .CurveTo(Middle, Middle, 2, Middle).CurveTo(Middle, Middle, Middle, 2).Close();
        painter.Draw(rays, Color.White);
    });

    /// <summary>A filled circle that is brighter towards its edge.</summary>
    public static Texture2D Disc() => Paint("disc", painter => painter.Draw(Shape.Circle(Middle, Middle, Middle - 1), Around(0.2f, 0.25f, 0.3f, 0.42f, 0.85f)));

    public static Texture2D Rim() => Paint("rim", painter =>
    {
        // A wide, soft line lies under a thin, sharp one a little further out. Both stay inside
        // the picture, so the ring isn't cut off.
        painter.Draw(Shape.Circle(Middle, Middle, Middle - 5), Brush.Line(White(0.6f), 4) with { Softness = 2 });
        painter.Draw(Shape.Circle(Middle, Middle, Middle - 3), Brush.Line(Color.White, 2));
    });

    public static Texture2D Lane() => Paint("lane", painter =>
    {
        painter.Draw(Shape.Rectangle(0, 0, Size, Size), White(0.3f));
        painter.Draw(Shape.Rectangle(2, 1, Size - 4, Size - 2), Brush.Line(Color.White, 3));
        // Draws three arrowheads, at 22, 58 and 94, whose tips point to the top of the picture.
        for (int y = 22; y < Size; y += 36)
            painter.Draw(new Shape().MoveTo(34, y + 10).LineTo(Middle, y).LineTo(Size - 34, y + 10), Brush.Line(White(0.8f), 3));
    });

    /// <summary>Transparent at the top and opaque at the bottom, for pillars of light.</summary>
    public static Texture2D Fade()
        => Paint("fade", painter => painter.Draw(Shape.Rectangle(0, 0, Size, Size), Brush.Vertical(0, Size, White(0), White(0.35f), White(1))));

    /// <summary>The trail of a blade in the air: transparent near the handle, bright along the tip, and soft at both ends.</summary>
    public static Texture2D Ribbon() => Paint("ribbon", painter =>
    {
        for (int x = 0; x < Size; x++)
        {
            // Squaring keeps the handle's side faint for longer: column 64 gets about 0.25 and
            // column 127 about 0.99. The brush only varies vertically, so every column needs its
            // own.
            float strength = MathF.Pow((x + 0.5f) / Size, 2);
            painter.Draw(Shape.Rectangle(x, 0, 1, Size), Brush.Vertical(0, Size, White(0), White(0.3f * strength), White(0.8f * strength), White(0)));
        }
    });

    private static Color White(float alpha) => Color.White.WithAlpha(alpha);

    /// <summary>
    /// The alphas run from the centre outwards to the radius Middle.
    /// </summary>
    private static Brush Around(params float[] alphas) => Brush.Around(new Vector2(Middle), Middle, [.. alphas.Select(White)]);

    /// <summary>
    /// The picture must be taken before the painter is disposed of at the end of the method.
    /// </summary>
    private static Texture2D Paint(string name, Action<Painter> paint)
    {
        using var painter = new Painter(Size, Size);
        paint(painter);
        var texture = ThemeScenery.ToTexture(painter.ToPicture());
        texture.Name = name;
        return texture;
    }
}
