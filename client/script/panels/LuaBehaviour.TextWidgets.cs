/*
 * Hands text effect widgets to AddWidget and finds them again with GetWidget, under one
 * UIControlType per pair of methods. Add returns the index in the kind's list, and Get expects
 * kind * 10000 more than that. PanelClear doesn't empty these lists.
 */
using static Client.UI.PanelCoreManager;

namespace Client.Script;

/// <summary>Registers and finds the widgets that colour, animate and frame texts.</summary>
public partial class LuaBehaviour
{
    public YuloGradient? GetYuloGradientById(int id) => GetWidget<YuloGradient>(UIControlType.UI_Gradient, id);

    public int AddYuloGradient(YuloGradient? widget) => AddWidget(UIControlType.UI_Gradient, widget);

    public R5.UI.Outline? GetOutlineByID(int id) => GetWidget<R5.UI.Outline>(UIControlType.UI_Outline, id);

    /// <summary>
    /// Adding the same outline again returns its first index. Null is registered as well, as for
    /// the other kinds here.
    /// </summary>
    public int AddOutline(R5.UI.Outline? widget) => AddWidget(UIControlType.UI_Outline, widget);

    public PaoMaDengText? GetPaoMaDengTextById(int id) => GetWidget<PaoMaDengText>(UIControlType.UI_PaoMaDengText, id);

    public int AddPaoMaDengText(PaoMaDengText? widget) => AddWidget(UIControlType.UI_PaoMaDengText, widget);

    public UIEmojiController? GetUIEmojiControllerById(int id) => GetWidget<UIEmojiController>(UIControlType.UI_EmojiController, id);

    public int AddUIEmojiController(UIEmojiController? widget) => AddWidget(UIControlType.UI_EmojiController, widget);

    public YuloRectFitter? GetYuloRectFitterById(int id) => GetWidget<YuloRectFitter>(UIControlType.UI_RectFitter, id);

    public int AddYuloRectFitter(YuloRectFitter? widget) => AddWidget(UIControlType.UI_RectFitter, widget);
}
