using Engine.UI;

namespace Client.UI;

/// <summary>Sets the image on its object by the name of a sprite, which may be a loop of frames.</summary>
public sealed class YuloSprite : Component
{
    [Authored] private SpriteAsset? m_SpriteAtlas;
    [Authored] private string m_DynamicSpriteName = "";

    /// <summary>Frames a second.</summary>
    [Authored] private float m_AnimationSpeed = 5;

    private Image? m_Image;
    private float tempAnimationTime;
    private int m_DynamicSpriteIndex;

    /// <summary>Null for a still sprite.</summary>
    private List<Sprite?>? m_DynamicSpriteList;

    public Image? image => m_Image.IsAlive() ? m_Image : m_Image = GetComponent<Image>();

    public SpriteAsset? spriteAtlas { get => m_SpriteAtlas.OrNull(); set => m_SpriteAtlas = value; }

    /// <summary>An unknown or empty name leaves the image without a sprite.</summary>
    public void SetSprite(string? spriteName)
    {
        if (image is not { } shown || spriteAtlas is not { } atlas)
            return;
        string? present = m_DynamicSpriteList != null ? m_DynamicSpriteName : shown.Sprite?.Name;

        // Before its first showing the template's loop still waits, and must not take the place of what is set now.
        if (m_DynamicSpriteList == null)
            m_DynamicSpriteName = "";
        if (!string.IsNullOrEmpty(spriteName) && spriteName == present)
            return;

        if (atlas.GetDynamicSpriteInfo(spriteName) is { m_SpriteList.Count: > 0 } loop)
        {
            m_DynamicSpriteName = spriteName!;
            m_AnimationSpeed = loop.m_AnimationSpeed > 0 ? loop.m_AnimationSpeed : atlas.m_AnimationSpeed;
            Animate(loop);
            return;
        }
        (m_DynamicSpriteList, m_DynamicSpriteName) = (null, "");
        shown.Sprite = atlas.GetSprite(spriteName);
    }

    public void SetGray(bool state) => GrayLook.Set(image, state);

    protected override void OnCreated()
    {
        if (spriteAtlas?.GetDynamicSpriteInfo(m_DynamicSpriteName) is { m_SpriteList.Count: > 0 } loop)
            Animate(loop);
    }

    protected override void OnUpdate()
    {
        if (m_DynamicSpriteList is not { Count: > 0 } frames)
            return;
        tempAnimationTime += Time.Delta * m_AnimationSpeed;
        if (tempAnimationTime < 1)
            return;
        tempAnimationTime = 0;
        m_DynamicSpriteIndex = (m_DynamicSpriteIndex + 1) % frames.Count;
        image?.Sprite = frames[m_DynamicSpriteIndex];
    }

    private void Animate(DynamicSpriteInfo loop)
    {
        (m_DynamicSpriteList, m_DynamicSpriteIndex, tempAnimationTime) = (loop.m_SpriteList, 0, 0);
        image?.Sprite = loop.m_SpriteList[0];
    }
}
