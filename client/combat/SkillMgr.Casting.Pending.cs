namespace Client.Combat;

// What casting and the automatic fight need of it.
public partial class SkillMgr
{
    [Pending("combat")] public void EndSkill(int entityId, int skillId) { }
    [Pending("combat")] public void PlayCastSkill(int entityId, int skillId, int mainTargetId, float attackSpeed) { }
    [Pending("combat")] public void PlaySkillSing(int entityId, int skillId) { }
}
