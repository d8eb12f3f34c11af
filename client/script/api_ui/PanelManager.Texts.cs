using Engine.UI;

namespace Client.Script;

/// <summary>Texts.</summary>
public partial class PanelManager
{
    private const float Endless = float.MaxValue;

    private static TextGenerator? s_MeasuringGenerator;

    public static void SetTextSize(WidgetAddress text, int size) => text.Text?.FontSize = size;

    public static void SetTextValue(WidgetAddress text, string? content) => text.Text?.Text = content ?? "";

    public static string GetTextValue(WidgetAddress text) => text.Text?.Text ?? "";

    public static void SetTextColor(WidgetAddress text, float r, float g, float b, float a) => text.Text?.Color = new Color(r, g, b, a);

    /// <summary>Channels from 0 to 255.</summary>
    public static void SetTextColor(WidgetAddress text, int[] rgba) =>
        text.Text?.Color = new Color(rgba[0] / 255f, rgba[1] / 255f, rgba[2] / 255f, rgba[3] / 255f);

    public static void SetTextAlignment(WidgetAddress text, int alignment) => text.Text?.Alignment = (TextAlignment)alignment;

    /// <summary>On for every number above 0.</summary>
    public static void SetTextRaycastTarget(WidgetAddress text, int raycastTarget) => text.Text?.RaycastTarget = raycastTarget > 0;

    public static float GetTextPreferredHeight(WidgetAddress text) => text.Text?.PreferredHeight ?? 0;

    public static float GetTextPreferredWidth(WidgetAddress text) => text.Text?.PreferredWidth ?? 0;

    /// <summary>The height of another text in this label. All lines count as high as the first.</summary>
    public static int CalculateTextHeight(WidgetAddress text, string? content)
    {
        if (text.Text is not { } label)
            return 0;
        var generator = s_MeasuringGenerator ??= new TextGenerator();
        generator.Populate(content ?? "", label.GetSettings(new(label.RectTransform.Rect.Width, Endless)));
        return generator.LineCount == 0 ? 0 : (int)(generator.LineCount * (generator.Lines[0].Height + 1));
    }

    /// <summary>Scripts ask for it, but there is no such thing.</summary>
    public static bool GetTextDepth(WidgetAddress text) => false;

    public static void SetRichTextValue(WidgetAddress text, string? content) => (text.Text as YuloRichText)?.Text = content ?? "";

    public static int GetRichTextHeight(WidgetAddress text) => text.Text is YuloRichText rich ? (int)rich.Height : 0;

    /// <summary>Puts a text on the clipboard.</summary>
    public static void SetBoardSize(string? text)
    {
        if (text != null)
            Client.Platform.PluginTool.instance.CopyToClipboard(text);
    }
}
