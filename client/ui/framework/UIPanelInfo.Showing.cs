namespace Client.UI;

public sealed partial class UIPanelInfo
{
    /// <summary>The request that hides the world. It exists while this panel covers the whole screen.</summary>
    private IDisposable? m_WorldHold;

    private bool isOpen => state == EPanelState.Open;

    /// <summary>Shows the loaded object if the panel is open, with its sound and stage, and hides it otherwise.</summary>
    public void SetPanelActive()
    {
        if (panelObject is not { } panel)
            return;
        if (luaBehaviour.IsAlive())
            luaBehaviour.normalActive = true;
        panel.SetActive(isOpen);
        if (cfgUIPanelInfo is { active_notify: true })
            Guarded.Run("telling the scripts of a panel", this, static info => CallLuaMethodManager.SetUIPanelActive(info.m_PanelName, info.isOpen ? 1 : 0));
        if (!isOpen)
            return;

        if (m_PanelCanvas.IsAlive())
            m_PanelCanvas.OverrideSorting = true;
        int sound = TakeOpenAudio();
        if (sound != 0)
            SoundManager.GetInstance().PlaySound(sound, isUser: true, smooth: true);
        if (isfullscreen)
            m_WorldHold ??= CameraControl.instance?.HideWorld(EWorldRest.Layers);
        if (realBgName.Length > 0)
            ClientEventManager.GetInstance().PushEvent(ClientEventID.CE_UIScenePanelLoad_End, isImmediately: true, 0, m_PanelName, realBgName, cfgUIPanelInfo is { show_transition: true });
    }

    public void Close()
    {
        SetPanelActive();
        ShowWorld();
    }

    private void ShowWorld()
    {
        m_WorldHold?.Dispose();
        m_WorldHold = null;
    }

    /// <summary>Finds an object below the open panel by its name or path.</summary>
    public SceneObject? GetChildNodeByPath(string? nodeStr)
        => active && !string.IsNullOrEmpty(nodeStr) ? ObjectCommonUtils.GetChild(panelObject, nodeStr, includeSelf: false) : null;

    /// <summary>Returns the sound for showing the panel. There can be a different one for the first time that a role opens it.</summary>
    private int TakeOpenAudio()
    {
        if (cfgUIPanelInfo is not { } row)
            return 0;
        if (row.first_open_audio == 0 || !PrefsManager.ReadLocalDatabase(row.name, true, inRole: true))
            return row.open_audio;
        PrefsManager.SaveLocalDatabase(row.name, false, inRole: true);
        return row.first_open_audio;
    }
}
