namespace Client.UI;

/// <summary>The border panel, which fills the edges when the screen is more square than the design.</summary>
public sealed partial class PanelCoreManager
{
    private bool m_BorderPanelRefreshDirty;

    /// <summary>The screen's shape when the border was last updated.</summary>
    private float m_BorderHeightScale = 1;
    private string m_BorderPanelName = "";

    public string BorderPanelName => m_BorderPanelName.Length > 0 ? m_BorderPanelName : m_BorderPanelName = Configuration.GetBorderPanelName();

    public bool NeedShowBorder()
    {
        if (AutoUIScale.s_HeightScale <= 1)
            return false;
        foreach (var info in m_PanelInfos.Values)
            if (info is { active: true, isLoaded: true, cfgUIPanelInfo: { pad_border: true } or { is_fullScreen: true } } && info.m_PanelName != BorderPanelName)
                return true;
        return false;
    }

    public void RefreshBorderPanelActive()
    {
        if (BorderPanelName.Length == 0)
            return;
        bool needed = NeedShowBorder();

        // The panel's real state is checked, because it may have been closed together with many others.
        CameraViewAdapt.switchFlag = needed;
        if (GetPanelInfo(BorderPanelName).active != needed)
            Show(BorderPanelName, needed, needed ? "the screen is squarer than the design" : "no panel needs a border");
    }

    private void MarkBorder(UIPanelInfo changed) => m_BorderPanelRefreshDirty |= changed.m_PanelName != BorderPanelName;

    private void RefreshBorder()
    {
        if (!m_BorderPanelRefreshDirty && m_BorderHeightScale == AutoUIScale.s_HeightScale)
            return;
        m_BorderPanelRefreshDirty = false;
        m_BorderHeightScale = AutoUIScale.s_HeightScale;
        RefreshBorderPanelActive();
    }
}
