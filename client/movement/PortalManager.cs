namespace Client.Movement;

/// <summary>Knows the ways between scenes.</summary>
[Pending("movement")]
public sealed partial class PortalManager : BaseSingle<PortalManager>
{
    public override void OnInit() => isInited = true;
}
