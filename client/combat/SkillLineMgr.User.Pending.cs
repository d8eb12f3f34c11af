namespace Client.Combat;

// What the local player needs of it.
public partial class SkillLineMgr
{
    [Pending("combat")] public bool HasForceFieldLine() => false;
    [Pending("combat")] public List<SkillLine> GetForceFieldLine() => m_ForceFieldLines;
    [Pending("combat")] private readonly List<SkillLine> m_ForceFieldLines = [];
}
