/*
 * Registers the frame pictures of the interface with a ThemePainter, each under a name with its
 * size, its border for slicing and a function that draws it. ThemeControls asks for several of
 * them by these names. The functions paint from back to front: soft shadow, filled body, then
 * lines. Their coordinates are in the picture's own units, with y growing downwards, and fit the
 * sizes given in Draw, so a size and its function must change together.
 */
using System.Numerics;
using Engine;
using Engine.Pictures;

namespace Sample.Theme;

/// <summary>Draws panels, plates and buttons.</summary>
internal static class ThemeFrames
{
    /// <summary>
    /// The borders must enclose whatever may not be stretched. A panel's corner ornament ends at 10
    /// + 7.5 + 13 = 30.5, within its border of 40. The plaque has borders only at its sides, so it
    /// can grow in width but should keep its height of 52.
    /// </summary>
    public static void Draw(ThemePainter theme)
    {
        theme.Add("panel-paper", 112, 112, 40, p => Panel(p, 112, [ThemeColors.Paper, ThemeColors.Paper, ThemeColors.PaperShade], ThemeColors.GoldDeep, ThemeColors.Gold, 1));
        theme.Add("panel-ink", 112, 112, 40, p => Panel(p, 112, [ThemeColors.InkSoft, ThemeColors.Ink, ThemeColors.Ink], ThemeColors.GoldDeep, ThemeColors.Gold, 0.94f));
        theme.Add("card-paper", 48, 48, 14, p => Card(p, ThemeColors.Paper.WithAlpha(0.85f), ThemeColors.PaperDeep));
        theme.Add("card-shade", 48, 48, 14, p => Card(p, ThemeColors.PaperShade.WithAlpha(0.55f), ThemeColors.PaperDeep.WithAlpha(0.7f)));
        theme.Add("mark", 48, 48, 14, Mark);
        theme.Add("card-ink", 48, 48, 14, p => Card(p, ThemeColors.Ink.WithAlpha(0.72f), ThemeColors.Gold.WithAlpha(0.45f)));
        theme.Add("card-ink-lit", 48, 48, 14, p => Card(p, ThemeColors.InkMist.WithAlpha(0.72f), ThemeColors.Gold.WithAlpha(0.8f)));
        theme.Add("list-ink", 64, 64, 24, List);
        theme.Add("plaque", 160, 52, new Vector4(56, 0, 56, 0), TitlePlaque);

        theme.Add("button-jade", 72, 48, 20, p => Button(p, [Mix(ThemeColors.Jade, ThemeColors.JadeLight, 0.28f), ThemeColors.Jade, ThemeColors.JadeDeep], ThemeColors.Gold, ThemeColors.GoldLight));
        theme.Add("button-cinnabar", 72, 48, 20, p => Button(p, [Mix(ThemeColors.Cinnabar, Color.White, 0.16f), ThemeColors.Cinnabar, ThemeColors.CinnabarDeep],
            ThemeColors.Gold, ThemeColors.GoldLight));
        theme.Add("button-paper", 72, 48, 20, p => Button(p, [Color.White, ThemeColors.Paper, ThemeColors.PaperShade], ThemeColors.GoldDeep, ThemeColors.Gold));
        theme.Add("button-ink", 72, 48, 20, p => Button(p, [ThemeColors.InkMist, ThemeColors.InkSoft, ThemeColors.Ink], ThemeColors.GoldDeep, ThemeColors.Gold));
        theme.Add("button-ink-lit", 72, 48, 20, p => Button(p, [Mix(ThemeColors.InkMist, Color.White, 0.2f), ThemeColors.InkMist, ThemeColors.InkSoft], ThemeColors.Gold, ThemeColors.GoldLight));
    }

    /// <summary>
    /// A part of 0 gives the first colour and 1 the second; 0.28 keeps 72 percent of the first.
    /// </summary>
    public static Color Mix(Color a, Color b, float part) => Color.Lerp(a, b, part);

