using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Makes the transparent parts of a raw image ignore the pointer. It assumes that the image shows the whole texture.</summary>
public sealed class AlphaTextureClickMask : AlphaClickMask
{
    protected override bool HasPicture => GetComponent<RawImage>()?.Texture != null;

    protected override Texture2D? Pixels => GetComponent<RawImage>()?.Texture as Texture2D;
}
