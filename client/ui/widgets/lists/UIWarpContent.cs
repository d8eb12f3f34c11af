namespace Client.UI;

/// <summary>A list that makes only the items it shows.</summary>
[Pending("ui/widgets")]
public partial class UIWarpContent
{
    public static float s_create_count_frame = 1;
}
