using Engine.Rendering;

namespace Engine.Assets;

/// <summary>Only size and format of a render texture are stored, because its content is drawn while the game runs.</summary>
internal sealed class RenderTextureKind : AssetKind<RenderTexture>
{
    public override string Name => "rendertexture";

    protected override void Write(RenderTexture asset, AssetWriter to)
    {
        to.Write(asset.Width);
        to.Write(asset.Height);
        to.Write(asset.HasDepth);
        to.Write((byte)asset.Format);
        to.Write(asset.Samples);
    }

    protected override RenderTexture Read(AssetReader from)
        => new(TextureKind.ReadSide(from), TextureKind.ReadSide(from), from.ReadBool() ? 24 : 0, (RenderFormat)from.ReadByte(), from.ReadInt());
}
