namespace Client.UI;

// Loading a panel's stage, and the exchange of events with the scripts about it.
public sealed partial class SolenUISceneManager
{
    /// <summary>The current panel is up, so its stage shows as soon as it arrives.</summary>
    private bool m_CurPanelInitFlag;

    /// <summary>True when a load has begun; false when the stage is there already or the panel has none.</summary>
    public bool LoadUISceneBg(UIPanelInfo? info, bool waitLoadUIScene, bool showTransition)
    {
        if (info == null)
            return false;
        ClearBaseData();
        (m_CurUIPanelName, m_CurBgName) = (info.m_PanelName, info.realBgName);
        if (m_CurBgName.Length == 0 || IsLoaded(m_CurBgName, status: true, showTransition))
            return false;
        if (waitLoadUIScene)
        {
            Tell(ClientEventID.CE_UIShowTransition, m_CurUIPanelName, false);
            info.loadingUIScene = true;
        }
        Request(info.realBgName, waitLoadUIScene ? OnUISceneResLoaded : OnUISceneLoaded);
        return true;
    }

    /// <summary>Shows another stage behind the current panel, until that panel closes.</summary>
    public void PreviewWardrobeScene(string? bgName)
    {
        if (string.IsNullOrEmpty(bgName) || bgName == m_CurBgName)
            return;
        ClearBaseData();
        m_CurBgName = m_PreviewBgName = bgName;
        m_CurPanelInitFlag = true;
        if (IsLoaded(bgName, status: true, showTransition: false))
            Tell(ClientEventID.CE_UISceneLoad_End, m_CurUIPanelName);
        else
            Request(bgName, OnUISceneLoaded);
    }

    /// <summary>Gives the stage a place in the cache and answers whether it is there.</summary>
    /// <param name="status">It counts as shown.</param>
    public bool IsLoaded(string panelName, bool status, bool showTransition)
    {
        var entry = Find(panelName);
        if (entry == null)
        {
            if (mUISceneList.Count >= Math.Max(1, MAXSCENE))
                Drop(mUISceneList.Find(static cached => cached.count == 0) ?? mUISceneList[0]);
            mUISceneList.Add(new UIScene(panelName) { count = status ? 1 : 0 });
        }
        else if (entry.Obj != null)
        {
            mUISceneList.Remove(entry);
            mUISceneList.Add(entry);
        }
        return status && showTransition ? SetSceneLogicActive(panelName) : SetSceneActive(panelName, status, check_preview: false);
    }

    private void PreLoadUIScene()
    {
        if (s_DisablePreload)
            return;
        foreach (string name in (Preloaded ?? []).TakeWhile(static name => name.Length > 0))
            if (!IsLoaded(name, status: false, showTransition: false))
                Request(name, callback: null);
    }

    // The loader answers only the first of several requests, so the entry remembers what the latest one wants.
    private void Request(string stageName, Action<string, SceneObject?>? callback)
    {
        Find(stageName)?.onArrived = callback;
        UIResManager.GetInstance().LoadScenePanel(stageName, OnStageArrived);
    }

    private void OnStageArrived(string stageName, SceneObject? gObj)
    {
        if (Find(stageName) is not { Obj: null } entry)
        {
            gObj?.Destroy();
            return;
        }
        if (gObj != null)
        {
            gObj.SetActive(false);
            gObj.Transform.SetParent(mUISceneRoot.OrNull()?.Transform, keepWorldPlace: false);
            (entry.Obj, entry.count) = (gObj, 0);
        }
        entry.onArrived?.Invoke(stageName, gObj);
    }

    private void OnUISceneResLoaded(string scenePanelName, SceneObject? gObj)
    {
        if (scenePanelName != m_CurBgName)
            return;

        // The scripts may answer at once by showing the panel, which shows the stage.
        bool isPanelUp = m_CurPanelInitFlag;
        Tell(ClientEventID.CE_UISceneResLoadComplete, m_CurUIPanelName, gObj != null);
        if (isPanelUp)
            ShowUIScene(show_transition: false);
    }

    private void OnUISceneLoaded(string scenePanelName, SceneObject? gObj)
    {
        if (scenePanelName != m_CurBgName || !m_CurPanelInitFlag || !PanelCoreManager.GetInstance().IsActiveAndEnabledEx(m_CurUIPanelName) || !ShowCurrent())
            return;
        Tell(ClientEventID.CE_UISceneLoad_End, m_CurUIPanelName);
        if (m_ChangeColorElementType != NoElement)
            SetInstanceElementMatColor(m_ChangeColorElementType, m_ChangeElementColor);
    }

    private void OnUIScenePanelLoadComplete(ClientEvent clientEvent)
    {
        if (clientEvent.GetParameter<string>(0) is not { Length: > 0 } panelName || panelName != m_CurUIPanelName)
            return;
        m_CurPanelInitFlag = true;
        ShowUIScene(clientEvent.GetParameter<bool>(2));
    }

    private void ShowUIScene(bool show_transition)
    {
        if (ShowCurrent())
            Tell(ClientEventID.CE_UISceneLoad_End, m_CurUIPanelName, show_transition);
    }

    private bool ShowCurrent()
    {
        if (Find(m_CurBgName) is not { Obj: { } stage } entry)
            return false;
        SetMUISceneRootByAvatar(true);
        stage.SetActive(true);
        entry.count = 1;
        SetTPCameraState();
        CreateModel();
        return true;
    }

    private static void Tell(int eventID, params object?[] values)
        => ClientEventManager.GetInstance().PushEventToLua(eventID, isImmediately: true, timeLock: 0, values);
}
