/*
 * Turns a text into a finished texture: Write copies the glyphs as coverage from 0 to 1 into a
 * flat array, a lambda works out the colour of a pixel from it, and Compose runs that lambda over
 * the whole picture. Title also blurs the array to get its shadow. The array is stored row by row,
 * so Write, Blur and the lambda must be given the same width.
 */
using Engine;
using Engine.Pictures;
using Engine.Rendering;
using Sample.Theme;
using Sample.World;

namespace Sample.Content.Dusk;

/// <summary>Draws large Chinese characters into textures: the name of the game and the sign on the gate.</summary>
internal static class Lettering
{
    /// <summary>
    /// The path is absolute, so the machine that draws the text needs the font at this place. Write
    /// throws when it can't be read.
    /// </summary>
    private const string FontFile = "/usr/share/fonts/opentype/noto/NotoSerifCJK-Bold.ttc";

    /// <summary>Light characters as if painted with a brush. A soft shadow makes them readable on any background.</summary>
    public static Texture2D Title(string text)
    {
        const int Size = 210, Step = 216, Edge = 40;
        int width = Step * text.Length + Edge * 2, height = Size + Edge * 2 + 20;
        // Coverage is kept apart from colour, so that the same shapes can serve for the characters
        // and for their shadow.
        var ink = new float[width * height];
        Write(ink, width, text, Size, Edge, Step, Edge);
        // One pass of Blur gives a flat average with visible corners; the second one rounds the
        // falloff.
        var shadow = Blur(Blur(ink, width, 9), width, 9);
        return Compose("title", width, height, (x, y) =>
        {
            // The noise is stretched along x (46 against 5), which gives horizontal streaks like
            // those of a dry brush. They take away up to 55% of the ink.
            float dry = Noise.Layers(x / 46f, y / 5f, 4) + Noise.Layers(x / 9f, y / 9f, 2) * 0.4f;
            float shown = ink[y * width + x] * (1 - 0.55f * Noise.Step(0.4f, 0.7f, dry));
            float part = (y - Edge) / (float)Size;
            var color = Color.Lerp(new Color(1, 0.985f, 0.94f), new Color(0.96f, 0.82f, 0.56f), Math.Clamp(part * 1.2f - 0.2f, 0, 1));
            // Reading four rows higher moves the shadow four rows down. Max keeps the first rows
            // inside the array.
            float dark = Math.Clamp(shadow[Math.Max(y - 4, 0) * width + x] * 1.5f, 0, 0.75f);
            float alpha = shown + dark * (1 - shown);
            // Puts the ink over the shadow: with shown 0.5 and dark 0.5, alpha is 0.75 and the ink
            // has two thirds of the colour. The test avoids dividing by zero where both are empty.
            return (Color.Lerp(new Color(0.07f, 0.09f, 0.16f), color, alpha <= 0 ? 0 : shown / alpha)).WithAlpha(alpha);
        });
    }

    /// <summary>Golden characters on a dark sign with a frame.</summary>
    public static Texture2D Plaque(string text)
    {
        const int Size = 110, Edge = 34;
        int width = Size * text.Length + Edge * 2, height = Size + Edge * 2;
        var ink = new float[width * height];
        Write(ink, width, text, Size, Edge, Size, Edge - 6);
        return Compose("plaque", width, height, (x, y) =>
        {
            // The distance to the nearest edge. Distances 0 to 8 form the broad frame, 14 and 15 a
            // thin line inside it.
            int inwards = Math.Min(Math.Min(x, width - 1 - x), Math.Min(y, height - 1 - y));
            var gold = Color.Lerp(ThemeColors.GoldLight, ThemeColors.Gold, y / (float)height);
            var ground = Color.Lerp(new Color(0.07f, 0.13f, 0.22f), new Color(0.1f, 0.19f, 0.3f), Noise.Layers(x / 60f, y / 4f, 3) + 0.5f);
            return inwards is < 9 or (> 13 and < 16) ? gold : Color.Lerp(ground, gold, ink[y * width + x]).WithAlpha(1);
        });
    }

    private static void Write(float[] into, int stride, string text, int size, int left, int step, int top)
    {
        // Number 2 in this file is the font with the Chinese forms of the characters.
        using var font = FontFace.Read(FontFile, 2) ?? throw new FileNotFoundException("The font for the titles is missing", FontFile);
        // Goes through UTF-16 units, so a character that needs a surrogate pair can't be used
        // here.
        for (int i = 0; i < text.Length; i++)
        {
            byte[] glyph = font.Draw([new PlacedGlyph(font.FindGlyph(text[i]))], size, false, false, 0, out int width, out int height, out _, out _);
            // Centres the glyph in its cell: one that is 200 wide in a step of 216 starts 8 pixels
            // into it. A glyph larger than its cell reaches into the margin, which must have room
            // for it because nothing is clipped.
            int x = left + i * step + (step - width) / 2, y = top + (size - height) / 2;
            for (int row = 0; row < height; row++)
                for (int column = 0; column < width; column++)
                    into[(y + row) * stride + x + column] = glyph[row * width + column] / 255f;
        }
    }

    /// <summary>
    /// Averages along the rows and then along the columns, which equals a square window but costs
    /// the same for any reach.
    /// </summary>
    private static float[] Blur(float[] from, int width, int reach)
    {
        int height = from.Length / width;
        return Pass(Pass(from, 1, width, height, width), width, height, width, 1);

        float[] Pass(float[] line, int step, int length, int lines, int nextLine)
        {
            var to = new float[line.Length];
            for (int l = 0; l < lines; l++)
            {
                float sum = 0;
                // Slides a window over the line, adding the value that enters and subtracting the
                // one that leaves. Starting at -reach fills it before the first result. With a
                // reach of 9, i = 10 adds value 19, drops value 0 and so covers 1 to 19.
                for (int i = -reach; i < length; i++)
                {
                    if (i + reach < length)
                        sum += line[l * nextLine + (i + reach) * step];
                    if (i - reach > 0)
                        sum -= line[l * nextLine + (i - reach - 1) * step];
                    // The divisor stays the same at the ends, so whatever lies outside counts as
                    // empty.
                    if (i >= 0)
                        to[l * nextLine + i * step] = sum / (reach * 2 + 1);
                }
            }
            return to;
        }
    }

    private static Texture2D Compose(string name, int width, int height, Func<int, int, Color> colorAt)
    {
        var picture = new Picture(width, height);
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                picture[x, y] = (Color32)colorAt(x, y);
        return new Texture2D(picture, levels: true, name: name) { Wrap = TextureWrap.Clamp, Filter = TextureFilter.Trilinear };
    }
}
