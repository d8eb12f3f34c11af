/*
 * Gives scripts access by number to further widget kinds, such as sliders, avatars and web views,
 * and connects tab clicks to script functions. Each Add method hands its widget to AddWidget,
 * which returns the index in the list of that kind and not the full id. The matching Get method
 * needs the full id, because GetWidget subtracts kind * 10000 from it: index 2 is found again as
 * kind * 10000 + 2. Both methods of a pair must name the same UIControlType, or the widget is
 * searched for in the wrong list.
 */
using Engine.Rendering;
using Engine.Scripting;
using static Client.UI.PanelCoreManager;

namespace Client.Script;

/// <summary>Registers and finds tabs, bars, puzzles, pictures and web pages.</summary>
public partial class LuaBehaviour
{
    /// <summary>
    /// An id of another kind leads to an index outside this list, and so to null, as long as no
    /// list reaches 10000 entries. PanelClear drops the list, so older ids find nothing until
    /// groups are registered again.
    /// </summary>
    public YuloTabGroup? GetUITabGroupById(int id) => GetWidget<YuloTabGroup>(UIControlType.UI_TabGroup, id);

    /// <summary>
    /// Returns -1 for null, because UI_TabGroup is listed in s_RefusingNull.
    /// </summary>
    public int AddUITabGroup(YuloTabGroup? widget) => AddWidget(UIControlType.UI_TabGroup, widget);

    public YuloSprite? GetSpriteById(int id) => GetWidget<YuloSprite>(UIControlType.UI_Sprite, id);

    /// <summary>
    /// A null sprite takes a place in the list too. Further nulls find that same entry and get its
    /// index, and GetSpriteById returns null for it.
    /// </summary>
    public int AddSprite(YuloSprite? widget) => AddWidget(UIControlType.UI_Sprite, widget);

    public YuloProgressbar? GetYuloProgressbarById(int id) => GetWidget<YuloProgressbar>(UIControlType.UI_ProgressBar, id);

    /// <summary>
    /// UI_ProgressBar isn't in s_ClearedWithPanel, so this list outlives PanelClear, and a bar
    /// added afterwards is numbered after the old ones.
    /// </summary>
    public int AddUIProgressbar(YuloProgressbar? widget) => AddWidget(UIControlType.UI_ProgressBar, widget);

    /// <summary>
    /// Reads the UI_NewSlider list, while GetSliderById reads UI_Slider, so the ids of the two
    /// can't be exchanged.
    /// </summary>
    public YuloSlider? GetYuloSliderById(int id) => GetWidget<YuloSlider>(UIControlType.UI_NewSlider, id);

    public int AddYuloSlider(YuloSlider? widget) => AddWidget(UIControlType.UI_NewSlider, widget);

    public YuloDoubleDeckSlider? GetYuloDoubleDeckSliderById(int id) => GetWidget<YuloDoubleDeckSlider>(UIControlType.UI_DoubleDeckSlider, id);

    public int AddYuloDoubleDeckSlider(YuloDoubleDeckSlider? widget) => AddWidget(UIControlType.UI_DoubleDeckSlider, widget);

    public AddMoneyPanel? GetYuloAddMoneyBar(int id) => GetWidget<AddMoneyPanel>(UIControlType.UI_AddMoneyBar, id);

    public int AddYuloAddMoneyBar(AddMoneyPanel? widget) => AddWidget(UIControlType.UI_AddMoneyBar, widget);

    public SolenUIAvatar? GetAvatarById(int id) => GetWidget<SolenUIAvatar>(UIControlType.UI_Avatar, id);

    public int AddAvatar(SolenUIAvatar? widget) => AddWidget(UIControlType.UI_Avatar, widget);

    public UIModel? GetUIModelById(int id) => GetWidget<UIModel>(UIControlType.UI_Model, id);

    public int AddUIModel(UIModel? widget) => AddWidget(UIControlType.UI_Model, widget);

    public UIVideoWidget? GetVideoWidgetById(int id) => GetWidget<UIVideoWidget>(UIControlType.UI_Video, id);

    /// <summary>
    /// Null is refused with -1, as it is for UI_TabGroup and UI_DragLineGroup.
    /// </summary>
    public int AddVideoWidget(UIVideoWidget? widget) => AddWidget(UIControlType.UI_Video, widget);

    public CustomRawImageController? GetCustomRawImageControllerById(int id) => GetWidget<CustomRawImageController>(UIControlType.UI_CustomRawImage, id);

    public int AddCustomRawImageController(CustomRawImageController? widget) => AddWidget(UIControlType.UI_CustomRawImage, widget);

    public UIDragItem? GetUIDragItemByID(int id) => GetWidget<UIDragItem>(UIControlType.UI_DragItem, id);

    public int AddUIDragItem(UIDragItem? widget) => AddWidget(UIControlType.UI_DragItem, widget);

    public UIDragLineGroup? GetUIDragLineGroupByID(int id) => GetWidget<UIDragLineGroup>(UIControlType.UI_DragLineGroup, id);

    public int AddUIDragLineGroup(UIDragLineGroup? widget) => AddWidget(UIControlType.UI_DragLineGroup, widget);

    public LineRenderer? GetLineRendererById(int id) => GetWidget<LineRenderer>(UIControlType.UI_LineRenderer, id);

    public int AddLineRenderer(LineRenderer? widget) => AddWidget(UIControlType.UI_LineRenderer, widget);

    public UIRocker? GetUIRockerByID(int id) => GetWidget<UIRocker>(UIControlType.UI_Roker, id);

    public int AddUIRocker(UIRocker? widget) => AddWidget(UIControlType.UI_Roker, widget);

    public YuloRadar? GetRadarById(int id) => GetWidget<YuloRadar>(UIControlType.UI_Radar, id);

    public int AddRadar(YuloRadar? widget) => AddWidget(UIControlType.UI_Radar, widget);

    public UIWebView? GetUIBrowserById(int id) => GetWidget<UIWebView>(UIControlType.UI_WebView, id);

    public int AddUIBrowser(UIWebView? widget) => AddWidget(UIControlType.UI_WebView, widget);

    /// <summary>The function is called with the number of the clicked tab. It replaces the one before.</summary>
    public void SetUITabClick(int compid, ScriptFunction? luafunc)
    {
        // When CanBind refuses the function, the handler that was set before stays in place. The
        // lambda relies on this check for luafunc not being null.
        if (CanBind(luafunc))
            GetUITabGroupById(compid)?.onClick = index => luafunc!.Call().With(index).Run();
    }

    /// <summary>
    /// Does nothing for an unknown id. The tab number is passed on without a range check here.
    /// </summary>
    public void SetActiveTab(int compid, int tabIndex) => GetUITabGroupById(compid)?.SetActiveTab(tabIndex);

    /// <summary>The number of the selected tab; -1 when there is no such tab group.</summary>
    public int SelectIndex(int compid) => GetUITabGroupById(compid)?.selectIndex ?? -1;
}
