using Engine.UI;

namespace Client.Script;

/// <summary>Groups that lay out their children.</summary>
public partial class PanelManager
{
    public static void SetHorizontalLayout(WidgetAddress obj, int active) => SwitchLayout(obj.Object?.GetComponent<HorizontalLayoutGroup>(), active == 1);

    public static void SetVerticalLayout(WidgetAddress obj, int active) => SwitchLayout(obj.Object?.GetComponent<VerticalLayoutGroup>(), active == 1);

    /// <summary>A group that is on already lays its children out anew.</summary>
    private static void SwitchLayout(LayoutGroup? group, bool active)
    {
        if (group == null)
            return;
        group.Enabled = false;
        group.Enabled = active;
    }
}
