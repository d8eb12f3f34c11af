using System.Numerics;
using Engine.Assets;
using Engine.UI;

namespace Client.UI;

public sealed partial class UIPanelInfo
{
    private const int LayerWithoutRow = 1;

    private SceneObject? m_PanelObject;
    private Action<UIPanelInfo>? m_PanelLoadedCallback;
    private Canvas? m_PanelCanvas;
    private bool m_IsClearOfNotch;
    private bool m_IsUnloading;

    /// <summary>The template that was requested last.</summary>
    private string m_TemplateName = panelName;

    public SceneObject? panelObject => m_PanelObject.OrNull();

    public UIPanelBase? uiPanelBase { get; private set; }

    public LuaBehaviour? luaBehaviour { get; private set; }

    public bool isLoaded => m_PanelObject.IsAlive();

    /// <summary>True while the panel's object is being loaded.</summary>
    public bool isLoading { get; private set; }

    /// <summary>True when something else has destroyed the panel's object.</summary>
    internal bool IsLost => m_PanelObject is { IsDestroyed: true };

    /// <summary>Whether the panel is ready. Panels that are controlled by scripts always are.</summary>
    public bool isInited => !staticUI || uiPanelBase.IsAlive() && uiPanelBase.IsInited();

    /// <summary>
    /// Shows or hides the panel's object according to <see cref="state"/>, and then calls back. The object is loaded first if necessary.
    /// </summary>
    public void ShowPanel(Action<UIPanelInfo>? callback)
    {
        m_PanelLoadedCallback = callback;
        if (m_IsUnloading)
            return;
        if (isLoaded)
            OnPanelLoadComplete();
        else
            LoadPanelRes();
    }

    public void LoadPanelRes()
    {
        if (isLoaded)
            return;
        if (IsLost)
            LetGo();
        isLoading = true;
        m_TemplateName = UIPanelConfigManager.GetInstance().GetTemplateName(m_PanelName);
        UIResManager.GetInstance().LoadUIPanel(m_TemplateName, OnPanelResLoaded);
    }

    /// <summary>
    /// Unloads the panel's object and everything that was loaded for it. Returns false if there is none. If the panel's script opens it again meanwhile, a new
    /// object is loaded.
    /// </summary>
    public bool UnloadPanel()
    {
        bool wasLoaded = isLoaded;
        m_PanelLoadedCallback = null;
        if (wasLoaded)
        {
            m_IsUnloading = true;
            ClearScripts();
            m_IsUnloading = false;
            m_PanelObject!.Destroy();
        }
        if (m_PanelObject != null)
            LetGo();
        if (m_PanelLoadedCallback != null)
            LoadPanelRes();
        return wasLoaded;
    }

    /// <summary>
    /// Tells the scripts that the panel is being unloaded, while its id and widgets still exist, because they need those to clean up. A script that
    /// was started when the panel was loaded is told even if the panel was never shown.
    /// </summary>
    private void ClearScripts()
    {
        var scripts = m_PanelObject!.GetComponentsInChildren<LuaBehaviour>(includeInactive: true);
        for (int i = scripts.Count - 1; i >= 0; i--)
            if (scripts[i].hasActive || s_CreateInit && scripts[i] == luaBehaviour)
                scripts[i].OnClear();
    }

    private void OnPanelResLoaded(string templateName, SceneObject? obj)
    {
        // The layout may have changed since the load began. The panel is then loaded again from its other template, if nobody has asked for that yet.
        bool isAwaited = templateName == m_TemplateName;
        if (!isAwaited || templateName != UIPanelConfigManager.GetInstance().GetTemplateName(m_PanelName))
        {
            obj?.Destroy();
            UIResManager.GetInstance().DestroyPrefab(templateName);
            if (isAwaited)
                LoadPanelRes();
            return;
        }
        isLoading = false;
        if (!obj.IsAlive())
        {
            GiveUp();
            return;
        }
        obj.Name = m_PanelName;
        var review = SongshenManager.GetInstance();
        if (review.IsSongshen())
            review.DestroySongshenUI(m_PanelName, obj);

        m_PanelObject = obj;
        SetParentNode(obj);
        if (staticUI ? AttachStaticPanelScript(obj) : AttachPanelScript(obj))
            OnPanelLoadComplete();
        else
        {
            UnloadPanel();
            GiveUp();
        }
    }

