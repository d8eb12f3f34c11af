using Engine.Animation;

namespace Client.UI;

/// <summary>
/// The fight group comes up in a fight, where the scene asks for it, and for some seconds after a fight control was touched; otherwise, and
/// for riders, the group with the flight controls shows. Each group's tween hides it when played forwards.
/// </summary>
public sealed partial class UISkillBarPanel
{
    /// <summary>A finger rests on a fight control. Scripts write it too.</summary>
    public static bool s_PressHudFightArea;

    private TweenComponent? m_twn_hid;
    private TweenComponent? m_skill_twn_hid;
    private TweenComponent? m_normal_twn_hid;
    private bool m_FightHudShowState;
    private bool m_AlwaysShowHudState;
    private bool m_CheckRecoverHudState;
    private float m_RecoverHudStateTime;
    private SceneObject? m_CacelCastArea;

    /// <summary>The buttons with which fingers are aiming. The cancel area belongs to the latest.</summary>
    private readonly List<UISkillBarItem> m_AimingButtons = [];

    public bool IsFightHudShow => m_FightHudShowState;

    private static bool IsAtPeace => User is { propertyModule.fightMode: 0 };

    private static bool IsRiding => User is { mountModule.m_IsRide: true };

    /// <summary>Without a touch there is nothing that keeps the fight group up.</summary>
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

    /// <summary>A fight control was touched.</summary>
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

    /// <summary>Takes the fight group down unless something holds it up.</summary>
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
        // Aims also end without an event: a steered skill does, and a button that goes away.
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

        // The fight may have ended while the player aimed, and the aim alone has kept the group up.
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
