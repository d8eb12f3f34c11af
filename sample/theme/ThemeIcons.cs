/*
 * Paints the icons as vector shapes and registers them with a ThemePainter, which runs each method
 * immediately and keeps the picture until it packs the atlas. Most methods fill a shape and
 * outline it through Both, then add details on top, so the order of the calls decides what stays
 * visible. Window takes another path: it makes its own painter and returns a picture directly,
 * reusing Mountain at a larger scale.
 */
using System.Numerics;
using Engine;
using Engine.Pictures;

namespace Sample.Theme;

/// <summary>Draws the icons. Each has a size of 48 × 48 units.</summary>
internal static class ThemeIcons
{
    private static readonly Brush s_metal = Brush.Vertical(4, 44, Color.White, new Color(0.78f, 0.84f, 0.86f), new Color(0.45f, 0.53f, 0.57f));
    private static readonly Brush s_gold = Brush.Vertical(6, 42, ThemeColors.GoldLight, ThemeColors.Gold, ThemeColors.GoldDeep);
    /// <summary>
    /// Both uses this one line for each shape, which gives the icons a common outline.
    /// </summary>
    private static readonly Brush s_edge = Brush.Line(ThemeColors.Ink.WithAlpha(0.75f), 1.3f);

    /// <summary>
    /// The names are the keys by which other code asks for the icons, as ThemeHud does with
    /// "icon-coin". Close and Down get 24 units instead of 48, so their coordinates must stay
    /// within 24.
    /// </summary>
    public static void Draw(ThemePainter theme)
    {
        theme.Add("icon-sword", 48, 48, 0, Sword);
        theme.Add("icon-gourd", 48, 48, 0, Gourd);
        theme.Add("icon-scroll", 48, 48, 0, Scroll);
        theme.Add("icon-coin", 48, 48, 0, Coin);
        theme.Add("icon-lotus", 48, 48, 0, Lotus);
        theme.Add("icon-jade", 48, 48, 0, JadeRing);
        theme.Add("icon-flame", 48, 48, 0, Flame);
        theme.Add("icon-pouch", 48, 48, 0, Pouch);
        theme.Add("icon-mountain", 48, 48, 0, Mountain);
        theme.Add("icon-close", 24, 24, 0, Close);
        theme.Add("icon-down", 24, 24, 0, Down);
    }

    /// <summary>The icon of the game's window.</summary>
    public static Picture Window()
    {
        const int Size = 128;
        using var painter = new Painter(Size, Size);
        painter.Draw(Shape.Rectangle(0, 0, Size, Size, 26), Brush.Vertical(0, Size, ThemeColors.Ink, ThemeColors.InkMist, ThemeColors.GoldLight));
        // At this scale the 48 units of the mountain become about 115 pixels, which fit into 128
        // with the offset. A change to Mountain also changes the window's icon.
        using (painter.Within(move: new Vector2(6, 4), scale: 2.4f))
            Mountain(painter);
        return painter.ToPicture();
    }

    /// <summary>
    /// The edge comes second because the fill would otherwise hide its inner half. About 0.65 units
    /// of it lie outside the shape, so shapes need that much room at the border of the icon.
    /// </summary>
    private static void Both(Painter p, Shape shape, Brush fill)
    {
        p.Draw(shape, fill);
        p.Draw(shape, s_edge);
    }

    private static void Sword(Painter p)
    {
        // The sword is drawn upright around the origin and then turned onto the diagonal. It is
        // about 47 units long, which would barely fit upright, while the diagonal offers almost
        // 68.
        using var turned = p.Within(move: new Vector2(24, 24), degrees: 45);
        Both(p, Shape.Polygon(new(0, -23), new(3.4f, -17), new(2.6f, 8), new(-2.6f, 8), new(-3.4f, -17)), s_metal);
        p.Draw(new Shape().MoveTo(0, -20).LineTo(0, 7), Brush.Line(ThemeColors.InkMist.WithAlpha(0.7f), 0.9f));
        Both(p, new Shape().MoveTo(-9, 8).CurveTo(0, 12, 9, 8).LineTo(8, 11.5f).CurveTo(0, 14, -8, 11.5f).Close(), ThemeColors.Gold);
        Both(p, Shape.Rectangle(-1.9f, 12.5f, 3.8f, 8, 1), ThemeColors.JadeDeep);
        Both(p, Shape.Circle(0, 22, 2.4f), ThemeColors.Gold);
    }

