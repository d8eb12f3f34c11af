using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Pictures;

/// <summary>A picture in memory. The pixels are stored in rows from top to bottom. The colours are not multiplied by their alpha.</summary>
public sealed class Picture
{
    /// <summary>The largest width and height. No graphics device could show larger pictures.</summary>
    public const int LargestSide = 16384;

    private const int MostPixelsToShrink = 4096 * 4096;

    public Picture(int width, int height)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(width);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(height);
        Width = width;
        Height = height;
        Pixels = new Color32[width * height];
    }

    public int Width { get; }
    public int Height { get; }
    public Color32[] Pixels { get; }

    public ref Color32 this[int x, int y] => ref Pixels[y * Width + x];

    /// <summary>Reads a PNG, JPEG or WebP file. Returns null when the data has another format or is damaged.</summary>
    /// <param name="largestSide">A larger picture is reduced to this size. If too much memory would be needed for that, the result is null.</param>
    public static Picture? Decode(ReadOnlySpan<byte> file, int largestSide = LargestSide)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || codec.Info.Width is <= 0 or > LargestSide || codec.Info.Height is <= 0 or > LargestSide)
            return null;

        int longest = Math.Max(codec.Info.Width, codec.Info.Height);
        if (longest <= largestSide)
            return Read(codec, codec.Info.Size);

        // Some file formats can be read at a reduced size.
        var size = codec.GetScaledDimensions((float)largestSide / longest);
        return (long)size.Width * size.Height <= MostPixelsToShrink ? Read(codec, size)?.Shrink(largestSide) : null;
    }

    private Picture Shrink(int largestSide)
    {
        float scale = (float)largestSide / Math.Max(Width, Height);
        if (scale >= 1)
            return this;
        var smaller = new Picture(Math.Max((int)(Width * scale), 1), Math.Max((int)(Height * scale), 1));
        using var image = ToImage();
        unsafe
        {
            fixed (Color32* pixels = smaller.Pixels)
            {
                using var target = new SKPixmap(Info(smaller.Width, smaller.Height), (nint)pixels);
                image.ScalePixels(target, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            }
        }
        return smaller;
    }

    private static Picture? Read(SKCodec codec, SKSizeI size)
    {
        var picture = new Picture(size.Width, size.Height);
        unsafe
        {
            fixed (Color32* pixels = picture.Pixels)
            {
                var result = codec.GetPixels(Info(picture.Width, picture.Height), (nint)pixels);
                return result == SKCodecResult.Success ? picture : null;
            }
        }
    }

    public byte[] EncodePng() => Encode(SKEncodedImageFormat.Png, 100);

    /// <param name="quality">From 1 to 100.</param>
    public byte[] EncodeJpeg(int quality) => Encode(SKEncodedImageFormat.Jpeg, quality);

    /// <summary>The average colour of an area, for tests.</summary>
    public Color Average(int x, int y, int width, int height)
    {
        var sum = Color.Clear;
        int count = 0;
        for (int row = Math.Max(y, 0); row < Math.Min(y + height, Height); row++)
        {
            for (int column = Math.Max(x, 0); column < Math.Min(x + width, Width); column++)
            {
                sum += this[column, row];
                count++;
            }
        }
        return count == 0 ? Color.Clear : sum * (1f / count);
    }

    internal static SKImageInfo Info(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);

    internal SKImage ToImage() => SKImage.FromPixelCopy(Info(Width, Height), MemoryMarshal.AsBytes(Pixels.AsSpan()));

    private byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        using var image = ToImage();
        using var data = image.Encode(format, quality);
        return data.ToArray();
    }
}
