using Engine.UI;

namespace Client.UI;

/// <summary>The parent objects of all panels: one for each kind of layer, and below "Pop" a canvas for each pop layer.</summary>
public sealed partial class PanelCoreManager
{
    /// <summary>The canvas of the whole interface.</summary>
    public static Canvas? uiMainCavas;

    public static Transform? m_MainRootTrans;
    public static Transform? m_PopRootTrans;
    public static Transform? m_CinemaRootTrans;
    public static Transform? m_TopRootTrans;
    public static Transform? m_ShareootTrans;
    public static Transform? m_TransformTrans;
    private static Canvas? m_MainRootCanvas;

    /// <summary>The canvases of the pop layers that have been created or found so far.</summary>
    private readonly Dictionary<int, Transform> m_UIRoots = [];

    private Transform? parent;
    private SceneObject? mShareCanvasRoot;

    /// <summary>The parent of all these objects.</summary>
    public Transform? Parent => parent.IsAlive() ? parent : parent = SceneObject.Find("Canvas")?.Transform;

    /// <summary>Returns the parent object of the panels on a layer.</summary>
    public Transform? GetUICanvas(int layer) => layer switch
    {
        LAYER_MAIN => m_MainRootTrans.OrNull(),
        LAYER_CINEMA => m_CinemaRootTrans.OrNull(),
        LAYER_TOP => m_TopRootTrans.OrNull(),
        LAYER_TRANSFORM => m_TransformTrans.OrNull(),
        LAYER_Share => m_ShareootTrans.OrNull(),
        _ => m_PopRootTrans.IsAlive() ? GetPopCanvas(layer, m_PopRootTrans) : Parent,
    };

    public void ShowShareCanvas(bool active)
    {
        if (mShareCanvasRoot.IsAlive())
            mShareCanvasRoot.SetActive(active);
    }

    /// <summary>Gives an object a canvas with its own sorting order, which receives clicks and touches.</summary>
    internal static Canvas AddOwnCanvas(SceneObject obj, int sortingOrder)
    {
        var canvas = obj.GetOrAddComponent<Canvas>();
        canvas.OverrideSorting = true;
        canvas.SortingOrder = sortingOrder;
        canvas.ExtraChannels = CanvasChannels.TexCoord1 | CanvasChannels.TexCoord2;
        obj.GetOrAddComponent<GraphicRaycaster>();
        return canvas;
    }

    private bool FindRoots()
    {
        if (Parent is not { } top)
            return false;
        uiMainCavas = top.GetComponent<Canvas>();
        top.Owner.SurviveSceneChange();

        m_MainRootCanvas = top.Find("Main")?.GetComponent<Canvas>();
        m_MainRootTrans = top.Find("Main") ?? NewRoot(top, "Main");
        m_PopRootTrans = top.Find("Pop") ?? NewRoot(top, "Pop");
        m_CinemaRootTrans = top.Find("Cinema") ?? NewRoot(top, "Cinema");
        m_TopRootTrans = top.Find("Top");
        m_TransformTrans = top.Find("Transform");

        mShareCanvasRoot = SceneObject.Find("ShareCanvas");
        m_ShareootTrans = mShareCanvasRoot?.Transform.Find("Share");
        mShareCanvasRoot?.SetActive(false);
        mShareCanvasRoot?.SurviveSceneChange();
        return true;
    }

    private static RectTransform NewRoot(Transform above, string name)
    {
        var root = RectTransform.New(name, above);
        root.Owner.Layer = LayerUtils.UILayer;
        root.Stretch();
        return root;
    }

    private Transform GetPopCanvas(int layer, Transform popRoot)
    {
        if (m_UIRoots.TryGetValue(layer, out var known) && known.IsAlive())
            return known;
        string name = $"Canvas{layer}";
        if (popRoot.Find(name) is { } authored)
            return m_UIRoots[layer] = authored;
        var made = NewRoot(popRoot, name);
        AddOwnCanvas(made.Owner, Configuration.GetCfgUILayerInfo(layer)?.sortingOrder ?? layer);
        return m_UIRoots[layer] = made;
    }
}
