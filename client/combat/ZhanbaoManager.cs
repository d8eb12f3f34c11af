namespace Client.Combat;

/// <summary>Plays the reports of fights.</summary>
[Pending("combat")]
public sealed partial class ZhanbaoManager : BaseSingle<ZhanbaoManager>
{
    public override void OnInit() => isInited = true;
}
