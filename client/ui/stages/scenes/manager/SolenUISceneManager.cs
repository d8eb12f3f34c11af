using System.Numerics;
using Zk.Lighting;

namespace Client.UI;

/// <summary>
/// Manages the stages: the 3D scenes behind panels. It keeps the most recently used ones loaded, far above the game world, shows and hides them as
/// panels open and close, switches the main camera off meanwhile, and creates the models that scripts request on the current stage.
/// </summary>
public sealed partial class SolenUISceneManager : BaseSingle<SolenUISceneManager>
{
    public static bool s_DisablePreload;
    public static int MAXSCENE = 5;

    private const string RootName = "UISceneRoot";
    private const float RootHeight = 2000;

    /// <summary>The loaded and loading stages, the least recently used first.</summary>
    private readonly List<UIScene> mUISceneList = [];

    /// <summary>
    /// The panels that have a stage behind them, in the order in which they asked for it. The stage of the last one is the current stage.
    /// </summary>
    private readonly List<UIPanelInfo> m_Panels = [];

    private SceneObject? mUISceneRoot;
    private ConfUIScenePreLoad? m_UISceneConfig;
    private string m_CurUIPanelName = "";
    private string m_CurBgName = "";
    private IDisposable? m_WorldHold;

    private List<string>? Preloaded => (m_UISceneConfig ??= XmlCfgManager.GetInstance().GetXmlConfigByName<ConfUIScenePreLoad>("ui_scene_config"))?.scenename;

    public override void OnInit()
    {
        mUISceneRoot = SceneObject.Find(RootName);
        if (mUISceneRoot == null)
        {
            mUISceneRoot = new SceneObject(RootName);
            mUISceneRoot.SurviveSceneChange();
            mUISceneRoot.Transform.Position = new Vector3(0, RootHeight, 0);
        }
        PreLoadUIScene();
        ClientEventManager.GetInstance().RegisterEvent(ClientEventID.CE_UIScenePanelLoad_End, OnUIScenePanelLoadComplete);
        isInited = true;
    }

    /// <summary>Stages that are still loaded keep their entries.</summary>
    public override void Clear()
    {
        ClearObj();
        mUISceneList.RemoveAll(entry => entry.Obj == null && !HasPanel(entry));
    }

    public override void ClearConfig() => m_UISceneConfig = null;

    public string GetCurBgName() => m_CurBgName;

    /// <summary>The panels that wait for the same stage as this one and asked for it earlier.</summary>
    internal UIPanelInfo[] WaitingBefore(UIPanelInfo panel)
        => [.. m_Panels.TakeWhile(other => other != panel).Where(other => other.loadingUIScene && other.realBgName == panel.realBgName)];

    /// <summary>With status true, shows the panel's stage; otherwise the panel gives up its stage. Returns false when it has none.</summary>
    public bool SetSceneActive(UIPanelInfo panel, bool status)
    {
        if (status)
            return Reveal(Find(panel.realBgName));

        bool wasInFront = m_Panels.LastOrDefault() == panel;
        if (!m_Panels.Remove(panel))
            return false;
        panel.realBgName = "";
        HideUnused();
        if (wasInFront && m_Panels.LastOrDefault() is { } below)
            GoBackTo(below);
        SetTPCameraState();
        return true;
    }

    /// <summary>Marks the panel's stage as shown; a transition makes it visible later.</summary>
    public void SetSceneLogicActive(UIPanelInfo panel) => Find(panel.realBgName)?.isShown = true;

    /// <summary>The current stage, or null when no panel shows it.</summary>
    public SceneObject? GetActiveUIScene() => Find(m_CurBgName) is { isShown: true } entry ? entry.Obj : null;

    public SceneObject? GetMulPlayerUIScene(string? sceneName) => Find(sceneName)?.Obj;

    public bool IsHaveUIScene() => mUISceneList.Exists(entry => entry.Obj != null && HasPanel(entry));

    public bool CheckUISceneLoadComplete(string? panelName) => Find(panelName) is not { Obj: null } entry || !HasPanel(entry);

