namespace Client.UI;

/// <summary>Closed panels stay loaded for a while, so that they open quickly. This unloads them, one at a time.</summary>
public sealed partial class PanelCoreManager
{
    /// <summary>How many frames pass between two unloadings.</summary>
    public const int UPDATE_TIME = 10;

    /// <summary>For how many seconds a closed panel stays loaded at least.</summary>
    public const float DELETE_TIME = 10;

    /// <summary>The kind of panel that is never unloaded.</summary>
    private const int NeverUnloaded = 100;

    /// <summary>How many seconds pass between two unloadings of the interface's unused resources.</summary>
    public static float s_unload_interval = 10;

    /// <summary>If more closed panels than this are loaded, some are unloaded at once.</summary>
    public static int CACHE_PANEL_COUNT = 5;

    /// <summary>The closed panels that are still loaded, in the order in which they were closed.</summary>
    private readonly List<string> m_ClosePanelList = [];

    private double? m_StaUnloadUIResTime;
    private double m_LastUnloadUIResTime;

    /// <summary>Unloads a closed panel if its row and the device allow it.</summary>
    /// <param name="auto_delete">True when panels are unloaded by the timer. Then there are more conditions.</param>
    /// <param name="returnLogin">When true, the panel is unloaded even if its row keeps it on devices like this one.</param>
    /// <param name="pcHudChange">When true, the panel is unloaded even if its row says that it never is.</param>
    public bool DestroyUIPanel(string panelName, bool auto_delete, bool returnLogin, bool pcHudChange)
    {
        if (Find(panelName) is not { } info || info.cfgUIPanelInfo is not { } row)
            return false;
        int deviceLevel = (int)SolenAdapterSetting.hard_ware_level;
        if (!pcHudChange && (row.destroy_type == NeverUnloaded || deviceLevel < row.destroy_type && !returnLogin || mXpCloseCaches.Contains(panelName)))
            return false;
        if (auto_delete && (deviceLevel < row.remove_type || Time.Now < info.destroy_time || !info.isLoaded))
            return false;
        if (info.active)
        {
            Log.Warning($"{panelName} is Active");
            return false;
        }

        // Loading can't be stopped. The panel stays in the list and is unloaded afterwards.
        if (info.isLoading)
            return false;
        m_ClosePanelList.Remove(panelName);
        return info.UnloadPanel();
    }

    /// <summary>Unloads all closed panels that can be unloaded, and lets the scripts release unused memory.</summary>
    public void ClearAllUselessRes(bool returnLogin)
    {
        // The list is copied, because scripts that are told of the unloading may open and close panels.
        foreach (string panelName in Enumerable.Reverse(m_ClosePanelList).ToArray())
            DestroyUIPanel(panelName, auto_delete: false, returnLogin, pcHudChange: false);
        Util.ClearMemory();
    }

    private void UnloadOldestPanel()
    {
        for (int i = 0; i < m_ClosePanelList.Count; i++)
            if (DestroyUIPanel(m_ClosePanelList[i], auto_delete: true, returnLogin: false, pcHudChange: false))
                return;
    }

    private void OnPanelShow(UIPanelInfo info)
    {
        if (info.cfgUIPanelInfo is not { } row)
            return;
        if (row.enable_unload && Time.Now > m_LastUnloadUIResTime + s_unload_interval)
        {
            m_LastUnloadUIResTime = Time.Now;
            m_StaUnloadUIResTime = Time.Now + Configuration.unload_fixed;
        }
        m_BorderPanelRefreshDirty = true;
    }

    private void UnloadScheduledResources()
    {
        if (!(Time.Now >= m_StaUnloadUIResTime))
            return;
        m_StaUnloadUIResTime = null;
        ResourceManager.UnloadRes(EUnloadResType.EUnloadRes_UI);
    }
}
