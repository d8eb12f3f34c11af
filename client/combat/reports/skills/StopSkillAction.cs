using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>A caster stops a skill that would have gone on.</summary>
public sealed class StopSkillAction : SkillAction
{
    public override EFightActionType type => EFightAction_StopSkill;

    public override void Action()
    {
        if (AppConst.LogSkill)
            Trace($"{srcID}停止技能{logicId}结束");
        if (EndSong())
            Skills.PlayStopSkill(srcID, logicId);
    }
}