    /// <summary>
    /// Switches the main camera and the light of the scene off while a stage is visible. A cutscene hides the stage
    /// and needs the light, which then stays on.
    /// </summary>
    public void SetTPCameraState()
    {
        bool showsWorld = !mUISceneList.Exists(static entry => entry.Obj is { ActiveSelf: true });
        HideWorld(!showsWorld, set_mainlight: true);
        SceneMainLight.SetSceneMainLightActive(showsWorld || CinemaManager.GetInstance().IsPlayingCutscene(isReally: true));
        ZkUISceneLightingInfo.Choose();
    }

    public void SetMUISceneRoot(bool active)
    {
        if (!mUISceneRoot.IsAlive())
            return;
        mUISceneRoot.SetActive(active);
        HideWorld(active, set_mainlight: false);
    }

    private void HideWorld(bool hides, bool set_mainlight)
    {
        var last = m_WorldHold;
        m_WorldHold = hides ? CameraControl.instance?.HideWorld(EWorldRest.Camera, set_mainlight) : null;
        last?.Dispose();
    }

    public void SetMUISceneRootByAvatar(bool active) => mUISceneRoot.OrNull()?.SetActive(active);

    public void ClearUISceneEntity(string? sceneName) => GetMulPlayerUIScene(sceneName)?.GetComponent<UISceneBase>()?.DestroyEntityObj();

    public void ClearMulPlayerByIndex(string? sceneName, int index)
        => GetMulPlayerUIScene(sceneName)?.GetComponent<UIMultipleSceneBg>()?.DestroyEntityObjByIndex(index);

    /// <summary>Unloads the stages that no panel uses, except the preloaded ones.</summary>
    public void ClearObj()
    {
        if (mUISceneList.Count == 0 || Preloaded is not { } kept)
            return;
        for (int i = mUISceneList.Count - 1; i >= 0; i--)
        {
            if (mUISceneList[i] is not { Obj: { } stage } entry || HasPanel(entry))
                continue;
            if (stage.ActiveSelf)
            {
                stage.SetActive(false);
                stage.GetComponent<IStage>()?.DestroyEntityObj();
                ClearBaseData();
                SetTPCameraState();
            }
            if (!kept.Contains(entry.panelName))
                Drop(entry);
        }
    }

    private bool HasPanel(UIScene entry) => m_Panels.Exists(panel => panel.realBgName == entry.panelName);

    /// <summary>Makes one stage visible and hides all others. Returns false when it is not loaded.</summary>
    private bool Reveal(UIScene? shown)
    {
        if (shown?.Obj == null)
            return false;
        shown.isShown = true;
        HideUnused();
        SetMUISceneRootByAvatar(true);
        foreach (var entry in mUISceneList)
            entry.Obj?.SetActive(entry == shown);
        SetTPCameraState();
        return true;
    }

    private void HideUnused()
    {
        foreach (var entry in mUISceneList.FindAll(entry => entry.isShown && !HasPanel(entry)))
        {
            entry.isShown = false;
            entry.Obj?.SetActive(false);
            if (m_OffIndex != WholeStage || entry.Obj?.GetComponent<UISceneBg>() is not { } single)
                continue;
            single.DestroyEntityObj();

            // The stored request may already be for the next panel, on another stage.
            if (entry.panelName == m_CurBgName)
                ClearBaseData();
        }
    }

    /// <summary>
    /// The frontmost panel has closed: shows the stage of the panel that was open before it. That panel's scripts request their models again.
    /// </summary>
    private void GoBackTo(UIPanelInfo panel)
    {
        ClearBaseData();
        TakeStageOf(panel);
        if (panel.loadingUIScene)
            return;
        if (IsLoaded(m_CurBgName))
            ShowUIScene(show_transition: false);
        else
            Request(m_CurBgName);
    }

    private void Drop(UIScene entry)
    {
        bool isLoaded = entry.Obj != null;
        mUISceneList.Remove(entry);
        entry.UISceneClear();
        if (isLoaded)
            UIResManager.GetInstance().DestroyPrefab(entry.panelName);
    }

    private UIScene? Find(string? stageName) => mUISceneList.Find(entry => entry.panelName == stageName);
}
