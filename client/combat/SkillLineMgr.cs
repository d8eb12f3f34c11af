using PBProto;

namespace Client.Combat;

/// <summary>The beams that skills draw between entities.</summary>
[Pending("combat")]
public sealed partial class SkillLineMgr : Singleton<SkillLineMgr>
{
    public void AddLine(PBSkillLine pbLine) { }

    public void RemoveLineByBeginEntity(int entityId) { }
}
