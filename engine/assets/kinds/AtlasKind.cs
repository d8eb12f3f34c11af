/*
 * Stores a sprite atlas as a count followed by references to its sprites, and builds a new atlas
 * from them on reading.
 */
using Engine.UI;

namespace Engine.Assets;

internal sealed class AtlasKind : AssetKind<SpriteAtlas>
{
    public override string Name => "atlas";

    protected override bool NeedsMainThread => true;

    internal override EngineObject Copy(EngineObject original) => ((SpriteAtlas)original).Copy();

    protected override void Write(SpriteAtlas asset, AssetWriter to)
    {
        to.Write(asset.Sprites.Count);
        foreach (var sprite in asset.Sprites)
            to.WriteReference(sprite);
    }

    protected override SpriteAtlas Read(AssetReader from)
    {
        var sprites = new List<Sprite>();
        // The reference is consumed even if it yields no sprite. Such a sprite is left out, so the
        // atlas can hold fewer than were written.
        for (int left = from.ReadCount(); left > 0; left--)
            if (from.ReadReference<Sprite>() is { } sprite)
                sprites.Add(sprite);
        return new SpriteAtlas(sprites);
    }
}