    private static void Gourd(Painter p)
    {
        var body = new Shape().MoveTo(24, 8).CurveTo(31, 8, 33, 17, 28, 21).CurveTo(39, 24, 40, 43, 24, 43).CurveTo(8, 43, 9, 24, 20, 21).CurveTo(15, 17, 17, 8, 24, 8).Close();
        Both(p, body, Brush.Around(new Vector2(20, 26), 26, new Color(0.98f, 0.78f, 0.42f), new Color(0.82f, 0.48f, 0.18f), new Color(0.5f, 0.24f, 0.08f)));
        // The cord lies over the waist at y 21, where the two bulges of the body meet.
        p.Draw(new Shape().MoveTo(17, 21.5f).CurveTo(24, 24, 31, 21.5f), Brush.Line(ThemeColors.Cinnabar, 3));
        p.Draw(new Shape().MoveTo(30, 22).CurveTo(35, 25, 34, 32), Brush.Line(ThemeColors.Cinnabar, 1.6f));
        Both(p, Shape.Rectangle(21.8f, 4, 4.4f, 5, 1), ThemeColors.GoldDeep);
        p.Draw(Shape.Ellipse(17.5f, 30, 2.2f, 4.5f), Color.White.WithAlpha(0.35f));
    }

    private static void Scroll(Painter p)
    {
        using var turned = p.Within(move: new Vector2(24, 24), degrees: -12);
        Both(p, Shape.Rectangle(-12, -15, 24, 30, 1), Brush.Vertical(-15, 15, ThemeColors.PaperShade, ThemeColors.Paper, ThemeColors.PaperShade));
        // The columns run from right to left at x 8, 3, -2 and -7. The last one stops at y 2 to
        // leave room for the red seal, which is centred below it.
        for (int i = 0; i < 4; i++)
            p.Draw(new Shape().MoveTo(8 - i * 5, -9).LineTo(8 - i * 5, i == 3 ? 2 : 9), Brush.Line(ThemeColors.Ink.WithAlpha(0.65f), 1.5f));
        p.Draw(Shape.Rectangle(-9.5f, 5, 5, 5, 1), ThemeColors.Cinnabar);
        // The rods come last to cover the ends of the paper, and stick out 5 units on each side.
        Both(p, Shape.Rectangle(-17, -18, 34, 5, 2.5f), s_gold);
        Both(p, Shape.Rectangle(-17, 13, 34, 5, 2.5f), s_gold);
    }

    private static void Coin(Painter p)
    {
        Both(p, Shape.Circle(24, 24, 18), Brush.Around(new Vector2(18, 16), 30, ThemeColors.GoldLight, ThemeColors.Gold, ThemeColors.GoldDeep));
        p.Draw(Shape.Circle(24, 24, 14.5f), Brush.Line(ThemeColors.GoldDeep, 1.2f));
        // The hole is painted with ink, not cut out, so nothing behind the icon shows through it.
        Both(p, Shape.Rectangle(18.5f, 18.5f, 11, 11, 1), ThemeColors.Ink);
        p.Draw(Shape.Rectangle(17, 17, 14, 14, 1.5f), Brush.Line(ThemeColors.GoldLight, 1));
    }

    private static void Lotus(Painter p)
    {
        var pink = Brush.Vertical(8, 40, new Color(1, 0.95f, 0.95f), new Color(0.96f, 0.7f, 0.74f), new Color(0.8f, 0.34f, 0.45f));
        // The outer petals come first and the upright one last, so each pair overlaps the pair
        // outside it.
        foreach (float angle in new[] { -62f, 62, -32, 32, 0 })
        {
            using var turned = p.Within(move: new Vector2(24, 39), degrees: angle);
            // The gradient is given new ends because each petal has its own turned coordinates:
            // the palest colour belongs at the tip, y -30, and the darkest at the foot, y 0.
            Both(p, new Shape().MoveTo(0, 0).CurveTo(-11, -11, -7, -23, 0, -30).CurveTo(7, -23, 11, -11, 0, 0).Close(), pink with { From = new Vector2(0, -30), To = new Vector2(0, 0) });
        }
        // This arc passes through (24, 39), the point where the petals meet, and covers it.
        p.Draw(new Shape().MoveTo(8, 42).CurveTo(24, 36, 40, 42), Brush.Line(ThemeColors.Jade, 3));
    }

