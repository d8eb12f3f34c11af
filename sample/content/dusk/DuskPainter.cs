using Engine;
using Engine.Rendering;
using Sample.World;

namespace Sample.Content.Dusk;

/// <summary>Paints the distant landscape at dusk: the sky and rows of mountains. It is a single picture, because nobody can walk there.</summary>
internal static class DuskPainter
{
    private const int Width = 1600, Height = 990;

    /// <summary>The area that the picture shows, as slopes from the viewer: to both sides, and from the bottom to the top.</summary>
    public const float Side = 0.84f, Low = -0.36f, High = 0.68f;

    private static readonly Color s_haze = new(0.66f, 0.67f, 0.75f);

    public static Texture2D Backdrop()
    {
        Row[] rows =
        [
            new(Peaks(3, 0, 9), 0, -0.1f, 0.77f, 0.5f, 0.25f),
            new(Peaks(5, 0.36f, 6), -0.09f, -0.14f, 0.81f, 0.6f, 0.25f),
            new(Peaks(8, 0.78f, 4), -0.07f, -0.27f, 0.9f, 0.58f, 0.06f),
        ];
        return Paint("backdrop", Width, Height, (u, v) =>
        {
            float x = (u * 2 - 1) * Side, y = float.Lerp(Low, High, v);
            var color = Sky(u, Math.Clamp((y + 0.38f) / 1.12f, 0, 1));
            foreach (var row in rows)
            {
                float across = (x - row.Middle) / (row.HalfWidth * 2) + 0.5f, up = (y - row.Foot) / row.Height;
                if (up is > 0 and < 1)
                {
                    var peak = row.ColorAt(across, up);
                    color = Color.Lerp(color, peak, peak.A);
                }
                var mist = Bank(x, y, row.MistTop);
                color = Color.Lerp(color, mist, mist.A);
            }
            return color.WithAlpha(1);
        });
    }

    // The sun has just set on the right, and it is already dark on the left.
    private static Color Sky(float u, float v)
    {
        float low = 1 - v;
        var color = Run(low, new(0.17f, 0.21f, 0.35f), new(0.27f, 0.32f, 0.47f), new(0.45f, 0.45f, 0.58f), new(0.8f, 0.62f, 0.62f), new(0.95f, 0.77f, 0.64f), s_haze);
        float glow = MathF.Exp(-Square((u - 0.66f) * 2.3f) - Square((v - 0.34f) * 3.4f));
        color = Color.Lerp(color, new Color(1, 0.74f, 0.5f), glow * 0.75f);

        // Long clouds that are lit from below.
        float cloud = Noise.Layers(u * 5 + 3, v * 17 + Noise.Layers(u * 3, v * 3, 2) * 1.5f, 5);
        float below = Noise.Layers(u * 5 + 3, (v - 0.022f) * 17 + Noise.Layers(u * 3, v * 3, 2) * 1.5f, 5);
        float thick = Noise.Step(0.02f, 0.42f, cloud) * Noise.Step(0.26f, 0.42f, v) * Noise.Step(1, 0.6f, v);
        var lit = Color.Lerp(new Color(0.55f, 0.44f, 0.6f), new Color(1, 0.66f, 0.5f), Math.Clamp(0.4f + (cloud - below) * 6 + glow * 0.4f, 0, 1));
        return Color.Lerp(color, lit, thick * 0.6f);
    }

    /// <summary>Returns a row of mountains. Nearer mountains are darker and clearer, and their lower parts disappear in the mist.</summary>
    /// <param name="nearness">0 for mountains at the horizon, 1 for the nearest ones.</param>
    private static Func<float, float, Color> Peaks(int seed, float nearness, int count)
    {
        var peaks = Enumerable.Range(0, count).Select(i => Peak.Make(new Random(seed * 100 + i), (i + 0.5f) / count, count)).OrderBy(p => p.Height).ToArray();
        var shade = Color.Lerp(new Color(0.46f, 0.49f, 0.62f), new Color(0.16f, 0.2f, 0.28f), nearness);
        var light = Color.Lerp(new Color(0.72f, 0.66f, 0.72f), new Color(0.4f, 0.42f, 0.48f), nearness);
        return (u, v) =>
        {
            float bent = Noise.Layers(u * 26 + seed, v * 12, 3) * 0.04f;
            float fold = Noise.Layers(u * 15 + seed, v * 9, 3);
            float shown = 0, lit = 0;
            foreach (var peak in peaks)
            {
                float side = (u - peak.Middle) / peak.Radius, away = side + bent * 2.4f;
                float height = peak.At(away) + Noise.Layers(u * 90 + peak.Middle * 50, seed, 3) * 0.016f + Pines(u, seed, nearness, side);
                if (height <= v)
                    continue;
                shown = MathF.Max(shown, Math.Clamp((height - v) * Height * 0.5f, 0, 1));

                // The rock has ridges that run down and outwards. The side towards the setting sun is slightly brighter.
                float below = peak.Height - v;
                float across = side * (7 - below * 5) + fold * 0.5f + peak.Middle * 40, down = v * 15 + MathF.Abs(side) * 3;
                float slope = Noise.Layers(across - 0.15f, down + 0.1f, 5) - Noise.Layers(across + 0.15f, down - 0.1f, 5);
                lit = Math.Clamp(0.26f + side * 0.3f + slope * (0.25f + nearness * 0.2f), 0, 1);
            }
            var color = Color.Lerp(shade, light, lit);
            color = Color.Lerp(color, s_haze, Noise.Step(0.64f, 0.26f, v) * 0.75f);
            return color.WithAlpha(shown * Noise.Step(0.12f, 0.44f, v));
        };
    }

