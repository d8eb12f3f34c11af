/*
 * Ends the presentation of a cast through Skills.PlayStopSkill, but only when the inherited
 * EndSong returns true for this report.
 */
using PBProto;
using static PBProto.EFightActionType;

namespace Client.Combat;

/// <summary>A cast has run its course.</summary>
public sealed class CastSkilEndAction : SkillAction
{
    public override EFightActionType type => EFightAction_CastSkillEnd;

    public override void Action()
    {
        if (AppConst.LogSkill)
            Trace($"{srcID}释放技能{logicId}结束");
        if (EndSong())
            Skills.PlayStopSkill(srcID, logicId);
    }
}
