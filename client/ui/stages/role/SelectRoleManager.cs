namespace Client.UI;

/// <summary>The stage on which a character is chosen.</summary>
[Pending("ui/stages")]
public sealed partial class SelectRoleManager : BaseSingle<SelectRoleManager>
{
    public override void OnInit() => isInited = true;

    public void OnEnterState() { }

    public void OnExitState() { }

    public bool InitSceneInfo() => false;

    public void CreateSelectRole() { }
}
