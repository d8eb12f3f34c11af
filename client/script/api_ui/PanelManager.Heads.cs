namespace Client.Script;

public partial class PanelManager
{
    /// <summary>Shows or hides all name plates.</summary>
    [Pending("ui/framework/headinfo")]
    public static void SetAllHeadActive(bool active) { }
}
