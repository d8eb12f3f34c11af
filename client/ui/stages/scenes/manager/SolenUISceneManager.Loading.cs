namespace Client.UI;

// Loads the stage of a panel and exchanges the events about it with the scripts.
public sealed partial class SolenUISceneManager
{
    /// <summary>
    /// Shows a panel's stage or starts to load it. Returns true when loading has begun; false when the stage is already loaded or the panel has none.
    /// </summary>
    public bool LoadUISceneBg(UIPanelInfo? info, bool waitLoadUIScene, bool showTransition)
    {
        if (info == null)
            return false;
        ClearBaseData();
        if (info.realBgName.Length == 0)
        {
            SetSceneActive(info, status: false);
            return false;
        }
        PutInFront(info);
        string stageName = m_CurBgName;
        if (IsLoaded(stageName))
        {
            if (showTransition)
                SetSceneLogicActive(info);
            else
                SetSceneActive(info, status: true);
            return false;
        }
        if (waitLoadUIScene)
        {
            info.loadingUIScene = true;
            Tell(ClientEventID.CE_UIShowTransition, info.m_PanelName, false);
        }
        Request(stageName);
        return true;
    }

    /// <summary>Shows a different stage behind the current panel until that panel closes.</summary>
    public void PreviewWardrobeScene(string? bgName)
    {
        if (string.IsNullOrEmpty(bgName) || bgName == m_CurBgName || m_Panels.FindLast(static panel => !panel.loadingUIScene) is not { } current)
            return;
        ClearBaseData();
        current.realBgName = bgName;
        PutInFront(current);
        if (!IsLoaded(bgName))
        {
            Request(bgName);
            return;
        }
        SetSceneActive(current, status: true);
        Tell(ClientEventID.CE_UISceneLoad_End, m_CurUIPanelName);
    }

    private void PutInFront(UIPanelInfo panel)
    {
        // Only one stage is visible at a time, so panels that are still waiting for another stage are closed.
        foreach (var waiting in m_Panels.FindAll(other => other != panel && other.loadingUIScene && other.realBgName != panel.realBgName))
            PanelCoreManager.GetInstance().ShowUIPanel(waiting.m_PanelName, active: false);

        TakeStageOf(panel);
        m_Panels.Remove(panel);
        m_Panels.Add(panel);
    }

    private void TakeStageOf(UIPanelInfo panel)
    {
        (m_CurUIPanelName, m_CurBgName) = (panel.m_PanelName, panel.realBgName);
        Find(m_CurBgName)?.Obj?.GetComponent<UIMultipleSceneBg>()?.PutBack();
    }

    /// <summary>Returns true when the stage is loaded, and marks it as used last. A stage that is not in the cache yet gets an entry.</summary>
    public bool IsLoaded(string panelName)
    {
        var entry = Find(panelName);
        if (entry == null)
        {
            if (mUISceneList.Count >= Math.Max(1, MAXSCENE))
                Drop(mUISceneList.Find(cached => !HasPanel(cached)) ?? mUISceneList[0]);
            mUISceneList.Add(new UIScene(panelName));
            return false;
        }
        if (entry.Obj == null)
            return false;
        mUISceneList.Remove(entry);
        mUISceneList.Add(entry);
        return true;
    }

    private void PreLoadUIScene()
    {
        if (s_DisablePreload)
            return;
        foreach (string name in (Preloaded ?? []).TakeWhile(static name => name.Length > 0))
            if (!IsLoaded(name))
                Request(name);
    }

    private void Request(string stageName) => UIResManager.GetInstance().LoadScenePanel(stageName, OnStageArrived);

    private void OnStageArrived(string stageName, SceneObject? gObj)
    {
        if (Find(stageName) is not { Obj: null } entry)
        {
            gObj?.Destroy();
            if (Find(stageName) == null)
                UIResManager.GetInstance().DestroyPrefab(stageName);
            return;
        }
        if (gObj != null)
        {
            gObj.SetActive(false);
            gObj.Transform.SetParent(mUISceneRoot.OrNull()?.Transform, keepWorldPlace: false);
            entry.Obj = gObj;
        }

        // The scripts may show the panel from within this event, which also shows the stage.
        foreach (var waiting in m_Panels.FindAll(panel => panel.loadingUIScene && panel.realBgName == stageName))
            Tell(ClientEventID.CE_UISceneResLoadComplete, waiting.m_PanelName, gObj != null);
        ShowLate();
    }

    /// <summary>
    /// Shows the current stage when it finished loading after its panel had opened. Does nothing when the panel is not visible, as during a cutscene.
    /// </summary>
    public void ShowLate()
    {
        if (Find(m_CurBgName) is not { isShown: false } || !PanelCoreManager.GetInstance().IsActiveAndEnabled(m_CurUIPanelName) || !ShowCurrent())
            return;
        Tell(ClientEventID.CE_UISceneLoad_End, m_CurUIPanelName);
        GiveKeptColor();
    }

    private void OnUIScenePanelLoadComplete(ClientEvent clientEvent)
    {
        if (clientEvent.GetParameter<string>(0) is not { Length: > 0 } panelName || panelName != m_CurUIPanelName)
            return;
        ShowUIScene(clientEvent.GetParameter<bool>(2));
    }

    private void ShowUIScene(bool show_transition)
    {
        if (!ShowCurrent())
            return;
        Tell(ClientEventID.CE_UISceneLoad_End, m_CurUIPanelName, show_transition);
        GiveKeptColor();
    }

    /// <summary>Applies the colour that the scripts chose before the stage was loaded.</summary>
    private void GiveKeptColor()
    {
        if (m_ChangeColorElementType != NoElement)
            SetInstanceElementMatColor(m_ChangeColorElementType, m_ChangeElementColor);
    }

    private bool ShowCurrent()
    {
        if (Find(m_CurBgName) is not { } entry || !HasPanel(entry) || !Reveal(entry))
            return false;
        CreateModel();
        return true;
    }

    private static void Tell(int eventID, params object?[] values)
        => ClientEventManager.GetInstance().PushEventToLua(eventID, isImmediately: true, timeLock: 0, values);
}
