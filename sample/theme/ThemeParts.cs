/*
 * Paints the pictures that interface controls are made of and registers them by name with a
 * ThemePainter. Draw is the way in: it passes each name with a size and a callback, either a short
 * lambda or one of the private methods, which gets the Painter to draw on. Coordinates are units
 * of that picture with y growing downwards, so a size in Draw and the numbers in its callback must
 * change together. Within a callback later shapes cover earlier ones, so shadows come first, then
 * fills, then lines and highlights.
 */
using System.Numerics;
using Engine;
using Engine.Pictures;

namespace Sample.Theme;

/// <summary>Draws the parts of controls: tracks, handles, marks, slots and ornaments.</summary>
internal static class ThemeParts
{
    public static void Draw(ThemePainter theme)
    {
        theme.Add("white", 8, 8, 2, p => p.Draw(Shape.Rectangle(0, 0, 8, 8), Color.White));
        theme.Add("bar-track", 36, 20, new Vector4(11, 9, 11, 9), Track);
        theme.Add("bar-jade", 32, 14, new Vector4(8, 6, 8, 6), p => Bar(p, ThemeColors.JadeLight, ThemeColors.Jade, ThemeColors.JadeDeep));
        theme.Add("bar-cinnabar", 32, 14, new Vector4(8, 6, 8, 6), p => Bar(p, new Color(0.93f, 0.55f, 0.42f), ThemeColors.Cinnabar, ThemeColors.CinnabarDeep));
        theme.Add("bar-azure", 32, 14, new Vector4(8, 6, 8, 6), p => Bar(p, new Color(0.6f, 0.8f, 0.95f), ThemeColors.Azure, new Color(0.12f, 0.25f, 0.45f)));
        theme.Add("bar-gold", 32, 14, new Vector4(8, 6, 8, 6), p => Bar(p, ThemeColors.GoldLight, ThemeColors.Gold, ThemeColors.GoldDeep));
        theme.Add("bead", 34, 34, 0, Bead);
        // The box, its mark and both radio pictures share a size of 30 by 30 with the middle at
        // (15, 15), so a mark laid over its box needs no offset.
        theme.Add("check-box", 30, 30, 0, CheckBox);
        theme.Add("check-mark", 30, 30, 0, CheckMark);
        theme.Add("radio", 30, 30, 0, p => Ring(p, 15, 15, 11.5f));
        theme.Add("radio-mark", 30, 30, 0, RadioMark);
        theme.Add("field", 48, 44, 14, Field);
        theme.Add("scroll-track", 12, 36, new Vector4(4, 8, 4, 8), p => p.Draw(Shape.Rectangle(4, 1, 4, 34, 2), ThemeColors.GoldDeep.WithAlpha(0.3f)));
        theme.Add("scroll-handle", 12, 36, new Vector4(4, 10, 4, 10), ScrollHandle);
        theme.Add("slot", 68, 68, 18, Slot);
        theme.Add("skill", 84, 84, 0, Skill);
        // The radius of 35 covers the dark disc of "skill", which has 34.5, and leaves 2 units of
        // its gold rim (37) uncovered.
        theme.Add("skill-shade", 84, 84, 0, p => p.Draw(Shape.Circle(42, 42, 35), ThemeColors.Ink.WithAlpha(0.72f)));
        theme.Add("row", 48, 40, 12, p => p.Draw(Shape.Rectangle(1, 1, 46, 38, 4), ThemeColors.GoldDeep.WithAlpha(0.1f)));
        theme.Add("row-chosen", 48, 40, 12, ChosenRow);
        theme.Add("divider", 200, 12, 0, Divider);
        theme.Add("seal", 52, 52, 0, Seal);
        theme.Add("moon-gate", 128, 128, 0, p => p.Draw(Shape.Circle(64, 64, 62), Color.White));
        theme.Add("fan", 160, 96, 0, Fan);
        // The colour stays white and only its alpha falls, reaching 0 at radius 47, one unit
        // before the picture ends, so no hard edge shows.
        theme.Add("glow", 96, 96, 0, p => p.Draw(Shape.Circle(48, 48, 47),
            Brush.Around(new Vector2(48), 47, Color.White, Color.White.WithAlpha(0.45f), Color.White.WithAlpha(0.12f), Color.White.WithAlpha(0))));
        theme.Add("cloud", 150, 70, 0, Cloud);
    }

