/*
 * Computes the textures in code, with fixed seeds or noise, so the same arguments give the same
 * picture. Strokes paints the natural surfaces from many short lines, while Ice, RoofTiles and
 * Flagstones calculate each pixel. Leaves and Blades draw shapes with a Painter and pass the
 * picture to FromPicture. Each call creates a new texture, so callers should keep the result.
 */
using System.Numerics;
using Engine;
using Engine.Pictures;
using Engine.Rendering;

namespace Sample.World;

/// <summary>Paints the textures for the sample world. All of them repeat without visible edges.</summary>
public static class Textures
{
    /// <summary>
    /// Many numbers below depend on this size. Noise at x / 32 needs the period 8 and at x / 8 the
    /// period 32, because both give 256 pixels; otherwise there would be visible edges.
    /// </summary>
    private const int Size = 256;

    public static Texture2D Grass() => Strokes(11, 15000, 9, 100, 0.5f, new Color(0.25f, 0.36f, 0.16f), new Color(0.45f, 0.54f, 0.25f), new Color(0.34f, 0.45f, 0.2f));

    /// <summary>
    /// A spread of 3.1 radians to either side is almost a full turn, so these strokes have no main
    /// direction.
    /// </summary>
    public static Texture2D Earth() => Strokes(12, 6000, 3, 20, 3.1f, new Color(0.46f, 0.37f, 0.26f), new Color(0.66f, 0.56f, 0.42f), new Color(0.56f, 0.46f, 0.33f));

    public static Texture2D Sand() => Strokes(13, 5000, 3, 4, 0.4f, new Color(0.66f, 0.58f, 0.43f), new Color(0.8f, 0.73f, 0.57f), new Color(0.74f, 0.66f, 0.5f));

    public static Texture2D Rock() => Strokes(14, 5200, 16, 8, 0.5f, new Color(0.36f, 0.36f, 0.37f), new Color(0.6f, 0.58f, 0.55f), new Color(0.48f, 0.47f, 0.46f));

    public static Texture2D Bark() => Strokes(15, 4200, 34, 90, 0.12f, new Color(0.24f, 0.17f, 0.12f), new Color(0.46f, 0.35f, 0.26f), new Color(0.35f, 0.26f, 0.19f));

    /// <summary>
    /// Long strokes that turn at most 0.03 radians, less than 2 degrees, from the y axis look like
    /// grain.
    /// </summary>
    public static Texture2D Wood() => Strokes(16, 2600, 60, 90, 0.03f, new Color(0.36f, 0.2f, 0.13f), new Color(0.52f, 0.31f, 0.2f), new Color(0.44f, 0.26f, 0.17f));

    public static Texture2D Plaster() => Strokes(17, 2500, 12, 40, 1.5f, new Color(0.84f, 0.8f, 0.72f), new Color(0.94f, 0.91f, 0.84f), new Color(0.9f, 0.87f, 0.79f));

    /// <summary>Clear ice with cracks and white areas.</summary>
    public static Texture2D Ice()
    {
        const int Cells = 4;
        var texture = New();
        for (int y = 0; y < Size; y++)
            for (int x = 0; x < Size; x++)
            {
                // The cells contain random points. There is a crack where the two nearest points are equally far away.
                float u = x * Cells / (float)Size, v = y * Cells / (float)Size, nearest = 9, second = 9;
                // Shifts u by up to 0.12, so that the cracks are not straight. It can become
                // negative, which is why the columns need Floor while a cast is enough for the
                // rows.
                u += Noise.Layers(x / 32f, y / 32f, 2, 8) * 0.16f;
                for (int row = (int)v - 1; row <= (int)v + 1; row++)
                    for (int column = (int)MathF.Floor(u) - 1; column <= (int)MathF.Floor(u) + 1; column++)
                    {
                        // The point moves at most 0.45 from the middle and so stays in its cell.
                        // The period makes column -1 use the same shift as column 3, which lets
                        // the cracks continue across the edge.
                        var point = new Vector2(column + 0.5f + Noise.At(column + 0.01f, row, Cells) * 0.45f, row + 0.5f + Noise.At(column, row + 17, Cells) * 0.45f);
                        float away = Vector2.Distance(new Vector2(u, v), point);
                        // This must come before nearest changes, because the old nearest becomes
                        // the second. With 0.5 and 0.8, a distance of 0.3 gives 0.3 and 0.5.
                        second = away < nearest ? nearest : MathF.Min(second, away);
                        nearest = MathF.Min(nearest, away);
                    }

                // The limits are reversed, so the crack is strongest at a difference of 0 and gone
                // from 0.022 on.
                float crack = Noise.Step(0.022f, 0, second - nearest) * 0.8f, white = Noise.Step(-0.25f, 0.6f, Noise.Layers(x / 32f, y / 32f, 5, 8)) * 0.75f;
                texture.SetPixel(x, y, (Color32)Color.Lerp(new Color(0.36f, 0.47f, 0.55f), new Color(0.7f, 0.77f, 0.82f), MathF.Max(crack, white)));
            }
        return Finish(texture);
    }

