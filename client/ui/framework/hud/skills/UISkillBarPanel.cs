/*
 * Finds the buttons once in OnStart and then fills them from the player's skill slots.
 * RefreshSkill picks one of three layouts, normal, transformed or tank, and calls the method that
 * binds its buttons, mostly through SlotOf and BindRow. OnShow reads the state again when the bar
 * appears, and OnUpdate follows the tank points, the timer of the fight group and the attack
 * button. Parts that weren't found stay null and are skipped, so a refresh before OnStart has
 * nothing to fill.
 */
using Engine.UI;
using PBProto;

namespace Client.UI;

/// <summary>
/// The buttons at the right of the screen for attacking, casting, rolling, jumping and flying. It stores no data about skills: each refresh reads the
/// player and the slots again. Part of the main window.
/// </summary>
public sealed partial class UISkillBarPanel : HudPanel
{
    /// <summary>
    /// The places take slots 1 to 4. A fifth place would show slot 5, which is already
    /// ChangeWeaponSlot.
    /// </summary>
    private const int m_SkillCount = 4;
    /// <summary>
    /// Used for the row of the transformed player and for that of the tank, so a change affects
    /// both.
    /// </summary>
    private const int m_TransfromSkillCount = 5;
    private const int FramesBetweenAttackChecks = 3;
    private const int AttackSlot = 0;
    private const int ChangeWeaponSlot = 5;
    private const int InvasionSlot = 8;
    private const int InvisibleInvasionSlot = 9;
    private const int RollSlot = 255;
    private const int JiekongSlot = 256;
    private const int SpecialSlot = 257;
    private const int SecondRollSlot = 258;
    private const int ExternSlot = 9997;
    private const int TankSlot = 9998;
    private const int PetSlot = 9999;
    private const int QiBaoSlot = 10000;

    /// <summary>One of the four places in the ring, with what is shown there while it has no skill.</summary>
    private sealed record MainPlace(UISkillBarItem? Button, YuloSprite? StageFrame, SceneObject? Cover, Label? CoverText, SceneObject? Background);

    private MainPlace[] m_MainPlaces = [];
    private SceneObject? m_UISkillBarRoot;
    private UISkillBarItem? m_InvasionSkillItem;
    private UISkillBarItem? m_SkillRollItem;
    private UISkillBarItem? m_SkillRoll2Item;
    private UISkillBarItem? m_SkillJiekongItem;
    private UISkillBarItem? m_SpecialSkillItem;
    private UISkillBarItem? m_UIQiBaoSkillItem;
    private UITankSkillItem? m_SkillTankItem;
    private UIMechaSkillItem? m_MechaBianshenNewSkillBarItem;
    private SceneObject? m_UIExternSkillRoot;
    private UISkillBarItem? m_UIExternSkill9997;

    private SceneObject? m_UITankSkillRoot;
    private UISkillBarItem?[] m_UITankSkillItems = [];
    private UISkillBarItem? m_SkillInTankItem;

    private SceneObject? m_UITransformSkillRoot;
    private UISkillBarItem?[] m_UITransformSkillItems = [];
    private UISkillBarItem? m_UITransformSkill9998;

    /// <summary>Shows the normal buttons, or those of a transformed player or a tank, and updates them.</summary>
    public void RefreshSkill()
    {
        if (User is not { } user)
            return;
        ShowJumpAndQingGong();

        bool isTransformed = user.m_IsChangeSkill;
        // A transformed player counts as not being in a tank, so exactly one of the three layouts
        // is chosen.
        bool isInTank = !isTransformed && user.IsInTank;
        m_UISkillBarRoot?.SetActive(!isTransformed && !isInTank);
        m_UITransformSkillRoot?.SetActive(isTransformed);
        m_UITankSkillRoot?.SetActive(isInTank);

        bool mayChangeTarget = !(isTransformed && user.m_TransformHideChangeTarget);
        m_SkillChange?.SetActive(mayChangeTarget);
        m_SkillChangePlayer?.SetActive(mayChangeTarget);

        // A button that is hidden while it is pressed isn't told when the finger is lifted.
        if (!mayChangeTarget && s_PressHudFightArea)
            OnSkillAreaPressUp();

        // The other layouts don't refresh this button. RefreshExternSkill decides about it again
        // when the normal layout returns.
        if (isTransformed || isInTank)
            m_UIExternSkillRoot?.SetActive(false);
        if (isTransformed)
        {
            RefreshTransformSkill();
        }
        else if (isInTank)
        {
            RefreshTankSkill();
        }
        else
        {
            RefreshUserSkill();
            RefreshExternSkill();
        }
    }