    private static void Track(Painter p)
    {
        p.Draw(Shape.Rectangle(1, 1, 34, 18, 9), ThemeColors.Ink.WithAlpha(0.82f));
        // The outline lies half a unit inside the fill, and its radius shrinks by the same half:
        // 17 / 2 = 8.5 keeps the ends fully round.
        p.Draw(Shape.Rectangle(1.5f, 1.5f, 33, 17, 8.5f), Brush.Line(ThemeColors.GoldDeep, 1.2f));
    }

    /// <summary>
    /// The three bar colours in Draw differ only in these arguments, so a change here alters all
    /// bars alike. The middle colour stands twice in the run, which gives it a band of its own
    /// between light and dark.
    /// </summary>
    private static void Bar(Painter p, Color light, Color middle, Color dark)
    {
        p.Draw(Shape.Rectangle(0.5f, 0.5f, 31, 13, 6.5f), Brush.Vertical(0, 14, light, middle, middle, dark));
        p.Draw(Shape.Rectangle(4, 2.2f, 24, 2.6f, 1.3f), Color.White.WithAlpha(0.32f));
    }

    private static void Bead(Painter p)
    {
        // The shadow has the size of the bead but lies 1.5 units lower, so it shows mainly below
        // the gold disc that is drawn over it.
        p.Draw(Shape.Circle(17, 18.5f, 13), new Brush { Color = Color.Black.WithAlpha(0.45f), Softness = 4 });
        p.Draw(Shape.Circle(17, 17, 13), Brush.Vertical(4, 30, ThemeColors.GoldLight, ThemeColors.Gold, ThemeColors.GoldDeep));
        // Radius 10 on a gold disc of 13 leaves a rim of 3 units. The run of colours starts at
        // (14, 12), the same point as the highlight below, so that both suggest one light from the
        // upper left.
        p.Draw(Shape.Circle(17, 17, 10), Brush.Around(new Vector2(14, 12), 17, ThemeColors.JadeLight, ThemeColors.Jade, ThemeColors.JadeDeep));
        p.Draw(Shape.Ellipse(14, 12, 3.6f, 2.4f), Color.White.WithAlpha(0.7f));
    }

    private static void CheckBox(Painter p)
    {
        p.Draw(ThemeFrames.Tablet(3, 3, 24, 24, 4), Brush.Vertical(3, 27, ThemeColors.PaperShade, ThemeColors.Paper));
        p.Draw(ThemeFrames.Tablet(3, 3, 24, 24, 4), Brush.Line(ThemeColors.GoldDeep, 1.5f));
    }

    // A tick like a brush stroke: thin at the start and wide at the corner.
    private static void CheckMark(Painter p)
    {
        // The outline runs along the upper edge to the tip at (25.5, 4.5) and back along the lower
        // edge. Near the corner the edges pass (12.6, 18.5) and (13.6, 24.5), about 6 units apart,
        // while they meet in a point at both ends.
        var stroke = new Shape().MoveTo(7, 14).CurveTo(10, 14.5f, 12.6f, 18.5f).CurveTo(17, 9, 25.5f, 4.5f).CurveTo(18.5f, 12.5f, 13.6f, 24.5f).CurveTo(11, 18.5f, 7, 14).Close();
        p.Draw(stroke, ThemeColors.Cinnabar);
    }

