namespace Client.UI;

/// <summary>The moving numbers above heads.</summary>
[Pending("ui/framework")]
public partial class UIHeadDynamicInfo
{
    public static bool use_scene_info;
}
