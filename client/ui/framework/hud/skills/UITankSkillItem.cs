namespace Client.UI;

/// <summary>The skill button that enters the tank. Its icon fills up with the player's action points.</summary>
public sealed class UITankSkillItem : UISkillBarItem
{
    private UIRenderTextureAtlasIcon? m_ProgressIcon;
    private YuloSlider? m_ProgressSlider;

    public override void SetIcon(string? iconName)
    {
        base.SetIcon(iconName);
        if (m_ProgressIcon != null && m_ProgressIcon.CurrentIconName != iconName)
            m_ProgressIcon.SetIcon(iconName);
    }

    /// <summary>Sets the progress, which is hidden below 0.</summary>
    public void SetValidProgress(float progress)
    {
        m_ProgressSlider?.Owner.SetActive(progress >= 0);
        if (progress >= 0)
            m_ProgressSlider?.Value = progress;
    }

    protected override void InitComponent()
    {
        m_ProgressIcon = this.Part<UIRenderTextureAtlasIcon>("Button/skill_mask/progress/FillArea/Fill/icon");
        m_ProgressSlider = this.Part<YuloSlider>("Button/skill_mask/progress");
    }
}
