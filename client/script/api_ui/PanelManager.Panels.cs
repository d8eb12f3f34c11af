using Client.UI;

namespace Client.Script;

/// <summary>Opening, closing and asking for panels by name.</summary>
public partial class PanelManager
{
    private const string PanelSuffix = "Panel";

    /// <summary>Opens a panel for 1 and closes it for any other value. "Bag" is short for "BagPanel".</summary>
    public static void ShowPanel(string? panelName, int show)
    {
        if (!string.IsNullOrEmpty(panelName))
            PanelCoreManager.GetInstance().ShowUIPanel(FullName(panelName), show == 1);
    }

    /// <summary>Opens a panel in front of another stage, which it keeps from now on.</summary>
    public static void ShowPanelAndUIScene(string? panelName, string? uiSceneName)
    {
        if (!string.IsNullOrEmpty(panelName))
            PanelCoreManager.GetInstance().ShowUIPanel(FullName(panelName), true, "", uiSceneName ?? "");
    }

    private static string FullName(string panelName) => panelName.Contains(PanelSuffix) ? panelName : panelName + PanelSuffix;
}
