namespace Client.UI;

/// <summary>Places the name plates.</summary>
[Pending("ui/framework")]
public partial class HeadInfoUpdater
{
    public static float nameHeight;
}
