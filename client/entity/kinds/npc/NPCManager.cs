namespace Client.Entity;

/// <summary>The creatures' place among the single managers. It keeps no state: the registry owns the creatures.</summary>
public sealed class NPCManager : BaseSingle<NPCManager>
{
    public override void OnInit() => isInited = true;
}
