using Engine.UI;

namespace Client.UI;

/// <summary>Shows a sprite by name in the image on its object. The name may also stand for an animation of several sprites.</summary>
public sealed class YuloSprite : Component
{
    [Authored] private SpriteAsset? m_SpriteAtlas;
    [Authored] private string m_DynamicSpriteName = "";

    /// <summary>Animation frames per second.</summary>
    [Authored] private float m_AnimationSpeed = 5;

    private Image? m_Image;
    private float tempAnimationTime;
    private int m_DynamicSpriteIndex;

    /// <summary>The sprites of the animation; null when a single sprite is shown.</summary>
    private List<Sprite?>? m_DynamicSpriteList;

    public Image? image => m_Image.IsAlive() ? m_Image : m_Image = GetComponent<Image>();

    public SpriteAsset? spriteAtlas { get => m_SpriteAtlas.OrNull(); set => m_SpriteAtlas = value; }

    /// <summary>With an unknown or empty name the image has no sprite.</summary>
    public void SetSprite(string? spriteName)
    {
        if (image is not { } shown || spriteAtlas is not { } atlas)
            return;
        string? present = m_DynamicSpriteList != null ? m_DynamicSpriteName : shown.Sprite?.Name;

        // If this component was never enabled, the template's animation has not started. Its name is removed, so that it won't replace the sprite
        // that is set now.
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
