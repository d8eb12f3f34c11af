namespace Client.UI;

/// <summary>Closes many panels at once: for a new scene, for the guide, during a full-screen skill, and when the layout changes.</summary>
public sealed partial class PanelCoreManager
{
    private const string GuideFilterPanel = "FilterSelectPanel";

    /// <summary>True while panels use the layout for a keyboard.</summary>
    public static bool s_HudPc;

    /// <summary>The panels that a full-screen skill has closed for its duration, in the order in which they open again. They stay loaded.</summary>
    private readonly List<string> mXpCloseCaches = [];

    /// <summary>Closes the panels that don't stay open when the scene changes or, with force, also those that do.</summary>
    public void ChangeSceneCloseAllUI(bool force)
        => CloseAll((_, row) => row.layer is not (LAYER_MAIN or LAYER_TOP) && (force || EndsWithScene(row)), "a new scene");

    /// <summary>Closes the panels that could hide the element that the guide shows.</summary>
    public void CloseAllUIByGuide(string panelName, bool force)
        => CloseAll((info, row) => row.layer != LAYER_MAIN && info.m_PanelName != panelName && info.m_PanelName != GuideFilterPanel
            && (force || EndsWithScene(row)), "the guide");

    // Whether a panel closes when the scene changes. The panels of a running cutscene stay open, because the cutscene needs them and
    // closes them itself at its end.
    private static bool EndsWithScene(CfgUIPanelInfo row)
        => row.change_scene_close && (row.layer != LAYER_CINEMA || !CinemaManager.GetInstance().IsPlayingCutscene());

    /// <summary>Called when a full-screen skill begins. The panels are opened again at its end. Those of a running cutscene stay open.</summary>
    public void CloseAllXPUseless()
    {
        // Sorted by when they were opened, so that none of them closes another when they open again.
        string[] names = [.. NamesOfActive((_, row) => !row.xp_use && row.layer != LAYER_CINEMA).OrderBy(m_ActivePopPanelList.IndexOf)];
        foreach (string name in names)
        {
            CloseWithoutReturn(name, "a full-screen skill");
            mXpCloseCaches.Add(name);
        }
    }

    public void RestoreAllXPUseless()
    {
        string[] closed = [.. mXpCloseCaches];
        mXpCloseCaches.Clear();
        foreach (string name in closed)
            Show(name, active: true, "the full-screen skill is over");
    }

    public void CloseHudPanel()
    {
        foreach (string name in NamesOfActive((_, row) => row.layer == LayerFullPop))
        {
            // Otherwise the panels that were open before this one would be opened again.
            GetPanelInfo(name).m_OpenBefore = null;
            Show(name, active: false, "the game is cleared");
        }
    }

    public bool IsOnShowFullScreen() => m_ActivePopPanelList.Exists(name => Find(name) is { isfullscreen: true });

    /// <summary>Switches between the layouts for touch and for a keyboard.</summary>
    /// <param name="immediately">Whether panels that differ between the layouts are unloaded, and those that were open are opened again.</param>
    /// <param name="value">True for the keyboard layout.</param>
    public void OnPcHudLayoutChange(bool immediately, bool value)
    {
        if (value == s_HudPc || immediately && Configuration.cfgPCChangeUIs == null)
            return;
        string[] open = immediately ? UnloadPanelsOfTwoLayouts() : [];
        s_HudPc = value;
        foreach (string name in open)
            Show(name, active: true, "another layout");
    }

    /// <summary>Unloads the panels that differ between the layouts, and returns those that were open.</summary>
    private string[] UnloadPanelsOfTwoLayouts()
    {
        string[] names = [.. Configuration.cfgPCChangeUIs!.Select(pair => pair.name).Where(name => name.Length > 0)];
        string[] open = [.. names.Where(name => IsPanelActive(name, realActive: false))];
        foreach (string name in names)
        {
            if (open.Contains(name))
                Show(name, active: false, "another layout");
            else if (!m_ClosePanelList.Contains(name))
                continue;
            DestroyUIPanel(name, auto_delete: false, returnLogin: false, pcHudChange: true);
        }
        return open;
    }

    /// <summary>Closes panels for good. Panels that would open by themselves later, after a full-screen skill or a download, no longer do so.</summary>
    private void CloseAll(Func<UIPanelInfo, CfgUIPanelInfo, bool> fits, string why)
    {
        mXpCloseCaches.RemoveAll(Fits);
        m_AwaitedPanels.RemoveWhere(Fits);
        if (Fits(m_AwaitedWindow))
            m_AwaitedWindow = "";
        foreach (string name in NamesOfActive(fits))
            CloseWithoutReturn(name, why);

        bool Fits(string name) => Find(name) is { cfgUIPanelInfo: { } row } info && fits(info, row);
    }
}
