using Engine.UI;
using PBProto;

namespace Client.UI;

/// <summary>
/// One skill button. It shows the skill of its slot and turns touches into casts. Whether a skill can be cast is decided by the caster's skill
/// module. Owned by the skill bar, the mecha item or a pet's slot.
/// </summary>
public partial class UISkillBarItem : Component
{
    public delegate void OnClick();

    private SkillSlot? m_SkillData;
    private UIRenderTextureAtlasIcon? m_Icon;
    private RawImageController? m_RawImageIcon;
    private SceneObject? m_ForbidIcon;
    private SceneObject? m_ForbidIcon2;
    private Image? m_LockImage;
    private Label? m_LockLevel;
    private SceneObject? m_UINameObject;
    private Label? m_UIText;
    private YuloSprite? m_UITextBg;
    private UIFxController? m_FxController;
    private SceneObject? m_SuggestFx;
    private UISkillEnergy? m_Energy;
    private SceneObject? m_EnergyMask;
    private OnClick? m_ClickCallback;

    /// <summary>True when a refresh has found a slot and an entity.</summary>
    private bool m_IsActive;

    /// <summary>The object that is pressed.</summary>
    public SceneObject? skillBtnObj { get; private set; }

    /// <summary>Whether buffs forbid a skill. Petrification doesn't count, because the player sees it anyway.</summary>
    public static bool IsForbidden(CfgSkillSheet? skill, CharacterEntity caster)
    {
        const int Petrified = 1 << (int)EBuffEffectType.EBuffEffect_Shihua;
        return skill != null && !caster.buffModule.IsCanUseSkill(skill.mustbe_mask, skill.canntbe_mask & ~Petrified, reminder: false);
    }

    public void SetSkillData(SkillSlot? skillData) => m_SkillData = skillData;

    /// <summary>Sets the slot and shows it.</summary>
    public void Bind(SkillSlot? skillData)
    {
        SetSkillData(skillData);
        Refresh();
    }

    /// <summary>Shows everything that doesn't change from frame to frame. A button without a slot is hidden.</summary>
    public void Refresh()
    {
        Owner.SetActive(m_SkillData != null);
        if (m_SkillData is not { } slot)
            return;
        FreshCoexistSkillInfo();
        if (getEntity() is not { } caster)
            return;

        skillBtnObj?.SetActive(slot.IsShowSkillIcon());
        if (!slot.IsShowSkillIcon())
            PutAway();
        m_IsActive = true;
        RefreshIconAndLabel(slot);
        m_LockImage?.Owner.SetActive(false);
        m_LockLevel?.Owner.SetActive(false);
        m_LockLevel?.Text = "";
        if (!slot.IsCD())
            m_Cooldown?.Blank();
        RefreshEnergy(slot.GetConfSkill(), caster);

        bool isForbidden = IsForbidden(slot.GetConfSkill(), caster);
        m_ForbidIcon?.SetActive(isForbidden);
        m_ForbidIcon2?.SetActive(isForbidden);
    }

    /// <summary>Does nothing: called when the player enters the game, but a button has nothing to prepare.</summary>
    public void RefreshInit() { }

    public void SetClickCallback(OnClick? clickCallback) => m_ClickCallback = clickCallback;

    public virtual void SetIcon(string? iconName)
    {
        if (string.IsNullOrEmpty(iconName))
            return;
        if (m_Icon != null && m_Icon.CurrentIconName != iconName)
        {
            m_Icon.SetIcon(iconName);
            m_Icon.Prepare(iconName);
        }
        if (m_RawImageIcon != null && m_RawImageIcon.CurrentImageName != iconName)
            m_RawImageIcon.SetRawImage(iconName, isClear: true, isLoading: false, callback: null);
    }

    public void SetIconActive(bool active)
    {
        m_Icon?.Owner.SetActive(active);
        m_RawImageIcon?.Owner.SetActive(active);
    }

    public int GetSkillId() => m_SkillData?.GetSkillID() ?? 0;

    public bool IsInCD() => getEntity()?.skillCDModule is not { } cooldowns || m_SkillData != null && cooldowns.IsInCDStatus(m_SkillData.GetCDId());

