namespace Client.UI;

/// <summary>The stage on which a character is made.</summary>
[Pending("ui/stages")]
public sealed partial class CreateRoleManager : BaseSingle<CreateRoleManager>
{
    public override void OnInit() => isInited = true;

    public void InitChuangjueSceneInfo() { }

    public void SetCreateFaceSceneNodeActive(bool active) { }

    public void OnEnterCreateRole() { }

    public void OnEnterSelectRole() { }

    public void ClearOldInstance() { }
}