    private static void JadeRing(Painter p)
    {
        p.Draw(new Shape().MoveTo(24, 3).LineTo(24, 12), Brush.Line(ThemeColors.Cinnabar, 2));
        // The ink ring is 2 units wider than the jade ring above it, which leaves an edge of 1
        // unit inside and outside. Both are lines, so the middle stays open.
        p.Draw(Shape.Circle(24, 25, 11), Brush.Line(ThemeColors.Ink.WithAlpha(0.75f), 10.5f));
        p.Draw(Shape.Circle(24, 25, 11), new Brush { LineWidth = 8.5f, Run = [ThemeColors.JadeLight, ThemeColors.Jade, ThemeColors.JadeDeep], From = new Vector2(12, 12), To = new Vector2(36, 40) });
        p.Draw(new Shape().MoveTo(14.5f, 21).CurveTo(17, 14.8f, 23, 14), Brush.Line(Color.White.WithAlpha(0.55f), 1.8f));
        p.Draw(new Shape().MoveTo(24, 38).LineTo(24, 46), Brush.Line(ThemeColors.Cinnabar, 2));
    }

    private static void Flame(Painter p)
    {
        var outer = new Shape().MoveTo(25, 4).CurveTo(28, 14, 40, 20, 37, 32).CurveTo(35, 41, 28, 44, 24, 44).CurveTo(16, 44, 10, 38, 11, 29)
            .CurveTo(12, 22, 17, 22, 17, 14).CurveTo(21, 17, 22, 20, 21, 23).CurveTo(26, 18, 26, 10, 25, 4).Close();
        Both(p, outer, Brush.Vertical(4, 44, new Color(1, 0.78f, 0.35f), new Color(0.93f, 0.4f, 0.18f), ThemeColors.CinnabarDeep));
        p.Draw(new Shape().MoveTo(24, 24).CurveTo(27, 30, 32, 32, 29, 38).CurveTo(27, 42, 20, 42, 18, 37).CurveTo(17, 32, 23, 31, 24, 24).Close(),
            Brush.Vertical(24, 42, new Color(1, 0.97f, 0.8f), new Color(1, 0.8f, 0.35f)));
    }

    private static void Pouch(Painter p)
    {
        var body = new Shape().MoveTo(17, 16).CurveTo(6, 26, 6, 43, 24, 43).CurveTo(42, 43, 42, 26, 31, 16).Close();
        Both(p, body, Brush.Around(new Vector2(19, 26), 26, new Color(0.42f, 0.62f, 0.8f), ThemeColors.Azure, new Color(0.1f, 0.2f, 0.36f)));
        Both(p, new Shape().MoveTo(16, 7).CurveTo(20, 10, 24, 6.5f).CurveTo(28, 10, 32, 7).LineTo(30, 15).LineTo(18, 15).Close(), ThemeColors.Azure);
        // The band hides the gap between the neck, which ends at y 15, and the body, which starts
        // at y 16.
        Both(p, Shape.Rectangle(15.5f, 13.6f, 17, 4, 2), s_gold);
        p.Draw(Shape.Circle(24, 30, 5.5f), Brush.Line(ThemeColors.GoldLight, 1.5f));
        p.Draw(Shape.Rectangle(22, 28, 4, 4), Brush.Line(ThemeColors.GoldLight, 1.2f));
    }

    private static void Mountain(Painter p)
    {
        p.Draw(Shape.Circle(33, 15, 6), ThemeColors.Cinnabar);
        Both(p, new Shape().MoveTo(3, 40).LineTo(17, 13).LineTo(24, 25).LineTo(30, 18).LineTo(45, 40).Close(), Brush.Vertical(12, 40, ThemeColors.JadeDeep, ThemeColors.Jade, ThemeColors.JadeLight));
        // The lower outer corners of the snow lie on the slopes of the first peak, so the points
        // of both shapes must change together.
        p.Draw(Shape.Polygon(new(17, 13), new(21.4f, 20.5f), new(18, 19), new(15, 21.5f), new(13, 20.7f)), ThemeColors.Paper);
    }

    private static void Close(Painter p)
    {
        var line = Brush.Line(ThemeColors.GoldLight, 2.6f);
        p.Draw(new Shape().MoveTo(6, 6).LineTo(18, 18), line);
        p.Draw(new Shape().MoveTo(18, 6).LineTo(6, 18), line);
    }

    private static void Down(Painter p) => p.Draw(new Shape().MoveTo(5, 9).LineTo(12, 16).LineTo(19, 9), Brush.Line(ThemeColors.GoldDeep, 2.6f));
}
