namespace Client.UI;

/// <summary>Closes many panels at once: for a new scene, the guide, a burst of power, another layout.</summary>
public sealed partial class PanelCoreManager
{
    private const string GuideFilterPanel = "FilterSelectPanel";

    /// <summary>Panels are laid out for a keyboard.</summary>
    public static bool s_HudPc;

    /// <summary>The panels that a burst of power has closed for its time, in the order in which they open again. They stay loaded.</summary>
    private readonly List<string> mXpCloseCaches = [];

    /// <param name="force">Also those that outlive a change of scene.</param>
    public void ChangeSceneCloseAllUI(bool force)
        => CloseAll((_, row) => row.layer is not (LAYER_MAIN or LAYER_TOP) && (force || EndsWithScene(row)), "a new scene");

    /// <summary>Clears the way to what the guide shows.</summary>
    public void CloseAllUIByGuide(string panelName, bool force)
        => CloseAll((info, row) => row.layer != LAYER_MAIN && info.m_PanelName != panelName && info.m_PanelName != GuideFilterPanel
            && (force || EndsWithScene(row)), "the guide");

    // A cutscene closes its panels at its end, and opens them before its beginning. Without them nobody could read on or skip it, and it would
    // stand still for ever.
    private static bool EndsWithScene(CfgUIPanelInfo row)
        => row.change_scene_close && (row.layer != LAYER_CINEMA || !CinemaManager.GetInstance().IsPlayingCutscene());

    /// <summary>A burst of power begins. Its end opens again what this closes. A cutscene that meets it keeps its panels.</summary>
    public void CloseAllXPUseless()
    {
        // In the order of their opening none of them will close another one.
        string[] names = [.. NamesOfActive((_, row) => !row.xp_use && row.layer != LAYER_CINEMA).OrderBy(m_ActivePopPanelList.IndexOf)];
        foreach (string name in names)
        {
            CloseWithoutReturn(name, "a burst of power");
            mXpCloseCaches.Add(name);
        }
    }

    public void RestoreAllXPUseless()
    {
        string[] closed = [.. mXpCloseCaches];
        mXpCloseCaches.Clear();
        foreach (string name in closed)
            Show(name, active: true, "the burst of power is over");
    }

    public void CloseHudPanel()
    {
        foreach (string name in NamesOfActive((_, row) => row.layer == LayerFullPop))
        {
            // Closing this panel must not bring back what was open before it.
            GetPanelInfo(name).m_OpenBefore = null;
            Show(name, active: false, "the game is cleared");
        }
    }

    public bool IsOnShowFullScreen() => m_ActivePopPanelList.Exists(name => Find(name) is { isfullscreen: true });

    /// <summary>Changes between the layouts for touch and keyboard.</summary>
    /// <param name="immediately">Panels that have two forms are loaded anew.</param>
    /// <param name="value">Whether the keyboard's comes.</param>
    public void OnPcHudLayoutChange(bool immediately, bool value)
    {
        if (value == s_HudPc || immediately && Configuration.cfgPCChangeUIs == null)
            return;
        string[] open = immediately ? UnloadPanelsOfTwoLayouts() : [];
        s_HudPc = value;
        foreach (string name in open)
            Show(name, active: true, "another layout");
    }

    /// <summary>Gives those that were open.</summary>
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

    /// <summary>Closes panels for good: also those that would open later, when a burst of power is over or when they have been fetched.</summary>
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
