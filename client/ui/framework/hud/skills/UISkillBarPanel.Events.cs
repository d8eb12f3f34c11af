/*
 * Routes client events to the skill bar. OnRegisterUIEvent subscribes the handlers, partly through
 * ListenToSkills and ListenToShortcuts. A change in the player, the scene or the skills leads to a
 * refresh that reads the current state again, while a skill shortcut passes the number of its slot
 * to UseSkillBySlot. Handlers that take several steps share the flags of the fight group, so the
 * order of their calls can matter.
 */
using System.Numerics;
using Engine.Animation;
using static Solen.Common.ClientEvent.ClientEventID;

namespace Client.UI;

/// <summary>The events that the bar handles while it is shown. Keyboard shortcuts are events too, sent by the scripts.</summary>
public sealed partial class UISkillBarPanel
{
    private const int SwipedOneWay = 1;
    private const int SwipedOtherWay = 2;

    protected override void OnRegisterUIEvent()
    {
        ListenToSkills();
        ListenToShortcuts();

        On(CE_SceneLoadFinished, OnSceneLoaded);
        On(CE_AutoState_Change, OnAutoStateChange);
        On(CE_User_FightMode_Change, OnFightModeChange);
        On(CE_HudFightPress_Change, OnFightPressChange);
        On(GE_Partner_ClickHud, CheckSetFightHudState);
        On(CE_AreaForceShowHudChange, RefreshForcedFightHud);

        // The stick is shown for a flying player and for one on a flying mount, so both changes
        // need the same refresh.
        On(CE_FlyStatus_Change, RefreshFlyJoystick);
        On(CE_MountStatus_Change, RefreshFlyJoystick);
        On(CE_FlyRightUpdate, RefreshSkillFlyLock);
        On(CE_Swim_Change, RefreshFlyPicture);
        On(CE_QingGong_Trigger_Open, ShowJumpAndQingGong);
        On(CE_QingGong_Start, ShowQingGongStage);
        On(CE_QingGong_End, ShowQingGongStage);
        On(CE_User_Build_End, OnUserBuilt);
    }

    private void ListenToSkills()
    {
        var rollHighlight = this.HiddenPart("root/item_skill_roll/fx");
        OnAlways(CE_GuideSkillRoll, change => rollHighlight?.SetActive(change.GetParameter<bool>(0)));
        On(CE_RefreshSkillBarViewPanel, RefreshSkill);
        On(CE_User_BuffEffect_Change, RefreshSkill);
        On(CE_SkillEnergyInit, RefreshSkill);
        On(CE_SkillEnergyChange, RefreshSkill);
        On(CE_RefreshSkillInitData, OnEnterGame);
        On(CE_RefreshSkillChangeRota, TurnSkillRing);
        On(CE_Active_Occu_Suc, RefreshArrowBg);
        On(CE_Coexist_Skill_Change, OnCoexistSkillChange);
        On(CE_SkillComboChange, UpdateNormalSkillIcon);
        On(CE_SkillElementChange, () => Array.ForEach(m_MainPlaces, place => place.Button?.Refresh()));
        // A button that starts to aim goes to the end of the list, which makes it the one that the
        // cancel area acts on.
        On(CE_DragSkill, aim => SetAiming(aim.GetParameter<UISkillBarItem>(0), aim.GetParameter<bool>(1)));
        On(CE_SkillPlayFx, OnSkillPlayFx);
    }

    private void ListenToShortcuts()
    {
        On(CE_SkillFasterKeyNormal, OnNormalAttack_0);
        // Slots 1 to 4 belong to places 0 to 3 of the ring, so key 1 casts what item_skill_0
        // shows.
        On(CE_SkillFasterKeySkill_1, () => UseSkillBySlot(1));
        On(CE_SkillFasterKeySkill_2, () => UseSkillBySlot(2));
        On(CE_SkillFasterKeySkill_3, () => UseSkillBySlot(3));
        On(CE_SkillFasterKeySkill_4, () => UseSkillBySlot(4));
        On(CE_SkillPetKeySkill, () => UseSkillBySlot(PetSlot));
        On(CE_SkillQiBao, () => UseSkillBySlot(QiBaoSlot));
        On(CE_SkillFasterKeyChangeWeapon, () => UseSkillBySlot(ChangeWeaponSlot));
        On(CE_UseMechaKey, () => UseSkillBySlot(UIMechaSkillItem.MECHA_BIANSHEN_SLOT));
        On(CE_SkillFasterKeyRoll, OnRollKey);
        On(CE_ChangeTargetPlayer, () => OnSkillChange(mustPlayer: true));
        On(CE_ChangeTargetCreature, () => OnSkillChange(mustPlayer: false));
    }

    private static void OnRollKey()
    {
        // RefreshUserSkill takes the skill off the roll button under the same condition, so the
        // key doesn't cast it then either.
        if (User is { moveModule.isQingGong: true } user)
            user.userController?.OnStopQingGong();
        else
            UseSkillBySlot(RollSlot);
    }

    private void OnSceneLoaded()
    {
        RefreshAutoBtnEnable();
        // Must come before RefreshForcedFightHud, because a flag that is still set keeps the fight
        // group from closing. OnSkillAreaPressUp would not do here, since it can open the group
        // for some seconds.
        SetFightAreaPressed(isPressed: false);
        RefreshForcedFightHud();
        // An open aim also keeps the group from closing. When the aim is dropped while the group
        // is shown, OnAimsChange starts the timer that can close it later.
        AbortDragSkill();
        RefreshSkillFlyLock();
    }

    private void OnFightModeChange()
    {
        // This is also needed if the scene always shows the fight buttons.
        ShowJumpAndQingGong();
        RefreshFightHudState();
    }

    /// <summary>After a lost connection the player is a new entity, and no event has told its states.</summary>
    private void OnUserBuilt()
    {
        ShowQingGongStage();
        OnFightModeChange();
    }

    private void OnAutoStateChange()
    {
        RefreshAutoBtn();
        // Can only close the fight group, so a change of the auto state doesn't open it here.
        AutoFightRefreshFightHudState();
    }

    private void OnCoexistSkillChange()
    {
        m_SkillRollItem?.FreshCoexistSkillInfo();
        foreach (var place in m_MainPlaces)
            place.Button?.FreshCoexistSkillInfo();
    }

    private void OnSkillPlayFx(ClientEvent request)
    {
        int skillId = request.GetParameter<int>(0);
        // Takes the first of the four places that shows the skill and does nothing if there is
        // none. Buttons outside the ring, such as the roll button, aren't searched.
        Array.Find(m_MainPlaces, place => place.Button?.GetSkillId() == skillId)?.Button?.PlayFx(request.GetParameter<string>(1));
    }

    /// <summary>After a change of weapon the ring of skills turns by half a turn, in the direction of the player's swipe.</summary>
    private void TurnSkillRing()
    {
        int swipe = LoginManager.GetInstance().m_RightFlag;
        if (swipe is not (SwipedOneWay or SwipedOtherWay) || this.Part<TweenAnimation>("root/skill_root/ak_root") is not { } turn)
            return;
        turn.Kill();
        turn.Transform.LocalEulerAngles = new Vector3(0, 0, swipe == SwipedOneWay ? -180 : 180);
        turn.EndValue = new Vector3(0, 0, swipe == SwipedOneWay ? 0 : 360);
        turn.RestartFromHere();
    }
}
