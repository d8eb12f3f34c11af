/*
 * Registers round icons with a ThemePainter under names that start with "icon-". Draw lists each
 * icon with a colour and one or more shapes, which the small methods below build from points and
 * curves. Add turns such an entry into a picture: a shaded disc, then the shadows of the shapes,
 * then their faces. The shapes of one icon share the same brush, so parts that should look
 * separate need a gap through which the disc shows.
 */
using System.Numerics;
using Engine;
using Engine.Pictures;

namespace Sample.Theme;

/// <summary>
/// Draws the round icons of skills: a glowing symbol on a disc in the skill's colour. The symbols are centred at (0, 0) and have a radius of up to 20
/// units.
/// </summary>
internal static class ThemeSkillIcons
{
    private const int Size = 72;

    private static readonly Color s_slate = new(0.3f, 0.38f, 0.45f);

    public static void Draw(ThemePainter theme)
    {
        Add(theme, "skill_slash", new Color(0.75f, 0.25f, 0.16f), Sword());
        // Eight points need 16 corners, which Star sets alternately at 18 and 8 units.
        Add(theme, "skill_ring", new Color(0.85f, 0.42f, 0.12f), Star(points: 8, outer: 18, inner: 8));
        Add(theme, "skill_bolt", new Color(0.45f, 0.3f, 0.85f), Shape.Polygon(new(6, -18), new(-10, 3), new(-1, 3), new(-6, 18), new(11, -5), new(2, -5)));
        // The small crescent reaches from x = -10 to about 0 and the large one from -4 to 16, so
        // they read as two gusts behind each other.
        Add(theme, "skill_wind", new Color(0.12f, 0.62f, 0.7f), Crescent(-10, 0.7f), Crescent(-4, 1));
        Add(theme, "skill_star", new Color(0.9f, 0.5f, 0.1f), Star(points: 5, outer: 18, inner: 7.5f));
        Add(theme, "skill_spring", new Color(0.2f, 0.66f, 0.35f), new Shape().MoveTo(0, -18).CurveTo(20, 6, 10, 16, 0, 16).CurveTo(-10, 16, -20, 6, 0, -18).Close());
        Add(theme, "skill_whirl", new Color(0.22f, 0.42f, 0.85f), Star(points: 4, outer: 19, inner: 6, twist: 0.6f));
        Add(theme, "skill_knife", new Color(0.62f, 0.25f, 0.5f), Star(points: 4, outer: 18, inner: 4.5f));
        // The large flame comes last because it has to cover the inner sides of the two small
        // ones.
        Add(theme, "skill_rain", new Color(0.8f, 0.26f, 0.1f), Flame(-9, 0.62f), Flame(9, 0.62f), Flame(0, 1));
        Add(theme, "skill_heart", new Color(0.85f, 0.32f, 0.42f), new Shape().MoveTo(0, 16).CurveTo(-34, -6, -12, -26, 0, -8).CurveTo(12, -26, 34, -6, 0, 16).Close());
        Add(theme, "skill_rush", s_slate, Chevron(-12), Chevron(0));
        Add(theme, "move_jump", s_slate, Shape.Polygon(new(0, -16), new(12, -2), new(4, -3), new(4, 8), new(-4, 8), new(-4, -3), new(-12, -2)),
            Shape.Rectangle(-10, 12, 20, 3, 1.5f));
        Add(theme, "move_leap", ThemeColors.Jade, Wing());
        Add(theme, "move_fly", ThemeColors.Azure, Wing());
        Add(theme, "move_stop", s_slate, Shape.Rectangle(-9, -9, 18, 18, 3));
        Add(theme, "move_ride", ThemeColors.GoldDeep, new Shape().MoveTo(-12, 15).CurveTo(-26, -24, 26, -24, 12, 15).LineTo(5, 13).CurveTo(17, -14, -17, -14, -5, 13).Close());
        // A dot of radius 4 and four bars that begin 8 units from the middle, which leaves a gap
        // of 4 all round.
        Add(theme, "target", s_slate, Shape.Circle(0, 0, 4), Shape.Rectangle(-1.5f, -17, 3, 9), Shape.Rectangle(-1.5f, 8, 3, 9),
            Shape.Rectangle(-17, -1.5f, 9, 3), Shape.Rectangle(8, -1.5f, 9, 3));
        // The body curve peaks at y = 2.5 and the head ends at 1.5, so one unit of the disc
        // separates them, while the small circle on top overlaps the head by one unit.
        Add(theme, "hero", ThemeColors.Jade, Shape.Circle(0, -6, 7.5f), Shape.Circle(0, -15.5f, 3), new Shape().MoveTo(-14, 16).CurveTo(-13, -2, 13, -2, 14, 16).Close());
        Add(theme, "head_boar", ThemeColors.Cinnabar, Boar());
        Add(theme, "head_mushroom", ThemeColors.Cinnabar, Mushroom());
        Add(theme, "head_bandit", ThemeColors.Cinnabar, Bandit());
        Add(theme, "head_ogre", ThemeColors.Cinnabar, Ogre());
        Add(theme, "pet_fox", new Color(0.9f, 0.45f, 0.15f), Fox());
    }

