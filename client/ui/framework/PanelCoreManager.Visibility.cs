using System.Numerics;
using Engine.UI;
using Engine.Window;

namespace Client.UI;

/// <summary>Shows and hides whole roots: the main interface behind a full panel, all but the cutscene during a cutscene.</summary>
public sealed partial class PanelCoreManager
{
    /// <summary>In the world a hidden root is moved away, so that its panels keep running.</summary>
    public static readonly Vector3 m_TemPos = new(100000, 0, 0);

    /// <summary>Hidden roots are inactive, as before the world is entered.</summary>
    public bool m_EnableActiveUIRoot = true;

    private bool m_IsShowMainRoot = true;
    private bool m_IsShowPopRoot = true;

    public bool isShowMainRoot => m_IsShowMainRoot;

    public bool isShowPopRoot => m_IsShowPopRoot;

    public bool enableActiveUIRoot { set => m_EnableActiveUIRoot = value; }

    private bool HidesByDeactivating => m_EnableActiveUIRoot || SettingMgr.GetInstance().hide_ui_root;

    /// <summary>Whether no open panel stands in for the main interface.</summary>
    public bool IsShowMain() => !m_ActivePopPanelList.Exists(name => Find(name)?.cfgUIPanelInfo is { layer: LayerFullPop, showMain: false });

    /// <param name="show">Whether the main interface shows.</param>
    /// <param name="checkAudio">Whether the sounds of the scene fade with it.</param>
    public void ShowMain(bool show, bool checkAudio)
    {
        if (!m_MainRootTrans.IsAlive())
            return;
        bool isNew = show != m_IsShowMainRoot;
        m_IsShowMainRoot = show;
        if (isNew)
        {
            // The scripts hear of it while everything still stands as it was, and may open or close a panel that decides otherwise.
            Guarded.Run("telling the scripts of the main interface", () => CallLuaMethodManager.SetMainUIActive(show ? 1 : 0));
            if (m_IsShowMainRoot != show)
                return;

            // The main interface may only be moved out of sight, and then fingers would go on holding its controls.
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

                // What goes on running out of sight must not go on taking what the player types.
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

    /// <summary>Leaves the screen to the cutscene, or gives it back once the last panel of cutscenes is closed.</summary>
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

    /// <summary>The world has been entered: the main interface runs, but out of sight until it is shown.</summary>
    public void CheckEnterMainUIActive()
    {
        if (m_MainRootTrans is not { IsDestroyed: false, Owner.ActiveSelf: false })
            return;
        m_MainRootTrans.Position += m_TemPos;
        m_MainRootTrans.Owner.SetActive(true);
    }

    /// <summary>Puts back shown roots that something has moved.</summary>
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