    public void RefreshUserSkill()
    {
        if (User is not { } user)
            return;
        // Places count from 0 and their slots from 1, because slot 0 is the attack.
        for (int i = 0; i < m_MainPlaces.Length; i++)
            RefreshMainPlace(m_MainPlaces[i], slot: i + 1);

        m_InvasionSkillItem?.Bind(SlotOf(user.buffModule.HasBuffEffect(EBuffEffectType.EBuffEffect_Invisible) ? InvisibleInvasionSlot : InvasionSlot));
        // Without a skill while isQingGong is set, when the roll key stops that movement instead
        // of rolling.
        m_SkillRollItem?.Bind(user.moveModule.isQingGong ? null : SlotOf(RollSlot));
        m_SpecialSkillItem?.Bind(SlotOf(SpecialSlot));
        m_SkillRoll2Item?.Bind(SlotOf(SecondRollSlot));
        m_SkillJiekongItem?.Bind(SlotOf(JiekongSlot));
        m_SkillTankItem?.Bind(SlotOf(TankSlot));
        m_UIQiBaoSkillItem?.Bind(SlotOf(QiBaoSlot));
        m_MechaBianshenNewSkillBarItem?.SetSkillData(UIMechaSkillItem.MECHA_BIANSHEN_SLOT, SlotOf(UIMechaSkillItem.MECHA_BIANSHEN_SLOT));
        RefreshNormalAtk();
        RefreshAttackAndJump(user);
        RefreshMarrySkill();
    }

    public void RefreshExternSkill()
    {
        var slot = SlotOf(ExternSlot);
        // A slot can exist and still hold no skill, so the id is checked too.
        m_UIExternSkillRoot?.SetActive(slot != null && slot.GetSkillID() != 0);
        m_UIExternSkill9997?.Bind(slot);
    }

    public void RefreshTransformSkill()
    {
        m_UITransformSkill9998?.Bind(SlotOf(TankSlot));
        // The five buttons take slots 0 to 4, while the button for 9998 is bound separately above.
        BindRow(m_UITransformSkillItems, firstSlot: 0);
    }

    public void RefreshTankSkill()
    {
        m_SkillInTankItem?.Bind(SlotOf(TankSlot));
        BindRow(m_UITankSkillItems, firstSlot: 0);
    }

    /// <summary>Shows the action points as the progress of the button that enters the tank.</summary>
    public void UpdateTankSkill()
    {
        // Runs on each update, so it stops early while the button can't be seen.
        if (User is not { propertyModule: var properties } || m_UISkillBarRoot is not { ActiveSelf: true } || m_SkillTankItem is not { Owner.IsActive: true })
            return;
        var (points, most) = (properties.CurrentAp, properties.MaxAp);
        m_SkillTankItem.ShowSuggestFx(points >= most);
        // The check for at least 1 avoids a division by zero, and the cast keeps the fraction: 30
        // of 120 points give 0.25. More points than the maximum still give 1.
        m_SkillTankItem.SetValidProgress(most >= 1 ? Math.Clamp((float)points / most, 0, 1) : 0);
    }

    protected override void OnStart()
    {
        InitSkills();
        InitOtherLayouts();
        InitMarrySkills();
        InitButtons();
        InitFightHud();
        InitFlight();
    }

    protected override void OnShow()
    {
        // The handlers work only while the bar is shown, so whatever changed in the meantime is
        // read again here.
        RefreshSkill();
        RefreshAutoBtn();
        RefreshFlyJoystick();
        RefreshAutoBtnEnable();
        RefreshArrowBg();
        // Comes after RefreshFlyJoystick, which still uses the old value of m_AlwaysShowHudState.
        // If the scene forces the fight group, this call has the last word and opens it.
        RefreshForcedFightHud();
        RefreshFlyPicture();
        ShowQingGongStage();
    }

    // Hidden buttons aren't told when the finger is lifted.
    protected override void OnClose()
    {
        // The flag is static and outlives the closed panel. Left set, it would keep the fight
        // group from closing at the next show.
        if (s_PressHudFightArea)
            SetFightAreaPressed(isPressed: false);
    }

    protected override void OnUpdate()
    {
        // Also true without a player. The timer of the fight group stands still during that time.
        if (User?.entityDisplay.ActorInstance == null)
            return;
        UpdateTankSkill();
        UpdateFightHud();

        // Polled, because there is no event for the end of a cooldown or for a target that comes into range.
        if (Time.Frame % FramesBetweenAttackChecks == 0)
            RefreshNormalAtk();
    }

    /// <summary>
    /// Null means that there is no player or no data for the slot. Callers pass it on to Bind to
    /// empty a button.
    /// </summary>
    private static SkillSlot? SlotOf(int slot) => User is { } user ? SkillSlotMgr.GetInstance().GetSkillDataBySlot(user.m_EntityID, slot) : null;

