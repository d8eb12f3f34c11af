namespace Client.Combat;

/// <summary>Knows the skills.</summary>
[Pending("combat")]
public sealed partial class SkillMgr : Singleton<SkillMgr>
{
    public bool s_DisableCameraFllow;

    protected override void OnInit() { }

    public override void OnUpdate(float deltaTime) { }

    public override void OnReConnect() { }

    public override void Clear() { }
}
