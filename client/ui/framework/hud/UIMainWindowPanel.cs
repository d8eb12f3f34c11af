/*
 * Finds the HUD parts of the main window and turns client events into calls on them. InitUI hands
 * each part to AddUIPanelInfo, which fills two dictionaries under the same key: one holds the
 * object to show or hide, the other the component that takes state changes. CE_HUDActiveChange
 * rebuilds the set of banned names, and CE_HUDStateChange consults that set before it passes a
 * state on. The XP and function button events don't use these tables; they act directly on two
 * objects that InitUI keeps.
 */
using static Solen.Common.ClientEvent.ClientEventID;

namespace Client.UI;

/// <summary>
/// The window with the joystick, the status strip, the skill bar and the pets. Scripts show and hide these parts by the names of their objects.
/// </summary>
public sealed class UIMainWindowPanel : UIPanelBase
{
    private const int PlaceAmongPanels = 1;

    public static UIMainWindowPanel? instance;

    /// <summary>
    /// The names that the last CE_HUDActiveChange hid. Only names registered in m_UIPanelObjs get
    /// in.
    /// </summary>
    private readonly HashSet<string> m_BanPanelSet = [];
    private readonly Dictionary<string, SceneObject> m_UIPanelObjs = [];
    private readonly Dictionary<string, IHudPanelStateChange> m_UIPanelComponents = [];
    private SceneObject? m_XpEffectObj;
    private SceneObject? m_AniRoot;
    private UISkillBarPanel? m_UISkillBarPanel;

    public static UIMainWindowPanel? GetInstance() => instance.OrNull();

    public UISkillBarPanel? GetSkillBarPanel() => m_UISkillBarPanel;

    public void AddUIPanelInfo<T>(T? comp) where T : Component, IHudPanelStateChange
    {
        // A part that isn't found stays out of both dictionaries, so events that name it are
        // ignored.
        if (comp == null)
            return;
        // The key is the name of the component's object, not the path by which InitUI finds it.
        // Add throws on a duplicate, so two parts must not share a name.
        m_UIPanelObjs.Add(comp.Owner.Name, comp.Owner);
        m_UIPanelComponents.Add(comp.Owner.Name, comp);
    }

    protected override void OnStart()
    {
        InitUI();
        // Set after InitUI, so whoever gets the instance finds the parts already registered.
        instance = this;
    }

    protected override void OnRegisterUIEvent()
    {
        RegisterUIEvent(EUIEventType.UIEvent_Always, CE_HUDActiveChange, OnChangeHudActive);
        RegisterUIEvent(EUIEventType.UIEvent_Always, CE_HUDStateChange, OnChangeHudState);
    }

    protected override void OnShow() { }

    protected override void OnClose() { }

    protected override void OnRemove() { }

    private void InitUI()
    {
        m_XpEffectObj = this.Part("xp_status_effect");
        m_AniRoot = this.Part("root");
        Transform.SiblingIndex = PlaceAmongPanels;

        AddUIPanelInfo(this.PartWith<UIJoystickControlPanel>("root/PRo_Rocker"));
        AddUIPanelInfo(this.PartWith<UIBatteryPanel>("root/battery_panel"));
        AddUIPanelInfo(m_UISkillBarPanel = this.PartWith<UISkillBarPanel>("root/skillbar_panel"));
        AddUIPanelInfo(this.PartWith<UIPetSkillPanel>("root/skillbar_panel/root/skill_root/pet_skill"));

        // These are registered for the whole life of the panel. If it missed an event while it was hidden, the window would stay outside the screen.
        RegisterUIEvent(EUIEventType.UIEvent_Always, CE_XPStatus_Change, OnXpStatusChange);
        RegisterUIEvent(EUIEventType.UIEvent_Always, GE_OpenFuncBtnPanel, OnOpenFuncBtnPanel);
        RegisterUIEvent(EUIEventType.UIEvent_Always, GE_CloseFuncBtnPanel, OnCloseFuncBtnPanel);
    }

    /// <summary>The text has the form "name,false;name,true". Parts that it doesn't contain are shown.</summary>
    private void OnChangeHudActive(ClientEvent change)
    {
        if (change.GetParameter<string>(0) is not { } entries)
            return;
        // Starting from an empty set lets a part that an earlier text hid appear again.
        // "a,false;b,true" bans only a, if both are registered. A value that isn't a boolean bans
        // as well, while an entry without exactly one comma is skipped.
        m_BanPanelSet.Clear();
        foreach (string entry in entries.Split(';'))
            if (entry.Split(',') is [var name, var value] && m_UIPanelObjs.ContainsKey(name) && !(bool.TryParse(value, out bool isShown) && isShown))
                m_BanPanelSet.Add(name);

        foreach (var (name, part) in m_UIPanelObjs)
            part.SetActive(!m_BanPanelSet.Contains(name));
    }

    private void OnChangeHudState(ClientEvent change)
    {
        // A state for a banned part is dropped and not kept for the time when the part is shown
        // again.
        if (change.GetParameter<string>(0) is { } name && !m_BanPanelSet.Contains(name) && m_UIPanelComponents.TryGetValue(name, out var part))
            part.ChangeHudState(name, change.GetParameter<bool>(1));
    }

    private void OnXpStatusChange(ClientEvent change)
    {
        if (EntityManager.GetInstance().userEntity != null)
            m_XpEffectObj?.SetActive(false);
    }

    private void OnOpenFuncBtnPanel(ClientEvent opening) => m_AniRoot.PlayClip("main_window_out");

    private void OnCloseFuncBtnPanel(ClientEvent closing) => m_AniRoot.PlayClip(closing.GetParameter<bool>(0) ? "main_window_reset" : "main_window_in");
}
