/*
 * Paints one fixed landscape of 1600 × 900 pixels and turns it into a texture. Paint calls the
 * private methods from back to front: sky, five mountain ranges with mist between them, lake,
 * boat, cliff, pavilion, pine and cranes. Later parts hide the unfinished edges of earlier ones,
 * so their order matters. One random generator passes through the ranges, mist, lake and pine, so
 * a change in how many numbers one of them takes alters those painted after it.
 */
using System.Numerics;
using Engine;
using Engine.Pictures;
using Engine.Rendering;

namespace Sample.Theme;

/// <summary>Paints the first picture that players see: a mountain lake in the evening, with a boat and a pavilion above the mist.</summary>
public static class ThemeJourney
{
    private const int Width = 1600;
    private const int Height = 900;
    /// <summary>
    /// The height of the waterline, measured from the top. The sky's gradient ends here, the lake
    /// begins here and the ranges reach 20 pixels below it.
    /// </summary>
    private const float Shore = 640;

    /// <summary>
    /// Sky paints the sun here, Ridge lowers the mountains around its x, and Lake centres the
    /// reflection below it, so moving it moves all three.
    /// </summary>
    private static readonly Vector2 s_sun = new(800, 452);
    private static readonly Color s_night = new(0.07f, 0.15f, 0.19f);
    private static readonly Color s_glow = new(0.98f, 0.8f, 0.55f);
    private static readonly Color s_dark = new(0.04f, 0.085f, 0.105f);

    public static Texture2D Paint()
    {
        using var painter = new Painter(Width, Height);
        Sky(painter);
        // The fixed seed makes each call paint the same landscape.
        var random = new Random(11);
        for (int layer = 0; layer < 5; layer++)
        {
            // Depth runs from 0 for the farthest range to 1 for the nearest, in steps of 0.25. The
            // mist after each range veils its foot but stays behind the next one, and sinks from y
            // 560 to 630 while its strength falls from 0.34 to 0.2.
            float depth = layer / 4f;
            Ridge(painter, random, depth);
            Mist(painter, random, 560 + depth * 70, 0.34f - depth * 0.14f);
        }
        Lake(painter, random);
        Boat(painter, new Vector2(640, 694));
        Cliff(painter);
        Pavilion(painter, new Vector2(1385, 482));
        Pine(painter, random);
        Cranes(painter);
        return ThemeScenery.ToTexture(painter.ToPicture());
    }

    private static void Sky(Painter p)
    {
        // The rectangle covers the whole picture, but the colours end at the shore, because the
        // lake covers the rest.
        p.Draw(Shape.Rectangle(0, 0, Width, Height), Brush.Vertical(0, Shore, new Color(0.05f, 0.13f, 0.19f), new Color(0.12f, 0.28f, 0.33f), new Color(0.42f, 0.5f, 0.46f), s_glow));
        p.Draw(Shape.Circle(s_sun.X, s_sun.Y, 430), Brush.Around(s_sun, 430, s_glow.WithAlpha(0.75f), s_glow.WithAlpha(0.28f), s_glow.WithAlpha(0.07f), s_glow.WithAlpha(0)));
        p.Draw(Shape.Circle(s_sun.X, s_sun.Y, 84), Brush.Around(s_sun, 84, new Color(1, 0.93f, 0.78f), new Color(1, 0.8f, 0.55f), new Color(0.96f, 0.6f, 0.38f)));
        // The clouds take no random numbers. The remainders spread them instead: cloud 3 lies at x
        // 835 and y 351, since 111 % 90 is 21.
        for (int i = 0; i < 7; i++)
            p.Draw(Shape.Ellipse(190 + i * 215, 330 + i * 37 % 90, 190, 5 + i % 3 * 3), new Brush { Color = new Color(1, 0.82f, 0.62f, 0.2f), Softness = 14 });
    }

    private static void Ridge(Painter p, Random random, float depth)
    {
        float ground = 500 + depth * 130, height = 250 - depth * 110;
        // Random shifts of the three waves give each range its own outline.
        float[] shift = [random.NextSingle() * 9, random.NextSingle() * 9, random.NextSingle() * 9];
        // The outline starts and ends below the shore, so the lake hides its straight lower edge.
        var shape = new Shape().MoveTo(0, Shore + 20);
        for (int x = 0; x <= Width; x += 4)
        {
            // The mountains are low in the middle, where the sun is, and higher at the sides.
            float side = MathF.Min(1, MathF.Abs(x - s_sun.X) / 620f);
            // Absolute sines make rounded tops with sharp dips. Three wavelengths add large,
            // medium and small peaks, up to 0.92 together.
            float peaks = MathF.Abs(MathF.Sin(x / 170f + shift[0])) * 0.55f + MathF.Abs(MathF.Sin(x / 74f + shift[1])) * 0.28f + MathF.Abs(MathF.Sin(x / 23f + shift[2])) * 0.09f;
            // The last factor grows from 0.28 at the sun to 1.23 at 620 pixels or more from it. In
            // the farthest range a full peak of 0.92 rises about 64 pixels in the middle but 283
            // at the sides.
            shape.LineTo(x, ground - peaks * height * (0.28f + 0.95f * side * side) + random.NextSingle() * 1.6f);
        }
        var color = Color.Lerp(new Color(0.42f, 0.52f, 0.5f), new Color(0.08f, 0.17f, 0.2f), depth);
        // The foot of each range is blended with the glow, by half for the farthest and by 0.12
        // for the nearest, so distant mountains fade into the light.
        p.Draw(shape.LineTo(Width, Shore + 20).Close(), Brush.Vertical(ground - height, Shore, color, Color.Lerp(color, s_glow, 0.5f - depth * 0.38f)));
    }

