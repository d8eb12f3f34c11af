/*
 * Passes picture, effect and button widgets on to AddWidget and GetWidget, each pair of methods
 * with its own UIControlType. Add returns the bare index, while Get needs kind * 10000 + index.
 * None of these kinds is in s_RefusingNull, so null gets an index as well, and Get returns null
 * for it.
 */
using static Client.UI.PanelCoreManager;

namespace Client.Script;

/// <summary>Registers and finds icons, pictures, effects and special buttons.</summary>
public partial class LuaBehaviour
{
    public UIRenderTextureAtlasIcon? GetRenderTextureAtlasIconById(int id) => GetWidget<UIRenderTextureAtlasIcon>(UIControlType.UI_RenderTextureAtlasIcon, id);

    public int AddRenderTextureAtlasIcon(UIRenderTextureAtlasIcon? widget) => AddWidget(UIControlType.UI_RenderTextureAtlasIcon, widget);

    /// <summary>
    /// UI_RawImage and UI_CustomRawImage have lists of their own, so their ids find nothing here.
    /// </summary>
    public RawImageController? GetRawImageControllerById(int id) => GetWidget<RawImageController>(UIControlType.UI_RawImageController, id);

    public int AddRawImageController(RawImageController? widget) => AddWidget(UIControlType.UI_RawImageController, widget);

    public UIFxController? GetUIParticleControllerById(int id) => GetWidget<UIFxController>(UIControlType.UI_ParticleController, id);

    public int AddUIParticleController(UIFxController? widget) => AddWidget(UIControlType.UI_ParticleController, widget);

    public ButtonScaleForClick? GetYuloButtonScale(int id) => GetWidget<ButtonScaleForClick>(UIControlType.UI_ButtonScale, id);

    /// <summary>
    /// PanelClear leaves this list and that of UI_RuleButton filled.
    /// </summary>
    public int AddYuloButtonScale(ButtonScaleForClick? widget) => AddWidget(UIControlType.UI_ButtonScale, widget);

    public RuleButton? GetUIRuleButtonByID(int id) => GetWidget<RuleButton>(UIControlType.UI_RuleButton, id);

    public int AddUIRuleButton(RuleButton? widget) => AddWidget(UIControlType.UI_RuleButton, widget);
}