    /// <summary>
    /// The prefix is added here, so a lookup needs the full name, such as "icon-target". A method
    /// that returns an array can be passed directly as the sign.
    /// </summary>
    private static void Add(ThemePainter theme, string name, Color color, params Shape[] sign) => theme.Add("icon-" + name, Size, Size, 0, p =>
    {
        // Moves the origin to the middle and makes 48 units fill the 72 of the picture, 1.5 for
        // each. The disc of radius 23.5 thus takes 35.25 of the 36 available.
        using var centred = p.Within(move: new Vector2(Size / 2), scale: Size / 48f);
        var light = Color.Lerp(color, Color.White, 0.55f);
        // The run starts up and left of the middle. The far edge of the disc is about 31.6 from
        // there, so the radius of 32 spends nearly all the colours on it.
        p.Draw(Shape.Circle(0, 0, 23.5f), Brush.Around(new Vector2(-4, -7), 32, Color.Lerp(color, light, 0.3f), color, Color.Lerp(color, ThemeColors.Ink, 0.8f)));
        // Applies on top of the first scale and only to the sign: a symbol of radius 20 shrinks to
        // 17.2 and keeps clear of the rim. The disc has to be drawn before this line.
        using var inset = p.Within(scale: 0.86f);
        // All shadows are drawn before any face. In a single loop the shadow of a later shape
        // would darken a face that is already there.
        foreach (var shape in sign)
            p.Draw(shape, new Brush { Color = ThemeColors.Ink.WithAlpha(0.7f), Softness = 1.6f });
        foreach (var shape in sign)
            p.Draw(shape, Brush.Vertical(-16, 18, Color.White, ThemeColors.Paper, light));
    });

    private static Shape Sword() => Shape.Polygon(new(16, -16), new(14.5f, -9.5f), new(-3, 7), new(1, 12), new(-1, 14), new(-6.5f, 9), new(-13.5f, 16),
        new(-16, 13.5f), new(-9, 6.5f), new(-14, 1), new(-12, -1), new(-7, 3), new(9.5f, -14.5f));

    /// <summary>
    /// Two curves between the same end points, bulging by different amounts. A curve with one
    /// control point reaches half way to it, so Crescent(-4, 1) has its outer edge at -4 + 20 = 16
    /// and its inner edge at -4 + 11 = 7.
    /// </summary>
    private static Shape Crescent(float x, float size)
        => new Shape().MoveTo(x, -18 * size).CurveTo(x + 40 * size * size, 0, x, 18 * size).CurveTo(x + 22 * size * size, 0, x, -18 * size).Close();

    /// <summary>
    /// A drop with its tip at -18 * size and its base at 16 * size. The right side bulges more than
    /// the left, 18 against 14, which makes it lean like a flame.
    /// </summary>
    private static Shape Flame(float x, float size)
        => new Shape().MoveTo(x, -18 * size).CurveTo(x + 18 * size, 2, x + 10 * size, 16 * size, x, 16 * size).CurveTo(x - 10 * size, 16 * size, x - 14 * size, 2, x, -18 * size).Close();