    private static void Mist(Painter p, Random random, float y, float strength)
    {
        for (int i = 0; i < 6; i++)
            p.Draw(Shape.Ellipse(random.Next(Width), y + random.Next(-12, 16), 240 + random.Next(260), 10 + random.Next(12)),
                new Brush { Color = new Color(1, 0.9f, 0.74f, strength), Softness = 34 });
    }

    private static void Lake(Painter p, Random random)
    {
        p.Draw(Shape.Rectangle(0, Shore, Width, Height - Shore), Brush.Vertical(Shore, Height, new Color(0.66f, 0.6f, 0.47f), new Color(0.2f, 0.31f, 0.33f), s_night, s_dark));
        for (int i = 0; i < 240; i++)
        {
            // The power moves the glints towards the shore: a random 0.5 becomes about 0.38, which
            // gives y 735 and a spread of 112.
            float down = MathF.Pow(random.NextSingle(), 1.4f), y = Shore + 4 + down * 240, spread = 40 + down * 190;
            // The sum of two random numbers less 1 lies between -1 and 1 and is mostly near 0, so
            // the glints are densest below the sun.
            float x = s_sun.X + (random.NextSingle() + random.NextSingle() - 1) * spread;
            p.Draw(Shape.Ellipse(x, y, 12 + down * 34 * random.NextSingle(), 0.8f + down * 1.6f), new Color(1, 0.83f, 0.6f, 0.5f * (1 - down * 0.75f)));
        }
        for (int i = 0; i < 90; i++)
            p.Draw(Shape.Ellipse(random.Next(Width), Shore + 12 + random.Next(230), 30 + random.Next(70), 0.8f), new Color(0.9f, 0.93f, 0.88f, 0.09f));
        // A soft bright line covers the hard seam between mountains and water.
        p.Draw(Shape.Rectangle(0, Shore - 3, Width, 6), new Brush { Color = new Color(1, 0.92f, 0.76f, 0.55f), Softness = 5 });
    }

    private static void Boat(Painter p, Vector2 at)
    {
        // The points of the boat are relative to this place, so its shadow and lantern move with
        // it.
        using var place = p.Within(move: at);
        p.Draw(Shape.Ellipse(2, 10, 84, 4), new Brush { Color = s_dark.WithAlpha(0.55f), Softness = 5 });
        p.Draw(new Shape().MoveTo(-82, -9).CurveTo(-40, 7, 0, 6).CurveTo(46, 7, 86, -13).CurveTo(60, 14, 0, 13).CurveTo(-56, 14, -82, -9).Close(), s_dark);
        p.Draw(new Shape().MoveTo(-30, 4).CurveTo(-26, -26, 4, -26).CurveTo(32, -26, 36, 3).Close(), s_dark);
        p.Draw(new Shape().MoveTo(-52, 2).LineTo(-49, -34).LineTo(-43, -34).LineTo(-39, 3).Close(), s_dark);
        p.Draw(Shape.Circle(-46, -38, 5), s_dark);
        p.Draw(Shape.Polygon(new(-59, -39), new(-46, -49), new(-33, -39)), s_dark);
        p.Draw(new Shape().MoveTo(-58, -46).LineTo(-76, 34), Brush.Line(s_dark, 2.2f));
        p.Draw(Shape.Circle(56, -22, 40), Brush.Around(new Vector2(56, -22), 40, s_glow.WithAlpha(0.8f), s_glow.WithAlpha(0.2f), s_glow.WithAlpha(0)));
        p.Draw(Shape.Rectangle(51, -30, 10, 14, 4), new Color(1, 0.72f, 0.4f));
    }

    /// <summary>
    /// The ledge between x 1330 and 1440 carries the pavilion that Paint places at (1385, 482), so
    /// moving one means moving the other.
    /// </summary>
    private static void Cliff(Painter p)
        => p.Draw(new Shape().MoveTo(Width, 470).LineTo(1500, 474).LineTo(1440, 486).LineTo(1330, 484).LineTo(1300, 500).LineTo(1286, 560).LineTo(1240, 600).LineTo(1228, 660)
            .LineTo(1150, 706).LineTo(1110, 742).LineTo(1180, 772).LineTo(1400, 800).LineTo(Width, 812).Close(), Brush.Vertical(470, 810, new Color(0.09f, 0.17f, 0.19f), s_dark));

