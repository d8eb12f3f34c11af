/*
 * Turns a script's widget address into a control, picture or puzzle component. Each property reads
 * Panel, declared in the struct's other part, and passes Id to the lookup for its own kind; when
 * Panel is null, the ?. skips the lookup and the result is null. Nothing is stored, so each read
 * repeats the lookup, and a caller that needs the component twice should keep it in a local.
 * Carried takes another route: it goes through Object and asks that object for the component.
 */
using Engine.Rendering;
using Engine.UI;

namespace Client.Script;

// Controls, pictures and puzzles.
public readonly partial struct WidgetAddress
{
    public YuloTabGroup? Tabs => Panel?.GetUITabGroupById(Id);

    public YuloSprite? Sprite => Panel?.GetSpriteById(Id);

    public YuloProgressbar? Progressbar => Panel?.GetYuloProgressbarById(Id);

    /// <summary>
    /// Goes through a different lookup from Slider, so the same Id can give a result in one and
    /// null in the other.
    /// </summary>
    public YuloSlider? MovingSlider => Panel?.GetYuloSliderById(Id);

    public YuloDoubleDeckSlider? DoubleDeck => Panel?.GetYuloDoubleDeckSliderById(Id);

    public AddMoneyPanel? MoneyBar => Panel?.GetYuloAddMoneyBar(Id);

    public SolenUIAvatar? Avatar => Panel?.GetAvatarById(Id);

    public UIVideoWidget? Video => Panel?.GetVideoWidgetById(Id);

    public CustomRawImageController? Head => Panel?.GetCustomRawImageControllerById(Id);

    public UIDragItem? DragItem => Panel?.GetUIDragItemByID(Id);

    public UIDragLineGroup? LinePuzzle => Panel?.GetUIDragLineGroupByID(Id);

    public LineRenderer? Line => Panel?.GetLineRendererById(Id);

    public UIRocker? Rocker => Panel?.GetUIRockerByID(Id);

    public YuloRadar? Radar => Panel?.GetRadarById(Id);

    public UIWebView? WebPage => Panel?.GetUIBrowserById(Id);

    public Image? Image => Panel?.GetImageById(Id);

    public RawImage? RawImage => Panel?.GetRawImageById(Id);

    public Toggle? Toggle => Panel?.GetToggleById(Id);

    public Slider? Slider => Panel?.GetSliderById(Id);

    public Dropdown? Dropdown => Panel?.GetDropdownById(Id);

    public UIRenderTextureAtlasIcon? Icon => Panel?.GetRenderTextureAtlasIconById(Id);

    public RawImageController? Picture => Panel?.GetRawImageControllerById(Id);

    public UIFxController? Effect => Panel?.GetUIParticleControllerById(Id);

    public RuleButton? Rule => Panel?.GetUIRuleButtonByID(Id);

    /// <summary>A component on a registered object.</summary>
    public T? Carried<T>() where T : Component => Object?.GetComponent<T>();
}