    /// <summary>A rectangle whose corners curve inwards.</summary>
    public static Shape Tablet(float x, float y, float width, float height, float notch)
    {
        float right = x + width, bottom = y + height;
        const float Round = 0.45f;
        // The path runs clockwise from the upper edge. With right = 100, y = 0 and a notch of 10,
        // the first corner goes from (90, 0) to (100, 10) with the control points (90, 4.5) and
        // (95.5, 10), so it bends towards the inside. The notch may be at most half of the shorter
        // side.
        return new Shape()
            .MoveTo(x + notch, y).LineTo(right - notch, y)
            .CurveTo(right - notch, y + notch * Round, right - notch * Round, y + notch, right, y + notch)
            .LineTo(right, bottom - notch)
            .CurveTo(right - notch * Round, bottom - notch, right - notch, bottom - notch * Round, right - notch, bottom)
            .LineTo(x + notch, bottom)
            .CurveTo(x + notch, bottom - notch * Round, x + notch * Round, bottom - notch, x, bottom - notch)
            .LineTo(x, y + notch)
            .CurveTo(x + notch * Round, y + notch, x + notch, y + notch * Round, x + notch, y)
            .Close();
    }

    /// <summary>
    /// The margin leaves room for the shadow, which lies 3 units lower than the body.
    /// ThemeControls.Window counts on this margin of 10.
    /// </summary>
    private static void Panel(Painter p, float size, Color[] fill, Color outer, Color inner, float alpha)
    {
        const float Margin = 10;
        float width = size - 2 * Margin;
        p.Draw(Tablet(Margin, Margin + 3, width, width, 9), new Brush { Color = Color.Black.WithAlpha(0.5f), Softness = 11 });
        // This changes the caller's array, so it must not be one that is used again; the functions
        // in Draw build a new one for each call.
        for (int i = 0; i < fill.Length; i++)
            fill[i] = fill[i].WithAlpha(alpha);
        p.Draw(Tablet(Margin, Margin, width, width, 9), Brush.Vertical(Margin, Margin + width, fill));
        p.Draw(Tablet(Margin + 0.5f, Margin + 0.5f, width - 1, width - 1, 9), Brush.Line(outer, 1.6f));
        p.Draw(Tablet(Margin + 1.8f, Margin + 1.8f, width - 3.6f, width - 3.6f, 9), Brush.Line(ThemeColors.GoldLight.WithAlpha(0.55f), 0.8f));
        InnerLine(p, Margin + 7.5f, size - Margin - 7.5f, inner.WithAlpha(0.85f));
    }

    // A thin line along the edges, with a small ornament in each corner.
    private static void InnerLine(Painter p, float from, float to, Color color)
    {
        // The straight lines stop this far from the corners, exactly where the ornaments begin and
        // end.
        const float Fret = 13;
        var brush = Brush.Line(color, 1);
        p.Draw(new Shape().MoveTo(from + Fret, from).LineTo(to - Fret, from), brush);
        p.Draw(new Shape().MoveTo(from + Fret, to).LineTo(to - Fret, to), brush);
        p.Draw(new Shape().MoveTo(from, from + Fret).LineTo(from, to - Fret), brush);
        p.Draw(new Shape().MoveTo(to, from + Fret).LineTo(to, to - Fret), brush);
        // The signs mirror one ornament into all four corners, so that it always points inwards.
        foreach (var (x, y, sx, sy) in new[] { (from, from, 1f, 1f), (to, from, -1f, 1f), (from, to, 1f, -1f), (to, to, -1f, -1f) })
            Corner(p, x, y, sx, sy, Fret, brush);
    }

    private static void Corner(Painter p, float x, float y, float sx, float sy, float fret, Brush brush)
    {
        Vector2 At(float a, float b) => new(x + sx * a, y + sy * b);
        // The way winds in on itself and crosses its own line, from one edge line to the other. In
        // the upper right corner, at (94.5, 17.5), it starts at (81.5, 17.5) and ends at (94.5,
        // 30.5).
        Vector2[] way = [At(fret, 0), At(fret, 9), At(4.5f, 9), At(4.5f, 4.5f), At(9, 4.5f), At(9, fret), At(0, fret)];
        var shape = new Shape().MoveTo(way[0].X, way[0].Y);
        foreach (var point in way.AsSpan(1))
            shape.LineTo(point.X, point.Y);
        p.Draw(shape, brush);
    }

