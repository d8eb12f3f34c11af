using Engine.Animation;
using Engine.UI;
using static Client.UI.PanelCoreManager;

namespace Client.Script;

/// <summary>
/// Stores the panel's widgets under the ids that scripts use. An id is kind * 10000 + the widget's index in the list of its kind. For parts of the
/// panel, tweens, item templates and items it is just the index. For an unknown id the methods return null.
/// </summary>
public partial class LuaBehaviour
{
    public const int MAX_CONTROL_NUM = 10000;

    private static readonly UIControlType[] s_ClearedWithPanel =
    [
        UIControlType.UI_Image, UIControlType.UI_Text, UIControlType.UI_Button, UIControlType.UI_RawImage, UIControlType.UI_Toggle,
        UIControlType.UI_Slider, UIControlType.UI_Scrollbar, UIControlType.UI_Dropdown, UIControlType.UI_InputField,
        UIControlType.UI_ScrollView, UIControlType.UI_WarpContent, UIControlType.UI_GameObject, UIControlType.UI_ExControl,
        UIControlType.UI_RectTransform, UIControlType.UI_TabGroup, UIControlType.UI_RenderTextureAtlasIcon, UIControlType.UI_Sprite,
        UIControlType.UI_RawImageController, UIControlType.UI_ParticleController,
    ];

    /// <summary>The kinds for which a missing widget is not registered. For all other kinds, a missing widget gets an id too.</summary>
    private static readonly UIControlType[] s_RefusingNull =
    [
        UIControlType.UI_GameObject, UIControlType.UI_RectTransform, UIControlType.UI_Video, UIControlType.UI_WarpContent,
        UIControlType.UI_DynamicWarpContent, UIControlType.UI_TabGroup, UIControlType.UI_DragLineGroup,
    ];

    private static readonly int s_KindCount = (int)Enum.GetValues<UIControlType>()[^1] + 1;

    /// <summary>The templates for list items, set in the panel's own data.</summary>
    [Authored] public List<EngineObject?> objs = [];

    /// <summary>The items that were created from the templates.</summary>
    private readonly List<EngineObject?> gameobjs = [];

    private readonly List<EngineObject?>?[] m_Widgets = new List<EngineObject?>?[s_KindCount];
    private readonly List<EngineObject?> m_TweenAnimations = [];
    private readonly List<EngineObject?> m_TweenPaths = [];

    public static int GetIndexByID(int controlType, int id) => id - controlType * MAX_CONTROL_NUM;

    public static int GetIDByIndex(int controlType, int index) => index + controlType * MAX_CONTROL_NUM;

    /// <summary>
    /// Registers a widget and returns its index. A widget that is already registered keeps its index. Returns -1 for a missing widget of some kinds.
    /// </summary>
    public int AddWidget(UIControlType kind, EngineObject? widget)
    {
        if (widget == null && s_RefusingNull.Contains(kind))
            return -1;
        return Add(m_Widgets[(int)kind] ??= [], widget);
    }

    public T? GetWidget<T>(UIControlType kind, int id) where T : EngineObject =>
        (uint)kind < (uint)m_Widgets.Length && m_Widgets[(int)kind] is { } widgets ? At<T>(widgets, GetIndexByID((int)kind, id)) : null;

    public Label? GetTextById(int id) => GetWidget<Label>(UIControlType.UI_Text, id);

    public int AddText(Label? widget) => AddWidget(UIControlType.UI_Text, widget);

    public Image? GetImageById(int id) => GetWidget<Image>(UIControlType.UI_Image, id);

    public int AddImage(Image? widget) => AddWidget(UIControlType.UI_Image, widget);

    public RawImage? GetRawImageById(int id) => GetWidget<RawImage>(UIControlType.UI_RawImage, id);

    public int AddRawImage(RawImage? widget) => AddWidget(UIControlType.UI_RawImage, widget);

    public Button? GetButtonById(int id) => GetWidget<Button>(UIControlType.UI_Button, id);

    public int AddButton(Button? widget) => AddWidget(UIControlType.UI_Button, widget);

