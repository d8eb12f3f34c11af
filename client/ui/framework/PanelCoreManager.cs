namespace Client.UI;

/// <summary>Opens, orders and closes the panels.</summary>
[Pending("ui/framework")]
public sealed partial class PanelCoreManager : BaseSingle<PanelCoreManager>
{
    public override void OnInit() { }

    /// <summary>Loads the fonts of the texts that stand on top of everything.</summary>
    public void ChangeCanvasTopAllFont() { }

    public void ClearAllUselessRes(bool returnLogin) { }
}
