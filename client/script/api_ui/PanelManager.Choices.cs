/*
 * Gives scripts access to the dropdowns, toggles, tab groups and rule buttons of a panel. Most
 * methods find the widget by its address and pass the call on, and a missing widget makes them do
 * nothing or return a neutral value. Scripts get numbers in some places where the widgets use
 * booleans. InstantiateTab does the most: it copies a tab, links it to its group and registers it
 * with the panel.
 */
using Engine.Scripting;

namespace Client.Script;

/// <summary>Dropdowns, toggles, tabs and the buttons that open the rules.</summary>
public partial class PanelManager
{
    public static void InitDropdownValue(int pid, int compid, string[] content, int index) =>
        new PanelAddress(pid).Behaviour?.InitDropdownView(compid, content, index);

    public static string GetCurDropdowmValue(int pid, int compid) => new WidgetAddress(pid, compid).Dropdown?.CaptionText?.Text ?? "";

    public static void SetDropdownEnable(int pid, int compid, bool enable) => new PanelAddress(pid).Behaviour?.SetDropdownEnable(compid, enable);

    public static void SetDropdownValue(int pid, int compid, int value) => new WidgetAddress(pid, compid).Dropdown?.Value = value;

    public static void DropdownShow(int pid, int compid) => new WidgetAddress(pid, compid).Dropdown?.Show();

    public static void SetToggleisOn(WidgetAddress toggle, bool ison) => toggle.Toggle?.IsOn = ison;

    /// <summary>
    /// A missing toggle also gives 0, the same as one that is off.
    /// </summary>
    public static int GetToggleValue(WidgetAddress toggle) => toggle.Toggle is { IsOn: true } ? 1 : 0;

    /// <summary>Each call adds another function.</summary>
    public static void OnToggleValueChange(WidgetAddress toggle, ScriptFunction? func) => toggle.Toggle?.ValueChanged.Add(on => func?.Call().With(on).Run());

    public static void SetUITabClick(WidgetAddress tabs, ScriptFunction? luafunc) => tabs.Panel?.SetUITabClick(tabs.Id, luafunc);

    public static void SetActiveTab(WidgetAddress tabs, int tabIndex) => tabs.Panel?.SetActiveTab(tabs.Id, tabIndex);

    /// <summary>
    /// The -1 stands for a missing panel, since 0 could be taken for a real tab.
    /// </summary>
    public static int SelectIndex(WidgetAddress tabs) => tabs.Panel?.SelectIndex(tabs.Id) ?? -1;

    /// <summary>
    /// Only 1 shows the red point; any other number hides it.
    /// </summary>
    public static void SetTabRedPointActive(WidgetAddress tabs, int tabIndex, int value) => tabs.Tabs?.SetTabRedPointActive(tabIndex, value == 1);

    public static void SetTabTagActive(WidgetAddress tabs, int tabIndex, int index) => tabs.Tabs?.SetTabTagActive(tabIndex, index);

    /// <summary>Copies a tab into a group. Returns the number of the copy among the panel's parts, or -1.</summary>
    public static int InstantiateTab(int pid, int template_id, int tabGroup_id)
    {
        var template = new WidgetAddress(pid, template_id);
        // The group is checked first, so nothing is copied when there is no group to hold the
        // result.
        if (new WidgetAddress(pid, tabGroup_id).Tabs is not { } group || CopyInto(template.Object, group.Owner) is not { } copy)
            return -1;
        // The link is made before the copy becomes a part of the panel. A copy without a YuloTab
        // is still registered and gets a number.
        copy.GetComponent<YuloTab>()?.tabGroup = group;
        return PanelCoreManager.AddPart(template.Panel!, copy);
    }

    public static void SetRuleId(WidgetAddress button, int ruleId, int picId)
    {
        // Both numbers are set together, so a later TriggerRule doesn't combine a new rule with an
        // old picture.
        if (button.Rule is { } found)
            (found.rule_id, found.pic_id) = (ruleId, picId);
    }

    public static void TriggerRule(WidgetAddress button) => button.Rule?.OnPointerClick();
}
