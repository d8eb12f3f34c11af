namespace Client.UI;

/// <summary>The small map of the main interface.</summary>
[Pending("ui/framework/hud")]
public sealed partial class UIHudMapPanel : Component
{
    public static float s_MapScallingWidth = 1;
    public static float s_MapScallingHeight = 1;
    public static float s_MapOffsetWidth;
    public static float s_MapOffsetHeight;
}
