namespace Engine.Rendering;

/// <summary>Calculates the mipmaps (smaller versions) of a texture.</summary>
internal static class TextureLevels
{
    /// <summary>Returns every level smaller than the full picture, down to a single pixel.</summary>
    public static IEnumerable<(byte[] Bytes, int Width, int Height)> Below(ReadOnlyMemory<byte> bytes, int width, int height)
    {
        while (width > 1 || height > 1)
        {
            var level = Halve(bytes.Span, width, height);
            (bytes, width, height) = level;
            yield return level;
        }
    }

    private static (byte[], int, int) Halve(ReadOnlySpan<byte> from, int width, int height)
    {
        int pixel = from.Length / (width * height), row = width * pixel;
        int halfWidth = Math.Max(width / 2, 1), halfHeight = Math.Max(height / 2, 1);
        int right = width > 1 ? pixel : 0, up = height > 1 ? row : 0;
        byte[] to = new byte[halfWidth * halfHeight * pixel];
        for (int y = 0, next = 0; y < halfHeight; y++)
            for (int x = 0; x < halfWidth; x++)
            {
                int first = FirstOfPair(y, height) * row + FirstOfPair(x, width) * pixel;
                for (int at = first; at < first + pixel; at++)
                    to[next++] = (byte)((from[at] + from[at + right] + from[at + up] + from[at + up + right] + 2) / 4);
            }
        return (to, halfWidth, halfHeight);
    }

    // With an odd number of pixels, the middle one is skipped. Otherwise the picture would shift towards one edge from level to level.
    private static int FirstOfPair(int half, int side) => 2 * half + (side > 3 && half >= side / 4 ? side % 2 : 0);
}
