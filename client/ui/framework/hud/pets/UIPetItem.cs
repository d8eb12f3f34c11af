/*
 * Runs one pet slot. Refresh chooses between a vacancy, the pet and the fighting pet's skill
 * button, and OnUpdate then keeps the cooldown and the markers current. Slot type, icon, death and
 * preparation times come from the scripts through CallLuaMethodManager, while casting goes through
 * the pet entity's skill module. ShowPet stores the times and the skin that CanCastSkill and
 * UltimateSkillId read later, so a change in them takes effect with the next Refresh.
 */
using Engine.UI;
using PBProto;

namespace Client.UI;

/// <summary>One slot of the pet panel. Tapping it calls the pet into the fight, and has it cast its ultimate skill.</summary>
public sealed class UIPetItem : Component
{
    /// <summary>
    /// The scripts return these values as plain numbers and ShowVacancy casts them, so the numbers
    /// must stay equal to those of the scripts.
    /// </summary>
    public enum EPetSlotType
    {
        IsLock = 1,
        IsEmpty = 2,
        Normal = 3,
    }

    /// <summary>The markers ask the scripts, so they aren't updated every frame.</summary>
    private const int FramesBetweenChecks = 10;
    /// <summary>
    /// The panel counts its slots from 0, so -1 can't be the index of a refreshed slot.
    /// </summary>
    private const int NotRefreshed = -1;

    private int m_PetID;
    private int m_Index = NotRefreshed;
    private int m_SkinIndex;
    /// <summary>
    /// Only ShowVacancy updates this, and OnClick reads it only when the slot has no pet. With a
    /// pet in the slot it may be out of date.
    /// </summary>
    private EPetSlotType m_PetSlotType = EPetSlotType.Normal;
    private CfgPetSheet? m_CfgPetSheet;

    /// <summary>The game times at which the pet is ready, and at which it comes back to life.</summary>
    private double m_PrepareCd, m_RespawnCd;
    /// <summary>
    /// Remembers a tap made while riding, until OnUpdate repeats it on foot.
    /// </summary>
    private bool isWaitingForPlayerDismount;

    private SceneObject? m_SkillBtnObj;
    private SceneObject? m_SkillMaskObj;
    private SceneObject? m_CDRootObj;
    private SceneObject? m_LockRootObj;
    private SceneObject? m_AddRootObj;
    private SceneObject? m_CDOverObj;
    private SceneObject? m_PetDieObj;
    private UIRenderTextureAtlasIcon? m_PetIcon;
    private Label? m_PetLockText;
    private UIPetSkillBarItem? m_SkillPetItem;
    private SceneObject? m_SkillPetObj;
    private SceneObject? m_BuffMaskObj;
    private CooldownDial? m_Cooldown;

    private static UserEntity? User => EntityManager.GetInstance().userEntity;

    private static UserPetEntity? Pet => EntityManager.GetInstance().userPetEntity as UserPetEntity;

    /// <summary>
    /// 0 means that there is no pet config. The skin counts because it can change which skill is
    /// the ultimate one.
    /// </summary>
    private int UltimateSkillId => m_CfgPetSheet == null ? 0 : PetEntity.CalculatePetUltimateSkillId(m_CfgPetSheet, m_SkinIndex);

    private bool IsDead => m_PetID != 0 && CallLuaMethodManager.GetStackPetIsDead(m_PetID);

    /// <summary>Shows a pet in the slot or, with showSkill, the fighting pet's skill button in its place.</summary>
    public void Refresh(int petID, int index, bool showSkill)
    {
        // The sheet is only searched when the pet changes. The code below goes by the config and
        // not by the ID, so a null config makes the slot vacant.
        if (petID != m_PetID)
            m_CfgPetSheet = petID == 0 ? null : SheetCfgManager.GetInstance().GetSheetConfigByID<CfgPetSheet>(petID);
        m_PetID = petID;
        m_Index = index;
        // The index must be stored before this call. Activating the slot may create the component,
        // and OnCreated hides a slot whose index is still NotRefreshed.
        Owner.SetActive(true);

        bool hasPet = m_CfgPetSheet != null;
        m_SkillBtnObj?.SetActive(!(hasPet && showSkill));
        m_SkillPetObj?.SetActive(hasPet && showSkill);
        m_SkillMaskObj?.SetActive(hasPet);
        m_CDRootObj?.SetActive(hasPet);
        if (!hasPet)
            ShowVacancy();
        else if (showSkill)
            ShowPetSkill();
        else
            ShowPet();
    }

