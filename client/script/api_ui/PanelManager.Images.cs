/*
 * Changes the look of pictures in a panel, with each call finding its element anew through a
 * WidgetAddress. Plain images, icons and named sprites are reached through separate properties of
 * the address, so a call has an effect only on an element of the matching kind. Nothing is stored
 * here between calls.
 */
using Engine.UI;

namespace Client.Script;

/// <summary>Images, icons and named sprites. Colour channels that are whole numbers go from 0 to 255.</summary>
public partial class PanelManager
{
    public static void SetImageGray(WidgetAddress image, bool state) => PanelCoreManager.SetImageGray(image.Image, state);

    /// <summary>
    /// An unknown or null type gives a simple image. The names are case-sensitive.
    /// </summary>
    public static void SetImageType(WidgetAddress image, string? type) => image.Image?.Type = type switch
    {
        "sliced" => ImageType.Sliced,
        "tiled" => ImageType.Tiled,
        "filled" => ImageType.Filled,
        _ => ImageType.Simple,
    };

    public static void SetImageColor(WidgetAddress image, int r, int g, int b, int a) => image.Image?.Color = ColorOfChannels(r, g, b, a);

    public static void SetImageFillAmount(WidgetAddress image, float fillAmount) => image.Image?.FillAmount = fillAmount;

    public static void SetImageIcon(WidgetAddress widget, string? icon)
    {
        // An empty or null name keeps the present icon; ClearImageIcon is the way to remove it.
        if (!string.IsNullOrEmpty(icon))
            widget.Icon?.SetIcon(icon);
    }

    public static void SetImageIconColor(WidgetAddress widget, int r, int g, int b, int a) => widget.Icon?.SetColor(r / 255f, g / 255f, b / 255f, a / 255f);

    public static void SetAtlasGroup(WidgetAddress widget, string? atlasGroup)
    {
        if (!string.IsNullOrEmpty(atlasGroup))
            widget.Icon?.atlasGroup = atlasGroup;
    }

    public static void ClearImageIcon(WidgetAddress widget) => widget.Icon?.ClearIcon();

    public static void SetSprite(WidgetAddress sprite, string? spriteName)
    {
        if (!string.IsNullOrEmpty(spriteName))
            sprite.Sprite?.SetSprite(spriteName);
    }

    public static void SetSpriteGray(WidgetAddress sprite, bool state) => sprite.Sprite?.SetGray(state);

    public static void SetSpriteNativeSize(WidgetAddress sprite) => sprite.Sprite?.image?.SetNativeSize();

    /// <summary>
    /// Nothing is clamped here: 255 becomes 1 and 51 becomes 0.2, but 510 would become 2. Without
    /// an alpha argument the colour is opaque.
    /// </summary>
    private static Color ColorOfChannels(int r, int g, int b, int a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);
}
