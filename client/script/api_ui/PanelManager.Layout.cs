using Engine.UI;

namespace Client.Script;

/// <summary>Switches the automatic arrangement of child objects on and off.</summary>
public partial class PanelManager
{
    public static void SetHorizontalLayout(WidgetAddress obj, int active) => SwitchLayout(obj.Object?.GetComponent<HorizontalLayoutGroup>(), active == 1);

    public static void SetVerticalLayout(WidgetAddress obj, int active) => SwitchLayout(obj.Object?.GetComponent<VerticalLayoutGroup>(), active == 1);

    /// <summary>A group that is already on arranges its children again.</summary>
    private static void SwitchLayout(LayoutGroup? group, bool active)
    {
        if (group == null)
            return;
        group.Enabled = false;
        group.Enabled = active;
    }
}
