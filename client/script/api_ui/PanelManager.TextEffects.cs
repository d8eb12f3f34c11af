namespace Client.Script;

/// <summary>Colours, outlines and movement of texts.</summary>
public partial class PanelManager
{
    [Pending("ui/widgets")]
    public static void SetTextGradient(WidgetAddress gradient, string? colorTop, string? colorBottom) { }

    [Pending("ui/widgets")]
    public static void SetOutlineColor(WidgetAddress outline, string? colorStr) { }

    [Pending("ui/widgets")]
    public static void SetOutlineWidth(WidgetAddress outline, int width) { }

    /// <summary>Lets a new colour and width show.</summary>
    [Pending("ui/widgets")]
    public static void FreshOutlineMaterial(WidgetAddress outline) { }

    [Pending("ui/widgets")]
    public static void SetPaoMaDengText(WidgetAddress marquee, string? content) { }

    /// <summary>Starts again with the present text.</summary>
    [Pending("ui/widgets")]
    public static void ResetPaoMaDengText(WidgetAddress marquee, string? content) { }

    [Pending("ui/widgets")]
    public static void SetFlipCountdown(WidgetAddress countdown, int second) { }

    [Pending("ui/widgets")]
    public static void GetRectFitterMinWidthAndOffset(WidgetAddress fitter, out float offsetX, out float width) => offsetX = width = 0;

    [Pending("ui/widgets")]
    public static void SetRectFitterMinWidthAndOffset(WidgetAddress fitter, float offsetX, float width) { }

    [Pending("ui/widgets")]
    public static void GetRectFitterMinHeightAndOffset(WidgetAddress fitter, out float offsetY, out float height) => offsetY = height = 0;

    [Pending("ui/widgets")]
    public static void SetRectFitterMinHeightAndOffset(WidgetAddress fitter, float offsetY, float height) { }

    [Pending("ui/widgets")]
    public static void ClearTextColorReplace() { }

    [Pending("ui/widgets")]
    public static void AddTextColorReplace(string? colorCode, string[]? replaceCodes) { }

    [Pending("ui/widgets")]
    public static void SetMultiGradientDefaultColor(string? colorListString, string? colorName) { }
}
