/*
 * Wires the panel's fixed buttons and keeps their look in step with the user entity, the scene and
 * the scripts. InitButtons finds the widgets, attaches the click handlers and ends with
 * InitMoveButtons; until it has run, the refresh methods find null widgets and change nothing on
 * screen. Clicks go the other way, from the handlers into the user's modules, the target manager
 * or the scripts. The attack icon's name is shared state: UpdateNormalSkillIcon stores it and
 * RefreshAttackAndJump applies it again.
 */
using Engine.UI;
using PBProto;

namespace Client.UI;

/// <summary>The buttons that don't belong to skill slots: attack, jump, leap, automatic fight and the change of target.</summary>
public sealed partial class UISkillBarPanel
{
    private SceneObject? m_AtkItem;
    private UIRenderTextureAtlasIcon? m_AttackSprite;
    private SceneObject? m_AttackForbidIcon;
    /// <summary>
    /// The name of the attack icon set last, which lets UpdateNormalSkillIcon skip an unchanged
    /// icon.
    /// </summary>
    private string attackASprite = "";

    private SceneObject? m_MoveRoot;
    private SceneObject? m_itemJumpObj;
    private UIRenderTextureAtlasIcon? m_JumpIcon;
    private SceneObject? m_JumpForbidIcon;
    private SceneObject? m_ItemQingGong;
    private SceneObject? m_ItemStopQingGong;

    private Button? m_AutoBtn;
    private Image? m_AutoActiveImage, m_AutoPauseImage, m_AutoStopImage;
    private SceneObject? m_SkillChange;
    private SceneObject? m_SkillChangePlayer;
    private SceneObject? m_ArrowObj;

    /// <summary>The attack button, the skill for breaking free and the second roll share one place. Shows the one that can be used.</summary>
    public void RefreshNormalAtk()
    {
        if (User is not { } user || m_SkillJiekongItem == null || m_SkillRoll2Item == null || m_AtkItem == null)
            return;
        // IsInCD also returns true when the caster or its cooldown module is missing, so breaking
        // free isn't offered then.
        bool breaksFree = user.buffModule.IsCanJiekong() && SlotOf(JiekongSlot) != null && !m_SkillJiekongItem.IsInCD();
        // Breaking free has priority: if both skills are ready, only that button is shown.
        // Comparing with true makes a missing skill module count as out of range.
        bool rollsAgain = !breaksFree && SlotOf(SecondRollSlot) is { } roll && !roll.IsCD() && user.useSkillModule?.IsTargetInRange(roll.GetSkillID()) == true;
        m_SkillJiekongItem.Owner.SetActive(breaksFree);
        m_SkillRoll2Item.Owner.SetActive(rollsAgain);
        // The three conditions exclude each other, so exactly one of the buttons is active.
        m_AtkItem.SetActive(!breaksFree && !rollsAgain);
    }

    public void UpdateNormalSkillIcon()
    {
        // When the combo gives no icon, the picture stays as it was.
        if (User?.useSkillModule?.GetComboNextSkillIcon(EAttackKeyType.EAttackKey_0) is not { } icon || icon == attackASprite)
            return;
        m_AttackSprite?.SetIcon(icon);
        attackASprite = icon;
    }

    /// <summary>Outside a fight the leap replaces the jump, if the scene and the scripts allow it.</summary>
    public void ShowJumpAndQingGong()
    {
        if (User is not { } user)
            return;
        var scene = GameSceneManager.GetInstance();
        // The && binds first, so hide_jump hides the buttons for any user, while a transformed
        // user loses them only without isTransformShowJump.
        bool isHidden = user.IsTransformNpc() && !user.isTransformShowJump || scene.hide_jump;
        m_MoveRoot?.SetActive(!isHidden);
        m_JumpForbidIcon?.SetActive(!user.buffModule.IsCanMoveExcludeShihua());
        // Jump and leap both lie under the move root, so their own states needn't change while it
        // is hidden.
        if (isHidden)
            return;
        // The script is asked last, and only when the user is out of a fight and the scene allows
        // the leap.
        bool leaps = !user.propertyModule.IsReallyFighting && scene.useQingGong && CallLuaMethodManager.CanUseQingGong();
        m_itemJumpObj?.SetActive(!leaps);
        m_ItemQingGong?.SetActive(leaps);
    }

