using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>Mirrors a simple image.</summary>
public sealed class ImageMirror : MirrorEffect
{
    protected override bool CanMirror => Graphic is Image { Type: ImageType.Simple };

    protected override Vector2? PictureSize => Graphic is Image { ShownSprite: { } sprite } image ? sprite.Rect.Size / image.PixelsPerUnit : null;
}
