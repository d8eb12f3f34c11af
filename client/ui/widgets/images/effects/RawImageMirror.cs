/*
 * Applies the mirroring to raw images, counting only the part of the texture that UvRect shows as
 * the picture.
 */
using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>Mirrors a raw image.</summary>
public sealed class RawImageMirror : MirrorEffect
{
    protected override bool CanMirror => Graphic is RawImage;

    protected override Vector2? PictureSize => Graphic is RawImage { Texture: { } texture } image ? Vector2.Round(texture.Size * image.UvRect.Size) : null;
}