    private static void Ring(Painter p, float x, float y, float radius)
    {
        // The run of colours is tied to the circle, from its top to its bottom: for the radio
        // button 15 - 11.5 = 3.5 to 26.5.
        p.Draw(Shape.Circle(x, y, radius), Brush.Vertical(y - radius, y + radius, ThemeColors.PaperShade, ThemeColors.Paper));
        p.Draw(Shape.Circle(x, y, radius), Brush.Line(ThemeColors.GoldDeep, 1.5f));
    }

    private static void RadioMark(Painter p)
        => p.Draw(Shape.Circle(15, 15, 6.4f), Brush.Around(new Vector2(13, 12.5f), 9, ThemeColors.JadeLight, ThemeColors.Jade, ThemeColors.JadeDeep));

    private static void Field(Painter p)
    {
        p.Draw(Shape.Rectangle(1.5f, 1.5f, 45, 41, 4), Brush.Vertical(0, 44, ThemeColors.PaperShade, Color.White, Color.White));
        p.Draw(Shape.Rectangle(1.5f, 1.5f, 45, 41, 4), Brush.Line(ThemeColors.GoldDeep.WithAlpha(0.7f), 1.2f));
    }

    private static void ScrollHandle(Painter p)
    {
        // The handle is 8 wide from x = 2 and the track 4 wide from x = 4, so both are centred on
        // x = 6 and the handle stands out by 2 on each side.
        p.Draw(Shape.Rectangle(2, 1, 8, 34, 4), Brush.Vertical(0, 36, ThemeColors.Gold, ThemeColors.GoldDeep));
        p.Draw(Shape.Rectangle(3.6f, 4, 1.6f, 28, 0.8f), ThemeColors.GoldLight.WithAlpha(0.7f));
    }

    private static void Slot(Painter p)
    {
        // The centre of the run lies 4 units above the middle of the slot. Its radius of 46 ends
        // just before the lower corners, which are about 48 away, so these get the darkest colour.
        p.Draw(Shape.Rectangle(2, 2, 64, 64, 6), Brush.Around(new Vector2(34, 30), 46, ThemeColors.InkMist, ThemeColors.InkSoft, ThemeColors.Ink));
        p.Draw(Shape.Rectangle(2.5f, 2.5f, 63, 63, 6), Brush.Line(ThemeColors.Gold, 1.6f));
        p.Draw(Shape.Rectangle(5, 5, 58, 58, 4), Brush.Line(ThemeColors.GoldLight.WithAlpha(0.25f), 0.8f));
    }

    private static void Skill(Painter p)
    {
        p.Draw(Shape.Circle(42, 44, 37), new Brush { Color = Color.Black.WithAlpha(0.5f), Softness = 6 });
        p.Draw(Shape.Circle(42, 42, 37), Brush.Vertical(5, 79, ThemeColors.GoldLight, ThemeColors.Gold, ThemeColors.GoldDeep));
        // The dark disc is 2.5 units smaller than the gold one, and that difference is the visible
        // rim.
        p.Draw(Shape.Circle(42, 42, 34.5f), Brush.Around(new Vector2(36, 30), 52, ThemeColors.InkMist, ThemeColors.InkSoft, ThemeColors.Ink));
        p.Draw(Shape.Circle(42, 42, 31.5f), Brush.Line(ThemeColors.GoldLight.WithAlpha(0.3f), 0.8f));
    }

    private static void ChosenRow(Painter p)
    {
        // The rectangle is the same as in the picture "row", so a row keeps its edges when one
        // picture replaces the other.
        p.Draw(Shape.Rectangle(1, 1, 46, 38, 4), Brush.Vertical(0, 40, ThemeColors.Jade.WithAlpha(0.9f), ThemeColors.JadeDeep.WithAlpha(0.95f)));
        p.Draw(Shape.Rectangle(1.5f, 1.5f, 45, 37, 4), Brush.Line(ThemeColors.Gold, 1.2f));
    }