    /// <summary>
    /// One unit stays free on each side of the 48, so that the line around the edge is not cut off.
    /// </summary>
    private static void Card(Painter p, Color fill, Color line)
    {
        p.Draw(Shape.Rectangle(1, 1, 46, 46, 5), fill);
        p.Draw(Shape.Rectangle(1, 1, 46, 46, 5), Brush.Line(line, 1));
    }

    // A bright line that draws attention to something.
    private static void Mark(Painter p)
    {
        // The wide, faint line is a glow beneath the thin one. It reaches 3.5 units to each side,
        // from 1.5 to 46.5, and so just fits into the picture.
        p.Draw(Shape.Rectangle(5, 5, 38, 38, 7), Brush.Line(ThemeColors.Gold.WithAlpha(0.35f), 7));
        p.Draw(Shape.Rectangle(5, 5, 38, 38, 7), Brush.Line(ThemeColors.GoldLight, 2.4f));
    }

    /// <summary>
    /// The body keeps 8 units free at the sides for the shadow. ThemeControls.Dropdown makes up for
    /// them when it places the list.
    /// </summary>
    private static void List(Painter p)
    {
        p.Draw(Shape.Rectangle(9, 12, 46, 45, 5), new Brush { Color = Color.Black.WithAlpha(0.6f), Softness = 9 });
        p.Draw(Shape.Rectangle(8, 8, 48, 47, 5), Brush.Vertical(8, 55, ThemeColors.InkSoft, ThemeColors.Ink));
        p.Draw(Shape.Rectangle(8.5f, 8.5f, 47, 46, 5), Brush.Line(ThemeColors.Gold, 1.3f));
    }

    /// <summary>
    /// The shadow lies 2 units below the body. Both lines are drawn inside the body's edge, the
    /// second as a faint gleam further in.
    /// </summary>
    private static void Button(Painter p, Color[] fill, Color line, Color light)
    {
        p.Draw(Tablet(3, 4.5f, 66, 41, 6), new Brush { Color = Color.Black.WithAlpha(0.42f), Softness = 4 });
        p.Draw(Tablet(3, 2.5f, 66, 41, 6), Brush.Vertical(2, 44, fill));
        p.Draw(Tablet(3.5f, 3, 65, 40, 6), Brush.Line(line, 1.4f));
        p.Draw(Tablet(6.5f, 6, 59, 34, 5), Brush.Line(light.WithAlpha(0.38f), 0.8f));
    }

    // A dark band with pointed ends between two golden lines.
    private static void TitlePlaque(Painter p)
    {
        const float Left = 6, Right = 154, Top = 8, Bottom = 42, Middle = 25;
        // The inset shrinks the band evenly. The tips must move further than the edges because
        // their sides are slanted: an inset of 4.5 moves the left tip from 6 to 13.2, but the
        // upper edge only from 8 to 12.5.
        Shape Band(float inset) => Shape.Polygon(
            new(Left + inset * 1.6f, Middle), new(Left + 20 + inset * 0.4f, Top + inset), new(Right - 20 - inset * 0.4f, Top + inset),
            new(Right - inset * 1.6f, Middle), new(Right - 20 - inset * 0.4f, Bottom - inset), new(Left + 20 + inset * 0.4f, Bottom - inset));
        // The shift applies to the shadow alone and ends with this statement.
        using (p.Within(move: new Vector2(0, 2.5f)))
            p.Draw(Band(0), new Brush { Color = Color.Black.WithAlpha(0.5f), Softness = 6 });
        p.Draw(Band(0), Brush.Vertical(Top, Bottom, ThemeColors.InkSoft, ThemeColors.Ink));
        p.Draw(Band(0.5f), Brush.Line(ThemeColors.Gold, 1.5f));
        p.Draw(Band(4.5f), Brush.Line(ThemeColors.Gold.WithAlpha(0.5f), 0.8f));
        // The small diamonds are centred at 32 and 128, inside the side borders of 56, so they
        // keep their shape when the plate is widened.
        foreach (float x in new[] { Left + 26, Right - 26 })
            p.Draw(Shape.Polygon(new(x - 4, Middle), new(x, Middle - 4), new(x + 4, Middle), new(x, Middle + 4)), ThemeColors.GoldLight);
    }
}
