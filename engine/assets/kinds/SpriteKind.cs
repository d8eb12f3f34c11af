/*
 * Stores a sprite as a reference to its texture plus its own measures, so the pixels aren't part
 * of the sprite's data.
 */
using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Engine.Assets;

internal sealed class SpriteKind : AssetKind<Sprite>
{
    public override string Name => "sprite";

    protected override bool NeedsMainThread => true;

    protected override void Write(Sprite asset, AssetWriter to)
    {
        to.WriteReference(asset.Texture);
        to.WriteRaw<Rect>([asset.Rect]);
        to.WriteRaw<Vector4>([asset.Border, asset.Padding]);
        to.WriteRaw<Vector2>([asset.Pivot]);
        to.Write(asset.PixelsPerUnit);
    }

    protected override Sprite Read(AssetReader from)
    {
        var texture = from.ReadReference<Texture2D>();
        // The constructor arguments are evaluated first, then the initializers from top to bottom.
        // Their order is therefore the order of the stored data, and moving a line would swap
        // values such as border and padding.
        return new Sprite(texture, from.Read<Rect>())
        {
            Border = from.Read<Vector4>(),
            Padding = from.Read<Vector4>(),
            Pivot = from.Read<Vector2>(),
            PixelsPerUnit = from.ReadFloat(),
        };
    }
}
