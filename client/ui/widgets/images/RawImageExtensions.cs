using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>Shows and hides the texture of a raw image. Without a texture, a raw image draws a white box, so it is disabled then.</summary>
public static class RawImageExtensions
{
    public static void Show(this RawImage image, Texture texture) => (image.Enabled, image.Texture) = (true, texture);

    public static void Hide(this RawImage image) => (image.Texture, image.Enabled) = (null, false);
}