    /// <summary>Three roofs, each smaller than the one below, with corners that point upwards.</summary>
    private static void Pavilion(Painter p, Vector2 at)
    {
        using var place = p.Within(move: at);
        var wood = new Color(0.055f, 0.1f, 0.12f);
        for (int floor = 0; floor < 3; floor++)
        {
            // Floors shrink to 0.77 and 0.54 of the lowest and rise by 66 each. The walls reach 2
            // below y, so an upper floor overlaps the roof beneath it without a gap.
            float size = 1 - floor * 0.23f, y = -floor * 66;
            float half = 54 * size, roof = 92 * size;
            p.Draw(Shape.Rectangle(-half, y - 48, 2 * half, 50), wood);
            for (int window = -1; window <= 1; window++)
                p.Draw(Shape.Rectangle(window * half * 0.58f - 6 * size, y - 36, 12 * size, 24, 2), Brush.Vertical(y - 36, y - 12, new Color(1, 0.86f, 0.55f), new Color(0.98f, 0.6f, 0.3f)));
            p.Draw(new Shape().MoveTo(-roof, y - 54).CurveTo(-half, y - 44, 0, y - 44).CurveTo(half, y - 44, roof, y - 54).CurveTo(half * 0.9f, y - 58, half * 0.42f, y - 80)
                .LineTo(-half * 0.42f, y - 80).CurveTo(-half * 0.9f, y - 58, -roof, y - 54).Close(), wood);
        }
        // The spire starts on top of the third roof: 2 * 66 + 80 is 212. Another number of floors
        // or another distance between them needs new values here.
        p.Draw(new Shape().MoveTo(0, -212).LineTo(0, -248), Brush.Line(wood, 3));
        p.Draw(Shape.Circle(0, -232, 5), wood);
    }

    /// <summary>A branch from the left with flat groups of needles.</summary>
    private static void Pine(Painter p, Random random)
    {
        // The branch starts at x -10, outside the picture, so its cut end isn't visible.
        p.Draw(new Shape().MoveTo(-10, 250).CurveTo(120, 240, 180, 300).CurveTo(250, 350, 372, 330).CurveTo(250, 368, 168, 322).CurveTo(100, 276, -10, 290).Close(), s_dark);
        p.Draw(new Shape().MoveTo(150, 300).CurveTo(220, 250, 300, 258), Brush.Line(s_dark, 6));
        foreach (var (x, y, wide) in new[] { (60f, 236f, 110f), (196f, 268f, 86f), (306f, 246f, 78f), (372f, 318f, 84f), (252f, 338f, 66f), (110f, 316f, 74f) })
            for (int i = 0; i < 130; i++)
            {
                // The square root forms a dome up to 30 high in the middle and flat at the ends:
                // at 0.8 along, the limit is 18. Since along stays from -1 to 1, the root is never
                // taken of a negative number.
                float along = random.NextSingle() * 2 - 1, lift = MathF.Sqrt(1 - along * along) * 30 * random.NextSingle();
                var foot = new Vector2(x + along * wide, y - lift);
                // The lean is an angle in radians from upright. Needles fan outwards from the
                // middle of the group, with up to 0.45 of random variation.
                float lean = along * 0.9f + (random.NextSingle() - 0.5f) * 0.9f;
                p.Draw(new Shape().MoveTo(foot.X, foot.Y).LineTo(foot.X + MathF.Sin(lean) * 17, foot.Y - MathF.Cos(lean) * 17),
                    Brush.Line(Color.Lerp(s_dark, new Color(0.11f, 0.24f, 0.24f), random.NextSingle() * 0.8f), 1.7f));
            }
    }

    private static void Cranes(Painter p)
    {
        foreach (var (x, y, size) in new[] { (1060f, 292f, 1f), (1134f, 260f, 0.8f), (1196f, 284f, 0.7f), (1254f, 242f, 0.55f) })
        {
            // The smaller scales make the cranes seem farther away. Each placement ends with its
            // pass, so the next crane starts from the picture's own coordinates.
            using var place = p.Within(move: new Vector2(x, y), scale: size);
            var wing = new Color(0.98f, 0.96f, 0.9f, 0.95f);
            p.Draw(new Shape().MoveTo(0, 0).CurveTo(-16, -22, -44, -20).CurveTo(-22, -10, -6, 6).Close(), wing);
            p.Draw(new Shape().MoveTo(0, 0).CurveTo(10, -26, 36, -32).CurveTo(20, -12, 8, 5).Close(), wing);
            p.Draw(new Shape().MoveTo(-26, 9).CurveTo(0, -3, 34, -3).CurveTo(8, 9, -26, 9).Close(), wing);
            p.Draw(new Shape().MoveTo(-26, 9).LineTo(-44, 13), Brush.Line(s_dark.WithAlpha(0.7f), 1.6f));
        }
    }
}