    public void ShowQingGongStage()
    {
        if (User is not { moveModule.isQingGong: var isLeaping })
            return;
        // Binding null hides the roll button during a leap. Once the leap is over, the next call
        // binds the slot again and brings the button back.
        m_SkillRollItem?.Bind(isLeaping ? null : SlotOf(RollSlot));
        m_ItemStopQingGong?.SetActive(isLeaping);
    }

    /// <summary>
    /// A result of 0 or 1 hides the arrow, and 2 or more shows it.
    /// </summary>
    public void RefreshArrowBg() => m_ArrowObj?.SetActive(CallLuaMethodManager.GetUserActiveOccu() > 1);

    public void RefreshAutoBtnEnable() => m_AutoBtn?.Owner.SetActive(!GameSceneManager.s_close_auto);

    public void RefreshAutoBtn()
    {
        if (User is not { } user || m_AutoBtn == null || m_AutoActiveImage == null || m_AutoPauseImage == null || m_AutoStopImage == null)
            return;
        // States other than the two named, None among them, get the stop image.
        var shown = user.m_AutoState switch
        {
            UserEntity.AutoState.ManualFromFight => m_AutoPauseImage,
            UserEntity.AutoState.AutoFight => m_AutoActiveImage,
            _ => m_AutoStopImage,
        };
        foreach (var look in (ReadOnlySpan<Image>)[m_AutoActiveImage, m_AutoPauseImage, m_AutoStopImage])
            look.Owner.SetActive(look == shown);
        // The button's target graphic has to follow the visible image, because the other two are
        // inactive now.
        m_AutoBtn.TargetGraphic = shown;
    }

    private static void OnClickAutoBtn()
    {
        if (User is not { m_EnableManualOperation: true } user)
            return;
        // Only None starts the automatic fight. A click in any other state stops it, so clicking
        // while the pause image is shown ends the fight mode and doesn't resume it.
        if (user.m_AutoState == UserEntity.AutoState.None)
        {
            UserTargetMgr.GetInstance().TaskNpcUnion.Clear();
            user.StartAutoFight(fromManual: false);
            return;
        }
        user.autoState = UserEntity.AutoState.None;
        CallLuaMethodManager.StopTaskAutoTrack();
        AIControllerManager.StopUserAndUserPetAI(code: 0);
        user.StopAutoFight();
    }

    private static void OnSkillChange(bool mustPlayer)
    {
        if (User is not { } user)
            return;
        // In fight mode 0 the report goes out before the target changes.
        if (user.propertyModule.fightMode == 0)
            EntityMsgHandler.SendPreFightReport();
        var targets = UserTargetMgr.GetInstance();
        // The id is remembered so that the script hears only of a real change. If ChangeTarget
        // leaves the same target, it isn't called.
        int before = targets.mTargetId;
        targets.ChangeTarget(notify: true, mustPlayer);
        if (targets.mTargetId != before)
            CallLuaMethodManager.UserClickChangeTarget();
    }

    /// <summary>Casts the skill of a slot by a keyboard shortcut, which never aims.</summary>
    private static void UseSkillBySlot(int slot)
    {
        if (User is not { useSkillModule: { } skills } user)
            return;
        var coexisting = SkillRows.Of(user.buffModule.getCoexistSkill(slot));
        // Prefers the coexisting skill if it can be cast now, as Release does for a tap, and
        // otherwise takes the slot's own. That check shows no reminders, while the cast itself
        // asks for the buff reminder. If neither skill exists, nothing happens.
        if ((skills.IsCanCastSkill(coexisting, buff_reminder: false, ep_reminder: false) ? coexisting : SlotOf(slot)?.GetConfSkill()) is { } skill)
            skills.NormalCastSkill(skill, EAttackKeyType.EAttackKey_Null, buffReminder: true, autoFight: false, isBurstsShot: false);
    }

    private void OnNormalAttack_0()
    {
        // The attack is ignored during a leap, and also when the user has no move module.
        if (User is not { moveModule.isQingGong: false } user)
            return;
        CheckSetFightHudState();
        // With changed skills the attack slot is cast like an ordinary skill. If that slot is
        // empty, the press goes to the combo input instead, and only this path tells the script of
        // a cast by hand.
        if (user.m_IsChangeSkill && SlotOf(AttackSlot)?.GetConfSkill() != null)
        {
            UseSkillBySlot(AttackSlot);
        }
        else if (user.useSkillModule is { } skills)
        {
            skills.OnAttackKeyInput(EAttackKeyType.EAttackKey_0, autoFight: false);
            CallLuaMethodManager.OnCallLuaMethod(ECallLuaMethodType.ECLM_UseSkillByHand);
        }
    }

