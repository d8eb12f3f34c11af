using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>A click mask for an image, whose sprite may be a part of an atlas.</summary>
public sealed class AlphaImageClickMask : AlphaClickMask
{
    protected override bool HasPicture => Picture != null;

    protected override Texture2D? Pixels => Picture?.Texture.OrNull();

    private Sprite? Picture => GetComponent<Image>()?.Sprite;

    protected override Vector2 ToTexture(Vector2 place) => (Picture!.Rect.Min + place * Picture.Rect.Size) / Pixels!.Size;
}
