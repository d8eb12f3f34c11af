using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>A click mask for a raw image. It takes the whole texture to be shown.</summary>
public sealed class AlphaTextureClickMask : AlphaClickMask
{
    protected override bool HasPicture => GetComponent<RawImage>()?.Texture != null;

    protected override Texture2D? Pixels => GetComponent<RawImage>()?.Texture as Texture2D;
}