    /// <summary>The mist that is painted in front of a row of mountains and doesn't move. It is dense in the valley, thinner above, and ends in fine horizontal stripes.</summary>
    /// <param name="top">About where the mist ends at the top.</param>
    private static Color Bank(float x, float y, float top)
    {
        const float Depth = 0.2f;
        float swell = Noise.Layers(x * 3.2f + top * 90, y * 4, 3);
        float form = Wisps(x * 2.6f + top * 50 + swell * 0.5f, y * 17 + swell * 1.5f);
        float thick = Noise.Step(0, 1, (top - y) / Depth + swell * 0.5f + form * 0.95f);
        var color = Color.Lerp(new Color(0.45f, 0.5f, 0.65f), new Color(0.86f, 0.79f, 0.81f), Math.Clamp(0.4f + (y - top + Depth) * 1.2f + form * 1.1f, 0, 1));
        return color.WithAlpha(thick * 0.96f);
    }

    /// <summary>The texture of the banks of mist that drift in front of the painting (the shader Nature/Mist). It repeats in all directions and should be drawn much wider than high.</summary>
    public static Texture2D Mist() => Paint("mist", 256, 256, (u, v) =>
    {
        float swell = Noise.Layers(u * 3, v * 3, 2, 3);
        float thick = 0.5f + Wisps(u * 4 + swell * 0.4f, v * 4 + swell * 0.8f, 4) * 1.1f;
        return Color.White.WithAlpha(Math.Clamp(thick, 0, 1));
    }, TextureWrap.Repeat);

    // Combines two patterns, so that the regular grid of each isn't visible.
    private static float Wisps(float x, float y, int period = 0)
        => (Noise.Layers(x, y, 6, period) + Noise.Layers(x + 5.4f, y + 9.5f, 6, period)) * 0.7f;

    // Fir trees along the tops of the mountains.
    private static float Pines(float u, int seed, float nearness, float away)
    {
        if (nearness < 0.3f || MathF.Abs(away) > 0.62f)
            return 0;
        const float Spacing = 0.0085f;
        int tree = (int)MathF.Floor(u / Spacing);
        float chance = Noise.At(tree * 1.37f + seed, 0.5f);
        if (chance < -0.05f)
            return 0;
        float beside = MathF.Abs(u / Spacing - tree - 0.5f) * 2;
        float tiers = 1 - beside - MathF.Abs(MathF.Sin(beside * 14)) * 0.12f;
        return MathF.Max(tiers, 0) * (0.028f + chance * 0.03f) * nearness;
    }

    private static Texture2D Paint(string name, int width, int height, Func<float, float, Color> colorAt, TextureWrap wrap = TextureWrap.Clamp)
    {
        var texture = new Texture2D(width, height, name: name) { Wrap = wrap };
        var pixels = new Color32[width * height];
        Parallel.For(0, height, y =>
        {
            for (int x = 0; x < width; x++)
                pixels[y * width + x] = (Color32)colorAt((x + 0.5f) / width, (y + 0.5f) / height);
        });
        texture.SetPixels(pixels);
        return texture;
    }

    private static Color Run(float at, params ReadOnlySpan<Color> colors)
    {
        float place = Math.Clamp(at, 0, 0.9999f) * (colors.Length - 1);
        return Color.Lerp(colors[(int)place], colors[(int)place + 1], place - (int)place);
    }

    private static float Square(float x) => x * x;

    /// <summary>The position of a row of mountains in the picture, in the same slopes as above.</summary>
    private readonly record struct Row(Func<float, float, Color> ColorAt, float Middle, float Foot, float HalfWidth, float Height, float MistTop);

    /// <summary>A mountain like a pillar, with steep sides and a rounded, uneven top.</summary>
    private readonly record struct Peak(float Middle, float Radius, float Height, float Steep)
    {
        public static Peak Make(Random random, float middle, int count)
            => new(middle + (random.NextSingle() - 0.5f) * 0.7f / count, (0.42f + random.NextSingle() * 0.5f) / count, 0.4f + random.NextSingle() * 0.42f, 1.7f + random.NextSingle() * 0.9f);

        public float At(float away)
        {
            float part = MathF.Abs(away);
            return part >= 1.6f ? 0 : Height * MathF.Max(1 - MathF.Pow(part / 1.15f, Steep), 0) + 0.16f * (1 - part / 1.6f);
        }
    }
}
