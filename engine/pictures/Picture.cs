using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Pictures;

/// <summary>Pixels in memory, row by row from the top, with plain (not premultiplied) alpha.</summary>
public sealed class Picture
{
    /// <summary>Larger pictures than this, on either side, are refused: no device could show them.</summary>
    public const int LargestSide = 16384;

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

    /// <summary>Reads a PNG, JPEG or WebP file. Null when the bytes are none of these or broken.</summary>
    public static Picture? Decode(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || codec.Info.Width is <= 0 or > LargestSide || codec.Info.Height is <= 0 or > LargestSide)
            return null;

        var picture = new Picture(codec.Info.Width, codec.Info.Height);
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

    /// <param name="quality">1 to 100.</param>
    public byte[] EncodeJpeg(int quality) => Encode(SKEncodedImageFormat.Jpeg, quality);

    /// <summary>The average colour of a part, for checks of what a picture shows.</summary>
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
