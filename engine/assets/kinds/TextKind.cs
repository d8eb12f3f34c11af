/*
 * Stores the bytes of a text asset as one array, without decoding them in either direction.
 */
namespace Engine.Assets;

internal sealed class TextKind : AssetKind<TextAsset>
{
    public override string Name => "text";

    protected override void Write(TextAsset asset, AssetWriter to) => to.WriteArray<byte>(asset.Bytes);

    protected override TextAsset Read(AssetReader from) => new("", from.ReadArray<byte>());
}
