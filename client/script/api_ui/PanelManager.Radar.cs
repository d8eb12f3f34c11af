namespace Client.Script;

/// <summary>Radar charts.</summary>
public partial class PanelManager
{
    [Pending("ui/widgets")]
    public static void SetRadarRadius(WidgetAddress radar, float radius) { }

    [Pending("ui/widgets")]
    public static void SetRadarInsideLineColor(WidgetAddress radar, float r, float g, float b, float a) { }

    [Pending("ui/widgets")]
    public static void SetRadarOutsideLineColor(WidgetAddress radar, float r, float g, float b, float a) { }

    /// <summary>On for every number above 0.</summary>
    [Pending("ui/widgets")]
    public static void SetRadarShowArea(WidgetAddress radar, int show) { }

    /// <summary>On for every number above 0.</summary>
    [Pending("ui/widgets")]
    public static void SetRadarShowLine(WidgetAddress radar, int show) { }

    [Pending("ui/widgets")]
    public static void SetRadarRatio(WidgetAddress radar, int index, float ratio) { }
}