    public Toggle? GetToggleById(int id) => GetWidget<Toggle>(UIControlType.UI_Toggle, id);

    public int AddToggle(Toggle? widget) => AddWidget(UIControlType.UI_Toggle, widget);

    public Slider? GetSliderById(int id) => GetWidget<Slider>(UIControlType.UI_Slider, id);

    public int AddSlider(Slider? widget) => AddWidget(UIControlType.UI_Slider, widget);

    public Scrollbar? GetScrollbarById(int id) => GetWidget<Scrollbar>(UIControlType.UI_Scrollbar, id);

    public int AddScrollbar(Scrollbar? widget) => AddWidget(UIControlType.UI_Scrollbar, widget);

    public Dropdown? GetDropdownById(int id) => GetWidget<Dropdown>(UIControlType.UI_Dropdown, id);

    public int AddDropdown(Dropdown? widget) => AddWidget(UIControlType.UI_Dropdown, widget);

    public InputField? GetInputFieldById(int id) => GetWidget<InputField>(UIControlType.UI_InputField, id);

    public int AddInputField(InputField? widget) => AddWidget(UIControlType.UI_InputField, widget);

    /// <summary>A scroll view is registered by its transform.</summary>
    public Transform? GetScrollViewById(int id) => GetWidget<Transform>(UIControlType.UI_ScrollView, id);

    public int AddScrollView(Transform? widget) => AddWidget(UIControlType.UI_ScrollView, widget);

    public SceneObject? GetGameObjectById(int id) => GetWidget<SceneObject>(UIControlType.UI_GameObject, id);

    public int AddGameObject(SceneObject? widget) => AddWidget(UIControlType.UI_GameObject, widget);

    public RectTransform? GetRectTransformById(int id) => GetWidget<RectTransform>(UIControlType.UI_RectTransform, id);

    public int AddRectTransform(RectTransform? widget) => AddWidget(UIControlType.UI_RectTransform, widget);

    /// <summary>The id is just the index of the part.</summary>
    public ControlLuaBehaviour? GetControlLuaBehaviourByID(int id) =>
        GetWidget<ControlLuaBehaviour>(UIControlType.UI_ExControl, GetIDByIndex((int)UIControlType.UI_ExControl, id));

    public int AddControlLuaBehaviour(ControlLuaBehaviour? widget) => AddWidget(UIControlType.UI_ExControl, widget);

    public TweenAnimation? GetDOTweenAnimationById(int id) => At<TweenAnimation>(m_TweenAnimations, id);

    public int AddDOTweenAnimation(TweenAnimation? widget) => Add(m_TweenAnimations, widget);

    public TweenPath? GetDOTweenPathById(int id) => At<TweenPath>(m_TweenPaths, id);

    public int AddDOTweenPath(TweenPath? widget) => Add(m_TweenPaths, widget);

    public EngineObject? GetObjById(int id) => At<EngineObject>(objs, id);

    public int AddObj(EngineObject? obj) => Add(objs, obj);

    public void ClearObjs() => objs.Clear();

    public SceneObject? GetItemById(int id) => At<SceneObject>(gameobjs, id);

    public int AddItem(SceneObject? obj) => Add(gameobjs, obj);

    public void ClearGameObjs() => gameobjs.Clear();

    /// <summary>Removes the widgets of the kinds in <see cref="s_ClearedWithPanel"/>, and the tweens.</summary>
    public void PanelClear()
    {
        foreach (var kind in s_ClearedWithPanel)
            m_Widgets[(int)kind] = null;
        m_TweenAnimations.Clear();
        m_TweenPaths.Clear();
    }

    private static int Add(List<EngineObject?> widgets, EngineObject? widget)
    {
        int known = widgets.IndexOf(widget);
        if (known >= 0)
            return known;
        widgets.Add(widget);
        return widgets.Count - 1;
    }

    private static T? At<T>(List<EngineObject?> widgets, int index) where T : EngineObject =>
        (uint)index < (uint)widgets.Count ? (widgets[index] as T).OrNull() : null;
}
