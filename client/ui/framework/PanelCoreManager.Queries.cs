namespace Client.UI;

/// <summary>Returns information about panels. These methods don't create a record for a panel that was never used.</summary>
public sealed partial class PanelCoreManager
{
    /// <param name="realActive">Whether its object must be loaded too.</param>
    public bool IsPanelActive(string panelName, bool realActive) => Find(panelName) is { active: true } info && (!realActive || info.isLoaded);

    public bool IsPanelLoaded(string panelName) => Find(panelName) is { isLoaded: true };

    /// <summary>True when the panel should be open but its object isn't loaded yet.</summary>
    public bool IsComing(string panelName) => IsAwaited(panelName) || Find(panelName) is { active: true, isLoaded: false };

    public bool IsInited(string panelName) => Find(panelName) is { isInited: true };

    public bool IsActiveAndEnabled(string panelName) => Find(panelName)?.panelObject is { IsActive: true };

    /// <summary>Does the same, but is also true for a panel that isn't loaded.</summary>
    public bool IsActiveAndEnabledEx(string panelName) => Find(panelName) is { } info && info.panelObject is null or { IsActive: true };

    /// <summary>Whether a part of a visible panel is visible. A part that doesn't exist counts as visible.</summary>
    public bool IsChildActiveAndEnabled(string panelName, string? target)
    {
        // The name may still contain a placeholder that a script hasn't replaced.
        if (target?.Contains("{1}") == true || Find(panelName)?.panelObject is not { IsActive: true } panel)
            return false;
        return ObjectCommonUtils.GetChild(panel, target, includeSelf: false)?.IsActive ?? true;
    }

    public bool IsPanelLayerVisible(int layer) => FirstActive((_, row) => row.layer == layer) != null;

    /// <summary>Finds an object by a path that begins with the panel's name.</summary>
    public SceneObject? GetUIObjByPath(string? objPath)
        => objPath?.Split('/', 2) is [var panelName, var path] ? Find(panelName)?.GetChildNodeByPath(path) : null;

    /// <summary>Finds an object by the second name of the path only.</summary>
    public SceneObject? GetGuideUIObjByPath(string? objPath)
        => objPath?.Split('/') is [var panelName, var child, ..] ? Find(panelName)?.GetChildNodeByPath(child) : null;

    private UIPanelInfo? Find(string? panelName) => panelName != null ? m_PanelInfos.GetValueOrDefault(panelName) : null;

    /// <summary>Returns the first open panel whose row fits. The panels are in the order in which they were first used.</summary>
    private UIPanelInfo? FirstActive(Func<UIPanelInfo, CfgUIPanelInfo, bool> fits)
    {
        foreach (var info in m_PanelInfos.Values)
            if (info.active && info.cfgUIPanelInfo is { } row && fits(info, row))
                return info;
        return null;
    }

    private List<string> NamesOfActive(Func<UIPanelInfo, CfgUIPanelInfo, bool> fits)
        => [.. m_PanelInfos.Values.Where(info => info.active && info.cfgUIPanelInfo is { } row && fits(info, row)).Select(info => info.m_PanelName)];
}
