using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>Adapts the image's size to the proportions of each new sprite.</summary>
public sealed class SpriteSizeAdapter : Component
{
    /// <summary>When true, the height stays and the width is adapted; otherwise the width stays.</summary>
    [Authored] public bool baseHeight;

    private Image? m_Image;
    private string m_SpriteName = "";

    public void SetRectSize()
    {
        m_Image ??= GetComponent<Image>();
        if (m_Image.OrNull()?.Sprite is not { Rect: { Width: > 0, Height: > 0 } } sprite || sprite.Name == m_SpriteName)
            return;
        var size = m_Image!.RectTransform.Rect.Size;
        if (size.X == 0 || size.Y == 0)
            return;

        float ratio = sprite.Rect.Height / sprite.Rect.Width;
        m_Image.RectTransform.SizeDelta = baseHeight ? new Vector2(size.Y / ratio, size.Y) : new Vector2(size.X, size.X * ratio);
        m_SpriteName = sprite.Name;
    }

    protected override void OnUpdate() => SetRectSize();
}
