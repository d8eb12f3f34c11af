/*
 * Finds the cooldown, charge, queue and badge widgets in InitTimers, which OnCreated calls, and
 * repaints them from OnUpdate. OnUpdate first closes a special effect whose time has passed, then
 * runs UpdateCoexistSkill and, if the caster has a cooldown module, UpdateTimers. The badge works
 * from a cached skill row that Refresh renews through FreshCoexistSkillInfo. Fills that can be
 * absent go through ShowFill, where a negative value means hidden.
 */
using Engine.UI;

namespace Client.UI;

/// <summary>
/// The parts that change from frame to frame: cooldown, remaining uses, the mark of a queued cast, and the badge of a second skill in the same slot.
/// </summary>
public partial class UISkillBarItem
{
    private CooldownDial? m_Cooldown;
    private UIFxController? m_UIParticleController;
    private Image? m_RestoreCDImage;
    private Image? m_DisappearImage;
    private Image? m_CD4Image;
    private SceneObject? m_NextIcon;
    private Label? m_LeftCountText;
    /// <summary>
    /// The count last written to the label, kept so that the text is rebuilt only when the number
    /// changes.
    /// </summary>
    private int leftUseCount;

    private UIFxController? m_SpecEffect;
    private bool m_ShowSpecEffect;
    /// <summary>
    /// Compared with Time.Now, whereas presses are timed with Time.UnscaledNow.
    /// </summary>
    private double m_SpecEffectEndTime;

    private CfgSkillSheet? m_CoexistSkillCfg;
    private SceneObject? m_CoexistObj;
    private Image? m_CoexistCdImg;
    private SceneObject? m_CoexistCanUseObj;

    /// <summary>Hides the cooldown and plays the effect for its end.</summary>
    public void HideCDShow()
    {
        m_UIParticleController?.Play(FightSettingConfigManager.GetInstance().cdEndEffect, restart: true, lasts: false);
        m_Cooldown?.Hide();
    }

    /// <summary>
    /// Reads the buffs of the user entity, not of getEntity(), which derived buttons can override.
    /// The row stays as it is until the next call, and Release also uses it to choose which skill
    /// to cast.
    /// </summary>
    public void FreshCoexistSkillInfo() => m_CoexistSkillCfg = m_SkillData != null && EntityManager.GetInstance().userEntity is { } user
        ? SkillRows.Of(user.buffModule.getCoexistSkill(m_SkillData.GetSlot()))
        : null;

    /// <summary>Shows a special effect on the button until a given game time.</summary>
    public void ShowSpecEffect(double endTime) => SetSpecEffect(isShown: true, endTime);

    public void CloseSpecEffect() => SetSpecEffect(isShown: false, 0);

    public bool IsShowSpecEffect() => m_ShowSpecEffect;

    private void SetSpecEffect(bool isShown, double endTime)
    {
        // Without the effect widget nothing is stored, so IsShowSpecEffect stays false.
        if (m_SpecEffect == null)
            return;
        m_ShowSpecEffect = isShown;
        m_SpecEffectEndTime = endTime;
        m_SpecEffect.Owner.SetActive(isShown);
    }

    private void InitTimers()
    {
        m_Cooldown = new CooldownDial(this.Part<Image>("Button/cd_image"), this.Part<Label>("Button/cd_time"));
        m_UIParticleController = this.Part<UIFxController>("Button/ui_effect");
        m_RestoreCDImage = this.Part<Image>("Button/cd2_image");
        m_DisappearImage = this.Part<Image>("Button/cd3_image");
        m_CD4Image = this.HiddenPart("Button/cd4_image")?.GetComponent<Image>();
        m_NextIcon = this.Part("Button/skill_mask/next");
        m_LeftCountText = this.Part<Label>("Button/left_count");
        m_SpecEffect = this.Part<UIFxController>("Button/spec_effect");
        m_CoexistObj = this.HiddenPart("Button/coexist");
        m_CoexistCanUseObj = this.Part("Button/coexist/can_use");
        m_CoexistCdImg = this.Part<Image>("Button/coexist/cd_image");
    }

    private void UpdateTimers(SkillSlot slot, CharacterEntity caster, SkillCDModule cooldowns)
    {
        m_LeftCountText?.Owner.SetActive(slot.left_use_count > 0);
        if (slot.left_use_count != leftUseCount)
        {
            leftUseCount = slot.left_use_count;
            m_LeftCountText?.Text = leftUseCount.ToString();
        }
        m_RestoreCDImage?.FillAmount = 1 - slot.GetRestorePercent();
        // A slot with an exist_time of 0 passes -1, which hides the image.
        ShowFill(m_DisappearImage, slot.exist_time > 0 ? slot.GetDisappearPercent() : -1);

        // ShowWait runs on each update. The end effect plays only if it returns false while the
        // dial still counts as running, so a button that was idle plays nothing.
        if (m_Cooldown != null && !m_Cooldown.ShowWait(slot, cooldowns) && m_Cooldown.IsRunning)
            HideCDShow();

        m_NextIcon?.SetActive(caster.useSkillModule is { } skills && skills.IsCacheShowUI() && skills.GetCacheSkillId() == slot.GetSkillID());
        if (m_CD4Image != null)
            ShowFill(m_CD4Image, GetCD4ImageProcess());
    }

    /// <summary>The badge of the second skill fills up while that cools down; the shade on the button does the opposite.</summary>
    private void UpdateCoexistSkill()
    {
        m_CoexistObj?.SetActive(m_CoexistSkillCfg != null);
        // The badge is switched before this return, so losing the second skill still hides it.
        if (m_CoexistSkillCfg is not { self_cdid: var cdId } || EntityManager.GetInstance().userEntity?.skillCDModule is not { } cooldowns)
            return;
        m_CoexistCanUseObj?.SetActive(!cooldowns.IsInCDStatus(cdId));
        // The clamp keeps the image visible: a part left of 1.1 would give -0.1, which ShowFill
        // takes as hidden. A part left of 0.25 gives a fill of 0.75.
        ShowFill(m_CoexistCdImg, MathF.Max(1 - CooldownDial.PartLeft(cooldowns, cdId), 0));
    }

    /// <summary>
    /// A fill of 0 keeps the image active but empty, 1.3 is drawn as 1, and -1 hides it and leaves
    /// its old amount.
    /// </summary>
    private static void ShowFill(Image? image, float fill)
    {
        image?.Owner.SetActive(fill >= 0);
        if (fill >= 0)
            image?.FillAmount = MathF.Min(fill, 1);
    }
}
