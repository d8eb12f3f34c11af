using Engine.UI;

namespace Client.Script;

public partial class PanelManager
{
    private const float Endless = float.MaxValue;

    private static TextGenerator? s_MeasuringGenerator;

    public static void SetTextSize(WidgetAddress text, int size) => text.Text?.FontSize = size;

    public static void SetTextValue(WidgetAddress text, string? content) => text.Text?.Text = content ?? "";

    public static string GetTextValue(WidgetAddress text) => text.Text?.Text ?? "";

    public static void SetTextColor(WidgetAddress text, float r, float g, float b, float a) => text.Text?.Color = new Color(r, g, b, a);

    /// <summary>The channels go from 0 to 255.</summary>
    public static void SetTextColor(WidgetAddress text, int[] rgba) =>
        text.Text?.Color = new Color(rgba[0] / 255f, rgba[1] / 255f, rgba[2] / 255f, rgba[3] / 255f);

    /// <summary>A number that stands for no alignment changes nothing.</summary>
    public static void SetTextAlignment(WidgetAddress text, int alignment)
    {
        if (Enum.IsDefined((TextAlignment)alignment))
            text.Text?.Alignment = (TextAlignment)alignment;
    }

    /// <summary>The text receives pointer events when the number is above 0.</summary>
    public static void SetTextRaycastTarget(WidgetAddress text, int raycastTarget) => text.Text?.RaycastTarget = raycastTarget > 0;

    public static float GetTextPreferredHeight(WidgetAddress text) => text.Text?.PreferredHeight ?? 0;

    public static float GetTextPreferredWidth(WidgetAddress text) => text.Text?.PreferredWidth ?? 0;

    /// <summary>Calculates the height that another text would have in this label. All lines are assumed to be as high as the first.</summary>
    public static int CalculateTextHeight(WidgetAddress text, string? content)
    {
        if (text.Text is not { } label)
            return 0;
        var generator = s_MeasuringGenerator ??= new TextGenerator();
        generator.Populate(content ?? "", label.GetSettings(new(label.RectTransform.Rect.Width, Endless)));
        return generator.LineCount == 0 ? 0 : (int)(generator.LineCount * (generator.Lines[0].Height + 1));
    }

    /// <summary>Always false: texts have no such property. Scripts still call it.</summary>
    public static bool GetTextDepth(WidgetAddress text) => false;

    public static void SetRichTextValue(WidgetAddress text, string? content) => (text.Text as YuloRichText)?.Text = content ?? "";

    public static int GetRichTextHeight(WidgetAddress text) => text.Text is YuloRichText rich ? (int)rich.Height : 0;

    /// <summary>Despite the name, this copies a text to the clipboard.</summary>
    public static void SetBoardSize(string? text)
    {
        if (text != null)
            Client.Platform.PluginTool.instance.CopyToClipboard(text);
    }
}
