/*
 * Paints a square, opaque texture by adding up four layers of noise and mixing two colours by the
 * sum. Grain goes through the pixels, Noise blends the random values at the four corners of a
 * cell, and Chance hashes a corner's position and the seed. No state is kept, so the same
 * arguments give the same picture.
 */
using System.Numerics;
using Engine;
using Engine.Rendering;

namespace Sample.Content.Nature;

/// <summary>Surfaces that repeat without a seam, made of soft noise.</summary>
internal static class NaturePictures
{
    private const int Size = 256;

    /// <param name="stretch">Above 1 the grain runs upwards, as in bark.</param>
    public static Texture2D Grain(string name, Color dark, Color light, int grains, float stretch, int seed)
    {
        var texture = new Texture2D(Size, Size, levels: true, name: name) { Filter = TextureFilter.Trilinear };
        for (int y = 0; y < Size; y++)
        {
            for (int x = 0; x < Size; x++)
            {
                float value = 0, weight = 0.5f;
                // The weights 0.5 to 0.0625 add up to 0.9375, so the mix stays just short of the
                // light colour. The top meets the bottom if grains / stretch is a whole number: 8
                // / 4 gives 2 cells upwards.
                for (int cells = grains; cells <= grains * 8; cells *= 2, weight /= 2)
                    value += weight * Noise(x * cells / (float)Size, y * cells / stretch / Size, cells, Math.Max(1, (int)(cells / stretch)), seed);
                texture.SetPixel(x, y, ToBytes(Color.Lerp(dark, light, value)));
            }
        }
        return texture;
    }

    private static Color32 ToBytes(Color color) => new((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), 255);

    private static float Noise(float x, float y, int cellsX, int cellsY, int seed)
    {
        int left = (int)x, low = (int)y;
        Vector2 part = new(x - left, y - low);
        // Eases the position within the cell, so that the slope is zero at cell borders and no
        // creases show.
        part = part * part * (new Vector2(3) - 2 * part);
        // The remainder makes the last cell share its far corners with the first one, which closes
        // the seam.
        float Corner(int dx, int dy) => Chance((left + dx) % cellsX, (low + dy) % cellsY, seed);
        float below = Corner(0, 0) + (Corner(1, 0) - Corner(0, 0)) * part.X;
        float above = Corner(0, 1) + (Corner(1, 1) - Corner(0, 1)) * part.X;
        return below + (above - below) * part.Y;
    }

    private static float Chance(int x, int y, int seed)
    {
        // The products may overflow. The hash relies on them wrapping around, so this must not run
        // in a checked context.
        uint hash = (uint)(x * 374761393 + y * 668265263 + seed * 1442695041);
        hash = (hash ^ hash >> 13) * 1274126177;
        return ((hash ^ hash >> 16) & 0xffff) / 65535f;
    }
}
