namespace Client.Combat;

/// <summary>Moves what skills throw.</summary>
[Pending("combat")]
public sealed partial class SkillFlyMgr : BaseSingle<SkillFlyMgr>
{
    public override void OnInit() => isInited = true;
}
