namespace Client.UI;

/// <summary>What is known of one panel.</summary>
[Pending("ui/framework")]
public partial class UIPanelInfo
{
    public static bool s_CreateInit;
}
