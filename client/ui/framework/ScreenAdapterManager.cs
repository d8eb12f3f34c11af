namespace Client.UI;

/// <summary>Keeps panels clear of a screen's notch.</summary>
[Pending("ui/framework")]
public sealed partial class ScreenAdapterManager : BaseSingle<ScreenAdapterManager>
{
    public override void OnInit() => isInited = true;
}