    public void PreparePicture(int petID) => m_PetIcon?.Prepare(CallLuaMethodManager.GetPetShowIcon(petID));

    /// <summary>
    /// The respawn time only blocks a pet that is still dead: at time 100 with m_RespawnCd 130, a
    /// dead pet is refused, but one revived early is not. IsDead comes second there, so the scripts
    /// are asked only while that time lies ahead. The reminders are off because this is polled and
    /// not a tap.
    /// </summary>
    public bool CanCastSkill()
        => m_PrepareCd < Time.Now
        && Pet?.useSkillModule is { } skills
        && !(m_RespawnCd > Time.Now && IsDead)
        && skills.IsCanCastSkill(SkillRows.Of(UltimateSkillId), buff_reminder: false, ep_reminder: false);

    /// <summary>
    /// Reached from the button, from the panel's shortcut event, and from OnUpdate after a
    /// dismount.
    /// </summary>
    public void OnClick()
    {
        if (m_CfgPetSheet == null)
        {
            if (m_PetSlotType == EPetSlotType.IsEmpty)
                OnClickAdd();
            else if (m_PetSlotType == EPetSlotType.IsLock)
                OnClickLock();
            return;
        }
        // The player must leave the mount first, so this tap only asks for that and is repeated
        // later.
        if (User is { isRiding: true } rider)
        {
            rider.OnRestMount();
            isWaitingForPlayerDismount = true;
            return;
        }
        // The answer only decides about the event; the cast below is tried either way.
        if (CallLuaMethodManager.OnClickHudPetSlot(m_PetID))
            ClientEventManager.GetInstance().PushEvent(ClientEventID.GE_Partner_ClickHud);
        if (SkillRows.Of(UltimateSkillId) is { } skill)
            Pet?.useSkillModule?.NormalCastSkill(skill, EAttackKeyType.EAttackKey_Null, buffReminder: true, autoFight: false, isBurstsShot: false);
    }

    public void OnClickLock() => CallLuaMethodManager.ShowPetSkillSlotLockMsg(m_Index);

    public void OnClickAdd() => CallLuaMethodManager.OpenPartnerFightPanel();

    protected override void OnCreated()
    {
        m_SkillBtnObj = this.Part("Button");
        m_SkillBtnObj.Listener()?.onClick.Add(OnClick);
        m_SkillMaskObj = this.Part("Button/skill_mask");
        m_CDRootObj = this.Part("Button/cd_root");
        m_LockRootObj = this.Part("Button/lock_root");
        m_AddRootObj = this.Part("Button/add_root");
        m_CDOverObj = this.Part("Button/cd_root/cd_over");
        m_PetDieObj = this.Part("Button/skill_mask/die");
        m_PetIcon = this.Part<UIRenderTextureAtlasIcon>("Button/skill_mask/icon");
        m_PetLockText = this.Part<Label>("Button/lock_root/lock_text");
        m_Cooldown = new CooldownDial(this.Part<Image>("Button/cd_root/cd_image"), this.Part<Label>("Button/cd_root/cd_time"));
        m_SkillPetItem = this.PartWith<UIPetSkillBarItem>("skill");
        m_SkillPetObj = this.HiddenPart("skill/Button");
        m_BuffMaskObj = this.Part("skill/Button/buff_mask");
        this.HiddenPart("pc_tip");

        // The slot is hidden until its first refresh. It may also be created within that refresh, and is then already shown.
        if (m_Index == NotRefreshed)
            Owner.SetActive(false);
    }

    /// <summary>
    /// Also clears IsRunning, so a cooldown cut off here isn't taken for one that ended when the
    /// slot is shown again.
    /// </summary>
    protected override void OnDisabled() => m_Cooldown?.Hide();