    /// <summary>Rows of half-round tiles that run down the roof.</summary>
    public static Texture2D RoofTiles()
    {
        var texture = New();
        for (int y = 0; y < Size; y++)
            for (int x = 0; x < Size; x++)
            {
                // A tile is 32 pixels wide and 43 high. That gives 8 columns and 6 rows, the last
                // of which has 41 pixels.
                float across = x % 32 / 32f, along = y % 43 / 43f;
                float round = MathF.Sin(across * MathF.PI);
                // The first 5 pixels of each row are darker, like a shadow of the row above. The
                // whole-number divisions give all pixels of a tile the same noise, so each tile
                // has its own shade.
                float light = 0.45f + 0.55f * round - (along < 0.1f ? 0.28f : 0) + along * 0.1f + Noise.At(x / 32 * 3.7f, y / 43 * 5.1f) * 0.07f;
                texture.SetPixel(x, y, (Color32)(new Color(0.34f, 0.41f, 0.47f) * light).WithAlpha(1));
            }
        return Finish(texture);
    }

    /// <summary>Rectangular stones in staggered rows.</summary>
    public static Texture2D Flagstones()
    {
        const int Length = 64, Row = 32;
        var texture = New();
        for (int y = 0; y < Size; y++)
            for (int x = 0; x < Size; x++)
            {
                // Every second row is shifted by 32 pixels, half a stone. The remainder joins the
                // two halves at the edges: in a shifted row, x = 240 gives 16 and belongs to the
                // same stone as x = 0, which gives 32.
                int along = (x + y / Row % 2 * Length / 2) % Size;
                float light = 0.95f + Noise.At(along / Length * 5, y / Row * 3) * 0.09f + Noise.Layers(x / 8f, y / 8f, 3, 32) * 0.1f;
                bool isJoint = along % Length < 2 || y % Row < 2;
                texture.SetPixel(x, y, (Color32)(new Color(0.62f, 0.6f, 0.56f) * (isJoint ? 0.68f : light)).WithAlpha(1));
            }
        return Finish(texture);
    }

    /// <summary>A branch full of leaves on a transparent background. Treetops consist of many of these.</summary>
    public static Texture2D Leaves(Color dark, Color light, int seed = 1)
    {
        var random = new Random(seed);
        using var painter = new Painter(Size, Size);
        for (int i = 0; i < 420; i++)
        {
            // The square root spreads the leaves evenly over the disc; without it they would crowd
            // in the middle. At most 112 plus a leaf of 13.5 stays within the 128 pixels to the
            // edge. Later leaves lie on top and tend to be lighter.
            float part = i / 420f, away = MathF.Sqrt(random.NextSingle()) * 112;
            var place = new Vector2(128, 128) + Turn(random.NextSingle() * MathF.Tau) * away;
            var color = Color.Lerp(dark, light, Math.Clamp(part * 0.8f + random.NextSingle() * 0.35f, 0, 1));
            float degrees = random.NextSingle() * 360, size = 7.5f + random.NextSingle() * 6;
            using (painter.Within(move: place, degrees: degrees))
                painter.Draw(new Shape().MoveTo(-size, 0).CurveTo(0, -size * 0.75f, size, 0).CurveTo(0, size * 0.75f, -size, 0).Close(), color);
        }
        return FromPicture(painter.ToPicture(), dark);
    }