    private void RefreshAttackAndJump(UserEntity user)
    {
        // Applies the remembered icon first, because UpdateNormalSkillIcon returns early when the
        // name is unchanged and would then leave the widget untouched.
        m_AttackSprite?.SetIcon(attackASprite);
        m_JumpIcon?.SetIcon(SettingMgr.GetInstance().GetJumpIcon());
        // Without a skill module the sheet is null, which IsForbidden treats as not forbidden, so
        // the mark is hidden.
        m_AttackForbidIcon?.SetActive(UISkillBarItem.IsForbidden(user.useSkillModule?.getNormalAttackSheet(EAttackKeyType.EAttackKey_0), user));
        UpdateNormalSkillIcon();
    }

    private void InitButtons()
    {
        // This is the inner button, not its parent item, so RefreshNormalAtk switches only the
        // button and leaves the item itself active.
        m_AtkItem = this.Part("root/item_skill_atk/Button");
        m_AtkItem.Listener()?.onClick.Add(OnNormalAttack_0);
        m_AttackSprite = m_AtkItem?.GetComponent<UIRenderTextureAtlasIcon>();
        m_AttackForbidIcon = this.Part("root/item_skill_atk/Button/forbid");
        this.HiddenPart("root/item_skill_atk/Button/next");
        this.HiddenPart("root/item_skill_atk/pc_tip");

        m_AutoBtn = this.Part<Button>("root/auto_btn");
        this.Part("root/auto_btn").Listener()?.onClick.Add(OnClickAutoBtn);
        m_AutoActiveImage = this.Part<Image>("root/auto_btn/active");
        m_AutoPauseImage = this.Part<Image>("root/auto_btn/pause");
        m_AutoStopImage = this.Part<Image>("root/auto_btn/stop");

        m_SkillChange = InitTargetButton("item_change/Button", mustPlayer: false);
        m_SkillChangePlayer = InitTargetButton("item_change/Button_Player", mustPlayer: true);
        m_ArrowObj = this.Part("root/skill_root/bg");
        this.Part<Button>("root/switch_btn")?.Clicked.Add(CallLuaMethodManager.SwitchOccu);
        InitMoveButtons();
    }

    /// <summary>
    /// Both target buttons share OnSkillChange, and the lambda keeps each one's own mustPlayer.
    /// Presses also go to the panel's skill area handlers. Returns null if the path yields no
    /// listener.
    /// </summary>
    private SceneObject? InitTargetButton(string path, bool mustPlayer)
    {
        var listener = this.Part(path).Listener();
        listener?.onClick.Add(() => OnSkillChange(mustPlayer));
        listener?.onDown.Add(OnSkillAreaPressDown);
        listener?.onUp.Add(OnSkillAreaPressUp);
        return listener?.Owner;
    }

    private void InitMoveButtons()
    {
        m_MoveRoot = this.Part("move_root");
        m_itemJumpObj = this.Part("move_root/item_jump");
        m_JumpIcon = this.Part<UIRenderTextureAtlasIcon>("move_root/item_jump/Button");
        m_JumpForbidIcon = this.Part("move_root/item_jump/Button/forbid");
        m_ItemQingGong = this.Part("move_root/item_qinggong_1");
        m_ItemStopQingGong = this.HiddenPart("move_root/item_qinggong_2");
        this.HiddenPart("move_root/item_jump/Button/next");
        this.HiddenPart("move_root/item_qinggong_1/pc_tip");
        this.HiddenPart("move_root/item_qinggong_2/pc_tip");
        // User is read at each click, not captured here, so the handlers follow a changed user and
        // do nothing while there is none.
        this.Part("move_root/item_jump/Button").Listener()?.onClick.Add(() => User?.userController?.OnJump());
        this.Part("move_root/item_qinggong_1/Button").Listener()?.onClick.Add(() => User?.userController?.OnQingGong());
        this.Part("move_root/item_qinggong_2/Button").Listener()?.onClick.Add(() => User?.userController?.OnStopQingGong());
    }
}
