/*
 * Stores a cubemap as its side length, its sampling settings and the raw pixels of six faces,
 * which carry no lengths of their own.
 */
using Engine.Rendering;

namespace Engine.Assets;

internal sealed class CubemapKind : AssetKind<Cubemap>
{
    public override string Name => "cubemap";

    protected override void Write(Cubemap asset, AssetWriter to)
    {
        to.Write(asset.Width);
        TextureKind.WriteSampling(asset, to);
        for (int face = 0; face < 6; face++)
            to.WriteRaw<Color32>(asset.Face(face));
    }

    protected override Cubemap Read(AssetReader from)
    {
        int size = TextureKind.ReadSide(from);
        var (filter, wrap) = TextureKind.ReadSampling(from);
        // The faces must fill the rest of the data: a side of 256 needs 1,572,864 bytes. Checked
        // before the cubemap is created, so a damaged size allocates nothing.
        if ((long)size * size * 6 * 4 != from.BytesLeft)
            throw new BrokenDataException($"six pictures of {size} pixels don't fit {from.BytesLeft} bytes");

        var cubemap = new Cubemap(size) { Filter = filter, Wrap = wrap };
        for (int face = 0; face < 6; face++)
            from.ReadRaw(cubemap.Face(face));
        return cubemap;
    }
}
