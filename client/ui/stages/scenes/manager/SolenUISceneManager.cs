using System.Numerics;

namespace Client.UI;

/// <summary>
/// Owns the stages that stand behind panels. It keeps the last few far above the world, shows and hides them as panels open and close,
/// rests the main camera meanwhile, and builds the models that scripts ask for into the current one.
/// </summary>
public sealed partial class SolenUISceneManager : BaseSingle<SolenUISceneManager>
{
    public static bool s_DisablePreload;
    public static int MAXSCENE = 5;

    private const string RootName = "UISceneRoot";
    private const float RootHeight = 2000;

    /// <summary>The least recently used first.</summary>
    private readonly List<UIScene> mUISceneList = [];
    private SceneObject? mUISceneRoot;
    private ConfUIScenePreLoad? m_UISceneConfig;
    private string m_CurUIPanelName = "";
    private string m_CurBgName = "";
    private string m_PreviewBgName = "";
    private IDisposable? m_WorldHold;

    public SceneObject? m_CurActiveScene { get; private set; }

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

    public override void OnReConnect() => Clear();

    /// <summary>Stages that stay loaded stay in the list.</summary>
    public override void Clear()
    {
        ClearObj();
        mUISceneList.RemoveAll(static entry => entry.Obj == null);
    }

    public override void ClearConfig() => m_UISceneConfig = null;

    public string GetCurBgName() => m_CurBgName;

    /// <summary>Counts one more or one less panel that shows a stage. True when the stage is there.</summary>
    /// <param name="check_preview">Hiding also closes the wardrobe's preview of another stage.</param>
    public bool SetSceneActive(string? panelName, bool status, bool check_preview)
    {
        if (string.IsNullOrEmpty(panelName))
            return false;
        if (check_preview && !status && m_PreviewBgName.Length > 0 && panelName != m_PreviewBgName)
        {
            SetSceneActive(m_PreviewBgName, status: false, check_preview: false);
            m_PreviewBgName = "";
        }
        if (status)
            SetMUISceneRootByAvatar(true);

        var entry = Find(panelName) ?? Find(m_CurBgName);
        if (entry is { Obj: null })
            return false;
        if (entry?.Obj is { } stage)
            Count(entry, stage, status);
        SetTPCameraState();
        return entry != null;
    }

    /// <summary>Counts a panel that shows its stage later, after a transition.</summary>
    public bool SetSceneLogicActive(string? panelName)
    {
        if (string.IsNullOrEmpty(panelName))
            return false;
        SetMUISceneRootByAvatar(true);
        if ((Find(panelName) ?? Find(m_CurBgName)) is not { Obj: { } stage } entry)
            return false;
        entry.AddRefCount();
        m_CurActiveScene = stage;
        return true;
    }

    /// <summary>The current stage, if a panel shows it. Every other stage is hidden and loses one user.</summary>
    public SceneObject? GetActiveUIScene()
    {
        SceneObject? active = null;
        for (int i = 0; i < mUISceneList.Count; i++)
        {
            if (mUISceneList[i] is not { Obj: { } stage } entry)
                continue;
            if (entry.panelName == m_CurBgName && entry.count > 0)
                (active = stage).SetActive(true);
            else
                entry.SetSceneActive(false);
        }
        return active;
    }

    public SceneObject? GetMulPlayerUIScene(string? sceneName) => Find(sceneName)?.Obj;

    public bool IsHaveUIScene() => mUISceneList.Exists(static entry => entry is { Obj: not null, count: > 0 });

    public bool CheckUISceneLoadComplete(string? panelName) => Find(panelName) is not { Obj: null, count: > 0 };

    /// <summary>The main camera and the scene's light rest while a stage is shown.</summary>
    public void SetTPCameraState()
    {
        bool showsWorld = !mUISceneList.Exists(static entry => entry.Obj is { ActiveSelf: true });
        HideWorld(!showsWorld, set_mainlight: true);
        SceneMainLight.SetSceneMainLightActive(showsWorld);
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

    /// <summary>Lets go of the stages that nobody shows and that are not preloaded.</summary>
    public void ClearObj()
    {
        if (mUISceneList.Count == 0 || Preloaded is not { } kept)
            return;
        for (int i = mUISceneList.Count - 1; i >= 0; i--)
        {
            if (mUISceneList[i] is not { Obj: { } stage, count: 0 } entry)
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

    private void Count(UIScene entry, SceneObject stage, bool shows)
    {
        if (shows)
            m_CurActiveScene = stage;
        entry.count = shows ? entry.count + 1 : Math.Max(0, entry.count - 1);
        stage.SetActive(entry.count > 0);
        if (entry.count > 0 || m_OffIndex != WholeStage || stage.GetComponent<UISceneBg>() is not { } single)
            return;
        single.DestroyEntityObj();

        // The request may already be that of the next panel, on another stage.
        if (entry.panelName == m_CurBgName)
            ClearBaseData();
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
