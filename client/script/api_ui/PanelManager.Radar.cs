/*
 * Sets the radius, colours, visibility and ratios of a radar chart on a panel. Each method finds
 * the chart through its address and does nothing when there is none.
 */
namespace Client.Script;

public partial class PanelManager
{
    public static void SetRadarRadius(WidgetAddress radar, float radius) => radar.Radar?.SetRadius(radius);

    public static void SetRadarInsideLineColor(WidgetAddress radar, float r, float g, float b, float a) =>
        radar.Radar?.SetInsideLineColor(new Color(r, g, b, a));

    public static void SetRadarOutsideLineColor(WidgetAddress radar, float r, float g, float b, float a) =>
        radar.Radar?.SetOutsideLineColor(new Color(r, g, b, a));

    /// <summary>Shown when the number is above 0.</summary>
    public static void SetRadarShowArea(WidgetAddress radar, int show) => radar.Radar?.SetShowArea(show > 0);

    /// <summary>Shown when the number is above 0.</summary>
    public static void SetRadarShowLine(WidgetAddress radar, int show) => radar.Radar?.SetShowLine(show > 0);

    /// <summary>
    /// Sets one ratio of the chart, chosen by index. Neither number is checked or limited here
    /// before it is passed on.
    /// </summary>
    public static void SetRadarRatio(WidgetAddress radar, int index, float ratio) => radar.Radar?.SetRatio(index, ratio);
}
