/*
 * Registers the small sprites of the main interface with a ThemePainter under fixed names.
 * ThemePainter.Add runs each callback at once, so Draw has to run before Pack builds the atlas.
 * The private methods paint in canvas units from the upper left corner, and what they paint later
 * covers what came before. Rim, Knob and AimRing serve several sprites that differ in size or
 * colour only.
 */
using System.Numerics;
using Engine;
using Engine.Pictures;

namespace Sample.Theme;

/// <summary>Draws the round frames, joysticks, bars and markers of the game's main interface.</summary>
internal static class ThemeHudParts
{
    /// <summary>
    /// The aim and cancel controls share their shapes, so these colours are all that tells them
    /// apart.
    /// </summary>
    private static readonly Color s_aim = new(0.55f, 0.88f, 1), s_cancel = new(1, 0.36f, 0.28f);

    public static void Draw(ThemePainter theme)
    {
        theme.Add("disc", 64, 64, 0, p => p.Draw(Shape.Circle(32, 32, 31.5f), Color.White));
        theme.Add("rim", 84, 84, 0, p => Rim(p, 42, 2.6f));
        theme.Add("rim-large", 176, 176, 0, LargeRim);
        theme.Add("life", 200, 12, 0, p => p.Draw(Shape.Rectangle(0, 0, 200, 12, 2), Brush.Vertical(0, 12, Color.White, Grey(0.82f), Grey(0.6f))));
        theme.Add("stick", 160, 160, 0, Stick);
        theme.Add("stick-knob", 68, 68, 0, p => Knob(p, ThemeColors.Paper));
        // The arrow sits at the top of a square centred on (95, 95), so turning the whole sprite
        // moves the arrow around a circle.
        theme.Add("stick-arrow", 190, 190, 0, p => p.Draw(Shape.Polygon(new(95, 0), new(109, 14), new(95, 10), new(81, 14)), ThemeColors.GoldLight));
        theme.Add("fly-track", 52, 170, 0, Track);
        theme.Add("battery", 28, 14, 0, p => p.Draw(Shape.Rectangle(1, 1, 23, 12, 3), Brush.Line(ThemeColors.Paper, 1.4f)).Draw(Shape.Rectangle(25, 4.5f, 2, 5, 1), ThemeColors.Paper));
        theme.Add("bubble-tail", 18, 10, 0, p => p.Draw(Shape.Polygon(new(0, 0), new(18, 0), new(9, 10)), ThemeColors.Ink.WithAlpha(0.72f)));
        theme.Add("aim-ring", 128, 128, 0, p => AimRing(p, s_aim));
        theme.Add("aim-knob", 68, 68, 0, p => Knob(p, s_aim));
        theme.Add("cancel-ring", 128, 128, 0, p => AimRing(p, s_cancel));
        theme.Add("cancel-knob", 68, 68, 0, p => Knob(p, s_cancel));
        theme.Add("map-user", 20, 20, 0, MapUser);
        // The corners (25, 9) and (85, 9) lie about 55 units from the centre, where the gradient
        // reaches zero, so the wedge fades out at its rim. The curve peaks at y 0.5, just inside
        // the picture.
        theme.Add("map-view", 110, 110, 0, p => p.Draw(new Shape().MoveTo(55, 55).LineTo(25, 9).CurveTo(55, -8, 85, 9).Close(),
            Brush.Around(new Vector2(55), 55, Color.White.WithAlpha(0.7f), Color.White.WithAlpha(0))));
        theme.Add("map-dot", 10, 10, 0, p => p.Draw(Shape.Circle(5, 5, 4.8f), Grey(0.15f)).Draw(Shape.Circle(5, 5, 3.6f), Color.White));
    }

    private static Color Grey(float light) => new(light, light, light);

    /// <summary>
    /// The radius leaves room for the wider dark line below the gold one. For middle 42 and width
    /// 2.6 the radius is 38.4, and the dark line reaches 2.8 further, to 41.2 of 42.
    /// </summary>
    private static void Rim(Painter p, float middle, float width)
    {
        var circle = Shape.Circle(middle, middle, middle - width - 1);
        p.Draw(circle, Brush.Line(ThemeColors.Ink.WithAlpha(0.6f), width + 3));
        p.Draw(circle, Brush.Vertical(0, 2 * middle, ThemeColors.GoldLight, ThemeColors.Gold, ThemeColors.GoldDeep) with { LineWidth = width });
    }

