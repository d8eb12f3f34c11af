using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>Mirrors an image. Works only on simple images, not on sliced or filled ones.</summary>
public sealed class ImageMirror : MirrorEffect
{
    protected override bool CanMirror => Graphic is Image { Type: ImageType.Simple };

    protected override Vector2? PictureSize => Graphic is Image { ShownSprite: { } sprite } image ? sprite.Rect.Size / image.PixelsPerUnit : null;
}
