/*
 * Lets scripts change the look of texts: gradients, outlines, marquees, countdowns and size
 * limits. Most methods find their component through a WidgetAddress and do nothing when it is
 * missing. The colour replacements and the default gradients take no address; they belong to
 * static classes and so aren't tied to one widget. Colours arrive as text and go through
 * ReadColor.
 */
namespace Client.Script;

/// <summary>Colours, outlines and movement of texts.</summary>
public partial class PanelManager
{
    /// <summary>Sets the colours of a gradient. If only the top colour changes, the change becomes visible when the text is next redrawn.</summary>
    public static void SetTextGradient(WidgetAddress gradient, string? colorTop, string? colorBottom)
    {
        if (gradient.Panel?.GetYuloGradientById(gradient.Id) is not { } effect)
            return;
        // An unreadable text gives white and doesn't keep the present colour, so a script that
        // changes one colour must pass both.
        effect.BottomColor = ReadColor(colorBottom);
        effect.m_TopColor = ReadColor(colorTop);
    }

    /// <summary>
    /// Call FreshOutlineMaterial after setting colour and width; it applies both.
    /// </summary>
    public static void SetOutlineColor(WidgetAddress outline, string? colorStr) => OutlineAt(outline)?.OutlineColor = ReadColor(colorStr);

    public static void SetOutlineWidth(WidgetAddress outline, int width) => OutlineAt(outline)?.OutlineWidth = width;

    /// <summary>Applies a new colour and width.</summary>
    public static void FreshOutlineMaterial(WidgetAddress outline) => OutlineAt(outline)?.FreshMaterial();

    public static void SetPaoMaDengText(WidgetAddress marquee, string? content) => marquee.Panel?.GetPaoMaDengTextById(marquee.Id)?.SetText(content ?? "");

    /// <summary>Starts again with the current text. The parameter content is not used.</summary>
    public static void ResetPaoMaDengText(WidgetAddress marquee, string? content) => marquee.Panel?.GetPaoMaDengTextById(marquee.Id)?.ResetShow();

    public static void SetFlipCountdown(WidgetAddress countdown, int second) => countdown.Object?.GetComponent<UIFlipCountdown>()?.ResetTimer(second);

    /// <summary>
    /// A missing fitter gives 0 for both values, which the caller can't tell from real zeros. The
    /// offset comes first, although the method's name puts the width first.
    /// </summary>
    public static void GetRectFitterMinWidthAndOffset(WidgetAddress fitter, out float offsetX, out float width) =>
        (offsetX, width) = FitterAt(fitter)?.GetMinWidthAndOffset() ?? default;

    public static void SetRectFitterMinWidthAndOffset(WidgetAddress fitter, float offsetX, float width) =>
        FitterAt(fitter)?.SetMinWidthAndOffset(offsetX, width);

    public static void GetRectFitterMinHeightAndOffset(WidgetAddress fitter, out float offsetY, out float height) =>
        (offsetY, height) = FitterAt(fitter)?.GetMinHeightAndOffset() ?? default;

    public static void SetRectFitterMinHeightAndOffset(WidgetAddress fitter, float offsetY, float height) =>
        FitterAt(fitter)?.SetMinHeightAndOffset(offsetY, height);

    public static void ClearTextColorReplace() => UITextColorReplace.ClearColorReplaceSet();

    public static void AddTextColorReplace(string? colorCode, string[]? replaceCodes) => UITextColorReplace.AddColorReplace(colorCode, replaceCodes);

    /// <summary>
    /// The list is split at semicolons, so three parts give three colours in the same order. An
    /// unreadable part becomes white and isn't dropped, so later colours keep their places. An
    /// empty list leaves the default as it was.
    /// </summary>
    public static void SetMultiGradientDefaultColor(string? colorListString, string? colorName)
    {
        if (!string.IsNullOrEmpty(colorListString))
            YuloMultiGradient.SetDefaultColor(colorName, [.. colorListString.Split(';').Select(part => (Color)ReadColor(part))]);
    }

    /// <summary>Reads a colour; white when the text isn't one.</summary>
    private static Color32 ReadColor(string? text) => ColorText.TryParse(text, out var color) ? color : Color32.White;

    /// <summary>
    /// The result is null when the panel is gone or has no such outline, so callers use "?." on it.
    /// </summary>
    private static R5.UI.Outline? OutlineAt(WidgetAddress outline) => outline.Panel?.GetOutlineByID(outline.Id);

    private static YuloRectFitter? FitterAt(WidgetAddress fitter) => fitter.Panel?.GetYuloRectFitterById(fitter.Id);
}