    /// <summary>
    /// The tip lies 16 to the right of x and the notch 9, so with arrows at -12 and 0 the tip of
    /// the first, at 4, stays 5 short of the notch of the second.
    /// </summary>
    private static Shape Chevron(float x) => Shape.Polygon(new(x, -12), new(x + 6, -12), new(x + 16, 0), new(x + 6, 12), new(x, 12), new(x + 9, 0));

    private static Shape Wing() => new Shape().MoveTo(-14, 14).CurveTo(-14, -8, 17, -16).CurveTo(15, -7, 6, -3).LineTo(12, -3).CurveTo(9, 4, 0, 5)
        .LineTo(5, 6).CurveTo(0, 13, -14, 14).Close();

    private static Shape Fox() => Shape.Polygon(new(-14, -16), new(-5, -7), new(5, -7), new(14, -16), new(15, 2), new(5, 9), new(0, 17), new(-5, 9), new(-15, 2));

    /// <summary>
    /// The side pieces come in mirrored pairs, so a change to one needs the same change with the
    /// opposite sign of x in the other. The face ends at y = 7 and the snout starts at 9.
    /// </summary>
    private static Shape[] Boar() =>
    [
        new Shape().MoveTo(-10, -9).CurveTo(0, -15, 10, -9).LineTo(7, 7).LineTo(-7, 7).Close(), Shape.Rectangle(-6, 9, 12, 7, 3),
        Shape.Polygon(new(-18, -16), new(-8, -13), new(-12, -5)), Shape.Polygon(new(18, -16), new(8, -13), new(12, -5)),
        new Shape().MoveTo(-8, 15).CurveTo(-18, 13, -16, 1).CurveTo(-13, 9, -8, 10).Close(),
        new Shape().MoveTo(8, 15).CurveTo(18, 13, 16, 1).CurveTo(13, 9, 8, 10).Close(),
    ];

    private static Shape[] Mushroom() =>
    [
        new Shape().MoveTo(-18, 2).CurveTo(-17, -17, 0, -17).CurveTo(17, -17, 18, 2).CurveTo(0, 8, -18, 2).Close(),
        new Shape().MoveTo(-6, 8).CurveTo(0, 10, 6, 8).LineTo(8, 17).CurveTo(0, 20, -8, 17).Close(),
    ];

    /// <summary>
    /// The gap between y = -2 and y = 2 is left open, so the disc shows through as a dark band
    /// across the face.
    /// </summary>
    private static Shape[] Bandit() =>
    [
        new Shape().MoveTo(-12, -2).CurveTo(-13, -18, 0, -18).CurveTo(13, -18, 12, -2).Close(),
        Shape.Polygon(new(-13, 2), new(13, 2), new(9, 11), new(4, 12), new(8, 19), new(-3, 13), new(-9, 11)),
    ];

    private static Shape[] Ogre() =>
    [
        new Shape().MoveTo(-12, -6).CurveTo(0, -12, 12, -6).LineTo(11, 6).LineTo(-11, 6).Close(),
        Shape.Polygon(new(-11, 9), new(-8, 9), new(-6, 12), new(6, 12), new(8, 9), new(11, 9), new(7, 18), new(-7, 18)),
        new Shape().MoveTo(-13, -8).CurveTo(-21, -12, -15, -20).CurveTo(-14, -14, -6, -12).Close(),
        new Shape().MoveTo(13, -8).CurveTo(21, -12, 15, -20).CurveTo(14, -14, 6, -12).Close(),
    ];

    /// <summary>
    /// Corners alternate between outer and inner, starting straight up, since corner 0 is (0, -1)
    /// times the outer radius. The twist turns only the outer corners, which bends the points like
    /// a pinwheel: with 4 points the corners are 45 degrees apart, and 0.6 is about 34 degrees, so
    /// each tip stays before the next inner corner.
    /// </summary>
    private static Shape Star(int points, float outer, float inner, float twist = 0) => Shape.Polygon([.. Enumerable.Range(0, points * 2).Select(i =>
    {
        var (sin, cos) = MathF.SinCos(i * MathF.PI / points + (i % 2 == 0 ? twist : 0));
        return new Vector2(sin, -cos) * (i % 2 == 0 ? outer : inner);
    })]);
}
