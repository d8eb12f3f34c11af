/*
 * Builds textures in code from vector shapes: each public painting method fills a Painter, takes
 * its Picture and passes it to ToTexture. Mountains works from back to front and lets Ridge and
 * Mist draw on one shared Random, so the order of their calls is part of the result. A call makes
 * a new texture and keeps no reference to it here, so a caller who needs a picture twice should
 * hold on to it.
 */
using System.Numerics;
using Engine;
using Engine.Pictures;
using Engine.Rendering;

namespace Sample.Theme;

/// <summary>Paints landscapes in ink that are shown behind panels.</summary>
public static class ThemeScenery
{
    /// <summary>Twice as wide as a normal window, for pictures that must fill every window.</summary>
    public const int WidestScreen = 2560;

    private const int Screen = 1280;
    private const int Height = 720;

    /// <summary>Mountains in the fog with a low sun. A wider picture shows more at both sides.</summary>
    public static Texture2D Mountains(int width = Screen)
    {
        // Offset of the normal window in a wider picture: (2560 - 1280) / 2 = 640, which puts the
        // sun at 1570 rather than 930 and so in the same place of the middle part.
        int left = (width - Screen) / 2;
        using var painter = new Painter(width, Height);
        var dawn = new Color(0.93f, 0.87f, 0.75f);
        painter.Draw(Shape.Rectangle(0, 0, width, Height), Brush.Vertical(0, Height, new Color(0.36f, 0.5f, 0.5f), new Color(0.66f, 0.73f, 0.67f), dawn, dawn));
        painter.Draw(Shape.Circle(left + 930, 190, 150), Brush.Around(new Vector2(left + 930, 190), 150, new Color(1, 0.93f, 0.75f, 0.8f),
            new Color(1, 0.9f, 0.7f, 0.25f), new Color(1, 0.9f, 0.7f, 0)));
        painter.Draw(Shape.Circle(left + 930, 190, 56), new Color(0.86f, 0.38f, 0.26f, 0.92f));

        // The fixed seed gives the same picture for the same width on each call. One more or one
        // fewer number taken anywhere changes all that is drawn afterwards.
        var random = new Random(7);
        var far = new Color(0.5f, 0.62f, 0.62f);
        var near = new Color(0.09f, 0.17f, 0.19f);
        for (int layer = 0; layer < 6; layer++)
        {
            // Runs from 0 for the farthest layer to 1 for the nearest. The ground sinks from 330
            // to 630, the peaks shrink from 190 to 100 and the share of dawn colour falls from
            // 0.55 to 0.15.
            float depth = layer / 5f;
            var color = Color.Lerp(far, near, depth);
            float ground = 330 + depth * 300;
            painter.Draw(Ridge(random, width, ground, 190 - depth * 90), Brush.Vertical(ground - 180, ground + 130, color, Color.Lerp(color, dawn, 0.55f - depth * 0.4f)));
            // Mist comes after its own ridge and before the next one, so it veils the foot of this
            // ridge and is covered by nearer mountains.
            Mist(painter, random, width, ground + 50, 0.5f - depth * 0.3f);
        }
        return ToTexture(painter.ToPicture());
    }

    /// <summary>A full moon with a soft glow.</summary>
    public static Texture2D Moon()
    {
        const int Size = 256;
        using var painter = new Painter(Size, Size);
        var middle = new Vector2(Size / 2f);
        var light = new Color(1, 0.93f, 0.72f);
        painter.Draw(Shape.Circle(middle.X, middle.Y, 126), Brush.Around(middle, 126, light.WithAlpha(0.9f), light.WithAlpha(0.45f), light.WithAlpha(0.1f), light.WithAlpha(0)));
        // The run starts 20 units up and left of the middle. The far edge of the disc is about 98
        // away, within the radius of 110, so the shading never quite reaches its last colour.
        painter.Draw(Shape.Circle(middle.X, middle.Y, 70), Brush.Around(middle - new Vector2(20), 110, new Color(1, 0.99f, 0.92f), light, new Color(0.93f, 0.78f, 0.5f)));
        return ToTexture(painter.ToPicture());
    }

    /// <summary>A soft point of light for effects.</summary>
    public static Texture2D Spark()
    {
        using var painter = new Painter(32, 32);
        painter.Draw(Shape.Circle(16, 16, 15), Brush.Around(new Vector2(16), 15, Color.White, Color.White.WithAlpha(0.5f), Color.White.WithAlpha(0.08f), Color.White.WithAlpha(0)));
        return ToTexture(painter.ToPicture());
    }

    private static Shape Ridge(Random random, int width, float ground, float height)
    {
        float[] seeds = [random.NextSingle() * 10, random.NextSingle() * 10, random.NextSingle() * 10];
        var shape = new Shape().MoveTo(0, Height);
        for (int x = 0; x <= width; x += 4)
        {
            // Counts from the left edge of the normal window, so x = left gives 0 for any width.
            float at = (x - (width - Screen) / 2) / 190f;
            // The three waves add up to at most 0.98. The absolute value makes sharp valleys
            // between round tops, and the power of 1.6 below presses low parts down further: 0.5
            // becomes about 0.33.
            float peaks = MathF.Abs(MathF.Sin(at + seeds[0])) * 0.6f + MathF.Abs(MathF.Sin(at * 2.3f + seeds[1])) * 0.28f + MathF.Abs(MathF.Sin(at * 6.1f + seeds[2])) * 0.1f;
            shape.LineTo(x, ground - MathF.Pow(peaks, 1.6f) * height + random.NextSingle() * 2.2f);
        }
        return shape.LineTo(width, Height).Close();
    }

    private static void Mist(Painter painter, Random random, int width, float y, float strength)
    {
        // The number of patches grows with the width, 5 for 1280 and 10 for 2560. Multiplying
        // first keeps the integer division from losing widths in between.
        for (int i = 0; i < 5 * width / Screen; i++)
        {
            var mist = new Color(0.95f, 0.92f, 0.84f, strength * 0.5f);
            painter.Draw(Shape.Ellipse(random.Next(width), y + random.Next(-20, 30), 260 + random.Next(200), 16 + random.Next(16)), new Brush { Color = mist, Softness = 44 });
        }
    }

    public static Texture2D ToTexture(Picture picture)
    {
        var texture = new Texture2D(picture.Width, picture.Height) { Wrap = TextureWrap.Clamp };
        // The rows of a Picture start at the top, which the texture has to be told.
        texture.SetPixels(picture.Pixels, fromTop: true);
        return texture;
    }
}
