/*
 * Stores a texture as a short header followed by its raw pixel bytes, which take up the rest of
 * the data. Read checks the header against the number of bytes left before it creates the texture.
 * ReadSide also checks the sides of render textures.
 */
using Engine.Rendering;

namespace Engine.Assets;

internal sealed class TextureKind : AssetKind<Texture2D>
{
    private const int LargestSide = 16384;

    public override string Name => "texture";

    protected override void Write(Texture2D asset, AssetWriter to)
    {
        to.Write(asset.Width);
        to.Write(asset.Height);
        to.Write((byte)asset.Format);
        to.Write(asset.HasLevels);
        WriteSampling(asset, to);
        to.WriteRaw<byte>(asset.Bytes);
    }

    protected override Texture2D Read(AssetReader from)
    {
        int width = ReadSide(from), height = ReadSide(from);
        var format = (TextureFormat)from.ReadByte();
        bool levels = from.ReadBool();
        var (filter, wrap) = ReadSampling(from);
        // Can't overflow, because ReadSide limits both sides: 16384 * 16384 * 4 is 1,073,741,824,
        // which fits an int. A 256 by 256 Rgba32 texture needs 262,144 bytes.
        int bytes = width * height * (format == TextureFormat.Rgba32 ? 4 : 1);
        if (bytes != from.BytesLeft)
            throw new BrokenDataException($"{width} times {height} pixels don't fit {from.BytesLeft} bytes");

        return new Texture2D(width, height, from.ReadMemory(bytes), levels, format) { Filter = filter, Wrap = wrap };
    }

    internal static int ReadSide(AssetReader from)
    {
        int side = from.ReadInt();
        return side is > 0 and <= LargestSide ? side : throw new BrokenDataException($"a texture can't be {side} pixels wide or high");
    }

    internal static void WriteSampling(Texture texture, AssetWriter to)
    {
        to.Write((byte)texture.Filter);
        to.Write((byte)texture.Wrap);
    }

    internal static (TextureFilter, TextureWrap) ReadSampling(AssetReader from) => ((TextureFilter)from.ReadByte(), (TextureWrap)from.ReadByte());
}
