namespace Client.Combat;

// What casting and the automatic fight need of it.
public partial class SkillModule
{
    [Pending("combat")] public float m_SkillEndTime;
    [Pending("combat")] public bool IsCanBreak(int breakLevel, bool sameLevelBreak) => true;
    [Pending("combat")] public int GetLongPressSkill() => 0;
}