    private static void Divider(Painter p)
    {
        // Gold without alpha, not another clear colour, so that the ends fade out without a change
        // of tint.
        var clear = ThemeColors.Gold.WithAlpha(0);
        // One brush serves both halves because its run spans the whole width: the left line fades
        // towards x = 0 and the right one towards x = 200.
        var run = new Brush { Run = [clear, ThemeColors.Gold, ThemeColors.Gold, clear], From = new Vector2(0, 0), To = new Vector2(200, 0) };
        p.Draw(Shape.Rectangle(0, 5.4f, 88, 1.2f), run);
        p.Draw(Shape.Rectangle(112, 5.4f, 88, 1.2f), run);
        // The diamonds fill the gap from 88 to 112. The small ones reach from 87.8 to 92.2 and
        // from 107.8 to 112.2, so they just touch the ends of the lines.
        foreach (var (x, size) in new[] { (100f, 5f), (90f, 2.2f), (110f, 2.2f) })
            p.Draw(Shape.Polygon(new(x - size, 6), new(x, 6 - size), new(x + size, 6), new(x, 6 + size)), ThemeColors.Gold);
    }

    private static void Seal(Painter p)
    {
        p.Draw(Shape.Rectangle(3, 3, 46, 46, 7), ThemeColors.Cinnabar);
        p.Draw(Shape.Rectangle(6.5f, 6.5f, 39, 39, 4.5f), Brush.Line(ThemeColors.Paper.WithAlpha(0.9f), 1.5f));
    }

    // An open folding fan, used as the shape of a mask.
    private static void Fan(Painter p)
    {
        var shape = new Shape();
        var pivot = new Vector2(80, 86);
        const int Steps = 24;
        // The angles go from -164 to -16 degrees in steps of about 6.2. Negative angles point up
        // here: step 12 is -90 degrees and gives (80, 7), the top of the fan.
        for (int i = 0; i <= Steps; i++)
            Point(shape, pivot, 79, -164 + 148f * i / Steps, i == 0);
        // The inner arc runs backwards, so that the outline goes round the fan without crossing
        // itself. Passing first as false joins it to the outer arc with a straight side.
        for (int i = Steps; i >= 0; i--)
            Point(shape, pivot, 30, -164 + 148f * i / Steps, first: false);
        p.Draw(shape.Close(), Color.White);
    }

    /// <summary>
    /// Adds the point at this angle and distance from the centre. Only the first point may move the
    /// pen, since another move would begin a separate outline.
    /// </summary>
    private static void Point(Shape shape, Vector2 centre, float radius, float degrees, bool first)
    {
        var place = centre + radius * new Vector2(MathF.Cos(Angles.ToRadians(degrees)), MathF.Sin(Angles.ToRadians(degrees)));
        if (first)
            shape.MoveTo(place.X, place.Y);
        else
            shape.LineTo(place.X, place.Y);
    }

    // Curved lines that look like clouds on Chinese robes.
    private static void Cloud(Painter p)
    {
        // The curves stay open and get a line without a fill. They start at x = 6 and end at x =
        // 144, as the straight line at the bottom does.
        var brush = Brush.Line(Color.White, 2.2f);
        p.Draw(new Shape().MoveTo(6, 58).CurveTo(10, 40, 34, 38, 40, 50).CurveTo(42, 58, 30, 60, 29, 52), brush);
        p.Draw(new Shape().MoveTo(34, 42).CurveTo(36, 12, 84, 8, 88, 38).CurveTo(88, 54, 66, 54, 67, 40).CurveTo(68, 32, 78, 33, 77, 40), brush);
        p.Draw(new Shape().MoveTo(84, 26).CurveTo(96, 14, 122, 24, 118, 42).CurveTo(114, 54, 98, 48, 102, 40), brush);
        p.Draw(new Shape().MoveTo(118, 44).CurveTo(128, 38, 142, 46, 144, 58), brush);
        p.Draw(new Shape().MoveTo(6, 62).LineTo(144, 62), brush);
    }
}