    /// <summary>Closes a panel that can't be shown, so that it doesn't block others. It may be opened again.</summary>
    private void GiveUp()
    {
        m_PanelLoadedCallback = null;
        manager.CloseFailed(this);
    }

    private void OnPanelLoadComplete()
    {
        SetPanelActive();
        var callback = m_PanelLoadedCallback;
        m_PanelLoadedCallback = null;
        callback?.Invoke(this);
    }

    private void SetParentNode(SceneObject obj)
    {
        var parent = manager.GetUICanvas(cfgUIPanelInfo?.layer ?? LayerWithoutRow) ?? manager.Parent;
        obj.Transform.SetParent(parent, keepWorldPlace: false);
        if (obj.Transform is RectTransform rect)
        {
            rect.AnchorMin = Vector2.Zero;
            rect.AnchorMax = Vector2.One;
            rect.SizeDelta = Vector2.Zero;
        }
        else
            obj.Transform.LocalPosition = Vector3.Zero;
        obj.Transform.LocalRotation = Quaternion.Identity;
        obj.Transform.LocalScale = Vector3.One;

        if (ScreenAdapterManager.GetInstance().isLiuHaiPing)
            AdapterLiuHaiPing();
        if (cfgUIPanelInfo is { depth_offset: not 0 and var offset })
            m_PanelCanvas = PanelCoreManager.AddOwnCanvas(obj, offset + OrderBelow(parent));
    }

    private static int OrderBelow(Transform? parent)
        => (parent?.GetComponent<Canvas>() ?? PanelCoreManager.uiMainCavas.OrNull())?.SortingOrder ?? 0;

    /// <summary>Moves the panel's edges away from a notch, if its row says so, or back when there is none any more.</summary>
    public void AdapterLiuHaiPing()
    {
        int offset = Math.Max(0, ScreenAdapterManager.GetInstance().liuHaiPingOffset);
        if (offset == 0 && !m_IsClearOfNotch || cfgUIPanelInfo is not { adapter_liuhaiping: true } || panelObject?.Transform is not RectTransform rect)
            return;
        m_IsClearOfNotch = offset > 0;
        rect.OffsetMin = new Vector2(offset, 0);
        rect.OffsetMax = new Vector2(-offset, 0);
    }

    /// <summary>Adds the panel's class, which is named "UI" followed by the panel's name. False if there is none.</summary>
    private bool AttachStaticPanelScript(SceneObject obj)
    {
        var panelClass = ContentClasses.FindByShortName("UI" + m_PanelName).FirstOrDefault(type => type.IsSubclassOf(typeof(UIPanelBase)));
        if (panelClass == null)
        {
            Log.Error($"=== {m_PanelName} not exist, will be memory leak ! ===");
            return false;
        }
        uiPanelBase = obj.GetComponent<UIPanelBase>() is { } present && present.GetType() == panelClass ? present : (UIPanelBase)obj.AddComponent(panelClass);
        uiPanelBase.m_BgMusicID = cfgUIPanelInfo?.bg_music_id ?? 0;
        return true;
    }

    private bool AttachPanelScript(SceneObject obj)
    {
        luaBehaviour = obj.GetOrAddComponent<LuaBehaviour>();
        // If the script fails here, the panel can still be shown and closed.
        if (s_CreateInit)
            Guarded.Run("starting a panel's script", luaBehaviour, static panel => panel.OnInit());
        return true;
    }

    /// <summary>Forgets the object and releases everything that was loaded for it.</summary>
    private void LetGo()
    {
        ShowWorld();
        PanelCoreManager.DestroyLuaBehaviour(luaBehaviour);
        UIResManager.GetInstance().DestroyPrefab(m_TemplateName);
        m_PanelObject = null;
        m_PanelCanvas = null;
        m_IsClearOfNotch = false;
        uiPanelBase = null;
        luaBehaviour = null;
    }
}