    public void ShowSuggestFx(bool show) => m_SuggestFx?.SetActive(show);

    public void PlayFx(string? fxName)
    {
        m_FxController?.Stop();
        m_FxController?.Play(fxName, restart: true);
    }

    /// <summary>Called at the end of the creation, for derived buttons.</summary>
    protected virtual void InitComponent() { }

    /// <summary>The entity that casts the skill, and whose cooldowns are shown.</summary>
    protected virtual CharacterEntity? getEntity() => EntityManager.GetInstance().userEntity;

    /// <summary>The value of the fourth fill image, which only derived buttons use. Below 0 it is hidden.</summary>
    protected virtual float GetCD4ImageProcess() => -1;

    protected override void OnCreated()
    {
        skillBtnObj = this.Part("Button");
        m_Icon = this.Part<UIRenderTextureAtlasIcon>("Button/skill_mask/icon");
        m_RawImageIcon = this.Part<RawImageController>("Button/skill_mask/raw_icon");
        m_ForbidIcon = this.Part("Button/skill_mask/forbid");
        m_ForbidIcon2 = this.Part("Button/skill_mask1/forbid");
        m_LockImage = this.Part<Image>("Button/lock_image");
        m_LockLevel = this.Part<Label>("Button/lock_level");
        m_FxController = this.Part<UIFxController>("fx");
        m_UINameObject = this.Part("Button/Image");
        m_UIText = this.Part<Label>("Button/Image/ui_text");
        m_UITextBg = this.Part<YuloSprite>("Button/ui_text_bg");
        m_SuggestFx = this.Part("Button/suggest_fx");
        m_Energy = this.PartWith<UISkillEnergy>("energy");
        m_EnergyMask = this.Part("Button/locked_cike");
        this.HiddenPart("pc_tip");
        InitTimers();
        InitTouch();
        InitComponent();
    }

    protected override void OnEnabled() => Refresh();

    protected override void OnDisabled()
    {
        if (!ApplicationSetting.is_playing)
            return;
        m_Cooldown?.Hide();
        PutAway();
    }

    protected override void OnUpdate()
    {
        if (m_ShowSpecEffect && m_SpecEffectEndTime < Time.Now)
            CloseSpecEffect();
        UpdatePressTimers();
        DropOutdatedAim();
        if (m_SkillData is not { } slot || !m_IsActive)
            return;
        UpdateAim();
        UpdateCoexistSkill();
        if (getEntity() is not { skillCDModule: { } cooldowns } caster)
            return;
        if (m_Press > EPress.Down)
            TakeOverFromAutoFight(caster);
        UpdateTimers(slot, caster, cooldowns);
    }

    /// <summary>Called when the button is hidden, perhaps while it is pressed.</summary>
    private void PutAway()
    {
        AbortDragSkill();
        ShowSuggestFx(show: false);
    }

    private void RefreshIconAndLabel(SkillSlot slot)
    {
        bool hasIcon = !string.IsNullOrEmpty(slot.GetIcon());
        SetIconActive(hasIcon);
        if (hasIcon)
            SetIcon(slot.GetIcon());

        m_UINameObject?.SetActive(!string.IsNullOrEmpty(slot.GetUIText()));
        m_UIText?.Text = slot.GetUIText() ?? "";

        bool hasBackground = !string.IsNullOrEmpty(slot.GetUITextBg());
        m_UITextBg?.Owner.SetActive(hasBackground);
        if (hasBackground)
            m_UITextBg?.SetSprite(slot.GetUITextBg());
    }

    private void RefreshEnergy(CfgSkillSheet? skill, CharacterEntity caster)
    {
        if (m_Energy == null)
            return;
        m_Energy.Owner.SetActive(skill is { show_energy: true });
        if (skill is not { show_energy: true })
        {
            m_EnergyMask?.SetActive(false);
        }
        else if (caster is UserEntity user)
        {
            m_Energy.SetEnergy(user.m_Energy, user.m_MaxEnergy);
            m_EnergyMask?.SetActive(user.m_Energy < skill.cast_min_ep);
        }
    }
}