    protected override void OnUpdate()
    {
        UpdateCooldown();
        // The two markers are checked in different frames, 10, 20, 30 and 9, 19, 29, so their
        // script calls don't fall together.
        if (Time.Frame % FramesBetweenChecks == 0)
            m_CDOverObj?.SetActive(CanCastSkill());
        if (Time.Frame % FramesBetweenChecks == FramesBetweenChecks - 1)
            m_PetDieObj?.SetActive(IsDead);
        // While there is no user entity the pattern fails too, and the tap keeps waiting.
        if (isWaitingForPlayerDismount && User is { isRiding: false })
        {
            isWaitingForPlayerDismount = false;
            OnClick();
        }
    }

    private void ShowVacancy()
    {
        m_PetLockText?.Text = CallLuaMethodManager.GetPetSkillSlotLockStr(m_Index) ?? "";
        m_PetSlotType = (EPetSlotType)CallLuaMethodManager.GetPetSkillSlotType(m_Index);
        m_LockRootObj?.SetActive(m_PetSlotType == EPetSlotType.IsLock);
        m_AddRootObj?.SetActive(m_PetSlotType == EPetSlotType.IsEmpty);
        // Overrides the activation in Refresh: a locked slot disappears as a whole, an empty one
        // stays to be tapped.
        Owner.SetActive(m_PetSlotType != EPetSlotType.IsLock);
    }

    private void ShowPet()
    {
        m_LockRootObj?.SetActive(false);
        m_AddRootObj?.SetActive(false);
        // The times and the skin must be set before the markers below, because CanCastSkill reads
        // them.
        m_PrepareCd = CallLuaMethodManager.GetPetPrepareCD(m_PetID);
        m_SkinIndex = CallLuaMethodManager.GetFightPetSkinByPetID(m_PetID);
        // Turns the remaining time into a moment on the game clock: 30 left at time 100 gives 130.
        // Nothing left gives 0, which never blocks a cast.
        m_RespawnCd = CallLuaMethodManager.GetStackPetRespawnRemainTime(m_PetID) is > 0 and var left ? Time.Now + left : 0;
        m_PetIcon?.SetIcon(CallLuaMethodManager.GetPetShowIcon(m_PetID));
        m_CDOverObj?.SetActive(CanCastSkill());
        m_PetDieObj?.SetActive(IsDead);
    }

    private void ShowPetSkill()
    {
        // Without a pet entity there is no skill to bind, so the button that Refresh has just
        // shown is hidden again.
        if (Pet is not { } pet)
        {
            m_SkillPetObj?.SetActive(false);
            return;
        }
        m_BuffMaskObj?.SetActive(User is { m_IsHidePet: true });
        int skillId = pet.m_ActiveUltimateSkill;
        m_SkillPetItem?.Bind(skillId == 0 ? null : SkillSlotMgr.GetInstance().GetSkillDataBySkillID(pet.m_EntityID, skillId));
        // Without an active ultimate skill the button is bound to nothing, and only the pet's
        // picture is shown, without a cooldown.
        if (skillId == 0 && m_CfgPetSheet?.pet_client is { } look)
            m_SkillPetItem?.FreshPetIcon(look.icon);
    }

    private void UpdateCooldown()
    {
        if (m_Cooldown == null || User?.skillCDModule is not { } cooldowns)
            return;

        // A pet without such a skill ends the cooldown that the slot has shown for the pet before it.
        bool isWaiting = UltimateSkillId is > 0 and var skillId
            && m_Cooldown.ShowWait(SkillSlotMgr.GetInstance().GetSkillDataBySkillID(m_PetID, skillId), cooldowns);
        // Goes on only in the one update in which a shown cooldown has ended, as Hide clears
        // IsRunning.
        if (isWaiting || !m_Cooldown.IsRunning)
            return;
        m_Cooldown.Hide();
        // Checked at once, so the ready marker doesn't lag behind the dial by up to ten frames.
        m_CDOverObj?.SetActive(CanCastSkill());
    }
}