    /// <summary>A tuft of grass on a transparent background. It grows from the lower edge.</summary>
    public static Texture2D Blades(Color dark, Color light, bool flowers)
    {
        var random = new Random(4);
        using var painter = new Painter(Size, Size);
        for (int i = 0; i < 60; i++)
        {
            // Blades lean outwards: one at 200 leans 25 pixels to the right, before up to 30
            // random pixels either way.
            float foot = 128 + (random.NextSingle() - 0.5f) * 190, lean = (foot - 128) * 0.35f + (random.NextSingle() - 0.5f) * 60;
            float height = 120 + random.NextSingle() * 120, width = 4.5f + random.NextSingle() * 3.5f;
            var tip = new Vector2(foot + lean, Size - height);
            var color = Color.Lerp(dark, light, random.NextSingle());
            painter.Draw(new Shape().MoveTo(foot - width, Size).CurveTo(foot - width, Size - height * 0.6f, tip.X, tip.Y).CurveTo(foot + width, Size - height * 0.5f, foot + width, Size).Close(),
                Brush.Vertical(Size - height, Size, color * 1.15f, color, color * 0.62f));
            // 12 of the 60 blades carry a flower, in two alternating colours. Flower doesn't use
            // random, so the blades have the same shapes with and without flowers.
            if (flowers && i % 5 == 0)
                Flower(painter, tip, i % 10 == 0 ? new Color(0.98f, 0.93f, 0.86f) : new Color(0.95f, 0.62f, 0.72f));
        }
        return FromPicture(painter.ToPicture(), Color.Lerp(dark, light, 0.5f));
    }

    /// <summary>A soft round spot for smoke, light and dust.</summary>
    public static Texture2D Spot()
    {
        var texture = new Texture2D(64, 64, levels: true, name: "Spot");
        for (int y = 0; y < 64; y++)
            for (int x = 0; x < 64; x++)
            {
                // The centre lies between pixels 31 and 32. In the corners the distance exceeds 1,
                // and the clamp below keeps MathF.Pow from getting a negative base, which would
                // give NaN.
                float away = Vector2.Distance(new Vector2(x, y), new Vector2(31.5f)) / 31.5f;
                texture.SetPixel(x, y, new Color32(255, 255, 255, (byte)(255 * MathF.Pow(Math.Clamp(1 - away, 0, 1), 1.6f))));
            }
        return texture;
    }

    private static void Flower(Painter painter, Vector2 place, Color color)
    {
        for (int i = 0; i < 5; i++)
        {
            var petal = place + Turn(i * MathF.Tau / 5) * 7;
            painter.Draw(Shape.Circle(petal.X, petal.Y, 6), color);
        }
        // Drawn last, so that it covers the inner ends of the petals.
        painter.Draw(Shape.Circle(place.X, place.Y, 4), new Color(0.96f, 0.8f, 0.3f));
    }

    private static Vector2 Turn(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));

    // Transparent pixels get the surrounding colour. Otherwise the mipmaps would have dark edges.
    private static Texture2D FromPicture(Picture picture, Color around)
    {
        var fill = (Color32)around;
        foreach (ref var pixel in picture.Pixels.AsSpan())
            if (pixel.A == 0)
                pixel = fill with { A = 0 };
        return Finish(new Texture2D(picture, levels: true));
    }

    private static Texture2D New() => new(Size, Size, levels: true);

    /// <summary>
    /// Call this after the last SetPixel, because it applies the pixels.
    /// </summary>
    private static Texture2D Finish(Texture2D texture)
    {
        texture.Filter = TextureFilter.Trilinear;
        texture.Apply();
        return texture;
    }

    /// <summary>
    /// The length is in steps of one pixel. The direction is in degrees, but the spread is in
    /// radians and is the most a stroke turns to either side.
    /// </summary>
    private static Texture2D Strokes(int seed, int count, int length, float degrees, float spread, Color dark, Color light, Color ground)
    {
        var random = new Random(seed);
        var texture = New();
        for (int y = 0; y < Size; y++)
            for (int x = 0; x < Size; x++)
                texture.SetPixel(x, y, (Color32)Color.Lerp(ground, dark, 0.5f + Noise.Layers(x / 32f, y / 32f, 4, 8) * 0.9f));

        for (int i = 0; i < count; i++)
        {
            float x = random.Next(Size), y = random.Next(Size);
            // Strokes that start close together get a similar shift towards dark or light, which
            // forms patches.
            float patch = Noise.Layers(x / 32, y / 32, 2, 8) * 0.7f;
            var color = (Color32)Color.Lerp(dark, light, Math.Clamp(random.NextSingle() + patch, 0, 1));
            float angle = Angles.ToRadians(degrees) + (random.NextSingle() - 0.5f) * 2 * spread;
            var step = Turn(angle);
            for (int part = 0; part < length; part++)
            {
                x += step.X;
                y += step.Y;
                // Strokes that leave one edge continue at the opposite one: 258 becomes 2. Adding
                // Size handles negative values, since -3 % 256 is -3 and must become 253.
                texture.SetPixel(((int)x % Size + Size) % Size, ((int)y % Size + Size) % Size, color);
            }
        }
        return Finish(texture);
    }
}
