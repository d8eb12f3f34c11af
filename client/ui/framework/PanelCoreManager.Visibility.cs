using System.Numerics;
using Engine.UI;
using Engine.Window;

namespace Client.UI;

/// <summary>
/// Hides and shows whole groups of panels: the main interface behind a full-screen panel, and everything except the cutscene during a cutscene.
/// </summary>
public sealed partial class PanelCoreManager
{
    /// <summary>
    /// While the player is in the world, a hidden group is moved by this much instead of being deactivated, so that its panels keep running.
    /// </summary>
    public static readonly Vector3 m_TemPos = new(100000, 0, 0);

    /// <summary>True if hidden groups are deactivated. That is so before the player enters the world.</summary>
    public bool m_EnableActiveUIRoot = true;

    private bool m_IsShowMainRoot = true;
    private bool m_IsShowPopRoot = true;

    public bool isShowMainRoot => m_IsShowMainRoot;

    public bool isShowPopRoot => m_IsShowPopRoot;

    public bool enableActiveUIRoot { set => m_EnableActiveUIRoot = value; }

    private bool HidesByDeactivating => m_EnableActiveUIRoot || SettingMgr.GetInstance().hide_ui_root;

    /// <summary>True if no open panel replaces the main interface.</summary>
    public bool IsShowMain() => !m_ActivePopPanelList.Exists(name => Find(name)?.cfgUIPanelInfo is { layer: LayerFullPop, showMain: false });

    /// <param name="show">Whether the main interface is shown.</param>
    /// <param name="checkAudio">Whether the sounds of the scene are faded too.</param>
    public void ShowMain(bool show, bool checkAudio)
    {
        if (!m_MainRootTrans.IsAlive())
            return;
        bool isNew = show != m_IsShowMainRoot;
        m_IsShowMainRoot = show;
        if (isNew)
        {
            // The scripts are told before anything changes. They may open or close a panel and thereby change the result.
            Guarded.Run("telling the scripts of the main interface", () => CallLuaMethodManager.SetMainUIActive(show ? 1 : 0));
            if (m_IsShowMainRoot != show)
                return;

            // The hidden main interface may only have been moved away. So controls that the player is touching must be released.
            if (!show)
                Input.FeedReleasePointers();
            if (checkAudio && SoundManager.s_EnableAudioMixer && Configuration.GetAudioSnapshot() is { Length: > 0 } snapshot)
                SoundManager.GetInstance().ChangeToAudioMixerSnapshot(show ? GameSceneManager.GetInstance().cur_audio_snapshot : snapshot, SoundManager.s_DefChangeSnapshotTime);
        }
        SetMainUIActive(show);
        PanelManager.SetAllHeadActive(show);
    }

    public void SetMainUIActive(bool active)
    {
        if (!m_MainRootTrans.IsAlive())
            return;
        if (HidesByDeactivating)
        {
            m_MainRootTrans.Owner.SetActive(active);
            m_MainRootTrans.LocalPosition = Vector3.Zero;
        }
        else
        {
            m_MainRootTrans.Owner.SetActive(true);
            if (active)
            {
                m_MainRootTrans.LocalPosition = Vector3.Zero;
            }
            else
            {
                m_MainRootTrans.Position += m_TemPos;

                // The hidden interface keeps running, but must not receive what the player types.
                if (EventSystem.Selected?.Transform.IsBelow(m_MainRootTrans) == true)
                    EventSystem.Selected = null;
            }
        }
        if (m_MainRootCanvas.IsAlive())
            m_MainRootCanvas.Enabled = active;
    }

    public void ShowPop(bool show)
    {
        if (!m_PopRootTrans.IsAlive())
            return;
        if (!show)
            ClientEventManager.GetInstance().PushEventToLua(ClientEventID.CE_PopConceal, isImmediately: true);
        m_IsShowPopRoot = show;
        m_PopRootTrans.Owner.SetActive(show);
    }

    /// <summary>Hides everything except the cutscene, or shows it again when the last panel of the cutscene has closed.</summary>
    public void SetCinemaUIState(bool active)
    {
        if (active)
        {
            ShowMain(show: false, checkAudio: false);
            ShowPop(false);
        }
        else if (m_CinemaPanelList.Count == 0)
        {
            ShowMain(IsShowMain(), checkAudio: false);
            ShowPop(true);
            foreach (var root in m_UIRoots.Values)
                if (root.IsAlive() && root.GetComponent<Canvas>() is { } canvas)
                    canvas.OverrideSorting = true;
            SolenUISceneManager.GetInstance().ShowLate();
        }
        else
            return;
        if (m_CinemaRootTrans.IsAlive())
            m_CinemaRootTrans.Owner.SetActive(active);
    }

    /// <summary>Called when the player has entered the world: activates the main interface, but away from the screen until it is shown.</summary>
    public void CheckEnterMainUIActive()
    {
        if (m_MainRootTrans is not { IsDestroyed: false, Owner.ActiveSelf: false })
            return;
        m_MainRootTrans.Position += m_TemPos;
        m_MainRootTrans.Owner.SetActive(true);
    }

    /// <summary>Moves shown groups back if something has moved them.</summary>
    public void CheckUIRootShow()
    {
        if (HidesByDeactivating)
            return;
        if (m_IsShowMainRoot && m_MainRootTrans.IsAlive() && m_MainRootTrans.LocalPosition.Y != 0)
        {
            m_MainRootTrans.LocalPosition = Vector3.Zero;
            if (m_MainRootCanvas.IsAlive())
                m_MainRootCanvas.Enabled = true;
        }
        if (m_IsShowPopRoot && m_PopRootTrans.IsAlive() && m_PopRootTrans.LocalPosition.Y != 0)
            m_PopRootTrans.LocalPosition = Vector3.Zero;
    }

    private void OnScreenOrientationChange(ClientEvent clientEvent)
    {
        foreach (var info in m_PanelInfos.Values)
            info.AdapterLiuHaiPing();
    }

    private void OnRefreshMainRoot(ClientEvent clientEvent) => ShowMain(m_IsShowMainRoot, checkAudio: true);
}