    private static void LargeRim(Painter p)
    {
        Rim(p, 88, 5);
        p.Draw(Shape.Circle(88, 88, 77), Brush.Line(ThemeColors.GoldLight.WithAlpha(0.45f), 1));
        for (int quarter = 0; quarter < 4; quarter++)
        {
            // The turn ends with each pass, so the angles don't add up. Points are relative to the
            // centre, and quarter 0 is the top.
            using var turned = p.Within(move: new Vector2(88), degrees: quarter * 90);
            var stud = Shape.Polygon(new(0, -88), new(7, -82), new(0, -74), new(-7, -82));
            p.Draw(stud, quarter == 0 ? ThemeColors.Cinnabar : ThemeColors.JadeDeep).Draw(stud, Brush.Line(ThemeColors.GoldLight, 1.2f));
        }
    }

    private static void Stick(Painter p)
    {
        p.Draw(Shape.Circle(80, 80, 76), Brush.Around(new Vector2(80), 76, ThemeColors.Ink.WithAlpha(0.08f), ThemeColors.Ink.WithAlpha(0.38f)));
        p.Draw(Shape.Circle(80, 80, 76), Brush.Line(ThemeColors.GoldLight.WithAlpha(0.55f), 1.5f));
        for (int quarter = 0; quarter < 4; quarter++)
        {
            using var turned = p.Within(move: new Vector2(80), degrees: quarter * 90);
            p.Draw(new Shape().MoveTo(-8, -58).LineTo(0, -66).LineTo(8, -58), Brush.Line(ThemeColors.Paper.WithAlpha(0.7f), 2.4f));
        }
    }

    // The track for the control that moves up and down.
    private static void Track(Painter p)
    {
        // The corner radius is half the width, which makes both ends half circles.
        var track = Shape.Rectangle(4, 4, 44, 162, 22);
        p.Draw(track, Brush.Vertical(4, 166, ThemeColors.Ink.WithAlpha(0.45f), ThemeColors.Ink.WithAlpha(0.15f), ThemeColors.Ink.WithAlpha(0.45f)));
        p.Draw(track, Brush.Line(ThemeColors.GoldLight.WithAlpha(0.55f), 1.5f));
        p.Draw(new Shape().MoveTo(18, 25).LineTo(26, 17).LineTo(34, 25), Brush.Line(ThemeColors.Paper.WithAlpha(0.7f), 2.4f));
        p.Draw(new Shape().MoveTo(18, 145).LineTo(26, 153).LineTo(34, 145), Brush.Line(ThemeColors.Paper.WithAlpha(0.7f), 2.4f));
    }

    private static void Knob(Painter p, Color color)
    {
        // The gradient starts up and left of the knob's middle, which makes it look domed. Its
        // radius of 44 still covers the farthest edge, about 42 units away.
        p.Draw(Shape.Circle(34, 34, 30), Brush.Around(new Vector2(28, 24), 44, color.WithAlpha(0.85f), Color.Lerp(color, ThemeColors.Ink, 0.55f).WithAlpha(0.75f)));
        p.Draw(Shape.Circle(34, 34, 30), Brush.Line(ThemeColors.GoldLight, 1.6f));
    }

    private static void AimRing(Painter p, Color color)
    {
        p.Draw(Shape.Circle(64, 64, 58), Brush.Around(new Vector2(64), 58, color.WithAlpha(0.05f), color.WithAlpha(0.12f), color.WithAlpha(0.4f)));
        p.Draw(Shape.Circle(64, 64, 58), Brush.Line(color, 1.2f));
        // The two inner corners lie on the ring and the third points outwards at 45 degrees.
        p.Draw(Shape.Polygon(new(111, 17), new(109, 28), new(100, 19)), color);
    }

    private static void MapUser(Painter p)
    {
        var arrow = Shape.Polygon(new(10, 1), new(17, 18), new(10, 14), new(3, 18));
        // The fill hides the inner half of the outline, leaving about 1.1 units of ink outside.
        p.Draw(arrow, Brush.Line(ThemeColors.Ink, 2.2f)).Draw(arrow, ThemeColors.GoldLight);
    }
}
