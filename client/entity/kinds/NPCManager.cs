namespace Client.Entity;

/// <summary>Looks after the creatures near the player.</summary>
[Pending("entity/kinds")]
public sealed partial class NPCManager : BaseSingle<NPCManager>
{
    public override void OnInit() => isInited = true;
}
