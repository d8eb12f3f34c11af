using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>A raw image without a texture would be a white box, so the two are switched together.</summary>
public static class RawImageExtensions
{
    public static void Show(this RawImage image, Texture texture) => (image.Enabled, image.Texture) = (true, texture);

    public static void Hide(this RawImage image) => (image.Texture, image.Enabled) = (null, false);
}
