namespace Client.UI;

/// <summary>The configuration of panels.</summary>
[Pending("ui/framework")]
public sealed partial class UIPanelConfigManager : SingletonBase<UIPanelConfigManager>
{
    public void ClearConfig() { }
}
