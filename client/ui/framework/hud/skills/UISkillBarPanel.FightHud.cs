using Engine.Animation;

namespace Client.UI;

/// <summary>
/// Switches between two groups of buttons. The fight group is shown during a fight, where the scene asks for it, and for some
/// seconds after one of its buttons was touched. Otherwise, and while riding, the group with the flight controls is shown. The
/// tween of a group hides it when it plays forwards.
/// </summary>
public sealed partial class UISkillBarPanel
{
    /// <summary>True while a finger is on a fight button. Scripts also set it.</summary>
    public static bool s_PressHudFightArea;

    private TweenComponent? m_twn_hid;
    private TweenComponent? m_skill_twn_hid;
    private TweenComponent? m_normal_twn_hid;
    private bool m_FightHudShowState;
    private bool m_AlwaysShowHudState;
    private bool m_CheckRecoverHudState;
    private float m_RecoverHudStateTime;
    private SceneObject? m_CacelCastArea;

    /// <summary>The buttons with which the player is aiming. The cancel area is for the latest one.</summary>
    private readonly List<UISkillBarItem> m_AimingButtons = [];

    public bool IsFightHudShow => m_FightHudShowState;

    private static bool IsAtPeace => User is { propertyModule.fightMode: 0 };

    private static bool IsRiding => User is { mountModule.m_IsRide: true };

    /// <summary>True if nothing but a touch keeps the fight group open.</summary>
    private bool IsFightHudIdle => IsRiding || IsAtPeace && !m_AlwaysShowHudState;

    private bool IsFightHudForced => m_AlwaysShowHudState && m_FightHudShowState;

    private UISkillBarItem? m_DragSkillBarItem => m_AimingButtons.LastOrDefault();

    public bool IsDragSkill() => m_AimingButtons.Count > 0;

    public void AbortDragSkill()
    {
        foreach (var button in m_AimingButtons)
            button.AbortDragSkill();
        ForgetEndedAims();
    }

    public override void ChangeHudState(string activeName, bool show)
    {
        if (show)
            m_twn_hid?.PlayBackwards();
        else
            m_twn_hid?.PlayForwards();
    }

    public void SetFightHudState(bool fightState)
    {
        ShowJumpAndQingGong();
        m_FightHudShowState = fightState;
        ShowGroup(m_skill_twn_hid, fightState);
        ShowGroup(m_normal_twn_hid, !fightState);
        ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_SkillBarPanel_State_Change);
    }

    /// <summary>Called when a fight button was touched: shows the fight group for some seconds.</summary>
    public void CheckSetFightHudState()
    {
        if (IsFightHudForced)
            return;
        StartRecoverTimer();
        if (IsAtPeace || !m_FightHudShowState)
            SetFightHudStateAndTell(fightState: true);
    }

    public void RefreshFightHudState()
    {
        if (!IsFightHudForced && User is { propertyModule.fightMode: not 0 })
            SetFightHudState(fightState: true);
        else
            AutoFightRefreshFightHudState();
    }

    /// <summary>Hides the fight group unless there is a reason to show it.</summary>
    public void AutoFightRefreshFightHudState()
    {
        if (!IsFightHudForced && IsAtPeace && !IsDragSkill() && !s_PressHudFightArea && !m_CheckRecoverHudState)
            SetFightHudState(fightState: false);
    }

    private void StartRecoverTimer() => (m_CheckRecoverHudState, m_RecoverHudStateTime) = (true, SettingMgr.GetInstance().recover_hud_time);

    private static void ShowGroup(TweenComponent? hiding, bool isShown)
    {
        if (hiding == null)
            return;
        if (isShown)
        {
            hiding.Owner.SetActive(true);
            hiding.PlayBackwards();
        }
        else
        {
            hiding.PlayForwards();
        }
    }

    private void InitFightHud()
    {
        m_twn_hid = this.Part<TweenComponent>("root");
        m_skill_twn_hid = FindGroup("root/skill_root");
        m_normal_twn_hid = FindGroup("root/normal");

        m_CacelCastArea = this.HiddenPart("cancel_area");
        m_CacelCastArea.Listener()?.onEnter.Add(() => m_DragSkillBarItem?.CancelCast());
        m_CacelCastArea.Listener()?.onExit.Add(() => m_DragSkillBarItem?.CancelCancelCast());
    }

    private TweenComponent? FindGroup(string path)
    {
        var hiding = this.Part<TweenComponent>(path);
        hiding?.WhenCompleted.Add(() => hiding.Owner.SetActive(false));
        return hiding;
    }

    private void UpdateFightHud()
    {
        // Aiming can end without an event, as when a steered skill ends or a button is hidden.
        ForgetEndedAims();
        if (!m_CheckRecoverHudState || IsDragSkill())
            return;
        m_RecoverHudStateTime -= Time.Delta;
        if (m_RecoverHudStateTime >= 0)
            return;
        m_CheckRecoverHudState = s_PressHudFightArea = false;
        if (IsFightHudIdle)
            SetFightHudStateAndTell(fightState: false);
    }

    private void SetFightHudStateAndTell(bool fightState)
    {
        SetFightHudState(fightState);
        CallLuaMethodManager.SetHudFightState(fightState);
    }

    private void SetAiming(UISkillBarItem? button, bool isAiming)
    {
        if (button == null)
            return;
        m_AimingButtons.Remove(button);
        if (isAiming)
            m_AimingButtons.Add(button);
        OnAimsChange();
    }

    private void ForgetEndedAims()
    {
        if (m_AimingButtons.RemoveAll(static button => !button.IsDragSkill()) > 0)
            OnAimsChange();
    }

    private void OnAimsChange()
    {
        m_CacelCastArea?.SetActive(IsDragSkill());

        // The fight may have ended while the player was aiming. Then the group must be hidden after some seconds.
        if (!IsDragSkill() && m_FightHudShowState && !m_AlwaysShowHudState && !s_PressHudFightArea)
            StartRecoverTimer();
    }

    private void RefreshForcedFightHud()
    {
        m_AlwaysShowHudState = GameSceneManager.GetInstance().always_show_hud;
        if (!m_AlwaysShowHudState)
        {
            RefreshFightHudState();
            return;
        }
        m_CheckRecoverHudState = false;
        SetFightHudState(fightState: true);
    }

    private void OnSkillAreaPressDown()
    {
        SetFightAreaPressed(isPressed: true);
        OnFightPressChange();
    }

    private void OnSkillAreaPressUp()
    {
        SetFightAreaPressed(isPressed: false);
        OnFightPressChange();
    }

    private static void SetFightAreaPressed(bool isPressed)
    {
        s_PressHudFightArea = isPressed;
        CallLuaMethodManager.SetHudFightPressState(isPressed);
    }

    private void OnFightPressChange()
    {
        if (s_PressHudFightArea)
            m_CheckRecoverHudState = false;
        else
            CheckSetFightHudState();
    }
}
