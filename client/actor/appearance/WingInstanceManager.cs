namespace Client.Actor;

/// <summary>Keeps the models of wings.</summary>
[Pending("actor/appearance")]
public sealed partial class WingInstanceManager : BaseSingle<WingInstanceManager>
{
    public override void OnInit() => isInited = true;
}