    /// <summary>
    /// Button i gets slot firstSlot + i, so a row of three from 300 shows 300, 301 and 302. A
    /// missing button is skipped without shifting the others.
    /// </summary>
    private static void BindRow(UISkillBarItem?[] buttons, int firstSlot)
    {
        for (int i = 0; i < buttons.Length; i++)
            buttons[i]?.Bind(SlotOf(firstSlot + i));
    }

    private static void RefreshMainPlace(MainPlace place, int slot)
    {
        var skill = SlotOf(slot);
        place.Button?.Bind(skill);

        // Three cases: with a skill neither cover nor background is shown, an empty slot that
        // isn't open yet gets the cover with its level, and an empty open slot gets the
        // background, which can be clicked.
        bool isLocked = skill == null && !CallLuaMethodManager.IsSkillSlotOpen(slot);
        place.Cover?.SetActive(isLocked);
        place.Background?.SetActive(skill == null && !isLocked);
        if (skill == null)
            place.CoverText?.Text = CallLuaMethodManager.GetSkillSlotOpenLevel(slot) ?? "";

        string frame = skill?.GetConfSkillUI()?.stage_kuang_circle ?? "";
        place.StageFrame?.Owner.SetActive(frame != "");
        if (frame != "")
            place.StageFrame?.SetSprite(frame);
    }

    private UISkillBarItem? SkillButton(string path) => this.PartWith<UISkillBarItem>(path);

    /// <summary>
    /// The numbers in the paths start at 0, so a count of 5 looks for the endings 0 to 4.
    /// </summary>
    private UISkillBarItem?[] SkillButtons(string pathWithoutNumber, int count) => [.. Enumerable.Range(0, count).Select(i => SkillButton(pathWithoutNumber + i))];

    private void InitSkills()
    {
        m_UISkillBarRoot = this.Part("root");
        m_MainPlaces = [.. Enumerable.Range(0, m_SkillCount).Select(FindMainPlace)];
        m_InvasionSkillItem = SkillButton("root/item_skill_7");
        m_SkillRollItem = SkillButton("root/item_skill_roll");
        m_SkillRoll2Item = SkillButton("root/item_skill_roll2");
        m_SkillJiekongItem = SkillButton("root/item_skill_jiekong");
        m_SpecialSkillItem = SkillButton("root/skill_root/item_skill_special");
        m_UIQiBaoSkillItem = SkillButton("root/skill_root/item_skill_qibao");
        m_SkillTankItem = this.PartWith<UITankSkillItem>("root/skill_root/tank_skill");
        m_UIExternSkillRoot = this.Part("root/skill_root/extern_skill");
        m_UIExternSkill9997 = SkillButton("root/skill_root/extern_skill/item_skill_extern");

        var mecha = this.Part("root/skill_root/item_skill_mecha");
        mecha?.SetActive(true);
        // Adds the component if the object doesn't have it yet.
        m_MechaBianshenNewSkillBarItem = mecha?.GetOrAddComponent<UIMechaSkillItem>();
    }

    private MainPlace FindMainPlace(int index)
    {
        const string Ring = "root/skill_root/ak_root";
        var background = this.Part($"{Ring}/item_bg_{index}");
        // RefreshMainPlace shows the background only for an open place without a skill, so the
        // click leads from there to the scripts' handling of CE_Open_Skill.
        background.Listener()?.onClick.Add(() => ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_Open_Skill));
        return new MainPlace(
            SkillButton($"{Ring}/item_skill_{index}"),
            this.Part<YuloSprite>($"{Ring}/item_skill_{index}/Button/stage_frame"),
            this.Part($"{Ring}/lock_tip{index}"),
            this.Part<Label>($"{Ring}/lock_tip{index}/lock_text"),
            background);
    }

    private void InitOtherLayouts()
    {
        // Found by its exact path, because the normal layout has a button with the same name.
        m_UITankSkillRoot = Transform.Find("tank_skill")?.Owner;
        m_UITankSkillItems = SkillButtons("tank_skill/item_skill_", m_TransfromSkillCount);
        m_SkillInTankItem = SkillButton("tank_skill/intank_skill");
        m_UITransformSkillRoot = this.Part("transform_skill");
        m_UITransformSkillItems = SkillButtons("transform_skill/item_skill_", m_TransfromSkillCount);
        m_UITransformSkill9998 = SkillButton("transform_skill/item_skill_9998");
    }

    private void OnEnterGame()
    {
        if (User == null)
            return;
        // Only the buttons are refreshed here. Cover, background and frame of a place change in
        // RefreshMainPlace.
        foreach (var place in m_MainPlaces)
        {
            place.Button?.RefreshInit();
            place.Button?.Refresh();
        }
        BindRow(m_UITankSkillItems, firstSlot: 1);
    }
}
