using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Makes the transparent parts of an image ignore the pointer. Its sprite may be part of an atlas.</summary>
public sealed class AlphaImageClickMask : AlphaClickMask
{
    protected override bool HasPicture => Picture != null;

    protected override Texture2D? Pixels => Picture?.Texture.OrNull();

    private Sprite? Picture => GetComponent<Image>()?.Sprite;

    protected override Vector2 ToTexture(Vector2 place) => (Picture!.Rect.Min + place * Picture.Rect.Size) / Pixels!.Size;
}
